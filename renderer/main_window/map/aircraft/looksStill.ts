import { headingDelta } from '@common/geo/angles';
import type { Position } from '@common/geo/position';
import type { Map as MapLibreMap } from 'maplibre-gl';

export interface Pose extends Position {
  headingDeg: number;
}

interface Way {
  px: number;
  deg: number;
}

/** What the eye takes for standing still. */
const STILL: Way = { px: 0.25, deg: 0.5 };
/** What it takes for an even motion, in ten steps a second. Turns are seen at the edges of the map. */
const EVEN: Way = { px: 2, deg: 0.25 };

/** Whether nobody would see the way from one to the other on the map as it is now. */
export const looksStill = (map: MapLibreMap, from: Pose, to: Pose): boolean =>
  isWithin(STILL, map, from, to);

/** Whether nobody would miss anything between the one and the other, as often as the simulator tells. */
export const looksEven = (map: MapLibreMap, from: Pose, to: Pose): boolean =>
  isWithin(EVEN, map, from, to);

function isWithin({ px, deg }: Way, map: MapLibreMap, from: Pose, to: Pose): boolean {
  if (Math.abs(headingDelta(from.headingDeg, to.headingDeg)) >= deg) return false;
  const [start, end] = [from, to].map((pose) => map.project([pose.longitude, pose.latitude]));
  return start === undefined || end === undefined || start.dist(end) < px;
}
