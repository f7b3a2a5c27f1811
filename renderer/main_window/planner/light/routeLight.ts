import { destinationPoint, greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import { sunAltitudeAt } from './lightPhase';

/** How many places stand for the whole way. */
const ROUTE_SAMPLES = 40;

/** The place at a fraction of the route's length. */
export function routePointAt(points: readonly Position[], fraction: number): Position {
  const [first] = points;
  if (!first) throw new Error('routePointAt needs at least one point');
  const legsNm = points.slice(1).map((end, index) => greatCircleNm(points[index] ?? end, end));
  const totalNm = legsNm.reduce((sum, legNm) => sum + legNm, 0);
  if (totalNm === 0) return first;

  let remainingNm = clamp(fraction, 0, 1) * totalNm;
  for (const [leg, legNm] of legsNm.entries()) {
    const start = points[leg];
    const end = points[leg + 1];
    if (start && end && remainingNm < legNm) {
      return destinationPoint(start, initialBearingDeg(start, end), remainingNm);
    }
    remainingNm -= legNm;
  }
  return points.at(-1) ?? first;
}

/** The places that a flight at an even pace reaches one after the other, in equal intervals. */
export function sampleRoute(points: readonly Position[], count = ROUTE_SAMPLES): Position[] {
  if (points.length === 0) return [];
  return Array.from({ length: count }, (_, index) =>
    routePointAt(points, fractionOf(index, count)),
  );
}

/** The sun's altitude, in degrees, as a flight comes to one of its sampled places. */
export function sunAltitudeOnTheWay(
  samples: readonly Position[],
  index: number,
  takeoffMs: number,
  enRouteMs: number,
): number {
  const place = samples[index];
  const timeMs = takeoffMs + fractionOf(index, samples.length) * enRouteMs;
  return place ? sunAltitudeAt(timeMs, place) : Number.NaN;
}

const fractionOf = (index: number, count: number): number => (count > 1 ? index / (count - 1) : 0);
