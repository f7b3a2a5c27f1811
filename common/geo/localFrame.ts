import { degToRad } from './greatCircle';
import { NM_PER_DEGREE } from './lengths';
import type { Position } from './position';

/**
 * A flat frame in nautical miles around a reference position, good for a few tens of miles. It
 * does not wrap longitudes at the date line.
 */

type LocalOffsetNm = [east: number, north: number];

export function localOffsetNm(reference: Position, position: Position): LocalOffsetNm {
  return [
    (position.longitude - reference.longitude) *
      NM_PER_DEGREE *
      Math.cos(degToRad(reference.latitude)),
    (position.latitude - reference.latitude) * NM_PER_DEGREE,
  ];
}

export function offsetPosition(reference: Position, eastNm: number, northNm: number): Position {
  return {
    latitude: reference.latitude + northNm / NM_PER_DEGREE,
    longitude:
      reference.longitude + eastNm / (NM_PER_DEGREE * Math.cos(degToRad(reference.latitude))),
  };
}

export interface TrackOffset {
  /** Negative behind the fix. */
  alongTrackNm: number;
  /** Positive to the right of the course. */
  crossTrackNm: number;
}

/** Where `position` lies relative to the line through `fix` on a true course. */
export function alongCrossTrack(position: Position, fix: Position, course: number): TrackOffset {
  const [east, north] = localOffsetNm(fix, position);
  const sin = Math.sin(degToRad(course));
  const cos = Math.cos(degToRad(course));
  return { alongTrackNm: east * sin + north * cos, crossTrackNm: east * cos - north * sin };
}

/** Where a ray from `origin` on a true course first meets the circle; null when it misses. */
export function rayCircleIntersection(
  origin: Position,
  course: number,
  centre: Position,
  radiusNm: number,
): Position | null {
  const [x, y] = localOffsetNm(centre, origin);
  const sin = Math.sin(degToRad(course));
  const cos = Math.cos(degToRad(course));
  const b = 2 * (x * sin + y * cos);
  const discriminant = b * b - 4 * (x * x + y * y - radiusNm * radiusNm);
  if (discriminant < 0) return null;
  const root = Math.sqrt(discriminant);
  const ahead = [(-b - root) / 2, (-b + root) / 2].find((distance) => distance >= 0);
  return ahead === undefined ? null : offsetPosition(centre, x + ahead * sin, y + ahead * cos);
}
