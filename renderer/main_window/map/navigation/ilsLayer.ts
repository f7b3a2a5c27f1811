import type { Map as MapLibreMap } from 'maplibre-gl';

/** The beams of the instrument landing systems, which need the map for as long as it lives. */
export const ilsLayer = {
  attach(_map: MapLibreMap): void {
    // Draws nothing yet.
  },
  detach(): void {
    // Draws nothing yet.
  },
};
