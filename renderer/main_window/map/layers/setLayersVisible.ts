/*
 * Shows or hides the layers that are on the map, skipping ids it lacks.
 */
import type { Map as MapLibreMap } from 'maplibre-gl';

export function setLayersVisible(
  map: MapLibreMap,
  layerIds: readonly string[],
  visible: boolean,
): void {
  for (const id of layerIds) {
    if (map.getLayer(id)) map.setLayoutProperty(id, 'visibility', visible ? 'visible' : 'none');
  }
}
