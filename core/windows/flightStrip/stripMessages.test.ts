import { expect, test } from 'vitest';
import { checkContentSize, sanitizeFlightStripGuidance, sanitizeGrips } from './stripMessages';

const leg = { name: 'A', isRunway: false, runways: [] };
const route = {
  icao: 'EGLL',
  direction: 'departure',
  runway: '27R',
  gateName: null,
  source: 'auto',
  points: [
    { lat: 51.47, lon: -0.45 },
    { lat: 51.48, lon: -0.46 },
  ],
  legs: [leg],
  anchorNodeIds: [1],
  nodeIds: [1, 2],
};

test('keeps the guidance that can be followed', () => {
  const withMore = { ...route, standLink: { from: null, to: null } };
  const withWrongLegs = { ...route, direction: 'arrival', legs: [leg, leg] };
  expect(sanitizeFlightStripGuidance({ departure: withMore, arrival: withWrongLegs })).toEqual({
    departure: route,
    arrival: null,
  });
});

test.each([
  ['not a record', 'EGLL'],
  ['the other direction', { ...route, direction: 'arrival' }],
  ['one point', { ...route, points: route.points.slice(1), legs: [] }],
  [
    'a point without a place',
    { ...route, points: [route.points[0], { lat: 51, lon: Number.NaN }] },
  ],
  ['an unknown source', { ...route, source: 'guess' }],
])('drops a route with %s', (_case, departure) => {
  expect(sanitizeFlightStripGuidance({ departure }).departure).toBeNull();
});

test('takes up to four usable grips', () => {
  const grip = { x: 0, y: 0, width: 10, height: 10 };
  const flat = { ...grip, width: 0 };
  expect(sanitizeGrips([grip, flat, grip, { ...grip, x: -1 }, grip])).toEqual([grip, grip]);
  expect(sanitizeGrips('all')).toEqual([]);
});

test.each([
  [{ width: 900, height: 120 }, true],
  [{ width: 0, height: 120 }, false],
  [{ width: 900, height: 10_000 }, false],
  [null, false],
])('content size %o: %s', (size, isValid) => {
  expect(checkContentSize(size)).toEqual(isValid ? size : null);
});
