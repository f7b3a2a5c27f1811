/*
 * Checks which airport comes out as the alternate, using short hand-made lists whose airports
 * differ in a few facts. The builder places them due north of latitude 0, so a test states
 * distances directly. The lowest score wins: nautical miles, plus 30 for a jet's single runway,
 * plus 50 across a border, plus the whole reach for each handicap. Changing one distance in a list
 * can therefore turn the result of another row.
 */
import type { AirportSummary } from '@common/airports/airport';
import { NM_PER_DEGREE } from '@common/geo/lengths';
import { expect, test } from 'vitest';
import { pickAlternate } from './pickAlternate';

/**
 * Latitude alone carries the distance, so it holds only from a destination at 0, 0. By default a
 * jet gets a handicap for the missing procedures and 30 NM for the single runway.
 */
const airport = (icao: string, distanceNm: number, fields: Partial<AirportSummary> = {}) => ({
  icao,
  icaoCode: null,
  iataCode: null,
  name: icao,
  latitude: distanceNm / NM_PER_DEGREE,
  longitude: 0,
  type: 'land' as const,
  isCustom: false,
  runwayCount: 1,
  longestRunwayM: 2000,
  surfaceType: 'paved' as const,
  elevation: 0,
  country: '',
  hasProcedures: false,
  maxStandCode: null,
  ...fields,
});

/**
 * A list without DEST gives it no country, so no border counts there.
 */
const destination = { icao: 'DEST', latitude: 0, longitude: 0 };
const airports = [
  airport('DEST', 0),
  airport('NEAR', 19.9, { runwayCount: 2 }),
  airport('GRAS', 25, { surfaceType: 'unpaved' }),
  airport('HELI', 26, { type: 'heliport' }),
  airport('SHUT', 27, { runwayCount: 0, longestRunwayM: null }),
  airport('BUSH', 28, { longestRunwayM: 700 }),
  airport('TOWN', 29, { longestRunwayM: 1061, runwayCount: 2 }),
  airport('FROM', 30, { runwayCount: 2 }),
  airport('ONE1', 40),
  // Its scenery draws the runways itself.
  airport('TWO2', 65, { runwayCount: 2, surfaceType: 'other' }),
];

// For a jet, ONE1 scores 40 + 30 for its single runway = 70 and TWO2 scores 65, with equal
// handicaps, so the farther one wins. NEAR at 19.9 is below the minimum of 20.
test.each([
  ['prop', 'GRAS'],
  ['turboprop', 'TOWN'],
  ['jet', 'TWO2'],
] as const)('a %s is sent to %s', (aircraftClass, expected) => {
  expect(pickAlternate(airports, destination, 'FROM', aircraftClass)?.icao).toBe(expected);
});

test('a jet flies past light airfields and visual ones to one that takes airliners in any weather', () => {
  const town = airport('HILL', 30, {
    maxStandCode: 'C',
    longestRunwayM: 1620,
    hasProcedures: true,
  });
  const base = airport('BASE', 40, { maxStandCode: 'C' });
  // With a reach of 150, BASE scores 40 + 30 + 150 for its missing procedures = 220, and CITY 140
  // + 30 = 170. HILL would score 60, so only its runway keeps it out.
  const city = airport('CITY', 140, { maxStandCode: 'C', hasProcedures: true });
  expect(pickAlternate([...airports, town, base, city], destination, 'FROM', 'jet')).toBe(city);
});

test('an airliner is sent nowhere rather than to stands for light aircraft', () => {
  const field = airport('YBLN', 95, { longestRunwayM: 2520, maxStandCode: 'A' });
  const alternateFor = (type: string) =>
    pickAlternate([field], destination, null, 'jet', 150, type)?.icao;
  // An A333 needs code E, and a field with stands up to A is then skipped altogether. A C56X needs
  // only B, for which that check does not apply.
  expect(alternateFor('A333')).toBeUndefined();
  expect(alternateFor('C56X')).toBe('YBLN');
});

test.each([
  ['C56X', 'KCDW'],
  ['B738', 'KHPN'],
  ['b763', 'KBDL'],
  ['A333', 'KEWR'],
  ['A388', 'KIAD'],
  // Nothing within reach has a stand for it: one for the next smaller airliners does.
  ['A388', 'KEWR', 100],
])('the alternate has room for a %s', (type, expected, maxNm = 200) => {
  // All lack procedures, so each has at least one handicap. For the b763, which needs D, KHPN
  // lacks one size and scores 22 + 3 * 200 = 622 against 40 + 200 = 240 for KBDL. With a reach of
  // 100, KIAD drops out and the A388 goes to KEWR for 50 + 3 * 100 = 350.
  const near = [
    airport('KCDW', 21, { runwayCount: 2, longestRunwayM: 1600, maxStandCode: 'B' }),
    airport('KHPN', 22, { runwayCount: 2, longestRunwayM: 2001, maxStandCode: 'C' }),
    airport('KBDL', 40, { runwayCount: 2, longestRunwayM: 2900, maxStandCode: 'D' }),
    airport('KSWF', 42, { runwayCount: 2, longestRunwayM: 2100, maxStandCode: 'E' }),
    airport('KEWR', 50, { runwayCount: 3, longestRunwayM: 3353, maxStandCode: 'E' }),
    airport('KIAD', 190, { runwayCount: 4, longestRunwayM: 3505, maxStandCode: 'F' }),
  ];
  expect(pickAlternate(near, destination, null, 'jet', maxNm, type)?.icao).toBe(expected);
});

test.each([
  ['prop', 'C172', 'ALPS'],
  ['turboprop', 'BE9L', 'HIGH'],
  ['jet', 'A320', 'CITY'],
  ['jet', 'B77W', undefined],
] as const)(
  'a %s (%s) is sent to no runway that is too short for it up there',
  (aircraftClass, type, expected) => {
    const facilities = { runwayCount: 2, maxStandCode: 'E' as const, hasProcedures: true };
    // HIGH would score 35 for the A320 against 80 for CITY, so it is the runway check that sends
    // the jet on. For the turboprop, ALPS has a handicap and scores 30 + 150 = 180.
    const near = [
      airport('HILL', 25, { longestRunwayM: 552, elevation: 4823 }),
      airport('ALPS', 30, { longestRunwayM: 1100, elevation: 4823 }),
      airport('HIGH', 35, { ...facilities, longestRunwayM: 1840, elevation: 5600 }),
      airport('CITY', 80, { ...facilities, longestRunwayM: 2300, elevation: 1411 }),
    ];
    expect(pickAlternate(near, destination, null, aircraftClass, 150, type)?.icao).toBe(expected);
  },
);

test('nobody is sent to a field without a code, nor an airline to an air base', () => {
  const facilities = { runwayCount: 2, maxStandCode: 'C' as const, hasProcedures: true };
  const near = [
    airport('ETAR', 58, { ...facilities, name: 'Ramstein Air Base' }),
    airport('XDE0001', 60, facilities),
    airport('EDDK', 74, { ...facilities, name: 'Cologne Bonn Airport' }),
  ];
  expect(pickAlternate(near, destination, null, 'jet')?.icao).toBe('EDDK');
  // A handicap ranks an airport lower but does not exclude it: with EDDK out of reach, ETAR scores
  // 58 + 70 = 128 and XDE0001 60 + 70 = 130.
  expect(pickAlternate(near, destination, null, 'jet', 70)?.icao).toBe('ETAR');
  expect(pickAlternate(near.slice(1), destination, null, 'prop')?.icao).toBe('EDDK');
  // Added only now, since at 50 NM it would have won above as well. AFB marks it as military, but
  // Intl shows that it is civil too, so it gets no handicap.
  near.push(airport('KCHS', 50, { ...facilities, name: 'Charleston AFB/Intl' }));
  expect(pickAlternate(near, destination, null, 'turboprop')?.icao).toBe('KCHS');
});

test('a light aircraft is sent neither to a private field nor to an air base', () => {
  const country = 'United States';
  // The first three codes cover the three shapes of a private one. Their handicap of 150 makes
  // even the nearest score 171, against 30 for K0L7.
  const near = [
    ...['18HI', '0CO2', 'NV96'].map((icao, place) => airport(icao, 21 + place, { country })),
    airport('KBKF', 25, { name: 'Buckley Space Force Base', country }),
    airport('K0L7', 30, { country }),
  ];
  expect(pickAlternate(near, destination, null, 'prop')?.icao).toBe('K0L7');
  // Elsewhere, towns have such codes too.
  const bellVille = airport('SA05', 28, { country: 'Argentina' });
  expect(pickAlternate([...near, bellVille], destination, null, 'prop')).toBe(bellVille);
});

test('one abroad is better only where the country has none near', () => {
  const lahore = airport('OPLA', 0, { country: 'Pakistan' });
  const near = [
    lahore,
    airport('VIAR', 26, { country: 'India' }),
    airport('OPFA', 73, { country: 'Pakistan' }),
  ];
  const from = (airports: typeof near) => pickAlternate(airports, lahore, null, 'jet')?.icao;
  // VIAR scores 26 + 30 + 50 + 150 = 256 and OPFA 73 + 30 + 150 = 253, so the one at home wins by
  // only 3.
  expect(from(near)).toBe('OPFA');
  expect(from(near.slice(0, 2))).toBe('VIAR');
});

test('scenery that does not name its country is neither abroad nor at home', () => {
  const [unnamed, named] = [airport('EDDN', 0), airport('EDDN', 0, { country: 'Germany' })];
  const near = [airport('EDDM', 74, { country: 'Germany' }), airport('LKPR', 90)];
  // If a blank country counted as abroad, EDDM would get 50 more and lose with 74 + 50 = 124
  // against 90 for LKPR.
  expect(pickAlternate([unnamed, ...near], unnamed, null, 'jet')?.icao).toBe('EDDM');
  const others = [airport('EDDM', 74), airport('EDDF', 100, { country: 'Germany' })];
  expect(pickAlternate([named, ...others], named, null, 'jet')?.icao).toBe('EDDM');
});

test('there is none beyond the distance given', () => {
  // ONE1 at 40 is just out of reach, and FROM at 30 is the departure itself.
  expect(pickAlternate(airports, destination, 'FROM', 'jet', 39)).toBeNull();
});
