import type { CloudLayer } from '@app/stores/launch/launchWeather';
import { CEILING_FT } from '@app/stores/launch/nextLayer';
import { clamp } from '@common/math/clamp';

/** Between the base and the tops of a cloud layer. */
export const MIN_DEPTH_FT = 500;

export type CloudGrip = 'body' | 'tops' | 'base';

/** Where a cloud layer is after the pointer has come to an altitude with a part of it. */
export function dragCloud(
  grip: CloudGrip,
  { base_ft, tops_ft }: CloudLayer,
  altitudeFt: number,
): Partial<CloudLayer> {
  switch (grip) {
    case 'base':
      return { base_ft: Math.min(altitudeFt, Math.max(0, tops_ft - MIN_DEPTH_FT)) };
    case 'tops':
      return { tops_ft: Math.max(altitudeFt, base_ft + MIN_DEPTH_FT) };
    case 'body': {
      // The middle follows the pointer, wherever the layer was taken.
      const depthFt = tops_ft - base_ft;
      const movedFt = altitudeFt - Math.round((base_ft + tops_ft) / 2);
      const base = clamp(base_ft + movedFt, 0, Math.max(0, CEILING_FT - depthFt));
      return { base_ft: base, tops_ft: base + depthFt };
    }
  }
}
