import { useQuery } from '@tanstack/react-query';
import { scanMetarFeed } from './scanMetarFeed';

const INTERVAL_MS = 10 * 60_000;

/** The weather of every station that reports. */
export function useWeatherScan(enabled = true) {
  return useQuery({
    queryKey: ['weather-scan'],
    queryFn: async () => {
      const { data, error } = await airportAPI.fetchVatsimMetarsAll();
      if (!data || error) throw new Error(error ?? 'Failed to fetch VATSIM METAR feed');
      return scanMetarFeed(data);
    },
    staleTime: INTERVAL_MS,
    gcTime: 30 * 60_000,
    refetchInterval: INTERVAL_MS,
    enabled,
  });
}
