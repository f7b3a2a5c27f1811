/*
 * Proposes the next cloud or wind layer above the present ones, with default values and never
 * above the ceiling.
 */
import {
  type CloudLayer,
  DEFAULT_CLOUD_LAYER,
  DEFAULT_WIND_LAYER,
  type WindLayer,
} from './launchWeather';

/** As high as the weather goes. */
export const CEILING_FT = 50_000;
const CLOUD_GAP_FT = 2000;
const CLOUD_DEPTH_FT = 5000;
const WIND_GAP_FT = 5000;

/** One above those that there are, or above the field. */
export function nextCloudLayer(
  clouds: readonly CloudLayer[],
  fieldElevationFt: number,
): CloudLayer {
  // The 0 keeps an empty list from giving -Infinity, and then stands for "no clouds yet".
  const highest = Math.max(0, ...clouds.map(({ tops_ft }) => tops_ft));
  const above =
    highest > 0 ? highest + CLOUD_GAP_FT : fieldElevationFt + DEFAULT_CLOUD_LAYER.base_ft;
  // Leaves room for the full depth, so the base stops at 45,000 ft.
  const base_ft = Math.min(above, CEILING_FT - CLOUD_DEPTH_FT);
  return { ...DEFAULT_CLOUD_LAYER, base_ft, tops_ft: base_ft + CLOUD_DEPTH_FT };
}

export function nextWindLayer(wind: readonly WindLayer[], fieldElevationFt: number): WindLayer {
  // Over a field at 1000 ft, the first layer comes to 6000.
  const highest = Math.max(fieldElevationFt, ...wind.map(({ altitude_ft }) => altitude_ft));
  return { ...DEFAULT_WIND_LAYER, altitude_ft: Math.min(highest + WIND_GAP_FT, CEILING_FT) };
}
