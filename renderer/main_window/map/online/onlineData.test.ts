/*
 * Checks how raw records of both networks become the shared ones, and how those are then counted
 * and grouped by airport. The first tables cover the text readers for levels and ATIS letters. The
 * later tests pass small feed records through the normalizers and feed the results into the
 * counting and grouping functions, so a change in a normalizer can show up there as well.
 */
import type { AirportSummary } from '@common/airports/airport';
import { describe, expect, test } from 'vitest';
import { groupStationsByAirport, stationAirportIcao } from './airportStaffing';
import { atisLetterFromText } from './atis/atisLetter';
import { parseFiledAltitude } from './filedPlan';
import { normalizeIvaoPilot, normalizeIvaoStation } from './ivaoRecords';
import { countAirportTraffic } from './onlineTraffic';
import {
  normalizeVatsimAtis,
  normalizeVatsimController,
  normalizeVatsimPilot,
} from './vatsimRecords';

// Bare numbers change meaning after 600: 600 is a level of 60,000 ft, 650 is already feet. S1130
// is a metric level and stays unread.
test.each([
  ['FL350', 35_000],
  ['F350', 35_000],
  ['A045', 4_500],
  ['FL35', 3_500],
  [' 35000 ', 35_000],
  ['320', 32_000],
  ['85', 8_500],
  ['600', 60_000],
  ['650', 650],
  ['0', null],
  ['S1130', null],
  ['VFR', null],
  ['', null],
  [null, null],
])('a filed level of %j is %j ft', (filed, feet) => {
  expect(parseFiledAltitude(filed)).toBe(feet);
});

// The letter may be a spelled word or a single character, in either case and on a later line.
// INFORMATION AVAILABLE guards against taking the first letter of any word that follows.
test.each([
  [['THIS IS HEATHROW INFORMATION BRAVO'], 'B'],
  [['ATIS INFO K'], 'K'],
  [['this is', 'information juliett'], 'J'],
  [['MUNICH ATIS Q 1220Z'], 'Q'],
  [['INFORMATION AVAILABLE'], null],
  [['RWY 27 IN USE'], null],
])('an ATIS that says %j has the letter %s', (lines, letter) => {
  expect(atisLetterFromText(lines)).toBe(letter);
});

/**
 * A groundspeed of 49 lies just under the 50 at which a pilot counts as flying.
 */
const vatsimPilot = {
  cid: 1,
  callsign: 'DLH1',
  name: 'Ann',
  latitude: 50,
  longitude: 8,
  altitude: 364,
  groundspeed: 49,
  heading: 250,
  transponder: '',
};
/**
 * Each field tests one repair: spaces and small letters are mended, a code of five characters is
 * refused, and an empty short type gives way to the longer one.
 */
const filedPlan = {
  departure: ' eddf ',
  arrival: 'KJFKX',
  aircraft_short: '',
  aircraft_faa: 'H/B744',
};

describe('pilots', () => {
  test('of VATSIM are on the ground while slow, and keep what they filed readably', () => {
    const pilot = normalizeVatsimPilot({ ...vatsimPilot, flight_plan: filedPlan });
    expect(pilot).toMatchObject({ onGround: true, transponder: null });
    // Flight rules, alternate, altitude and route are absent from the filed plan, and each still
    // gets its empty value.
    expect(pilot.flightPlan).toEqual({
      flightRules: null,
      aircraft: 'H/B744',
      departure: 'EDDF',
      arrival: null,
      alternate: null,
      cruiseAltitudeFt: null,
      route: '',
    });
    const faster = { ...vatsimPilot, groundspeed: 50, flight_plan: null };
    expect(normalizeVatsimPilot(faster).onGround).toBe(false);
  });

  test('of IVAO need a position report', () => {
    const track = { latitude: 1, longitude: 2, altitude: 3, groundSpeed: 4, heading: 5 };
    // The plan has cruiseLevel but no level, so F090 has to arrive through the fallback as 9,000
    // ft.
    const pilot = (transponder: number) =>
      normalizeIvaoPilot({
        id: 7,
        callsign: 'AZA7',
        lastTrack: { ...track, transponder, onGround: true },
        flightPlan: { flightRules: 'v', alternativeId: 'LIRN', cruiseLevel: 'F090' },
      });
    expect(pilot(7)).toMatchObject({
      transponder: '0007',
      flightPlan: { flightRules: 'VFR', alternate: 'LIRN', cruiseAltitudeFt: 9_000 },
    });
    // A code of 0 means no transponder code here, and must not turn into 0000.
    expect(pilot(0)?.transponder).toBeNull();
    expect(normalizeIvaoPilot({ id: 8, callsign: 'AZA8' })).toBeNull();
  });

  test('count for the airports that they have filed', () => {
    const flying = (departure: string, arrival: string) =>
      normalizeVatsimPilot({ ...vatsimPilot, flight_plan: { departure, arrival } });
    const pilots = [flying('EDDF', 'KJFK'), flying('EDDF', 'EDDF'), flying('KJFK', 'EDDF')];
    // EDDF is the departure of the first two pilots and the arrival of the last two. The flight
    // from EDDF to EDDF counts on both sides, and the airport may be asked for in small letters.
    expect(countAirportTraffic(pilots, 'eddf')).toEqual({ departures: 2, arrivals: 2 });
    // An airport that nobody filed gives zeros, not undefined.
    expect(countAirportTraffic(pilots, 'EDDM')).toEqual({ departures: 0, arrivals: 0 });
  });
});

test("an IVAO station's ATIS comes without the network's own links", () => {
  // The lines name no letter, so the revision m has to supply the M.
  const station = (lines: string[]) =>
    normalizeIvaoStation({
      callsign: 'LIRF_TWR',
      atcSession: { frequency: 118.7 },
      atis: { lines, revision: 'm' },
    });
  expect(station(['atc.ivao.aero/LIRF_TWR', 'ROMA TOWER'])).toEqual({
    network: 'ivao',
    callsign: 'LIRF_TWR',
    name: '',
    frequency: '118.700',
    role: 'TWR',
    atis: { code: 'M', lines: ['ROMA TOWER'] },
  });
  // With its one line dropped the station stays, but has no ATIS.
  expect(station(['atc.ivao.aero/LIRF_TWR'])?.atis).toBeNull();
  expect(normalizeIvaoStation({ callsign: 'LIRF_TWR' })).toBeNull();
});

describe('stations', () => {
  const airport = (icao: string, iataCode: string, hasProcedures = true) => ({
    ...{ icao, icaoCode: null, iataCode, hasProcedures },
  });
  // The list holds traps: two airports share JFK, SCT belongs to an airport far from the SCT
  // controllers, and the one with XYZ has no procedures. EGLL is left out on purpose, as a full
  // code in a callsign needs no entry.
  const airports = [
    airport('OYSQ', 'SCT'),
    airport('KJFK', 'JFK'),
    airport('XJFK', 'JFK'),
    airport('KNYL', 'YUM'),
    airport('TJSJ', 'SJU'),
    airport('K3X', 'XYZ', false),
  ] as AirportSummary[];
  const controllers = (...callsigns: string[]) =>
    callsigns.map((callsign) => normalizeVatsimController({ callsign, name: '', frequency: '' }));

  test('stand under the airport that their callsign names, from the ATIS up', () => {
    const atis = { callsign: 'EGLL_ATIS', name: '', frequency: '', text_atis: ['INFO C'] };
    // The stations come in mixed order and include two that must not show up under any airport: a
    // centre and an observer.
    const stations = [
      ...controllers('EGLL_S_TWR', 'EGLL_N_TWR', 'EGLL_RMP', 'JFK_DEP', 'XYZ_TWR'),
      ...controllers('LON_S_CTR', 'EGLL_OBS'),
      normalizeVatsimAtis(atis),
    ];
    const { EGLL: heathrow, KJFK: kennedy, ...others } = groupStationsByAirport(stations, airports);
    // Sorted by role from the ATIS up, then by callsign: the ramp counts as ground, and N_TWR
    // moves ahead of S_TWR although it was passed second.
    expect(heathrow?.stations.map(({ callsign }) => callsign)).toEqual([
      'EGLL_ATIS',
      'EGLL_RMP',
      'EGLL_N_TWR',
      'EGLL_S_TWR',
    ]);
    // The ATIS gives its letter but is not listed among the roles. For Kennedy, DEP counts as APP.
    expect(heathrow).toMatchObject({ roles: ['GND', 'TWR'], top: 'TWR', atisCode: 'C' });
    expect(kennedy).toMatchObject({ roles: ['APP'], top: 'APP', atisCode: null });
    expect(others).toEqual({});
    // With no controller online the ATIS itself becomes the top, while the roles stay empty.
    expect(groupStationsByAirport([normalizeVatsimAtis(atis)], airports).EGLL).toMatchObject({
      roles: [],
      top: 'ATIS',
    });
  });

  // Short codes are the hard part: JFK must choose KJFK over XJFK, NYL is found although the
  // passenger code is YUM, and SJU leads to TJSJ by its passenger code. LEXX is accepted without
  // being in the list.
  test.each([
    ['JFK_TWR', 'KJFK'],
    // Of Yuma, whose code for passengers is another one.
    ['NYL_APP', 'KNYL'],
    ['SJU_APP', 'TJSJ'],
    // Southern California, and not Socotra.
    ['SCT_APP', null],
    ['XYZ_TWR', null],
    ['LON_S_CTR', null],
    ['LEXX_TWR', 'LEXX'],
  ])('%s belongs to %s', (callsign, icao) => {
    expect(stationAirportIcao(callsign, airports)).toBe(icao);
  });
});
