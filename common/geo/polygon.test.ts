/*
 * Checks the even-odd test on a ring across the date line, a concave ring and a degenerate one.
 */
import { expect, test } from 'vitest';
import { pointInPolygon, pointInRing } from './polygon';
import type { LonLat } from './position';

const acrossDateLine: LonLat[] = [
  [178, -10],
  [-178, -10],
  [-178, 10],
  [178, 10],
];

test('a polygon across the date line holds the places on both sides of it', () => {
  expect(pointInPolygon([179.5, 0], acrossDateLine)).toBe(true);
  expect(pointInPolygon([-179.5, 0], acrossDateLine)).toBe(true);
  expect(pointInPolygon([0, 0], acrossDateLine)).toBe(false);
  expect(pointInPolygon([177, 0], acrossDateLine)).toBe(false);
  // In plain degrees this ring spans -178 to 178 the long way round, so 179.5 is outside until the
  // ring is unwrapped.
  expect(pointInRing(179.5, 0, acrossDateLine)).toBe(false);
});

test('a notch is outside, and two points hold nothing', () => {
  const notched: LonLat[] = [
    [0, 0],
    [4, 0],
    [4, 4],
    [2, 1],
    [0, 4],
  ];
  expect(pointInPolygon([2, 0.5], notched)).toBe(true);
  // At latitude 3 the notch is open from about 0.67 to 3.33.
  expect(pointInPolygon([2, 3], notched)).toBe(false);
  expect(pointInPolygon([2, 0], notched.slice(0, 2))).toBe(false);
});
