import { TERRAIN_STATES, WEATHER_EVOLUTIONS } from '@common/sim/flightInit';
import { z } from 'zod';
import { storedList, storedRecord } from '../storedValues';

/** The weather of the next flight. Its names and units are those in which pilots' set-ups are stored. */

export const CLOUD_TYPES = ['cirrus', 'stratus', 'cumulus', 'cumulonimbus'] as const;
export const MAX_CLOUD_LAYERS = 3;
export const MAX_WIND_LAYERS = 13;

/** Heights are above sea level. */
const cloudLayer = z.object({
  type: z.enum(CLOUD_TYPES),
  /** From 0 to 1. */
  cover: z.number(),
  base_ft: z.number(),
  tops_ft: z.number(),
});

const windLayer = z.object({
  altitude_ft: z.number(),
  speed_kts: z.number(),
  /** Where it comes from, in true degrees. */
  direction_deg: z.number(),
  /** How much faster the gusts are. */
  gust_kts: z.number(),
  shear_deg: z.number(),
  /** From 0 to 1. */
  turbulence: z.number(),
});

export type CloudLayer = z.infer<typeof cloudLayer>;
export type WindLayer = z.infer<typeof windLayer>;
export type CloudType = CloudLayer['type'];

export const DEFAULT_WIND_LAYER: Readonly<WindLayer> = {
  altitude_ft: 0,
  speed_kts: 10,
  direction_deg: 270,
  gust_kts: 0,
  shear_deg: 0,
  turbulence: 0,
};

export const DEFAULT_CLOUD_LAYER: Readonly<CloudLayer> = {
  type: 'stratus',
  cover: 0.5,
  base_ft: 3000,
  tops_ft: 8000,
};

export const STANDARD_PRESSURE_HPA = 1013.25;

/** What is missing of a stored weather is as on a clear day. */
const customWeather = storedRecord({
  visibility_km: z.number().catch(50),
  /** From 0 to 1. */
  precipitation: z.number().catch(0),
  temperature_c: z.number().catch(15),
  altimeter_hpa: z.number().catch(STANDARD_PRESSURE_HPA),
  wind: storedList(windLayer).transform((layers) => layers.slice(0, MAX_WIND_LAYERS)),
  clouds: storedList(cloudLayer).transform((layers) => layers.slice(0, MAX_CLOUD_LAYERS)),
  /** Of the air in thermals. */
  thermal_fpm: z.number().catch(0),
  wave_height_m: z.number().catch(1),
  wave_direction_deg: z.number().catch(270),
  terrain_state: z.enum(TERRAIN_STATES).catch('dry'),
  /** How much the weather differs across the region. */
  variation_pct: z.number().catch(0),
  evolution: z.enum(WEATHER_EVOLUTIONS).catch('static'),
});

export type CustomWeather = z.infer<typeof customWeather>;

export const WEATHER_CHOICES = [
  'real',
  'clear',
  'cloudy',
  'rainy',
  'stormy',
  'snowy',
  'foggy',
] as const;

export type WeatherChoice = (typeof WEATHER_CHOICES)[number];

export const launchWeatherConfig = z.object({
  mode: z.enum(['real', 'preset', 'custom']),
  preset: z.enum(WEATHER_CHOICES).catch('clear'),
  /** Always there: a preset's values are what the pilot's own weather starts from. */
  custom: customWeather,
});

export type LaunchWeatherConfig = z.infer<typeof launchWeatherConfig>;
