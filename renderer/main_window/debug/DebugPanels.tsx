/*
 * Puts each panel of the store's detached list into a frame and fills it with the component that
 * CONTENTS names for its id. The stats are gathered once, here, and handed down. Until they are
 * there, the frames stand empty.
 */
import type { ReactNode } from 'react';
import { DebugPanelFrame } from './DebugPanelFrame';
import { DatabasePanel } from './database/DatabasePanel';
import type { DebugStats } from './debugStats';
import { LayerInspectorPanel } from './LayerInspectorPanel';
import { MapStatsPanel } from './MapStatsPanel';
import { NetworkStatsPanel } from './NetworkStatsPanel';
import { PerfPanel } from './PerfPanel';
import { StateInspectorPanel } from './StateInspectorPanel';
import { type DebugPanelId, useDebugPanelStore } from './useDebugPanelStore';
import { useDebugStats } from './useDebugStats';

interface PanelContentProps {
  stats: DebugStats;
}

/**
 * The Record type makes the compiler ask for a component for each panel id. A component that needs
 * no stats, such as StateInspectorPanel, fits as well, since it may ignore its props.
 */
const CONTENTS: Record<DebugPanelId, (props: PanelContentProps) => ReactNode> = {
  map: MapStatsPanel,
  layers: LayerInspectorPanel,
  network: NetworkStatsPanel,
  perf: PerfPanel,
  state: StateInspectorPanel,
  db: DatabasePanel,
};

/** The open panels, over the map and whatever else floats there. */
export function DebugPanels() {
  const detached = useDebugPanelStore((state) => state.detached);
  const stats = useDebugStats();
  // Keyed by id, a panel keeps its place and state while others open and close, but the list must
  // not hold the same id twice.
  return detached.map((panel) => {
    const Content = CONTENTS[panel.id];
    return (
      <DebugPanelFrame key={panel.id} panel={panel}>
        {stats && <Content stats={stats} />}
      </DebugPanelFrame>
    );
  });
}
