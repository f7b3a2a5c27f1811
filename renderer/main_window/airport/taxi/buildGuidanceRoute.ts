import type { TaxiEdge } from '@common/airports/airportData';
import type {
  GuidanceLeg,
  GuidancePoint,
  GuidanceRoute,
  StandLink,
  StandLinkPoint,
} from '@common/app/flightStrip';
import { edgeRunways } from './edgeRunways';
import { AT_END_M } from './guidance/trackRouteProgress';
import { liesOnRunway, runwayCoordinates, runwayFrame, runwaysOnWay } from './runwayArea';
import type { TaxiField } from './taxiField';
import {
  angleBetween,
  flatBearing,
  metresBetween,
  pointBetween,
  projectOntoSegment,
} from './taxiGeometry';
import {
  findTaxiLink,
  type PlacedLink,
  placedLinks,
  type TaxiGraph,
  type TaxiGraphLink,
  type TaxiGraphNode,
} from './taxiGraph';

type RouteFacts = Omit<
  GuidanceRoute,
  'points' | 'legs' | 'runwaysAhead' | 'takeOff' | 'runwaysBetween' | 'nodeIds' | 'standLink'
> & {
  standLink: StandLink;
};

/** Nodes nearer to the point before, in degrees either way, add none of their own. */
const SAME_POINT_DEG = 5e-7;

type BuiltField = TaxiGraph & Pick<TaxiField, 'runways'>;
type Way = Pick<GuidanceRoute, 'points' | 'legs'>;

/** A planned route as guidance follows it; null where it has no way to go. */
export function buildGuidanceRoute(
  field: BuiltField,
  nodeIds: readonly number[],
  facts: RouteFacts,
): GuidanceRoute | null {
  const { from, to } = facts.standLink;
  const landing = from ? null : rollOut(field, nodeIds, facts);
  const points = landing?.points ?? (from ? [place(from)] : []);
  const allLegs = landing?.legs ?? [];
  let previous: TaxiGraphNode | null = null;
  for (const nodeId of nodeIds) {
    const node = field.nodes.get(nodeId);
    if (!node) continue;
    const last = points.at(-1);
    if (!last || !isSamePoint(last, node)) {
      if (previous) allLegs.push(legBetween(field, previous, node, points.at(-2)));
      else if (from) allLegs.push(legFrom(field, from, nodeId));
      points.push(place(node));
    }
    previous = node;
  }
  const lastNode = points.at(-1);
  if (to && lastNode && !isSamePoint(lastNode, to)) {
    allLegs.push(legTo(field, to, previous?.id, points.at(-2)));
    points.push(place(to));
  }
  const own = departureRunway(field, facts);
  const takeOff = own ? [place(own.end), place(own.farEnd)] : [];
  const onward = { points: [...points, ...nearestOn(takeOff, points.at(-1))], legs: allLegs };
  const legs = withoutRunwaysBehind(field, onward);
  const [first, last, end] = [legs[0], legs.at(-1), points.at(-1)];
  if (!first || !last || !end) return null;
  // Where nothing tells a runway from its entries, its departures end on it.
  const isEnd = (key: string) =>
    key === own?.key &&
    liesOnRunway(own, end) &&
    legs.every(({ runways }) => runways.includes(key));
  return {
    ...facts,
    points,
    legs,
    runwaysAhead: first.runways.filter(
      (key) => !isEnd(key) && isYetToEnter(field, { points, legs }, key),
    ),
    takeOff,
    runwaysBetween: last.runways.filter(
      (key) => takeOff.length > 0 && liesBetween(field, onward, key),
    ),
    nodeIds: [...nodeIds],
  };
}

/** Whether a route that begins in what guards a runway comes onto that runway before it leaves it. */
function isYetToEnter({ runways }: BuiltField, way: Way, key: string): boolean {
  const frame = runwayFrame(runways, key.split('/')[0] ?? key);
  const [start, ...onward] = guardedWay(way, key, 0);
  if (!frame || !start || liesOnRunway(frame, start)) return false;
  return onward.some((point) => liesOnRunway(frame, point));
}

const departureRunway = ({ runways }: BuiltField, { direction, runway }: RouteFacts) =>
  direction === 'arrival' || runway === null ? null : runwayFrame(runways, runway);

/** Where a departure goes on to from its end. */
function nearestOn([start, farEnd]: GuidancePoint[], end?: GuidancePoint): GuidancePoint[] {
  if (!start || !farEnd || !end) return [];
  return [pointBetween(start, farEnd, projectOntoSegment(start, farEnd, end).t)];
}

/** Whether a departure has yet to cross a runway between its end and its own. */
function liesBetween({ runways }: BuiltField, onward: Way, key: string): boolean {
  const guarded = guardedWay(onward, key, onward.legs.length - 1);
  return (
    leadsOver(runways, key, guarded.slice(-2)) &&
    !leadsOver(runways, key, guarded.slice(-1)) &&
    !leadsOver(runways, key, guarded.slice(0, -1))
  );
}

const place = ({ latitude, longitude }: GuidancePoint): GuidancePoint => ({ latitude, longitude });

export const isSamePoint = (one: GuidancePoint, other: GuidancePoint): boolean =>
  Math.abs(one.latitude - other.latitude) < SAME_POINT_DEG &&
  Math.abs(one.longitude - other.longitude) < SAME_POINT_DEG;

const standLeg = (name: string): GuidanceLeg => ({ name, isRunway: false, runways: [] });

function legBetween(
  field: BuiltField,
  from: TaxiGraphNode,
  to: TaxiGraphNode,
  before: GuidancePoint | undefined,
): GuidanceLeg {
  const link = findTaxiLink(field, from.id, to.id);
  if (!link) return standLeg('');
  return {
    ...legAlong(field, link.edge, from, to),
    ...(turnsOff(field, from.id, link, before) && { turnsOff: true }),
  };
}

/** So near to the nose a taxiway leads on, if it does so by more than the way that is taken. */
const AHEAD_DEG = 45;
const STRAIGHTER_DEG = 15;

function turnsOff(
  { nodes, adjacency }: TaxiGraph,
  nodeId: number,
  taken: TaxiGraphLink,
  before: GuidancePoint | undefined,
): boolean {
  const node = nodes.get(nodeId);
  if (!node || !before) return false;
  const heading = flatBearing(before, node);
  const turnOnto = ({ bearing }: TaxiGraphLink) => angleBetween(heading, bearing ?? heading);
  const straightest = Math.min(AHEAD_DEG, turnOnto(taken) - STRAIGHTER_DEG);
  return (adjacency.get(nodeId) ?? []).some(
    (link) => link.edge.widthClass !== 'runway' && turnOnto(link) < straightest,
  );
}

/** Many sceneries don't say which taxiways lead over a runway. */
function legAlong(
  { runways }: BuiltField,
  edge: TaxiEdge,
  from: GuidancePoint,
  to: GuidancePoint,
): GuidanceLeg {
  const isRunway = edge.widthClass === 'runway';
  const below = isRunway ? [] : runwaysOnWay(runways, from, to);
  return { name: edge.name, isRunway, runways: [...new Set([...edgeRunways(edge), ...below])] };
}

/** An aircraft may begin its way on a runway, which it doesn't come to then. */
function legFrom(field: BuiltField, point: StandLinkPoint, nodeId: number): GuidanceLeg {
  const placed = linkBelow(field, point, ({ to }) => to.id === nodeId);
  return placed ? legAlong(field, placed.link.edge, point, placed.to) : standLeg(point.name);
}

/** The way may turn off into a stand's own lane, unless the aircraft has arrived by then. */
function legTo(
  field: BuiltField,
  point: StandLinkPoint,
  nodeId: number | undefined,
  before: GuidancePoint | undefined,
): GuidanceLeg {
  const placed = linkBelow(field, point, ({ from }) => from.id === nodeId);
  const isTurn =
    placed &&
    metresBetween(placed.from, point) > AT_END_M &&
    turnsOff(field, placed.from.id, placed.link, before);
  return { ...standLeg(point.name), ...(isTurn && { turnsOff: true }) };
}

const linkBelow = (
  field: BuiltField,
  point: StandLinkPoint,
  joins: (placed: PlacedLink) => boolean,
): PlacedLink | undefined =>
  placedLinks(field).find(
    (placed) =>
      joins(placed) &&
      placed.link.edge.name === point.name &&
      projectOntoSegment(placed.from, placed.to, point).distance <= 1,
  );

/** What guards a runway reaches on behind it, where it concerns nobody who has left it behind. */
function withoutRunwaysBehind({ runways }: BuiltField, way: Way): GuidanceLeg[] {
  return way.legs.map((leg, index) => ({
    ...leg,
    runways: leg.runways.filter((key) => comesToRunway(runways, key, guardedWay(way, key, index))),
  }));
}

/** The stretch about a leg on which a runway is guarded. */
function guardedWay({ points, legs }: Way, key: string, index: number): GuidancePoint[] {
  const isFree = (leg: GuidanceLeg) => !leg.runways.includes(key);
  const start = legs.slice(0, index).findLastIndex(isFree) + 1;
  const end = legs.findIndex((leg, at) => at > index && isFree(leg));
  return points.slice(start, end < 0 ? undefined : end + 1);
}

function comesToRunway(
  runways: BuiltField['runways'],
  key: string,
  way: readonly GuidancePoint[],
): boolean {
  const frame = runwayFrame(runways, key.split('/')[0] ?? key);
  if (!frame || leadsOver(runways, key, way)) return true;
  const [start = 0, ...sides] = way.map((point) => runwayCoordinates(frame, point).right);
  const isNearerOrBeyond = (side: number) => start * side < start ** 2;
  return sides.some(isNearerOrBeyond);
}

const leadsOver = (
  runways: BuiltField['runways'],
  key: string,
  way: readonly GuidancePoint[],
): boolean =>
  way.some((to, index) => runwaysOnWay(runways, way[index - 1] ?? to, to).includes(key));

/** So near to its exit, a landing aircraft is down to taxi speed. */
const SLOW_M = 50;

/**
 * The runway from its threshold to the exit by which an arrival leaves it. If that still crosses
 * another one slowly, the last stretch is a leg of its own, which begins before the crossing.
 */
function rollOut(
  { nodes, runways }: BuiltField,
  nodeIds: readonly number[],
  { direction, runway }: RouteFacts,
): Way | null {
  const [exit, next = exit] = nodeIds.slice(0, 2).map((id) => nodes.get(id));
  const frame = runway === null ? null : runwayFrame(runways, runway);
  if (direction === 'departure' || !exit || !frame) return null;
  const { displaced, key, end, length, farEnd } = frame;
  const { along } = runwayCoordinates(frame, exit);
  if (!liesOnRunway(frame, exit) || along <= displaced) return null;
  const pointAt = (metres: number) => pointBetween(end, farEnd, metres / length);
  const leg = { name: key, isRunway: true, runways: [key] };
  // One that the way leads onto from the exit is told there.
  const toldLater = next ? runwaysOnWay(runways, exit, next) : [];
  const crossed = runwaysOnWay(runways, pointAt(along - SLOW_M), exit).filter(
    (one) => one === key || !toldLater.includes(one),
  );
  const isTold = crossed.length > 1 && along - 2 * SLOW_M > displaced;
  return {
    points: [pointAt(displaced), ...(isTold ? [pointAt(along - 2 * SLOW_M)] : [])],
    legs: [leg, ...(isTold ? [{ ...leg, runways: crossed }] : [])],
  };
}
