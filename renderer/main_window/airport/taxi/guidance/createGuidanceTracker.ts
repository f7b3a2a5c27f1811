import type { FlightStripGuidance, GuidancePoint, GuidanceRoute } from '@common/app/flightStrip';
import { localMetres } from '../taxiGeometry';
import { analyzeGuidanceRoute, type GuidanceAnalysis } from './analyzeGuidanceRoute';
import { followedRoute } from './followedRoute';
import { type GuidanceView, guidanceView } from './guidanceView';
import {
  type FlatPoint,
  flatDistance,
  flatPointBearing,
  pointAlongRoute,
  sliceRoute,
} from './routeGeometry';
import { type GuidanceProgress, trackRouteProgress } from './trackRouteProgress';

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
export const REACH_M = 1500;
const ARROW_LOOK_AHEAD_M = 40;
const ARROW_MIN_M = 3;

interface AircraftPosition extends GuidancePoint {
  /** True degrees. */
  heading?: number;
}

/** Measures how far the aircraft has come along the route that it follows. */
export function createGuidanceTracker() {
  let last: { route: GuidanceRoute; progress: GuidanceProgress } | null = null;

  return {
    update(guidance: FlightStripGuidance, position: AircraftPosition | null): GuidanceState | null {
      const route = followedRoute(guidance);
      if (!route || !position) return null;
      const analysis = analyzeGuidanceRoute(route);
      const place = localMetres(analysis.geometry.origin, position);
      const before = last?.route === route ? last.progress : null;
      const progress = trackRouteProgress(analysis.geometry, place, before, position.heading);
      last = { route, progress };
      if (progress.lateral > REACH_M) return null;
      const state = guidanceState({ route, analysis, progress, place });
      // On its way out, an aircraft needs nothing of the way in but to know that it is over.
      return route.direction === guidance.going || state.view.arrived ? state : null;
    },
  };
}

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
