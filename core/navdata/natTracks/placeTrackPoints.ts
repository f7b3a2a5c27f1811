import type { Position } from '@common/geo/position';
import type { NatTrack, NatTrackPoint, PlacedTrackPoint } from '@common/plan/natTracks';

/** Finds the fix of that name near a place. */
export type FindFix = (id: string, near: Position) => Position | null;

/** The tracks with the position of each point. What can't be placed is left out. */
export const placeTracks = (tracks: NatTrack[], findFix: FindFix): NatTrack<PlacedTrackPoint>[] =>
  tracks
    .map((track) => ({ ...track, points: placePoints(track.points, findFix) }))
    .filter(({ points }) => points.length >= 2);

function placePoints(points: NatTrackPoint[], findFix: FindFix): PlacedTrackPoint[] {
  return points.flatMap((point, index) => {
    if (isPlaced(point)) return [point];
    const near = points.slice(index).find(isPlaced) ?? points.slice(0, index).findLast(isPlaced);
    const found = near && findFix(point.id, near);
    return found ? [{ id: point.id, latitude: found.latitude, longitude: found.longitude }] : [];
  });
}

export const isPlaced = (point: NatTrackPoint): point is PlacedTrackPoint =>
  point.latitude !== null && point.longitude !== null;
