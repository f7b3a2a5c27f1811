import { createMinHeap } from '@common/collections/minHeap';
import { greatCircleNm, pathLengthNm } from '@common/geo/greatCircle';
import { type ChosenTrack, positionOf, type RouteGraph, type RouteNode } from './routeGraph';

export interface RouteStep {
  node: RouteNode;
  /** The airway or ocean track that leads here; null after a direct leg. */
  arrivedBy: string | null;
}

export interface RoutePath {
  /** From the first node after the start to the goal. */
  chain: RouteStep[];
  distanceNm: number;
}

const TERMINAL_FACTOR = 1.25;
/** Nautical miles that a change of airway has to save. */
const AIRWAY_CHANGE_COST = 15;

interface Arrival extends RouteStep {
  from: RouteNode;
  cost: number;
}

/** Finds a cheap way, led toward the goal by the distance that is left (A*). */
export function findRoutePath(
  graph: RouteGraph,
  start: RouteNode,
  goal: RouteNode,
): RoutePath | null {
  const goalPosition = positionOf(graph, goal);
  const open = createMinHeap<RouteNode>();
  const closed = new Set<RouteNode>();
  const arrivals = new Map<RouteNode, Arrival>();
  open.push(start, 0);

  for (let node = open.pop(); node !== null && node !== goal; node = open.pop()) {
    if (closed.has(node)) continue;
    closed.add(node);
    const arrival = arrivals.get(node);
    for (const { to, weight, airway } of graph.edges.get(node) ?? []) {
      if (closed.has(to)) continue;
      const changeCost = arrival && arrival.arrivedBy !== airway ? AIRWAY_CHANGE_COST : 0;
      const factor = graph.terminal.has(to) ? TERMINAL_FACTOR : 1;
      const cost = (arrival?.cost ?? 0) + weight * factor + changeCost;
      if (cost >= (arrivals.get(to)?.cost ?? Number.POSITIVE_INFINITY)) continue;
      arrivals.set(to, { node: to, arrivedBy: airway, from: node, cost });
      open.push(to, cost + greatCircleNm(positionOf(graph, to), goalPosition));
    }
  }
  if (!arrivals.has(goal)) return null;

  const chain: Arrival[] = [];
  for (let step = arrivals.get(goal); step; step = arrivals.get(step.from)) chain.unshift(step);
  const nodes = [start, ...chain.map(({ node }) => node)];
  return { chain, distanceNm: pathLengthNm(nodes.map((node) => positionOf(graph, node))) };
}

/** The same by way of an ocean track, which is flown from its first point to its last. */
export function findRouteViaTrack(
  graph: RouteGraph,
  start: RouteNode,
  goal: RouteNode,
  { name, entry, exit, distanceNm }: ChosenTrack,
): RoutePath | null {
  const toEntry = findRoutePath(graph, start, entry);
  const fromExit = toEntry && findRoutePath(graph, exit, goal);
  if (!fromExit) return null;
  return {
    chain: [...toEntry.chain, { node: exit, arrivedBy: name }, ...fromExit.chain],
    distanceNm: toEntry.distanceNm + distanceNm + fromExit.distanceNm,
  };
}
