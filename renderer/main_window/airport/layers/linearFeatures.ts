/*
 * Draws the painted lines of an airport from one source through four layers. Filters on lineType
 * split the lines into taxiway centre lines and the rest, and both groups have a border layer
 * directly below their line layer. Colours and widths come from paintedLineStyles by the same
 * lineType.
 */
import { byZoom } from '@app/map/layers/byZoom';
import type { AirportData } from '@common/airports/airportData';
import type { ExpressionSpecification, FilterSpecification } from 'maplibre-gl';
import { linearFeaturesToGeoJSON } from '../model/airportGeoJson';
import { type AirportDrawing, type AirportStyleLayer, airportDrawing } from './airportDrawing';
import { airportLayerZoom } from './airportLayerZoom';
import {
  CENTERLINE_LINE_TYPES,
  lineBorderColorExpression,
  lineBorderWidthExpression,
  lineColorExpression,
  lineWidthExpression,
} from './paintedLineStyles';

/**
 * Names the source and the topmost layer, and begins the ids of the other three.
 * AIRPORT_LAYER_GROUPS spells all four out, so a new name must go there too.
 */
export const LINEAR_FEATURES = 'airport-linear-features';

/**
 * The codes are wrapped in literal because the map would otherwise read the array as an
 * expression.
 */
const isCenterline: FilterSpecification = [
  'in',
  ['get', 'lineType'],
  ['literal', [...CENTERLINE_LINE_TYPES]],
];
/** Strings of lights without paint have the type 0. */
const isOtherLine: FilterSpecification = [
  'all',
  ['>=', ['get', 'lineType'], 1],
  ['!', isCenterline],
];

/** Hold lines and edges lie over the taxiway centre lines, each line over its black border. */
export const drawLinearFeatures = ({ linearFeatures }: AirportData): AirportDrawing =>
  airportDrawing({
    sources: { [LINEAR_FEATURES]: linearFeaturesToGeoJSON(linearFeatures) },
    layers: [
      borderLayer(`${LINEAR_FEATURES}-centerline-border`, isCenterline),
      lineLayer(`${LINEAR_FEATURES}-centerline`, isCenterline),
      borderLayer(`${LINEAR_FEATURES}-border`, isOtherLine),
      lineLayer(LINEAR_FEATURES, isOtherLine),
    ],
  });

/**
 * Line and border shrink by the same factors: a width of 4 becomes 1.2 at zoom 15, and its border
 * of 6 becomes 1.8.
 */
const lineLayer = (id: string, filter: FilterSpecification): AirportStyleLayer => ({
  id,
  type: 'line',
  source: LINEAR_FEATURES,
  minzoom: airportLayerZoom.linearFeatures,
  filter,
  paint: { 'line-color': lineColorExpression, 'line-width': thinFromAfar(lineWidthExpression) },
});

/**
 * Takes in lines without a border as well; the fallbacks make those transparent and 0 wide, so the
 * filter need not sort them out.
 */
const borderLayer = (id: string, filter: FilterSpecification): AirportStyleLayer => ({
  id,
  type: 'line',
  source: LINEAR_FEATURES,
  minzoom: airportLayerZoom.linearFeatures,
  filter,
  layout: { 'line-cap': 'round', 'line-join': 'round' },
  paint: {
    'line-color': lineBorderColorExpression,
    'line-width': thinFromAfar(lineBorderWidthExpression),
    'line-opacity': 0.9,
  },
});

/** Keeps the lines of a large airport from covering its taxiways. */
const thinFromAfar = (width: ExpressionSpecification): ExpressionSpecification =>
  byZoom([13, ['*', width, 0.08]], [15, ['*', width, 0.3]], [17, ['*', width, 0.8]], [18, width]);
