import { normalizeDegrees } from '@common/geo/angles';
import {
  bearingDeg,
  destinationLonLat,
  greatCircleNm,
  initialBearingDeg,
} from '@common/geo/greatCircle';
import { nmToMetres } from '@common/geo/lengths';
import { fromLonLat, type LonLat, type Position, toLonLat } from '@common/geo/position';

export type Turn = 'L' | 'R';

const ARC_STEPS = 32;
/** A centre this close to the arc's end is none. */
const MIN_RADIUS_NM = 0.05;

/** From one bearing to another the way the aircraft turns, 0 up to but not including 360. */
const arcSweepDeg = (from: number, to: number, turn: Turn): number =>
  normalizeDegrees(turn === 'R' ? to - from : from - to);

/** An arc about the centre that lies on the given bearing from its start, both ends included. */
export function arcPoints(
  start: LonLat,
  end: LonLat,
  bearingToCentre: number,
  radiusNm: number,
  turn: Turn,
  steps = ARC_STEPS,
): LonLat[] {
  const radius = nmToMetres(radiusNm);
  const centre = destinationLonLat(start[1], start[0], radius, bearingToCentre);
  const bearingTo = ([longitude, latitude]: LonLat) =>
    bearingDeg(centre[1], centre[0], latitude, longitude);
  const first = bearingTo(start);
  const sweep = arcSweepDeg(first, bearingTo(end), turn) * (turn === 'R' ? 1 : -1);
  return Array.from({ length: steps + 1 }, (_, step) =>
    destinationLonLat(centre[1], centre[0], radius, first + (sweep * step) / steps),
  );
}

/** The arc of a leg without its start; empty where the centre is none. */
export function arcLegPoints(
  start: Position,
  end: Position,
  centre: Position,
  turn: Turn | null,
): Position[] {
  const radiusNm = greatCircleNm(centre, end);
  if (radiusNm < MIN_RADIUS_NM) return [];
  const points = arcPoints(
    toLonLat(start),
    toLonLat(end),
    initialBearingDeg(start, centre),
    radiusNm,
    turn ?? 'R',
  );
  // The data round positions and radii: the next leg begins at the fix itself.
  return [...points.slice(1, -1).map(fromLonLat), end];
}
