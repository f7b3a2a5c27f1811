import type { MapRef } from '@app/map/mapRef';

interface FlightTrailInput {
  mapRef: MapRef;
  enabled: boolean;
  flyToLanding: boolean;
}

/** Draws the flown trail, a replayed track and the landings on them. */
export function useFlightTrail(_input: FlightTrailInput): void {
  // Draws nothing yet.
}
