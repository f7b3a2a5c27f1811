import { createMinHeap } from '@common/collections/minHeap';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { VisitDirectLegs } from './directLegs';
import type { VisitEdge } from './routeEdges';
import { type ChosenTrack, positionOf, type RouteGraph, type RouteNode } from './routeGraph';
import { turnDeg } from './routeTurns';

export interface RouteStep {
  node: RouteNode;
  /** The airway or ocean track that leads here; null after a direct leg. */
  arrivedBy: string | null;
}

const TERMINAL_FACTOR = 1.25;
/** Nautical miles that a change of airway has to save. */
const AIRWAY_CHANGE_COST = 15;
/** Airways that meet at a corner are left for others, or for direct legs, that lead straight on. */
const SHARP_TURN_COST = 30;
const SHARP_TURN_DEG = 70;

/**
 * Finds a cheap way, led toward the goal by the distance that is left (A*). Answers the nodes after
 * the start, up to the goal.
 */
export function findRoutePath(
  graph: RouteGraph,
  start: RouteNode,
  goal: RouteNode,
  visitDirectLegs?: VisitDirectLegs,
): RouteStep[] | null {
  const goalPosition = positionOf(graph, goal);
  const nodeCount = graph.positions.length;
  const open = createMinHeap<RouteNode>();
  const closed = new Uint8Array(nodeCount);
  // By node: what the cheapest way there costs, and where it comes from.
  const costs = new Float64Array(nodeCount).fill(Number.POSITIVE_INFINITY);
  const cameFrom = new Int32Array(nodeCount);
  const arrivedBy = new Map<RouteNode, string | null>();
  open.push(start, 0);

  for (let node = open.pop(); node !== null && node !== goal; node = open.pop()) {
    if (closed[node]) continue;
    closed[node] = 1;
    const here = node;
    const isStart = !arrivedBy.has(here);
    const costHere = isStart ? 0 : (costs[here] ?? 0);
    const airwayHere = arrivedBy.get(here);
    const position = positionOf(graph, here);
    const before = positionOf(graph, isStart ? here : (cameFrom[here] ?? here));
    const visitEdge: VisitEdge = (to, weight, airway) => {
      if (closed[to]) return;
      const changeCost = !isStart && airwayHere !== airway ? AIRWAY_CHANGE_COST : 0;
      const factor = graph.terminal.has(to) ? TERMINAL_FACTOR : 1;
      const costOfWay = costHere + weight * factor + changeCost;
      if (costOfWay >= (costs[to] ?? 0)) return;
      const isSharp =
        !graph.procedureEnds.has(here) &&
        turnDeg(before, position, positionOf(graph, to)) > SHARP_TURN_DEG;
      const cost = costOfWay + (isSharp ? SHARP_TURN_COST : 0);
      if (cost >= (costs[to] ?? 0)) return;
      costs[to] = cost;
      cameFrom[to] = here;
      arrivedBy.set(to, airway);
      open.push(to, cost + greatCircleNm(positionOf(graph, to), goalPosition));
    };
    graph.edges.visit(here, visitEdge);
    visitDirectLegs?.(here, goal, visitEdge);
  }
  if (!arrivedBy.has(goal)) return null;

  const chain: RouteStep[] = [];
  for (let node = goal; arrivedBy.has(node); node = cameFrom[node] ?? start) {
    chain.push({ node, arrivedBy: arrivedBy.get(node) ?? null });
  }
  return chain.reverse();
}

/** The same by way of an ocean track, which is flown from its first point to its last. */
export function findRouteViaTrack(
  graph: RouteGraph,
  { start, end }: { start: RouteNode; end: RouteNode },
  { name, entry, exit }: ChosenTrack,
  visitDirectLegs?: VisitDirectLegs,
): RouteStep[] | null {
  const toEntry = findRoutePath(graph, start, entry, visitDirectLegs);
  const fromExit = toEntry && findRoutePath(graph, exit, end, visitDirectLegs);
  return fromExit && [...toEntry, { node: exit, arrivedBy: name }, ...fromExit];
}
