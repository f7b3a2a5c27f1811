import { degToRad, radToDeg } from '@common/geo/greatCircle';
import { NM_PER_DEGREE } from '@common/geo/lengths';
import type { LonLat, Position } from '@common/geo/position';

/** Degrees; all bounds are included. */
export interface Box {
  minLat: number;
  maxLat: number;
  minLon: number;
  maxLon: number;
}

/** What lies within the radius lies in these boxes: one, or two where the date line is crossed. */
export function boxesAround({ latitude, longitude }: Position, radiusNm: number): Box[] {
  const height = radiusNm / NM_PER_DEGREE;
  const minLat = Math.max(-90, latitude - height);
  const maxLat = Math.min(90, latitude + height);
  const hasPole = minLat === -90 || maxLat === 90;
  // A circle is widest on the pole's side of its middle.
  const width = hasPole
    ? 180
    : radToDeg(Math.asin(Math.sin(degToRad(height)) / Math.cos(degToRad(latitude))));
  return boxesBetween({ minLat, maxLat, minLon: longitude - width, maxLon: longitude + width });
}

/** Splits a box whose longitudes go on beyond the date line. */
export function boxesBetween({ minLon, maxLon, ...band }: Box): Box[] {
  if (maxLon - minLon >= 360) return [{ ...band, minLon: -180, maxLon: 180 }];
  if (minLon < -180) {
    return [
      { ...band, minLon: minLon + 360, maxLon: 180 },
      { ...band, minLon: -180, maxLon },
    ];
  }
  if (maxLon > 180) {
    return [
      { ...band, minLon, maxLon: 180 },
      { ...band, minLon: -180, maxLon: maxLon - 360 },
    ];
  }
  return [{ ...band, minLon, maxLon }];
}

export function boxAroundRing(ring: readonly LonLat[]): Box {
  const longitudes = ring.map(([longitude]) => longitude);
  const latitudes = ring.map(([, latitude]) => latitude);
  return {
    minLat: Math.min(...latitudes),
    maxLat: Math.max(...latitudes),
    minLon: Math.min(...longitudes),
    maxLon: Math.max(...longitudes),
  };
}

/**
 * The candidate nearest the place, the first of equals; none when all lie beyond `maxDistanceNm`.
 */
export function pickNearest<Candidate extends Position>(
  candidates: Candidate[],
  place: Position,
  maxDistanceNm = Number.POSITIVE_INFINITY,
): Candidate | null {
  let nearest: Candidate | null = null;
  let nearestNm = Number.POSITIVE_INFINITY;
  for (const candidate of candidates) {
    const distanceNm = flatDistanceNm(place, candidate);
    if (distanceNm < nearestNm && distanceNm <= maxDistanceNm) {
      nearest = candidate;
      nearestNm = distanceNm;
    }
  }
  return nearest;
}

/** Good enough to rank a few candidates, and it takes the short way across the date line. */
function flatDistanceNm(from: Position, to: Position): number {
  const turned = Math.abs(to.longitude - from.longitude) % 360;
  const east = Math.min(turned, 360 - turned) * Math.cos(degToRad(from.latitude));
  return Math.hypot(to.latitude - from.latitude, east) * NM_PER_DEGREE;
}
