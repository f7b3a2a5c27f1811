/*
 * Puts a drawn chart on the map as a raster layer over a canvas source, and changes its opacity or
 * takes it away. The ids are fixed, so the map holds one chart at a time.
 */
import { placeLayer } from '@app/map/layers/placeLayer';
import { removeLayers } from '@app/map/layers/removeLayers';
import type { Map as MapLibreMap } from 'maplibre-gl';
import type { DrawnChart } from './renderChartPdf';

const SOURCE = 'chart-overlay-source';
const LAYER = 'chart-overlay';

/** With nothing to see through, the map would draw the chart before what lies under it. */
const MAX_OPACITY = 0.99;
const rasterOpacity = (opacity: number) => Math.min(opacity, MAX_OPACITY);

export function showChart(
  map: MapLibreMap,
  { canvas, corners }: DrawnChart,
  opacity: number,
): void {
  // The map refuses a second source with the same id, so the earlier chart has to go first.
  hideChart(map);
  map.addSource(SOURCE, { type: 'canvas', canvas, coordinates: corners, animate: false });
  placeLayer(map, {
    id: LAYER,
    type: 'raster',
    source: SOURCE,
    paint: { 'raster-opacity': rasterOpacity(opacity), 'raster-fade-duration': 0 },
  });
}

export const hideChart = (map: MapLibreMap): void => removeLayers(map, [LAYER], SOURCE);

export function setChartOpacity(map: MapLibreMap, opacity: number): void {
  // The opacity may change while no chart is drawn; then there is no layer to set it on.
  if (map.getLayer(LAYER)) map.setPaintProperty(LAYER, 'raster-opacity', rasterOpacity(opacity));
}
