import type { MapRef } from '@app/map/mapRef';
import { useEffect, useState } from 'react';
import { type DebugStats, gatherDebugStats } from './debugStats';
import { useDebugPanelStore } from './useDebugPanelStore';

const INTERVAL_MS = 1000;

/** Gathers what the panels show, once a second. */
export function useDebugStats(mapRef: MapRef): DebugStats | null {
  const [stats, setStats] = useState<DebugStats | null>(null);
  const withLayers = useDebugPanelStore(({ detached }) =>
    detached.some(({ id }) => id === 'layers'),
  );
  useEffect(() => {
    let isCurrent = true;
    const gather = async () => {
      const gathered = await gatherDebugStats(() => mapRef.current, withLayers);
      if (gathered && isCurrent) setStats(gathered);
    };
    void gather();
    const timer = setInterval(gather, INTERVAL_MS);
    return () => {
      isCurrent = false;
      clearInterval(timer);
    };
  }, [mapRef, withLayers]);
  return stats;
}
