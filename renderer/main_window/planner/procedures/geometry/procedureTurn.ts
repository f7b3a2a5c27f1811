import { headingDelta } from '@common/geo/angles';
import { destinationPoint } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { ProcedureLeg } from '@common/nav/procedures';
import type { Turn } from './arcs';

const RUN_NM = 3;
const TURN_RADIUS_NM = 0.75;
const RETURN_NM = (RUN_NM - 2 * TURN_RADIUS_NM) * 0.8;
const TURN_STEP_DEG = 20;
const TURN_STEPS = 180 / TURN_STEP_DEG;
/** What the turn itself takes of the distance within which it must be flown. */
const TURN_ALLOWANCE_NM = 3.5;

export interface ProcedureTurnShape {
  points: Position[];
  /** Where the outbound leg ends, and its course. */
  turnPoint: Position;
  outboundCourse: number;
}

/** The outbound course lies this far from that of the run to the side. */
const SIDE_DEG = 45;
/** The approach goes on within this of the opposite of the outbound course. */
const FLOWN_BACK_DEG = 20;

/**
 * The way in which the aircraft turns back. Some data name the turn off to the side instead: the legs
 * that follow tell, since one of them flies the outbound course back.
 */
export function procedureTurnHand(
  { course, turnDirection }: ProcedureLeg,
  later: readonly ProcedureLeg[],
): Turn {
  const named = turnDirection ?? 'L';
  const other = named === 'L' ? 'R' : 'L';
  const isFlownBack = (turn: Turn) =>
    later.some(
      (leg) =>
        course !== null &&
        leg.course !== null &&
        !leg.isMissedApproach &&
        Math.abs(headingDelta(outboundCourse(course, turn) + 180, leg.course)) < FLOWN_BACK_DEG,
    );
  return !isFlownBack(named) && isFlownBack(other) ? other : named;
}

const outboundCourse = (sideCourse: number, turn: Turn): number =>
  sideCourse + (turn === 'R' ? SIDE_DEG : -SIDE_DEG);

/** Out from the fix, off to the side for a while, half round, and back toward the outbound leg. */
export function procedureTurnShape(
  fix: Position,
  sideCourse: number,
  turn: Turn,
  distanceNm: number | null,
): ProcedureTurnShape {
  const hand = turn === 'R' ? 1 : -1;
  const outbound = outboundCourse(sideCourse, turn);
  const outboundNm = Math.max((distanceNm ?? 0) - TURN_ALLOWANCE_NM, 1);
  const turnPoint = destinationPoint(fix, outbound, outboundNm);
  const turnStart = destinationPoint(turnPoint, sideCourse, RUN_NM);
  const centre = destinationPoint(turnStart, sideCourse + 90 * hand, TURN_RADIUS_NM);
  const halfTurn = Array.from({ length: TURN_STEPS }, (_, step) =>
    destinationPoint(
      centre,
      sideCourse - 90 * hand + TURN_STEP_DEG * hand * (step + 1),
      TURN_RADIUS_NM,
    ),
  );
  const turnEnd = halfTurn.at(-1) ?? turnStart;
  const back = destinationPoint(turnEnd, sideCourse + 180, RETURN_NM);
  return {
    points: [fix, turnPoint, turnStart, ...halfTurn, back],
    turnPoint,
    outboundCourse: outbound,
  };
}
