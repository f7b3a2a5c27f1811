/*
 * Checks the calculations behind the light section without rendering anything: phase limits,
 * places along a route, the search for takeoff slots, and the reading and setting of local times.
 * The routes lie on the equator or near the pole, where the expected sun is easy to work out.
 */
import { expect, test } from 'vitest';
import { lightPhaseOf, sunAltitudeAt } from './lightPhase';
import { atLocalTime, parseClockText } from './localTime';
import { LIGHT_GOALS, type LightGoal, nextLightSlot } from './nextLightSlot';
import { routePointAt, sampleRoute } from './routeLight';

const HOUR_MS = 3_600_000;
/**
 * The legs span 10 and 30 degrees, so an eighth of the way is 5 degrees, inside the first leg, and
 * half is 20, inside the second. Fractions beyond 1 stop at the end.
 */
const equator = [0, 10, 40].map((longitude) => ({ latitude: 0, longitude }));
const equinox = Date.UTC(2026, 2, 20);

test('each kind of light ends at its limit', () => {
  expect([0.1, 0, -5.9, -6, -12, -18].map(lightPhaseOf)).toEqual([
    'day',
    'civil',
    'civil',
    'nautical',
    'astro',
    'night',
  ]);
});

test.each([
  [0, 0],
  [0.125, 5],
  [0.5, 20],
  [1, 40],
  [7, 40],
])('at %d of the way lies the longitude %d', (fraction, longitude) => {
  expect(routePointAt(equator, fraction).longitude).toBeCloseTo(longitude, 6);
});

test('a route that goes nowhere stays at its start', () => {
  const place = { latitude: 50, longitude: 8 };
  expect(routePointAt([place, place], 0.7)).toEqual(place);
  expect(() => routePointAt([], 0)).toThrow('at least one point');
});

const slot = (goal: LightGoal, points: typeof equator, fromMs: number, hours = 2) =>
  nextLightSlot(goal, { samples: sampleRoute(points), enRouteMs: hours * HOUR_MS }, fromMs);

test('takeoffs are found for each goal, from the next five minutes on', () => {
  // Two minutes past a five-minute mark, so the search has to round up to 00:05 and not begin at
  // 00:00.
  const from = equinox + 2 * 60_000;
  const found = LIGHT_GOALS.map((goal) => [goal, slot(goal, equator, from)] as const);
  const times = new Map(found.map(([goal, ms]) => [goal, ms ?? 0]));
  expect(times.get('night')).toBe(equinox + 5 * 60_000);

  const [start, , end] = equator;
  if (!start || !end) throw new Error('The route has two ends');
  const daylight = times.get('daylight') ?? 0;
  expect(sunAltitudeAt(daylight, start)).toBeGreaterThanOrEqual(6);
  const dawn = times.get('dawnArrival') ?? 0;
  expect(Math.abs(sunAltitudeAt(dawn + 2 * HOUR_MS, end))).toBeLessThan(3);
});

test('in the polar summer the sun neither rises nor sets', () => {
  const polar = [80, 82].map((latitude) => ({ latitude, longitude: 0 }));
  const june = Date.UTC(2026, 5, 21);
  const met = LIGHT_GOALS.filter((goal) => slot(goal, polar, june) !== null);
  // At 80 degrees north the June sun stays some 13 degrees up even at its lowest, above the
  // daylight limit of 6.
  expect(met).toEqual(['daylight']);
});

test.each([
  ['705', 7 + 5 / 60],
  [' 23:59 ', 23 + 59 / 60],
  ['7h05', 7 + 5 / 60],
  ['１９：３０', 19.5],
  ['2400', null],
  ['7:05 PM', null],
  ['12:60', null],
  ['noon', null],
])('"%s" is read as %s hours', (text, hours) => {
  expect(parseClockText(text)).toBe(hours);
});

test('a local time is set on the day that it is there', () => {
  // In Tokyo, nine hours ahead, it is already 07:00 on 2 January, so 09:30 belongs to that day and
  // is 00:30 UTC.
  const evening = Date.UTC(2026, 0, 1, 22);
  expect(atLocalTime(evening, 'Asia/Tokyo', 9.5)).toBe(Date.UTC(2026, 0, 2, 0, 30));
});
