import { type OwnshipPosition, toOwnshipPosition } from '@app/stores/ownshipPosition';
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { GuidancePoint, GuidanceRoute } from '@common/app/flightStrip';
import type { LoadedPlan } from '@common/plan/sharedPlan';
import type { XPlaneState } from '@common/sim/xplaneState';
import { aircraftOnGround } from './aircraftOnGround';
import { buildGuidanceRoute, isSamePoint } from './buildGuidanceRoute';
import { analyzeGuidanceRoute } from './guidance/analyzeGuidanceRoute';
import { REACH_M } from './guidance/createGuidanceTracker';
import { guidanceRoutes } from './guidance/followedRoute';
import { keepsToWay, type Look } from './guidance/keepsToWay';
import { nextGoing, STANDING_KT } from './guidance/nextGoing';
import { trackRouteProgress } from './guidance/trackRouteProgress';
import { isAtStand, PARKED_M } from './isAtStand';
import { followPlanRunway, planRunwayAt } from './planning/followPlanRunway';
import { restorePublishedRoute } from './planning/restorePublishedRoute';
import { isRouteGate, routeGate } from './routeGate';
import { createTaxiFields, openTaxiField } from './taxiField';
import { localMetres, metresBetween, projectOntoSegment } from './taxiGeometry';
import { taxiGuidanceChange } from './taxiGuidanceChange';
import { useTaxiGuidanceStore } from './useTaxiGuidanceStore';
import { type TaxiRouteFields, useTaxiRouteStore } from './useTaxiRouteStore';
import { wayFromHere } from './wayFromHere';

/** How far the aircraft goes on before its way is looked at, and searched, once more. */
const LOOK_EVERY_M = 10;
const SEARCH_EVERY_M = 30;
/** What is farther from a route lies at another airport. */
const SAME_AIRPORT_M = 10_000;
/** Between two of its states, no aircraft comes so far by itself. */
const PUT_ELSEWHERE_M = 500;

interface LastLook {
  route: GuidanceRoute;
  seen: Look;
}

/**
 * Leads the aircraft from where it is to where it is going: out to a runway, or in to a stand. The goal
 * is the pilot's; the way to it is searched anew whenever the aircraft goes elsewhere. Answers how to
 * stop.
 */
export function guideTaxi(): () => void {
  const fieldOf = createTaxiFields();
  const fieldOfRoute = ({ icao, points: [start] }: GuidanceRoute) =>
    start ? fieldOf(icao, start) : null;
  let look: LastLook | null = null;
  let lookedAt: GuidancePoint | null = null;
  let searchedAt: GuidancePoint | null = null;
  /** Kept while the simulator is started anew. */
  let seenAt: GuidancePoint | null = null;
  let putAt: GuidancePoint | null = null;
  /** At a stand; null under way. */
  let parkedAt: GuidancePoint | null = null;
  /** What the pilot drew, by what is left of it since the aircraft has been led back to it. */
  const drawings = new Map<string, GuidanceRoute>();
  /** The departure of the last flight, which may be loaded again. */
  let flown: GuidanceRoute | null = null;
  /** The arrival of the last flight, which stays until the next departure is there. */
  let ended: GuidanceRoute | null = null;

  function followPlan(next: TaxiRouteFields, previous: TaxiRouteFields): void {
    const { clearRoute, setRoute } = useTaxiGuidanceStore.getState();
    const change = taxiGuidanceChange(previous, next);
    if (change?.type === 'clear') clearRoute(change.direction);
    if (change?.type !== 'publish') return;
    const { graph: field, networkNodeIds, selectedRunway: runway } = next;
    const { direction, source, isDrawn, standLink } = next;
    const route =
      field &&
      buildGuidanceRoute(field, networkNodeIds, {
        icao: field.icao,
        direction,
        runway,
        ...routeGate(useAppStore.getState().startPosition),
        source,
        isDrawn,
        anchorNodeIds: [...next.clickedNodeIds],
        standLink,
      });
    if (!route) return;
    setRoute(route);
    turnTo(route);
  }

  /** Who plans the other direction while taxiing is going there, unless something leads on already. */
  function turnTo(route: GuidanceRoute): void {
    const { direction, source } = route;
    const guidance = useTaxiGuidanceStore.getState();
    const aircraft = aircraftOnGround();
    // Known from now on, also while another airport is open.
    const field = fieldOfRoute(route);
    // Flight plans bring the next departure by themselves.
    const isMeant = direction === 'arrival' || source === 'planned';
    if (!isMeant || !aircraft || !isHere(route, aircraft)) return;
    if (isHere(guidance[guidance.going], aircraft)) return;
    if (!field || isAtStand(field, aircraft)) return;
    guidance.setGoing(direction);
    // Until now it began at the runway or the stand.
    if (!route.isDrawn) changeGoal(route);
  }

  /** Another stand before the take-off is one of another flight; after it, this one ends there. */
  function followStart(start: StartPosition | null): void {
    const guidance = useTaxiGuidanceStore.getState();
    const { going, clearRoute } = guidance;
    if (!start || (going === 'arrival' && start.type !== 'ramp')) return;
    for (const route of guidanceRoutes(guidance).filter((route) => isOtherGate(route, start))) {
      // The next flight begins where this one ends.
      if (going === 'arrival') changeGoal(route, routeGate(start));
      else if (route.direction === 'departure') clearRoute('departure');
    }
  }

  /** The planner may be closed by the time the flight plan gets another runway. */
  function followFlightPlan(plan: LoadedPlan, before: LoadedPlan): void {
    for (const route of guidanceRoutes(useTaxiGuidanceStore.getState())) {
      const { direction, source } = route;
      const field = fieldOfRoute(route);
      const runway = field && planRunwayAt(field, plan, [direction])?.runway;
      const isOther = runway !== route.runway && runway !== before[direction]?.runway;
      if (runway && isOther && source === 'auto') changeGoal(route, { runway });
    }
  }

  function changeGoal(route: GuidanceRoute, change: Partial<GuidanceRoute> = {}): void {
    const { going, clearRoute } = useTaxiGuidanceStore.getState();
    const goal = { ...route, ...change, isDrawn: false };
    const aircraft = route.direction === going ? aircraftOnGround() : null;
    const field = fieldOfRoute(route);
    const isUnderWay = field && aircraft && isHere(route, aircraft) && !isAtStand(field, aircraft);
    // From the stand or the runway while no taxiway is near: once one is, it is led on from there.
    const way =
      (isUnderWay && wayFromHere(field, goal, aircraft)) ||
      (field && wayFromHere(field, goal, null));
    if (way) lead(way);
    else clearRoute(route.direction);
  }

  function followAircraft(state: XPlaneState | null): void {
    const now = toOwnshipPosition(state);
    // What isn't known yet reads as north.
    if (!now || state?.heading === undefined || state.onGround === undefined) return;
    if (seenAt && metresBetween(seenAt, now) > PUT_ELSEWHERE_M) {
      putAt = now;
      bringBackFlown(now);
    }
    seenAt = now;
    const guidance = useTaxiGuidanceStore.getState();
    const { going, arrival, clearRoute, setGoing } = guidance;
    const fields = [openTaxiField(), ...guidanceRoutes(guidance).map(fieldOfRoute)];
    const hasArrival = isHere(arrival, now);
    const isAtAnyStand = fields.some((field) => field && isAtStand(field, now));
    const isPutThere = putAt !== null && metresBetween(putAt, now) < LOOK_EVERY_M;
    const next = nextGoing(going, now, {
      onGround: state.onGround,
      isBrakeSet: state.parkingBrake === true,
      isAtStand: isAtAnyStand,
      isPutThere,
      isDepartureChosen: guidance.departure?.source === 'planned',
      hasArrival,
      hasArrived: arrival !== null && progressAlong(arrival, now, look).reachedEnd,
    });
    if (next !== going) setGoing(next);
    if (going === 'arrival' && next === 'departure') {
      if (hasArrival) ended = arrival;
      if (!isPutThere) flown = null;
    }
    if (arrival && arrival === ended && guidance.departure) clearRoute('arrival');
    if (going === 'departure' && next === 'arrival') {
      putAt = null;
      const { departure } = guidance;
      if (departure && hasLeft(departure, now)) {
        clearRoute('departure');
        flown = departure;
        if (!hasArrival) planReturn(departure);
      }
      if (useTaxiRouteStore.getState().activeTaxiIcao !== null) followPlanRunway();
    }
    if (parkedAt && metresBetween(parkedAt, now) > LOOK_EVERY_M) parkedAt = null;
    if (!state.onGround) return;
    if (!parkedAt && isAtAnyStand && now.groundspeed < STANDING_KT) {
      parkedAt = now;
      beginAnew(now);
    }
    keepToWay(now);
  }

  /** The same flight begins once more, maybe to another runway. */
  function bringBackFlown(aircraft: OwnshipPosition): void {
    const { departure, setRoute, setGoing } = useTaxiGuidanceStore.getState();
    if (departure || !flown || !isBackAtGate(flown, aircraft)) return;
    setGoing('departure');
    setRoute(flown);
    flown = null;
    followFlightPlan(useFlightPlanStore.getState(), useFlightPlanStore.getInitialState());
    const { activeTaxiIcao, mode } = useTaxiRouteStore.getState();
    if (activeTaxiIcao !== null && mode === 'network') restorePublishedRoute(['departure']);
  }

  /** To those who follow it, a new route is one that the aircraft hasn't been on. */
  function beginAnew(aircraft: OwnshipPosition): void {
    const { departure: route, setRoute } = useTaxiGuidanceStore.getState();
    const [begin] = route?.points ?? [];
    if (!route || !begin) return;
    const way = isBackAtGate(route, aircraft) ? wayFromGate(route) : null;
    const [start] = way?.points ?? [];
    if (way && start && !isSamePoint(start, begin)) lead(way);
    else setRoute({ ...route });
  }

  function wayFromGate(route: GuidanceRoute): GuidanceRoute | null {
    if (route.isDrawn) return drawings.get(wayKey(route)) ?? null;
    const field = fieldOfRoute(route);
    return field && wayFromHere(field, route, null);
  }

  /** Another aircraft's take-off, at another airport, concerns no route here. */
  function hasLeft(departure: GuidanceRoute, place: GuidancePoint): boolean {
    const runways = fieldOfRoute(departure)?.runways ?? [];
    return (
      progressAlong(departure, place, null).lateral <= REACH_M ||
      runways.some(({ ends: [a, b] }) => projectOntoSegment(a, b, place).distance <= REACH_M)
    );
  }

  /** The flight may end where it has begun, at the same stand. */
  function planReturn(departure: GuidanceRoute): void {
    const field = fieldOfRoute(departure);
    const end = field && planRunwayAt(field, useFlightPlanStore.getState(), ['arrival']);
    const way = end && wayFromHere(field, { ...departure, ...end, source: 'auto' }, null);
    if (way) lead(way);
  }

  function keepToWay(aircraft: OwnshipPosition): void {
    const { going, [going]: route } = useTaxiGuidanceStore.getState();
    lookedAt ??= aircraft;
    if (!route || metresBetween(lookedAt, aircraft) < LOOK_EVERY_M) return;
    lookedAt = aircraft;
    const seen = keepsToWay(route, look?.route === route ? look.seen : null, aircraft);
    look = { route, seen };
    const isSearchedHere =
      searchedAt !== null && metresBetween(searchedAt, aircraft) < SEARCH_EVERY_M;
    if (seen.isKept || isSearchedHere) return;
    const field = fieldOfRoute(route);
    if (!field || isAtStand(field, aircraft)) return;
    searchedAt = aircraft;
    const way = wayFromHere(field, route, aircraft, seen.progress.segment);
    if (way?.isDrawn) drawings.set(wayKey(way), drawings.get(wayKey(route)) ?? route);
    if (way) lead(way);
  }

  /** The planner may show the same, and publishes it then. */
  function lead(route: GuidanceRoute): void {
    if (isPlanned(route)) useTaxiRouteStore.getState().restoreRoute(route);
    else useTaxiGuidanceStore.getState().setRoute(route);
  }

  const ends = [
    useTaxiRouteStore.subscribe(followPlan),
    useXPlaneStateStore.subscribe(({ state }, previous) => {
      if (state !== previous.state) followAircraft(state);
    }),
    useFlightPlanStore.subscribe(followFlightPlan),
    useAppStore.subscribe(({ selectedICAO, startPosition }, previous) => {
      const isOtherStart = !isSameStart(startPosition, previous.startPosition);
      // Whoever began it: an assistant has no panel that ends it.
      const isEnding = isOtherStart || selectedICAO !== previous.selectedICAO;
      if (isEnding) useTaxiRouteStore.getState().deactivate();
      if (isOtherStart) followStart(startPosition);
    }),
  ];
  return () => {
    for (const end of ends) end();
  };
}

const isHere = (route: GuidanceRoute | null, place: GuidancePoint): boolean =>
  route?.points[0] !== undefined && metresBetween(route.points[0], place) < SAME_AIRPORT_M;

/** Stays the same when the planner publishes a way once more. */
const wayKey = ({ gatePlace, nodeIds }: GuidanceRoute): string =>
  JSON.stringify([gatePlace, nodeIds]);

const isBackAtGate = ({ gatePlace }: GuidanceRoute, aircraft: GuidancePoint): boolean =>
  gatePlace !== undefined && metresBetween(gatePlace, aircraft) < PARKED_M;

function progressAlong(route: GuidanceRoute, place: GuidancePoint, look: LastLook | null) {
  const { geometry } = analyzeGuidanceRoute(route);
  const before = look?.route === route ? look.seen.progress : null;
  return trackRouteProgress(geometry, localMetres(geometry.origin, place), before);
}

/** Whether the planner shows the way between the same stand and runway. */
function isPlanned(route: GuidanceRoute): boolean {
  const { activeTaxiIcao, direction, mode, networkNodeIds } = useTaxiRouteStore.getState();
  const { startPosition } = useAppStore.getState();
  return (
    activeTaxiIcao === route.icao &&
    direction === route.direction &&
    mode === 'network' &&
    networkNodeIds.length > 0 &&
    startPosition !== null &&
    isRouteGate(route, startPosition)
  );
}

const isSameStart = (one: StartPosition | null, other: StartPosition | null): boolean =>
  one === other ||
  (one?.airport === other?.airport && one?.type === other?.type && one?.index === other?.index);

/** Another one of the same airport. */
const isOtherGate = (route: GuidanceRoute, start: StartPosition): boolean =>
  start.airport.toUpperCase() === route.icao.toUpperCase() && !isRouteGate(route, start);
