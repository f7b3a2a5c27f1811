import { setLayersVisible } from '@app/map/layers/setLayersVisible';
import { isStyleReady } from '@app/map/layers/styleReady';
import { useMapStore } from '@app/stores/useMapStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { addStarSkyLayer, STAR_SKY_LAYER_ID } from './starSky';
import { raiseTerrain, terrain3dActive } from './terrain3d';

/** Up to here the map is a globe, and flat from there on. */
export const GLOBE_MAX_ZOOM = 7;

/**
 * Shows the earth as a globe under the stars, and from near by as a flat map on which mountains may
 * rise. Answers how to stop.
 */
export function setupGlobeProjection(map: MapLibreMap): () => void {
  const followZoom = () => {
    const belongsOnGlobe = map.getZoom() <= GLOBE_MAX_ZOOM;
    if (!map.isMoving() && belongsOnGlobe !== isGlobe(map)) showGlobe(map, belongsOnGlobe);
  };
  let wasWanted = isTerrainWanted();
  const followSwitches = () => {
    // Laying the mountains flat changes the store too, and must not raise them again.
    if (isTerrainWanted() === wasWanted) return;
    wasWanted = !wasWanted;
    if (isStyleReady(map) && !isGlobe(map)) raiseTerrain(map, wasWanted);
  };
  showGlobe(map, true);
  const subscriptions = [
    map.on('style.load', () => showGlobe(map, isGlobe(map))),
    // One move can follow right upon another; only the last one counts.
    map.on('moveend', () => setTimeout(followZoom)),
  ];
  const stops = [
    useMapStore.subscribe(followSwitches),
    useXPlaneStateStore.subscribe(followSwitches),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.unsubscribe();
    for (const stop of stops) stop();
  };
}

const isGlobe = (map: MapLibreMap): boolean => map.getProjection()?.type === 'globe';

const isTerrainWanted = () =>
  terrain3dActive(useMapStore.getState(), useXPlaneStateStore.getState().connected);

/** Until the map next comes to rest, when its zoom decides. */
export function showGlobe(map: MapLibreMap, isOn: boolean): void {
  // Mountains rise from flat maps alone.
  if (isOn) raiseTerrain(map, false);
  map.setProjection({ type: isOn ? 'globe' : 'mercator' });
  if (!isOn) raiseTerrain(map, isTerrainWanted());
  addStarSkyLayer(map);
  setLayersVisible(map, [STAR_SKY_LAYER_ID], isOn);
}
