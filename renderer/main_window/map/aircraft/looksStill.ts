import { headingDelta } from '@common/geo/angles';
import type { Position } from '@common/geo/position';
import type { Map as MapLibreMap } from 'maplibre-gl';

export interface Pose extends Position {
  headingDeg: number;
}

/** What the eye takes for standing still. */
const STILL_PX = 0.25;
const STILL_DEG = 0.5;

/** Whether nobody would see the way from one to the other on the map as it is now. */
export function looksStill(map: MapLibreMap, from: Pose, to: Pose): boolean {
  if (Math.abs(headingDelta(from.headingDeg, to.headingDeg)) >= STILL_DEG) return false;
  const [start, end] = [from, to].map((pose) => map.project([pose.longitude, pose.latitude]));
  return start === undefined || end === undefined || start.dist(end) < STILL_PX;
}
