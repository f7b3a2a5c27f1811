import type { GraphicsSettings } from '@app/stores/settings/graphicsSettings';
import { clamp } from '@common/math/clamp';

/** The sun's altitudes between which dusk falls. */
const DAY_DEG = 1;
const NIGHT_DEG = -4;

/** From 0 while the lights are off to 1 in full strength. */
export function airfieldLightIntensity(
  setting: GraphicsSettings['airfieldLights'],
  sunAltitudeDeg: number,
): number {
  if (setting !== 'auto') return setting === 'on' ? 1 : 0;
  const dusk = clamp((DAY_DEG - sunAltitudeDeg) / (DAY_DEG - NIGHT_DEG), 0, 1);
  return dusk ** 2 * (3 - 2 * dusk);
}
