/*
 * Holds the tables behind the units page: the options for each kind of value, and a sample of each
 * kind to run through the formatters. Options are built from the shared unit lists, so a unit
 * added there becomes a choice here and needs a translation under the key formed for it.
 */
import type { UnitFormatters } from '@app/units/unitFormatters';
import type { UnitSettings } from '@app/units/unitSettings';
import {
  ALTITUDE_UNITS,
  COORDINATE_FORMATS,
  COURSE_MODES,
  DISTANCE_UNITS,
  LENGTH_UNITS,
  SPEED_UNITS,
  VERTICAL_SPEED_UNITS,
  WEIGHT_UNITS,
} from '@common/settings/units';

/**
 * Keeps the literal type of each unit, so the keys are typed too: a unit 'kt' would become `{
 * value: 'kt', labelKey: 'units.kt' }`.
 */
const units = <Unit extends string>(values: readonly Unit[]) =>
  values.map((value) => ({ value, labelKey: `units.${value}` as const }));

/** What the pilot can choose for each kind of value. */
export const MEASUREMENTS = [
  { kind: 'distance', options: units(DISTANCE_UNITS) },
  { kind: 'altitude', options: units(ALTITUDE_UNITS) },
  { kind: 'length', options: units(LENGTH_UNITS) },
  { kind: 'speed', options: units(SPEED_UNITS) },
  { kind: 'verticalSpeed', options: units(VERTICAL_SPEED_UNITS) },
  { kind: 'weight', options: units(WEIGHT_UNITS) },
] as const;

/**
 * These labels lie under `settings.units`, not `units`, so the helper above doesn't fit them.
 */
export const NAVIGATION_VALUES = [
  {
    kind: 'coordinates',
    options: COORDINATE_FORMATS.map((value) => ({
      value,
      labelKey: `settings.units.coordinateFormats.${value}` as const,
    })),
  },
  {
    kind: 'course',
    options: COURSE_MODES.map((value) => ({
      value,
      labelKey: `settings.units.courseModes.${value}` as const,
    })),
  },
] as const;

/**
 * Latitude first, then longitude, in degrees; the samples spread it into their formatters in this
 * order.
 */
const EIFFEL_TOWER = [48.8584, 2.2945] as const;

/** A value of each kind, to show what the units make of it. */
export const UNIT_SAMPLES: Record<keyof UnitSettings, (units: UnitFormatters) => string> = {
  distance: ({ distance }) => distance(12.5),
  altitude: ({ altitude }) => altitude(3500),
  length: ({ length }) => length(9397),
  speed: ({ speed }) => speed(250),
  verticalSpeed: ({ verticalSpeed }) => verticalSpeed(1500),
  weight: ({ weight }) => weight(2200),
  coordinates: ({ coordinates }) => coordinates(...EIFFEL_TOWER),
  course: ({ course }) => course(90, ...EIFFEL_TOWER),
};
