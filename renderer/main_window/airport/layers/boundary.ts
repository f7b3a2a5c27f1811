import type { AirportData } from '../model/airportData';
import { boundariesToGeoJSON } from '../model/airportGeoJson';
import { type AirportDrawing, airportDrawing } from './airportDrawing';
import { airportLayerZoom } from './airportLayerZoom';

const BOUNDARIES = 'airport-boundaries';

export const drawBoundary = ({ boundaries }: AirportData): AirportDrawing =>
  airportDrawing({
    sources: { [BOUNDARIES]: boundariesToGeoJSON(boundaries) },
    layers: [
      {
        // Makes the white dashes show on light ground.
        id: `${BOUNDARIES}-shade`,
        type: 'line',
        source: BOUNDARIES,
        minzoom: airportLayerZoom.boundaries,
        paint: { 'line-color': '#0f172a', 'line-width': 2, 'line-opacity': 0.45 },
      },
      {
        id: BOUNDARIES,
        type: 'line',
        source: BOUNDARIES,
        minzoom: airportLayerZoom.boundaries,
        paint: {
          'line-color': '#ffffff',
          'line-width': 2,
          'line-dasharray': [2, 2],
          'line-opacity': 0.8,
        },
      },
    ],
  });
