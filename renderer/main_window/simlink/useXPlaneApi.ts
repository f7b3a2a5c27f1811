import type { FlightInit } from '@common/sim/flightInit';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

const STATUS_KEY = ['xplane', 'status'];

/** Whether a running X-Plane answers. */
export function useXPlaneApiStatus({ enabled = true, refetchInterval = 5000 } = {}) {
  return useQuery({
    queryKey: STATUS_KEY,
    queryFn: () => xplaneServiceAPI.isAPIAvailable(),
    staleTime: refetchInterval - 1000,
    refetchInterval,
    enabled,
  });
}

/** Asks the running X-Plane for another flight. */
export function useStartFlight() {
  const queries = useQueryClient();
  return useMutation({
    mutationFn: (flight: FlightInit) => xplaneServiceAPI.startFlight(flight),
    onSuccess: () => queries.invalidateQueries({ queryKey: STATUS_KEY }),
  });
}
