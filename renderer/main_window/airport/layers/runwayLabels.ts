/*
 * Writes the name of each land and water runway as white text with a black halo. Both kinds go
 * into one source, so a single layer serves them. Overlap is not allowed here, unlike for the
 * names of the runway ends, so the map may leave out a name that would collide with another.
 */
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import type { AirportData } from '@common/airports/airportData';
import { runwayNamePoints } from '../model/airportGeoJson';
import { type AirportDrawing, airportDrawing } from './airportDrawing';
import { airportLayerZoom } from './airportLayerZoom';

const RUNWAY_LABELS = 'airport-runway-labels';

/** Both designators in the middle of each runway, over its paint. */
export const drawRunwayLabels = ({ runways, waterRunways }: AirportData): AirportDrawing =>
  airportDrawing({
    sources: { [RUNWAY_LABELS]: runwayNamePoints([...runways, ...waterRunways]) },
    layers: [
      {
        id: RUNWAY_LABELS,
        type: 'symbol',
        source: RUNWAY_LABELS,
        minzoom: airportLayerZoom.labels,
        layout: {
          'text-field': ['get', 'name'],
          'text-size': byZoom([14, 12], [18, 18]),
          'text-font': mapFontStack('bold'),
        },
        paint: { 'text-color': '#FFFFFF', 'text-halo-color': '#000000', 'text-halo-width': 2 },
      },
    ],
  });
