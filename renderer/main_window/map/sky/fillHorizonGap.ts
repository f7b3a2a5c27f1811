import { GLOBE_MAX_ZOOM } from '@app/map/basemap/globeProjection';
import type { Map as MapLibreMap } from 'maplibre-gl';

const COLOR_NAME = '--map-horizon';
/** Less tilted, the map ends at no horizon. */
const HORIZON_PITCH = 60;

/**
 * Panels push the middle of the map aside, and with it the horizon, but not the sky that the map draws
 * above. Between the two stays a gap, through which the page is to look like the horizon. Answers how
 * to stop.
 */
export function fillHorizonGap(map: MapLibreMap): () => void {
  const { style } = map.getContainer();
  const moves = map.on('move', () => {
    const hasHorizon = map.getZoom() > GLOBE_MAX_ZOOM && map.getPitch() > HORIZON_PITCH;
    style.backgroundColor = hasHorizon ? `var(${COLOR_NAME})` : '';
  });
  return () => {
    moves.unsubscribe();
    style.backgroundColor = '';
  };
}

export const setHorizonColor = (map: MapLibreMap, color: string): void =>
  map.getContainer().style.setProperty(COLOR_NAME, color);
