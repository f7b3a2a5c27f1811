import type { MapRef } from '@app/map/mapRef';

interface AirfieldLightIntensityInput {
  mapRef: MapRef;
}

/** Sets the brightness of the airfield lights by sun and setting. */
export function useAirfieldLightIntensity(_input: AirfieldLightIntensityInput): void {
  // Draws nothing yet.
}
