import { useQuery } from '@tanstack/react-query';
import { useSettingsStore } from '../stores/useSettingsStore';
import { queryKeys } from './queryKeys';
import { type AtisMemory, mergeVatsimAtis, type VatsimFeed } from './vatsimFeed';

export interface VatsimData extends Required<VatsimFeed> {
  /** When the answer arrived, in milliseconds. */
  lastUpdate: number;
}

export type VatsimSectorResult = Awaited<ReturnType<typeof vatsimSectorAPI.getData>>;

export function useVatsimData(enabled = false) {
  const intervalMs = useSettingsStore((state) => state.map.vatsimRefreshInterval) * 1000;
  return useQuery({
    queryKey: queryKeys.vatsimData,
    queryFn: fetchVatsimData,
    staleTime: intervalMs - 1000,
    gcTime: 5 * 60_000,
    refetchInterval: intervalMs,
    enabled,
  });
}

export function useVatsimSectors(enabled = false) {
  return useQuery({
    queryKey: queryKeys.vatsimSectors,
    queryFn: () => vatsimSectorAPI.getData(),
    staleTime: 0,
    enabled,
  });
}

let atisMemory: AtisMemory = new Map();

export async function fetchVatsimData(): Promise<VatsimData> {
  const answer = await airportAPI.fetchVatsimData();
  const { data, error } = answer as { data: VatsimFeed | null; error: string | null };
  if (!data || error) throw new Error(error ?? 'Failed to fetch VATSIM data');
  const now = Date.now();
  const merged = mergeVatsimAtis(atisMemory, data.atis ?? [], now);
  atisMemory = merged.memory;
  return {
    general: data.general,
    pilots: data.pilots ?? [],
    controllers: data.controllers ?? [],
    atis: merged.atis,
    prefiles: data.prefiles ?? [],
    lastUpdate: now,
  };
}
