import { useMapStore } from '@app/stores/useMapStore';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { LAYER_STACK, stackLineOnMap } from './layerStack';
import { setLayersVisible } from './setLayersVisible';
import { whenStyleReady } from './styleReady';

/** Shows and hides layers as their switches are used. Answers how to stop. */
export function followLayerSwitches(map: MapLibreMap): () => void {
  return useMapStore.subscribe((state, previous) => {
    const switched = LAYER_STACK.filter(({ shown }) => shown && shown(state) !== shown(previous));
    if (switched.length === 0) return;
    whenStyleReady(map, () => {
      for (const id of map.getLayersOrder()) {
        const line = stackLineOnMap(map, id)?.line;
        if (line?.shown && switched.includes(line)) {
          setLayersVisible(map, [id], line.shown(useMapStore.getState()));
        }
      }
    });
  });
}
