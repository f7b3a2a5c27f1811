import { type OwnshipPosition, toOwnshipPosition } from '@app/stores/ownshipPosition';
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { GuidanceRoute } from '@common/app/flightStrip';
import { haversineMetres } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { XPlaneState } from '@common/sim/xplaneState';
import { buildGuidanceRoute } from './buildGuidanceRoute';
import { findNewWay } from './findNewWay';
import { createGuidanceTracker, guidanceRoutes } from './guidance/createGuidanceTracker';
import { isRouteGate, routeGate } from './routeGate';
import type { TaxiGraph } from './taxiGraph';
import { taxiGuidanceChange } from './taxiGuidanceChange';
import { useTaxiGuidanceStore } from './useTaxiGuidanceStore';
import { type TaxiRouteFields, useTaxiRouteStore } from './useTaxiRouteStore';

/** How far the aircraft goes on before another new way is looked for in vain. */
const NEXT_TRY_M = 50;

/** Keeps the guidance in step with the planned route and with the flight. Answers how to stop. */
export function publishTaxiRoutes(): () => void {
  const tracker = createGuidanceTracker();
  /** A published route outlives the planner, and with it the airport's taxi network. */
  const graphs = new WeakMap<GuidanceRoute, TaxiGraph>();
  let triedAt: Position | null = null;

  function publish(graph: TaxiGraph, route: GuidanceRoute | null): void {
    if (!route) return;
    graphs.set(route, graph);
    useTaxiGuidanceStore.getState().setRoute(route);
  }

  function followPlan(next: TaxiRouteFields, previous: TaxiRouteFields): void {
    const change = taxiGuidanceChange(previous, next);
    if (change?.type === 'clear') useTaxiGuidanceStore.getState().clearRoute(change.direction);
    const { graph, activeTaxiIcao: icao } = next;
    if (change?.type !== 'publish' || !graph || !icao) return;
    const { direction, selectedRunway: runway, source, standLink } = next;
    const gate = routeGate(useAppStore.getState().startPosition);
    const anchorNodeIds = [...next.clickedNodeIds];
    const facts = { icao, direction, runway, ...gate, source, anchorNodeIds, standLink };
    publish(graph, buildGuidanceRoute(graph, next.networkNodeIds, facts));
  }

  /** Another aircraft's take-off, at another airport, concerns no route here. */
  function followTakeOff(place: Position): void {
    const { departure, clearRoute } = useTaxiGuidanceStore.getState();
    if (departure && tracker.update([departure], place)) clearRoute('departure');
  }

  /** After a wrong turn the pilot is led on from there. */
  function leadOn(place: OwnshipPosition): void {
    const followed = tracker.update(guidanceRoutes(useTaxiGuidanceStore.getState()), place);
    if (!followed?.progress.joined || !followed.view.offRoute) return;
    const { route, progress } = followed;
    const graph = graphs.get(route) ?? openAirportGraph(route.icao);
    if (!graph || (triedAt && isNear(triedAt, place))) return;
    triedAt = place;
    const { sizeCode, restoreRoute } = useTaxiRouteStore.getState();
    const way = findNewWay(graph, route, progress.segment, { ...place, sizeCode });
    if (!way) return;
    // The planner shows the same route, and publishes it.
    if (isPlanned(route)) restoreRoute({ ...route, ...way });
    else publish(graph, buildGuidanceRoute(graph, way.nodeIds, { ...route, ...way }));
  }

  function followAircraft(aircraft: XPlaneState | null, before: XPlaneState | null): void {
    const place = toOwnshipPosition(aircraft);
    if (!place) return;
    if (aircraft?.onGround) leadOn(place);
    else if (aircraft?.onGround === false && before?.onGround) followTakeOff(place);
  }

  const ends = [
    useTaxiRouteStore.subscribe(followPlan),
    useXPlaneStateStore.subscribe(({ state }, previous) => {
      if (state !== previous.state) followAircraft(state, previous.state);
    }),
    useAppStore.subscribe(({ startPosition }, previous) => {
      const { departure, clearRoute } = useTaxiGuidanceStore.getState();
      if (startPosition === previous.startPosition || !startGateChanged(departure, startPosition)) {
        return;
      }
      clearRoute('departure');
    }),
  ];
  return () => {
    for (const end of ends) end();
  };
}

const isNear = (one: Position, other: Position): boolean =>
  haversineMetres(one.latitude, one.longitude, other.latitude, other.longitude) < NEXT_TRY_M;

/** For a route of the page before this one. */
const openAirportGraph = (icao: string): TaxiGraph | null =>
  useAppStore.getState().selectedICAO === icao ? useTaxiRouteStore.getState().graph : null;

/** Whether the planner holds the very route that is published. */
function isPlanned({ icao, direction, nodeIds }: GuidanceRoute): boolean {
  const planned = useTaxiRouteStore.getState();
  return (
    planned.activeTaxiIcao === icao &&
    planned.direction === direction &&
    planned.mode === 'network' &&
    planned.networkNodeIds.length === nodeIds.length &&
    planned.networkNodeIds.every((nodeId, index) => nodeId === nodeIds[index])
  );
}

/** The flight now starts at another stand of the airport that the departure leaves. */
export const startGateChanged = (
  departure: GuidanceRoute | null,
  start: StartPosition | null,
): boolean =>
  departure !== null &&
  start !== null &&
  start.airport.toUpperCase() === departure.icao.toUpperCase() &&
  !isRouteGate(departure, start);
