import { skipToken, useQuery } from '@tanstack/react-query';
import { queryKeys } from './queryKeys';

export function useAtcControllers(icao: string | null, lat: number | null, lon: number | null) {
  const isKnown = icao !== null && lat !== null && lon !== null;
  return useQuery({
    queryKey: queryKeys.atcControllers(icao),
    queryFn: isKnown ? () => navAPI.getATCForAirport(icao, lat, lon) : skipToken,
    staleTime: 10 * 60_000,
  });
}
