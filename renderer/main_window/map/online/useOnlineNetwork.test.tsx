// @vitest-environment happy-dom
import { type FlightReplay, useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useMapStore } from '@app/stores/useMapStore';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { useOnlineNetwork } from './useOnlineNetwork';
import { useSelectedPilot } from './useSelectedPilot';

/**
 * The client is made once per call and outside the wrapper, so rerenders keep its cache while each
 * test starts with an empty one.
 */
function withQueries() {
  // A failed query reports its error at once instead of after the library's delayed retries.
  const queries = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  return ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queries}>{children}</QueryClientProvider>
  );
}

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a picked pilot is gone while a flight is played back', async () => {
  const pilots = [{ cid: 7, callsign: 'DLH4AB' }];
  const data = { pilots, controllers: [], atis: [] };
  vi.stubGlobal('airportAPI', { fetchVatsimData: async () => ({ data, error: null }) });
  // The selection finds its pilot by network and id, so the 7 here has to equal the cid in the
  // feed.
  useMapStore.setState({
    vatsimEnabled: true,
    networkSelection: { kind: 'pilot', network: 'vatsim', id: 7 },
  });
  const { result } = renderHook(useSelectedPilot, { wrapper: withQueries() });
  await vi.waitFor(() => expect(result.current?.callsign).toBe('DLH4AB'));
  // Any object will do as a replay, since usePilotsOnMap only compares it with null.
  act(() => useLiveFlightStore.setState({ replay: {} as FlightReplay }));
  expect(result.current).toBeUndefined();
  // The store outlives the test, so the replay is taken out again.
  act(() => useLiveFlightStore.setState({ replay: null }));
});

test('a network that fails is silent until it answers, also while it is asked again', async () => {
  vi.useFakeTimers();
  const fetchVatsimData = vi.fn().mockResolvedValue({ data: null, error: 'HTTP 503' });
  vi.stubGlobal('airportAPI', { fetchVatsimData });
  useMapStore.setState({ vatsimEnabled: true });
  const { result } = renderHook(useOnlineNetwork, { wrapper: withQueries() });
  const after = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
  // Before the first answer neither time stamp is set, so the network counts as awaited and not as
  // failed.
  expect(result.current.isSilent).toBeUndefined();
  await after(1);
  expect(result.current).toMatchObject({ network: 'vatsim', isSilent: true });

  // This promise is held open to keep the second request under way while the hook is checked.
  const next = Promise.withResolvers<object>();
  fetchVatsimData.mockReturnValue(next.promise);
  await after(15);
  expect(result.current.isSilent).toBe(true);
  const controllers = [
    { callsign: 'EDDF_TWR', frequency: '119.900' },
    { callsign: 'EDDF_GND', frequency: '199.998' },
  ];
  // The answer makes dataUpdatedAt later than errorUpdatedAt, and readVatsim drops the station on
  // 199.998.
  next.resolve({ data: { pilots: [], controllers, atis: [] }, error: null });
  await after(1);
  expect(result.current.isSilent).toBeUndefined();
  // The other has no frequency yet.
  expect(result.current.stations.map(({ callsign }) => callsign)).toEqual(['EDDF_TWR']);
});
