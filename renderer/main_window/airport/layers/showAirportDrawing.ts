import { rendererLogger } from '@app/logging/rendererLogger';
import { firstOverlayLayerId } from '@app/map/layers/layerOrder';
import { setMapImage } from '@app/map/layers/mapImages';
import { setTintableIcon } from '@app/map/layers/setTintableIcon';
import { setGeoJsonSource } from '@app/map/layers/sources';
import type { Map as MapLibreMap } from 'maplibre-gl';
import type { AirportDrawing } from './airportDrawing';

/**
 * Puts a drawing on the map, over earlier ones and below whatever moves. Layers that stand already
 * stay where they are and show the new data.
 */
export function showAirportDrawing(
  map: MapLibreMap,
  { sources, layers, images = {}, icons = {} }: AirportDrawing,
): void {
  for (const [id, image] of Object.entries(images)) setMapImage(map, id, image);
  for (const [id, svg] of Object.entries(icons)) {
    setTintableIcon(map, id, svg).catch((error) =>
      rendererLogger.map.warn(`Failed to load ${id} SVG`, error),
    );
  }
  for (const [id, data] of Object.entries(sources)) setGeoJsonSource(map, id, data);
  const overlay = firstOverlayLayerId(map);
  for (const layer of layers) {
    if (!map.getLayer(layer.id)) map.addLayer(layer, overlay);
  }
}

/** Takes away what there still is of a drawing. */
export function removeAirportDrawing(map: MapLibreMap, { sources, layers }: AirportDrawing): void {
  for (const { id } of layers) {
    if (map.getLayer(id)) map.removeLayer(id);
  }
  for (const id of Object.keys(sources)) {
    if (map.getSource(id)) map.removeSource(id);
  }
}
