import type { LonLat } from './position';

/** The same angle from 0 up to but not including 360. */
export const normalizeDegrees = (angle: number): number => ((angle % 360) + 360) % 360;

/** The same angle from −180 up to but not including 180. */
export const signedAngle = (angle: number): number => (((angle % 360) + 540) % 360) - 180;

/** How far to turn from one heading to another the shorter way; positive to the right. */
export const headingDelta = (from: number, to: number): number => signedAngle(to - from);

/** The heading this share of the way from one to another, the shorter way round. */
export const interpolateHeading = (from: number, to: number, share: number): number =>
  normalizeDegrees(from + headingDelta(from, to) * share);

/** Degrees of longitude from one meridian to another the shorter way; positive to the east. */
export const longitudeDelta = (from: number, to: number): number => signedAngle(to - from);

/** The longitude, beyond ±180 if need be, that lies nearest to the reference. */
export function unwrapLongitude(reference: number, longitude: number): number {
  const turns = (longitude - reference) / 360;
  return longitude - 360 * Math.sign(turns) * Math.ceil(Math.abs(turns) - 0.5);
}

/** The line in one piece: across the date line, its longitudes go on beyond ±180. */
export function unwrapLine(line: readonly LonLat[]): LonLat[] {
  let previous = line[0]?.[0] ?? 0;
  return line.map(([longitude, latitude]) => {
    previous = unwrapLongitude(previous, longitude);
    return [previous, latitude];
  });
}
