import { unwrapLine } from '@common/geo/angles';
import { degToRad, greatCircleNm, greatCirclePoints } from '@common/geo/greatCircle';
import { NM_PER_DEGREE } from '@common/geo/lengths';
import { type Position, toLonLat } from '@common/geo/position';
import type { NatTrack } from '@common/plan/natTracks';
import { type Box, boxesBetween } from '@core/navdata/cache/nearby';
import { isPlaced } from '../natTracks/placeTrackPoints';
import type { AutoRouteInput } from './autoRouteInput';

const MIN_MARGIN_NM = 150;
const MARGIN_SHARE = 0.25;
const STEPS = 24;
const POLAR_LATITUDE = 80;
const MIN_COSINE = 0.2;

/**
 * The boxes around the shortest way, and around the ocean tracks that it may take, in which a route
 * is looked for: two across the date line.
 */
export function findCorridor(
  { departure, arrival, from, to }: AutoRouteInput,
  tracks: readonly NatTrack[],
): Box[] {
  const marginNm = Math.max(MIN_MARGIN_NM, MARGIN_SHARE * greatCircleNm(from, to));
  const trackPoints = tracks.flatMap(({ points }) => points.filter(isPlaced));
  const shortest = greatCirclePoints(from, to, STEPS);
  const points: Position[] = [departure, ...shortest, ...trackPoints, arrival];
  const latitudes = points.map(({ latitude }) => latitude);
  const minLat = Math.max(-90, Math.min(...latitudes) - marginNm / NM_PER_DEGREE);
  const maxLat = Math.min(90, Math.max(...latitudes) + marginNm / NM_PER_DEGREE);

  const polarmost = Math.max(Math.abs(minLat), Math.abs(maxLat));
  if (polarmost >= POLAR_LATITUDE) return [{ minLat, maxLat, minLon: -180, maxLon: 180 }];
  const cosine = Math.max(MIN_COSINE, Math.cos(degToRad(polarmost)));
  const longitudes = unwrapLine(points.map(toLonLat)).map(([longitude]) => longitude);
  const margin = marginNm / (NM_PER_DEGREE * cosine);
  const [west, east] = [Math.min(...longitudes) - margin, Math.max(...longitudes) + margin];
  return boxesBetween({ minLat, maxLat, minLon: west, maxLon: east });
}
