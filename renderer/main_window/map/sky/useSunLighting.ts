import type { MapRef } from '@app/map/mapRef';

interface SunLightingInput {
  mapRef: MapRef;
  enabled: boolean;
}

/** Draws sky and sun light by the app clock while enabled. */
export function useSunLighting(_input: SunLightingInput): void {
  // Draws nothing yet.
}
