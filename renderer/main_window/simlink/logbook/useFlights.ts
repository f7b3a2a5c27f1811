import { queryKeys } from '@app/queries/queryKeys';
import type { FlightEdit } from '@common/sim/flights';
import {
  keepPreviousData,
  skipToken,
  useMutation,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';

export function useFlightList(enabled = true) {
  return useQuery({
    queryKey: queryKeys.flightList,
    queryFn: () => flightsAPI.list(),
    staleTime: 30_000,
    enabled,
  });
}

/** A flight with its track. Until the next one is read, the answer is still the last. */
export function useFlightDetail(id: string | null) {
  return useQuery({
    queryKey: queryKeys.flightDetail(id),
    queryFn: id === null ? skipToken : () => flightsAPI.get(id),
    staleTime: 10_000,
    placeholderData: keepPreviousData,
    // Tracks are large: neither kept for long nor compared point by point.
    gcTime: 60_000,
    structuralSharing: false,
  });
}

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
