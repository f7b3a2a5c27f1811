import { useQuery } from '@tanstack/react-query';
import type { IvaoFeed } from './ivaoRecords';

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
  const answer = await airportAPI.fetchIvaoData();
  const { data, error } = answer as { data: IvaoFeed | null; error: string | null };
  if (!data || error) throw new Error(error ?? 'Failed to fetch IVAO data');
  return data;
}
