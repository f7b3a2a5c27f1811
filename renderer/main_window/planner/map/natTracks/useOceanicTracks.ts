import { queryKeys } from '@app/queries/queryKeys';
import { useQuery } from '@tanstack/react-query';

const TEN_MINUTES_MS = 10 * 60_000;

/** The organised tracks across the North Atlantic. */
export const useOceanicTracks = (enabled: boolean) =>
  useQuery({
    queryKey: queryKeys.oceanicTracks,
    queryFn: () => flightPlanAPI.oceanicTracks(),
    staleTime: TEN_MINUTES_MS,
    refetchInterval: TEN_MINUTES_MS,
    // The back end answers what went wrong; only a plan waits for this.
    retry: false,
    enabled,
  });
