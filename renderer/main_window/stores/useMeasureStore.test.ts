/*
 * Tests the measuring store by placing lines as the pointer would: start, move the end, add a
 * point, finish. The state is reset before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { useMeasureStore } from './useMeasureStore';

const measure = () => useMeasureStore.getState();
const [a, b, c] = [
  { latitude: 52, longitude: 13 },
  { latitude: 52, longitude: 14 },
  { latitude: 53, longitude: 14 },
];
const vor = { kind: 'vor', label: 'FWE 114.55' } as const;

beforeEach(() => useMeasureStore.setState(useMeasureStore.getInitialState(), true));

/**
 * Returns what `finish` reports: whether a line was made. The first point always snaps to the
 * station.
 */
function place(...points: (typeof a)[]): boolean {
  const [first = a, ...others] = points;
  measure().start(first, vor);
  for (const point of others) {
    measure().moveEnd(point);
    measure().addPoint();
  }
  return measure().finish();
}

test('a double click ends the line where it was clicked', () => {
  // The second b stands for the double click's extra point, which must not be kept.
  expect(place(a, b, b)).toBe(true);

  expect(measure()).toMatchObject({ line: { points: [a, b], snap: vor }, placing: false });
});

test('a line of one place is dropped, and an older one stays', () => {
  place(a, b);

  // Both points are the same place, so no line results.
  expect(place(c, c)).toBe(false);

  expect(measure()).toMatchObject({ line: { points: [a, b] }, draft: null, placing: false });
});

test('points can go until two are left, and the first takes the station along', () => {
  place(a, b, c);
  // The snap belonged to point a, so it goes with it.
  measure().removePoint(0);
  expect(measure().line).toEqual({ points: [b, c], snap: null });

  // Just two points are left, so this removal must do nothing.
  measure().removePoint(1);
  expect(measure().line?.points).toEqual([b, c]);
});
