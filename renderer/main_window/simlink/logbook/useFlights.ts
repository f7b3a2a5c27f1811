import { queryKeys } from '@app/queries/queryKeys';
import type { FlightEdit } from '@common/sim/flights';
import {
  keepPreviousData,
  queryOptions,
  skipToken,
  useMutation,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';

/** All flights, with all that is known of them but their tracks. */
export const flightListQuery = queryOptions({
  queryKey: queryKeys.flightList,
  queryFn: () => flightsAPI.list(),
  staleTime: 30_000,
});

/** A flight with its track. */
export const flightDetailQuery = (id: string | null) =>
  queryOptions({
    queryKey: queryKeys.flightDetail(id),
    queryFn: id === null ? skipToken : () => flightsAPI.get(id),
    staleTime: 10_000,
    // Tracks are large: neither kept for long nor compared point by point.
    gcTime: 60_000,
    structuralSharing: false,
  });

/** What the list of flights shows. */
export const flightRowsQuery = queryOptions({
  queryKey: queryKeys.flightRows,
  queryFn: () => flightsAPI.rows(),
  staleTime: 30_000,
  // Thousands would be compared place by place.
  structuralSharing: false,
});
export const useFlightRows = () => useQuery(flightRowsQuery);

/** Until the next flight is read, the answer is still the last. */
export const useFlightDetail = (id: string | null) =>
  useQuery({ ...flightDetailQuery(id), placeholderData: keepPreviousData });

export const useCreateFlight = () =>
  useFlightChange((input: FlightEdit) => flightsAPI.create(input));
export const useUpdateFlight = () =>
  useFlightChange(({ id, input }: { id: string; input: FlightEdit }) =>
    flightsAPI.update(id, input),
  );
export const useDeleteFlight = () => useFlightChange((id: string) => flightsAPI.delete(id));
export const useClearFlights = () => useFlightChange(() => flightsAPI.clear());
export const useImportFlightsCsv = () => useFlightChange(() => flightsAPI.importCsv());
export const useExportFlightsCsv = () => useMutation({ mutationFn: () => flightsAPI.exportCsv() });

/** A change of the logbook, after which every screen reads it anew: it can fail half-way, too. */
function useFlightChange<Input, Answer>(change: (input: Input) => Promise<Answer>) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: change,
    onSettled: () => client.invalidateQueries({ queryKey: queryKeys.flights }),
  });
}
