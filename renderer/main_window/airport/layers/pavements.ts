import type { AirportData } from '../model/airportData';
import { pavementsToGeoJSON } from '../model/airportGeoJson';
import { type AirportDrawing, airportDrawing } from './airportDrawing';
import { airportLayerZoom } from './airportLayerZoom';
import { buildSurfaceColorExpression, buildSurfaceOutlineColorExpression } from './surfaceColors';

const PAVEMENTS = 'airport-pavements';

export const drawPavements = ({ pavements }: AirportData): AirportDrawing =>
  airportDrawing({
    sources: { [PAVEMENTS]: pavementsToGeoJSON(pavements) },
    layers: [
      {
        id: PAVEMENTS,
        type: 'fill',
        source: PAVEMENTS,
        minzoom: airportLayerZoom.pavements,
        paint: {
          'fill-color': buildSurfaceColorExpression('#444444'),
          'fill-opacity': 0.99,
          'fill-outline-color': buildSurfaceOutlineColorExpression('#555555'),
        },
      },
    ],
  });
