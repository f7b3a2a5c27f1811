/*
 * Draws the route of one pilot as up to two lines: from the departure to the aircraft, and from
 * there to the arrival. Both lie in a single source and are told apart by their part property, on
 * which each layer filters. Rendering fills the source, then places and colours the layers;
 * removing takes away the same layers and the source. The ids are fixed, so a map holds one such
 * route at a time.
 */
import { placeLayer } from '@app/map/layers/placeLayer';
import { removeLayers } from '@app/map/layers/removeLayers';
import { setGeoJsonSource } from '@app/map/layers/sources';
import { routeLine } from '@app/map/lines/routeLine';
import type { OnlinePilot } from '@app/stores/onlineRecords';
import type { Position } from '@common/geo/position';
import type { Feature, FeatureCollection, LineString } from 'geojson';
import type { LineLayerSpecification, Map as MapLibreMap } from 'maplibre-gl';

const SOURCE_ID = 'network-route-source';

interface PilotRoute {
  pilot: OnlinePilot;
  /** Null where the airport is not filed or not known. */
  departure: Position | null;
  arrival: Position | null;
}

export function pilotRouteFeatures(route: PilotRoute): FeatureCollection<LineString> {
  const { pilot, departure, arrival } = route;
  // The pilot can serve as an end of the line because it has latitude and longitude itself.
  // Longitudes may run past 180 so that a line over the date line stays short: from 170 to -170 it
  // ends at 190.
  const line = (part: string, from: Position, to: Position): Feature<LineString> => ({
    type: 'Feature',
    geometry: { type: 'LineString', coordinates: routeLine([from, to]) },
    properties: { part, network: pilot.network },
  });
  // An airport that is null leaves out its line. With neither known the collection is empty, and
  // nothing is drawn.
  return {
    type: 'FeatureCollection',
    features: [
      ...(departure ? [line('flown', departure, pilot)] : []),
      ...(arrival ? [line('remaining', pilot, arrival)] : []),
    ],
  };
}

/**
 * The part names in these filters must match those given in pilotRouteFeatures, or the line stays
 * invisible. The flown part is thinner, dashed and paler.
 */
const LAYERS: LineLayerSpecification[] = [
  {
    id: 'network-route-flown',
    type: 'line',
    source: SOURCE_ID,
    filter: ['==', ['get', 'part'], 'flown'],
    layout: { 'line-cap': 'round', 'line-join': 'round' },
    paint: { 'line-width': 1.5, 'line-opacity': 0.5, 'line-dasharray': [2, 3] },
  },
  {
    id: 'network-route-remaining',
    type: 'line',
    source: SOURCE_ID,
    filter: ['==', ['get', 'part'], 'remaining'],
    layout: { 'line-cap': 'round', 'line-join': 'round' },
    paint: { 'line-width': 2, 'line-opacity': 0.9 },
  },
];

export function renderPilotRoute(map: MapLibreMap, route: PilotRoute, color: string): void {
  // Comes before the layers, which name this source.
  setGeoJsonSource(map, SOURCE_ID, pilotRouteFeatures(route));
  for (const layer of LAYERS) {
    placeLayer(map, layer);
    // The layers are defined without a colour, so each call sets it for both.
    map.setPaintProperty(layer.id, 'line-color', color);
  }
}

/**
 * The ids are taken from LAYERS, so a layer added there is also removed here.
 */
export function removePilotRoute(map: MapLibreMap): void {
  removeLayers(
    map,
    LAYERS.map(({ id }) => id),
    SOURCE_ID,
  );
}
