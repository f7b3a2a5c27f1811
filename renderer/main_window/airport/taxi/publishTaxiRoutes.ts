import { type OwnshipPosition, toOwnshipPosition } from '@app/stores/ownshipPosition';
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { AirportRunway } from '@common/airports/airportData';
import type { GuidanceRoute } from '@common/app/flightStrip';
import { haversineMetres } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { XPlaneState } from '@common/sim/xplaneState';
import { buildGuidanceRoute } from './buildGuidanceRoute';
import { findNewWay } from './findNewWay';
import { createGuidanceTracker, guidanceRoutes } from './guidance/createGuidanceTracker';
import { isRouteGate, routeGate } from './routeGate';
import { type RunwayFrame, runwayCoordinates, runwayFrame } from './runwayArea';
import type { TaxiGraph } from './taxiGraph';
import { taxiGuidanceChange } from './taxiGuidanceChange';
import { useTaxiGuidanceStore } from './useTaxiGuidanceStore';
import { type TaxiRouteFields, useTaxiRouteStore } from './useTaxiRouteStore';

/** How far the aircraft goes on before another new way is looked for in vain. */
const NEXT_TRY_M = 50;

/** Keeps the guidance in step with the planned route and with the flight. Answers how to stop. */
export function publishTaxiRoutes(): () => void {
  const tracker = createGuidanceTracker();
  /** A published route outlives the planner, and with it the open airport. */
  const airports = new WeakMap<GuidanceRoute, RouteAirport>();
  const airportOf = (route: GuidanceRoute) => airports.get(route) ?? openAirport(route.icao);
  let triedAt: Position | null = null;

  function publish(airport: RouteAirport, route: GuidanceRoute | null): void {
    if (!route) return;
    airports.set(route, airport);
    useTaxiGuidanceStore.getState().setRoute(route);
  }

  function followPlan(next: TaxiRouteFields, previous: TaxiRouteFields): void {
    const change = taxiGuidanceChange(previous, next);
    if (change?.type === 'clear') useTaxiGuidanceStore.getState().clearRoute(change.direction);
    const { graph, activeTaxiIcao: icao } = next;
    if (change?.type !== 'publish' || !graph || !icao) return;
    const { runways = [] } = useAppStore.getState().selectedAirportData ?? {};
    const { direction, selectedRunway: runway, source, standLink } = next;
    const gate = routeGate(useAppStore.getState().startPosition);
    const anchorNodeIds = [...next.clickedNodeIds];
    const facts = { icao, direction, runway, ...gate, source, anchorNodeIds, standLink };
    publish({ graph, runways }, buildGuidanceRoute(graph, next.networkNodeIds, facts));
  }

  /** Another aircraft's take-off, at another airport, concerns no route here. */
  function followTakeOff(place: Position): void {
    const { departure, clearRoute } = useTaxiGuidanceStore.getState();
    if (!departure) return;
    const { runways = [] } = airportOf(departure) ?? {};
    const isFromThere = runways.some(({ ends: [{ name }] }) => {
      const frame = runwayFrame(runways, name);
      return frame !== null && isAlongRunway(frame, place);
    });
    if (isFromThere || tracker.update([departure], place)) clearRoute('departure');
  }

  /** After a wrong turn the pilot is led on from there. */
  function leadOn(place: OwnshipPosition): void {
    const followed = tracker.update(guidanceRoutes(useTaxiGuidanceStore.getState()), place);
    if (!followed?.progress.joined || !followed.view.offRoute) return;
    const { route, progress } = followed;
    const airport = airportOf(route);
    if (!airport || (triedAt && isNear(triedAt, place))) return;
    const { graph } = airport;
    triedAt = place;
    const { sizeCode, restoreRoute } = useTaxiRouteStore.getState();
    const way = findNewWay(graph, route, progress.segment, place, sizeCode);
    if (!way) return;
    // The planner shows the same route, and publishes it.
    if (isPlanned(route)) restoreRoute({ ...route, ...way });
    else publish(airport, buildGuidanceRoute(graph, way.nodeIds, { ...route, ...way }));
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

interface RouteAirport {
  graph: TaxiGraph;
  runways: readonly AirportRunway[];
}

/** For a route of the page before this one. */
function openAirport(icao: string): RouteAirport | null {
  const { selectedICAO, selectedAirportData } = useAppStore.getState();
  const { graph } = useTaxiRouteStore.getState();
  if (selectedICAO !== icao || !graph) return null;
  return { graph, runways: selectedAirportData?.runways ?? [] };
}

/** The wheels may leave the ground anywhere on the runway, and are told of a moment later. */
const BESIDE_RUNWAY_M = 100;
const BEYOND_RUNWAY_M = 500;

function isAlongRunway(frame: RunwayFrame, place: Position): boolean {
  const { along, off } = runwayCoordinates(frame, place);
  return off < BESIDE_RUNWAY_M && along > 0 && along < frame.length + BEYOND_RUNWAY_M;
}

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
