import type { MapRef } from '@app/map/mapRef';

interface TerrainShadingInput {
  mapRef: MapRef;
  enabled: boolean;
}

/** Shows hillshade and contour lines while enabled. */
export function useTerrainShading(_input: TerrainShadingInput): void {
  // Draws nothing yet.
}
