/*
 * Turns the launch settings into the weather value of the flight's init. Real weather becomes a
 * fixed string, a preset is looked up in a table, and custom weather is built field by field from
 * the pilot's values and the start position. Only the custom branch reads the start, so the other
 * two give the same result for every place.
 */
import type {
  CloudLayer,
  CustomWeather,
  LaunchWeatherConfig,
  WeatherChoice,
  WindLayer,
} from '@app/stores/launch/launchWeather';
import type { StartPosition } from '@app/stores/startPosition';
import type { FlightInit } from '@common/sim/flightInit';
import { unitConstants } from '@common/units/unitConstants';

type WeatherInit = NonNullable<FlightInit['weather']>;
/**
 * Without the string form, what remains is the object that presets and custom weather both fill.
 */
type DescribedWeather = Exclude<WeatherInit, string>;

/**
 * The base that most presets spread and then override, so a change here reaches each field they
 * don't name themselves. The stormy one names them all and takes nothing from it.
 */
const CLEAR: DescribedWeather = {
  definition: 'vfr_few_clouds',
  vertical_speed_in_thermal_in_feet_per_minute: 0,
  wave_height_in_meters: 1,
  wave_direction_in_degrees: 270,
  terrain_state: 'dry',
  variation_across_region_percentage: 0,
  evolution_over_time_enum: 'static',
};

/** X-Plane has presets of its own, which make a livelier sky than layers do. */
const PRESETS: Record<WeatherChoice, DescribedWeather> = {
  real: CLEAR,
  clear: CLEAR,
  cloudy: {
    ...CLEAR,
    definition: 'vfr_broken',
    wave_height_in_meters: 2,
    variation_across_region_percentage: 50,
  },
  rainy: {
    ...CLEAR,
    definition: 'ifr_non_precision',
    wave_height_in_meters: 4,
    wave_direction_in_degrees: 200,
    terrain_state: 'medium_wet',
    variation_across_region_percentage: 50,
    evolution_over_time_enum: 'gradually_deteriorating',
  },
  stormy: {
    definition: 'large_cell_thunderstorm',
    vertical_speed_in_thermal_in_feet_per_minute: 500,
    wave_height_in_meters: 8,
    wave_direction_in_degrees: 180,
    terrain_state: 'very_wet',
    variation_across_region_percentage: 100,
    evolution_over_time_enum: 'rapidly_deteriorating',
  },
  snowy: {
    ...CLEAR,
    definition: 'ifr_precision',
    wave_height_in_meters: 2,
    wave_direction_in_degrees: 320,
    terrain_state: 'medium_snowy',
    variation_across_region_percentage: 30,
  },
  foggy: { ...CLEAR, definition: 'ifr_precision', terrain_state: 'lightly_wet' },
};

/** The weather as X-Plane takes it; the pilot's own holds for the place of the start. */
export function buildWeatherInit(
  { mode, preset, custom }: LaunchWeatherConfig,
  start: StartPosition,
): WeatherInit {
  // Leaves before the table is read, so the entry for real weather there counts only if the mode
  // is preset.
  if (mode === 'real') return 'use_real_weather';
  return mode === 'preset' ? PRESETS[preset] : describedWeather(custom, start);
}

/**
 * A start without an elevation counts as sea level. The elevation goes out in metres, so 1,000 ft
 * becomes 304.8, while cloud and wind altitudes stay in feet.
 */
function describedWeather(
  weather: CustomWeather,
  { latitude, longitude, elevationFt = 0 }: StartPosition,
): DescribedWeather {
  // Spreading false adds nothing, so an empty list leaves out its key altogether instead of
  // sending an empty array.
  return {
    definition: {
      latitude_in_degrees: latitude,
      longitude_in_degrees: longitude,
      elevation_in_meters: elevationFt * unitConstants.metresPerFoot,
      visibility_in_kilometers: weather.visibility_km,
      precipitation_ratio: weather.precipitation,
      temperature_in_degrees_celsius: weather.temperature_c,
      altimeter_setting_in_hpa: weather.altimeter_hpa,
      ...(weather.clouds.length > 0 && { clouds: weather.clouds.map(cloudInit) }),
      ...(weather.wind.length > 0 && { wind: weather.wind.map(windInit) }),
    },
    vertical_speed_in_thermal_in_feet_per_minute: weather.thermal_fpm,
    wave_height_in_meters: weather.wave_height_m,
    wave_direction_in_degrees: weather.wave_direction_deg,
    terrain_state: weather.terrain_state,
    variation_across_region_percentage: weather.variation_pct,
    evolution_over_time_enum: weather.evolution,
  };
}

const cloudInit = ({ type, cover, base_ft, tops_ft }: CloudLayer) => ({
  // X-Plane's own spelling.
  type: type === 'cumulonimbus' ? ('cumulunimbus' as const) : type,
  cover_ratio: cover,
  bases_in_feet_msl: base_ft,
  tops_in_feet_msl: tops_ft,
});

/**
 * Gust, shear and turbulence are sent only above zero; altitude, speed and direction are sent even
 * when they are 0.
 */
const windInit = (layer: WindLayer) => ({
  altitude_in_feet_msl: layer.altitude_ft,
  speed_in_knots: layer.speed_kts,
  direction_in_degrees_true: layer.direction_deg,
  ...(layer.gust_kts > 0 && { gust_increase_in_knots: layer.gust_kts }),
  ...(layer.shear_deg > 0 && { shear_in_degrees: layer.shear_deg }),
  ...(layer.turbulence > 0 && { turbulence_ratio: layer.turbulence }),
});
