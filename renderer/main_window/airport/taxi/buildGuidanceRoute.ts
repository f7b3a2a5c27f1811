import type { TaxiEdge } from '@common/airports/airportData';
import type {
  GuidanceLeg,
  GuidancePoint,
  GuidanceRoute,
  StandLink,
  StandLinkPoint,
} from '@common/app/flightStrip';
import { edgeRunways } from './edgeRunways';
import { angleBetween, pointBetween, projectOntoSegment } from './taxiGeometry';
import {
  findTaxiLink,
  type PlacedLink,
  placedLinks,
  type TaxiGraph,
  type TaxiGraphNode,
} from './taxiGraph';

type RouteFacts = Omit<GuidanceRoute, 'points' | 'legs' | 'nodeIds' | 'standLink'> & {
  standLink: StandLink;
};

/** Nodes nearer to the point before, in degrees either way, add none of their own. */
const SAME_POINT_DEG = 5e-7;

/** From there on an aircraft that has landed is told of its exit. */
const ROLL_OUT_M = 100;

/** A planned route as guidance follows it; null where it has no way to go. */
export function buildGuidanceRoute(
  graph: TaxiGraph,
  nodeIds: readonly number[],
  facts: RouteFacts,
): GuidanceRoute | null {
  const { to } = facts.standLink;
  const from = facts.standLink.from ?? rollOut(graph, nodeIds[0], facts);
  const points: GuidancePoint[] = from ? [place(from)] : [];
  const legs: GuidanceLeg[] = [];
  let previous: TaxiGraphNode | null = null;
  for (const nodeId of nodeIds) {
    const node = graph.nodes.get(nodeId);
    if (!node) continue;
    const last = points.at(-1);
    if (!last || !isSamePoint(last, node)) {
      if (previous) legs.push(legBetween(graph, previous.id, nodeId));
      else if (from) legs.push(legFrom(graph, from, nodeId));
      points.push(place(node));
    }
    previous = node;
  }
  const end = points.at(-1);
  if (to && end && !isSamePoint(end, to)) {
    legs.push(standLeg(to.name));
    points.push(place(to));
  }
  return points.length < 2 ? null : { ...facts, points, legs, nodeIds: [...nodeIds] };
}

const place = ({ latitude, longitude }: GuidancePoint): GuidancePoint => ({ latitude, longitude });

export const isSamePoint = (one: GuidancePoint, other: GuidancePoint): boolean =>
  Math.abs(one.latitude - other.latitude) < SAME_POINT_DEG &&
  Math.abs(one.longitude - other.longitude) < SAME_POINT_DEG;

const standLeg = (name: string): GuidanceLeg => ({ name, isRunway: false, runways: [] });

function legBetween(graph: TaxiGraph, from: number, to: number): GuidanceLeg {
  const edge = findTaxiLink(graph, from, to)?.edge;
  return edge ? legAlong(edge) : standLeg('');
}

const legAlong = (edge: TaxiEdge): GuidanceLeg => ({
  name: edge.name,
  isRunway: edge.widthClass === 'runway',
  runways: [...edgeRunways(edge)],
});

/** An aircraft may begin its way on a runway, which it doesn't come to then. */
function legFrom(graph: TaxiGraph, point: StandLinkPoint, nodeId: number): GuidanceLeg {
  const placed = placedLinks(graph).find(
    ({ from, to, link }) =>
      to.id === nodeId &&
      link.edge.name === point.name &&
      projectOntoSegment(from, to, point).distance <= 1,
  );
  return placed ? legAlong(placed.link.edge) : standLeg(point.name);
}

/** The last stretch of the runway before the exit by which an arrival leaves it. */
function rollOut(
  graph: TaxiGraph,
  exitId: number | undefined,
  { direction, runway }: RouteFacts,
): StandLinkPoint | null {
  const landingHeading = 10 * Number.parseInt(runway ?? '', 10);
  if (direction !== 'arrival' || !landingHeading) return null;
  const turnFrom = ({ link }: PlacedLink) =>
    link.bearing === null ? 180 : angleBetween(link.bearing, landingHeading);
  // Where runways cross, several lead there.
  const [placed] = placedLinks(graph)
    .filter(({ to, link }) => to.id === exitId && link.edge.widthClass === 'runway')
    .sort((one, other) => turnFrom(one) - turnFrom(other));
  if (!placed || turnFrom(placed) >= 90) return null;
  const { from, to, link } = placed;
  const share = Math.min(1, ROLL_OUT_M / link.distance);
  return { ...pointBetween(to, from, share), name: link.edge.name };
}
