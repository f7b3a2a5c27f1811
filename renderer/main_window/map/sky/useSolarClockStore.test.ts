/*
 * Drives the shared solar clock store through its setters and checks that the subsolar point
 * follows the time. The store outlives each test, so each one sets the clock first.
 */
import { expect, test } from 'vitest';
import { useSolarClockStore } from './useSolarClockStore';

const clock = () => useSolarClockStore.getState();
/**
 * Date.UTC counts months from 0, hence the subtraction.
 */
const noon = (month: number, day: number) => Date.UTC(2026, month - 1, day, 12);

test.each([
  ['March equinox', noon(3, 20), 0],
  ['June solstice', noon(6, 21), 23.44],
  ['December solstice', noon(12, 21), -23.44],
])('at noon UTC of the %s the sun stands near the prime meridian', (_, timeMs, latitude) => {
  clock().setClock(timeMs, 'sim');
  expect(clock().source).toBe('sim');
  expect(Math.abs(clock().subsolar.latitude - latitude)).toBeLessThan(0.5);
  expect(Math.abs(clock().subsolar.lon)).toBeLessThan(2);
});

test('a preview moves the sun, and its end leaves it there for the clock to move back', () => {
  clock().setClock(noon(3, 20), 'system');
  clock().setPreview(noon(6, 21));
  const { subsolar } = clock();
  expect(subsolar.latitude).toBeGreaterThan(23);

  // Null clears the preview alone; time and sun stay at June until the next setClock.
  clock().setPreview(null);
  expect(clock()).toMatchObject({ previewMs: null, timeMs: noon(6, 21), subsolar });
});
