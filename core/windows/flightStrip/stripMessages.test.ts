/*
 * Feeds the schemas for the strip's messages with input that is right only in part and checks what
 * survives. A bad route becomes null and a bad grip is dropped, while a bad content size, or grips
 * that are no array, fail the parse.
 */
import { expect, test } from 'vitest';
import { contentSize, stripGrips, stripGuidance } from './stripMessages';

const leg = { name: 'A', isRunway: false, runways: [] };
const route = {
  icao: 'EGLL',
  direction: 'departure',
  runway: '27R',
  gateName: null,
  source: 'auto',
  points: [
    { latitude: 51.47, longitude: -0.45 },
    { latitude: 51.48, longitude: -0.46 },
  ],
  legs: [leg],
  anchorNodeIds: [1],
  nodeIds: [1, 2],
};

test('keeps the guidance that can be followed', () => {
  // The extra key is stripped, which is why the result equals the bare route. The arrival has a
  // second leg for only two points, and that costs the arrival alone.
  const withMore = { ...route, standLink: { from: null, to: null } };
  const withWrongLegs = { ...route, direction: 'arrival', legs: [leg, leg] };
  expect(
    stripGuidance.parse({ departure: withMore, arrival: withWrongLegs, going: 'arrival' }),
  ).toEqual({
    departure: route,
    arrival: null,
    going: 'arrival',
  });
});

test.each([
  ['not a record', 'EGLL'],
  ['the other direction', { ...route, direction: 'arrival' }],
  ['one point', { ...route, points: route.points.slice(1), legs: [] }],
  [
    'a point without a place',
    { ...route, points: [route.points[0], { latitude: 51, longitude: Number.NaN }] },
  ],
  ['an unknown source', { ...route, source: 'guess' }],
])('drops a route with %s', (_case, departure) => {
  expect(stripGuidance.parse({ departure }).departure).toBeNull();
});

test('takes up to four usable grips', () => {
  const grip = { x: 0, y: 0, width: 10, height: 10 };
  const flat = { ...grip, width: 0 };
  // The cut to four comes before the check: the fifth grip is gone before the flat one and the one
  // at x -1 are dropped, so two remain, not three.
  expect(stripGrips.parse([grip, flat, grip, { ...grip, x: -1 }, grip])).toEqual([grip, grip]);
  expect(stripGrips.safeParse('all').success).toBe(false);
});

test.each([
  [{ width: 900, height: 120 }, true],
  [{ width: 0, height: 120 }, false],
  [{ width: 900, height: 10_000 }, false],
  [null, false],
])('content size %o: %s', (size, isValid) => {
  expect(contentSize.safeParse(size).success).toBe(isValid);
});
