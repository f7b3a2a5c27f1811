import { byZoom } from '@app/map/layers/byZoom';
import type { AirportData } from '@common/airports/airportData';
import { boundariesToGeoJSON } from '../model/airportGeoJson';
import { type AirportDrawing, airportDrawing } from './airportDrawing';
import { airportLayerZoom } from './airportLayerZoom';

const BOUNDARIES = 'airport-boundaries';
/** Between asphalt and concrete in brightness, so that both stand out from it on every base map. */
export const AIRPORT_GROUND = 'airport-ground';

export const drawBoundary = ({ boundaries }: AirportData): AirportDrawing =>
  airportDrawing({
    sources: { [BOUNDARIES]: boundariesToGeoJSON(boundaries) },
    layers: [
      {
        id: AIRPORT_GROUND,
        type: 'fill',
        source: BOUNDARIES,
        minzoom: airportLayerZoom.boundaries,
        paint: {
          'fill-color': '#8fa39a',
          // Comes as the airport's marker, which lies below, goes.
          'fill-opacity': byZoom([10.5, 0], [12, 0.33]),
        },
      },
      {
        id: BOUNDARIES,
        type: 'line',
        source: BOUNDARIES,
        minzoom: airportLayerZoom.boundaries,
        paint: { 'line-color': '#94a3b8', 'line-dasharray': [4, 3], 'line-opacity': 0.7 },
      },
    ],
  });
