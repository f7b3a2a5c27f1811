/*
 * Runs `followBackEnd` on a real `QueryClient`, with a stubbed bridge whose events the test sends
 * by hand. The cache is filled first; after the events, the state of its entries shows which were
 * replaced, marked stale or left alone. A lost and regained remote connection follows, and at the
 * end no bridge event may have a listener left.
 */
import { setRemoteConnection } from '@app/stores/remoteConnectionState';
import { QueryClient } from '@tanstack/react-query';
import { afterEach, expect, test, vi } from 'vitest';
import { followBackEnd } from './followBackEnd';
import { queryKeys } from './queryKeys';

afterEach(() => vi.unstubAllGlobals());

/** An event of the bridge that a test can send. */
function createEvent() {
  const listeners = new Set<(payload: unknown) => void>();
  const subscribe = (listener: (payload: unknown) => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  };
  const send = (payload?: unknown) => {
    for (const listener of listeners) listener(payload);
  };
  return { subscribe, send, listeners };
}

test('what the back end announces reaches the cache, also while no screen shows it', async () => {
  const [stripOpen, charts, airports, other] = [
    createEvent(),
    createEvent(),
    createEvent(),
    createEvent(),
  ];
  // The stubs have to stand before `followBackEnd` runs, since it subscribes as soon as it is
  // called.
  vi.stubGlobal('navAPI', { onFaaChartsUpdated: charts.subscribe });
  // `other` stands in for the events that this test never sends.
  vi.stubGlobal('vatsimSectorAPI', { onUpdated: other.subscribe });
  vi.stubGlobal('appAPI', {
    onAirportsUpdated: airports.subscribe,
    onUpdateStatus: other.subscribe,
    onFlightStripWindowOpen: stripOpen.subscribe,
    onFlightStripWindowOptions: other.subscribe,
  });
  const client = new QueryClient();
  client.setQueryData(queryKeys.stripWindowOpen, false);
  // `null` and `[]` count as data and create an entry, which `undefined` would not.
  client.setQueryData(queryKeys.airportProcedures('EDDB'), null);
  client.setQueryData(queryKeys.airportRunways('EDDB'), []);
  client.setQueryData(queryKeys.version, '1.0.0');

  const stop = followBackEnd(client);
  stripOpen.send(true);
  charts.send();
  airports.send();

  expect(client.getQueryData(queryKeys.stripWindowOpen)).toBe(true);
  // No component observes these entries, so invalidating them sets the flag without starting a
  // request that would clear it again.
  expect(client.getQueryState(queryKeys.airportProcedures('EDDB'))?.isInvalidated).toBe(true);
  expect(client.getQueryState(queryKeys.airportRunways('EDDB'))?.isInvalidated).toBe(true);
  expect(client.getQueryState(queryKeys.version)?.isInvalidated).toBe(false);

  const queryKey = queryKeys.airportProcedures('EDDF');
  setRemoteConnection({ state: 'reconnecting', hasProgramEnded: false });
  // `prefetchQuery` swallows the rejection and leaves an entry in the error state, as a request
  // during the outage would.
  await client.prefetchQuery({ queryKey, queryFn: () => Promise.reject(Error()), retry: false });
  expect(client.getQueryState(queryKey)?.status).toBe('error');
  setRemoteConnection({ state: 'connected', hasProgramEnded: false });
  // The failed entry has no observer, so it is removed and not just marked stale. The version,
  // which the earlier events left alone, is now stale like the rest.
  expect(client.getQueryState(queryKey)).toBeUndefined();
  expect(client.getQueryState(queryKeys.version)?.isInvalidated).toBe(true);

  stop();
  const events = [stripOpen, charts, airports, other];
  expect(events.map(({ listeners }) => listeners.size)).toEqual([0, 0, 0, 0]);
});
