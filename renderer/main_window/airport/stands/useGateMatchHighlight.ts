import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useAppStore } from '@app/stores/useAppStore';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect } from 'react';
import { gatePaintExpressions } from './gatePaint';
import { GATE_LABELS, GATE_RINGS, GATES } from './gates';
import { useGateSearchStore } from './useGateSearchStore';

/** Marks the stands that the search in the panel found. */
export function useGateMatchHighlight(): void {
  const map = useMap();
  const matches = useGateSearchStore((state) => state.matches);
  // An airport is drawn without marks.
  const airport = useAppStore((state) => state.selectedAirportData);
  useEffect(() => {
    if (!airport) return;
    return whenStyleReady(map, () => highlightGates(map, matches));
  }, [map, matches, airport]);
}

type PaintProperty = Parameters<MapLibreMap['setPaintProperty']>[1];

function highlightGates(map: MapLibreMap, matches: readonly number[] | null): void {
  const { ring, icon, label } = gatePaintExpressions(matches);
  for (const [layerId, paint] of [
    [GATE_RINGS, ring],
    [GATES, icon],
    [GATE_LABELS, label],
  ] as const) {
    if (!map.getLayer(layerId)) continue;
    // The map's types want to see each value beside its own property.
    for (const [property, value] of Object.entries(paint) as [PaintProperty, never][]) {
      map.setPaintProperty(layerId, property, value);
    }
  }
}
