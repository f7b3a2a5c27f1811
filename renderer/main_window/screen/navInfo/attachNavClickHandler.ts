import { useTaxiRouteStore } from '@app/airport/taxi/useTaxiRouteStore';
import { AIRPORT_HITBOX } from '@app/map/airports/airportLayerFilter';
import { onLayerPointer } from '@app/map/layers/onLayerPointer';
import { useAppStore } from '@app/stores/useAppStore';
import { useMapStore } from '@app/stores/useMapStore';
import type { Position } from '@common/geo/position';
import type { MapGeoJSONFeature, Map as MapLibreMap, Point } from 'maplibre-gl';
import { navInfoFromFeature, PLAN_AIRPORT } from './navInfoFromFeature';

/** Where several lie under the pointer, the first of these has what is meant. */
const CLICKED_LAYERS = ['nav-navaids', 'nav-ils', 'flightplan-waypoints'];

/** How far from its place an airport's marker still shows through the symbol of a navaid. */
const AIRPORT_MARKER_PX = 6;

interface PointedFeature extends Position {
  layerId: string;
  properties: MapGeoJSONFeature['properties'];
  distancePx: number;
}

/** Opens the card of a clicked navaid, ILS or waypoint of the plan. Answers how to stop. */
export function attachNavClickHandler(map: MapLibreMap): () => void {
  return onLayerPointer(map, CLICKED_LAYERS, {
    takes({ point }, features) {
      // While taxi routes are planned, clicks on the map belong to them.
      if (useTaxiRouteStore.getState().clickModeEnabled) return false;
      const meant = meantFeature(map, point, features);
      return meant !== null && !isAirportMeant(map, point, meant);
    },
    click({ point }, features) {
      const meant = meantFeature(map, point, features);
      const info = meant && navInfoFromFeature(meant.layerId, meant.properties, meant);
      if (info) useMapStore.getState().setNavInfo(info);
    },
  });
}

function meantFeature(
  map: MapLibreMap,
  point: Point,
  features: readonly MapGeoJSONFeature[],
): PointedFeature | null {
  // The airports at a plan's ends are left to the layer of all airports, which opens them.
  const own = features.filter(({ properties }) => properties.navType !== PLAN_AIRPORT);
  const pointed = nearestFirst(map, point, own);
  const [meant] = CLICKED_LAYERS.flatMap((id) => pointed.filter(({ layerId }) => layerId === id));
  return meant ?? null;
}

/** From afar the navaids of an airport lie over its marker. The open airport needs no click. */
function isAirportMeant(map: MapLibreMap, point: Point, { distancePx }: PointedFeature): boolean {
  if (!map.getLayer(AIRPORT_HITBOX)) return false;
  const { selectedICAO } = useAppStore.getState();
  const others = map
    .queryRenderedFeatures(point, { layers: [AIRPORT_HITBOX] })
    .filter(({ properties }) => properties.icao !== selectedICAO);
  const [nearest] = nearestFirst(map, point, others);
  return nearest !== undefined && nearest.distancePx < Math.max(distancePx, AIRPORT_MARKER_PX);
}

/** Symbols are larger than the places that they stand for, and overlap. */
function nearestFirst(
  map: MapLibreMap,
  point: Point,
  features: readonly MapGeoJSONFeature[],
): PointedFeature[] {
  const pointed = features.flatMap(({ layer, properties, geometry }) => {
    if (geometry.type !== 'Point') return [];
    const [longitude = 0, latitude = 0] = geometry.coordinates;
    const distancePx = Math.round(map.project([longitude, latitude]).dist(point));
    return { layerId: layer.id, properties, latitude, longitude, distancePx };
  });
  return pointed.sort((one, other) => one.distancePx - other.distancePx);
}
