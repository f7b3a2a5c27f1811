import type { Position } from '@common/geo/position';
import type { TerrainSample } from './sampleRouteTerrain';
import type { VerticalProfile } from './verticalProfile';

/** One row of the profile chart. */
export interface ProfileRow extends Position {
  /** Nautical miles from the first point of the plan. */
  distance: number;
  /** Feet, as every height here; null when not known. */
  altitude: number | null;
  groundHeight: number | null;
  /** The safe altitude of the leg. */
  legSafe: number | null;
  /** These three only on the points of the profile. */
  ident?: string;
  isTopOfClimb?: boolean;
  isTopOfDescent?: boolean;
  /** These three only on the rows of a briefing. */
  stepClimb?: { altitudeFt: number; descent: boolean };
  wind?: string;
  oat?: string;
}

const SAME_DISTANCE_NM = 1e-6;

/** A shorter track in which every peak of the longer one still stands. */
export function downsampleTerrainTrack(
  track: readonly TerrainSample[],
  buckets: number,
): readonly TerrainSample[] {
  if (track.length <= buckets) return track;
  const kept = Array.from({ length: buckets }, (_, bucket) => {
    const start = Math.floor((bucket * track.length) / buckets);
    const end = Math.floor(((bucket + 1) * track.length) / buckets);
    return track
      .slice(start, end)
      .reduce((highest, sample) => (sample.elevationFt > highest.elevationFt ? sample : highest));
  });
  const last = track.at(-1);
  return last && last !== kept.at(-1) ? [...kept, last] : kept;
}

/** Where a distance belongs in a rising list: the first entry at or beyond it, else the length. */
function firstAtOrBeyond(distancesNm: readonly number[], distanceNm: number): number {
  let low = 0;
  let high = distancesNm.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if ((distancesNm[middle] ?? 0) < distanceNm) low = middle + 1;
    else high = middle;
  }
  return low;
}

/** The value at a distance, between its neighbours; null when there are no values. */
export function interpolateSeries(
  distancesNm: readonly number[],
  values: readonly number[],
  distanceNm: number,
): number | null {
  const next = firstAtOrBeyond(distancesNm, distanceNm);
  const after = values[next];
  const before = values[next - 1];
  if (after === undefined || before === undefined) return after ?? before ?? null;
  const start = distancesNm[next - 1] ?? 0;
  const length = (distancesNm[next] ?? 0) - start;
  return length > 0 ? before + ((distanceNm - start) / length) * (after - before) : before;
}

/** The leg that a distance lies on; the last one beyond the end. */
export function legIndexAt(cumulativeNm: readonly number[], distanceNm: number): number {
  const end = firstAtOrBeyond(cumulativeNm, distanceNm);
  return Math.max(0, Math.min(end, cumulativeNm.length - 1) - 1);
}

const groundHeightOf = ({ elevationFt, isUnknown }: TerrainSample): number | null =>
  isUnknown ? null : elevationFt;

/** The profile and the ground under it, in order of distance. */
export function profileRows(
  { points, distancesNm }: Pick<VerticalProfile, 'points' | 'distancesNm'>,
  track?: readonly TerrainSample[] | null,
  legSafeFt?: readonly (number | null)[] | null,
): ProfileRow[] {
  const pointDistances = points.map(({ distanceNm }) => distanceNm);
  const pointAltitudes = points.map(({ altitudeFt }) => altitudeFt);
  const trackDistances = track?.map(({ distanceNm }) => distanceNm) ?? [];
  const trackElevations = track?.map((sample) => groundHeightOf(sample) ?? Number.NaN) ?? [];
  const groundAt = (distanceNm: number) => {
    const elevationFt = interpolateSeries(trackDistances, trackElevations, distanceNm);
    return Number.isNaN(elevationFt) ? null : elevationFt;
  };
  const legSafeAt = (distanceNm: number) =>
    legSafeFt?.[legIndexAt(distancesNm, distanceNm)] ?? null;
  const isPoint = (distanceNm: number) => {
    const next = firstAtOrBeyond(pointDistances, distanceNm - SAME_DISTANCE_NM);
    return (pointDistances[next] ?? Number.POSITIVE_INFINITY) <= distanceNm + SAME_DISTANCE_NM;
  };

  const pointRows = points.map(
    ({ latitude, longitude, distanceNm, altitudeFt, ident, isTopOfClimb, isTopOfDescent }) => ({
      distance: distanceNm,
      latitude,
      longitude,
      altitude: altitudeFt,
      groundHeight: groundAt(distanceNm),
      legSafe: legSafeAt(distanceNm),
      ident,
      isTopOfClimb,
      isTopOfDescent,
    }),
  );
  const terrainRows = (track ?? [])
    .filter(({ distanceNm }) => !isPoint(distanceNm))
    .map((sample) => ({
      distance: sample.distanceNm,
      latitude: sample.latitude,
      longitude: sample.longitude,
      altitude: interpolateSeries(pointDistances, pointAltitudes, sample.distanceNm),
      groundHeight: groundHeightOf(sample),
      legSafe: legSafeAt(sample.distanceNm),
    }));
  return [...pointRows, ...terrainRows].sort((a, b) => a.distance - b.distance);
}
