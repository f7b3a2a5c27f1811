import { isMapDestroyed } from '@app/map/layers/styleReady';
import type { Map as MapLibreMap } from 'maplibre-gl';

/** Removes what there is of the layers and of their source at once. */
export function removeLayers(
  map: MapLibreMap,
  layerIds: readonly string[],
  sourceId: string,
): void {
  if (isMapDestroyed(map)) return;
  for (const id of layerIds) {
    if (map.getLayer(id)) map.removeLayer(id);
  }
  if (map.getSource(sourceId)) map.removeSource(sourceId);
}
