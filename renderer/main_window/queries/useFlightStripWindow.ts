/*
 * Reads the flight strip window's open state and its options through the query cache. An answer
 * never goes stale by age, so a mounted reader sees a later change only once the cache entry is
 * set, invalidated or refetched.
 */
import {
  DEFAULT_FLIGHT_STRIP_OPTIONS,
  type FlightStripWindowOptions,
} from '@common/app/flightStrip';
import { useQuery } from '@tanstack/react-query';
import { queryKeys } from './queryKeys';

export function useFlightStripWindowOpen(): boolean {
  const { data = false } = useQuery({
    queryKey: queryKeys.stripWindowOpen,
    queryFn: () => appAPI.isFlightStripWindowOpen(),
    staleTime: Number.POSITIVE_INFINITY,
    retry: false,
  });
  // Also false while the first answer is under way or after it failed.
  return data;
}

export function useFlightStripWindowOptions(): FlightStripWindowOptions {
  const { data = DEFAULT_FLIGHT_STRIP_OPTIONS } = useQuery({
    queryKey: queryKeys.stripWindowOptions,
    queryFn: () => appAPI.getFlightStripWindowOptions(),
    staleTime: Number.POSITIVE_INFINITY,
    retry: false,
  });
  return data;
}
