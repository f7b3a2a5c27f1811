import type { NavToggle } from '@app/map/layerVisibility';
import type { MapRef } from '@app/map/mapRef';
import { useMapStore } from '@app/stores/useMapStore';

interface NavLayerToggleInput {
  mapRef: MapRef;
}

/** Switches a navigation layer in the map store, from which the layers follow. */
export function useNavLayerToggle(_input: NavLayerToggleInput): {
  toggleNavLayer: (layer: NavToggle) => void;
} {
  return { toggleNavLayer: useMapStore((state) => state.toggleNavLayer) };
}
