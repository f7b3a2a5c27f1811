import type { MapRef } from '@app/map/mapRef';

interface SatelliteCloudsInput {
  mapRef: MapRef;
  enabled: boolean;
}

/** Shows the clouds that satellites see while enabled. */
export function useSatelliteClouds(_input: SatelliteCloudsInput): void {
  // Draws nothing yet.
}
