/*
 * Polls the IVAO feed every 15 seconds while enabled, through a query that components share by its
 * key.
 */
import type { IvaoFeed } from '@common/feeds/ivaoFeed';
import { useQuery } from '@tanstack/react-query';

/**
 * Data counts as fresh for 14 seconds, just short of the next poll.
 */
const INTERVAL_MS = 15_000;

export function useIvaoData(enabled: boolean) {
  return useQuery({
    queryKey: ['ivao', 'data'],
    queryFn: fetchIvaoData,
    staleTime: INTERVAL_MS - 1000,
    gcTime: 5 * 60_000,
    refetchInterval: INTERVAL_MS,
    enabled,
  });
}

async function fetchIvaoData(): Promise<IvaoFeed> {
  const { data, error } = await airportAPI.fetchIvaoData();
  // Thrown so that the query sees a failure.
  if (!data || error) throw new Error(error ?? 'Failed to fetch IVAO data');
  return data;
}
