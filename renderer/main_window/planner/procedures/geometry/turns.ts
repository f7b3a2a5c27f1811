import { headingDelta, normalizeDegrees } from '@common/geo/angles';
import { destinationPoint, greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import { localOffsetNm, offsetPosition } from '@common/geo/localFrame';
import type { Position } from '@common/geo/position';
import type { PathTerminator, ProcedureLeg } from '@common/nav/procedures';
import { isOneOf } from './legPlaces';

/** Turns are rounded with Bezier curves, at the fixes and where two courses meet. */

const ROUNDED: readonly PathTerminator[] = [
  'CA',
  'CF',
  'DF',
  'FA',
  'TF',
  'FC',
  'FM',
  'VA',
  'VM',
  'CI',
  'VI',
  'CR',
  'VR',
];

const FILLET_NM = 0.5;
const REVERSAL_FILLET_NM = 1;
/** Without a named turn a corner stays one, but nobody flies back on the spot. */
const TURN_BACK_DEG = 150;
const FILLET_STEPS = 8;
const INTERCEPT_STEPS = 12;
/** How far past the meeting point the aircraft is established on its new course. */
const ESTABLISHED_NM = 0.95;

export function bezierPoints(
  p0: Position,
  p1: Position,
  p2: Position,
  p3: Position,
  steps: number,
): Position[] {
  const [x1, y1] = localOffsetNm(p0, p1);
  const [x2, y2] = localOffsetNm(p0, p2);
  const [x3, y3] = localOffsetNm(p0, p3);
  return Array.from({ length: steps }, (_, index) => {
    const t = (index + 1) / steps;
    const weight1 = 3 * (1 - t) ** 2 * t;
    const weight2 = 3 * (1 - t) * t ** 2;
    const weight3 = t ** 3;
    return offsetPosition(
      p0,
      weight1 * x1 + weight2 * x2 + weight3 * x3,
      weight1 * y1 + weight2 * y2 + weight3 * y3,
    );
  });
}

/** The turn from a track toward a target, begun at `position`; empty where none is drawn. */
export function turnFillet(
  position: Position,
  trackDeg: number,
  target: Position,
  leg: ProcedureLeg,
): Position[] {
  const bearing = initialBearingDeg(position, target);
  const shortTurn = headingDelta(trackDeg, bearing);
  const turnDeg = Math.abs(shortTurn);
  const turnsBack = turnDeg > TURN_BACK_DEG;
  const direction = leg.turnDirection ?? (turnsBack ? (shortTurn > 0 ? 'R' : 'L') : null);
  if (!direction || !isOneOf(ROUNDED, leg) || turnDeg < 1) return [];
  const sizeNm = turnDeg > 179 ? REVERSAL_FILLET_NM : FILLET_NM;
  if (greatCircleNm(position, target) < 2 * sizeNm) return [];

  const halfTurn = normalizeDegrees(bearing - trackDeg) / 2;
  const side = direction === 'R' ? 0 : 180;
  const apex = destinationPoint(position, trackDeg + side + halfTurn, sizeNm);
  return bezierPoints(
    position,
    destinationPoint(position, trackDeg, sizeNm / 2),
    destinationPoint(apex, initialBearingDeg(target, apex), sizeNm / 2),
    apex,
    FILLET_STEPS,
  );
}

/** The way to a meeting point and onto the course from there to the target. */
export function interceptFillet(
  position: Position,
  trackDeg: number | null,
  meeting: Position,
  target: Position,
  leg: ProcedureLeg,
): Position[] {
  if (trackDeg === null || !leg.turnDirection || !isOneOf(ROUNDED, leg)) return [meeting];
  const established =
    greatCircleNm(meeting, target) > 2 * ESTABLISHED_NM
      ? destinationPoint(meeting, initialBearingDeg(meeting, target), ESTABLISHED_NM)
      : meeting;
  const reachNm = 0.75 * greatCircleNm(position, meeting);
  return bezierPoints(
    position,
    destinationPoint(position, trackDeg, reachNm),
    destinationPoint(established, initialBearingDeg(target, established), reachNm),
    established,
    INTERCEPT_STEPS,
  );
}
