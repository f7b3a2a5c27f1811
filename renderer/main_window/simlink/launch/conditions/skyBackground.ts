import type { WeatherChoice } from '@app/stores/launch/launchWeather';

/** How much grey lies over the sky, in percent. */
const WEATHER_TINTS: Partial<Record<WeatherChoice | 'custom', number>> = {
  cloudy: 30,
  rainy: 45,
  stormy: 60,
  snowy: 35,
  foggy: 45,
};

const mix = (color: string, percent: number, over: string, space = 'oklch') =>
  `color-mix(in ${space}, ${color} ${Math.round(percent)}%, ${over})`;
/** From gold to blue by way of red and violet, as in the sky: the shorter way is green. */
const DAWN = 'oklch longer hue';
const veil = (color: string, percent: number) => {
  const seen = mix(color, percent, 'transparent', 'srgb');
  return `linear-gradient(${seen}, ${seen})`;
};

/** The sky of an hour under a weather, in the colours of the theme. */
export function skyBackground(
  { day, golden }: { day: number; golden: number },
  weather: WeatherChoice | 'custom',
): string {
  const sky = (goldPercent: number, bluePercent: number) =>
    mix(
      'var(--warning)',
      golden * goldPercent,
      mix('var(--primary)', day * bluePercent, 'var(--card)'),
      DAWN,
    );
  return [
    veil('var(--muted)', WEATHER_TINTS[weather] ?? 0),
    veil('var(--background)', (1 - day) * 55),
    `linear-gradient(${sky(12, 28)}, ${sky(30, 45)})`,
  ].join(', ');
}
