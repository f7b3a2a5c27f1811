/*
 * Runs the auto-hide on fake timers, with a grace of two seconds.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createStripAutoHide } from './stripAutoHide';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('hides the strip only when the simulator stays away, and brings it back', () => {
  const done: string[] = [];
  const strip = createStripAutoHide({
    graceMs: 2_000,
    hide: () => done.push('hide'),
    show: () => done.push('show'),
  });
  strip.update(true);
  strip.update(false);
  vi.advanceTimersByTime(1_999);
  // Back one millisecond before the grace ends: the pending hide is cancelled, and five more
  // seconds bring nothing.
  strip.update(true);
  vi.advanceTimersByTime(5_000);
  expect(done).toEqual([]);

  strip.update(false);
  vi.advanceTimersByTime(2_000);
  strip.update(true);
  expect(done).toEqual(['hide', 'show']);
});

test('leaves a strip alone that the pilot showed', () => {
  const hide = vi.fn();
  const show = vi.fn();
  const strip = createStripAutoHide({ graceMs: 2_000, hide, show });
  strip.update(true);
  strip.update(false);
  vi.advanceTimersByTime(1_000);
  // Comes halfway through the grace and cancels the hide, so the later reconnection has nothing to
  // bring back.
  strip.shownByPilot();
  vi.advanceTimersByTime(5_000);
  strip.update(true);
  expect([hide.mock.calls.length, show.mock.calls.length]).toEqual([0, 0]);
});
