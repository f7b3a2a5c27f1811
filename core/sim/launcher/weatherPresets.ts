import type { WeatherPreset } from '@common/sim/launcher';

const NAMES = ['Real Weather', 'Clear', 'Cloudy', 'Rainy', 'Stormy', 'Snowy', 'Foggy'];

/** How the weather changes over time, in X-Plane's own numbers. */
const CHANGE = { real: 7, none: 3 };

/** The definitions say no more than how the weather varies: flights carry their weather whole. */
export const WEATHER_PRESETS: WeatherPreset[] = NAMES.map((name) => {
  const change = name === 'Real Weather' ? CHANGE.real : CHANGE.none;
  return { name, definition: `,var_rand_space_pct=0.00,var_deft_change_enum=${change}` };
});
