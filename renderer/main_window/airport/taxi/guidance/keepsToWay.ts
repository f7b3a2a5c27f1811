import type { GuidanceLeg, GuidanceRoute } from '@common/app/flightStrip';
import { brakingDistanceM } from '../leaveRunway';
import type { TaxiingAircraft } from '../startsAhead';
import { angleBetween, flatBearing, localMetres, metresBetween } from '../taxiGeometry';
import { analyzeGuidanceRoute } from './analyzeGuidanceRoute';
import { APPROACH_M } from './guidanceView';
import { turnAngleAt } from './routeGeometry';
import {
  END_REACH_M,
  type GuidanceProgress,
  ON_ROUTE_M,
  trackRouteProgress,
} from './trackRouteProgress';

/** What was seen of an aircraft and its way the last time. */
export interface Look {
  /** Else the way has to be searched anew from where the aircraft is. */
  isKept: boolean;
  aircraft: TaxiingAircraft;
  progress: GuidanceProgress;
  /** How far along the way it has been, in metres. */
  farthest: number;
}

const TAIL_FIRST_DEG = 120;
/** From one look to the next, no aircraft is pushed so far: a launch has put it there. */
const MOST_PUSHED_M = 100;
const BESIDE_M = 20;
const FARTHER_OFF_M = 5;
const BACK_M = 30;

/** Whether an aircraft still goes where its way leads. */
export function keepsToWay(
  route: GuidanceRoute,
  before: Look | null,
  aircraft: TaxiingAircraft,
): Look {
  const { geometry, drawEnd, events } = analyzeGuidanceRoute(route);
  const place = localMetres(geometry.origin, aircraft);
  const progress = trackRouteProgress(geometry, place, before?.progress ?? null, aircraft.heading);
  const { along, lateral, joined, reachedEnd, passedEnd } = progress;
  const farthest = Math.max(before?.farthest ?? 0, lateral <= ON_ROUTE_M ? along : 0);

  const isOver =
    route.direction === 'departure'
      ? reachedEnd || passedEnd || along > drawEnd
      : reachedEnd && lateral <= END_REACH_M;
  const movesTailFirst =
    before !== null &&
    metresBetween(before.aircraft, aircraft) < MOST_PUSHED_M &&
    angleBetween(flatBearing(before.aircraft, aircraft), aircraft.heading) > TAIL_FIRST_DEG;
  // An aircraft that turns round needs more room than the line does.
  const turnsRound = events.some(
    (event) =>
      event.kind === 'turn' &&
      event.turn.startsWith('sharp') &&
      Math.abs(event.at - along) < ON_ROUTE_M,
  );
  const isLeaving =
    before !== null &&
    !turnsRound &&
    lateral > BESIDE_M &&
    lateral >= before.progress.lateral + FARTHER_OFF_M;
  const goesOn = lateral <= ON_ROUTE_M && along >= farthest - BACK_M;
  const isNearer = before === null || lateral < before.progress.lateral;
  const isComing = !joined && lateral <= APPROACH_M && isNearer;
  const isKept =
    isOver ||
    movesTailFirst ||
    (!missesExit(route, progress, aircraft) && !isLeaving && (goesOn || isComing));
  return { isKept, aircraft, progress, farthest };
}

/** Metres a second at which an aircraft takes an exit that leaves the runway at a small angle. */
const FAST_EXIT_SPEED = 26;
const FAST_EXIT_DEG = 45;
const HARDEST_BRAKING = 3;

/** A landing aircraft is too fast for the exit that it was to take. */
function missesExit(
  route: GuidanceRoute,
  { segment, along }: GuidanceProgress,
  aircraft: TaxiingAircraft,
): boolean {
  const isOff = ({ isRunway }: GuidanceLeg) => !isRunway;
  const exit = route.legs.findIndex(isOff);
  if (route.direction === 'departure' || exit <= segment) return false;
  const { geometry } = analyzeGuidanceRoute(route);
  const isFastExit = Math.abs(turnAngleAt(geometry, exit, exit)) < FAST_EXIT_DEG;
  const exitSpeed = isFastExit ? FAST_EXIT_SPEED : undefined;
  const toExit = (geometry.alongs[exit] ?? 0) - along;
  return brakingDistanceM(aircraft, HARDEST_BRAKING, exitSpeed) > toExit;
}
