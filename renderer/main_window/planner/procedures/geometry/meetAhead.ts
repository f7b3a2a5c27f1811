import { headingDelta } from '@common/geo/angles';
import { courseIntersection, initialBearingDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';

export const isAhead = (from: Position, course: number, place: Position): boolean =>
  Math.abs(headingDelta(course, initialBearingDeg(from, place))) < 90;

/** Where a flight on a course meets the line through another place; null when it has passed it. */
export function meetAhead(
  from: Position,
  course: number,
  through: Position,
  lineCourse: number,
): Position | null {
  const meeting = courseIntersection(from, course, through, lineCourse);
  return meeting && isAhead(from, course, meeting) ? meeting : null;
}
