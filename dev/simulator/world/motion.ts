import { headingDelta, normalizeDegrees } from '@common/geo/angles';
import { degToRad, destinationPoint, radToDeg } from '@common/geo/greatCircle';
import { metresToNm } from '@common/geo/lengths';
import type { Position } from '@common/geo/position';
import { clamp } from '@common/math/clamp';

/** Where an aircraft is and how it moves: metres, seconds, and degrees from true north. */
export interface Motion {
  position: Position;
  altitudeM: number;
  groundM: number;
  headingDeg: number;
  pitchDeg: number;
  rollDeg: number;
  speedMs: number;
  verticalSpeedMs: number;
  gNormal: number;
}

/** What the pilot aims for. */
export interface Aim {
  headingDeg: number;
  speedMs: number;
  altitudeM: number;
  /** Goes on down at this pace however near the ground is. */
  sinkMs?: number;
  /** The landing gear throws the aircraft back up. */
  bounces?: boolean;
}

interface Limits {
  liftOffMs: number;
  climbMs: number;
}

const GRAVITY = 9.81;
const MAX_ROLL_DEG = 25;
const ROLL_DEG_PER_S = 6;
const MAX_DESCENT_MS = 9;
const VERTICAL_ACCELERATION = 1.2;
const AIR_ACCELERATION = 0.8;
const GROUND_ACCELERATION = 2.4;
/**
 * How far the landing gear gives way under the weight of the aircraft, and how it swings. It is stiff:
 * a descent ends between two of the moments that the simulator tells of.
 */
const GEAR_TRAVEL_M = 0.08;
const GEAR_STIFFNESS = GRAVITY / GEAR_TRAVEL_M;
/** It takes the blow and lets go slowly, but for a bounce. */
const GEAR_DAMPING = { down: 6, up: 14, bounce: 3 };
/** The share of the weight that the wings carry at the most while the wheels are down. */
const MOST_CARRIED = 0.6;
const AT_REST = 1e-3;

/** Some wheel touches it. */
export const isOnGround = ({ altitudeM, groundM }: Motion) => altitudeM < groundM + GEAR_TRAVEL_M;

/** The aircraft some moments later, as far toward the aim as it gets. */
export function move(now: Motion, aim: Aim, { liftOffMs, climbMs }: Limits, seconds: number) {
  const wasOnGround = isOnGround(now);
  const approach = (value: number, target: number, perSecond: number) =>
    value + clamp(target - value, -perSecond * seconds, perSecond * seconds);

  const acceleration = wasOnGround ? GROUND_ACCELERATION : AIR_ACCELERATION;
  const speedMs = approach(now.speedMs, aim.speedMs, acceleration);

  const toTurn = headingDelta(now.headingDeg, aim.headingDeg);
  const rollDeg = wasOnGround
    ? 0
    : approach(now.rollDeg, clamp(1.5 * toTurn, -MAX_ROLL_DEG, MAX_ROLL_DEG), ROLL_DEG_PER_S);
  const turnDeg = wasOnGround
    ? toTurn
    : radToDeg((GRAVITY * Math.tan(degToRad(rollDeg))) / speedMs) * seconds;
  const headingDeg = normalizeDegrees(now.headingDeg + turnDeg);

  // The nearer to the height aimed for, the slower: before a landing, that is the flare.
  const canFly = !wasOnGround || speedMs >= liftOffMs;
  const wanted = clamp((aim.altitudeM - now.altitudeM) / 4, -MAX_DESCENT_MS, climbMs);
  const isRolling = wasOnGround && !(canFly && aim.altitudeM > now.groundM + GEAR_TRAVEL_M);
  const verticalSpeedMs = isRolling
    ? now.verticalSpeedMs + gearAcceleration(now, aim, liftOffMs) * seconds
    : approach(
        now.verticalSpeedMs,
        Math.min(wanted, -(aim.sinkMs ?? -climbMs)),
        VERTICAL_ACCELERATION,
      );
  const altitudeM = now.altitudeM + verticalSpeedMs * seconds;
  const isAtRest =
    isRolling && Math.abs(verticalSpeedMs) < AT_REST && Math.abs(altitudeM - now.groundM) < AT_REST;
  const lift = (verticalSpeedMs - now.verticalSpeedMs) / seconds / GRAVITY;

  return {
    position: destinationPoint(now.position, headingDeg, metresToNm(speedMs * seconds)),
    altitudeM: isAtRest ? now.groundM : altitudeM,
    groundM: now.groundM,
    headingDeg,
    rollDeg,
    pitchDeg: canFly ? radToDeg(Math.atan2(verticalSpeedMs, speedMs)) + 3 : 0,
    speedMs,
    verticalSpeedMs: isAtRest ? 0 : verticalSpeedMs,
    gNormal: 1 / Math.cos(degToRad(rollDeg)) + lift,
  } satisfies Motion;
}

/** The springs of the wheels push up as far as they are pressed, and the wings carry their share. */
function gearAcceleration(now: Motion, { bounces }: Aim, liftOffMs: number): number {
  const pressed = GEAR_STIFFNESS * (now.groundM - now.altitudeM);
  const carried = GRAVITY * Math.min(MOST_CARRIED, (now.speedMs / liftOffMs) ** 2);
  const soft = now.verticalSpeedMs < 0 ? GEAR_DAMPING.down : GEAR_DAMPING.up;
  const damping = bounces ? GEAR_DAMPING.bounce : soft;
  return pressed + carried - damping * now.verticalSpeedMs;
}
