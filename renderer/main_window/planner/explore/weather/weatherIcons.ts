/*
 * Pairs the weather categories with the icons that their toggles show.
 */
import type { WeatherCategory } from '@common/weather/weatherCategories';
import {
  CloudDownload,
  CloudFog,
  CloudHail,
  CloudLightning,
  CloudRainWind,
  EyeOff,
  Haze,
  type LucideIcon,
  Snowflake,
  Sun,
  ThermometerSnowflake,
  Wind,
} from 'lucide-react';

/**
 * The Record type makes this complete: a new category doesn't compile until it has an icon here.
 */
export const WEATHER_ICONS: Record<WeatherCategory, LucideIcon> = {
  snow: Snowflake,
  freezing: ThermometerSnowflake,
  fog: CloudFog,
  lowVisibility: EyeOff,
  lowCeiling: CloudDownload,
  heavyPrecipitation: CloudRainWind,
  thunderstorm: CloudLightning,
  severe: CloudHail,
  dustSand: Haze,
  strongWind: Wind,
  clear: Sun,
};
