import { useVatsimMetar } from '@app/map/weather/useVatsimMetar';
import { useCurrentData } from '@app/queries/useCurrentData';

/** Stations report every hour at least. */
const MAX_AGE_MS = 90 * 60_000;

/** An airport's weather report; undefined also when the service hasn't answered for too long. */
export function useCurrentMetar(icao: string) {
  const query = useVatsimMetar(icao);
  return {
    metar: useCurrentData(query, MAX_AGE_MS),
    // A service that has failed once rarely answers a moment later.
    isAwaited: query.isLoading && query.failureCount === 0,
  };
}
