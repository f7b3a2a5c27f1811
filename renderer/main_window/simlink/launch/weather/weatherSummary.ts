/*
 * Words the custom weather as one short line of visibility and wind.
 */
import type { LaunchWeatherConfig } from '@app/stores/launch/launchWeather';
import { formatAmount } from '@app/units/amounts';
import type { TFunction } from 'i18next';

/**
 * Below one kilometre it counts in metres: 0.25 reads 250 m.
 */
export const visibilityLabel = (km: number): string =>
  km < 1 ? `${Math.round(km * 1000)} m` : `${formatAmount(km, 2)} km`;

/** How far one sees, and the wind on the ground. */
export function weatherSummary({ custom }: LaunchWeatherConfig, t: TFunction): string {
  // Only the first wind layer counts; with none, the speed is 0 and reads as calm.
  const [{ speed_kts: speed } = { speed_kts: 0 }] = custom.wind;
  const wind = speed === 0 ? t('launcher.weather.calm') : `${speed} ${t('units.kts')}`;
  return `${visibilityLabel(custom.visibility_km)} · ${wind}`;
}
