import { fitMarginPx } from '@app/map/fitMarginPx';
import type { AirportData } from '@common/airports/airportData';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { LonLat } from '@common/geo/position';
import { LngLatBounds, type Map as MapLibreMap } from 'maplibre-gl';

const DURATION_MS = 1200;
const MARGIN_PX = 80;
const CLOSEST_ZOOM = 15;
const MAX_ZOOM = 24;
const FURTHEST_STAND_NM = 5;

/** Moves the map so that the whole airport shows; `center` serves an airport without runways. */
export function frameAirport(map: MapLibreMap, airport: AirportData, center: LonLat): void {
  const bounds = airportBounds(airport, center);
  if (bounds.getWest() === bounds.getEast() && bounds.getSouth() === bounds.getNorth()) {
    map.flyTo({ center, zoom: 14, duration: DURATION_MS });
    return;
  }
  const fit = { padding: fitMarginPx(map, MARGIN_PX), maxZoom: CLOSEST_ZOOM };
  showDetailsFrom(map, (map.cameraForBounds(bounds, fit)?.zoom ?? 13) - 0.5);
  map.fitBounds(bounds, { ...fit, duration: DURATION_MS });
}

function airportBounds(airport: AirportData, center: LonLat): LngLatBounds {
  const ends = [...airport.runways, ...airport.waterRunways].flatMap((runway) => runway.ends);
  if (ends.length === 0) return new LngLatBounds(center, center);
  const bounds = new LngLatBounds();
  // Aprons can lie well beside the runways, but a stand on another continent is a slip in the data.
  const stands = [...airport.startupLocations, ...airport.helipads].filter((stand) =>
    ends.some((end) => greatCircleNm(end, stand) < FURTHEST_STAND_NM),
  );
  for (const { longitude, latitude } of [...ends, ...stands]) bounds.extend([longitude, latitude]);
  return bounds;
}

/** Large airports fit the screen only from further away than their details usually show. */
function showDetailsFrom(map: MapLibreMap, zoom: number): void {
  const lowestZoom = Math.max(0, zoom);
  for (const id of map.getLayersOrder()) {
    if (!id.startsWith('airport-') || id.startsWith('airport-labels')) continue;
    const layer = map.getLayer(id);
    if (layer && (layer.minzoom ?? 0) > lowestZoom) {
      map.setLayerZoomRange(id, lowestZoom, layer.maxzoom ?? MAX_ZOOM);
    }
  }
}
