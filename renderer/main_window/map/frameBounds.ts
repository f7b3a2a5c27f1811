import type { LonLat } from '@common/geo/position';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { GLOBE_MAX_ZOOM, showGlobe } from './basemap/globeProjection';
import { fitMarginPx } from './fitMarginPx';
import { isStyleReady } from './layers/styleReady';

const FIT_MS = 1500;
const MARGIN_PX = 100;

/** Moves the map so that everything between two corners shows. */
export function frameBounds(map: MapLibreMap, bounds: [LonLat, LonLat]): void {
  const fit = { padding: fitMarginPx(map, MARGIN_PX), duration: FIT_MS };
  const { zoom = GLOBE_MAX_ZOOM } = map.cameraForBounds(bounds, fit) ?? {};
  // A flat map would become a globe at the end of the way, and the corners not fit there.
  if (zoom < GLOBE_MAX_ZOOM && isStyleReady(map)) showGlobe(map, true);
  map.fitBounds(bounds, fit);
}
