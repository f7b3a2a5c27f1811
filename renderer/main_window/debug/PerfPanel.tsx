/*
 * Shows memory use and the back end's response time, and offers switches for MapLibre's own debug
 * drawings. The figures come from the stats, while the switches read and write properties of the
 * map object directly.
 */
import { useMap } from '@app/map/MapContext';
import { Checkbox } from '@app/ui/Checkbox';
import { useState } from 'react';
import type { DebugStats } from './debugStats';
import { StatRow, StatSection, type StatTone } from './StatRow';

/**
 * Each id is the name of a boolean property of the MapLibre map. "as const" keeps the ids as
 * literal types, which lets map[id] compile and catches a misspelt one.
 */
const MAP_DEBUG_SWITCHES = [
  {
    id: 'showOverdrawInspector',
    label: 'Overdraw',
    tooltip: 'Pixels painted multiple times glow brighter — find expensive layers',
  },
  {
    id: 'showTileBoundaries',
    label: 'Tile borders',
    tooltip: 'Show raster/vector tile boundaries with z/x/y labels',
  },
  {
    id: 'showCollisionBoxes',
    label: 'Collision boxes',
    tooltip: 'Show symbol/label collision rectangles',
  },
  { id: 'showPadding', label: 'Camera padding', tooltip: 'Show the camera padding rectangle' },
] as const;

interface PerfPanelProps {
  stats: DebugStats;
}

export function PerfPanel({ stats }: PerfPanelProps) {
  const { ipcLatencyMs } = stats;
  return (
    <div className="flex flex-col gap-2">
      <StatSection title="Memory">
        <StatRow
          label="Renderer Heap"
          value={stats.rendererHeapMB}
          tooltip="Memory that this page's scripts use"
        />
        <StatRow
          label="Main Heap"
          value={stats.mainHeapMB}
          tooltip="Memory that the back end's scripts use"
        />
        <StatRow
          label="Main RSS"
          value={stats.mainRssMB}
          tooltip="All memory of the back end's process"
        />
        <StatRow
          label="IPC Latency"
          value={`${ipcLatencyMs}ms`}
          tooltip="How long the back end takes to answer a small request"
          tone={latencyTone(ipcLatencyMs)}
        />
      </StatSection>
      <StatSection title="Renderer">
        {MAP_DEBUG_SWITCHES.map((option) => (
          <MapDebugSwitch key={option.id} option={option} />
        ))}
      </StatSection>
    </div>
  );
}

/**
 * Both limits belong to the better tone: 5 ms is 'ok', 6 to 20 ms is 'off', and 21 ms is 'error'.
 */
function latencyTone(latencyMs: number): StatTone {
  if (latencyMs <= 5) return 'ok';
  return latencyMs <= 20 ? 'off' : 'error';
}

interface MapDebugSwitchProps {
  option: (typeof MAP_DEBUG_SWITCHES)[number];
}

function MapDebugSwitch({ option: { id, label, tooltip } }: MapDebugSwitchProps) {
  const map = useMap();
  // The map holds the real value, but a change to it doesn't make React render, hence this copy.
  // It is read on mount, so a reopened panel shows the switches as they stand on the map. It
  // doesn't follow changes made elsewhere while the panel is open.
  const [isOn, setIsOn] = useState(() => map[id]);
  const change = (on: boolean) => {
    // Nothing resets the property on unmount, so a drawing that is switched on stays on the map
    // after the panel closes.
    map[id] = on;
    setIsOn(on);
  };
  // Only true switches the drawing on, and whatever else the checkbox may report counts as off.
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the checkbox inside is the control
    <label className="flex h-6 items-center gap-2" title={tooltip}>
      <Checkbox checked={isOn} onCheckedChange={(checked) => change(checked === true)} />
      {label}
    </label>
  );
}
