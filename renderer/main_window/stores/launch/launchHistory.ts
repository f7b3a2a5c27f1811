/*
 * Defines how a started flight is stored, so that it can be checked when read and set up again.
 * The schemas for weather and flight data are borrowed from the modules that own them, and
 * `positionType` and `weatherMode` take their permitted values from the nested schemas, so these
 * can't drift apart.
 */
import type { ShapeOf } from '@common/collections/shapeOf';
import { flightInitSchema } from '@common/sim/flightInit';
import { z } from 'zod';
import type { StartPosition } from '../startPosition';
import { launchWeatherConfig, WEATHER_CHOICES } from './launchWeather';

/**
 * The schema below describes a single entry and doesn't enforce this limit.
 */
export const MAX_HISTORY_ENTRIES = 10;

/**
 * `satisfies` ties the fields to `StartPosition` at compile time. That matters because `z.object`
 * drops keys it doesn't list: a field missing here would be lost without an error on reading.
 */
const startPosition = z.object({
  type: z.enum(['ramp', 'runway', 'custom']),
  name: z.string(),
  airport: z.string(),
  latitude: z.number(),
  longitude: z.number(),
  heading: z.number(),
  elevationFt: z.number().optional(),
  index: z.number(),
  xplaneIndex: z.union([z.number(), z.string()]).optional(),
  startsByPlace: z.boolean().optional(),
  isHelipad: z.boolean().optional(),
  approachDistanceNm: z.number().optional(),
  towType: z.enum(['winch', 'tug']).optional(),
  customStartMode: z.enum(['ground', 'air', 'carrier', 'frigate']).optional(),
  airAltitudeM: z.number().optional(),
  airSpeedMs: z.number().optional(),
  airSpeedUnit: z.enum(['kt', 'ms']).optional(),
  airSpeedEnum: z.string().optional(),
  boatPosition: z.enum(['catapult_1', 'catapult_2', 'catapult_3', 'catapult_4', 'deck']).optional(),
  boatApproachNm: z.number().optional(),
} satisfies ShapeOf<StartPosition>);

/** A flight that was started from here, with all that it takes to set it up again. */
export const launchHistoryEntry = z.object({
  id: z.string(),
  /** ISO 8601, in UTC. */
  launchedAt: z.string(),

  airportICAO: z.string(),
  airportName: z.string(),
  aircraftName: z.string(),
  aircraftICAO: z.string(),
  aircraftPath: z.string(),
  livery: z.string(),
  previewImagePath: z.string().nullable(),
  positionName: z.string(),
  positionType: startPosition.shape.type,
  weatherMode: launchWeatherConfig.shape.mode,
  weatherPreset: z.enum(WEATHER_CHOICES).catch('clear'),
  coldAndDark: z.boolean(),

  startPosition,
  weatherConfig: launchWeatherConfig,
  tankPercentages: z.array(z.number()),
  payloadWeights: z.array(z.number()),
  timeOfDay: z.number(),
  useRealWorldTime: z.boolean(),
  /** As it was sent. */
  flightInit: flightInitSchema,
});

/**
 * An unknown `weatherPreset` becomes 'clear', whereas a missing airport or position makes the
 * whole entry invalid.
 */
export type LaunchHistoryEntry = z.infer<typeof launchHistoryEntry>;
