/*
 * Keeps a raster layer of satellite clouds on the map while its switch is on. showClouds has the
 * layer added for the map's styles, and starts one timer that renews the tile address and another
 * that asks again for tiles that came incomplete. The function it returns undoes all of this and
 * serves as the cleanup of the hook's effect.
 */
import { type BaseStyleKind, baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { byZoom } from '@app/map/layers/byZoom';
import { placeLayer } from '@app/map/layers/placeLayer';
import { removeLayers } from '@app/map/layers/removeLayers';
import { forEachStyle } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { type Map as MapLibreMap, RasterTileSource } from 'maplibre-gl';
import { useEffect } from 'react';
import { cloudTileUrl, takeIncompleteTiles } from './clouds/cloudTileWorker';
import { reportWeatherService } from './weatherService';

const SOURCE_ID = 'satellite-clouds-source';
const LAYER_ID = 'satellite-clouds-layer';
const REFRESH_MS = 600_000;
const RETRY_MS = 60_000;
const GONE_ZOOM = 10;
/** On dark maps the names are light, and would drown in white. */
const OPACITY: Record<BaseStyleKind, number> = {
  dark: 0.65,
  light: 0.85,
  satellite: 0.85,
  custom: 0.85,
};

/** Shows the clouds that satellites see while enabled. */
export function useSatelliteClouds(): void {
  const map = useMap();
  const isEnabled = useMapStore((state) => state.cloudLayerEnabled);
  useEffect(() => (isEnabled ? showClouds(map) : undefined), [map, isEnabled]);
}

function showClouds(map: MapLibreMap): () => void {
  const stopStyles = forEachStyle(map, () => addClouds(map));
  const refreshing = setInterval(() => {
    // Looked up anew in each round, since the source may be missing by then. The instanceof check
    // also narrows it to a type that has setTiles.
    const source = map.getSource(SOURCE_ID);
    if (source instanceof RasterTileSource) source.setTiles([cloudTileUrl(Date.now())]);
  }, REFRESH_MS);
  const retrying = setInterval(() => {
    const tiles = takeIncompleteTiles();
    if (tiles.length > 0 && map.getSource(SOURCE_ID)) map.refreshTiles(SOURCE_ID, tiles);
  }, RETRY_MS);
  return () => {
    // The timers and the style listener stop first, so that nothing puts the layer back once
    // removeLayers has taken it away.
    clearInterval(refreshing);
    clearInterval(retrying);
    stopStyles();
    removeLayers(map, [LAYER_ID], SOURCE_ID);
    takeIncompleteTiles(); // None of them counts when the clouds come back.
    // Clears the mark on the switch. This gets through although the overlay is off by now, because
    // reportWeatherService drops only failures in that case.
    reportWeatherService('cloudLayerEnabled', true);
  };
}

function addClouds(map: MapLibreMap): void {
  // MapLibre refuses a second source under the same id, so a repeated call goes straight on to the
  // layer.
  if (!map.getSource(SOURCE_ID)) {
    map.addSource(SOURCE_ID, {
      type: 'raster',
      tiles: [cloudTileUrl(Date.now())],
      tileSize: 256,
      maxzoom: 6,
      attribution: 'Clouds: NASA GIBS, EUMETSAT',
    });
  }
  placeLayer(map, {
    id: LAYER_ID,
    type: 'raster',
    source: SOURCE_ID,
    maxzoom: GONE_ZOOM,
    paint: { 'raster-fade-duration': 0 },
  });
  const kind = baseStyleKind(useSettingsStore.getState().map.mapStyleUrl);
  // On a dark map the stops are 0.65 at zoom 8 and 0 at zoom 10, which is also where maxzoom hides
  // the layer.
  map.setPaintProperty(LAYER_ID, 'raster-opacity', byZoom([8, OPACITY[kind]], [GONE_ZOOM, 0]));
}
