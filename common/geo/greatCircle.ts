import { clamp } from '../math/clamp';
import { metresToFeet, metresToNm } from './lengths';
import type { LonLat, Position } from './position';

/** The earth is one sphere for every distance of the program. */
export const EARTH_RADIUS_M = 6_371_000;
export const EARTH_RADIUS_NM = 3_440.065;

export const degToRad = (degrees: number) => (degrees * Math.PI) / 180;
export const radToDeg = (radians: number) => (radians * 180) / Math.PI;

/** The angle between two places as seen from the earth's centre, in radians (haversine). */
function centralAngle(lat1: number, lon1: number, lat2: number, lon2: number): number {
  const sinHalfLat = Math.sin(degToRad(lat2 - lat1) / 2);
  const sinHalfLon = Math.sin(degToRad(lon2 - lon1) / 2);
  const h =
    sinHalfLat * sinHalfLat +
    Math.cos(degToRad(lat1)) * Math.cos(degToRad(lat2)) * sinHalfLon * sinHalfLon;
  // Rounding can bring antipodal places just above 1.
  return 2 * Math.asin(Math.min(1, Math.sqrt(h)));
}

export function greatCircleNm(a: Position, b: Position): number {
  return EARTH_RADIUS_NM * centralAngle(a.latitude, a.longitude, b.latitude, b.longitude);
}

export function haversineMetres(lat1: number, lon1: number, lat2: number, lon2: number): number {
  return EARTH_RADIUS_M * centralAngle(lat1, lon1, lat2, lon2);
}

export function distanceNmBetween(lat1: number, lon1: number, lat2: number, lon2: number): number {
  return metresToNm(haversineMetres(lat1, lon1, lat2, lon2));
}

export function distanceFeet(a: Position, b: Position): number {
  return metresToFeet(haversineMetres(a.latitude, a.longitude, b.latitude, b.longitude));
}

export function pathLengthNm(positions: readonly Position[]): number {
  let length = 0;
  let previous: Position | undefined;
  for (const position of positions) {
    if (previous) length += greatCircleNm(previous, position);
    previous = position;
  }
  return length;
}

/** Initial true bearing from the first place toward the second, 0 up to but not including 360. */
export function bearingDeg(lat1: number, lon1: number, lat2: number, lon2: number): number {
  const phi1 = degToRad(lat1);
  const phi2 = degToRad(lat2);
  const deltaLon = degToRad(lon2 - lon1);
  const east = Math.sin(deltaLon) * Math.cos(phi2);
  const north =
    Math.cos(phi1) * Math.sin(phi2) - Math.sin(phi1) * Math.cos(phi2) * Math.cos(deltaLon);
  return (radToDeg(Math.atan2(east, north)) + 360) % 360;
}

export function initialBearingDeg(a: Position, b: Position): number {
  return bearingDeg(a.latitude, a.longitude, b.latitude, b.longitude);
}

/** The place reached from `start` along the great circle that leaves it on `bearing`. */
export function destinationPoint(start: Position, bearing: number, distanceNm: number): Position {
  return destination(start, bearing, distanceNm / EARTH_RADIUS_NM);
}

export function destinationLonLat(
  latitude: number,
  longitude: number,
  metres: number,
  bearing: number,
): LonLat {
  const end = destination({ latitude, longitude }, bearing, metres / EARTH_RADIUS_M);
  return [end.longitude, end.latitude];
}

function destination(start: Position, bearing: number, angle: number): Position {
  const phi = degToRad(start.latitude);
  const course = degToRad(bearing);
  const sinPhi2 =
    Math.sin(phi) * Math.cos(angle) + Math.cos(phi) * Math.sin(angle) * Math.cos(course);
  const deltaLon = Math.atan2(
    Math.sin(course) * Math.sin(angle) * Math.cos(phi),
    Math.cos(angle) - Math.sin(phi) * sinPhi2,
  );
  return {
    latitude: radToDeg(Math.asin(clamp(sinPhi2, -1, 1))),
    longitude: wrapLongitude(start.longitude + radToDeg(deltaLon)),
  };
}

/** The same meridian within −180 to 180; a longitude already there is kept to the last digit. */
function wrapLongitude(longitude: number): number {
  if (longitude >= -180 && longitude <= 180) return longitude;
  return ((((longitude + 180) % 360) + 360) % 360) - 180;
}

export type Vector = readonly [number, number, number];

/** `steps` equal stretches of the great circle: `steps` + 1 positions, both ends included. */
export function greatCirclePoints(a: Position, b: Position, steps: number): Position[] {
  const angle = centralAngle(a.latitude, a.longitude, b.latitude, b.longitude);
  const from = unitVector(a);
  const to = unitVector(b);
  return Array.from({ length: steps + 1 }, (_, step) => {
    if (angle === 0 || step === 0) return { ...a };
    if (step === steps) return { ...b };
    const weightA = Math.sin((1 - step / steps) * angle);
    const weightB = Math.sin((step / steps) * angle);
    return positionOf([
      weightA * from[0] + weightB * to[0],
      weightA * from[1] + weightB * to[1],
      weightA * from[2] + weightB * to[2],
    ]);
  });
}

/** Lines whose courses differ by less run side by side, and are not said to cross. */
const MIN_CROSSING_ANGLE_DEG = 0.5;
/** A crossing farther away than this has nothing to do with either place. */
const MAX_CROSSING_NM = 1000;

/**
 * Where the line leaving `a` on `courseA` meets the line through `b` on `courseB`; null when they
 * run side by side. Two great circles meet at two opposite places: the answer is the one on `a`'s
 * half of the earth, which lies ahead whenever the courses converge.
 */
export function courseIntersection(
  a: Position,
  courseA: number,
  b: Position,
  courseB: number,
): Position | null {
  const crossingSine = Math.abs(Math.sin(degToRad(courseA - courseB)));
  if (crossingSine < Math.sin(degToRad(MIN_CROSSING_ANGLE_DEG))) return null;
  const meeting = cross(greatCirclePole(a, courseA), greatCirclePole(b, courseB));
  if (Math.hypot(...meeting) < 1e-12) return null;
  const side = Math.sign(dot(meeting, unitVector(a))) || 1;
  const crossing = positionOf([side * meeting[0], side * meeting[1], side * meeting[2]]);
  return greatCircleNm(a, crossing) > MAX_CROSSING_NM ? null : crossing;
}

export function unitVector({ latitude, longitude }: Position): Vector {
  const phi = degToRad(latitude);
  const lambda = degToRad(longitude);
  return [Math.cos(phi) * Math.cos(lambda), Math.cos(phi) * Math.sin(lambda), Math.sin(phi)];
}

function positionOf([x, y, z]: Vector): Position {
  return {
    latitude: radToDeg(Math.atan2(z, Math.hypot(x, y))),
    longitude: radToDeg(Math.atan2(y, x)),
  };
}

/** The axis about which a traveller turns who leaves `start` on `course`. */
function greatCirclePole(start: Position, course: number): Vector {
  const phi = degToRad(start.latitude);
  const lambda = degToRad(start.longitude);
  const theta = degToRad(course);
  return [
    Math.sin(lambda) * Math.cos(theta) - Math.sin(phi) * Math.cos(lambda) * Math.sin(theta),
    -Math.cos(lambda) * Math.cos(theta) - Math.sin(phi) * Math.sin(lambda) * Math.sin(theta),
    Math.cos(phi) * Math.sin(theta),
  ];
}

export const dot = (a: Vector, b: Vector) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];

export const cross = (a: Vector, b: Vector): Vector => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];
