import type { Position } from '@common/geo/position';
import { cellsWithin, createNodeGrid, type Neighbour } from './nodeGrid';
import { penaltyOfLeg } from './restrictedAirspace';
import { addEdge, positionOf, type RouteGraph, type RouteNode } from './routeGraph';

const NEIGHBOURS = { count: 6, minNm: 0, maxNm: 100 };
const DIRECT_FACTOR = 1.35;
const LONG_LINKS = { count: 8, minNm: 100, maxNm: 700 };
const LONG_LINK_FACTOR = 1.5;

/** Fixes at whole coordinates, such as 5020N and 50N20. */
const COORDINATE_FIX = /^(?:\d{4}[NSEW]|\d\d[NSEW]\d\d)$/;

/**
 * Joins each fix to those around it. Over the oceans, where fixes are few, coordinate fixes take
 * part too, and lonely fixes are joined to others far away.
 */
export function addDirectLegs(graph: RouteGraph, isOceanic: boolean): void {
  const nodes = new Set([...graph.enroute, ...graph.edges.joined]);
  if (isOceanic) {
    for (const [node, ident] of graph.idents.entries()) {
      if (COORDINATE_FIX.test(ident)) nodes.add(node);
    }
  }
  const findNearest = createNodeGrid(graph, nodes);
  const lonely: RouteNode[] = [];
  for (const node of nodes) {
    const neighbours = findNearest(node, cellsAround(positionOf(graph, node)), NEIGHBOURS);
    for (const neighbour of neighbours) addLeg(graph, node, neighbour, DIRECT_FACTOR);
    if (neighbours.length < NEIGHBOURS.count) lonely.push(node);
  }
  if (!isOceanic) return;
  for (const node of lonely) {
    const cells = cellsWithin(positionOf(graph, node), LONG_LINKS.maxNm);
    for (const neighbour of findNearest(node, cells, LONG_LINKS)) {
      addLeg(graph, node, neighbour, LONG_LINK_FACTOR);
      addLeg(graph, neighbour.node, { ...neighbour, node }, LONG_LINK_FACTOR);
    }
  }
}

/** Two degrees to each side, but not across the date line. */
function cellsAround({ latitude, longitude }: Position) {
  const south = Math.floor(latitude) - 2;
  const west = Math.floor(longitude) - 2;
  return {
    south,
    north: south + 4,
    west: Math.max(-180, west),
    east: Math.min(179, west + 4),
  };
}

function addLeg(
  graph: RouteGraph,
  from: RouteNode,
  { node: to, distanceNm }: Neighbour,
  factor: number,
): void {
  const penalty = penaltyOfLeg(positionOf(graph, from), positionOf(graph, to), graph.avoid);
  addEdge(graph, from, { to, weight: distanceNm * factor * penalty, airway: null });
}
