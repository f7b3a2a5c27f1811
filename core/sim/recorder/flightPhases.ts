import { haversineMetres } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { FlightPhase } from '@common/sim/flights';
import { LONG_REST_S } from './blockTimes';
import { isAtRest, isFlown, type RecorderFrame } from './recorderFrame';

/** Above it, a take-off has become a climb. */
const CLIMB_HEIGHT_M = 150;
const LOW_HEIGHT_M = 915;
const MOVING_MS = 3;
const TAXI_SPEED_MS = 15;
const LEVEL_FPM = 300;
const TELEPORT_M = 20_000;
/** What a flight that was loaded nearby has otherwise, while flying changes it but slowly. */
const OTHER_HEIGHT_M = 50;
const OTHER_FUEL_SHARE = 0.01;
const OTHER_PLACE_M = 50;
/** Who has just taken off may begin anew a little behind. */
const OTHER_PLACE_IN_FLIGHT_M = 2000;
const ENDED_AFTER_S = 90;
/** Gates and slots can take long, but who waits for them is not parked. */
const LONGEST_WAIT_S = 1800;
const AT_STAND_M = 30;
/** A minute at a stand, or with the engines off, tells as much as so many of waiting elsewhere. */
const PARKED_WEIGHT = 10;
/** Who moves on after a rest that weighs more is on the way out. */
const LONGEST_HOLD_S = 300;

/** With the engines off, a ship, the wind or a tractor may move it. */
const isStanding = (frame: RecorderFrame) =>
  isAtRest(frame) || (frame.isOnGround && frame.isShutDown);

/** What counts once it has been so for some seconds. */
const CONDITIONS = [
  ['airborne', 1, ({ isOnGround }) => !isOnGround],
  ['grounded', 1, ({ isOnGround }) => isOnGround],
  ['moving', 2, ({ speedMs, isShutDown }) => speedMs >= MOVING_MS && !isShutDown],
  ['slow', 0, ({ speedMs }) => speedMs < TAXI_SPEED_MS],
  ['stopped', 20, isStanding],
  ['climbing', 15, ({ verticalSpeedFpm }) => verticalSpeedFpm > LEVEL_FPM],
  ['descending', 15, ({ verticalSpeedFpm }) => verticalSpeedFpm < -LEVEL_FPM],
  ['sinking', 0, ({ verticalSpeedFpm }) => verticalSpeedFpm < -LEVEL_FPM],
  ['level', 60, ({ verticalSpeedFpm }) => Math.abs(verticalSpeedFpm) <= LEVEL_FPM],
  ['clear', 0, ({ heightM }) => heightM > CLIMB_HEIGHT_M],
  ['low', 0, ({ heightM }) => heightM < LOW_HEIGHT_M],
  ['high', 0, ({ heightM }) => heightM >= LOW_HEIGHT_M],
] as const satisfies [string, afterS: number, isMet: (frame: RecorderFrame) => boolean][];

type Condition = (typeof CONDITIONS)[number][0];
type Change = [when: Condition[], next: FlightPhase];

const LIFT_OFF: Change = [['airborne'], 'takeoff'];
const TOUCHDOWN: Change = [['grounded'], 'landed'];

/** How each phase of an open flight ends; the first that holds counts. */
const CHANGES: Record<FlightPhase, Change[]> = {
  preflight: [],
  'taxi-out': [LIFT_OFF],
  takeoff: [TOUCHDOWN, [['clear'], 'climb']],
  climb: [
    TOUCHDOWN,
    [['low', 'sinking'], 'approach'],
    [['descending'], 'descent'],
    [['level', 'high'], 'cruise'],
  ],
  cruise: [
    TOUCHDOWN,
    [['low', 'sinking'], 'approach'],
    [['descending'], 'descent'],
    [['climbing'], 'climb'],
  ],
  descent: [TOUCHDOWN, [['low'], 'approach'], [['climbing'], 'climb'], [['level'], 'cruise']],
  approach: [TOUCHDOWN, [['climbing', 'high'], 'climb']],
  landed: [LIFT_OFF, [['slow'], 'taxi-in']],
  'taxi-in': [LIFT_OFF, [['stopped'], 'parked']],
  // A short stop, behind the runway perhaps, ends nothing.
  parked: [LIFT_OFF, [['moving'], 'taxi-in']],
};

const AIRBORNE_PHASES = new Set<FlightPhase>(['takeoff', 'climb', 'cruise', 'descent', 'approach']);
const LANDED_PHASES = new Set<FlightPhase>(['landed', 'taxi-in', 'parked']);

/**
 * A flight is left when another is loaded or the aircraft put elsewhere: it ended before that. It is
 * resumed when the aircraft moves on after a stop that may not have been its last.
 */
export type FlightBoundary = 'flightEnd' | 'flightLeft' | 'flightStart' | 'flightResumed';

interface Rest {
  since: RecorderFrame;
  /** At a stand, or with the engines off; null until somebody asks. */
  isParked: boolean | null;
}

/** Who pauses, or lets the computer sleep, rests all the while. */
const restedS = ({ since }: Rest, now: RecorderFrame) =>
  Math.max(now.simTimeS - since.simTimeS, (now.at - since.at) / 1000);

/**
 * The heaviest rest between a landing and the next take-off was the one at the gate. What is infinitely
 * heavy was the last of its flight, whatever comes.
 */
function weigh(rest: Rest, now: RecorderFrame): number {
  // A pause before the runway makes no gate of it.
  const seconds = rest.isParked ? restedS(rest, now) : now.simTimeS - rest.since.simTimeS;
  if (seconds >= (rest.isParked ? LONG_REST_S : LONGEST_WAIT_S)) return Number.POSITIVE_INFINITY;
  return seconds * (rest.isParked ? PARKED_WEIGHT : 1);
}

/** Tells the phases of a flight, and where one flight ends and the next begins. */
export function createFlightPhases(metresToStand: (position: Position) => number) {
  let phase: FlightPhase = 'preflight';
  let isOpen = false;
  /** The one that goes on; between flights, that in which the last one ended. */
  let rest: Rest | null = null;
  /** That of the rest which the open flight began after; none once it has landed. */
  let gateWeight = 0;
  let previous: RecorderFrame | null = null;
  /** Since when, on the simulator's clock, each condition has been met without a break. */
  let metSinceS = new Map<Condition, number>();

  /** Answers the conditions that count by now. */
  function watchConditions(frame: RecorderFrame): Set<Condition> {
    const now = frame.simTimeS;
    const met = CONDITIONS.filter(([, , isMet]) => isMet(frame));
    metSinceS = new Map(met.map(([name]) => [name, metSinceS.get(name) ?? now]));
    const counting = met.filter(([name, afterS]) => now - (metSinceS.get(name) ?? now) >= afterS);
    return new Set(counting.map(([name]) => name));
  }

  function watchRest(frame: RecorderFrame): void {
    if (isOpen) rest = isStanding(frame) ? (rest ?? { since: frame, isParked: null }) : null;
    if (rest && frame.isShutDown) rest.isParked = true;
  }

  /** Whether the aircraft has been at rest for so long that what it did before is over. */
  function isOver(frame: RecorderFrame): boolean {
    if (!rest || restedS(rest, frame) < ENDED_AFTER_S) return false;
    rest.isParked ??= metresToStand(frame.position) <= AT_STAND_M;
    return weigh(rest, frame) >= gateWeight;
  }

  function startFlight(frame: RecorderFrame, conditions: Set<Condition>): FlightBoundary {
    gateWeight = rest ? weigh(rest, frame) : Number.POSITIVE_INFINITY;
    isOpen = true;
    rest = null;
    if (!conditions.has('airborne')) phase = gateWeight < LONGEST_HOLD_S ? 'taxi-in' : 'taxi-out';
    else if (conditions.has('low') && conditions.has('sinking')) phase = 'approach';
    else phase = conditions.has('clear') ? 'climb' : 'takeoff';
    return Number.isFinite(gateWeight) ? 'flightResumed' : 'flightStart';
  }

  function endFlight(boundary: FlightBoundary, next: FlightPhase): FlightBoundary {
    isOpen = false;
    phase = next;
    return boundary;
  }

  /**
   * Takes every frame in turn, and answers whether a flight ended or started with this one. Another
   * aircraft may have been loaded.
   */
  function push(frame: RecorderFrame, isOtherAircraft = false): FlightBoundary | null {
    if (!isFlown(frame)) return null;
    const before = previous ?? frame;
    previous = frame;
    // The clock goes back when a flight is loaded. Nearby, one that is like the last goes on with it.
    const isLoaded = frame.simTimeS < before.simTimeS;
    const otherPlaceM = AIRBORNE_PHASES.has(phase) ? OTHER_PLACE_IN_FLIGHT_M : OTHER_PLACE_M;
    const isOther =
      isOtherAircraft ||
      isLoadedOtherwise(before, frame) ||
      metresBetween(before, frame) > otherPlaceM;
    const isLeft = (isLoaded && isOther) || hasJumped(before, frame);
    if (isLoaded || isLeft) {
      metSinceS.clear();
      rest = null;
    }
    const conditions = watchConditions(frame);
    if (isLeft) return endFlight('flightLeft', 'preflight');
    if (isLoaded && isOpen && LANDED_PHASES.has(phase)) {
      // It may taxi on from here, but what flies is another one.
      rest = { since: frame, isParked: null };
      return endFlight('flightEnd', 'parked');
    }
    // Also where the first that is heard after a pause is that it moves.
    if (isOpen && isOver(frame)) return endFlight('flightEnd', 'parked');
    watchRest(frame);
    if (!isOpen) {
      const isStarting = conditions.has('airborne') || conditions.has('moving');
      return isStarting ? startFlight(frame, conditions) : null;
    }
    const change = CHANGES[phase].find(([when]) => when.every((name) => conditions.has(name)));
    phase = change?.[1] ?? phase;
    if (phase === 'landed') gateWeight = 0;
    return null;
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
