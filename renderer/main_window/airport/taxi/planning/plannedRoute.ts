/*
 * Turns the planner's state into the points of one line, from waypoints or from network nodes, and
 * marks where that line starts and ends.
 */
import type { GuidancePoint } from '@common/app/flightStrip';
import type { TaxiGraph } from '../taxiGraph';
import type { RouteEndpoint } from '../taxiRouteLayer';
import { isFreehand, type TaxiRouteFields } from '../useTaxiRouteStore';

/** The line of the route that is being planned. */
export function taxiRoutePoints(route: TaxiRouteFields): readonly GuidancePoint[] {
  const { waypoints, graph, networkNodeIds, standLink } = route;
  const { from, to } = standLink;
  if (isFreehand(route)) return waypoints;
  const nodes = graph ? nodePoints(graph, networkNodeIds) : [];
  // Without a node there is no line, even if the stand link has points.
  return nodes.length > 0 ? [from, ...nodes, to].filter((point) => point !== null) : [];
}

/**
 * An id that the graph doesn't know is left out, so there may be fewer points than ids.
 */
export const nodePoints = (graph: TaxiGraph, nodeIds: readonly number[]): GuidancePoint[] =>
  nodeIds.flatMap((nodeId) => graph.nodes.get(nodeId) ?? []);

export function routeEndpoints(points: readonly GuidancePoint[]): RouteEndpoint[] {
  // A single point is a start without an end.
  const [first, last] = [points[0], points.length > 1 ? points.at(-1) : undefined];
  return [
    ...(first ? [{ ...first, kind: 'start' as const }] : []),
    ...(last ? [{ ...last, kind: 'end' as const }] : []),
  ];
}
