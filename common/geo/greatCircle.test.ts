/*
 * Checks distances, bearings, destinations, divided paths and crossings on the sphere, mostly
 * against values that can be worked out by hand. The date line and the poles are among the cases,
 * since longitudes jump or lose their meaning there.
 */
import { expect, test } from 'vitest';
import {
  bearingDeg,
  courseIntersection,
  destinationPoint,
  greatCircleNm,
  greatCirclePoints,
  haversineMetres,
  pathLengthNm,
} from './greatCircle';
import type { Position } from './position';

const at = (latitude: number, longitude: number): Position => ({ latitude, longitude });

// One degree of arc is 3,440.065 × π / 180, about 60.04 nm, and half the globe is 3,440.065 × π,
// about 10,807.3 nm.
test.each([
  { from: at(47.4, -122.3), to: at(47.4, -122.3), nm: 0 },
  { from: at(10, 20), to: at(11, 20), nm: 60.04 },
  { from: at(90, 0), to: at(-90, 0), nm: 10_807.3 },
  { from: at(0, 0), to: at(0, 180), nm: 10_807.3 },
  { from: at(0, 179.5), to: at(0, -179.5), nm: 60.04 },
])('$from and $to are $nm nm apart', ({ from, to, nm }) => {
  expect(greatCircleNm(from, to)).toBeCloseTo(nm, 1);
  // A precision of −3 lets the two differ by less than 500 m.
  expect(haversineMetres(from.latitude, from.longitude, to.latitude, to.longitude)).toBeCloseTo(
    greatCircleNm(from, to) * 1852,
    -3,
  );
});

test('bearings run clockwise from north and stay below 360', () => {
  expect(bearingDeg(0, 0, 1, 0)).toBe(0);
  expect(bearingDeg(0, 0, 0, 1)).toBe(90);
  expect(bearingDeg(0, 0, 0, -1)).toBe(270);
  expect(bearingDeg(0, 179, 0, -179)).toBeCloseTo(90);
});

test('a destination lies at its distance and bearing, across the date line too', () => {
  const start = at(-17.7, 179.9);
  const end = destinationPoint(start, 75, 30);
  expect(greatCircleNm(start, end)).toBeCloseTo(30, 6);
  expect(bearingDeg(start.latitude, start.longitude, end.latitude, end.longitude)).toBeCloseTo(75);
  // The way east passes 180, so the longitude has to come back wrapped to the negative side.
  expect(end.longitude).toBeLessThan(-179);
});

test('great-circle points divide the way into equal stretches', () => {
  const paris = at(49, 2.5);
  const tokyo = at(35.7, 140.4);
  const points = greatCirclePoints(paris, tokyo, 4);
  expect(points).toHaveLength(5);
  expect(points[0]).toEqual(paris);
  expect(points[4]).toEqual(tokyo);
  // The great circle bows north: a quarter of the way along it is above 60°, though neither end
  // lies beyond 49°.
  expect(points[1]?.latitude).toBeGreaterThan(60);
  expect(pathLengthNm(points)).toBeCloseTo(greatCircleNm(paris, tokyo), 6);
  expect(pathLengthNm(points.slice(0, 2))).toBeCloseTo(greatCircleNm(paris, tokyo) / 4, 6);
  // With no angle between the ends both weights would be 0 and the result latitude 0, longitude 0,
  // so copies of the start are expected instead.
  expect(greatCirclePoints(paris, paris, 2)).toEqual([paris, paris, paris]);
});

test('two courses meet ahead, and courses side by side nowhere', () => {
  const meeting = courseIntersection(at(0, 0), 45, at(0, 2), 315);
  expect(meeting?.latitude).toBeCloseTo(1, 2);
  expect(meeting?.longitude).toBeCloseTo(1, 6);
  // Only the sine of the difference counts, so opposite courses are as parallel as equal ones.
  // Courses 0.4 and 180 differ by 179.6°, which is 0.4° short of opposite and below the limit of
  // 0.5°.
  expect(courseIntersection(at(0, 0), 0, at(0, 2), 0)).toBeNull();
  expect(courseIntersection(at(0, 0), 90, at(1, 0), 270)).toBeNull();
  expect(courseIntersection(at(0, 0), 0.4, at(0, 1), 180)).toBeNull();
  // These meet some 1,700 miles away.
  expect(courseIntersection(at(0, 0), 2, at(0, 1), 0)).toBeNull();
});
