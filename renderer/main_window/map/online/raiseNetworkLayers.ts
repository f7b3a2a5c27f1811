import type { Map as MapLibreMap } from 'maplibre-gl';

const NETWORK_LAYER_PREFIXES = ['vatsim-', 'ivao-', 'network-'];

/** Moves the layers of the online networks above all others. */
export function raiseNetworkLayers(map: MapLibreMap): void {
  const isNetworkLayer = (id: string) => NETWORK_LAYER_PREFIXES.some((name) => id.startsWith(name));
  for (const id of map.getLayersOrder().filter(isNetworkLayer)) map.moveLayer(id);
}
