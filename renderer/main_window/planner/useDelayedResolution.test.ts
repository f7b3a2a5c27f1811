// @vitest-environment happy-dom
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import type { FmsPlanImport } from './planBuilderState';
import { useDelayedResolution } from './useDelayedResolution';
import { usePlanBuilderStore } from './usePlanBuilderStore';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a file that is loaded again is looked up again, as its plan may be off the map', async () => {
  vi.useFakeTimers();
  const resolveRoute = vi.fn(async () => null);
  vi.stubGlobal('flightPlanAPI', { resolveRoute });
  const end = (icao: string) => ({ icao, name: icao, latitude: 50, longitude: 10 });
  const load = async () => {
    const plan: FmsPlanImport = {
      departure: end('EDDB'),
      arrival: end('EDDF'),
      routeText: '',
      cruiseAltitudeFt: null,
      filed: {},
    };
    act(() => usePlanBuilderStore.getState().loadFromFms(plan));
    // Runs out the delay and lets the lookup settle before the next load.
    await act(() => vi.runAllTimersAsync());
  };

  renderHook(useDelayedResolution);
  // Loading opens the builder, which starts the first wait. The second load changes no input of
  // the lookup, so only the plan's return to idle without a result can start another.
  await load();
  await load();
  expect(resolveRoute).toHaveBeenCalledTimes(2);
});
