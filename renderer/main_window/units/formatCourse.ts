/*
 * Writes directions as three-digit text, with a course shown against magnetic north, true north or
 * both. The variation is either given by the caller or worked out from a position and an optional
 * date.
 */
import { normalizeDegrees } from '@common/geo/angles';
import { magneticVariation } from '@common/geo/magneticVariation';
import type { CourseMode } from '@common/settings/units';
import type { TFunction } from 'i18next';

/** Three digits from 000 to 359. */
export function formatHeading3(degrees: number): string {
  // Rounding comes before the wrap: 359.6 becomes 360 and then 000.
  return threeDigits(normalizeDegrees(Math.round(degrees)));
}

/** The course against magnetic north, against true north, or both. East variation is positive. */
export function formatCourse(
  trueCourse: number,
  mode: CourseMode,
  variation: number,
  t: TFunction,
): string {
  // East variation is subtracted: a true course of 5 with a variation of 10 gives -5, which wraps
  // to 355.
  const magneticText = `${threeDigits(normalizeDegrees(trueCourse - variation))}°${t('units.degM')}`;
  const trueText = `${threeDigits(trueCourse)}°${t('units.degT')}`;
  if (mode === 'both') return `${magneticText} · ${trueText}`;
  return mode === 'true' ? trueText : magneticText;
}

export function formatCourseAt(
  trueCourse: number,
  mode: CourseMode,
  latitude: number,
  longitude: number,
  t: TFunction,
  date?: Date,
): string {
  return formatCourse(trueCourse, mode, magneticVariation(latitude, longitude, date), t);
}

/** How every direction is written, "005". */
export const threeDigits = (degrees: number): string =>
  String(Math.round(degrees)).padStart(3, '0');
