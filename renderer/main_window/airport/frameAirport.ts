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

/** Names with zooms of their own, and what would hide the numbers of the runways. */
const OTHERS = ['airport-labels', 'airport-windsock', 'airport-tower'];

/** Moves the map so that the whole airport shows; `center` serves an airport without runways. */
export function frameAirport(map: MapLibreMap, airport: AirportData, center: LonLat): void {
  showAirportDetails(map, airport, center);
  const bounds = airportBounds(airport, center);
  if (isPoint(bounds)) map.flyTo({ center, zoom: 14, duration: DURATION_MS });
  else map.fitBounds(bounds, { ...fitOptions(map), duration: DURATION_MS });
}

/** Large airports fit the screen only from further away than their details usually show. */
export function showAirportDetails(map: MapLibreMap, airport: AirportData, center: LonLat): void {
  const bounds = airportBounds(airport, center);
  if (isPoint(bounds)) return;
  const fittingZoom = map.cameraForBounds(bounds, fitOptions(map))?.zoom ?? 13;
  const lowestZoom = Math.max(0, fittingZoom - 0.5);
  for (const id of map.getLayersOrder()) {
    if (!id.startsWith('airport-') || OTHERS.some((other) => id.startsWith(other))) continue;
    const layer = map.getLayer(id);
    if (layer && (layer.minzoom ?? 0) > lowestZoom) {
      map.setLayerZoomRange(id, lowestZoom, layer.maxzoom ?? MAX_ZOOM);
    }
  }
}

const fitOptions = (map: MapLibreMap) => ({
  padding: fitMarginPx(map, MARGIN_PX),
  maxZoom: CLOSEST_ZOOM,
});

const isPoint = (bounds: LngLatBounds): boolean =>
  bounds.getWest() === bounds.getEast() && bounds.getSouth() === bounds.getNorth();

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
