/*
 * Puts a drawing on the map and takes it off again. Showing goes from pictures to sources to
 * layers, as a layer needs its source to exist; removing goes the other way.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { setMapImage } from '@app/map/layers/mapImages';
import { placeLayer } from '@app/map/layers/placeLayer';
import { setTintableIcon } from '@app/map/layers/setTintableIcon';
import { setGeoJsonSource } from '@app/map/layers/sources';
import type { Map as MapLibreMap } from 'maplibre-gl';
import type { AirportDrawing } from './airportDrawing';

/** Puts a drawing on the map. Layers that stand already show the new data. */
export function showAirportDrawing(
  map: MapLibreMap,
  { sources, layers, images = {}, icons = {} }: AirportDrawing,
): void {
  for (const [id, image] of Object.entries(images)) setMapImage(map, id, image);
  // Icons load in the background, so layers may stand before their icons do. A failed icon is
  // logged and the rest of the drawing still appears.
  for (const [id, svg] of Object.entries(icons)) {
    setTintableIcon(map, id, svg).catch((error) =>
      rendererLogger.map.warn(`Failed to load ${id} SVG`, error),
    );
  }
  for (const [id, data] of Object.entries(sources)) setGeoJsonSource(map, id, data);
  for (const layer of layers) placeLayer(map, layer);
}

/** Takes away what there still is of a drawing. */
export function removeAirportDrawing(map: MapLibreMap, { sources, layers }: AirportDrawing): void {
  // Layers go first, since MapLibre does not remove a source that a layer still uses. Images and
  // icons stay on the map.
  for (const { id } of layers) {
    if (map.getLayer(id)) map.removeLayer(id);
  }
  for (const id of Object.keys(sources)) {
    if (map.getSource(id)) map.removeSource(id);
  }
}
