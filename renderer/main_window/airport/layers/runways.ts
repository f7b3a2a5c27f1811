/*
 * Draws the runways with their overruns, shoulders and centre lines, each from a source of its
 * own. The order of the layers is the order of painting: overruns and their hatch lie lowest, then
 * shoulders, then runways, then the lines. Water runways go only into the runway source, so they
 * get none of the other parts.
 */
import type { AirportData } from '@common/airports/airportData';
import type { ExpressionSpecification, StyleImageInterface } from 'maplibre-gl';
import {
  runwayLinesToGeoJSON,
  runwayOverrunsToGeoJSON,
  runwayShouldersToGeoJSON,
  runwaysToGeoJSON,
} from '../model/airportGeoJson';
import { type AirportDrawing, type AirportStyleLayer, airportDrawing } from './airportDrawing';
import { airportLayerZoom } from './airportLayerZoom';
import { buildSurfaceColorExpression } from './surfaceColors';

const RUNWAYS = 'airport-runways';
const SHOULDERS = 'airport-runway-shoulders';
const OVERRUNS = 'airport-runway-overruns';
const LINES = 'airport-runway-centerlines';
const HATCH_IMAGE = 'runway-overrun-hatch';
const HATCH_ZOOM = 11;

/** 90 cm as on the ground, but never too thin to see. */
const LINE_WIDTH: ExpressionSpecification = [
  'interpolate',
  ['exponential', 2],
  ['zoom'],
  15,
  0.8,
  22,
  69,
];

export const drawRunways = ({ runways, waterRunways }: AirportData): AirportDrawing =>
  airportDrawing({
    sources: {
      [OVERRUNS]: runwayOverrunsToGeoJSON(runways),
      [SHOULDERS]: runwayShouldersToGeoJSON(runways),
      [RUNWAYS]: runwaysToGeoJSON(runways, waterRunways),
      [LINES]: runwayLinesToGeoJSON(runways),
    },
    layers: [
      surfaceFill(OVERRUNS),
      {
        id: 'airport-runway-overruns-hatch',
        type: 'fill',
        source: OVERRUNS,
        minzoom: HATCH_ZOOM,
        paint: { 'fill-pattern': HATCH_IMAGE, 'fill-opacity': 0.9 },
      },
      surfaceFill(SHOULDERS),
      surfaceFill(RUNWAYS),
      {
        id: LINES,
        type: 'line',
        source: LINES,
        minzoom: airportLayerZoom.runways,
        paint: { 'line-color': '#FFFFFF', 'line-width': LINE_WIDTH, 'line-opacity': 0.9 },
      },
    ],
    images: { [HATCH_IMAGE]: hatchImage() },
  });

/**
 * The id names the layer and its source alike, so it must be one of the keys in the sources above.
 */
const surfaceFill = (id: string): AirportStyleLayer => ({
  id,
  type: 'fill',
  source: id,
  minzoom: airportLayerZoom.runways,
  paint: { 'fill-color': buildSurfaceColorExpression('#787878'), 'fill-opacity': 1 },
});

/** Crossed diagonals in the yellow of the chevrons that close an overrun to traffic. */
function hatchImage(): StyleImageInterface {
  // A power of two lets the map repeat the picture without seams.
  const size = 8;
  // Four bytes a pixel, red, green, blue and alpha. All start at 0, so pixels off the diagonals
  // stay transparent and the surface below shows through.
  const data = new Uint8Array(size * size * 4);
  for (let row = 0; row < size; row++) {
    // Each row gets one pixel of either diagonal: row 2 fills columns 2 and 5, and column 5 starts
    // at byte (2 * 8 + 5) * 4 = 84.
    for (const column of [row, size - 1 - row]) {
      data.set([180, 180, 0, 255], (row * size + column) * 4);
    }
  }
  return { width: size, height: size, data };
}
