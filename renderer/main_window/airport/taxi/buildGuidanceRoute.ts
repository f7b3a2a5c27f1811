import type { GuidanceLeg, GuidancePoint, GuidanceRoute, StandLink } from '@common/app/flightStrip';
import { edgeRunways } from './edgeRunways';
import { findTaxiLink, type TaxiGraph, type TaxiGraphNode } from './taxiGraph';

type RouteFacts = Omit<GuidanceRoute, 'points' | 'legs' | 'nodeIds' | 'standLink'> & {
  standLink: StandLink;
};

/** Nodes nearer to the point before, in degrees either way, add none of their own. */
const SAME_POINT_DEG = 5e-7;

/** A planned route as guidance follows it; null where it has no way to go. */
export function buildGuidanceRoute(
  graph: TaxiGraph,
  nodeIds: readonly number[],
  facts: RouteFacts,
): GuidanceRoute | null {
  const { from, to } = facts.standLink;
  const points: GuidancePoint[] = from ? [place(from)] : [];
  const legs: GuidanceLeg[] = [];
  let previous: TaxiGraphNode | null = null;
  for (const nodeId of nodeIds) {
    const node = graph.nodes.get(nodeId);
    if (!node) continue;
    const last = points.at(-1);
    if (!last || !isSamePoint(last, node)) {
      if (previous) legs.push(legBetween(graph, previous.id, nodeId));
      else if (from) legs.push(standLeg(from.name));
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
  if (!edge) return standLeg('');
  return {
    name: edge.name,
    isRunway: edge.widthClass === 'runway',
    runways: [...edgeRunways(edge)],
  };
}
