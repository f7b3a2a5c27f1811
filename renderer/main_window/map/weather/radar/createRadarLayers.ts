import { placeLayer } from '@app/map/layers/placeLayer';
import { setLayersVisible } from '@app/map/layers/setLayersVisible';
import { isMapDestroyed } from '@app/map/layers/styleReady';
import { type Map as MapLibreMap, RasterTileSource } from 'maplibre-gl';

export const RADAR_TILES = { tileSize: 512, maxzoom: 6 };
const ATTRIBUTION = '<a href="https://www.rainviewer.com/" target="_blank">RainViewer</a>';
const OPACITY = 0.7;

/** One shows a frame while the other loads the next, so that they change without a flicker. */
const SIDES = [0, 1].map((side) => ({
  sourceId: `rainviewer-source-${side}`,
  layerId: `rainviewer-layer-${side}`,
}));

/** The radar's pictures on the map, one at a time. */
export function createRadarLayers(map: MapLibreMap) {
  let shownSide = 1;
  let stopWaiting: (() => void) | undefined;

  return {
    /** Replaces the picture as soon as all of the next is there. */
    show(tileUrl: string, onShown: () => void): void {
      stopWaiting?.();
      const side = 1 - shownSide;
      const [next, shown] = [SIDES[side], SIDES[shownSide]];
      if (!next || !shown) return;
      loadBehind(map, next, tileUrl);
      stopWaiting = whenLoaded(map, next.sourceId, () => {
        map.setPaintProperty(next.layerId, 'raster-opacity', OPACITY);
        setLayersVisible(map, [shown.layerId], false);
        shownSide = side;
        onShown();
      });
    },
    remove(): void {
      stopWaiting?.();
      if (isMapDestroyed(map)) return;
      for (const { layerId, sourceId } of SIDES) {
        if (map.getLayer(layerId)) map.removeLayer(layerId);
        if (map.getSource(sourceId)) map.removeSource(sourceId);
      }
    },
  };
}

function loadBehind(
  map: MapLibreMap,
  { sourceId, layerId }: (typeof SIDES)[number],
  tileUrl: string,
): void {
  const source = map.getSource(sourceId);
  if (source instanceof RasterTileSource) source.setTiles([tileUrl]);
  else {
    map.addSource(sourceId, {
      type: 'raster',
      tiles: [tileUrl],
      ...RADAR_TILES,
      attribution: ATTRIBUTION,
    });
  }
  placeLayer(map, {
    id: layerId,
    type: 'raster',
    source: sourceId,
    paint: {
      'raster-opacity': 0,
      'raster-fade-duration': 0,
    },
  });
  // A layer that can't be seen through still loads.
  map.setPaintProperty(layerId, 'raster-opacity', 0);
  setLayersVisible(map, [layerId], true);
}

/** The map asks for a source's tiles as it draws, and draws again for each that has come. */
function whenLoaded(map: MapLibreMap, sourceId: string, action: () => void): () => void {
  const drawing = map.on('render', () => {
    if (!map.getSource(sourceId) || !map.isSourceLoaded(sourceId)) return;
    drawing.unsubscribe();
    action();
  });
  return () => drawing.unsubscribe();
}
