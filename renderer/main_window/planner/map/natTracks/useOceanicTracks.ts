import { queryKeys } from '@app/queries/queryKeys';
import { queryOptions, useQuery } from '@tanstack/react-query';

const TEN_MINUTES_MS = 10 * 60_000;

export const oceanicTracksQuery = queryOptions({
  queryKey: queryKeys.oceanicTracks,
  queryFn: () => flightPlanAPI.oceanicTracks(),
  staleTime: TEN_MINUTES_MS,
  // The back end answers what went wrong; only a plan waits for this.
  retry: false,
});

/** The organised tracks across the North Atlantic. */
export const useOceanicTracks = (enabled: boolean) =>
  useQuery({ ...oceanicTracksQuery, refetchInterval: TEN_MINUTES_MS, enabled });
