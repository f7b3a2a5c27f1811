import { normalizeDegrees, unwrapLongitude } from '@common/geo/angles';
import { destinationPoint, initialBearingDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { Map as MapLibreMap } from 'maplibre-gl';

const SHORT_WAY_NM = 0.01;

/**
 * Where a heading points on the screen, in radians clockwise from its top. On a tilted map that
 * depends on the place.
 */
export function angleOfHeading(
  map: Pick<MapLibreMap, 'project'>,
  place: Position,
  heading: number,
): number {
  const { latitude, longitude } = destinationPoint(place, heading, SHORT_WAY_NM);
  const from = map.project([place.longitude, place.latitude]);
  const to = map.project([unwrapLongitude(place.longitude, longitude), latitude]);
  return Math.atan2(to.x - from.x, from.y - to.y);
}

/** The whole degrees that lead from a place to what lies at a point of the map. North is 360. */
export function headingTowards(
  map: Pick<MapLibreMap, 'unproject'>,
  place: Position,
  { x, y }: { x: number; y: number },
): number {
  const { lat: latitude, lng: longitude } = map.unproject([x, y]);
  return normalizeDegrees(Math.round(initialBearingDeg(place, { latitude, longitude }))) || 360;
}
