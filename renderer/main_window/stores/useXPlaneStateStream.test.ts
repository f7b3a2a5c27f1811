// @vitest-environment happy-dom
import type { XPlaneState } from '@common/sim/xplaneState';
import { renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { useXPlaneStateStore } from './useXPlaneStateStore';
import { useXPlaneStateStream } from './useXPlaneStateStream';

// The fake clock and the stubbed service would otherwise leak into later tests.
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('the simulator is silent after three seconds without a word, unless it is paused', () => {
  vi.useFakeTimers();
  // Stands in for the simulator: once the hook subscribes, calling it runs the hook's own
  // listener.
  const send = vi.fn<(state: XPlaneState) => void>();
  const unsubscribe = () => undefined;
  vi.stubGlobal('xplaneServiceAPI', {
    onStateUpdate: (listener: typeof send) => {
      send.mockImplementation(listener);
      return unsubscribe;
    },
    onConnectionChange: () => unsubscribe,
    onStateClear: () => unsubscribe,
    startStateStream: async () => undefined,
    stopStateStream: async () => undefined,
  });
  const isSilentAfter = (ms: number) => {
    vi.advanceTimersByTime(ms);
    return useXPlaneStateStore.getState().isSilent;
  };
  renderHook(useXPlaneStateStream);
  // Waiting starts with the first state, so even ten seconds without one don't count as silence.
  expect(isSilentAfter(10_000)).toBe(false);
  send({ latitude: 50 });
  // 2999 ms are still within the limit; the one that follows makes 3000 and fires the timer.
  expect(isSilentAfter(2999)).toBe(false);
  expect(isSilentAfter(1)).toBe(true);
  // Any new state ends the silence, and a paused one starts no timer, since a paused simulator may
  // rightly send nothing.
  send({ latitude: 50, isPaused: true });
  expect(isSilentAfter(10_000)).toBe(false);
});
