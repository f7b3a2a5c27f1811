import { cross, degToRad, dot, unitVector } from '@common/geo/greatCircle';
import { isCoordinateFix } from './coordinateFix';
import { createNodeGrid, type GridNode } from './nodeGrid';
import { PROCEDURE_WORTH_NM, type RouteEnds, SAME_FIX_NM } from './procedureJoins';
import { penaltyOfLeg } from './restrictedAirspace';
import type { VisitEdge } from './routeEdges';
import { isWithin, nmBetween, positionOf, type RouteGraph, type RouteNode } from './routeGraph';

/** Tells which direct legs lead from a node toward a goal. */
export type VisitDirectLegs = (from: RouteNode, goal: RouteNode, visitEdge: VisitEdge) => void;

/**
 * Where no airway helps, a route goes on to a fix ahead of it: over land by a short leg, at a coast
 * by one across the ocean. Each counts as longer than it is by a factor, which passes can choose.
 */
export function createDirectLegs(graph: RouteGraph, { start, end, exits, entries }: RouteEnds) {
  const fixes = new Set([...graph.enroute, ...graph.edges.joined]);
  for (const [node, ident] of graph.idents.entries()) {
    if (isCoordinateFix(ident)) fixes.add(node);
  }
  for (const node of [start, ...exits.keys()]) fixes.delete(node);
  /** Where a chosen SID ends or a STAR begins, the route names the fix. */
  const fixAt = (place: RouteNode) =>
    [...fixes].find((node) =>
      isWithin(SAME_FIX_NM, positionOf(graph, node), positionOf(graph, place)),
    );
  const firstFix = fixAt(start);
  const lastFix = fixAt(end);
  // An airport needs no fix off the way to it.
  if (lastFix === undefined) fixes.add(end);
  const findAhead = createAheadFinder(graph, fixes);
  const arrivalRadiusNm = Math.min(ARRIVAL_RADIUS_NM, nmBetween(graph, start, end) / 2);
  // A flight can do without the procedures on offer, but not to save a few miles.
  const withoutSidNm = exits.size > 0 ? PROCEDURE_WORTH_NM : 0;
  const withoutStarNm = entries.size > 0 ? PROCEDURE_WORTH_NM : 0;

  return (factor: number): VisitDirectLegs =>
    (from, goal, visitEdge) => {
      // From there, a STAR is flown.
      if (entries.has(from)) return;
      const here = positionOf(graph, from);
      const flyDirect = (to: RouteNode, toFactor: number) => {
        const penalty = penaltyOfLeg(here, positionOf(graph, to), graph.avoid);
        const extraNm = (from === start ? withoutSidNm : 0) + (to === end ? withoutStarNm : 0);
        visitEdge(to, nmBetween(graph, from, to) * toFactor * penalty + extraNm, null);
      };
      // Airways may join the beacon of an airport only at other levels.
      if (from === lastFix) flyDirect(end, factor);
      const isNamed = from === start && firstFix !== undefined;
      const nodes = isNamed ? [firstFix] : findAhead(from, goal);
      for (const node of nodes) flyDirect(node, factor);
      const leftNm = nmBetween(graph, from, end);
      if (goal === end && leftNm <= arrivalRadiusNm) {
        for (const [entry, { lengthNm = nmBetween(graph, entry, end) }] of entries) {
          const byStarNm = nmBetween(graph, from, entry) + lengthNm;
          if (byStarNm <= leftNm + PROCEDURE_WORTH_NM) flyDirect(entry, factor);
        }
      }
      // A flight without any fix on its way has to be worth it twice.
      if (from === start && goal === end) flyDirect(end, factor * factor);
    };
}

/**
 * So near to the airport, and on the second half of the way, a route can go on to those of its STARs
 * that don't lead far round, past all nearer fixes.
 */
const ARRIVAL_RADIUS_NM = 300;

/** From left to right of the goal; in each, the route can go on to the nearest fix. */
const DIRECTIONS = 7;
const WIDEST_TURN = degToRad(70);
/** How far around that fix is looked for, in degrees: farther only while a direction has none. */
const REACHES_DEG = [1, 3, 9, 27, 180];
/** The cosine of half a mile: a beacon and a fix at one place lead nowhere from each other. */
const SAME_PLACE = 1 - 1e-8;

/** Finds the nearest fix in each direction, as seen toward a goal: once for all passes. */
function createAheadFinder(graph: RouteGraph, fixes: Iterable<RouteNode>) {
  const visitAround = createNodeGrid(graph, fixes);
  const found = new Map<RouteNode, Map<RouteNode, RouteNode[]>>();

  function findAhead(from: RouteNode, goal: RouteNode): RouteNode[] {
    const position = positionOf(graph, from);
    const here = unitVector(position);
    const left = cross(here, unitVector(positionOf(graph, goal)));
    const ahead = cross(left, here);
    const nearest = new Map<number, GridNode>();
    const offer = (offered: GridNode): void => {
      const along = dot(offered.place, ahead);
      // Of two places on a sphere, the one with the larger product is the nearer one.
      const closeness = dot(offered.place, here);
      if (along <= 0 || closeness > SAME_PLACE) return;
      const turn = Math.atan2(dot(offered.place, left), along) / WIDEST_TURN;
      if (Math.abs(turn) >= 1) return;
      const direction = Math.floor(((turn + 1) / 2) * DIRECTIONS);
      const known = nearest.get(direction);
      if (!known || closeness > dot(known.place, here)) nearest.set(direction, offered);
    };
    for (const reachDeg of REACHES_DEG) {
      if (nearest.size < DIRECTIONS) visitAround(position, reachDeg, offer);
    }
    return Array.from(nearest.values(), ({ node }) => node);
  }

  return (from: RouteNode, goal: RouteNode): readonly RouteNode[] => {
    const towardGoal = found.get(goal) ?? new Map<RouteNode, RouteNode[]>();
    found.set(goal, towardGoal);
    const nodes = towardGoal.get(from) ?? findAhead(from, goal);
    towardGoal.set(from, nodes);
    return nodes;
  };
}
