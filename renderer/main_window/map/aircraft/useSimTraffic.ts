import type { MapRef } from '@app/map/mapRef';

interface SimTrafficInput {
  mapRef: MapRef;
}

/** Draws the simulator's other aircraft. */
export function useSimTraffic(_input: SimTrafficInput): void {
  // Draws nothing yet.
}
