import { type BaseStyleKind, baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { GLOBE_MAX_ZOOM } from '@app/map/basemap/globeProjection';
import { lightSlopes } from '@app/map/basemap/terrainLayers';
import { byZoom } from '@app/map/layers/byZoom';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { ExpressionSpecification, Map as MapLibreMap } from 'maplibre-gl';
import { setHorizonColor } from './fillHorizonGap';
import type { SkyColors } from './skyColors';
import type { HillshadeLight } from './sunLight';

/** How far the air around the globe hides what is under it, on each kind of base map. */
const HAZE: Record<BaseStyleKind, number> = {
  dark: 0.6,
  satellite: 0.4,
  light: 0.035,
  custom: 0.035,
};

/** From here on the sky of the flat map fades in. */
const FIRST_SKY_ZOOM = 5.5;

const currentKind = () => baseStyleKind(useSettingsStore.getState().map.mapStyleUrl);

const hazeByZoom = (haze: number) => byZoom([0, haze], [5, haze], [GLOBE_MAX_ZOOM, 0]);

/** The colours above a flat map that is tilted, and the air around the globe. */
export function showSky(map: MapLibreMap, { sky, horizon, fog }: SkyColors): void {
  setHorizonColor(map, horizon);
  map.setSky({
    'atmosphere-blend': hazeByZoom(HAZE[currentKind()]),
    'sky-color': fadedIn(sky),
    'horizon-color': fadedIn(horizon),
    'fog-color': fadedIn(fog),
    'fog-ground-blend': 0.5,
  });
}

const fadedIn = (color: string): ExpressionSpecification => [
  'interpolate',
  ['linear'],
  ['zoom'],
  FIRST_SKY_ZOOM,
  'rgba(0, 0, 0, 0)',
  GLOBE_MAX_ZOOM,
  color,
];

/** How strong light and shade lie on slopes, in hexadecimal: what the ground's colour hardly shows is full. */
const SLOPES: Record<BaseStyleKind, { highlight: string; shadow: string }> = {
  dark: { highlight: '78', shadow: 'ff' },
  light: { highlight: 'a0', shadow: '48' },
  satellite: { highlight: '50', shadow: '70' },
  custom: { highlight: '90', shadow: '60' },
};

/** The sun's light comes from one side of the earth, whichever way the map is turned. */
export function lightHillshade(map: MapLibreMap, { direction, highlight }: HillshadeLight): void {
  paintHillshade(map, direction, highlight, 'map');
}

/** The light and the sky of one fine day, for those who don't want the sun to move them. */
export function showDaySky(map: MapLibreMap): void {
  setHorizonColor(map, '#ffffff');
  map.setSky({
    'atmosphere-blend': hazeByZoom(1),
    'sky-color': '#88C6FC',
    'horizon-color': '#ffffff',
    'fog-color': '#ffffff',
    'fog-ground-blend': 0.5,
  });
  map.setLight({
    anchor: 'viewport',
    position: [1.15, 210, 30],
    color: '#ffffff',
    intensity: 0.4,
  });
  paintHillshade(map, 315, '#ffffff', 'viewport');
}

function paintHillshade(
  map: MapLibreMap,
  direction: number,
  highlight: string,
  anchor: 'map' | 'viewport',
): void {
  const strength = SLOPES[currentKind()];
  lightSlopes(map, {
    'hillshade-illumination-anchor': anchor,
    'hillshade-illumination-direction': direction,
    'hillshade-highlight-color': highlight + strength.highlight,
    'hillshade-shadow-color': `#000000${strength.shadow}`,
  });
}
