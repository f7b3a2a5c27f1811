/*
 * Writes the names of taxiways at points taken from the taxi network. The wide halo forms the
 * yellow ground behind the letters. The large padding keeps 29 pixels around each name free, so
 * where names crowd together the map shows fewer of them.
 */
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import type { AirportData } from '@common/airports/airportData';
import { taxiwayNamePoints } from '../model/airportGeoJson';
import { type AirportDrawing, airportDrawing } from './airportDrawing';
import { airportLayerZoom } from './airportLayerZoom';

const TAXIWAY_NAMES = 'airport-taxiway-names';

/** Dark letters on the yellow of taxiway signs. */
export const drawTaxiwayNames = ({ taxiNetwork }: AirportData): AirportDrawing =>
  airportDrawing({
    sources: { [TAXIWAY_NAMES]: taxiwayNamePoints(taxiNetwork) },
    layers: [
      {
        id: TAXIWAY_NAMES,
        type: 'symbol',
        source: TAXIWAY_NAMES,
        minzoom: airportLayerZoom.taxiwayNames,
        layout: {
          'text-field': ['get', 'name'],
          'text-font': mapFontStack('bold'),
          'text-size': byZoom([14, 12], [16, 16], [19, 22]),
          'text-padding': 29,
        },
        paint: { 'text-color': '#1a1a2e', 'text-halo-color': '#e6c619', 'text-halo-width': 4 },
      },
    ],
  });
