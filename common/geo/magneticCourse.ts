import { normalizeDegrees } from './angles';
import { magneticVariation } from './magneticVariation';

/** Courses by the variation at a place, today unless a date is given. */

export const trueToMagnetic = (
  course: number,
  latitude: number,
  longitude: number,
  date?: Date,
): number => normalizeDegrees(course - magneticVariation(latitude, longitude, date));

export const magneticToTrue = (
  course: number,
  latitude: number,
  longitude: number,
  date?: Date,
): number => normalizeDegrees(course + magneticVariation(latitude, longitude, date));
