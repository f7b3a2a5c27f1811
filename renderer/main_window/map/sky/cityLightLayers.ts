/*
 * Lights up cities at night in two ways: circles for whole cities when zoomed out, and streets and
 * houses from the base map's own vector data when zoomed in. addCityLights sets both up;
 * afterwards showCityPlaces renews the circles for a new position of the sun, and dimStreetLights
 * sets the brightness of the streets. The two fade into each other between zoom 6 and 8.
 */
import { byZoom, zoomOpacityStops } from '@app/map/layers/byZoom';
import { placeLayer } from '@app/map/layers/placeLayer';
import { removeLayers } from '@app/map/layers/removeLayers';
import { setGeoJsonSource } from '@app/map/layers/sources';
import type {
  CircleLayerSpecification,
  ExpressionSpecification,
  FillLayerSpecification,
  LineLayerSpecification,
  Map as MapLibreMap,
} from 'maplibre-gl';
import { cityPlaceFeatures } from './cityPlaces';
import type { SubsolarPoint } from './subsolarPoint';

const GLOW = '#ffb347';
const CORE = '#fff1c8';
const HOUSES = '#ffc46b';

/** The base maps whose streets and houses can be lit, by the name of their data. */
const STREET_SOURCE_IDS = ['openmaptiles', 'carto'];
const PLACE_SOURCE_ID = 'city-lights-places';
/**
 * The circles reach zero opacity at this zoom, which is also the maxzoom of their layers, so they
 * don't vanish abruptly.
 */
const PLACES_GONE_ZOOM = 8;

/**
 * The source is left out because addCityLights learns only from the map which one there is.
 */
type StreetLayer = Omit<FillLayerSpecification, 'source'> | Omit<LineLayerSpecification, 'source'>;
interface StreetLight {
  layer: StreetLayer;
  /** By zoom, in the darkest night. */
  opacity: readonly (readonly [zoom: number, opacity: number])[];
}

const ofClass = (...classes: string[]): ExpressionSpecification => [
  'match',
  ['get', 'class'],
  classes,
  true,
  false,
];
const MAIN_ROADS = ofClass('motorway', 'trunk', 'primary', 'secondary');
const road = (
  id: string,
  minzoom: number,
  filter: ExpressionSpecification,
  paint: LineLayerSpecification['paint'],
): StreetLayer => ({
  id,
  type: 'line',
  'source-layer': 'transportation',
  minzoom,
  filter,
  layout: { 'line-cap': 'round', 'line-join': 'round' },
  paint,
});

/**
 * Opacity stands beside the paint and not in it, because dimStreetLights works it out anew for
 * each night value.
 */
const STREET_LIGHTS: readonly StreetLight[] = [
  {
    layer: {
      id: 'city-lights-residential',
      type: 'fill',
      'source-layer': 'landuse',
      minzoom: 6,
      filter: ofClass('residential'),
      paint: { 'fill-color': GLOW, 'fill-antialias': false },
    },
    opacity: [
      [6, 0],
      [8, 0.2],
      [11, 0.3],
      [13, 0.2],
      [15, 0.08],
    ],
  },
  {
    layer: {
      id: 'city-lights-buildings',
      type: 'fill',
      'source-layer': 'building',
      minzoom: 13,
      paint: { 'fill-color': HOUSES, 'fill-antialias': false },
    },
    opacity: [
      [13, 0.12],
      [16, 0.28],
    ],
  },
  {
    layer: road('city-lights-roads-glow', 6, MAIN_ROADS, {
      'line-color': GLOW,
      'line-width': byZoom([7, 1.5], [10, 4], [14, 12]),
      'line-blur': byZoom([7, 2], [14, 8]),
    }),
    opacity: [
      [6, 0],
      [8, 0.22],
      [14, 0.3],
    ],
  },
  {
    layer: road('city-lights-roads-major', 6, MAIN_ROADS, {
      'line-color': CORE,
      'line-width': byZoom([7, 0.4], [12, 1.2], [15, 2.5]),
    }),
    opacity: [
      [6, 0],
      [8, 0.55],
      [14, 0.75],
    ],
  },
  {
    layer: road('city-lights-roads-minor', 12, ofClass('tertiary', 'minor'), {
      'line-color': CORE,
      'line-width': byZoom([12, 0.4], [16, 1.5]),
    }),
    opacity: [
      [12, 0],
      [13, 0.35],
      [16, 0.5],
    ],
  },
];

/**
 * Grows with the city's size t: byTier(8, 6) gives a radius of 8 for t = 0 and of 26 for t = 3.
 */
const byTier = (base: number, step: number): ExpressionSpecification => [
  '+',
  base,
  ['*', step, ['get', 't']],
];
/**
 * Each city brings its own darkness n, so one layer can show dusk and full night together: with n
 * = 0.5, an opacity of 0.9 becomes 0.45 at zoom 6.
 */
const byNight = (opacity: number) =>
  byZoom([6, ['*', opacity, ['get', 'n']]], [PLACES_GONE_ZOOM, 0]);

/**
 * Aligned to the map, the circles lie flat on the ground when it is tilted.
 */
const place = (id: string, paint: CircleLayerSpecification['paint']): CircleLayerSpecification => ({
  id,
  type: 'circle',
  source: PLACE_SOURCE_ID,
  maxzoom: PLACES_GONE_ZOOM,
  paint: { ...paint, 'circle-pitch-alignment': 'map' },
});

const PLACE_LIGHTS: readonly CircleLayerSpecification[] = [
  place('city-lights-places-glow', {
    'circle-color': GLOW,
    'circle-blur': 1,
    'circle-radius': byZoom([1, byTier(1.5, 1.2)], [4, byTier(3, 3)], [7, byTier(8, 6)]),
    'circle-opacity': byNight(0.45),
  }),
  place('city-lights-places-core', {
    'circle-color': CORE,
    'circle-blur': 0.5,
    'circle-radius': byZoom([1, byTier(0.5, 0.35)], [4, byTier(1, 0.8)], [7, byTier(2.5, 1.5)]),
    'circle-opacity': byNight(0.9),
  }),
];

/** Lights cities as a whole, and their streets and houses where the base map knows them. */
export function addCityLights(map: MapLibreMap, subsolar: SubsolarPoint, night: number): void {
  // This comes first because the circle layers below refer to the source that it sets.
  showCityPlaces(map, subsolar);
  // The type is checked too, since the street layers name source layers, which only vector data
  // has.
  const source = STREET_SOURCE_IDS.find((id) => map.getSource(id)?.type === 'vector');
  if (source) {
    for (const { layer } of STREET_LIGHTS) placeLayer(map, { ...layer, source });
    // The layers are placed without an opacity and would shine at the default of 1 until this sets
    // it.
    dimStreetLights(map, night);
  }
  for (const layer of PLACE_LIGHTS) placeLayer(map, layer);
}

export function showCityPlaces(map: MapLibreMap, subsolar: SubsolarPoint): void {
  setGeoJsonSource(map, PLACE_SOURCE_ID, cityPlaceFeatures(subsolar));
}

/** The streets are as bright as the night is dark, from 0 to 1. */
export function dimStreetLights(map: MapLibreMap, night: number): void {
  for (const { layer, opacity } of STREET_LIGHTS) {
    // On a base map without street data these layers were never placed, and there is nothing to
    // dim.
    if (!map.getLayer(layer.id)) continue;
    // The layer types are fill and line, so the name becomes fill-opacity or line-opacity.
    map.setPaintProperty(layer.id, `${layer.type}-opacity`, zoomOpacityStops(opacity, night));
  }
}

export function removeCityLights(map: MapLibreMap): void {
  // Only the places' source goes with the layers; the one of the streets belongs to the base map.
  const ids = [...STREET_LIGHTS.map(({ layer }) => layer.id), ...PLACE_LIGHTS.map(({ id }) => id)];
  removeLayers(map, ids, PLACE_SOURCE_ID);
}
