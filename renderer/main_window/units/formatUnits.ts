/*
 * Turns figures in nautical miles, feet, knots, feet per minute and pounds into text in a chosen
 * unit. Each figure is converted first and rounded after, so limits and steps apply to the unit
 * that is shown. The weight functions write the unit themselves and take no translator; the others
 * look it up under `units.`.
 */
import type {
  AltitudeUnit,
  DistanceUnit,
  LengthUnit,
  SpeedUnit,
  VerticalSpeedUnit,
  WeightUnit,
} from '@common/settings/units';
import type { TFunction } from 'i18next';
import {
  convertAltitude,
  convertDistance,
  convertSpeed,
  convertVerticalSpeed,
  convertWeight,
} from './convert';
import { formatGrouped } from './formatNumber';

export function formatDistance(nm: number, unit: DistanceUnit, t: TFunction, decimals = 1): string {
  return `${formatGrouped(convertDistance(nm, unit), decimals)} ${t(`units.${unit}`)}`;
}

export function formatAltitude(ft: number, unit: AltitudeUnit, t: TFunction): string {
  return `${formatGrouped(convertAltitude(ft, unit))} ${t(`units.${unit}`)}`;
}

export function formatLength(ft: number, unit: LengthUnit, t: TFunction): string {
  return formatAltitude(ft, unit, t);
}

/** In steps that can be judged by eye: of 10, and of 50 from 1,000. */
export function formatShortDistance(ft: number, unit: LengthUnit, t: TFunction): string {
  const length = convertAltitude(ft, unit);
  // The step depends on the converted length: 1,010 ft becomes 1,000 ft in steps of 50, but its
  // 308 m become 310 m in steps of 10.
  const step = length < 1000 ? 10 : 50;
  return `${formatGrouped(Math.round(length / step) * step)} ${t(`units.${unit}`)}`;
}

export function formatSpeed(kt: number, unit: SpeedUnit, t: TFunction): string {
  return `${formatGrouped(convertSpeed(kt, unit))} ${t(`units.${unit}`)}`;
}

export function formatVerticalSpeed(fpm: number, unit: VerticalSpeedUnit, t: TFunction): string {
  const speed = convertVerticalSpeed(fpm, unit);
  // Metres per second are small figures: −1,200 fpm is −6.10 m/s.
  return `${formatGrouped(speed, unit === 'ms' ? 2 : 0)} ${t(`units.${unit}`)}`;
}

/** Short enough for a badge. */
export function formatWeight(lb: number, unit: WeightUnit): string {
  const weight = convertWeight(lb, unit);
  if (weight < 1000) return `${Math.round(weight)} ${unit}`;
  if (unit === 'kg') return `${formatGrouped(weight / 1000, 1)}t`;
  // The limit sees the weight before rounding, so 9,999 gives "10.0k lbs" and 10,000 gives "10k
  // lbs".
  return `${formatGrouped(weight / 1000, weight < 10_000 ? 1 : 0)}k lbs`;
}

export function formatWeightExact(lb: number, unit: WeightUnit): string {
  return `${formatGrouped(convertWeight(lb, unit))} ${unit}`;
}
