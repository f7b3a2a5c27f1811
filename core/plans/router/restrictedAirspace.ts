import { unwrapLine, unwrapLongitude } from '@common/geo/angles';
import { pointInRing } from '@common/geo/polygon';
import type { LonLat, Position } from '@common/geo/position';
import type { Airspace, AirspaceClass } from '@common/nav/airspace';
import type { RestrictedAirspaceRule } from '@common/plan/autoRoute';
import { type Box, boxAroundRing } from '@core/navdata/cache/nearby';

/**
 * An airspace that makes the ways through it longer by a factor. One across the date line lies in
 * one piece.
 */
export interface AirspacePenalty extends Box {
  ring: LonLat[];
  penalty: number;
}

type PenaltyByClass = Partial<Record<AirspaceClass, number>>;

/** Prohibited and restricted airspace. */
export const RESTRICTED_CLASSES = ['P', 'R'] as const satisfies AirspaceClass[];
type RestrictedClass = (typeof RESTRICTED_CLASSES)[number];

export const PENALTIES: Record<RestrictedAirspaceRule, Record<RestrictedClass, number>> = {
  cross: { P: 2, R: 1.15 },
  avoid: { P: 4, R: 2.5 },
};

/** The airspaces that count at the cruise altitude. */
export function restrictedAirspacePenalties(
  airspaces: readonly Airspace[],
  cruiseAltitudeFt: number,
  penalties: PenaltyByClass,
): AirspacePenalty[] {
  return airspaces.flatMap(({ class: airspaceClass, coordinates, lowerLimit, upperLimit }) => {
    const penalty = penalties[airspaceClass];
    const lowerFt = parseAltitudeLimit(lowerLimit) ?? 0;
    const upperFt = parseAltitudeLimit(upperLimit) ?? Number.POSITIVE_INFINITY;
    const counts = lowerFt <= cruiseAltitudeFt && cruiseAltitudeFt <= upperFt;
    if (!penalty || !counts || coordinates.length < 3) return [];
    const ring = unwrapLine(coordinates);
    return [{ ring, ...boxAroundRing(ring), penalty }];
  });
}

const GROUND = ['GND', 'SFC', 'MSL', '0'];
const UNLIMITED = ['UNL', 'UNLTD', 'UNLIMITED'];

/** Feet; null when the text names no altitude. */
function parseAltitudeLimit(limit: string): number | null {
  const text = limit.trim().toUpperCase();
  if (GROUND.includes(text)) return 0;
  if (UNLIMITED.includes(text)) return Number.POSITIVE_INFINITY;
  const [, isLevel, digits] = /^(FL)?\s*(\d+)/.exec(text) ?? [];
  if (!digits) return null;
  return Number(digits) * (isLevel ? 100 : 1);
}

/** How much longer a leg counts for the first airspace that it crosses. */
export const penaltyOfLeg = (
  from: Position,
  to: Position,
  airspaces: readonly AirspacePenalty[],
): number => airspaces.find((airspace) => crossesAirspace(from, to, airspace))?.penalty ?? 1;

/** In plain degrees: good enough for legs and airspaces of this size. */
function crossesAirspace(a: Position, b: Position, airspace: AirspacePenalty): boolean {
  const { ring, minLat, maxLat, minLon, maxLon } = airspace;
  if (Math.max(a.latitude, b.latitude) < minLat || Math.min(a.latitude, b.latitude) > maxLat) {
    return false;
  }
  const from: LonLat = [unwrapLongitude((minLon + maxLon) / 2, a.longitude), a.latitude];
  const to: LonLat = [unwrapLongitude(from[0], b.longitude), b.latitude];
  if (Math.max(from[0], to[0]) < minLon || Math.min(from[0], to[0]) > maxLon) return false;
  if (pointInRing(...from, ring) || pointInRing(...to, ring)) return true;
  return ring.some((vertex, index) =>
    segmentsCross(from, to, ring.at(index - 1) ?? vertex, vertex),
  );
}

/** Whether two lines cross; to touch is not enough. */
const segmentsCross = (a: LonLat, b: LonLat, p: LonLat, q: LonLat): boolean =>
  sideOf(a, b, p) * sideOf(a, b, q) < 0 && sideOf(p, q, a) * sideOf(p, q, b) < 0;

/** Positive to the left of the line from `a` to `b`, negative to its right. */
const sideOf = (a: LonLat, b: LonLat, point: LonLat): number =>
  (b[0] - a[0]) * (point[1] - a[1]) - (b[1] - a[1]) * (point[0] - a[0]);
