import { skipToken, useQuery } from '@tanstack/react-query';
import { queryKeys } from './queryKeys';

export function useAtcControllers(icao: string | null, lat: number | null, lon: number | null) {
  const isKnown = icao !== null && lat !== null && lon !== null;
  return useQuery({
    queryKey: queryKeys.atcControllers(icao),
    queryFn: isKnown ? () => navAPI.getATCForAirport(icao, lat, lon) : skipToken,
    staleTime: 10 * 60_000,
    // For as long as it is kept, so is the whole airport of the screen that asked.
    gcTime: 60_000,
  });
}
