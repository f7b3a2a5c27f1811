import { interpolateHeading, longitudeDelta } from '@common/geo/angles';
import type { SimTrafficTarget } from '@common/sim/simTraffic';

/** The aircraft this share of the way to their latest places. New ones are there at once. */
export function interpolateTraffic(
  previous: readonly SimTrafficTarget[],
  latest: readonly SimTrafficTarget[],
  share: number,
): SimTrafficTarget[] {
  const previousBySlot = new Map(previous.map((target) => [target.slot, target]));
  return latest.map((to) => {
    const from = previousBySlot.get(to.slot);
    if (!from) return to;
    return {
      ...to,
      latitude: from.latitude + share * (to.latitude - from.latitude),
      longitude: from.longitude + share * longitudeDelta(from.longitude, to.longitude),
      altitudeFt: from.altitudeFt + share * (to.altitudeFt - from.altitudeFt),
      headingDeg: interpolateHeading(from.headingDeg, to.headingDeg, share),
    };
  });
}
