/*
 * Tests how the runways in use are found from ATIS texts and, failing these, from the wind. The
 * fixtures are three runways with real coordinates, as headings are worked out from the two ends,
 * and stations that carry one line of ATIS text. The helper useAt chains findActiveRunway and
 * runwayEndUse into a plain object, and the later tests look at the result of findActiveRunway
 * itself.
 */
import type { OnlineStation } from '@app/stores/onlineRecords';
import type { AirportRunwayEnd } from '@common/airports/airportData';
import type { IWind } from 'metar-taf-parser';
import { expect, test } from 'vitest';
import { findActiveRunway, runwayEndUse } from './activeRunway';

type Place = [name: string, latitude: number, longitude: number];
/**
 * The cast is needed because map returns an array of any length, while a runway must have exactly
 * two ends.
 */
const runway = (...ends: [Place, Place]) => ({
  surface_type: 1,
  ends: ends.map(([name, latitude, longitude]) => ({ name, latitude, longitude })) as [
    AirportRunwayEnd,
    AirportRunwayEnd,
  ],
});

const EDDF = [
  runway(['07C', 50.032617, 8.534631], ['25C', 50.045084, 8.586981]),
  runway(['18', 50.034461, 8.525967], ['36', 49.998536, 8.526264]),
  runway(['07R', 50.027544, 8.534175], ['25L', 50.040053, 8.586531]),
];

const atis = (callsign: string, code: string, text: string): OnlineStation => ({
  network: 'vatsim',
  callsign,
  name: '',
  frequency: '',
  role: 'ATIS',
  atis: { code, lines: [text] },
});
const wind = { degrees: 70, speed: 9 } as IWind;
const useAt = (stations: OnlineStation[], blowing: IWind | undefined = wind) =>
  Object.fromEntries(runwayEndUse(findActiveRunway({ runways: EDDF, stations, wind: blowing })));

test('controllers say what is in use, and without them the wind does', () => {
  expect(useAt([atis('EDDF_ATIS', 'K', 'RWY 25L IN USE')])).toEqual({ '25L': 'any' });
  // 25C is named for both purposes, 25L just for arrivals and 18 just for departures.
  expect(useAt([atis('EDDF_ATIS', 'K', 'ARR RWY 25L AND 25C DEP RWY 25C AND 18')])).toEqual({
    '25L': 'arrival',
    '25C': 'both',
    18: 'departure',
  });
  // This airport has no runway 09, so the ATIS doesn't count and the wind from 70 degrees decides.
  expect(useAt([atis('EDDF_ATIS', 'K', 'RWY 09 IN USE')])).toEqual({ '07R': 'any' });
  expect(useAt([], { speed: 0 } as IWind)).toEqual({});
  // This wind has a speed but no direction, so it can't favour a runway.
  expect(useAt([], { speed: 5 } as IWind)).toEqual({});
});

test('the wind says how far it blows from the runway that it favours', () => {
  // The favoured end points to about 70 degrees, so wind from 90 is 20 off.
  const blowing = { degrees: 90, speed: 9 } as IWind;
  expect(findActiveRunway({ runways: EDDF, stations: [], wind: blowing })).toEqual({
    source: 'wind',
    ends: ['07R'],
    deltaDeg: 20,
  });
});

test('stations that agree on the runways keep their letters', () => {
  const stations = [atis('EDDF_A_ATIS', 'A', 'RWY 25L'), atis('EDDF_D_ATIS', 'B', 'RWY 25L')];
  expect(findActiveRunway({ runways: EDDF, stations, wind })).toMatchObject({
    ends: ['25L'],
    split: false,
    arrivalLetter: 'A',
    departureLetter: 'B',
  });
});
