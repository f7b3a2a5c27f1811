/*
 * Draws a measured line on the map from a single GeoJSON source that holds the line and its
 * points. A `part` property on the features tells the layers which of them to draw. What lies
 * beyond the map's edge is handed to the polar lines, which have a cleanup of their own. The arrow
 * image has to be loaded under its name for the end of the line to show.
 */
import { setMapIcon } from '@app/map/layers/mapImages';
import { placeLayer } from '@app/map/layers/placeLayer';
import { removeLayers } from '@app/map/layers/removeLayers';
import { setGeoJsonSource } from '@app/map/layers/sources';
import { showPolarLines } from '@app/map/lines/polarLines';
import { routeLine, splitAtMapEdge } from '@app/map/lines/routeLine';
import type { MeasureLine } from '@app/stores/useMeasureStore';
import type { Feature } from 'geojson';
import type { AddLayerObject, ExpressionSpecification, Map as MapLibreMap } from 'maplibre-gl';
import { arrivalBearing } from './measureLeg';

const SOURCE = 'measure-source';
const ARROW = 'measure-arrow';
/** Its features carry the `index` of their point. */
export const MEASURE_POINT_HITBOX = 'measure-vertex-hitbox';

const COLOR = '#0fb5e8';
const ARROW_SVG = `
<svg xmlns="http://www.w3.org/2000/svg" width="20" height="20">
  <path d="M10 2 17 18 10 14 3 18Z" fill="${COLOR}"/>
</svg>`;

/**
 * The value has to match a `part` that measureFeatures sets, or the layer stays empty.
 */
const isPart = (part: string): ExpressionSpecification => ['==', ['get', 'part'], part];

/**
 * Placed in this order. The hitbox takes in the start, the vertices and the end, and though
 * invisible it can still be queried, which gives a 4 px dot a target of 12 px radius.
 */
const LAYERS: AddLayerObject[] = [
  {
    id: 'measure-line',
    type: 'line',
    source: SOURCE,
    filter: isPart('line'),
    layout: { 'line-cap': 'round', 'line-join': 'round' },
    paint: { 'line-color': COLOR, 'line-width': 3 },
  },
  {
    id: MEASURE_POINT_HITBOX,
    type: 'circle',
    source: SOURCE,
    filter: ['!', isPart('line')],
    paint: { 'circle-radius': 12, 'circle-opacity': 0 },
  },
  {
    id: 'measure-start',
    type: 'circle',
    source: SOURCE,
    filter: isPart('start'),
    paint: {
      'circle-radius': 5,
      'circle-color': 'transparent',
      'circle-stroke-color': COLOR,
      'circle-stroke-width': 1.5,
      'circle-pitch-alignment': 'map',
    },
  },
  {
    id: 'measure-vertex',
    type: 'circle',
    source: SOURCE,
    filter: isPart('vertex'),
    paint: { 'circle-radius': 4, 'circle-color': COLOR, 'circle-pitch-alignment': 'map' },
  },
  {
    id: 'measure-end',
    type: 'symbol',
    source: SOURCE,
    filter: isPart('end'),
    layout: {
      'icon-image': ARROW,
      'icon-size': 0.8,
      'icon-rotate': ['get', 'bearing'],
      'icon-rotation-alignment': 'map',
      'icon-allow-overlap': true,
      'icon-ignore-placement': true,
    },
  },
];

/**
 * The layer of the line's end refers to the image by this same name.
 */
export const loadMeasureArrow = (map: MapLibreMap) => setMapIcon(map, ARROW, ARROW_SVG);

/** Draws the measured line. Answers how to let go of what lies beyond the map's edge. */
export function showMeasureLine(map: MapLibreMap, line: MeasureLine): () => void {
  // The source comes first, as MapLibre refuses a layer whose source doesn't exist.
  setGeoJsonSource(map, SOURCE, { type: 'FeatureCollection', features: measureFeatures(line) });
  for (const layer of LAYERS) placeLayer(map, layer);
  // Gets the whole line, not just the part on the map, with the colour and width of the line layer
  // so that the two look like one.
  return showPolarLines(map, [routeLine(line.points)], { color: COLOR, widthPx: 3, opacity: 1 });
}

/**
 * Takes the ids from the list, so a layer added there is removed too. The polar lines are not
 * among them and need the function that showMeasureLine returned.
 */
export function removeMeasureLine(map: MapLibreMap): void {
  removeLayers(
    map,
    LAYERS.map(({ id }) => id),
    SOURCE,
  );
}

const measureFeatures = ({ points }: Pick<MeasureLine, 'points'>): Feature[] => [
  {
    type: 'Feature',
    geometry: { type: 'MultiLineString', coordinates: splitAtMapEdge(routeLine(points)).onMap },
    properties: { part: 'line' },
  },
  ...points.map((point, index): Feature => {
    // Undefined for the first point, which is therefore the start even when it is also the last.
    // Three points become start, vertex and end.
    const previous = points[index - 1];
    const isEnd = index === points.length - 1;
    return {
      type: 'Feature',
      geometry: { type: 'Point', coordinates: [point.longitude, point.latitude] },
      properties: {
        part: !previous ? 'start' : isEnd ? 'end' : 'vertex',
        index,
        // The arrow points the way that the line arrives.
        bearing: previous && isEnd ? arrivalBearing(previous, point) : 0,
      },
    };
  }),
];
