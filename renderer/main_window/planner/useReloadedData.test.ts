// @vitest-environment happy-dom
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { usePlanBuilderStore } from './usePlanBuilderStore';
import { useReloadedData } from './useReloadedData';

afterEach(() => vi.unstubAllGlobals());

test('a route is looked up once more in data that were loaded anew', async () => {
  // The hook's own listener is kept here, so that the test can play the event by calling it.
  let announce: () => void = () => undefined;
  const onAirportsUpdated = (listener: () => void) => {
    announce = listener;
    return () => undefined;
  };
  vi.stubGlobal('appAPI', { onAirportsUpdated });
  const resolveRoute = vi.fn(async () => ({ plan: {}, tokens: [] }));
  vi.stubGlobal('flightPlanAPI', { resolveRoute });
  const end = (icao: string) => ({ icao, name: icao, latitude: 50, longitude: 10 });
  usePlanBuilderStore.setState({ departure: end('EDDB'), arrival: end('EDDF') });
  const { resolve } = usePlanBuilderStore.getState();
  renderHook(useReloadedData);
  await act(resolve);
  // With the answer of the first call still valid, this one asks nothing, as the count below
  // shows.
  await act(resolve);
  expect(resolveRoute).toHaveBeenCalledTimes(1);

  // The builder is closed: whoever asks next gets the new answer.
  usePlanBuilderStore.setState({ savedPath: 'EDDBEDDF.fms' });
  // A ready route is only set back to idle here. With the builder closed, the second request comes
  // from the explicit `resolve` that follows.
  act(announce);
  await act(resolve);
  expect(resolveRoute).toHaveBeenCalledTimes(2);
  // Neither the event nor the new lookup may touch what records the saved plan.
  expect(usePlanBuilderStore.getState().savedPath).toBe('EDDBEDDF.fms');
});
