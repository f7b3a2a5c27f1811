/*
 * Checks which runway end windFavouredRunway picks for a wind, with ends that runwayEndPair makes
 * from names and coordinates. The airports are chosen so that heading, length and surface each
 * decide in some row.
 */
import { runwayEndPair } from '@common/nav/readRunwayEnds';
import type { IWind } from 'metar-taf-parser';
import { expect, test } from 'vitest';
import { windFavouredRunway } from './windFavouredRunway';

/**
 * Degrees, with west negative.
 */
type Place = [name: string, latitude: number, longitude: number];
const runway = (...ends: [Place, Place]) => {
  const [first, second] = ends.map(([name, latitude, longitude]) => ({
    name,
    latitude,
    longitude,
  }));
  return first && second ? runwayEndPair(first, second, { elevationFt: null }) : [];
};

/**
 * From its coordinates 27 points to about 242° and 09 to 62°. A wind from 180° is thus 62° off one
 * and 118° off the other, while the names would put both 90° off.
 */
const BGSF = runway(['09', 67.0056, -50.743099], ['27', 67.0176, -50.686401]);
/**
 * The three parallel runways differ by less than a degree, so length decides between them, and 25L
 * is slightly longer than 25C.
 */
const EDDF = [
  ...runway(['07C', 50.032617, 8.534631], ['25C', 50.045084, 8.586981]),
  ...runway(['07L', 50.037, 8.4971], ['25R', 50.0457, 8.5337]),
  ...runway(['07R', 50.027544, 8.534175], ['25L', 50.040053, 8.586531]),
  ...runway(['18', 50.034461, 8.525967], ['36', 49.998536, 8.526264]),
];
/** 3,400 m of asphalt, and a strip of 2,000 m across it. */
const EHAM = [
  ...runway(['06', 52.2879, 4.7343], ['24', 52.3046, 4.7776]),
  ...runway(['04', 52.3003, 4.7834], ['22', 52.314, 4.8031]),
];
/** 3,200 m of asphalt, and 1,900 m of dirt. */
const URWA = [
  ...runway(['09', 46.2856, 47.9855], ['27', 46.2814, 48.0265]),
  ...runway(['11', 46.29, 47.99], ['29', 46.281, 48.0118]).map((end) => ({ ...end, isSoft: true })),
];
/** 1,000 m of asphalt, and a meadow of 550 m across it. */
const AIRFIELD = [
  ...runway(['09', 50, 8], ['27', 50, 8.014]),
  ...runway(['18', 50.005, 8.005], ['36', 50, 8.005]),
];

// At EHAM, 04 points almost straight into 40° but has only about 0.58 of the longest length, below
// the share of 0.6, so 06 wins.
test.each([
  ['the nearest true heading, whatever its name', BGSF, 180, 10, '27'],
  ['the longest of parallel runways', EDDF, 250, 12, '25L'],
  ['the same with the wind from the other side', EDDF, 254, 12, '25L'],
  ['the nearer one across north', EDDF, 10, 10, '36'],
  ['no short runway beside a long one', EHAM, 40, 15, '06'],
  ['no meadow beside asphalt', URWA, 120, 15, '09'],
  ['one of any length where only light aircraft land', AIRFIELD, 190, 12, '18'],
  ['none while it is calm', EDDF, 0, 0, undefined],
  ['none while it is light', EDDF, 250, 3, undefined],
  ['none while it is variable', EDDF, undefined, 5, undefined],
  ['none where there are no runways', [], 250, 12, undefined],
])('the wind favours %s', (_, ends, degrees, speed, name) => {
  // Only direction and speed are read from the wind, hence the cast. A null result becomes
  // undefined through the optional chaining, as the rows without a runway expect.
  expect(windFavouredRunway(ends, { degrees, speed } as IWind)?.name).toBe(name);
});
