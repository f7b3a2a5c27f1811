import type {
  FlightStripGuidance,
  GuidancePoint,
  GuidanceRoute,
  TaxiDirection,
} from '@common/app/flightStrip';
import { angleBetween, localMetres } from '../taxiGeometry';
import { analyzeGuidanceRoute, type GuidanceAnalysis } from './analyzeGuidanceRoute';
import { type GuidanceView, guidanceView } from './guidanceView';
import {
  type FlatPoint,
  flatDistance,
  flatPointBearing,
  pointAlongRoute,
  sliceRoute,
} from './routeGeometry';
import { type GuidanceProgress, ON_ROUTE_M, trackRouteProgress } from './trackRouteProgress';

export interface GuidanceState {
  /** The followed one. */
  route: GuidanceRoute;
  progress: GuidanceProgress;
  view: GuidanceView;
  /** The line from the aircraft to where it is drawn to. */
  remaining: readonly GuidancePoint[];
  /** The one that the aircraft is on. */
  taxiway: string | null;
  /** True degrees to where the aircraft should head; null where there is nowhere to go. */
  bearing: number | null;
}

/** Routes farther away concern another airport, or another flight. */
const REACH_M = 1500;
const ARROW_LOOK_AHEAD_M = 40;
const ARROW_MIN_M = 3;

interface AircraftPosition extends GuidancePoint {
  /** True degrees. */
  heading?: number;
}

/** Follows the aircraft along one of the published routes until that is done. */
export function createGuidanceTracker() {
  const progressByRoute = new WeakMap<GuidanceRoute, GuidanceProgress>();
  let followed: TaxiDirection | null = null;

  return {
    update(
      routes: readonly GuidanceRoute[],
      position: AircraftPosition | null,
    ): GuidanceState | null {
      if (!position) return null;
      const within: GuidanceState[] = [];
      for (const route of routes) {
        const analysis = analyzeGuidanceRoute(route);
        const { geometry } = analysis;
        const place = localMetres(geometry.origin, position);
        const previous = progressByRoute.get(route) ?? null;
        const tracked = trackRouteProgress(geometry, place, previous);
        if (!tracked) continue;
        const progress =
          route.direction === 'arrival' && !tracked.joined && isHeadingForStart(position, place)
            ? { ...tracked, segment: 0, along: 0, lateral: flatDistance(place, START) }
            : tracked;
        progressByRoute.set(route, progress);
        if (progress.lateral > REACH_M) continue;
        within.push(guidanceState({ route, analysis, progress, place }));
      }
      const current = chooseRoute(within, followed);
      followed = current?.route.direction ?? null;
      return current;
    },
  };
}

/** So near to the start of a departure the aircraft is parked at its stand. */
const AT_STAND_M = 100;

/**
 * The departure goes with the take-off, so it comes before the arrival. The pilot may plan it on the way
 * in already, and is led to the stand first.
 */
function chooseRoute(
  within: readonly GuidanceState[],
  followed: TaxiDirection | null,
): GuidanceState | null {
  const departure = within.find(({ route }) => route.direction === 'departure');
  const arrival = within.find(({ route }) => route.direction === 'arrival');
  if (!departure || !arrival) return departure ?? arrival ?? null;
  const { along, lateral } = departure.progress;
  const isAtStand = along + lateral <= AT_STAND_M;
  const isArrivalOver = arrival.view.arrived || (arrival.view.offRoute && isAtStand);
  const isTaxiingIn =
    followed === 'arrival' ||
    (followed === null &&
      !isAtStand &&
      lateral > ON_ROUTE_M &&
      arrival.progress.lateral <= ON_ROUTE_M);
  return isTaxiingIn && !isArrivalOver ? arrival : departure;
}

/** Of a route, on its plane. */
const START: FlatPoint = { x: 0, y: 0 };
const STRAIGHT_AHEAD_DEG = 10;

/** So an aircraft rolls down the runway after its landing, past later parts of its route. */
const isHeadingForStart = ({ heading }: AircraftPosition, place: FlatPoint): boolean =>
  heading !== undefined &&
  angleBetween(heading, flatPointBearing(place, START)) <= STRAIGHT_AHEAD_DEG;

interface Followed {
  route: GuidanceRoute;
  analysis: GuidanceAnalysis;
  progress: GuidanceProgress;
  /** Of the aircraft, on the route's plane. */
  place: FlatPoint;
}

function guidanceState({ route, analysis, progress, place }: Followed): GuidanceState {
  const { geometry, events, drawEnd } = analysis;
  const { along, segment, joined } = progress;
  const view = guidanceView(events, progress, geometry.total);
  const isOnRoute = joined && !view.offRoute && !view.departed;
  const leg = isOnRoute ? route.legs[segment] : undefined;
  const target = pointAlongRoute(geometry, along + (isOnRoute ? ARROW_LOOK_AHEAD_M : 0)).point;
  // An aircraft that is elsewhere has none of the route behind it.
  const isElsewhere = !joined && view.offRoute;
  const hasWayToGo = !view.arrived && !view.departed && flatDistance(place, target) >= ARROW_MIN_M;
  return {
    route,
    progress,
    view,
    remaining: view.departed ? [] : sliceRoute(geometry, isElsewhere ? 0 : along, drawEnd),
    taxiway: (leg && !leg.isRunway && leg.name) || null,
    bearing: hasWayToGo ? flatPointBearing(place, target) : null,
  };
}

/** The published ones, the departure first. */
export const guidanceRoutes = ({ departure, arrival }: FlightStripGuidance): GuidanceRoute[] =>
  [departure, arrival].filter((route) => route !== null);
