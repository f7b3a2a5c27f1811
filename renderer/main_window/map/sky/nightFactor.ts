import { clamp } from '@common/math/clamp';

/** The sun's altitude at which the night is as dark as lights can show. */
const FULL_NIGHT_DEG = -6;

/** From 0 while the sun is up to 1 when the last of its light has gone. */
export function nightFactor(sunAltitudeDeg: number): number {
  const share = clamp(sunAltitudeDeg / FULL_NIGHT_DEG, 0, 1);
  return share ** 2 * (3 - 2 * share);
}
