/*
 * Feeds hand-built forecasts and routes to the winds-aloft functions and checks the numbers that
 * come out. The forecast text goes through `parseWindsAloft`, and its samples are then read by
 * `windAtAltitude` and `tailwindFunction`. The wind blows from due west with a speed that rises
 * with the level, so an eastward figure tells which level and hour it came from.
 */
import { NM_PER_DEGREE } from '@common/geo/lengths';
import { expect, test } from 'vitest';
import {
  parseWindsAloft,
  tailwindFunction,
  WINDS_ALOFT_LEVELS_HPA,
  windAtAltitude,
  windComponentAlong,
  windSamplePoints,
} from './windsAloft';

const HERE = { latitude: 50, longitude: 10 };
const NOON = Date.parse('2024-05-01T12:00Z');

/** 10 knots more from the west at every level. */
const hourly = (time: string[]) => ({
  time,
  ...Object.fromEntries(
    WINDS_ALOFT_LEVELS_HPA.flatMap((hPa, level) => [
      [`wind_speed_${hPa}hPa`, time.map((_, hour) => 10 * (level + 1) + hour)],
      [`wind_direction_${hPa}hPa`, time.map(() => 270)],
    ]),
  ),
});

test('the forecast is read at the hour nearest to now, the earlier of two', () => {
  const location = { ...HERE, hourly: hourly(['2024-05-01T11:00', '2024-05-01T13:00']) };
  const [sample] = parseWindsAloft(JSON.stringify(location), NOON) ?? [];
  // Noon is one hour from both times, so the first is kept; the second would give 11, 21 and so
  // on. From 270 degrees, `-speed * sin` turns positive, hence eastward.
  expect(sample?.u.map((u) => Math.round(Number(u)))).toEqual([10, 20, 30, 40, 50, 60, 70, 80]);
  expect(parseWindsAloft(JSON.stringify([location, location]), NOON)).toHaveLength(2);
  for (const text of [
    '',
    '{"error":true}',
    JSON.stringify({ ...HERE, hourly: hourly(['soon']) }),
  ]) {
    expect(parseWindsAloft(text, NOON)).toBeNull();
  }
});

test('winds are found between the levels, and levels without one are bridged', () => {
  // A null speed drops 400 hPa, so the level below it, 500 hPa, is joined directly to 300 hPa.
  const forecast = {
    ...HERE,
    hourly: { ...hourly(['2024-05-01T12:00']), wind_speed_400hPa: [null] },
  };
  const samples = parseWindsAloft(JSON.stringify(forecast), NOON) ?? [];
  const eastAt = (altitudeFt: number) => windAtAltitude(samples, HERE, altitudeFt)?.u;
  expect(eastAt(2000)).toBeCloseTo(10);
  // About midway between 700 hPa (20 knots) and 500 hPa (30 knots).
  expect(eastAt(14_080)).toBeCloseTo(25, 1);
  // About midway between 500 hPa (30 knots) and 300 hPa (50 knots), across the gap.
  expect(eastAt(24_167)).toBeCloseTo(40, 1);
  // Above the top level `findIndex` gives -1, and `at(-1)` picks the last one.
  expect(eastAt(47_000)).toBeCloseTo(80);
  expect(windAtAltitude([], HERE, 10_000)).toBeNull();
  const east = { ...HERE, longitude: 10.1 };
  expect(tailwindFunction(samples)(HERE, east, 2000)).toBeCloseTo(10, 1);
  expect(tailwindFunction(samples)(east, HERE, 2000)).toBeCloseTo(-10, 1);
  expect(windComponentAlong(0, -50, 90)).toBeCloseTo(0);
});

test('a few places along the route are asked about, the short way round the earth', () => {
  const route = (routeNm: number) => [
    { latitude: 0, longitude: 179, distanceNm: 0 },
    { latitude: 0, longitude: 179 + routeNm / NM_PER_DEGREE, distanceNm: routeNm },
  ];
  // 250 NM at a spacing of 100 gives ceil(2.5) + 1 = 4 places; 5000 NM would give 51 and is capped
  // at 20.
  expect([30, 250, 5000].map((routeNm) => windSamplePoints(route(routeNm)).length)).toEqual([
    2, 4, 20,
  ]);
  expect(windSamplePoints([])).toEqual([]);
  const [, end] = route(120);
  // From 179 to -179 is 2 degrees eastward, not 358 westward, so the middle falls on the
  // antimeridian, written as -180.
  const across = [route(120)[0], { ...end, latitude: 0, longitude: -179, distanceNm: 120 }];
  expect(
    windSamplePoints(
      across.flatMap((point) => point ?? []),
      60,
    ),
  ).toEqual([
    { latitude: 0, longitude: 179 },
    { latitude: 0, longitude: -180 },
    { latitude: 0, longitude: -179 },
  ]);
});
