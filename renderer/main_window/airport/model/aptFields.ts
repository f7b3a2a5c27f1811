import { normalizeDegrees } from '@common/geo/angles';
import type { Position } from '@common/geo/position';

/** The fields of a row; the first is its code. */
export type Fields = readonly string[];

export const splitRow = (row: string): Fields => row.trim().split(/\s+/);

/** The number a field starts with; not-a-number without one. */
export const readNumber = (field: string | undefined): number => Number.parseFloat(field ?? '');

export const readInteger = (field: string | undefined): number => Number.parseInt(field ?? '', 10);

export const readFlag = (field: string | undefined): boolean => Boolean(readInteger(field));

/** For lengths that make no sense at zero or below. */
export function readPositive(field: string | undefined, fallback: number): number {
  const value = readNumber(field);
  return value > 0 ? value : fallback;
}

/** From 0 up to but not including 360; 0 without a number. */
export function readHeading(field: string | undefined): number {
  const heading = readNumber(field);
  return Number.isFinite(heading) ? normalizeDegrees(heading) : 0;
}

/** A latitude and the longitude after it. */
export const readPosition = (fields: Fields, latitudeField: number): Position => ({
  latitude: readNumber(fields[latitudeField]),
  longitude: readNumber(fields[latitudeField + 1]),
});

export const isOnEarth = ({ latitude, longitude }: Position): boolean =>
  Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;

/** Everything from a field on, such as a name of several words. */
export const restFrom = (fields: Fields, start: number): string => fields.slice(start).join(' ');

/** What a row holds after some fields, with its blanks as written. */
export function textAfterFields(row: string, fieldCount: number): string {
  const leading = new RegExp(`^\\s*(?:\\S+\\s+){${fieldCount}}`).exec(row);
  return leading ? row.slice(leading[0].length) : '';
}
