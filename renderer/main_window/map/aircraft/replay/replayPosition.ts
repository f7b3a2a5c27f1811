import type { Pose } from '@app/map/aircraft/looksStill';
import { interpolateHeading, unwrapLongitude } from '@common/geo/angles';
import type { TrackPoint } from '@common/sim/flights';

/** Where the aircraft was at any moment of its flight, and how it flew. */
export interface ReplayPosition extends Pose {
  altitudeFt: number;
  groundspeedKt: number;
}

/** Held at the ends of the track; null where there is no track. */
export function replayPositionAt(
  track: readonly TrackPoint[],
  timeMs: number,
): ReplayPosition | null {
  const next = firstAfter(track, timeMs);
  const before = track[next - 1];
  const after = track[next];
  if (!before || !after) {
    const end = before ?? after;
    return end ? toPosition(end) : null;
  }
  const share = (timeMs - before[0]) / (after[0] - before[0]);
  return positionBetween(toPosition(before), toPosition(after), share);
}

export function positionBetween(
  from: ReplayPosition,
  to: ReplayPosition,
  share: number,
): ReplayPosition {
  const between = (start: number, end: number) => start + share * (end - start);
  const longitude = between(from.longitude, unwrapLongitude(from.longitude, to.longitude));
  return {
    latitude: between(from.latitude, to.latitude),
    longitude: unwrapLongitude(0, longitude),
    headingDeg: interpolateHeading(from.headingDeg, to.headingDeg, share),
    altitudeFt: between(from.altitudeFt, to.altitudeFt),
    groundspeedKt: between(from.groundspeedKt, to.groundspeedKt),
  };
}

const toPosition = ([
  ,
  latitude,
  longitude,
  altitudeFt,
  groundspeedKt,
  headingDeg,
]: TrackPoint): ReplayPosition => ({
  latitude,
  longitude,
  altitudeFt,
  groundspeedKt,
  headingDeg,
});

/** The place of the first point after a moment, in a track that is ordered by time. */
function firstAfter(track: readonly TrackPoint[], timeMs: number): number {
  let low = 0;
  let high = track.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    const point = track[middle];
    if (point && point[0] <= timeMs) low = middle + 1;
    else high = middle;
  }
  return low;
}
