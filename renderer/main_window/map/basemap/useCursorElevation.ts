import { useMap } from '@app/map/MapContext';
import { useMapStore } from '@app/stores/useMapStore';
import { useSilentOverlayStore } from '@app/stores/useSilentOverlayStore';
import type { Map as MapLibreMap, PointLike } from 'maplibre-gl';
import { useEffect } from 'react';

/** Keeps the terrain's height under the cursor in the map store. */
export function useCursorElevation(): void {
  const map = useMap();
  useEffect(() => followCursor(map), [map]);
}

function followCursor(map: MapLibreMap): () => void {
  const { setCursorElevation } = useMapStore.getState();
  let cursor: PointLike | null = null;
  const update = () => {
    const supported = Boolean(map.getTerrain());
    const height = supported && cursor ? map.queryTerrainElevation(map.unproject(cursor)) : null;
    // Where the map lacks elevations it answers the sea's level.
    const isMissing =
      height === 0 && useSilentOverlayStore.getState().silentOverlays.includes('terrain');
    setCursorElevation({
      supported,
      valueM: Number.isFinite(height) && !isMissing ? height : null,
    });
  };
  update();
  const subscriptions = [
    map.on('mousemove', ({ point }) => {
      cursor = point;
      update();
    }),
    map.on('mouseout', () => {
      cursor = null;
      update();
    }),
    map.on('move', update),
    map.on('terrain', update),
    // The map may have come to rest before the heights arrive.
    map.on('sourcedata', ({ sourceId }) => {
      if (sourceId === map.getTerrain()?.source) update();
    }),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.unsubscribe();
    setCursorElevation({ supported: false, valueM: null });
  };
}
