import { angleBetween } from '../taxiGeometry';
import {
  type FlatPoint,
  flatPointBearing,
  nearestOnSegment,
  type RouteGeometry,
} from './routeGeometry';

export interface GuidanceProgress {
  /** The segment of the route that is nearest to the aircraft. */
  segment: number;
  /** How far along the route its nearest point lies. */
  along: number;
  /** How far beside the route the aircraft is. */
  lateral: number;
  /** The aircraft has been on the route. */
  joined: boolean;
  /** The aircraft has followed the route, and gone on past its end. */
  passedEnd: boolean;
  /** It has followed the route to its end, and is still about there. */
  reachedEnd: boolean;
}

/** An aircraft so near to the route is on it. */
export const ON_ROUTE_M = 40;
const LOOK_AHEAD_M = 300;
const PASSED_END_M = 30;
/** An aircraft with so much of the route left is at its end. */
export const AT_END_M = 15;
/** So far beyond the end of a route its stand may lie. */
export const END_REACH_M = 150;

/** Where a way comes back beside itself, its part against the nose counts as so much farther off. */
const AGAINST_NOSE_M = 15;

type Nearest = Pick<GuidanceProgress, 'segment' | 'along' | 'lateral'>;

interface Placed {
  geometry: RouteGeometry;
  position: FlatPoint;
  /** True degrees. */
  heading: number | undefined;
}

/** Where along the route the aircraft is. Where the route comes by twice, it goes on from before. */
export function trackRouteProgress(
  geometry: RouteGeometry,
  position: FlatPoint,
  previous: GuidanceProgress | null,
  heading?: number,
): GuidanceProgress {
  const placed = { geometry, position, heading };
  const segments = geometry.points.length - 1;
  const ahead = previous && nearestAhead(placed, previous);
  const anywhere = ahead && ahead.lateral <= ON_ROUTE_M ? ahead : nearestOf(placed, 0, segments);
  const nearest = ahead && anywhere.lateral > ON_ROUTE_M ? ahead : anywhere;
  const { along, lateral } = nearest;
  const joined = previous?.joined || lateral <= ON_ROUTE_M;
  const isPastEnd = along >= geometry.total && lateral > PASSED_END_M;
  // Whatever it comes by then, until it is back.
  const staysPast = previous?.passedEnd === true && lateral > ON_ROUTE_M;
  const left = geometry.total - along;
  return {
    ...nearest,
    joined,
    passedEnd: (joined && isPastEnd) || staysPast,
    reachedEnd: previous?.reachedEnd
      ? left <= END_REACH_M
      : left <= AT_END_M && lateral <= ON_ROUTE_M,
  };
}

function nearestAhead(placed: Placed, { segment, along }: GuidanceProgress): Nearest {
  const { points, alongs } = placed.geometry;
  const isNear = (start: number) => start <= along + LOOK_AHEAD_M;
  let end = segment + 1;
  while (end < points.length - 1 && isNear(alongs[end] ?? 0)) end++;
  return nearestOf(placed, Math.max(0, segment - 1), end);
}

/** Of two that are as near, the later counts. */
function nearestOf({ geometry, position, heading }: Placed, from: number, end: number): Nearest {
  let nearest: Nearest = { segment: from, along: 0, lateral: Number.POSITIVE_INFINITY };
  let least = Number.POSITIVE_INFINITY;
  for (let segment = from; segment < end; segment++) {
    const found = nearestOnSegment(geometry, segment, position);
    if (!found) continue;
    const distance =
      found.lateral + (leadsAgainst(geometry, segment, heading) ? AGAINST_NOSE_M : 0);
    if (distance > least) continue;
    least = distance;
    nearest = { segment, ...found };
  }
  return nearest;
}

function leadsAgainst({ points }: RouteGeometry, segment: number, heading?: number): boolean {
  const [from, to] = [points[segment], points[segment + 1]];
  return (
    heading !== undefined &&
    from !== undefined &&
    to !== undefined &&
    angleBetween(flatPointBearing(from, to), heading) > 90
  );
}
