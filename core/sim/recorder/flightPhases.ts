import { haversineMetres } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { FlightPhase } from '@common/sim/flights';
import { LONG_REST_S } from './blockTimes';
import { isAtRest, isFlown, type RecorderFrame } from './recorderFrame';

/** Above it, a take-off has become a climb. */
const CLIMB_HEIGHT_M = 150;
const LOW_HEIGHT_M = 915;
const TAXI_SPEED_MS = 15;
const LEVEL_FPM = 300;
const TELEPORT_M = 20_000;
/** What a flight that was loaded nearby has otherwise, while flying changes it but slowly. */
const OTHER_HEIGHT_M = 50;
const OTHER_FUEL_SHARE = 0.01;
const OTHER_PLACE_M = 50;
const PARKED_AFTER_S = 20;
const ENDED_AFTER_S = 90;
/** Gates and slots can take long, but who waits for them is not parked. */
const LONGEST_WAIT_S = 1800;
const AT_STAND_M = 30;
/** A minute at a stand, or with the engines off, tells as much as so many of waiting elsewhere. */
const PARKED_WEIGHT = 10;
/** Who moves on after a rest that weighs more is on the way out. */
const LONGEST_HOLD_S = 300;

const MOVING_MS = 3;

/** What must hold for a while before it counts. */
const CONDITIONS = {
  airborne: ({ isOnGround }) => !isOnGround,
  grounded: ({ isOnGround }) => isOnGround,
  moving: ({ speedMs, isShutDown }) => speedMs >= MOVING_MS && !isShutDown,
  climbing: ({ verticalSpeedFpm }) => verticalSpeedFpm > LEVEL_FPM,
  descending: ({ verticalSpeedFpm }) => verticalSpeedFpm < -LEVEL_FPM,
  level: ({ verticalSpeedFpm }) => Math.abs(verticalSpeedFpm) <= LEVEL_FPM,
} satisfies Record<string, (frame: RecorderFrame) => boolean>;

type Condition = keyof typeof CONDITIONS;

interface Situation {
  frame: RecorderFrame;
  isAirborne: boolean;
  isMoving: boolean;
  isClimbing: boolean;
  isDescending: boolean;
  isLevel: boolean;
  isLow: boolean;
  /** Low, and going down already. */
  isApproaching: boolean;
  stoppedS: number;
}

type Change = [holds: (now: Situation) => boolean, next: FlightPhase];

const LIFT_OFF: Change = [({ isAirborne }) => isAirborne, 'takeoff'];

/** How each phase of an open flight ends; the first that holds counts. */
const CHANGES: Record<FlightPhase, Change[]> = {
  preflight: [],
  'taxi-out': [LIFT_OFF],
  takeoff: [[({ frame }) => frame.heightM > CLIMB_HEIGHT_M, 'climb']],
  climb: [
    [({ isApproaching }) => isApproaching, 'approach'],
    [({ isDescending }) => isDescending, 'descent'],
    [({ isLevel, isLow }) => isLevel && !isLow, 'cruise'],
  ],
  cruise: [
    [({ isApproaching }) => isApproaching, 'approach'],
    [({ isDescending }) => isDescending, 'descent'],
    [({ isClimbing }) => isClimbing, 'climb'],
  ],
  descent: [
    [({ isLow }) => isLow, 'approach'],
    [({ isClimbing }) => isClimbing, 'climb'],
    [({ isLevel }) => isLevel, 'cruise'],
  ],
  approach: [[({ isClimbing, isLow }) => isClimbing && !isLow, 'climb']],
  landed: [LIFT_OFF, [({ frame }) => frame.speedMs < TAXI_SPEED_MS, 'taxi-in']],
  'taxi-in': [LIFT_OFF, [({ stoppedS }) => stoppedS >= PARKED_AFTER_S, 'parked']],
  // A short stop, behind the runway perhaps, ends nothing.
  parked: [LIFT_OFF, [({ isMoving }) => isMoving, 'taxi-in']],
};

const AIRBORNE_PHASES = new Set<FlightPhase>(['takeoff', 'climb', 'cruise', 'descent', 'approach']);
const LANDED_PHASES = new Set<FlightPhase>(['landed', 'taxi-in', 'parked']);

/**
 * A flight is left when another is loaded or the aircraft put elsewhere: it ended before that. It is
 * resumed when the aircraft moves on after a stop that may not have been its last.
 */
export type FlightBoundary = 'flightEnd' | 'flightLeft' | 'flightStart' | 'flightResumed';

interface Rest {
  /** On the simulator's clock. A pause puts it back. */
  sinceS: number;
  /** At a stand, or with the engines off; null until somebody asks. */
  isParked: boolean | null;
}

const isLong = ({ sinceS, isParked }: Rest, untilS: number) =>
  untilS - sinceS >= (isParked ? LONG_REST_S : LONGEST_WAIT_S);

/** The heaviest rest between a landing and the next take-off was the one at the gate. */
const weigh = ({ sinceS, isParked }: Rest, untilS: number) =>
  (untilS - sinceS) * (isParked ? PARKED_WEIGHT : 1);

/** Tells the phases of a flight, and where one flight ends and the next begins. */
export function createFlightPhases(metresToStand: (position: Position) => number) {
  let phase: FlightPhase = 'preflight';
  let isOpen = false;
  /** The one that goes on; between flights, that in which the last one ended. */
  let rest: Rest | null = null;
  /** That of the rest which the open flight began after; none once it has landed. */
  let gateWeight = 0;
  let previous: RecorderFrame | null = null;
  /** Since when, on the simulator's clock, each condition has held without a break. */
  const heldSinceS = new Map<Condition, number>();

  function heldS(condition: Condition, frame: RecorderFrame): number {
    if (!CONDITIONS[condition](frame)) {
      heldSinceS.delete(condition);
      return 0;
    }
    const since = heldSinceS.get(condition) ?? frame.simTimeS;
    heldSinceS.set(condition, since);
    return frame.simTimeS - since;
  }

  function startFlight(now: Situation): FlightBoundary {
    const { simTimeS } = now.frame;
    const isResumed = rest !== null && !isLong(rest, simTimeS);
    gateWeight = rest ? weigh(rest, simTimeS) : Number.POSITIVE_INFINITY;
    isOpen = true;
    rest = null;
    if (!now.isAirborne) phase = gateWeight < LONGEST_HOLD_S ? 'taxi-in' : 'taxi-out';
    else if (now.isApproaching) phase = 'approach';
    else phase = now.frame.heightM > CLIMB_HEIGHT_M ? 'climb' : 'takeoff';
    return isResumed ? 'flightResumed' : 'flightStart';
  }

  /** Answers how long the aircraft has been at rest. */
  function watchRest(frame: RecorderFrame): number {
    const { isOnGround, isShutDown, simTimeS } = frame;
    const isStanding = isAtRest(frame) || (isOnGround && isShutDown);
    if (isOpen) rest = isStanding ? (rest ?? { sinceS: simTimeS, isParked: null }) : null;
    if (rest && isShutDown) rest.isParked = true;
    return rest ? simTimeS - rest.sinceS : 0;
  }

  /** Whether the aircraft has been at rest for so long that what it did before is over. */
  function isOver({ frame, stoppedS }: Situation): boolean {
    if (!rest || stoppedS < ENDED_AFTER_S) return false;
    rest.isParked ??= metresToStand(frame.position) <= AT_STAND_M;
    return isLong(rest, frame.simTimeS) || weigh(rest, frame.simTimeS) > gateWeight;
  }

  /**
   * Takes every frame in turn, and answers the flights that ended and started with this one. Another
   * aircraft may have been loaded.
   */
  function push(frame: RecorderFrame, isOtherAircraft = false): FlightBoundary[] {
    if (!isFlown(frame)) return [];
    const boundaries: FlightBoundary[] = [];
    const before = previous;
    previous = frame;
    // The clock goes back when a flight is loaded. Nearby, one that is like the last goes on with it.
    const isLoaded = before !== null && frame.simTimeS < before.simTimeS;
    const isOther =
      isLoaded &&
      (isOtherAircraft ||
        isLoadedOtherwise(before, frame) ||
        // A glider has no fuel that would tell.
        (LANDED_PHASES.has(phase) && metresBetween(before, frame) > OTHER_PLACE_M));
    const isLeft = isOther || (before !== null && hasJumped(before, frame));
    if (isLoaded || isLeft) {
      heldSinceS.clear();
      rest = null;
    }
    if (isLeft) {
      boundaries.push('flightLeft');
      isOpen = false;
      phase = 'preflight';
    } else if (isLoaded && isOpen && LANDED_PHASES.has(phase)) {
      // It may taxi on from here, but what flies is another one.
      boundaries.push('flightEnd');
      isOpen = false;
      phase = 'parked';
      rest = { sinceS: frame.simTimeS, isParked: null };
    }

    const isLow = frame.heightM < LOW_HEIGHT_M;
    const now: Situation = {
      frame,
      isAirborne: heldS('airborne', frame) >= 1,
      isMoving: heldS('moving', frame) >= 2,
      isClimbing: heldS('climbing', frame) >= 15,
      isDescending: heldS('descending', frame) >= 15,
      isLevel: heldS('level', frame) >= 60,
      isLow,
      isApproaching: isLow && CONDITIONS.descending(frame),
      stoppedS: watchRest(frame),
    };
    const isGrounded = heldS('grounded', frame) >= 1;

    if (!isOpen) {
      if (now.isAirborne || now.isMoving) boundaries.push(startFlight(now));
    } else if (AIRBORNE_PHASES.has(phase) && isGrounded) {
      phase = 'landed';
      gateWeight = 0;
    } else if (isOver(now)) {
      isOpen = false;
      phase = 'parked';
      boundaries.push('flightEnd');
    } else {
      phase = CHANGES[phase].find(([holds]) => holds(now))?.[1] ?? phase;
    }
    return boundaries;
  }

  return {
    push,
    /** Who pauses at the gate is at rest there, too. */
    pause(seconds: number): void {
      if (rest) rest.sinceS -= seconds;
    },
    current: () => phase,
    isAirborne: () => AIRBORNE_PHASES.has(phase),
  };
}

/** Farther than it can have flown: nothing may have been heard of it for a while. */
function hasJumped(before: RecorderFrame, now: RecorderFrame): boolean {
  const flownM =
    Math.max(0, now.simTimeS - before.simTimeS) * Math.max(before.speedMs, now.speedMs);
  return metresBetween(before, now) > TELEPORT_M + flownM;
}

const metresBetween = ({ position: from }: RecorderFrame, { position: to }: RecorderFrame) =>
  haversineMetres(from.latitude, from.longitude, to.latitude, to.longitude);

function isLoadedOtherwise(before: RecorderFrame, now: RecorderFrame): boolean {
  const isRefuelled =
    before.fuelKg !== null &&
    now.fuelKg !== null &&
    Math.abs(now.fuelKg - before.fuelKg) > OTHER_FUEL_SHARE * before.fuelKg;
  return isRefuelled || Math.abs(now.heightM - before.heightM) > OTHER_HEIGHT_M;
}
