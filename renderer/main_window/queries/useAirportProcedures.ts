import { queryOptions, skipToken, useQuery } from '@tanstack/react-query';
import { queryKeys } from './queryKeys';

/** Also for code outside components, through `queryClient.fetchQuery`. */
export const airportProceduresQuery = (icao: string | null) =>
  queryOptions({
    queryKey: queryKeys.airportProcedures(icao),
    queryFn: icao ? () => navAPI.getAirportProcedures(icao) : skipToken,
    staleTime: 10 * 60_000,
    // Those of a large airport take a megabyte and more, and are read again in a moment.
    gcTime: 60_000,
  });

export const useAirportProcedures = (icao: string | null) => useQuery(airportProceduresQuery(icao));
