/*
 * Converts between the program's own units and the ones a user picks. Each table holds the factor
 * from the own unit to the picked one, so the way out multiplies and the way back divides by the
 * same number. Weight has no table: it branches on kilograms and uses a separate constant for each
 * direction.
 */
import type {
  AltitudeUnit,
  DistanceUnit,
  LengthUnit,
  SpeedUnit,
  VerticalSpeedUnit,
  WeightUnit,
} from '@common/settings/units';
import { unitConstants } from '@common/units/unitConstants';

const { metresPerNm, metresPerFoot, kgPerLb, lbPerKg } = unitConstants;
const KM_PER_NM = metresPerNm / 1000;
const MILES_PER_NM = 1.150779448;

/** How much of each unit makes one of the program's own: nm, ft, knots, ft/min and pounds. */
const DISTANCE: Record<DistanceUnit, number> = { nm: 1, km: KM_PER_NM, mi: MILES_PER_NM };
const ALTITUDE: Record<AltitudeUnit | LengthUnit, number> = { ft: 1, m: metresPerFoot };
/**
 * A knot is one nautical mile an hour, so speeds share the factors of distances.
 */
const SPEED: Record<SpeedUnit, number> = { kts: 1, kmh: KM_PER_NM, mph: MILES_PER_NM };
/**
 * Feet become metres and minutes seconds: 1000 ft/min is 1000 × 0.3048 / 60 = 5.08 m/s.
 */
const VERTICAL_SPEED: Record<VerticalSpeedUnit, number> = { fpm: 1, ms: metresPerFoot / 60 };

export const convertDistance = (nm: number, unit: DistanceUnit) => nm * DISTANCE[unit];
export const convertAltitude = (ft: number, unit: AltitudeUnit) => ft * ALTITUDE[unit];
export const convertSpeed = (kt: number, unit: SpeedUnit) => kt * SPEED[unit];
export const speedToKnots = (speed: number, unit: SpeedUnit) => speed / SPEED[unit];
export const convertVerticalSpeed = (fpm: number, unit: VerticalSpeedUnit) =>
  fpm * VERTICAL_SPEED[unit];
export const verticalSpeedToFpm = (speed: number, unit: VerticalSpeedUnit) =>
  speed / VERTICAL_SPEED[unit];
export const kgToLbs = (kg: number) => kg * lbPerKg;
export const convertWeight = (lb: number, unit: WeightUnit) => (unit === 'kg' ? lb * kgPerLb : lb);
export const weightToLbs = (weight: number, unit: WeightUnit) =>
  unit === 'kg' ? kgToLbs(weight) : weight;
