/** The kinds of weather by which airports can be looked for, in the order in which they are offered. */
export const WEATHER_CATEGORIES = [
  'snow',
  'freezing',
  'fog',
  'lowVisibility',
  'lowCeiling',
  'heavyPrecipitation',
  'thunderstorm',
  'severe',
  'dustSand',
  'strongWind',
  'clear',
] as const;
export type WeatherCategory = (typeof WEATHER_CATEGORIES)[number];
