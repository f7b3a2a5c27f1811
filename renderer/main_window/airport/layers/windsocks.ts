/*
 * Draws each windsock as a circle with its name below. Lit ones are green with a soft edge, the
 * others orange with a sharp one, both decided by the 'illuminated' property, which must be a
 * boolean for the style to accept it as a condition.
 */
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import type { AirportData } from '@common/airports/airportData';
import { windsocksToGeoJSON } from '../model/airportGeoJson';
import { type AirportDrawing, airportDrawing } from './airportDrawing';
import { airportLayerZoom } from './airportLayerZoom';

const WINDSOCKS = 'airport-windsocks';

/**
 * The names start two zoom levels after the common zoom for labels. Anchored at their top and
 * moved down by 1.5 times the text size, they stay clear of the circle.
 */
export const drawWindsocks = ({ windsocks }: AirportData): AirportDrawing =>
  airportDrawing({
    sources: { [WINDSOCKS]: windsocksToGeoJSON(windsocks) },
    layers: [
      {
        id: WINDSOCKS,
        type: 'circle',
        source: WINDSOCKS,
        minzoom: airportLayerZoom.windsocks,
        paint: {
          'circle-color': ['case', ['get', 'illuminated'], '#00FF88', '#FF8800'],
          'circle-radius': byZoom([14, 4], [18, 8]),
          'circle-stroke-width': 2,
          'circle-stroke-color': '#FFFFFF',
          'circle-blur': ['case', ['get', 'illuminated'], 0.3, 0],
        },
      },
      {
        id: 'airport-windsock-labels',
        type: 'symbol',
        source: WINDSOCKS,
        minzoom: airportLayerZoom.labels + 2,
        layout: {
          'text-field': ['get', 'name'],
          'text-font': mapFontStack('bold'),
          'text-offset': [0, 1.5],
          'text-anchor': 'top',
          'text-size': byZoom([16, 10], [20, 14]),
        },
        paint: { 'text-color': '#FFFFFF', 'text-halo-color': '#000000', 'text-halo-width': 1 },
      },
    ],
  });
