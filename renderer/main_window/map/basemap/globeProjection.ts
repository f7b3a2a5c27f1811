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
  let isGlobe = true;
  const project = () => {
    map.setProjection({ type: isGlobe ? 'globe' : 'mercator' });
    if (isGlobe) map.setSky(GLOBE_SKY);
    addStarSkyLayer(map);
    setLayersVisible(map, [STAR_SKY_LAYER_ID], isGlobe);
  };
  const followZoom = () => {
    const belongsOnGlobe = map.getZoom() <= GLOBE_MAX_ZOOM;
    const isOnGlobe = map.getProjection()?.type === 'globe';
    if (map.isMoving() || (belongsOnGlobe === isGlobe && isOnGlobe === isGlobe)) return;
    isGlobe = belongsOnGlobe;
    project();
  };
  project();
  map.on('style.load', project);
  // One move can follow right upon another; only the last one counts.
  map.on('moveend', () => setTimeout(followZoom));
}
