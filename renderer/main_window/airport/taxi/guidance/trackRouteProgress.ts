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
  /** The aircraft has followed the route, and gone on past its end, or is lined up. */
  passedEnd: boolean;
  /** On its runway, ready to take off. */
  isLinedUp: boolean;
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

/** An aircraft that is ready to take off is so near to the centre line, and to its heading. */
const LINED_UP_M = 20;
const LINED_UP_DEG = 20;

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
  const isLinedUp = isReadyToTakeOff(placed);
  // Whatever it comes by then, until it is back, or has left the runway again.
  const staysPast = previous?.passedEnd === true && !previous.isLinedUp && lateral > ON_ROUTE_M;
  const left = geometry.total - along;
  return {
    ...nearest,
    joined,
    passedEnd: isLinedUp || (joined && isPastEnd) || staysPast,
    isLinedUp,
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

const leadsAgainst = ({ points }: RouteGeometry, segment: number, heading?: number): boolean =>
  (turnOnto(points.slice(segment, segment + 2), heading) ?? 0) > 90;

/** Whichever way has brought it onto its runway. */
function isReadyToTakeOff({ geometry: { takeOff }, position, heading }: Placed): boolean {
  const beside = nearestOnSegment({ points: takeOff, alongs: [] }, 0, position);
  const turn = turnOnto(takeOff, heading);
  return beside !== null && turn !== null && beside.lateral <= LINED_UP_M && turn <= LINED_UP_DEG;
}

/** How far an aircraft would have to turn to follow a line; null while its heading is unknown. */
function turnOnto([from, to]: readonly FlatPoint[], heading?: number): number | null {
  return from && to && heading !== undefined
    ? angleBetween(flatPointBearing(from, to), heading)
    : null;
}
