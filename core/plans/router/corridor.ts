import { degToRad, greatCircleNm, greatCirclePoints } from '@common/geo/greatCircle';
import { NM_PER_DEGREE } from '@common/geo/lengths';
import type { Position } from '@common/geo/position';
import type { Box } from '@core/navdata/cache/nearby';
import type { AutoRouteInput } from './autoRouteInput';

const MIN_MARGIN_NM = 150;
const MARGIN_SHARE = 0.25;
const STEPS = 24;
const POLAR_LATITUDE = 80;
const MIN_COSINE = 0.2;

/** The boxes around the shortest way in which a route is looked for: two across the date line. */
export function findCorridor({ departure, arrival, from, to }: AutoRouteInput): Box[] {
  const marginNm = Math.max(MIN_MARGIN_NM, MARGIN_SHARE * greatCircleNm(from, to));
  const points: Position[] = [departure, arrival, ...greatCirclePoints(from, to, STEPS)];
  const latitudes = points.map(({ latitude }) => latitude);
  const minLat = Math.max(-90, Math.min(...latitudes) - marginNm / NM_PER_DEGREE);
  const maxLat = Math.min(90, Math.max(...latitudes) + marginNm / NM_PER_DEGREE);

  const polarmost = Math.max(Math.abs(minLat), Math.abs(maxLat));
  if (polarmost >= POLAR_LATITUDE) return [{ minLat, maxLat, minLon: -180, maxLon: 180 }];
  const cosine = Math.max(MIN_COSINE, Math.cos(degToRad(polarmost)));
  const longitudes = points.map(({ longitude }) => longitude);
  return longitudeWindows(longitudes, marginNm / (NM_PER_DEGREE * cosine)).map((window) => ({
    minLat,
    maxLat,
    ...window,
  }));
}

function longitudeWindows(longitudes: number[], margin: number): Pick<Box, 'minLon' | 'maxLon'>[] {
  const west = Math.min(...longitudes);
  const east = Math.max(...longitudes);
  if (east - west <= 180) return [{ minLon: west - margin, maxLon: east + margin }];
  return [
    { minLon: Math.min(...longitudes.filter((longitude) => longitude >= 0)) - margin, maxLon: 180 },
    { minLon: -180, maxLon: Math.max(...longitudes.filter((longitude) => longitude < 0)) + margin },
  ];
}
