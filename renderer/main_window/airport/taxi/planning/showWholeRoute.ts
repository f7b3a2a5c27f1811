import { fitMarginPx } from '@app/map/fitMarginPx';
import { LngLatBounds, type Map as MapLibreMap } from 'maplibre-gl';
import { useTaxiRouteStore } from '../useTaxiRouteStore';
import { taxiRoutePoints } from './plannedRoute';

const MARGIN_PX = 80;
const CLOSEST_ZOOM = 17;

/** Moves the map so that the planned route is in view from end to end. */
export function showWholeRoute(map: MapLibreMap): void {
  const points = taxiRoutePoints(useTaxiRouteStore.getState());
  const [first] = points;
  if (!first) return;
  const bounds = new LngLatBounds();
  for (const { longitude, latitude } of points) bounds.extend([longitude, latitude]);
  map.fitBounds(bounds, {
    padding: fitMarginPx(map, MARGIN_PX),
    maxZoom: CLOSEST_ZOOM,
    bearing: map.getBearing(),
  });
}
