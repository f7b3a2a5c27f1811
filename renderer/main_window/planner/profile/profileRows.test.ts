/*
 * Checks how flight points and terrain samples merge into chart rows, how a terrain track is
 * thinned, and which leg a distance belongs to. The flight is a computed jet profile over 200 nm
 * due north, shared by the row tests, and the samples lie on the same meridian.
 */
import { NM_PER_DEGREE } from '@common/geo/lengths';
import { expect, test } from 'vitest';
import { CLASS_PROFILE_DEFAULTS } from '../performance/performanceProfile';
import { downsampleTerrainTrack, legIndexAt, profileRows } from './profileRows';
import { computeVerticalProfile } from './verticalProfile';

const ground = (distanceNm: number, elevationFt: number) => ({
  latitude: distanceNm / NM_PER_DEGREE,
  longitude: 0,
  distanceNm,
  elevationFt,
});
const points = [0, 100, 200].map((distanceNm) => ({
  id: `P${distanceNm}`,
  latitude: distanceNm / NM_PER_DEGREE,
  longitude: 0,
  via: 'DRCT',
  constraint: null,
}));
const profile = computeVerticalProfile(points, 10_000, CLASS_PROFILE_DEFAULTS.jet);

test('rows join the flight with the ground below it, one at each distance', () => {
  // Taken from the profile rather than written as 100, so that the sample falls on the fix within
  // the tolerance and the two become one row.
  const waypointNm = profile.distancesNm[1] ?? 0;
  const track = [ground(0, 100), ground(50, 300), ground(waypointNm, 900), ground(150, 500)];
  const rows = profileRows(profile, track, [2000, null]);
  // Five profile points and four samples make seven rows, as the samples at the start and at the
  // fix coincide with points. The rows at 25 and 169 are the tops of climb and descent.
  expect(rows.map(({ distance }) => Math.round(distance))).toEqual([0, 25, 50, 100, 150, 169, 200]);
  expect(rows[1]).toMatchObject({ ident: 'TOC', groundHeight: expect.closeTo(200), legSafe: 2000 });
  expect(rows[2]).toMatchObject({ altitude: 10_000, groundHeight: 300 });
  expect(rows[3]).toMatchObject({ ident: 'P100', groundHeight: 900, legSafe: 2000 });
  // Past the last sample, at 150 nm, the ground keeps its last height.
  expect(rows[6]).toMatchObject({ ident: 'P200', groundHeight: 500, legSafe: null });
  expect(profileRows(profile)[0]).toMatchObject({ groundHeight: null, legSafe: null });

  const unseen = { ...ground(50, 0), isUnknown: true as const };
  // The unknown sample at 50 nm also blanks the points on either side of it, since nothing can be
  // interpolated from it. Ground returns at 190.
  const holed = profileRows(profile, [ground(0, 100), unseen, ground(190, 500), ground(210, 500)]);
  expect(holed.map(({ groundHeight }) => groundHeight)).toEqual([
    100,
    null,
    null,
    null,
    null,
    500,
    500,
    500,
  ]);
});

test('a shorter track keeps the peaks and its end', () => {
  const track = Array.from({ length: 1000 }, (_, index) => ground(index, index === 501 ? 9000 : 0));
  const shorter = downsampleTerrainTrack(track, 100);
  // Each bucket of ten keeps its highest sample, the first among equals. The last bucket therefore
  // keeps 990, and the end of the track is added as the 101st.
  expect(shorter).toHaveLength(101);
  expect(shorter.some(({ elevationFt }) => elevationFt === 9000)).toBe(true);
  expect(shorter.at(-1)).toBe(track.at(-1));
  expect(downsampleTerrainTrack(track, 1000)).toBe(track);
});

test('a place at a fix belongs to the leg that ends there', () => {
  expect([0, 5, 10, 11, 99].map((distance) => legIndexAt([0, 10, 20], distance))).toEqual([
    0, 0, 0, 1, 1,
  ]);
  // With a single fix there is no leg, and the index stays at 0 instead of going negative.
  expect(legIndexAt([0], 5)).toBe(0);
});
