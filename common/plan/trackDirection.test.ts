/*
 * Tries crossings both ways, then the cases that give null: an end south of 20° N, both ends west
 * of 30° W, a start exactly on that line, and a route over the Pacific.
 */
import { expect, test } from 'vitest';
import { natTrackDirection } from './trackDirection';

const place = (latitude: number, longitude: number) => ({ latitude, longitude });

test.each([
  ['London to New York', place(51, 0), place(41, -74), 'westbound'],
  ['New York to London', place(41, -74), place(51, 0), 'eastbound'],
  ['from too far south', place(19.9, 0), place(41, -74), null],
  ['within America', place(50, -60), place(41, -74), null],
  ['from the middle of the ocean', place(50, -30), place(41, -74), null],
  ['Tokyo to Los Angeles', place(35, 140), place(34, -118), null],
])('%s', (_name, departure, arrival, direction) => {
  expect(natTrackDirection(departure, arrival)).toBe(direction);
});
