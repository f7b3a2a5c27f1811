import { cross, dot, unitVector, type Vector } from '@common/geo/greatCircle';
import { isCoordinateFix } from './coordinateFix';
import { createNodeGrid, type GridNode } from './nodeGrid';
import { type RouteEnds, SAME_FIX_NM } from './procedureJoins';
import { penaltyOfLeg } from './restrictedAirspace';
import type { VisitEdge } from './routeEdges';
import { isWithin, nmBetween, positionOf, type RouteGraph, type RouteNode } from './routeGraph';

/** Tells which direct legs lead from a node toward a goal. */
export type VisitDirectLegs = (from: RouteNode, goal: RouteNode, visitEdge: VisitEdge) => void;

const DIRECT_FACTOR = 1.35;
/** For a flight without any fix on its way. */
const NO_FIX_FACTOR = 2;
/** From hard left to hard right of the goal; in each, the route can go on to the nearest fix. */
const DIRECTIONS = 9;
/** How far around that fix is looked for, in degrees: farther only while a direction has none. */
const REACHES_DEG = [1, 3, 9, 180];

/**
 * Where no airway helps, a route goes on to a fix ahead of it: over land by a short leg, at a coast
 * by one across the ocean. They are worked out only for the nodes that a search comes to.
 */
export function createDirectLegs(
  graph: RouteGraph,
  { start, end, exits, entries }: RouteEnds,
): VisitDirectLegs {
  const fixes = new Set([...graph.enroute, ...graph.edges.joined]);
  for (const [node, ident] of graph.idents.entries()) {
    if (isCoordinateFix(ident)) fixes.add(node);
  }
  for (const node of [start, ...exits.keys()]) fixes.delete(node);
  // An airport without procedures needs no fix off the way to it. One at the goal itself is named.
  const goalPlace = positionOf(graph, end);
  const isNamed = [...fixes].some((node) =>
    isWithin(SAME_FIX_NM, positionOf(graph, node), goalPlace),
  );
  if (entries.size === 0 && !isNamed) fixes.add(end);
  const visitAround = createNodeGrid(graph, fixes);

  return (from, goal, visitEdge) => {
    const here = positionOf(graph, from);
    const flyDirect = (to: RouteNode, factor: number) => {
      const penalty = penaltyOfLeg(here, positionOf(graph, to), graph.avoid);
      visitEdge(to, nmBetween(graph, from, to) * factor * penalty, null);
    };
    if (from === start) {
      if (goal === end) flyDirect(end, NO_FIX_FACTOR);
      return;
    }
    const nearest = new Map<number, GridNode>();
    const offer = nearestByDirection(
      unitVector(here),
      unitVector(positionOf(graph, goal)),
      nearest,
    );
    for (const reachDeg of REACHES_DEG) {
      if (nearest.size < DIRECTIONS) visitAround(here, reachDeg, offer);
    }
    for (const { node } of nearest.values()) flyDirect(node, DIRECT_FACTOR);
  };
}

/** The cosine of half a mile: a beacon and a fix at one place lead nowhere from each other. */
const SAME_PLACE = 1 - 1e-8;

/** Keeps the nearest of the nodes that are offered for each direction, as seen toward the goal. */
function nearestByDirection(here: Vector, goal: Vector, nearest: Map<number, GridNode>) {
  const left = cross(here, goal);
  const ahead = cross(left, here);
  return (offered: GridNode): void => {
    const along = dot(offered.place, ahead);
    // Of two places on a sphere, the one with the larger product is the nearer one.
    const closeness = dot(offered.place, here);
    if (along <= 0 || closeness > SAME_PLACE) return;
    const turn = Math.atan2(dot(offered.place, left), along) / Math.PI + 0.5;
    const direction = Math.floor(turn * DIRECTIONS);
    const known = nearest.get(direction);
    if (!known || closeness > dot(known.place, here)) nearest.set(direction, offered);
  };
}
