import type { MapRef } from '@app/map/mapRef';

interface ProfileHoverMarkerInput {
  mapRef: MapRef;
}

/** Marks the place under the pointer in the vertical profile. */
export function useProfileHoverMarker(_input: ProfileHoverMarkerInput): void {
  // Draws nothing yet.
}
