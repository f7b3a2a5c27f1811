/*
 * Holds the values behind each weather choice and turns them into weather that the pilot can edit.
 * A choice becomes a configuration with its own copy of the preset, whose heights count from the
 * field. Once the pilot edits it, `ownWeather` lifts these layers to heights above sea level;
 * weather in 'custom' mode has been through that and passes unchanged.
 */
import {
  type CustomWeather,
  DEFAULT_WIND_LAYER,
  type LaunchWeatherConfig,
  STANDARD_PRESSURE_HPA,
  type WeatherChoice,
  type WindLayer,
} from './launchWeather';
import { CEILING_FT } from './nextLayer';

/**
 * `more` is spread last, so it can add gusts or turbulence and would also win over the three
 * figures before it.
 */
const wind = (
  altitude_ft: number,
  speed_kts: number,
  direction_deg: number,
  more?: Partial<WindLayer>,
): WindLayer => ({ ...DEFAULT_WIND_LAYER, altitude_ft, speed_kts, direction_deg, ...more });

/**
 * Shared by 'real' and 'clear', and the base of the other presets, whose spread copies only the
 * top level. A preset without wind or clouds of its own would share these very lists, so they must
 * not be changed in place.
 */
const CLEAR: CustomWeather = {
  visibility_km: 50,
  precipitation: 0,
  temperature_c: 15,
  altimeter_hpa: STANDARD_PRESSURE_HPA,
  wind: [wind(0, 5, 270)],
  clouds: [],
  thermal_fpm: 0,
  wave_height_m: 1,
  wave_direction_deg: 270,
  terrain_state: 'dry',
  variation_pct: 0,
  evolution: 'static',
};

/** Heights are above the field, unlike those of the pilot's own weather. */
const PRESET_WEATHER: Record<WeatherChoice, CustomWeather> = {
  real: CLEAR,
  clear: CLEAR,
  cloudy: {
    ...CLEAR,
    visibility_km: 15,
    wind: [wind(0, 12, 250)],
    clouds: [{ type: 'stratus', cover: 0.85, base_ft: 4000, tops_ft: 10_000 }],
    wave_height_m: 2,
    wave_direction_deg: 250,
    variation_pct: 50,
  },
  rainy: {
    ...CLEAR,
    visibility_km: 6,
    precipitation: 0.5,
    altimeter_hpa: 1005,
    wind: [wind(0, 18, 200, { gust_kts: 8 }), wind(10_000, 28, 210)],
    clouds: [
      { type: 'cumulus', cover: 0.9, base_ft: 2000, tops_ft: 15_000 },
      { type: 'stratus', cover: 0.4, base_ft: 18_000, tops_ft: 25_000 },
    ],
    wave_height_m: 4,
    wave_direction_deg: 200,
    terrain_state: 'medium_wet',
    variation_pct: 50,
    evolution: 'gradually_deteriorating',
  },
  stormy: {
    ...CLEAR,
    visibility_km: 3,
    precipitation: 0.8,
    altimeter_hpa: 998,
    wind: [
      wind(0, 28, 180, { gust_kts: 18, turbulence: 0.6 }),
      wind(10_000, 45, 190, { turbulence: 0.4 }),
      wind(25_000, 60, 200),
    ],
    clouds: [
      { type: 'cumulonimbus', cover: 0.95, base_ft: 1500, tops_ft: 40_000 },
      { type: 'cumulus', cover: 0.6, base_ft: 20_000, tops_ft: 30_000 },
    ],
    thermal_fpm: 500,
    wave_height_m: 8,
    wave_direction_deg: 180,
    terrain_state: 'very_wet',
    variation_pct: 100,
    evolution: 'rapidly_deteriorating',
  },
  snowy: {
    ...CLEAR,
    visibility_km: 4,
    precipitation: 0.4,
    temperature_c: 0,
    altimeter_hpa: 1008,
    wind: [wind(0, 15, 320, { gust_kts: 5 })],
    clouds: [{ type: 'stratus', cover: 0.95, base_ft: 2500, tops_ft: 12_000 }],
    wave_height_m: 2,
    wave_direction_deg: 320,
    terrain_state: 'medium_snowy',
    variation_pct: 30,
  },
  foggy: {
    ...CLEAR,
    visibility_km: 0.4,
    wind: [wind(0, 3, 270)],
    clouds: [{ type: 'stratus', cover: 1, base_ft: 0, tops_ft: 800 }],
    terrain_state: 'lightly_wet',
  },
};

/**
 * `Object.hasOwn` turns down inherited names such as 'toString', which `in` would accept. Stored
 * settings can hold any value, so this check comes before the lookup.
 */
const isWeatherChoice = (choice: unknown): choice is WeatherChoice =>
  typeof choice === 'string' && Object.hasOwn(PRESET_WEATHER, choice);

/** A copy, for the pilot to change; a clear day for any other choice. */
export const presetWeather = (choice: unknown): CustomWeather =>
  structuredClone(PRESET_WEATHER[isWeatherChoice(choice) ? choice : 'clear']);

/**
 * Real weather carries the values of a clear day in `custom`, so there is something to start from
 * when the pilot begins to edit.
 */
export const weatherOfChoice = (choice: WeatherChoice): LaunchWeatherConfig => ({
  mode: choice === 'real' ? 'real' : 'preset',
  preset: choice,
  custom: presetWeather(choice),
});

/**
 * The weather as the pilot can change it. Until then, the layers are those of a preset, and stand on
 * the field.
 */
export function ownWeather(
  { mode, custom }: LaunchWeatherConfig,
  fieldElevationFt: number,
): CustomWeather {
  // These heights are above sea level already; adding the field again would lift the layers a
  // second time.
  if (mode === 'custom') return custom;
  // Over a field at 1500 ft, the cloudy preset's 4000 to 10,000 becomes 5500 to 11,500. Over one
  // at 12,000, the storm's tops of 40,000 stop at the ceiling of 50,000.
  const raised = (heightFt: number) =>
    Math.min(CEILING_FT, Math.round(heightFt + fieldElevationFt));
  // Builds new layers and leaves the configuration as it was. The result has to be stored with the
  // mode 'custom', or the next call would raise it once more.
  return {
    ...custom,
    wind: custom.wind.map((layer) => ({ ...layer, altitude_ft: raised(layer.altitude_ft) })),
    clouds: custom.clouds.map((layer) => ({
      ...layer,
      base_ft: raised(layer.base_ft),
      tops_ft: raised(layer.tops_ft),
    })),
  };
}
