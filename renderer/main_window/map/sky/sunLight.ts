import { normalizeDegrees } from '@common/geo/angles';
import { degToRad, radToDeg } from '@common/geo/greatCircle';
import { clamp } from '@common/math/clamp';
import type { LightSpecification } from 'maplibre-gl';
import { type SkyColors, skyAt } from './skyColors';
import type { SubsolarPoint } from './subsolarPoint';
import type { SunPosition } from './sunPosition';

const DISTANCE = 1.5;

/** The sun has set, but its light still tells the slopes apart. */
const LAST_LIGHT_DEG = -6;
const MOONLIGHT = '#ffffff';

/** Where the light comes from: distance, compass bearing, and degrees from overhead. */
type LightPosition = [distance: number, azimuth: number, polar: number];
export interface Sunlight extends LightSpecification {
  position: LightPosition;
}

const sunlight = (position: LightPosition, { light, lightIntensity }: SkyColors): Sunlight => ({
  anchor: 'map',
  position,
  color: light,
  intensity: lightIntensity,
});

/** The light on the globe, from above the place where the sun stands overhead. */
export function globeLight({ latitude, lon }: SubsolarPoint, colors = skyAt(90)): Sunlight {
  const [phi, lambda] = [degToRad(latitude), degToRad(lon)];
  const east = Math.cos(phi) * Math.sin(lambda);
  const north = Math.sin(phi);
  const toward = Math.cos(phi) * Math.cos(lambda);
  const azimuth = normalizeDegrees(radToDeg(Math.atan2(east, -north)));
  return sunlight([DISTANCE, azimuth, 180 - radToDeg(Math.acos(clamp(toward, -1, 1)))], colors);
}

/** The light on a flat map, from where the sun stands in the sky. */
export const mapLight = ({ altitude, azimuth }: SunPosition, colors: SkyColors): Sunlight =>
  sunlight([DISTANCE, azimuth, clamp(90 - altitude, 0, 180)], colors);

export interface HillshadeLight {
  direction: number;
  highlight: string;
}

/** The light on the slopes of the terrain. At night it keeps the direction that it had. */
export function hillshadeLight(
  { altitude, azimuth }: SunPosition,
  previousDirection: number,
): HillshadeLight {
  return altitude > LAST_LIGHT_DEG
    ? { direction: Math.round(azimuth), highlight: skyAt(altitude).horizon }
    : { direction: previousDirection, highlight: MOONLIGHT };
}
