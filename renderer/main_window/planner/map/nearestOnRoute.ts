/*
 * Finds the point of the drawn route closest to a place, by projecting the place onto each leg and
 * keeping the nearest result. Without a leg the place itself comes back.
 */
import {
  degToRad,
  destinationPoint,
  EARTH_RADIUS_NM,
  greatCircleNm,
  initialBearingDeg,
} from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import type { RouteSegment } from './routeSegments';

/** The place on the plan's line that is nearest to another one. */
export function nearestOnRoute(place: Position, segments: readonly RouteSegment[]): Position {
  let nearest = place;
  let leastNm = Number.POSITIVE_INFINITY;
  for (const { points } of segments) {
    for (const [index, to] of points.entries()) {
      const from = points[index - 1];
      const onLeg = from && nearestOnLeg(place, from, to);
      const distanceNm = onLeg ? greatCircleNm(place, onLeg) : leastNm;
      if (!onLeg || distanceNm >= leastNm) continue;
      nearest = onLeg;
      leastNm = distanceNm;
    }
  }
  return nearest;
}

function nearestOnLeg(place: Position, from: Position, to: Position): Position {
  const course = initialBearingDeg(from, to);
  const angle = greatCircleNm(from, place) / EARTH_RADIUS_NM;
  const offCourse = degToRad(initialBearingDeg(from, place) - course);
  // Solves the right-angled spherical triangle for the side along the leg. A place 60 nm away and
  // 60° off course lies about 30 nm along; at 120° it is about -30 nm, which the clamp below turns
  // into the leg's start.
  const alongAngle = Math.atan2(Math.sin(angle) * Math.cos(offCourse), Math.cos(angle));
  const alongNm = clamp(alongAngle * EARTH_RADIUS_NM, 0, greatCircleNm(from, to));
  return destinationPoint(from, course, alongNm);
}
