import type { LaunchWeatherConfig } from '@app/stores/launch/launchWeather';

export const visibilityLabel = (km: number): string =>
  km < 1 ? `${Math.round(km * 1000)} m` : `${km} km`;

/** How far one sees, and the wind on the ground. */
export function weatherSummary({ custom }: LaunchWeatherConfig): string {
  const [{ speed_kts: speed } = { speed_kts: 0 }] = custom.wind;
  return `${visibilityLabel(custom.visibility_km)} · ${speed === 0 ? 'Calm' : `${speed} kts`}`;
}
