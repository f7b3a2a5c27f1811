import type { MapRef } from '@app/map/mapRef';

interface CursorElevationInput {
  mapRef: MapRef;
}

/** Keeps the terrain height under the cursor in the map store. */
export function useCursorElevation(_input: CursorElevationInput): void {
  // Draws nothing yet.
}
