import { byZoom } from '@app/map/layers/byZoom';
import { setLayersVisible } from '@app/map/layers/setLayersVisible';
import type { Map as MapLibreMap, SkySpecification } from 'maplibre-gl';
import { addStarSkyLayer, STAR_SKY_LAYER_ID } from './starSky';

/** Up to here the map is a globe, and flat from there on. */
export const GLOBE_MAX_ZOOM = 7;

const GLOBE_SKY: SkySpecification = {
  'atmosphere-blend': byZoom([0, 1], [5, 1], [GLOBE_MAX_ZOOM, 0]),
};

/** Shows the earth as a globe under the stars, and as a flat map from near by. */
export function setupGlobeProjection(map: MapLibreMap): void {
  const followZoom = () => {
    const belongsOnGlobe = map.getZoom() <= GLOBE_MAX_ZOOM;
    if (!map.isMoving() && belongsOnGlobe !== isGlobe(map)) showGlobe(map, belongsOnGlobe);
  };
  showGlobe(map, true);
  map.on('style.load', () => showGlobe(map, isGlobe(map)));
  // One move can follow right upon another; only the last one counts.
  map.on('moveend', () => setTimeout(followZoom));
}

const isGlobe = (map: MapLibreMap): boolean => map.getProjection()?.type === 'globe';

/** Until the map next comes to rest, when its zoom decides. */
export function showGlobe(map: MapLibreMap, isOn: boolean): void {
  map.setProjection({ type: isOn ? 'globe' : 'mercator' });
  if (isOn) map.setSky(GLOBE_SKY);
  addStarSkyLayer(map);
  setLayersVisible(map, [STAR_SKY_LAYER_ID], isOn);
}
