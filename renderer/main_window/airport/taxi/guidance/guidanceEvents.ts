import type { GuidancePoint, GuidanceRoute } from '@common/app/flightStrip';
import { degToRad } from '@common/geo/greatCircle';
import { runwayPairKey } from '../edgeRunways';
import {
  type FlatPoint,
  flatDistance,
  flatPointBearing,
  pointAlongRoute,
  type RouteGeometry,
  toGuidancePoint,
} from './routeGeometry';
import { type TurnEvent, turnEvents } from './turnEvents';

interface RunwayEvent {
  kind: 'holdShort' | 'cross' | 'enter';
  /** A runway end or a pair of them; empty where nobody knows. */
  runway: string;
  /** The point of the route where the bars lie. */
  pointIndex: number;
}

interface ArriveEvent {
  kind: 'arrive';
  /** The stand's. */
  name: string | null;
}

/** What the pilot is to do, so many metres along the route. */
export type GuidanceEvent = (RunwayEvent | TurnEvent | ArriveEvent) & { at: number };

/** What comes first of several at one place. */
const EVENT_ORDER: Record<GuidanceEvent['kind'], number> = {
  cross: 0,
  enter: 0,
  holdShort: 0,
  turn: 1,
  arrive: 2,
};

export function guidanceEvents(route: GuidanceRoute, geometry: RouteGeometry): GuidanceEvent[] {
  const events = [...runwayEvents(route, geometry), ...turnEvents(route, geometry)];
  if (route.direction === 'arrival') {
    events.push({ kind: 'arrive', name: route.gateName, at: geometry.total });
  } else if (!events.some(({ kind }) => kind === 'holdShort')) {
    const runway = route.runway ?? route.legs.findLast(({ isRunway }) => isRunway)?.name ?? '';
    const pointIndex = route.points.length - 1;
    events.push({ kind: 'holdShort', runway, at: geometry.total, pointIndex });
  }
  events.sort((a, b) => a.at - b.at || EVENT_ORDER[a.kind] - EVENT_ORDER[b.kind]);
  if (route.direction === 'arrival') return events;
  const holdShort = events.findIndex(({ kind }) => kind === 'holdShort');
  return events.slice(0, holdShort + 1);
}

/**
 * A runway that the route does not leave again is held short of, any other is crossed, or only entered.
 * A departure may also hold between its own runway and one beside it, which it has crossed then.
 */
function runwayEvents(route: GuidanceRoute, geometry: RouteGeometry): GuidanceEvent[] {
  const { legs, runwaysAhead = [] } = route;
  return legs.flatMap(({ runways }, index) => {
    const before = legs[index - 1]?.runways ?? runways.filter((key) => !runwaysAhead.includes(key));
    return runways
      .filter((key) => !before.includes(key))
      .map((key): GuidanceEvent => {
        const freeAt = legs.findIndex((leg, at) => at > index && !leg.runways.includes(key));
        // A departure that begins past its runway's line has to go over that to come to a line again.
        const isPastOwn = index === 0 && runwayLabel(route, key) === route.runway;
        const leftAt = freeAt < 0 && isPastOwn ? legs.length : freeAt;
        const holdsShort = leftAt < 0 && !departsBeside(route, key);
        const comesBack = leftAt > 0 && staysOnSide(route, geometry, key, index, leftAt);
        // At small fields all of the way out may guard the runway: only its end is near that.
        const isAtEnd = holdsShort && index === 0 && route.direction === 'departure';
        const pointIndex = isAtEnd ? legs.length : index;
        return {
          kind: holdsShort ? 'holdShort' : comesBack ? 'enter' : 'cross',
          runway: runwayLabel(route, key),
          at: geometry.alongs[pointIndex] ?? 0,
          pointIndex,
        };
      });
  });
}

/** Whether a route leaves a runway on the side that it came from. */
function staysOnSide(
  { legs }: GuidanceRoute,
  { points }: RouteGeometry,
  key: string,
  enteredAt: number,
  leftAt: number,
): boolean {
  const [entered, left] = [points[enteredAt], points[leftAt]];
  const along = legs.findIndex(({ isRunway }, at) => isRunway && at > enteredAt && at < leftAt);
  const [start, end] = points.slice(along, along + 2);
  // Where both taxiways meet the runway at one place, that is about the middle, and its name tells
  // where it leads.
  const middle = along < 0 ? points[(enteredAt + leftAt) >> 1] : start;
  const heading =
    start && end && along >= 0 ? flatPointBearing(start, end) : 10 * Number.parseInt(key, 10);
  if (!entered || !left || !middle || leftAt - enteredAt < 2 || Number.isNaN(heading)) return false;
  const [east, north] = [Math.sin(degToRad(heading)), Math.cos(degToRad(heading))];
  const sideOf = ({ x, y }: FlatPoint) => Math.sign(east * (y - middle.y) - north * (x - middle.x));
  return sideOf(entered) === sideOf(left);
}

function departsBeside(
  { direction, runway, runwaysBetween = [] }: GuidanceRoute,
  key: string,
): boolean {
  const isOther = runway !== null && key !== runwayPairKey(runway);
  return direction === 'departure' && isOther && !runwaysBetween.includes(key);
}

/** The route's own runway end where the key names it. */
export function runwayLabel({ runway }: Pick<GuidanceRoute, 'runway'>, key: string): string {
  return runway && key.split('/').includes(runway) ? runway : key;
}

const BAR_HALF_LENGTH_M = 12;
/** From the first bar back to the second. */
const BAR_GAP_M = 3;
const BAR_PROBE_M = 10;

export type HoldBar = readonly [GuidancePoint, GuidancePoint];

/** Two bars across the route at each runway, where the aircraft comes to it. */
export function holdBarSegments(
  geometry: RouteGeometry,
  events: readonly GuidanceEvent[],
): HoldBar[] {
  return events.flatMap((event) => {
    if (event.kind === 'turn' || event.kind === 'arrive') return [];
    const at = geometry.points[event.pointIndex];
    if (!at) return [];
    const isLast = event.pointIndex === geometry.points.length - 1;
    const probe = pointAlongRoute(geometry, event.at + (isLast ? -BAR_PROBE_M : BAR_PROBE_M)).point;
    const [from, to] = isLast ? [probe, at] : [at, probe];
    const length = flatDistance(from, to);
    if (length === 0) return [];
    const [east, north] = [(to.x - from.x) / length, (to.y - from.y) / length];
    return [0, BAR_GAP_M].map((back): HoldBar => {
      const end = (side: number) =>
        toGuidancePoint(geometry, {
          x: at.x - back * east + side * BAR_HALF_LENGTH_M * north,
          y: at.y - back * north - side * BAR_HALF_LENGTH_M * east,
        });
      return [end(-1), end(1)];
    });
  });
}
