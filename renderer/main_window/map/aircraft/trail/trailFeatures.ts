import { landingHex } from '@app/ui/landingRatings';
import { unwrapLongitude } from '@common/geo/angles';
import type { LonLat } from '@common/geo/position';
import type { TrackPoint } from '@common/sim/flights';
import type { LandingReport } from '@common/sim/landing';
import type { Feature, FeatureCollection, LineString, Point } from 'geojson';

const MS_PER_MINUTE = 60_000;
const MAX_SEGMENTS = 4_000;
/** Within these, one colour passes for another. */
const COLOR_STEP_FT = 500;
const COLOR_STEP_MINUTES = 3;
/** The live part of a trail is drawn anew with each of its points, so it has this many at the most. */
const MAX_TAIL_POINTS = 150;
/** A live part that has grown too long keeps so many. */
const KEPT_TAIL_POINTS = 90;

interface TrailColor {
  /** Feet. */
  alt: number;
  /** Minutes since the aircraft was there. */
  age: number;
}

export type TrailFeatures = FeatureCollection<LineString, TrailColor>;
export type TouchdownFeatures = FeatureCollection<Point, { color: string }>;

/**
 * The track from every so many points to the next, and on to the last, as a line for each colour: from
 * afar, a line for each step would be a row of specks.
 */
export function trailFeatures(
  track: readonly TrackPoint[],
  { step = 1, now = Date.now() } = {},
): TrailFeatures {
  const features: Feature<LineString, TrailColor>[] = [];
  let start: LonLat | null = null;
  for (const [index, [at, latitude, longitude, alt]] of track.entries()) {
    if (index % step !== 0 && index !== track.length - 1) continue;
    const end: LonLat = [start ? unwrapLongitude(start[0], longitude) : longitude, latitude];
    const color = { alt, age: Math.max(0, now - at) / MS_PER_MINUTE };
    const line = features.at(-1);
    if (line && passesFor(line.properties, color)) {
      line.geometry.coordinates.push(end);
    } else if (start) {
      features.push({
        type: 'Feature',
        geometry: { type: 'LineString', coordinates: [start, end] },
        properties: color,
      });
    }
    start = end;
  }
  return { type: 'FeatureCollection', features };
}

const passesFor = (one: TrailColor, other: TrailColor): boolean =>
  Math.abs(one.alt - other.alt) < COLOR_STEP_FT &&
  Math.abs(one.age - other.age) < COLOR_STEP_MINUTES;

/** A long track with as much detail as the map bears. */
export const thinnedTrailFeatures = (track: readonly TrackPoint[]): TrailFeatures =>
  trailFeatures(track, { step: Math.max(1, Math.ceil(track.length / MAX_SEGMENTS)) });

/** Where the live part of a growing track begins, which shares its first point with the rest. */
export function tailStart(length: number, before: number): number {
  if (length <= before) return 0;
  return length - before > MAX_TAIL_POINTS ? length - KEPT_TAIL_POINTS : before;
}

export const touchdownFeatures = (landings: readonly LandingReport[]): TouchdownFeatures => ({
  type: 'FeatureCollection',
  features: landings.map(({ lat, lon, rating }) => ({
    type: 'Feature',
    geometry: { type: 'Point', coordinates: [lon, lat] },
    properties: { color: landingHex(rating) },
  })),
});
