import { headingDelta } from '@common/geo/angles';
import {
  courseIntersection,
  destinationPoint,
  greatCircleNm,
  initialBearingDeg,
} from '@common/geo/greatCircle';
import { alongCrossTrack } from '@common/geo/localFrame';
import type { Position } from '@common/geo/position';
import type { PathTerminator, ProcedureLeg } from '@common/nav/procedures';
import { courseTrueAt, fixOf, isOneOf } from './legPlaces';
import { meetAhead } from './meetAhead';
import { flyTo, isSamePoint, lineOf, type Pen } from './pen';

/** Legs that hold a heading or course until it meets the course of the leg after them. */

const FLOWN_ON_A_COURSE: readonly PathTerminator[] = [
  'CA',
  'VA',
  'FA',
  'CF',
  'CI',
  'VI',
  'CD',
  'VD',
  'FD',
  'FC',
  'CR',
  'VR',
  'FM',
  'VM',
];
const ENDING_AT_A_FIX: readonly PathTerminator[] = ['IF', 'TF', 'CF', 'DF', 'RF', 'AF'];
const LEAVING_A_FIX: readonly PathTerminator[] = ['FA', 'FC', 'FD', 'FM'];
const MANUAL_ENDS: readonly PathTerminator[] = ['FM', 'VM'];

export const MANUAL_LEG_NM = 3;
const OFFSET_NM = 2;
const REVERSAL_DEG = 150;

interface InterceptLegs {
  previous: ProcedureLeg | undefined;
  /** Those still to be drawn. */
  later: readonly ProcedureLeg[];
  previousLegStart: Position | null;
}

/** The course that the aircraft is to join. */
interface NextCourse {
  leg: ProcedureLeg;
  fix: Position;
  course: number;
  /** From the fix toward the aircraft: against the course where the next leg ends at its fix. */
  lineCourse: number;
}

/** Draws the leg, and answers the later one that it took in, if any. */
export function drawInterceptLeg(
  pen: Pen,
  position: Position,
  trackDeg: number,
  { previous, later, previousLegStart }: InterceptLegs,
): ProcedureLeg | null {
  const course = courseTrueAt(pen.leg.course, position) ?? trackDeg;
  const next = findNextCourse(later);
  const offset = offsetStart(pen.leg, position, trackDeg, course, previous);
  const offsetMeeting = next && offset && meetAhead(offset, course, next.fix, next.lineCourse);
  const meeting = offsetMeeting ?? (next && meetAhead(position, course, next.fix, next.lineCourse));
  const via = offsetMeeting ? offset : null;

  if (next && meeting) {
    const { alongTrackNm } = alongCrossTrack(meeting, next.fix, next.lineCourse);
    if (isOneOf(MANUAL_ENDS, next.leg)) {
      const lengthNm = next.leg.distance ?? MANUAL_LEG_NM;
      const isBeyondEnd = alongTrackNm > lengthNm;
      const end = isBeyondEnd ? destinationPoint(next.fix, next.course, lengthNm) : meeting;
      flyTo(pen, alongTrackNm < 0 ? next.fix : end, { endTrackDeg: next.course, via });
      return isBeyondEnd ? next.leg : null;
    }
    const isPastFix = isOneOf(ENDING_AT_A_FIX, next.leg) && alongTrackNm < 0;
    flyTo(pen, isPastFix ? next.fix : meeting, { endTrackDeg: course, via });
    return null;
  }

  const crossed = next && previousLegStart && crossedCourse(position, previousLegStart, next);
  if (next && crossed) {
    stepBackTo(pen, position, crossed);
    flyTo(pen, crossed, { endTrackDeg: next.course });
    return null;
  }
  const end = next?.fix ?? destinationPoint(position, course, unmetLegNm(position, later));
  flyTo(pen, end, { endTrackDeg: course });
  return null;
}

/** With no course to meet, the aircraft soon turns toward the next fix, and doesn't overfly it. */
function unmetLegNm(position: Position, later: readonly ProcedureLeg[]): number {
  const fix = later[0] && fixOf(later[0]);
  return fix ? Math.min(MANUAL_LEG_NM, greatCircleNm(position, fix) / 2) : MANUAL_LEG_NM;
}

function findNextCourse(later: readonly ProcedureLeg[]): NextCourse | null {
  for (const leg of later) {
    // The way to its fix begins wherever the aircraft is: there is no course to wait for.
    if (leg.pathTerminator === 'DF') return null;
    const fix = fixOf(leg);
    const course = fix && courseTrueAt(leg.course, fix);
    if (!fix || course === null) continue;
    const lineCourse = isOneOf(ENDING_AT_A_FIX, leg) ? course + 180 : course;
    return { leg, fix, course, lineCourse };
  }
  return null;
}

/** Where the new course begins after a turn that carries the aircraft off to the side. */
function offsetStart(
  leg: ProcedureLeg,
  position: Position,
  trackDeg: number,
  course: number,
  previous: ProcedureLeg | undefined,
): Position | null {
  if (!leg.turnDirection) return null;
  const hand = leg.turnDirection === 'R' ? 1 : -1;
  if (Math.abs(headingDelta(trackDeg, course)) > REVERSAL_DEG) {
    return destinationPoint(position, course - 90 * hand, OFFSET_NM);
  }
  const previousCourse =
    (previous && isOneOf(FLOWN_ON_A_COURSE, previous)
      ? courseTrueAt(previous.course, position)
      : null) ?? trackDeg;
  const shortTurn = headingDelta(previousCourse, course);
  const isLongWay =
    leg.turnDirectionValid === true && Math.abs(shortTurn) >= 1 && Math.sign(shortTurn) !== hand;
  if (!isLongWay) return null;
  const abeam = destinationPoint(position, previousCourse + 90 * hand, OFFSET_NM / 2);
  return destinationPoint(abeam, course - 90 * hand, OFFSET_NM / 2);
}

/** Where the leg before has already crossed the next course, ahead of the fix that it leaves. */
function crossedCourse(
  position: Position,
  previousLegStart: Position,
  { leg, fix, course }: NextCourse,
): Position | null {
  if (!isOneOf(LEAVING_A_FIX, leg)) return null;
  const before = alongCrossTrack(previousLegStart, fix, course);
  const now = alongCrossTrack(position, fix, course);
  if (before.crossTrackNm * now.crossTrackNm >= 0 || now.alongTrackNm <= 0) return null;
  const bearing = initialBearingDeg(previousLegStart, position);
  return courseIntersection(previousLegStart, bearing, fix, course);
}

/** The aircraft turns where it crosses the course, not at the end of the leg before. */
function stepBackTo(pen: Pen, position: Position, crossing: Position): void {
  const line = lineOf(pen);
  const last = line.at(-1);
  if (last && isSamePoint(last, position)) line[line.length - 1] = crossing;
  pen.position = crossing;
}
