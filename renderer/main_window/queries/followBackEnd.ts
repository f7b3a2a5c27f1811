import { onRemoteReconnected } from '@app/stores/remoteConnectionState';
import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { queryKeys } from './queryKeys';

/**
 * Keeps the cache in step with what the back end announces, also for screens that are closed at that
 * moment. Answers the function that ends it.
 */
export function followBackEnd(client: QueryClient): () => void {
  const markStale = (queryKey: QueryKey) => void client.invalidateQueries({ queryKey });
  const replace = (queryKey: QueryKey) => (answer: unknown) =>
    void client.setQueryData(queryKey, answer);

  const subscriptions = [
    navAPI.onFaaChartsUpdated(() => {
      markStale(queryKeys.faaCharts);
      markStale(queryKeys.procedures);
    }),
    appAPI.onAirportsUpdated(() => {
      markStale(queryKeys.runways);
      markStale(queryKeys.procedures);
      // Navigation data can be among what was loaded.
      markStale(queryKeys.allNavData);
      markStale(queryKeys.loadingStatus);
    }),
    vatsimSectorAPI.onUpdated(() => markStale(queryKeys.vatsimSectors)),
    appAPI.onUpdateStatus(replace(queryKeys.updateStatus)),
    appAPI.onFlightStripWindowOpen(replace(queryKeys.stripWindowOpen)),
    appAPI.onFlightStripWindowOptions(replace(queryKeys.stripWindowOptions)),
    onRemoteReconnected(() => {
      // What could not be asked is asked by the next who wants to know.
      client.removeQueries({
        type: 'inactive',
        predicate: ({ state }) => state.status === 'error',
      });
      // Nobody knows what a tablet has missed meanwhile.
      void client.invalidateQueries();
    }),
  ];
  return () => {
    for (const unsubscribe of subscriptions) unsubscribe();
  };
}
