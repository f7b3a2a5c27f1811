import type { GuidancePoint } from '@common/app/flightStrip';
import { joinStand } from '../joinStand';
import { routeThroughNodes } from '../routeThroughNodes';
import type { TaxiGraph } from '../taxiGraph';
import { nearestTaxiEdgePoint, type TaxiEdgePoint } from '../taxiLookups';
import { movedStandLink, type TaxiRouteFields } from '../useTaxiRouteStore';
import { nodePoints } from './plannedRoute';

/** What the pilot has taken hold of: an anchor, or the line after one. */
export interface RouteGrip {
  kind: 'anchor' | 'line';
  /** The anchor's. */
  index: number;
}

export interface DragPreview {
  points: readonly GuidancePoint[];
  /** The route can't be led this way. */
  isBlocked: boolean;
}

/** How much farther than the nearest taxiway one beside the route may be to be preferred. */
const OWN_WAY_PREFERENCE_M = 15;

/** The taxiway that a dragged part of the route goes to. The ends keep to the route if they can. */
export function routeSnapCandidate(
  graph: TaxiGraph,
  { longitude, latitude }: GuidancePoint,
  grip: RouteGrip,
  route: TaxiRouteFields,
): TaxiEdgePoint | null {
  const nearest = nearestTaxiEdgePoint(graph, longitude, latitude);
  const isEnd = grip.index === 0 || grip.index === route.clickedNodeIds.length - 1;
  if (!nearest || grip.kind === 'line' || !isEnd) return nearest;
  const beside = new Set(
    route.networkNodeIds.flatMap((nodeId) => [
      nodeId,
      ...(graph.adjacency.get(nodeId) ?? []).map(({ toNodeId }) => toNodeId),
    ]),
  );
  const own = nearestTaxiEdgePoint(graph, longitude, latitude, (nodeId) => beside.has(nodeId));
  return own && own.distance <= nearest.distance + OWN_WAY_PREFERENCE_M ? own : nearest;
}

/** The route as it would be if the pilot let go at a node. */
export function previewDrag(
  graph: TaxiGraph,
  route: TaxiRouteFields,
  { kind, index }: RouteGrip,
  nodeId: number,
): DragPreview {
  const { clickedNodeIds, sizeCode } = route;
  const anchorIds =
    kind === 'anchor'
      ? clickedNodeIds.with(index, nodeId)
      : clickedNodeIds.toSpliced(index + 1, 0, nodeId);
  const { nodeIds, complete, doublesBack } = routeThroughNodes(anchorIds, graph, sizeCode);
  const mayDoubleBack = () => routeThroughNodes(clickedNodeIds, graph, sizeCode).doublesBack;
  const standLink =
    kind === 'anchor'
      ? movedStandLink(route.standLink, { graph, clickedNodeIds, index, nodeId })
      : route.standLink;
  const path = joinStand(graph, { anchorIds, nodeIds }, standLink);
  return {
    points: [standLink.from, ...nodePoints(graph, path.nodeIds), standLink.to].filter(
      (point) => point !== null,
    ),
    isBlocked: !complete || (doublesBack && !mayDoubleBack()),
  };
}
