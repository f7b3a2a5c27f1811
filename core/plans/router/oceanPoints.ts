import { greatCircleNm, greatCirclePoints } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';

/** About ten degrees of longitude, which is how far apart crews report their position. */
export const LONGEST_LEG_NM = 600;

/**
 * The points of a long direct leg, at whole degrees near the shortest way. They also say which of
 * its namesakes the fix beyond the ocean is.
 */
export function wholeCoordinatesBetween(from: Position, to: Position) {
  const legs = Math.ceil(greatCircleNm(from, to) / LONGEST_LEG_NM);
  return greatCirclePoints(from, to, legs).slice(1, -1).map(wholeCoordinateAt);
}

/** The point at whole degrees that lies nearest to a place. */
export function wholeCoordinateAt({ latitude, longitude }: Position) {
  const position = { latitude: Math.round(latitude), longitude: Math.round(longitude) };
  return { id: wholeCoordinate(position), position, arrivedBy: null };
}

/** "23S164W", as routes name such a point. */
const wholeCoordinate = ({ latitude, longitude }: Position): string =>
  [
    String(Math.abs(latitude)).padStart(2, '0') + (latitude < 0 ? 'S' : 'N'),
    String(Math.abs(longitude)).padStart(3, '0') + (longitude < 0 ? 'W' : 'E'),
  ].join('');
