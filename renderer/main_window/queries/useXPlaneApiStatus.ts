/*
 * Polls whether X-Plane answers; by default every 5000 ms, with an answer stale after 4000, before
 * the next poll.
 */
import { useQuery } from '@tanstack/react-query';
import { queryKeys } from './queryKeys';

/** Whether a running X-Plane answers. */
export function useXPlaneApiStatus({ enabled = true, refetchInterval = 5000 } = {}) {
  return useQuery({
    queryKey: queryKeys.xplaneStatus,
    queryFn: () => xplaneServiceAPI.isAPIAvailable(),
    staleTime: refetchInterval - 1000,
    refetchInterval,
    enabled,
  });
}
