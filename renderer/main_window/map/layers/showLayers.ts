import { placeLayer } from '@app/map/layers/placeLayer';
import type { AddLayerObject, Map as MapLibreMap } from 'maplibre-gl';

type PaintName = Parameters<MapLibreMap['setPaintProperty']>[1];

/** Places layers; those that are there take on the colours for the base map of now. */
export function showLayers(map: MapLibreMap, layers: readonly AddLayerObject[]): void {
  for (const layer of layers) {
    const isThere = map.getLayer(layer.id) !== undefined;
    placeLayer(map, layer);
    if (!isThere || !('paint' in layer)) continue;
    for (const [name, value] of Object.entries(layer.paint ?? {})) {
      // The library's types don't tie a layer's names to their values.
      map.setPaintProperty(layer.id, name as PaintName, value);
    }
  }
}
