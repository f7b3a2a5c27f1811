import { edgeRunways } from './edgeRunways';
import { type RollOut, runwayExits } from './leaveRunway';
import type { RunwayArea, RunwayFrame } from './runwayArea';
import {
  runwayEntryCost,
  searchTaxiWay,
  type TaxiPath,
  type TaxiSearchProblem,
  type TaxiStepCost,
} from './searchTaxiPath';
import type { NetworkSnap } from './snapToNetwork';
import { summarizeWithStandLinks, type TaxiRouteResult } from './summarizeTaxiRoute';
import { angleBetween } from './taxiGeometry';
import type { TaxiGraphLink } from './taxiGraph';
import type { TaxiTask } from './taxiTask';

/** The share of the usual landing roll that will do if need be. */
const HARD_BRAKING = 0.9;
/** Exits that turn back more sharply are made for landings from the other end. */
const MAX_EXIT_TURN = 120;
const TURN_BACK_COST = 1000;
const COME_BACK_COST = 3000;

/** Starts on the runway, where a landing aircraft is slow enough to leave it. */
export function arrivalTaxiRoute(task: TaxiTask, rollOut: RollOut): TaxiRouteResult | null {
  const { graph, frame, area, snap } = task;
  const pathAfter = (rollOut: RollOut, stepCost: TaxiStepCost) =>
    searchTaxiWay(graph, {
      ...toStand(task),
      starts: runwayExits(graph, frame, area, rollOut),
      stepCost,
    });
  const usual = pathAfter(rollOut, costAfterLanding(frame, TURN_BACK_COST));
  // Rather than cross the runway again, the pilot brakes a little harder, or turns off more sharply.
  const harder = { ...rollOut, length: HARD_BRAKING * rollOut.length };
  const comesBack = ({ nodeIds }: TaxiPath) => comesBackToRunway(nodeIds, area);
  const other = usual && comesBack(usual) ? pathAfter(harder, costWithoutComingBack(task)) : null;
  const best = other && !comesBack(other) ? other : usual;
  return summarizeWithStandLinks(graph, best, { to: snap.ends });
}

/** Leads an aircraft on that has left the runway. */
export function taxiInRoute(task: TaxiTask, starts: NetworkSnap['starts']): TaxiRouteResult | null {
  const { graph, snap } = task;
  const path = searchTaxiWay(graph, { ...toStand(task), starts, stepCost: runwayEntryCost() });
  return summarizeWithStandLinks(graph, path, { from: starts, to: snap.ends });
}

const toStand = ({ snap, sizeCode }: TaxiTask): Pick<TaxiSearchProblem, 'goal' | 'sizeCode'> => ({
  goal: (nodeId) => snap.ends.get(nodeId)?.cost ?? null,
  sizeCode,
});

function comesBackToRunway(path: readonly number[], { alongs }: RunwayArea): boolean {
  const left = path.findIndex((nodeId) => !alongs.has(nodeId));
  return left >= 0 && path.slice(left).some((nodeId) => alongs.has(nodeId));
}

/** The runway is free until the aircraft has left it, but not to come back to. */
function costAfterLanding({ key, heading }: RunwayFrame, turnBackCost: number): TaxiStepCost {
  const costOnRunway = runwayEntryCost(key);
  const costBeyond = runwayEntryCost();
  const turnsBack = ({ bearing }: TaxiGraphLink) =>
    bearing !== null && angleBetween(bearing, heading) > MAX_EXIT_TURN;
  return (arrivedBy, next) => {
    const hasLeft = arrivedBy !== null && !edgeRunways(arrivedBy.edge).includes(key);
    if (hasLeft) return costBeyond(arrivedBy, next);
    const isExit = arrivedBy === null || arrivedBy.edge.widthClass === 'runway';
    return costOnRunway(arrivedBy, next) + (isExit && turnsBack(next) ? turnBackCost : 0);
  };
}

function costWithoutComingBack({ frame, area: { alongs } }: TaxiTask): TaxiStepCost {
  const usualCost = costAfterLanding(frame, 0);
  return (arrivedBy, next) => {
    const isBack = arrivedBy && !alongs.has(arrivedBy.toNodeId) && alongs.has(next.toNodeId);
    return usualCost(arrivedBy, next) + (isBack ? COME_BACK_COST : 0);
  };
}
