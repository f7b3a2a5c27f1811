import type { MapRef } from '@app/map/mapRef';

interface CityLightsInput {
  mapRef: MapRef;
  enabled: boolean;
}

/** Draws the lights of cities on the night side while enabled. */
export function useCityLights(_input: CityLightsInput): void {
  // Draws nothing yet.
}
