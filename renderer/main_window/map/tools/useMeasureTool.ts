import type { MapRef } from '@app/map/mapRef';

interface MeasureToolInput {
  mapRef: MapRef;
}

/** Lets the pilot measure distances on the map. */
export function useMeasureTool(_input: MeasureToolInput): void {
  // Draws nothing yet.
}
