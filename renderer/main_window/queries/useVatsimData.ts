/*
 * Polls the VATSIM feed and asks for the sector data. The feed's ATIS texts are merged with a
 * memory that lives in this module, so all callers of fetchVatsimData share it.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { VatsimFeed } from '@common/feeds/vatsimFeed';
import { useQuery } from '@tanstack/react-query';
import { type AtisMemory, mergeVatsimAtis } from './mergeVatsimAtis';
import { queryKeys } from './queryKeys';

export interface VatsimData extends VatsimFeed {
  /** When the answer arrived, in milliseconds. */
  lastUpdate: number;
}

export function useVatsimData(enabled = false) {
  // The setting is in seconds: 15 gives a refetch every 15,000 ms, with data stale after 14,000.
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

const SECTOR_RETRY_MS = 60_000;

export function useVatsimSectors(enabled = false) {
  return useQuery({
    queryKey: queryKeys.vatsimSectors,
    queryFn: () => vatsimSectorAPI.getData(),
    staleTime: 0,
    // Polls only after an answer whose dataset is null. Before any answer the value is undefined,
    // which doesn't count.
    refetchInterval: ({ state }) => (state.data?.dataset === null ? SECTOR_RETRY_MS : false),
    enabled,
  });
}

let atisMemory: AtisMemory = new Map();

export async function fetchVatsimData(): Promise<VatsimData> {
  const { data, error } = await airportAPI.fetchVatsimData();
  if (!data || error) throw new Error(error ?? 'Failed to fetch VATSIM data');
  const now = Date.now();
  const { atis, memory } = mergeVatsimAtis(atisMemory, data.atis, now);
  // Reached only after a good answer, so a failed fetch leaves the memory as it was.
  atisMemory = memory;
  return { ...data, atis, lastUpdate: now };
}
