import { moveLayersToTop } from '@app/map/layers/layerOrder';
import type { Map as MapLibreMap } from 'maplibre-gl';

/** From the lowest to the highest. */
const LAYERS_ON_TOP = [
  'vatsim-sectors-inactive',
  'vatsim-sectors-active-fill',
  'vatsim-sectors-active',
  'vatsim-tracon-active-fill',
  'vatsim-tracon-active-outline',
  'vatsim-sectors-labels',
  'network-atc-ring',
  'network-atc-strip',
  'network-route-flown',
  'network-route-remaining',
  'vatsim-pilots',
  'vatsim-labels',
  'ivao-pilots',
  'ivao-labels',
];

/** Keeps the layers of the online networks above all others. */
export function raiseNetworkLayers(map: MapLibreMap): void {
  moveLayersToTop(map, LAYERS_ON_TOP);
}
