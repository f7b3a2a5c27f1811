/*
 * Starts a flight through the X-Plane service and, once that has succeeded, marks the X-Plane
 * status as stale so that it is read anew.
 */
import { queryKeys } from '@app/queries/queryKeys';
import type { FlightInit } from '@common/sim/flightInit';
import { useMutation, useQueryClient } from '@tanstack/react-query';

/** Asks the running X-Plane for another flight. */
export function useStartFlight() {
  const queries = useQueryClient();
  return useMutation({
    mutationFn: (flight: FlightInit) => xplaneServiceAPI.startFlight(flight),
    onSuccess: () => queries.invalidateQueries({ queryKey: queryKeys.xplaneStatus }),
  });
}
