import { unwrapLongitude } from '@common/geo/angles';
import type { TrackPoint } from '@common/sim/flights';
import { LngLatBounds, type Map as MapLibreMap } from 'maplibre-gl';

const FIT = { padding: 120, maxZoom: 12, duration: 1200 };

/** Moves the map so that a whole track shows. False where it has no extent, or the map no room. */
export function frameTrack(map: MapLibreMap, track: readonly TrackPoint[]): boolean {
  const bounds = new LngLatBounds();
  let last: number | null = null;
  for (const [, latitude, longitude] of track) {
    // A track over the date line goes on beyond it.
    last = last === null ? longitude : unwrapLongitude(last, longitude);
    bounds.extend([last, latitude]);
  }
  const hasExtent =
    track.length > 1 &&
    bounds.getWest() < bounds.getEast() &&
    bounds.getSouth() < bounds.getNorth();
  if (!hasExtent || !map.cameraForBounds(bounds, FIT)) return false;
  map.fitBounds(bounds, FIT);
  return true;
}
