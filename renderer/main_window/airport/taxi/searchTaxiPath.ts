import type { StandCode } from '@common/airports/airport';
import { createMinHeap } from '@common/collections/minHeap';
import { edgeRunways } from './edgeRunways';
import { leastCostsToGoal } from './leastCostsToGoal';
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
/** Shorter stretches of a runway are crossings, in metres. */
const taxiRunwayEdgeMinLength = 100;
const taxiRunwayCostFactor = 3;
const RUNWAY_ENTRY_COST = 300;
/** What nobody does while something else leads on. */
const ALONG_RUNWAY_COST = 20_000;
const TURN_ROUND_COST = 15_000;
const TURN_ROUND_DEG = 150;

export interface TaxiSearchStart {
  nodeId: number;
  /** What it took to get there. */
  cost: number;
  /** The heading on arrival; null when any will do. */
  bearing: number | null;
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

/** A node as reached by one link: turns depend on where the aircraft comes from. */
interface TaxiState {
  nodeId: number;
  cost: number;
  bearing: number | null;
  /** So far along a runway, without a break. */
  runwayM: number;
  /** Null at a start. */
  arrivedBy: TaxiGraphLink | null;
  before: TaxiState | null;
}

export interface TaxiPath {
  nodeIds: number[];
  cost: number;
}

/**
 * The cheapest path by the rules of one tier, if it costs less than the limit. The least costs from
 * each node to the goal lead it there.
 */
export function searchTaxiPath(
  graph: TaxiGraph,
  { starts, goal, stepCost, blocked }: TaxiSearchProblem,
  tier: TaxiSearchTier,
  leastToGoal = leastCostsToGoal(graph, goal),
  costLimit = Number.POSITIVE_INFINITY,
): TaxiPath | null {
  const leastCosts = new Map<TaxiGraphLink, number>();
  const open = createMinHeap<{ state: TaxiState; isEnd: boolean }>();
  const offer = (state: TaxiState) => {
    const toGoal = leastToGoal.get(state.nodeId);
    if (toGoal === undefined || state.cost + toGoal >= costLimit) return;
    if (state.arrivedBy) leastCosts.set(state.arrivedBy, state.cost);
    open.push({ state, isEnd: false }, state.cost + toGoal);
  };

  for (const { nodeId, cost, bearing } of starts) {
    offer({ nodeId, cost, bearing, runwayM: 0, arrivedBy: null, before: null });
  }
  for (let next = open.pop(); next; next = open.pop()) {
    const { state, isEnd } = next;
    const { nodeId, cost, bearing, arrivedBy } = state;
    if (isEnd) return { nodeIds: nodeIdsTo(state), cost };
    const isOutdone = arrivedBy !== null && cost > (leastCosts.get(arrivedBy) ?? cost);
    if (isOutdone) continue;

    const endCost = goal(nodeId, bearing, tier.maxTurn);
    if (endCost !== null && cost + endCost < costLimit) {
      open.push({ state: { ...state, cost: cost + endCost }, isEnd: true }, cost + endCost);
    }
    for (const link of linksFrom(graph, nodeId, tier)) {
      const ownCost = linkCost(link, state, tier);
      if (ownCost === null || blocked?.(nodeId, link)) continue;
      const reachedAt = cost + ownCost + (stepCost?.(arrivedBy, link) ?? 0);
      if (reachedAt >= (leastCosts.get(link) ?? costLimit)) continue;
      offer({
        nodeId: link.toNodeId,
        cost: reachedAt,
        bearing: link.bearing ?? bearing,
        runwayM: alongRunwayM(link, state.runwayM),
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

/** How far an aircraft has taxied along a runway at the end of a link, in metres. */
const alongRunwayM = ({ edge, distance }: TaxiGraphLink, before: number): number =>
  edge.widthClass === 'runway' ? before + distance : 0;

/** What it costs to begin to use a runway as a taxiway. */
export const runwayUseCost = (link: TaxiGraphLink, before = 0): number =>
  before <= taxiRunwayEdgeMinLength && alongRunwayM(link, before) > taxiRunwayEdgeMinLength
    ? ALONG_RUNWAY_COST
    : 0;

/** Null where the tier does not allow the runway or the turn. */
function linkCost(
  link: TaxiGraphLink,
  { bearing: heading, runwayM }: TaxiState,
  { allowRunway, maxTurn }: TaxiSearchTier,
): number | null {
  const { distance, bearing } = link;
  const isAlongRunway = alongRunwayM(link, runwayM) > taxiRunwayEdgeMinLength;
  const turn = heading === null || bearing === null ? 0 : angleBetween(heading, bearing);
  if ((isAlongRunway && !allowRunway) || turn > maxTurn) return null;
  return (
    distance * (link.edge.widthClass === 'runway' ? taxiRunwayCostFactor : 1) +
    runwayUseCost(link, runwayM) +
    taxiTurnPenaltyWeight * (turn / 90) ** 2 +
    (turn > TURN_ROUND_DEG ? TURN_ROUND_COST : 0)
  );
}

function nodeIdsTo(end: TaxiState): number[] {
  const nodeIds: number[] = [];
  for (let state: TaxiState | null = end; state; state = state.before) nodeIds.push(state.nodeId);
  return nodeIds.reverse();
}

/** The best path of all tiers. A looser tier is tried only while it could still win. */
function searchTaxiPathTiered(graph: TaxiGraph, problem: TaxiSearchProblem): TaxiPath | null {
  let best: TaxiPath | null = null;
  const leastToGoal = leastCostsToGoal(graph, problem.goal);
  for (const tier of taxiSearchTiers) {
    const limit = (best?.cost ?? Number.POSITIVE_INFINITY) - tier.penalty;
    if (limit <= 0) break;
    const path = searchTaxiPath(graph, problem, tier, leastToGoal, limit);
    if (path) best = { ...path, cost: path.cost + tier.penalty };
  }
  return best;
}

/** Whether a path may need what nobody does while something else leads on. */
export const isLastResort = ({ cost }: TaxiPath): boolean =>
  cost >= Math.min(TURN_ROUND_COST, ALONG_RUNWAY_COST);

export const cheapestPath = (paths: readonly (TaxiPath | null)[]): TaxiPath | null =>
  paths.filter((path) => path !== null).sort((one, other) => one.cost - other.cost)[0] ?? null;

/** Keeps to edges that are wide enough, unless that is the last resort. */
export function searchTaxiWay(graph: TaxiGraph, problem: TaxiSearchProblem): TaxiPath | null {
  const usual = searchTaxiPathBySize(graph, problem);
  if (usual && !isLastResort(usual)) return usual;
  return cheapestPath([usual, searchTaxiPathOfAnySize(graph, problem)]);
}

/**
 * Keeps to edges that are wide enough for the aircraft. Where there is no way then, it takes as little
 * of the others as makes sense.
 */
export function searchTaxiPathBySize(
  graph: TaxiGraph,
  problem: TaxiSearchProblem,
): TaxiPath | null {
  const { sizeCode, blocked } = problem;
  if (!sizeCode) return searchTaxiPathTiered(graph, problem);
  return (
    searchTaxiPathTiered(graph, {
      ...problem,
      blocked: (nodeId, link) => !linkFitsSize(link, sizeCode) || !!blocked?.(nodeId, link),
    }) ?? searchTaxiPathOfAnySize(graph, problem)
  );
}

/** Takes edges that are too narrow wherever the detour would be twice as long. */
export function searchTaxiPathOfAnySize(
  graph: TaxiGraph,
  problem: TaxiSearchProblem,
): TaxiPath | null {
  const { sizeCode, stepCost } = problem;
  if (!sizeCode) return searchTaxiPathTiered(graph, problem);
  return searchTaxiPathTiered(graph, {
    ...problem,
    stepCost: (arrivedBy, link) =>
      (stepCost?.(arrivedBy, link) ?? 0) + (linkFitsSize(link, sizeCode) ? 0 : link.distance),
  });
}

export function linkFitsSize({ edge }: TaxiGraphLink, sizeCode: StandCode): boolean {
  return edge.widthClass === 'runway' || edge.widthClass >= sizeCode;
}

/** Charges for each runway once, on entering it or the zone that protects it. */
export function runwayEntryCost(exemptKey: string | null = null): TaxiStepCost {
  return (arrivedBy, next) => {
    const runways = edgeRunways(next.edge);
    if (runways.length === 0) return 0;
    const occupied = arrivedBy ? edgeRunways(arrivedBy.edge) : [];
    const entered = runways.filter((key) => key !== exemptKey && !occupied.includes(key));
    return entered.length * RUNWAY_ENTRY_COST;
  };
}
