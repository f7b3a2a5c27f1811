/*
 * Draws the pavements from one GeoJSON source that two layers share, an outline below and a fill
 * above. Both layers take their colour from the surface code of each feature and fall back to a
 * grey for codes without a colour of their own.
 */
import type { AirportData } from '@common/airports/airportData';
import { pavementsToGeoJSON } from '../model/airportGeoJson';
import { type AirportDrawing, airportDrawing } from './airportDrawing';
import { airportLayerZoom } from './airportLayerZoom';
import { buildSurfaceColorExpression, buildSurfaceOutlineColorExpression } from './surfaceColors';

const PAVEMENTS = 'airport-pavements';

/**
 * The outline is 2 pixels wide and centred on the edge, so the fill covers its inner half and
 * about 1 pixel shows outside.
 */
export const drawPavements = ({ pavements }: AirportData): AirportDrawing =>
  airportDrawing({
    sources: { [PAVEMENTS]: pavementsToGeoJSON(pavements) },
    layers: [
      {
        // Under the pavements, so that no line shows where two of them meet.
        id: `${PAVEMENTS}-rim`,
        type: 'line',
        source: PAVEMENTS,
        minzoom: airportLayerZoom.pavements,
        paint: { 'line-color': buildSurfaceOutlineColorExpression('#555555'), 'line-width': 2 },
      },
      {
        id: PAVEMENTS,
        type: 'fill',
        source: PAVEMENTS,
        minzoom: airportLayerZoom.pavements,
        paint: { 'fill-color': buildSurfaceColorExpression('#444444') },
      },
    ],
  });
