import type { MapRef } from '@app/map/mapRef';

interface GroundWeatherEffectsInput {
  mapRef: MapRef;
}

/** Shows rain, snow, fog and wind at the selected airport. */
export function useGroundWeatherEffects(_input: GroundWeatherEffectsInput): void {
  // Draws nothing yet.
}
