import { degToRad } from '@common/geo/greatCircle';
import type { LonLat } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import { unitConstants } from '@common/units/unitConstants';

/** How far a straight stretch may lie off its curve. */
const BEZIER_TOLERANCE_M = 0.1;
const BEZIER_MAX_SEGMENTS = 128;

/** The curve from `start` to `end` as straight stretches, both ends included. */
export function quadraticBezierPoints(start: LonLat, control: LonLat, end: LonLat): LonLat[] {
  const bend = bendMetres(start, control, end, start[1]);
  const segments = segmentCount(bend / (4 * BEZIER_TOLERANCE_M));
  return flatten(start, end, segments, (t) => {
    const u = 1 - t;
    return blend([u * u, start], [2 * u * t, control], [t * t, end]);
  });
}

export function cubicBezierPoints(
  start: LonLat,
  control1: LonLat,
  control2: LonLat,
  end: LonLat,
): LonLat[] {
  const bend = Math.max(
    bendMetres(start, control1, control2, start[1]),
    bendMetres(control1, control2, end, start[1]),
  );
  const segments = segmentCount((3 * bend) / (4 * BEZIER_TOLERANCE_M));
  return flatten(start, end, segments, (t) => {
    const u = 1 - t;
    return blend(
      [u * u * u, start],
      [3 * u * u * t, control1],
      [3 * u * t * t, control2],
      [t * t * t, end],
    );
  });
}

function flatten(
  start: LonLat,
  end: LonLat,
  segments: number,
  pointAt: (t: number) => LonLat,
): LonLat[] {
  const points = [start];
  for (let step = 1; step < segments; step++) points.push(pointAt(step / segments));
  points.push(end);
  return points;
}

function blend(...parts: [weight: number, point: LonLat][]): LonLat {
  let longitude = 0;
  let latitude = 0;
  for (const [weight, point] of parts) {
    longitude += weight * point[0];
    latitude += weight * point[1];
  }
  return [longitude, latitude];
}

/** The second difference a − 2b + c in metres: how sharply three points turn. */
function bendMetres(a: LonLat, b: LonLat, c: LonLat, latitude: number): number {
  const east = (a[0] - 2 * b[0] + c[0]) * Math.cos(degToRad(latitude));
  const north = a[1] - 2 * b[1] + c[1];
  return Math.hypot(east, north) * unitConstants.metresPerDegreeOfLatitude;
}

/** A curve strays from its chords by its bend over the square of their number. */
function segmentCount(squared: number): number {
  const count = Math.ceil(Math.sqrt(squared));
  if (!Number.isFinite(count)) return BEZIER_MAX_SEGMENTS;
  return clamp(count, 1, BEZIER_MAX_SEGMENTS);
}
