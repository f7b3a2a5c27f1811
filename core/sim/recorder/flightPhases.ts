import { haversineMetres } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { FlightPhase } from '@common/sim/flights';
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
/** Who has not flown yet may wait long for engines, a clearance or a slot, and who has for a gate. */
const GIVEN_UP_AFTER_S = 900;
/** Where no stand is known, who taxis on later than this was at the gate. */
const LONGEST_HOLD_S = 300;

const MOVING_MS = 3;

/** A seaplane whose engines burn nothing any more is at rest, but the wind and the water move it. */
const isAdrift = ({ isOnGround, speedMs, fuelKg }: RecorderFrame, before: RecorderFrame | null) =>
  isOnGround && speedMs < MOVING_MS && fuelKg !== null && fuelKg === before?.fuelKg;

/** What must hold for a while before it counts. */
const CONDITIONS = {
  airborne: ({ isOnGround }) => !isOnGround,
  grounded: ({ isOnGround }) => isOnGround,
  moving: ({ speedMs }) => speedMs >= MOVING_MS,
  stopped: (frame, before) => isAtRest(frame) || isAdrift(frame, before),
  climbing: ({ verticalSpeedFpm }) => verticalSpeedFpm > LEVEL_FPM,
  descending: ({ verticalSpeedFpm }) => verticalSpeedFpm < -LEVEL_FPM,
  level: ({ verticalSpeedFpm }) => Math.abs(verticalSpeedFpm) <= LEVEL_FPM,
} satisfies Record<string, (frame: RecorderFrame, before: RecorderFrame | null) => boolean>;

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
 * resumed when the aircraft moves on after a stop that was not its last.
 */
export type FlightBoundary = 'flightEnd' | 'flightLeft' | 'flightStart' | 'flightResumed';

/** Tells the phases of a flight, and where one flight ends and the next begins. */
export function createFlightPhases(metresToStand: (position: Position) => number) {
  let phase: FlightPhase = 'preflight';
  let isOpen = false;
  /** Since when, on the simulator's clock, the aircraft stood as the last flight ended. */
  let restedSinceS = Number.NEGATIVE_INFINITY;
  /** How far from a stand the aircraft has parked. */
  let parkedM = Number.POSITIVE_INFINITY;
  /** The same of where its flight ended. One that is farther from a stand can't have been the gate. */
  let gateM = Number.POSITIVE_INFINITY;
  let previous: RecorderFrame | null = null;
  /** Since when, on the simulator's clock, each condition has held without a break. */
  const heldSinceS = new Map<Condition, number>();

  function heldS(
    condition: Condition,
    frame: RecorderFrame,
    before: RecorderFrame | null = null,
  ): number {
    if (!CONDITIONS[condition](frame, before)) {
      heldSinceS.delete(condition);
      return 0;
    }
    const since = heldSinceS.get(condition) ?? frame.simTimeS;
    heldSinceS.set(condition, since);
    return frame.simTimeS - since;
  }

  function startFlight(now: Situation): FlightBoundary[] {
    isOpen = true;
    const restedS = now.frame.simTimeS - restedSinceS;
    // Where stands are known, the next stop tells whether this one was the gate.
    const longestHoldS = Number.isFinite(gateM) ? GIVEN_UP_AFTER_S : LONGEST_HOLD_S;
    if (phase === 'parked' && restedS <= longestHoldS) {
      phase = now.isAirborne ? 'takeoff' : 'taxi-in';
      return ['flightResumed'];
    }
    if (!now.isAirborne) phase = 'taxi-out';
    else if (now.isApproaching) phase = 'approach';
    else phase = now.frame.heightM > CLIMB_HEIGHT_M ? 'climb' : 'takeoff';
    return ['flightStart'];
  }

  /** Whether the aircraft has been at rest for so long that what it did before is over. */
  function isOver({ stoppedS }: Situation): boolean {
    if (phase === 'parked' && parkedM <= gateM) return stoppedS >= ENDED_AFTER_S;
    return (phase === 'parked' || phase === 'taxi-out') && stoppedS >= GIVEN_UP_AFTER_S;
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
    if (isLoaded) {
      heldSinceS.clear();
      restedSinceS = Number.NEGATIVE_INFINITY;
    }
    if (isOther || (before && hasJumped(before, frame))) {
      boundaries.push('flightLeft');
      isOpen = false;
      phase = 'preflight';
      heldSinceS.clear();
    } else if (isLoaded && isOpen && LANDED_PHASES.has(phase)) {
      // It may taxi on from here, but what flies is another one.
      boundaries.push('flightEnd');
      isOpen = false;
      phase = 'parked';
      restedSinceS = frame.simTimeS;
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
      stoppedS: heldS('stopped', frame, before),
    };
    const isGrounded = heldS('grounded', frame) >= 1;

    if (!isOpen) {
      if (now.isAirborne || now.isMoving) boundaries.push(...startFlight(now));
      else if (phase !== 'parked') phase = 'preflight';
    } else if (AIRBORNE_PHASES.has(phase) && isGrounded) {
      phase = 'landed';
      gateM = Number.POSITIVE_INFINITY;
    } else if (isOver(now)) {
      isOpen = false;
      restedSinceS = frame.simTimeS - now.stoppedS;
      gateM = parkedM;
      boundaries.push('flightEnd');
    } else {
      const next = CHANGES[phase].find(([holds]) => holds(now))?.[1];
      if (next === 'parked') parkedM = metresToStand(frame.position);
      phase = next ?? phase;
    }
    return boundaries;
  }

  return {
    push,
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
