import type { TaxiEdge } from '@common/airports/airportData';
import type {
  GuidanceLeg,
  GuidancePoint,
  GuidanceRoute,
  StandLink,
  StandLinkPoint,
} from '@common/app/flightStrip';
import { edgeRunways } from './edgeRunways';
import { liesOnRunway, runwayCoordinates, runwayFrame, runwaysOnWay } from './runwayArea';
import type { TaxiField } from './taxiField';
import { angleBetween, flatBearing, pointBetween, projectOntoSegment } from './taxiGeometry';
import {
  findTaxiLink,
  placedLinks,
  type TaxiGraph,
  type TaxiGraphLink,
  type TaxiGraphNode,
} from './taxiGraph';

type RouteFacts = Omit<
  GuidanceRoute,
  'points' | 'legs' | 'runwaysAhead' | 'takeOff' | 'nodeIds' | 'standLink'
> & {
  standLink: StandLink;
};

/** Nodes nearer to the point before, in degrees either way, add none of their own. */
const SAME_POINT_DEG = 5e-7;

type BuiltField = TaxiGraph & Pick<TaxiField, 'runways'>;

/** A planned route as guidance follows it; null where it has no way to go. */
export function buildGuidanceRoute(
  field: BuiltField,
  nodeIds: readonly number[],
  facts: RouteFacts,
): GuidanceRoute | null {
  const { to } = facts.standLink;
  const landing = facts.standLink.from ? null : rollOut(field, nodeIds[0], facts);
  const from = facts.standLink.from ?? landing?.threshold;
  const points: GuidancePoint[] = from ? [place(from)] : [];
  const legs: GuidanceLeg[] = [];
  let previous: TaxiGraphNode | null = null;
  for (const nodeId of nodeIds) {
    const node = field.nodes.get(nodeId);
    if (!node) continue;
    const last = points.at(-1);
    if (!last || !isSamePoint(last, node)) {
      if (previous) legs.push(legBetween(field, previous, node, points.at(-2)));
      else if (landing) legs.push(landing.leg);
      else if (from) legs.push(legFrom(field, from, nodeId));
      points.push(place(node));
    }
    previous = node;
  }
  const end = points.at(-1);
  if (to && end && !isSamePoint(end, to)) {
    legs.push(standLeg(to.name));
    points.push(place(to));
  }
  const [first] = legs;
  if (!first) return null;
  return {
    ...facts,
    points,
    legs,
    runwaysAhead: first.runways.filter((key) => isYetToEnter(field, { points, legs }, key)),
    takeOff: takeOffLine(field, facts),
    nodeIds: [...nodeIds],
  };
}

/** Whether a route that begins in what guards a runway comes onto that runway before it leaves it. */
function isYetToEnter(
  { runways }: BuiltField,
  { points, legs }: Pick<GuidanceRoute, 'points' | 'legs'>,
  key: string,
): boolean {
  const frame = runwayFrame(runways, key.split('/')[0] ?? key);
  const guarded = legs.findIndex((leg) => !leg.runways.includes(key));
  const [start, ...onward] = guarded < 0 ? points : points.slice(0, guarded + 1);
  if (!frame || !start || liesOnRunway(frame, start)) return false;
  return onward.some((point) => liesOnRunway(frame, point));
}

function takeOffLine({ runways }: BuiltField, { direction, runway }: RouteFacts): GuidancePoint[] {
  const frame = direction === 'arrival' || runway === null ? null : runwayFrame(runways, runway);
  return frame ? [place(frame.end), place(frame.farEnd)] : [];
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
  const placed = placedLinks(field).find(
    ({ from, to, link }) =>
      to.id === nodeId &&
      link.edge.name === point.name &&
      projectOntoSegment(from, to, point).distance <= 1,
  );
  return placed ? legAlong(field, placed.link.edge, point, placed.to) : standLeg(point.name);
}

/** The runway from its threshold to the exit by which an arrival leaves it. */
function rollOut(
  { nodes, runways }: BuiltField,
  exitId: number | undefined,
  { direction, runway }: RouteFacts,
): { threshold: StandLinkPoint; leg: GuidanceLeg } | null {
  const exit = exitId === undefined ? undefined : nodes.get(exitId);
  const frame = runway === null ? null : runwayFrame(runways, runway);
  if (direction === 'departure' || !exit || !frame) return null;
  const { displaced, key, end, length, farEnd } = frame;
  if (!liesOnRunway(frame, exit) || runwayCoordinates(frame, exit).along <= displaced) return null;
  return {
    threshold: { ...pointBetween(end, farEnd, displaced / length), name: key },
    leg: { name: key, isRunway: true, runways: [key] },
  };
}
