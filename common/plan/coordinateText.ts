import type { Position } from '../geo/position';
import { type FmsPlanWaypoint, isFixName, WAYPOINT_TYPES } from './fmsPlan';

/** How a kind of file names a point that has nothing but its coordinates. */
export type CoordinateText = (place: Position) => string;

/** "+50.250_+008.750", as the simulator's own plans have it. */
export const fmsCoordinate: CoordinateText = ({ latitude, longitude }) =>
  `${signed(latitude, 2)}_${signed(longitude, 3)}`;

/** "5015N00845E": degrees and minutes. */
export const routeCoordinate: CoordinateText = ({ latitude, longitude }) => {
  const north = latitude < 0 ? 'S' : 'N';
  const east = longitude < 0 ? 'W' : 'E';
  return digits(latitude, 2, 60) + north + digits(longitude, 3, 60) + east;
};

/** "N50150E008450": degrees, minutes and tenths. */
export const garminCoordinate: CoordinateText = ({ latitude, longitude }) => {
  const north = latitude < 0 ? 'S' : 'N';
  const east = longitude < 0 ? 'W' : 'E';
  return north + digits(latitude, 2, 600) + east + digits(longitude, 3, 600);
};

export const waypointText = (waypoint: FmsPlanWaypoint, coordinate: CoordinateText): string =>
  waypoint.type === WAYPOINT_TYPES.latLon && !isFixName(waypoint.id)
    ? coordinate(waypoint)
    : waypoint.id;

const signed = (degrees: number, wholeDigits: number): string =>
  (degrees < 0 ? '-' : '+') +
  Math.abs(degrees)
    .toFixed(3)
    .padStart(wholeDigits + 4, '0');

/** Whole degrees, and behind them how many of the parts into which each is divided. */
function digits(angle: number, degreeDigits: number, parts: number): string {
  const total = Math.round(Math.abs(angle) * parts);
  const degrees = String(Math.floor(total / parts)).padStart(degreeDigits, '0');
  return degrees + String(total % parts).padStart(String(parts).length, '0');
}
