import type { GuidancePoint, GuidanceRoute } from '@common/app/flightStrip';
import { headingDelta, normalizeDegrees } from '@common/geo/angles';
import { degToRad, radToDeg } from '@common/geo/greatCircle';
import { clamp } from '@common/math/clamp';
import { unitConstants } from '@common/units/unitConstants';
import { localMetres } from '../taxiGeometry';

/** Metres to the east and to the north of a route's first point. */
export interface FlatPoint {
  x: number;
  y: number;
}

/** A route on a plane. */
export interface RouteGeometry {
  origin: GuidancePoint;
  points: readonly FlatPoint[];
  /** Metres along the route at each point. */
  alongs: readonly number[];
  total: number;
  /** The runway of a departure; empty where nobody knows. */
  takeOff: readonly FlatPoint[];
}

export function routeGeometry(route: Pick<GuidanceRoute, 'points' | 'takeOff'>): RouteGeometry {
  const origin = route.points[0] ?? { latitude: 0, longitude: 0 };
  const toFlat = (point: GuidancePoint) => localMetres(origin, point);
  const points = route.points.map(toFlat);
  const alongs: number[] = [];
  let total = 0;
  points.forEach((point, index) => {
    const before = points[index - 1];
    if (before) total += Math.hypot(point.x - before.x, point.y - before.y);
    alongs.push(total);
  });
  return { origin, points, alongs, total, takeOff: (route.takeOff ?? []).map(toFlat) };
}

export function toGuidancePoint({ origin }: RouteGeometry, { x, y }: FlatPoint): GuidancePoint {
  const metresPerDegree = unitConstants.metresPerDegreeOfLatitude;
  return {
    latitude: origin.latitude + y / metresPerDegree,
    longitude: origin.longitude + x / (metresPerDegree * Math.cos(degToRad(origin.latitude))),
  };
}

/** The place so many metres along the route, and the segment that it lies on. */
export function pointAlongRoute(
  { points, alongs, total }: RouteGeometry,
  distance: number,
): { point: FlatPoint; segment: number } {
  const last = points.length - 1;
  const first = points[0] ?? { x: 0, y: 0 };
  if (last <= 0 || distance <= 0) return { point: first, segment: 0 };
  if (distance >= total) return { point: points[last] ?? first, segment: last - 1 };

  const segment = alongs.findIndex((along, index) => index > 0 && along >= distance) - 1;
  const [from = first, to = first] = points.slice(segment, segment + 2);
  const [start = 0, end = 0] = alongs.slice(segment, segment + 2);
  const share = end > start ? (distance - start) / (end - start) : 0;
  return {
    point: { x: from.x + share * (to.x - from.x), y: from.y + share * (to.y - from.y) },
    segment,
  };
}

/** The stretch between two distances along the route; empty when it has no length. */
export function sliceRoute(geometry: RouteGeometry, from: number, to: number): GuidancePoint[] {
  if (to <= from) return [];
  const start = pointAlongRoute(geometry, from);
  const end = pointAlongRoute(geometry, to);
  const between = geometry.points.slice(start.segment + 1, end.segment + 1);
  return [start.point, ...between, end.point].map((point) => toGuidancePoint(geometry, point));
}

export const flatDistance = (from: FlatPoint, to: FlatPoint): number =>
  Math.hypot(to.x - from.x, to.y - from.y);

export const flatPointBearing = (from: FlatPoint, to: FlatPoint): number =>
  normalizeDegrees(radToDeg(Math.atan2(to.x - from.x, to.y - from.y)));

/** Over which the headings before and after a turn are measured. */
const TURN_LOOK_AROUND_M = 25;

/** The turn from the way into one point to the way out of a later one; positive to the right. */
export function turnAngleAt(
  geometry: RouteGeometry,
  enteredAt: number,
  leftAt: number,
  lookAheadM = TURN_LOOK_AROUND_M,
): number {
  const { points, alongs } = geometry;
  const [entered, left] = [points[enteredAt], points[leftAt]];
  if (!entered || !left) return 0;
  const before = pointAlongRoute(geometry, (alongs[enteredAt] ?? 0) - TURN_LOOK_AROUND_M).point;
  const after = pointAlongRoute(geometry, (alongs[leftAt] ?? 0) + lookAheadM).point;
  return headingDelta(flatPointBearing(before, entered), flatPointBearing(left, after));
}

/** A turn as an aircraft rolls it. */
export interface RouteCurve {
  /** Degrees; positive to the right. */
  angle: number;
  /** Metres along the route. */
  from: number;
  to: number;
}

/** Taxiways turn in curves, which begin up to so far before a junction and end as far behind it. */
const CURVE_REACH_M = 80;
const CURVE_STEP_M = 5;
/** What bends less goes straight on, there and farther along the curve. */
const STRAIGHT_DEG = 10;

/** The whole turn from one point of the route to a later one, within some of the route. */
export function curveAround(
  geometry: RouteGeometry,
  enteredAt: number,
  leftAt: number,
  room: { from: number; to: number },
): RouteCurve {
  const [from = 0, to = 0] = [geometry.alongs[enteredAt], geometry.alongs[leftAt]];
  const angle = turnAngleAt(geometry, enteredAt, leftAt);
  if (Math.abs(angle) < STRAIGHT_DEG) return { angle, from, to };
  const headingFrom = (start: number) =>
    flatPointBearing(
      pointAlongRoute(geometry, start).point,
      pointAlongRoute(geometry, Math.min(start + TURN_LOOK_AROUND_M, room.to)).point,
    );
  /** Goes on for as long as the route turns to the same side. */
  const follow = (start: number, direction: 1 | -1, metres: number) => {
    let curve = { angle: 0, metres: 0 };
    const reach = Math.min(metres, CURVE_REACH_M);
    for (let gone = CURVE_STEP_M; gone <= reach; gone += CURVE_STEP_M) {
      const turned = headingDelta(headingFrom(start), headingFrom(start + direction * gone));
      const more = direction * turned - curve.angle;
      if (Math.sign(angle) * more > STRAIGHT_DEG)
        curve = { angle: direction * turned, metres: gone };
    }
    return curve;
  };
  const start = from - TURN_LOOK_AROUND_M;
  const before = follow(start, -1, start - room.from);
  const after = follow(to, 1, room.to - TURN_LOOK_AROUND_M / 2 - to);
  return {
    angle: before.angle + angle + after.angle,
    from: from - before.metres,
    to: to + after.metres,
  };
}

/** The nearest point of one segment. */
export function nearestOnSegment(
  { points, alongs }: Pick<RouteGeometry, 'points' | 'alongs'>,
  segment: number,
  position: FlatPoint,
): { along: number; lateral: number } | null {
  const [from, to] = [points[segment], points[segment + 1]];
  if (!from || !to) return null;
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  const length = Math.hypot(dx, dy);
  const ahead = length > 0 ? ((position.x - from.x) * dx + (position.y - from.y) * dy) / length : 0;
  const onSegment = clamp(ahead, 0, length);
  const share = length > 0 ? onSegment / length : 0;
  const nearest = { x: from.x + share * dx, y: from.y + share * dy };
  return {
    along: (alongs[segment] ?? 0) + onSegment,
    lateral: flatDistance(position, nearest),
  };
}
