/*
 * Keeps the latest snapshot of `gatherDebugStats` in state, and starts over when the map changes
 * or the panel of layers opens or closes.
 */
import { useMap } from '@app/map/MapContext';
import { useEffect, useState } from 'react';
import { type DebugStats, gatherDebugStats } from './debugStats';
import { useDebugPanelStore } from './useDebugPanelStore';

const INTERVAL_MS = 1000;

/** Gathers what the panels show, once a second. */
export function useDebugStats(): DebugStats | null {
  const map = useMap();
  const [stats, setStats] = useState<DebugStats | null>(null);
  const withLayers = useDebugPanelStore(({ detached }) =>
    detached.some(({ id }) => id === 'layers'),
  );
  useEffect(() => {
    let isCurrent = true;
    const gather = async () => {
      const gathered = await gatherDebugStats(map, withLayers);
      // A snapshot can arrive after the effect has ended and is then dropped. A null one leaves
      // the last figures standing.
      if (gathered && isCurrent) setStats(gathered);
    };
    void gather();
    const timer = setInterval(gather, INTERVAL_MS);
    return () => {
      isCurrent = false;
      clearInterval(timer);
    };
  }, [map, withLayers]);
  return stats;
}
