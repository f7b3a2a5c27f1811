import type { GuidancePoint } from '@common/app/flightStrip';
import { headingDelta, normalizeDegrees } from '@common/geo/angles';
import { degToRad, radToDeg } from '@common/geo/greatCircle';
import { clamp } from '@common/math/clamp';
import { unitConstants } from '@common/units/unitConstants';

/** Plane geometry: an airport is small enough to be flat. */

export function flatBearing(from: GuidancePoint, to: GuidancePoint): number {
  const east = (to.longitude - from.longitude) * Math.cos(degToRad(from.latitude));
  return normalizeDegrees(radToDeg(Math.atan2(east, to.latitude - from.latitude)));
}

/** How sharp the turn from one heading to another is, 0 to 180. */
export const angleBetween = (from: number, to: number): number => Math.abs(headingDelta(from, to));

/** Metres to the east (x) and to the north (y) of the origin. */
export function localMetres(
  origin: GuidancePoint,
  { latitude, longitude }: GuidancePoint,
): { x: number; y: number } {
  const metresPerDegree = unitConstants.metresPerDegreeOfLatitude;
  return {
    x: (longitude - origin.longitude) * metresPerDegree * Math.cos(degToRad(origin.latitude)),
    y: (latitude - origin.latitude) * metresPerDegree,
  };
}

export function metresBetween(one: GuidancePoint, other: GuidancePoint): number {
  const { x, y } = localMetres(one, other);
  return Math.hypot(x, y);
}

/** Where on the way from `a` to `b`, 0 to 1, a point is nearest, and how many metres it is off. */
export function projectOntoSegment(
  a: GuidancePoint,
  b: GuidancePoint,
  point: GuidancePoint,
): { t: number; distance: number } {
  const end = localMetres(a, b);
  const { x, y } = localMetres(a, point);
  const squaredLength = end.x ** 2 + end.y ** 2;
  const t = squaredLength > 0 ? clamp((x * end.x + y * end.y) / squaredLength, 0, 1) : 0;
  return { t, distance: Math.hypot(x - t * end.x, y - t * end.y) };
}

/** The point this share of the way from `a` to `b`. */
export function pointBetween(a: GuidancePoint, b: GuidancePoint, t: number): GuidancePoint {
  return {
    latitude: a.latitude + t * (b.latitude - a.latitude),
    longitude: a.longitude + t * (b.longitude - a.longitude),
  };
}
