import type { MapRef } from '@app/map/mapRef';

interface TrackAircraftControlInput {
  mapRef: MapRef;
  isConnected: boolean;
  onToggle: () => void;
}

/** The map's button that shows the own aircraft. */
export function useTrackAircraftControl(_input: TrackAircraftControlInput): void {
  // Draws nothing yet.
}
