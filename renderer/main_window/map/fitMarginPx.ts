import type { Map as MapLibreMap } from 'maplibre-gl';

/** Of the room between the panels, on each side. */
const MAX_SHARE = 0.25;

/** A map does not move at all when its margins leave no room. */
export function fitMarginPx(map: MapLibreMap, wantedPx: number): number {
  const { clientWidth, clientHeight } = map.getContainer();
  const { left = 0, right = 0, top = 0, bottom = 0 } = map.getPadding();
  const roomPx = Math.min(clientWidth - left - right, clientHeight - top - bottom);
  return Math.min(wantedPx, Math.max(0, roomPx * MAX_SHARE));
}
