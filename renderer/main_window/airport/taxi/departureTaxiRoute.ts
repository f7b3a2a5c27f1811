import { findEntries, type HoldPoint } from './holdPoints';
import type { RunwayArea, RunwayFrame } from './runwayArea';
import {
  cheapestPath,
  isLastResort,
  runwayEntryCost,
  searchTaxiPathBySize,
  searchTaxiPathOfAnySize,
  type TaxiPath,
  type TaxiSearchProblem,
} from './searchTaxiPath';
import { summarizeWithStandLinks, type TaxiRouteResult } from './summarizeTaxiRoute';
import { angleBetween } from './taxiGeometry';
import type { TaxiGraph } from './taxiGraph';
import type { TaxiTask } from './taxiTask';

/** What a metre of taxiing has to save of the take-off run. */
const RUNWAY_LOSS_FACTOR = 3;
/** The share of the runway that an entry may lose without need, and what any more costs. */
const MAX_RUNWAY_LOSS = 0.4;
const SHORT_RUN_COST = 20_000;
const SHORT_RUN_LOSS_FACTOR = 10;

/** Ends where the aircraft holds short, at the entry that loses the least of the runway. */
export function departureTaxiRoute(task: TaxiTask): TaxiRouteResult | null {
  const { graph, frame, area, snap, sizeCode } = task;
  const holds = findEntries(graph, frame, area);
  if (holds.length === 0) return departureToRunway(task);

  const problem: TaxiSearchProblem = {
    starts: snap.starts,
    goal: holdPointGoal(holds, frame),
    stepCost: runwayEntryCost(),
    sizeCode,
  };
  const path = pathToHoldPoint(graph, area, problem) ?? searchTaxiPathBySize(graph, problem);
  return summarizeWithStandLinks(graph, path, { from: snap.starts });
}

/**
 * Stays off the runway and on taxiways that are wide enough, unless that would lose much of the runway,
 * or lead along one.
 */
function pathToHoldPoint(
  graph: TaxiGraph,
  area: RunwayArea,
  problem: TaxiSearchProblem,
): TaxiPath | null {
  const beside = { ...problem, blocked: area.touchesRunway };
  const across = { ...problem, blocked: area.liesAlongRunway };
  const usual = searchTaxiPathBySize(graph, beside);
  if (usual && !isLastResort(usual)) return usual;
  return cheapestPath([
    usual,
    searchTaxiPathOfAnySize(graph, beside),
    searchTaxiPathBySize(graph, across),
    searchTaxiPathOfAnySize(graph, across),
  ]);
}

/** The aircraft has to arrive as the way onto the runway goes on. */
function holdPointGoal(
  holds: readonly HoldPoint[],
  { length }: RunwayFrame,
): TaxiSearchProblem['goal'] {
  const lost = ({ along }: HoldPoint) => Math.max(0, along);
  const least = Math.min(...holds.map(lost));
  const costOf = (hold: HoldPoint) =>
    lost(hold) > MAX_RUNWAY_LOSS * length
      ? SHORT_RUN_COST + SHORT_RUN_LOSS_FACTOR * (lost(hold) - least)
      : RUNWAY_LOSS_FACTOR * (lost(hold) - least);
  const holdsByNode = Map.groupBy(holds, ({ holdNodeId }) => holdNodeId);
  return (nodeId, bearing, maxTurn) => {
    const costs = (holdsByNode.get(nodeId) ?? [])
      .filter((hold) => bearing === null || angleBetween(bearing, hold.bearing) <= maxTurn)
      .map(costOf);
    return costs.length > 0 ? Math.min(...costs) : null;
  };
}

/** Where nothing tells the runway's entries from the runway, the route ends on it. */
function departureToRunway({ graph, frame, area, snap, sizeCode }: TaxiTask) {
  const path = searchTaxiPathBySize(graph, {
    starts: snap.starts,
    goal(nodeId) {
      const along = area.alongs.get(nodeId);
      return along === undefined ? null : RUNWAY_LOSS_FACTOR * Math.max(0, along);
    },
    stepCost: runwayEntryCost(frame.key),
    sizeCode,
  });
  return summarizeWithStandLinks(graph, path, { from: snap.starts });
}
