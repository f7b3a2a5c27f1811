import type { MapRef } from '@app/map/mapRef';

interface NatTracksInput {
  mapRef: MapRef;
}

/** Draws the North Atlantic tracks. */
export function useNatTracks(_input: NatTracksInput): void {
  // Draws nothing yet.
}
