import { useMapStore } from '@app/stores/useMapStore';
import type { AddLayerObject, Map as MapLibreMap } from 'maplibre-gl';
import { stackLine, stackLineOnMap } from './layerStack';

/**
 * Adds a layer where the stack says, whatever is there already. One that is there stays, and follows
 * to every new base map. Only a custom layer may lose its place or go missing then: place it again
 * for each style.
 */
export function placeLayer(map: MapLibreMap, layer: AddLayerObject): void {
  const { id } = layer;
  const isThere = map.getLayer(id) !== undefined;
  if (isThere && layer.type !== 'custom') return;
  const place = stackLine(id);
  if (!place) throw new Error(`The stack has no line for the layer ${id}`);
  const { line, height } = place;

  const heightOf = (other: string) => stackLineOnMap(map, other)?.height;
  const isAbove = (other: string): boolean => {
    const otherHeight = heightOf(other);
    if (otherHeight !== undefined) return otherHeight > height;
    if (line.over !== 'ground') return line.over === 'nothing';
    // Base maps begin with what is on the ground, and write their names with symbols.
    return map.getLayer(other)?.type === 'symbol';
  };
  const order = map.getLayersOrder();
  const next = order.find(isAbove);
  if (!isThere) {
    map.addLayer(layer, next);
    if (line.shown?.(useMapStore.getState()) === false) {
      map.setLayoutProperty(id, 'visibility', 'none');
    }
    return;
  }
  const between = order.slice(order.indexOf(id), next ? order.indexOf(next) : undefined);
  const isInPlace = between.length > 0 && between.every((other) => heightOf(other) === height);
  if (!isInPlace) map.moveLayer(id, next);
}
