/*
 * Binds the chosen units and the translator once, so that callers pass nothing but values in
 * nautical miles, feet, knots, feet per minute, pounds or degrees. Both groups of functions read
 * the same `units`, so a text and its number can't end up in different units. The object holds no
 * other state.
 */
import type { TFunction } from 'i18next';
import {
  convertAltitude,
  convertDistance,
  convertSpeed,
  convertVerticalSpeed,
  convertWeight,
} from './convert';
import { formatLatLon } from './formatCoordinates';
import { formatCourse, formatCourseAt } from './formatCourse';
import {
  formatAltitude,
  formatDistance,
  formatLength,
  formatShortDistance,
  formatSpeed,
  formatVerticalSpeed,
  formatWeight,
  formatWeightExact,
} from './formatUnits';
import type { UnitSettings } from './unitSettings';

/**
 * Derived from the object below, so a formatter added there is part of the type at once.
 */
export type UnitFormatters = ReturnType<typeof createUnitFormatters>;

/** Turns the program's own units into texts in the pilot's, and with an F at the end into numbers. */
export function createUnitFormatters(units: UnitSettings, t: TFunction) {
  return {
    distance: (nm: number, decimals = 1) => formatDistance(nm, units.distance, t, decimals),
    altitude: (ft: number) => formatAltitude(ft, units.altitude, t),
    length: (ft: number) => formatLength(ft, units.length, t),
    shortDistance: (ft: number) => formatShortDistance(ft, units.length, t),
    speed: (kt: number) => formatSpeed(kt, units.speed, t),
    verticalSpeed: (fpm: number) => formatVerticalSpeed(fpm, units.verticalSpeed, t),
    weight: (lb: number) => formatWeight(lb, units.weight),
    weightExact: (lb: number) => formatWeightExact(lb, units.weight),
    coordinates: (latitude: number, longitude: number) =>
      formatLatLon(latitude, longitude, units.coordinates, t),
    // For a course at a known place: position and date are handed on to find the variation.
    course: (trueCourse: number, latitude: number, longitude: number, date?: Date) =>
      formatCourseAt(trueCourse, units.course, latitude, longitude, t, date),
    // For a variation that is known already. East is positive: a true course of 1 with a variation
    // of 2 is 359 magnetic.
    courseWithVariation: (trueCourse: number, variation: number) =>
      formatCourse(trueCourse, units.course, variation, t),

    distanceF: (nm: number) => convertDistance(nm, units.distance),
    altitudeF: (ft: number) => convertAltitude(ft, units.altitude),
    // Lengths share the conversion of altitudes but have a setting of their own, so runways can be
    // in metres while altitudes stay in feet.
    lengthF: (ft: number) => convertAltitude(ft, units.length),
    speedF: (kt: number) => convertSpeed(kt, units.speed),
    verticalSpeedF: (fpm: number) => convertVerticalSpeed(fpm, units.verticalSpeed),
    weightF: (lb: number) => convertWeight(lb, units.weight),
  };
}
