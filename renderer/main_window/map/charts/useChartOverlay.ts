import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import type { MapRef } from '@app/map/mapRef';

interface ChartOverlayInput {
  mapRef: MapRef;
  theme: BaseStyleKind;
}

/** Lays the chosen chart over the map. */
export function useChartOverlay(_input: ChartOverlayInput): void {
  // Draws nothing yet.
}
