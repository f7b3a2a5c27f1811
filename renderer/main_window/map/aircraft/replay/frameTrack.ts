import { AIRCRAFT_MOVE } from '@app/map/aircraft/createFollowCamera';
import { fitMarginPx } from '@app/map/fitMarginPx';
import { unwrapLine } from '@common/geo/angles';
import type { TrackPoint } from '@common/sim/flights';
import { LngLatBounds, type Map as MapLibreMap } from 'maplibre-gl';

const MARGIN_PX = 120;
const FIT = { maxZoom: 12, bearing: 0, duration: 1200 };

/** Moves the map so that a whole track shows. False where it has no extent, or the map no room. */
export function frameTrack(map: MapLibreMap, track: readonly TrackPoint[]): boolean {
  const bounds = new LngLatBounds();
  const line = unwrapLine(track.map(([, latitude, longitude]) => [longitude, latitude]));
  for (const place of line) bounds.extend(place);
  const hasExtent =
    track.length > 1 &&
    bounds.getWest() < bounds.getEast() &&
    bounds.getSouth() < bounds.getNorth();
  const fit = { ...FIT, padding: fitMarginPx(map, MARGIN_PX) };
  if (!hasExtent || !map.cameraForBounds(bounds, fit)) return false;
  map.fitBounds(bounds, fit, AIRCRAFT_MOVE);
  return true;
}
