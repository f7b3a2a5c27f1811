/*
 * Draws the paint on land runways: bars, aiming points, touchdown marks, dashed lines and the
 * designators. The shapes share one source and carry a type, by which each layer filters out its
 * own. The designators are points in a second source, each with its text, rotation and size worked
 * out beforehand. The size is computed for one near zoom and scaled down from there by the style,
 * so that the text keeps its proportion to the pavement.
 */
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import type { AirportData, AirportRunway } from '@common/airports/airportData';
import { degToRad, EARTH_RADIUS_M } from '@common/geo/greatCircle';
import type { Feature, FeatureCollection, LineString, Point, Polygon } from 'geojson';
import type { ExpressionSpecification } from 'maplibre-gl';
import { runwayDesignator } from '../model/runwayDesignator';
import {
  displacedThresholdBars,
  endIndexes,
  type Ring,
  runwayEndHeading,
} from '../model/runwayGeometry';
import { runwayMarks } from '../model/runwayMarks';
import { type AirportDrawing, type AirportStyleLayer, airportDrawing } from './airportDrawing';
import { airportLayerZoom } from './airportLayerZoom';

const MARKINGS = 'airport-runway-markings';
const NUMBERS = 'airport-runway-numbers';
const PAINT = '#FFFFFF';

const NEAREST_ZOOM = 19;
/**
 * The map is 2 to the power of the zoom tiles wide, here 524288. Sizes are exact at this zoom and
 * about halve with each level further out: 200 pixels at zoom 19 are about 100 at zoom 18. Closer
 * in, the text stays at its size for zoom 19.
 */
const NEAREST_TILES = 2 ** NEAREST_ZOOM;
const TILE_PX = 512;
/** The map draws no larger text. */
const LARGEST_TEXT_PX = 250;

/** As wide as the pavement from every height. */
const ON_THE_GROUND: ExpressionSpecification = [
  'interpolate',
  ['exponential', 2],
  ['zoom'],
  0,
  0,
  NEAREST_ZOOM,
  ['get', 'sizePx'],
];

/**
 * Layers later in the list are drawn over earlier ones, so the designators come last. They ignore
 * collisions both ways: no other text can push them out, and they push out none.
 */
export const drawRunwayMarkings = ({ runways }: AirportData): AirportDrawing =>
  airportDrawing({
    sources: {
      [MARKINGS]: markingFeatures(runways),
      [NUMBERS]: designatorFeatures(runways),
    },
    layers: [
      paintedMarks('airport-runway-threshold-bars', 'threshold'),
      paintedMarks('airport-runway-aiming-points', 'aiming'),
      {
        id: 'airport-runway-dthr-lines',
        type: 'line',
        source: MARKINGS,
        minzoom: airportLayerZoom.runwayMarkings,
        filter: ['==', ['get', 'type'], 'dthr-line'],
        paint: {
          'line-color': PAINT,
          'line-width': byZoom([12, 1], [16, 3], [20, 5]),
          'line-dasharray': [2, 2],
          'line-opacity': 0.95,
        },
      },
      paintedMarks('airport-runway-tdz-marks', 'tdz'),
      {
        id: NUMBERS,
        type: 'symbol',
        source: NUMBERS,
        minzoom: airportLayerZoom.runwayMarkings,
        layout: {
          'text-field': ['get', 'number'],
          'text-font': mapFontStack('bold'),
          'text-size': ON_THE_GROUND,
          'text-rotate': ['get', 'rotation'],
          'text-rotation-alignment': 'map',
          'text-pitch-alignment': 'map',
          'text-allow-overlap': true,
          'text-ignore-placement': true,
        },
        paint: {
          'text-color': PAINT,
          'text-halo-color': '#000000',
          'text-halo-width': 1,
          // Too small to be read from further away.
          'text-opacity': byZoom([14.5, 0], [15, 1]),
        },
      },
    ],
  });

/**
 * The type is both the filter value and the key for the look, so it must match a type that
 * markingFeatures writes. Touchdown marks appear one zoom level later than the rest and are
 * slightly fainter.
 */
const paintedMarks = (id: string, type: string): AirportStyleLayer => ({
  id,
  type: 'fill',
  source: MARKINGS,
  minzoom: airportLayerZoom.runwayMarkings + (type === 'tdz' ? 1 : 0),
  filter: ['==', ['get', 'type'], type],
  paint: { 'fill-color': PAINT, 'fill-opacity': type === 'tdz' ? 0.9 : 0.95 },
});

type MarkingFeature = Feature<Polygon | LineString, { type: string }>;

const markingFeatures = (
  runways: readonly AirportRunway[],
): FeatureCollection<Polygon | LineString, { type: string }> => ({
  type: 'FeatureCollection',
  features: runways.flatMap((runway) => {
    // The bars are filed under 'threshold', so the layer for the marks of that type paints them
    // too. The centre lines stay lines instead of polygons, because their layer dashes them.
    const { bars, centerlines } = displacedThresholdBars(runway);
    return [
      ...endIndexes
        .flatMap((end) => runwayMarks(runway, end))
        .map(({ type, ring }) => polygon(type, ring)),
      ...bars.map((ring) => polygon('threshold', ring)),
      ...centerlines.map(
        (coordinates): MarkingFeature => ({
          type: 'Feature',
          geometry: { type: 'LineString', coordinates },
          properties: { type: 'dthr-line' },
        }),
      ),
    ];
  }),
});

/**
 * The ring is the only one of the polygon, so a mark has no holes. GeoJSON expects its last point
 * to repeat the first.
 */
const polygon = (type: string, ring: Ring): MarkingFeature => ({
  type: 'Feature',
  geometry: { type: 'Polygon', coordinates: [ring] },
  properties: { type },
});

interface DesignatorProperties {
  number: string;
  /** The way a landing pilot reads it. */
  rotation: number;
  /** At the nearest zoom. */
  sizePx: number;
}

const designatorFeatures = (
  runways: readonly AirportRunway[],
): FeatureCollection<Point, DesignatorProperties> => ({
  type: 'FeatureCollection',
  features: runways.flatMap((runway) =>
    endIndexes.map((end) => {
      // The height in metres becomes pixels at the nearest zoom, for the latitude of this very
      // end. At the equator a metre is about 6.7 pixels, so 18 m give about 121; at 60° they give
      // about 241. Anything above 250 is cut to that, and the text is then smaller than on the
      // ground at every zoom.
      const { text, position, sizeM } = runwayDesignator(runway, end);
      return {
        type: 'Feature',
        geometry: { type: 'Point', coordinates: position },
        properties: {
          number: text,
          rotation: runwayEndHeading(runway, end),
          sizePx: Math.min(LARGEST_TEXT_PX, sizeM * pxPerMetre(runway.ends[end].latitude)),
        },
      };
    }),
  ),
});

/**
 * Web Mercator stretches the ground by 1 / cos(latitude), so the circumference is shortened by the
 * cosine. At 60° the cosine is 0.5 and a metre takes twice as many pixels as at the equator.
 */
const pxPerMetre = (latitude: number) =>
  (NEAREST_TILES * TILE_PX) / (2 * Math.PI * EARTH_RADIUS_M * Math.cos(degToRad(latitude)));
