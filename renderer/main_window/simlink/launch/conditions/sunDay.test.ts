/*
 * Checks sun times for real places, and the light, stars and countdown that follow from them. The
 * plain day from 6 to 18 serves where round numbers make the result easy to follow.
 */
import { expect, test } from 'vitest';
import { horizonHeight, sunArcPoint } from './sunArc';
import { daylight, isDaylight, nextSunEvent, starlight, sunDayAt, USUAL_DAY } from './sunDay';

const dayAt = (latitude: number, longitude: number, date: string, zone: string) =>
  sunDayAt({ latitude, longitude }, Date.parse(date), zone);

test('sunrise and sunset stand on the clock of the place', () => {
  const { sunrise, sunset } = dayAt(47.26, 11.34, '2027-01-01T03:00Z', 'Europe/Vienna');
  expect(sunrise).toBeCloseTo(8 + 1 / 60);
  expect(sunset).toBeCloseTo(16 + 34 / 60);
});

test('a sun that sets after midnight shines until then', () => {
  const day = dayAt(64.13, -21.9, '2027-06-21T12:00Z', 'Atlantic/Reykjavik');
  expect(day.sunset).toBeCloseTo(24 + 3 / 60);
  // Sunset is at 24.05, so hour 0 is still light as 0 + 24 lies before it, while hour 1 would be
  // 25.
  expect([0, 1, 12, 23.9].map((hour) => isDaylight(day, hour))).toEqual([true, false, true, true]);
  expect(nextSunEvent(day, 23)).toEqual({ event: 'sunset', h: 1, m: 3 });
  expect(daylight(day, 0).day).toBeCloseTo(daylight(day, 24).day);
});

test('where the sun stays up or down, nothing is promised', () => {
  const summer = dayAt(78, 15, '2027-06-21T12:00Z', 'Arctic/Longyearbyen');
  const winter = dayAt(78, 15, '2027-12-21T12:00Z', 'Arctic/Longyearbyen');
  expect([isDaylight(summer, 0), isDaylight(winter, 12)]).toEqual([true, false]);
  expect([nextSunEvent(summer, 12), nextSunEvent(winter, 12)]).toEqual([null, null]);
  expect([daylight(summer, 0).day, daylight(winter, 12).day]).toEqual([1, 0]);
  // In the polar night the stars go by the clock alone: full from 20 to 4, none between.
  expect([4, 12, 20].map((hour) => starlight(winter, hour))).toEqual([1, 0, 1]);
  expect(starlight(summer, 0)).toBe(0);
  // The whole way lies above the horizon, or below it.
  expect(sunArcPoint(0, summer).y).toBeLessThanOrEqual(horizonHeight(summer));
  // y grows downwards, so a greater y is lower.
  expect(sunArcPoint(12, winter).y).toBeGreaterThanOrEqual(horizonHeight(winter));
});

// At 15.005 there are 179.7 minutes left. Rounding before the split gives 3 h 0, never 2 h 60.
test.each([
  [12, { event: 'sunset', h: 6, m: 0 }],
  [15.005, { event: 'sunset', h: 3, m: 0 }],
  [24, { event: 'sunrise', h: 6, m: 0 }],
  [5.5, { event: 'sunrise', h: 0, m: 30 }],
])('at %d the next thing is %o', (hour, next) => {
  expect(nextSunEvent(USUAL_DAY, hour)).toEqual(next);
});

test('the sun is highest at noon, and the stars come out after sunset', () => {
  expect(sunArcPoint(12, USUAL_DAY)).toEqual({ x: 210, y: expect.closeTo(38.4) });
  // One hour after sunset, of the 1.5 until the stars are full.
  expect(starlight(USUAL_DAY, 19)).toBeCloseTo(2 / 3);
  expect(daylight(USUAL_DAY, 18)).toEqual({ day: 0.5, golden: 1 });
});
