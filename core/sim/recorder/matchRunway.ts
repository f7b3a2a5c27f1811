/*
 * Finds the runway end that a touchdown belongs to by trying both ends of every runway handed in.
 * Each end gives a course towards the far one, and the touchdown is measured along and across that
 * course. Ends outside the limits for heading, sideways distance or length drop out, and the
 * lowest score among the rest wins.
 */
import { headingDelta } from '@common/geo/angles';
import {
  degToRad,
  EARTH_RADIUS_M,
  haversineMetres,
  initialBearingDeg,
} from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { RunwayMatch } from '@common/sim/landing';

export interface RunwayGeometry {
  widthM: number;
  /**
   * Their order does not matter, as each is tried as the end landed on.
   */
  ends: [RunwayGeometryEnd, RunwayGeometryEnd];
}

export interface RunwayGeometryEnd extends Position {
  name: string;
  /** From here to the threshold, which can lie further in. */
  displacedM: number;
}

export interface AirportRunways {
  icao: string;
  name: string;
  runways: RunwayGeometry[];
}

interface Touchdown extends Position {
  headingDeg: number;
}

const MAX_HEADING_ERROR_DEG = 40;
/** Beside the centre line: this far, or twice the runway's width. */
const LEAST_ROOM_BESIDE_M = 60;
const ROOM_BEYOND_ENDS_M = 400;

/** The runway end that was landed on: of those that fit, the one best in line with the touchdown. */
export function matchRunway(
  touchdown: Touchdown,
  airports: readonly AirportRunways[],
): RunwayMatch | null {
  let best: RunwayMatch | null = null;
  let bestScore = Number.POSITIVE_INFINITY;
  for (const { icao, name: airportName, runways } of airports) {
    for (const { widthM, ends } of runways) {
      for (const [end, farEnd] of [ends, [ends[1], ends[0]]] as const) {
        const courseDeg = initialBearingDeg(end, farEnd);
        // The error runs from 0 to 180, so an aircraft in line with one end is about 180° off for
        // the opposite one, which drops out.
        const headingErrorDeg = Math.abs(headingDelta(courseDeg, touchdown.headingDeg));
        const { alongM, acrossM } = offsetFrom(end, courseDeg, touchdown);
        const lengthM = haversineMetres(
          end.latitude,
          end.longitude,
          farEnd.latitude,
          farEnd.longitude,
        );
        const fits =
          headingErrorDeg <= MAX_HEADING_ERROR_DEG &&
          Math.abs(acrossM) <= Math.max(LEAST_ROOM_BESIDE_M, 2 * widthM) &&
          alongM >= -ROOM_BEYOND_ENDS_M &&
          alongM <= lengthM + ROOM_BEYOND_ENDS_M;
        // One degree of heading weighs as much as two metres sideways: 12 m beside and 3° off make
        // 18. The lowest score wins, and on a tie the end found first stays.
        const score = Math.abs(acrossM) + 2 * headingErrorDeg;
        if (!fits || score >= bestScore) continue;
        bestScore = score;
        // Adding 0 turns the -0 that rounding can leave into a plain 0. The distance is negative
        // before a displaced threshold.
        best = {
          icao,
          airportName,
          runway: end.name,
          runwayLengthM: Math.round(lengthM),
          distancePastThresholdM: Math.round(alongM - end.displacedM) + 0,
          centerlineOffsetM: Math.round(acrossM * 10) / 10 + 0,
        };
      }
    }
  }
  return best;
}

/** On a flat grid around a runway's end. */
function offsetFrom(end: Position, courseDeg: number, { latitude, longitude }: Position) {
  // Degrees of longitude shrink towards the poles, hence the cosine.
  const eastM = degToRad(longitude - end.longitude) * EARTH_RADIUS_M * Math.cos(degToRad(latitude));
  const northM = degToRad(latitude - end.latitude) * EARTH_RADIUS_M;
  const sin = Math.sin(degToRad(courseDeg));
  const cos = Math.cos(degToRad(courseDeg));
  // Turns the grid so that the course points ahead; acrossM is positive to the right. On course
  // 90°, a point 10 m north gives -10, which is left.
  return { alongM: eastM * sin + northM * cos, acrossM: eastM * cos - northM * sin };
}
