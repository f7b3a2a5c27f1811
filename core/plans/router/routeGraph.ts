import { greatCircleNm } from '@common/geo/greatCircle';
import { NM_PER_DEGREE } from '@common/geo/lengths';
import type { Position } from '@common/geo/position';
import type { AirspacePenalty } from './restrictedAirspace';
import type { RouteEdges } from './routeEdges';

/** A place that a route can pass: its number in `positions` and `idents`. */
export type RouteNode = number;

interface RouteEdge {
  to: RouteNode;
  /** Nautical miles times what makes the way better or worse than others. */
  weight: number;
  /** Airway or ocean track; null when flown direct. */
  airway: string | null;
}

export interface ChosenTrack {
  name: string;
  entry: RouteNode;
  exit: RouteNode;
}

/** The fixes between two places and the ways from each to the next. */
export interface RouteGraph {
  idents: string[];
  positions: Position[];
  edges: RouteEdges;
  /** The fixes of the airways. */
  enroute: Set<RouteNode>;
  /** The fixes around the airports, which departures and arrivals need for themselves. */
  terminal: Set<RouteNode>;
  /** Where SIDs end and STARs begin. How sharp a turn is there, only those know. */
  procedureEnds: Set<RouteNode>;
  /** What direct legs stay clear of. */
  avoid: AirspacePenalty[];
  /** By the names of the ocean tracks, which bend on their way. */
  trackLengthsNm: Map<string, number>;
  /** Set when the route has to follow an ocean track. */
  chosenTrack: ChosenTrack | null;
}

export function addNode(
  graph: RouteGraph,
  ident: string,
  { latitude, longitude }: Position,
): RouteNode {
  graph.idents.push(ident);
  // A record of its own: the fields of a query's row take many times as long to read.
  return graph.positions.push({ latitude, longitude }) - 1;
}

export function addEdge(
  { edges }: RouteGraph,
  from: RouteNode,
  { to, weight, airway }: RouteEdge,
): void {
  edges.add(from, to, weight, airway);
}

export function positionOf({ positions }: RouteGraph, node: RouteNode): Position {
  const position = positions[node];
  if (!position) throw new RangeError(`The route graph has no node ${node}`);
  return position;
}

/** Looks at the latitudes first, which rules most places out at little cost. */
export const isWithin = (radiusNm: number, a: Position, b: Position): boolean =>
  Math.abs(a.latitude - b.latitude) * NM_PER_DEGREE <= radiusNm && greatCircleNm(a, b) <= radiusNm;

export const nmBetween = (graph: RouteGraph, a: RouteNode, b: RouteNode): number =>
  greatCircleNm(positionOf(graph, a), positionOf(graph, b));
