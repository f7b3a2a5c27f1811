import { useCurrentMinute } from '@app/time/useCurrentMinute';
import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import type { MetarCategories } from './classifyMetar';
import { currentReports, scanMetarFeed } from './scanMetarFeed';

const INTERVAL_MS = 10 * 60_000;
/** A service that has failed is asked again sooner. */
const RETRY_MS = 60_000;

/** The weather of every station that reports, with its age of now. */
export function useWeatherScan(enabled = true) {
  const now = useCurrentMinute(enabled);
  return useQuery({
    queryKey: ['weather-scan'],
    queryFn: async () => {
      const { data, error } = await airportAPI.fetchVatsimMetarsAll();
      if (!data || error) throw new Error(error ?? 'Failed to fetch VATSIM METAR feed');
      return scanMetarFeed(data);
    },
    select: useCallback((reports: MetarCategories[]) => currentReports(reports, now), [now]),
    staleTime: INTERVAL_MS,
    gcTime: 30 * 60_000,
    refetchInterval: ({ state }) => (state.status === 'error' ? RETRY_MS : INTERVAL_MS),
    enabled,
  });
}
