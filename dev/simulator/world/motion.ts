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

export const isOnGround = ({ altitudeM, groundM }: Motion) => altitudeM <= groundM;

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
  const verticalSpeedMs = canFly ? approach(now.verticalSpeedMs, wanted, VERTICAL_ACCELERATION) : 0;
  const altitudeM = Math.max(now.groundM, now.altitudeM + verticalSpeedMs * seconds);
  const lift = (verticalSpeedMs - now.verticalSpeedMs) / seconds / GRAVITY;

  return {
    position: destinationPoint(now.position, headingDeg, metresToNm(speedMs * seconds)),
    altitudeM,
    groundM: now.groundM,
    headingDeg,
    rollDeg,
    pitchDeg: canFly ? radToDeg(Math.atan2(verticalSpeedMs, speedMs)) + 3 : 0,
    speedMs,
    verticalSpeedMs: altitudeM === now.groundM ? 0 : verticalSpeedMs,
    gNormal: 1 / Math.cos(degToRad(rollDeg)) + lift,
  } satisfies Motion;
}
