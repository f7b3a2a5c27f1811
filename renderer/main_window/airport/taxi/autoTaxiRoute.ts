import type { StandCode } from '@common/airports/airport';
import type { AirportData } from '@common/airports/airportData';
import type { TaxiDirection } from '@common/app/flightStrip';
import { edgeRunways } from './edgeRunways';
import { findEntries, type HoldPoint } from './holdPoints';
import { type RunwayArea, type RunwayFrame, runwayArea, runwayFrame } from './runwayArea';
import {
  runwayEntryCost,
  searchTaxiPathBySize,
  searchTaxiPathOfAnySize,
  type TaxiPath,
  type TaxiSearchProblem,
  type TaxiStepCost,
} from './searchTaxiPath';
import { type NetworkSnap, type StandPlace, snapPositionToNetwork } from './snapToNetwork';
import { startsAhead, type TaxiingAircraft } from './startsAhead';
import { summarizeWithStandLinks, type TaxiRouteResult } from './summarizeTaxiRoute';
import { angleBetween } from './taxiGeometry';
import type { TaxiGraph, TaxiGraphLink } from './taxiGraph';
import { unpavedMetres } from './unpavedMetres';

/** What a metre of taxiing has to save of the take-off run. */
const RUNWAY_LOSS_FACTOR = 3;
/** The share of the runway that an entry may lose without need, and what any more costs. */
const MAX_RUNWAY_LOSS = 0.4;
const SHORT_RUN_COST = 20_000;
const SHORT_RUN_LOSS_FACTOR = 10;
/** No landing aircraft leaves the runway sooner after its threshold, unless the runway is short. */
const LANDING_ROLL_M = 1300;
const LATE_EXIT_FACTOR = 0.5;
/** The share of the usual landing roll that will do if need be. */
const HARD_BRAKING = 0.9;
/** Exits that turn back more sharply are made for landings from the other end. */
const MAX_EXIT_TURN = 120;
const TURN_BACK_COST = 1000;

export interface TaxiClearance {
  direction: TaxiDirection;
  stand: StandPlace;
  /** The name of a runway end. */
  runway: string;
  /** The aircraft's. */
  sizeCode?: StandCode | null;
  /** Once it has left the stand, it is led on from where it is. */
  aircraft?: TaxiingAircraft | null;
}

/** The way between a stand and a runway end that a controller would give; null where none is. */
export function autoTaxiRoute(
  graph: TaxiGraph,
  airport: Pick<AirportData, 'runways' | 'pavements'>,
  { direction, stand, runway, sizeCode = null, aircraft = null }: TaxiClearance,
): TaxiRouteResult | null {
  const frame = runwayFrame(airport.runways, runway);
  const snap = snapPositionToNetwork(graph, stand, (point) => unpavedMetres(airport, stand, point));
  if (!frame || !snap) return null;
  const task = { graph, frame, area: runwayArea(graph, frame), snap, sizeCode };
  if (direction === 'arrival') return arrivalTaxiRoute(task);
  const starts = aircraft ? startsAhead(graph, aircraft) : [];
  return departureTaxiRoute(
    starts.length > 0 ? { ...task, snap: { starts, ends: snap.ends } } : task,
  );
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
 * Stays off the runway and on taxiways that are wide enough, unless that would lose much of the runway.
 */
function pathToHoldPoint(
  graph: TaxiGraph,
  area: RunwayArea,
  problem: TaxiSearchProblem,
): TaxiPath | null {
  const beside = { ...problem, blocked: area.touchesRunway };
  const across = { ...problem, blocked: area.liesAlongRunway };
  const usual = searchTaxiPathBySize(graph, beside);
  if (usual && usual.cost < SHORT_RUN_COST) return usual;
  const [cheapest = null] = [
    usual,
    searchTaxiPathOfAnySize(graph, beside),
    searchTaxiPathBySize(graph, across),
    searchTaxiPathOfAnySize(graph, across),
  ]
    .filter((path) => path !== null)
    .sort((one, other) => one.cost - other.cost);
  return cheapest;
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

/** Starts on the runway, where a landing aircraft is slow enough to leave it. */
function arrivalTaxiRoute({ graph, frame, area, snap, sizeCode }: TaxiTask) {
  const { displaced, length, heading } = frame;
  const vacateAt = displaced + Math.min(LANDING_ROLL_M, (length - displaced) / 2);
  const places = [...area.alongs];
  // An exit's own nodes on the runway would let the aircraft turn back into it, and those of a runway
  // that crosses this one are no exits.
  const onCentreLine = places.filter(([nodeId]) =>
    graph.adjacency
      .get(nodeId)
      ?.some(({ edge, toNodeId }) => edge.widthClass === 'runway' && area.alongs.has(toNodeId)),
  );
  const exits = onCentreLine.length > 0 ? onCentreLine : places;
  const pathFrom = (earliest: number) => {
    const slowEnough = exits.filter(([, along]) => along >= earliest);
    return searchTaxiPathBySize(graph, {
      starts: (slowEnough.length > 0 ? slowEnough : exits).map(([nodeId, along]) => ({
        nodeId,
        cost: LATE_EXIT_FACTOR * Math.max(0, along - vacateAt),
        bearing: heading,
      })),
      goal: (nodeId) => snap.ends.get(nodeId)?.cost ?? null,
      stepCost: costAfterLanding(frame),
      sizeCode,
    });
  };
  const path = pathFrom(vacateAt);
  // Rather than cross the runway again, the pilot brakes a little harder.
  const comesBack = ({ nodeIds }: TaxiPath) => comesBackToRunway(nodeIds, area);
  const shorter = path && comesBack(path) ? pathFrom(HARD_BRAKING * vacateAt) : null;
  const best = shorter && !comesBack(shorter) ? shorter : path;
  return summarizeWithStandLinks(graph, best, { to: snap.ends });
}

function comesBackToRunway(path: readonly number[], { alongs }: RunwayArea): boolean {
  const left = path.findIndex((nodeId) => !alongs.has(nodeId));
  return left >= 0 && path.slice(left).some((nodeId) => alongs.has(nodeId));
}

/** The runway is free until the aircraft has left it, but not to come back to. */
function costAfterLanding({ key, heading }: RunwayFrame): TaxiStepCost {
  const costOnRunway = runwayEntryCost(key);
  const costBeyond = runwayEntryCost();
  const turnsBack = ({ bearing }: TaxiGraphLink) =>
    bearing !== null && angleBetween(bearing, heading) > MAX_EXIT_TURN;
  return (arrivedBy, next) => {
    const hasLeft = arrivedBy !== null && !edgeRunways(arrivedBy.edge).includes(key);
    if (hasLeft) return costBeyond(arrivedBy, next);
    const isExit = arrivedBy === null || arrivedBy.edge.widthClass === 'runway';
    return costOnRunway(arrivedBy, next) + (isExit && turnsBack(next) ? TURN_BACK_COST : 0);
  };
}
