/*
 * Describes the choice of units as one zod schema, from which both the type and the defaults are
 * derived. Each field has its own `catch`, so a missing or unknown value falls back without
 * touching the other fields.
 */
import { storedRecord } from '@app/stores/storedValues';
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
import { z } from 'zod';

export const unitSettings = storedRecord({
  distance: z.enum(DISTANCE_UNITS).catch('nm'),
  altitude: z.enum(ALTITUDE_UNITS).catch('ft'),
  /** Of runways and stands, and for short distances. */
  length: z.enum(LENGTH_UNITS).catch('ft'),
  speed: z.enum(SPEED_UNITS).catch('kts'),
  verticalSpeed: z.enum(VERTICAL_SPEED_UNITS).catch('fpm'),
  weight: z.enum(WEIGHT_UNITS).catch('lbs'),
  coordinates: z.enum(COORDINATE_FORMATS).catch('decimal'),
  course: z.enum(COURSE_MODES).catch('magnetic'),
});

export type UnitSettings = z.infer<typeof unitSettings>;

/**
 * With nothing given, each field takes its `catch` value.
 */
export const DEFAULT_UNITS: UnitSettings = unitSettings.parse({});
