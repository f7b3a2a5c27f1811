import type { MapRef } from '@app/map/mapRef';

interface ApproachLightsInput {
  mapRef: MapRef;
}

/** Animates the approach lights. */
export function useApproachLights(_input: ApproachLightsInput): void {
  // Draws nothing yet.
}
