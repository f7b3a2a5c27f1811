import type { MapRef } from '@app/map/mapRef';

interface AirfieldLightGlowInput {
  mapRef: MapRef;
}

/** Lets the airfield lights glow after dark. */
export function useAirfieldLightGlow(_input: AirfieldLightGlowInput): void {
  // Draws nothing yet.
}
