/*
 * Tests the promise helpers on fake timers, so that waiting costs no real time and each test
 * decides how far the clock moves.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { mapWithConcurrency } from './mapWithConcurrency';
import { sleep, withTimeout } from './withTimeout';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('an answer in time is passed on and leaves no timer', async () => {
  await expect(withTimeout(Promise.resolve(7), 100, 'Sum')).resolves.toBe(7);
  // The bare string comes out as an Error because withTimeout passes a failure's reason through
  // toError.
  await expect(withTimeout(Promise.reject('no luck'), 100, 'Sum')).rejects.toEqual(
    new Error('no luck'),
  );
  // Both 100 ms timers must have been cleared, after the success and after the failure.
  expect(vi.getTimerCount()).toBe(0);
});

test('a late answer fails with the label and the time', async () => {
  // The expectation is attached before the clock moves, or the rejection would find no handler.
  // The sleep ends 1 ms past the limit.
  const late = expect(withTimeout(sleep(101), 100, 'Settings')).rejects.toThrow(
    'Settings did not answer within 100 ms',
  );
  await vi.advanceTimersByTimeAsync(100);
  await late;
});

test('mapping keeps the order of the items and the limit of calls', async () => {
  let running = 0;
  let most = 0;
  // With two workers, 30 and 10 start at 0 ms, 20 starts at 10 ms, and 5 starts at 30 ms. The
  // calls finish out of order, yet the results follow the items.
  const results = mapWithConcurrency([30, 10, 20, 5], 2, async (ms) => {
    running += 1;
    most = Math.max(most, running);
    await sleep(ms);
    running -= 1;
    return ms * 2;
  });
  await vi.runAllTimersAsync();
  expect(await results).toEqual([60, 20, 40, 10]);
  // Exactly 2, so running the calls one after another would fail too.
  expect(most).toBe(2);
});
