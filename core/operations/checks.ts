/*
 * Checks values of unknown type before the operations use them, and narrows their types for the
 * compiler. Most checks look at the form alone, so a value that passes need not exist in the data.
 */
import { isPlainObject } from '@common/collections/isPlainObject';

/** Checks of arguments that several groups of operations share. */

export function isValidIcao(value: unknown): value is string {
  return typeof value === 'string' && /^[A-Z0-9]{3,7}$/i.test(value);
}

export function isValidRunwayId(value: unknown): value is string {
  // `9`, `09` and `27L` pass, while `27X` does not.
  return typeof value === 'string' && /^\d{1,2}[LCR]?$/i.test(value);
}

export function isValidSearchText(value: unknown): value is string {
  return typeof value === 'string' && /^[A-Z0-9\s_.-]{1,100}$/i.test(value);
}

export function isValidSceneryId(value: unknown): value is number {
  // A text such as `"5"` fails the integer test, so the conversion after it changes nothing and
  // only satisfies the compiler.
  return Number.isInteger(value) && Number(value) > 0;
}

export function isFilledText(value: unknown): value is string {
  return typeof value === 'string' && value !== '';
}

/** Without its two airports, a request for a route asks for nothing. */
export function hasBothEnds<Request extends { departure: object; arrival: object }>(
  value: unknown,
): value is Request {
  // Only the presence of the two objects is checked, and their fields are left to the code that
  // uses them.
  return isPlainObject(value) && isPlainObject(value.departure) && isPlainObject(value.arrival);
}

export type PointRadiusCheck =
  | { valid: true; latitude: number; longitude: number; radiusNm: number }
  | { valid: false; error: string };

const MAX_RADIUS_NM = 500;

export function checkPointRadius(
  latitude: unknown,
  longitude: unknown,
  radiusNm: unknown,
): PointRadiusCheck {
  if (!isBetween(latitude, -90, 90)) return { valid: false, error: 'Invalid latitude' };
  if (!isBetween(longitude, -180, 180)) return { valid: false, error: 'Invalid longitude' };
  // The range includes its ends, so zero needs a test of its own: 0.5 and 500 pass, 0 and 501
  // don't.
  if (!isBetween(radiusNm, 0, MAX_RADIUS_NM) || radiusNm === 0) {
    return { valid: false, error: 'Invalid radius (must be 0-500nm)' };
  }
  return { valid: true, latitude, longitude, radiusNm };
}

function isBetween(value: unknown, min: number, max: number): value is number {
  // NaN fails both comparisons and is refused as well.
  return typeof value === 'number' && value >= min && value <= max;
}
