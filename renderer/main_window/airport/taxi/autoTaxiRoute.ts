import type { StandCode } from '@common/airports/airport';
import type { AirportRunway } from '@common/airports/airportData';
import type { TaxiDirection } from '@common/app/flightStrip';
import { edgeRunways } from './edgeRunways';
import { findHoldPoints, type HoldPoint } from './holdPoints';
import { type RunwayArea, type RunwayFrame, runwayArea, runwayFrame } from './runwayArea';
import {
  runwayEntryCost,
  searchTaxiPathBySize,
  type TaxiSearchProblem,
  type TaxiStepCost,
} from './searchTaxiPath';
import { type NetworkSnap, type StandPlace, snapPositionToNetwork } from './snapToNetwork';
import { summarizeWithStandLinks, type TaxiRouteResult } from './summarizeTaxiRoute';
import { angleBetween } from './taxiGeometry';
import type { TaxiGraph } from './taxiGraph';

/** What a metre of taxiing has to save of the take-off run. */
const RUNWAY_LOSS_FACTOR = 3;
/** No landing aircraft leaves the runway sooner after its threshold, unless the runway is short. */
const LANDING_ROLL_M = 1300;
const LATE_EXIT_FACTOR = 0.5;
/** The share of the usual landing roll that will do if need be. */
const HARD_BRAKING = 0.9;

/** The way between a stand and a runway end that a controller would give; null where none is. */
export function autoTaxiRoute(
  graph: TaxiGraph,
  runways: readonly AirportRunway[],
  stand: StandPlace,
  runwayEndName: string,
  direction: TaxiDirection,
  sizeCode: StandCode | null = null,
): TaxiRouteResult | null {
  const frame = runwayFrame(runways, runwayEndName);
  const snap = snapPositionToNetwork(graph, stand);
  if (!frame || !snap) return null;
  const find = direction === 'departure' ? departureTaxiRoute : arrivalTaxiRoute;
  return find({ graph, frame, area: runwayArea(graph, frame), snap, sizeCode });
}

interface TaxiTask {
  graph: TaxiGraph;
  frame: RunwayFrame;
  area: RunwayArea;
  /** The stand's. */
  snap: NetworkSnap;
  sizeCode: StandCode | null;
}

/** Ends where the aircraft holds short, at the entry that loses the least of the runway. */
function departureTaxiRoute(task: TaxiTask): TaxiRouteResult | null {
  const { graph, frame, area, snap, sizeCode } = task;
  const smooth = findHoldPoints(graph, frame, area, 120);
  const holds = smooth.length > 0 ? smooth : findHoldPoints(graph, frame, area, 180);
  if (holds.length === 0) return departureToRunway(task);

  const problem: TaxiSearchProblem = {
    starts: snap.starts,
    goal: holdPointGoal(holds),
    stepCost: runwayEntryCost(),
    sizeCode,
  };
  const path =
    searchTaxiPathBySize(graph, { ...problem, blocked: area.touchesRunway }) ??
    searchTaxiPathBySize(graph, problem);
  return summarizeWithStandLinks(graph, path, { from: snap.starts });
}

/** The aircraft has to arrive as the way onto the runway goes on. */
function holdPointGoal(holds: readonly HoldPoint[]): TaxiSearchProblem['goal'] {
  const lost = ({ along }: HoldPoint) => Math.max(0, along);
  const least = Math.min(...holds.map(lost));
  const holdsByNode = Map.groupBy(holds, ({ holdNodeId }) => holdNodeId);
  return (nodeId, bearing, maxTurn) => {
    const costs = (holdsByNode.get(nodeId) ?? [])
      .filter((hold) => bearing === null || angleBetween(bearing, hold.bearing) <= maxTurn)
      .map((hold) => RUNWAY_LOSS_FACTOR * (lost(hold) - least));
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

/** Starts on the runway, where a landing aircraft is slow enough to leave it. */
function arrivalTaxiRoute({ graph, frame, area, snap, sizeCode }: TaxiTask) {
  const { displaced, length, heading, key } = frame;
  const vacateAt = displaced + Math.min(LANDING_ROLL_M, (length - displaced) / 2);
  const pathFrom = (earliest: number) => {
    const slowEnough = [...area.alongs].filter(([, along]) => along >= earliest);
    return searchTaxiPathBySize(graph, {
      starts: (slowEnough.length > 0 ? slowEnough : [...area.alongs]).map(([nodeId, along]) => ({
        nodeId,
        cost: LATE_EXIT_FACTOR * Math.max(0, along - vacateAt),
        bearing: heading,
      })),
      goal: (nodeId) => snap.ends.get(nodeId)?.cost ?? null,
      stepCost: costAfterLanding(key),
      sizeCode,
    });
  };
  const path = pathFrom(vacateAt);
  // Rather than cross the runway again, the pilot brakes a little harder.
  const shorter = path && comesBackToRunway(path, area) ? pathFrom(HARD_BRAKING * vacateAt) : null;
  const best = shorter && !comesBackToRunway(shorter, area) ? shorter : path;
  return summarizeWithStandLinks(graph, best, { to: snap.ends });
}

function comesBackToRunway(path: readonly number[], { alongs }: RunwayArea): boolean {
  const left = path.findIndex((nodeId) => !alongs.has(nodeId));
  return left >= 0 && path.slice(left).some((nodeId) => alongs.has(nodeId));
}

/** The runway is free until the aircraft has left it, but not to come back to. */
function costAfterLanding(key: string): TaxiStepCost {
  const costOnRunway = runwayEntryCost(key);
  const costBeyond = runwayEntryCost();
  return (arrivedBy, next) => {
    const hasLeft = arrivedBy !== null && !edgeRunways(arrivedBy.edge).includes(key);
    return (hasLeft ? costBeyond : costOnRunway)(arrivedBy, next);
  };
}
