import type { StandCode } from '@common/airports/airport';
import { createMinHeap } from '@common/collections/minHeap';
import { edgeRunways } from './edgeRunways';
import { angleBetween } from './taxiGeometry';
import type { TaxiGraph, TaxiGraphLink } from './taxiGraph';

/** What a search may do. Costs are metres of taxiing, and what is as bad as so many metres. */
export interface TaxiSearchTier {
  allowRunway: boolean;
  /** The sharpest turn at a node, in degrees. */
  maxTurn: number;
  /** One-way edges may be taken against their direction. */
  ignoreOneway?: boolean;
  /** What a path of this tier has to be better by than one of a stricter tier. */
  penalty: number;
}

/** From the rules that taxiing keeps to, to what still leads somewhere on a poorly drawn airport. */
export const taxiSearchTiers: readonly TaxiSearchTier[] = [
  { allowRunway: false, maxTurn: 120, penalty: 0 },
  { allowRunway: false, maxTurn: 150, penalty: 500 },
  { allowRunway: true, maxTurn: 150, penalty: 1500 },
  { allowRunway: true, maxTurn: 180, penalty: 3000 },
  { allowRunway: true, maxTurn: 180, ignoreOneway: true, penalty: 5000 },
];

/** The cost of a turn by 90°. */
const taxiTurnPenaltyWeight = 20;
/** Shorter stretches of a runway are crossings. */
const taxiRunwayEdgeMinLength = 100;
const taxiRunwayCostFactor = 3;
const RUNWAY_ENTRY_COST = 300;

export interface TaxiSearchStart {
  nodeId: number;
  /** What it took to get there. */
  cost: number;
  /** The heading on arrival, null when any will do, */
  bearing: number | null;
  /** and the node before. */
  prevNodeId: number | null;
}

export type TaxiStepCost = (arrivedBy: TaxiGraphLink | null, next: TaxiGraphLink) => number;

export interface TaxiSearchProblem {
  starts: readonly TaxiSearchStart[];
  /** What it costs to end at a node; null where the path may not end. */
  goal: (nodeId: number, bearing: number | null, maxTurn: number) => number | null;
  stepCost?: TaxiStepCost;
  blocked?: (nodeId: number, next: TaxiGraphLink) => boolean;
  /** The aircraft's. */
  sizeCode?: StandCode | null;
}

/** A node as reached from one neighbour: turns depend on where the aircraft comes from. */
interface TaxiState {
  nodeId: number;
  cost: number;
  bearing: number | null;
  arrivedBy: TaxiGraphLink | null;
  before: TaxiState | null;
}

/** The cheapest path by the rules of one tier. */
export function searchTaxiPath(
  graph: TaxiGraph,
  { starts, goal, stepCost, blocked }: TaxiSearchProblem,
  tier: TaxiSearchTier,
): { nodeIds: number[]; cost: number } | null {
  const best = new Map<string, TaxiState>();
  const open = createMinHeap<{ state: TaxiState; key: string; totalCost?: number }>();
  const offer = (prevNodeId: number | null, state: TaxiState) => {
    const key = `${prevNodeId ?? ''}>${state.nodeId}`;
    const known = best.get(key);
    if (known && known.cost <= state.cost) return;
    best.set(key, state);
    open.push({ state, key }, state.cost);
  };

  for (const { prevNodeId, ...start } of starts) {
    offer(prevNodeId, { ...start, arrivedBy: null, before: null });
  }
  for (let next = open.pop(); next; next = open.pop()) {
    const { state, key, totalCost } = next;
    if (totalCost !== undefined) return { nodeIds: nodeIdsTo(state), cost: totalCost };
    if (best.get(key) !== state) continue;

    const { nodeId, bearing, arrivedBy } = state;
    const endCost = goal(nodeId, bearing, tier.maxTurn);
    if (endCost !== null) {
      open.push({ state, key, totalCost: state.cost + endCost }, state.cost + endCost);
    }
    for (const link of linksFrom(graph, nodeId, tier)) {
      const cost = linkCost(link, bearing, tier);
      if (cost === null || blocked?.(nodeId, link)) continue;
      offer(nodeId, {
        nodeId: link.toNodeId,
        cost: state.cost + cost + (stepCost?.(arrivedBy, link) ?? 0),
        bearing: link.bearing ?? bearing,
        arrivedBy: link,
        before: state,
      });
    }
  }
  return null;
}

function linksFrom(graph: TaxiGraph, nodeId: number, { ignoreOneway }: TaxiSearchTier) {
  const links = graph.adjacency.get(nodeId) ?? [];
  return ignoreOneway ? [...links, ...(graph.againstOneway.get(nodeId) ?? [])] : links;
}

/** Null where the tier does not allow the runway or the turn. */
function linkCost(
  { edge, distance, bearing }: TaxiGraphLink,
  heading: number | null,
  { allowRunway, maxTurn }: TaxiSearchTier,
): number | null {
  const isAlongRunway = edge.widthClass === 'runway' && distance > taxiRunwayEdgeMinLength;
  const turn = heading === null || bearing === null ? 0 : angleBetween(heading, bearing);
  if ((isAlongRunway && !allowRunway) || turn > maxTurn) return null;
  const taxiing = isAlongRunway ? distance * taxiRunwayCostFactor : distance;
  return taxiing + taxiTurnPenaltyWeight * (turn / 90) ** 2;
}

function nodeIdsTo(end: TaxiState): number[] {
  const nodeIds: number[] = [];
  for (let state: TaxiState | null = end; state; state = state.before) nodeIds.push(state.nodeId);
  return nodeIds.reverse();
}

/** The best path of all tiers. A looser tier is tried only while it could still win. */
function searchTaxiPathTiered(graph: TaxiGraph, problem: TaxiSearchProblem): number[] | null {
  let best: number[] | null = null;
  let leastCost = Number.POSITIVE_INFINITY;
  for (const tier of taxiSearchTiers) {
    if (tier.penalty >= leastCost) break;
    const path = searchTaxiPath(graph, problem, tier);
    if (!path || path.cost + tier.penalty >= leastCost) continue;
    best = path.nodeIds;
    leastCost = path.cost + tier.penalty;
  }
  return best;
}

/** Keeps to edges that are wide enough for the aircraft, unless there is no way then. */
export function searchTaxiPathBySize(
  graph: TaxiGraph,
  problem: TaxiSearchProblem,
): number[] | null {
  const { sizeCode, blocked } = problem;
  const wideEnough =
    sizeCode &&
    searchTaxiPathTiered(graph, {
      ...problem,
      blocked: (nodeId, link) => !linkFitsSize(link, sizeCode) || !!blocked?.(nodeId, link),
    });
  return wideEnough || searchTaxiPathTiered(graph, problem);
}

export function linkFitsSize({ edge }: TaxiGraphLink, sizeCode: StandCode): boolean {
  return edge.widthClass === 'runway' || edge.widthClass >= sizeCode;
}

/** Charges for each runway once, on entering it or the zone that protects it. */
export function runwayEntryCost(exemptKey: string | null = null): TaxiStepCost {
  return (arrivedBy, next) => {
    const occupied = arrivedBy ? edgeRunways(arrivedBy.edge) : [];
    const entered = edgeRunways(next.edge).filter(
      (key) => key !== exemptKey && !occupied.includes(key),
    );
    return entered.length * RUNWAY_ENTRY_COST;
  };
}
