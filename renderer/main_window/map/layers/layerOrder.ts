import type { AddLayerObject, Map as MapLibreMap } from 'maplibre-gl';

/** How the layers begin that show what moves. They stay above the layers of an airport. */
const OVERLAY_LAYER_PREFIXES = [
  'flight-trail-',
  'flight-touchdown-',
  'flight-replay-',
  'sim-traffic',
  'vatsim-',
  'ivao-',
  'network-',
];

/** The lowest layer that shows something live; the layers of an airport go below it. */
export function firstOverlayLayerId(map: MapLibreMap): string | undefined {
  return map
    .getLayersOrder()
    .find((id) => OVERLAY_LAYER_PREFIXES.some((prefix) => id.startsWith(prefix)));
}

/** The lowest layer that is listed or draws labels and icons. */
export function firstSymbolOrListedLayerId(
  map: MapLibreMap,
  listedIds: ReadonlySet<string>,
): string | undefined {
  return map
    .getLayersOrder()
    .find((id) => listedIds.has(id) || map.getLayer(id)?.type === 'symbol');
}

/** Puts a layer below the map's labels and below the listed layers. */
export function addOrMoveLayerBefore(
  map: MapLibreMap,
  layer: AddLayerObject,
  listedIds: ReadonlySet<string>,
): void {
  const before = firstSymbolOrListedLayerId(map, listedIds);
  if (!map.getLayer(layer.id)) map.addLayer(layer, before);
  else if (before && before !== layer.id) map.moveLayer(layer.id, before);
}

/** Leaves the style alone when the layers lie on top in this order already. */
export function moveLayersToTop(map: MapLibreMap, layerIds: readonly string[]): void {
  const present = layerIds.filter((id) => map.getLayer(id));
  const top = map.getLayersOrder().slice(-present.length);
  if (present.every((id, index) => id === top[index])) return;
  for (const id of present) map.moveLayer(id);
}

export function setLayersVisible(
  map: MapLibreMap,
  layerIds: readonly string[],
  visible: boolean,
): void {
  for (const id of layerIds) {
    if (map.getLayer(id)) map.setLayoutProperty(id, 'visibility', visible ? 'visible' : 'none');
  }
}
