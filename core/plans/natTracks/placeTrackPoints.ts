import type { Position } from '@common/geo/position';
import type { NatTrackPoint, PlacedTrackPoint } from '@common/plan/natTracks';

/** Finds the fix of that name near a place. */
export type FindFix = (id: string, near: Position) => Position | null;

/** Gives a track's points their positions; null for those that can't be placed. */
export function placeTrackPoints(
  points: readonly NatTrackPoint[],
  findFix: FindFix,
): (PlacedTrackPoint | null)[] {
  return points.map((point, index) => {
    if (isPlaced(point)) return point;
    // Other continents have fixes of the same name: the right one lies near the next point.
    const near = points.slice(index).find(isPlaced) ?? points.slice(0, index).findLast(isPlaced);
    const found = near && findFix(point.id, near);
    return found ? { id: point.id, latitude: found.latitude, longitude: found.longitude } : null;
  });
}

export const isPlaced = (point: NatTrackPoint): point is PlacedTrackPoint =>
  point.latitude !== null && point.longitude !== null;
