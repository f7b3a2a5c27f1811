import { knownLocale } from '@app/locales/knownLocale';
import i18next from 'i18next';

const formats = new Map<string, Intl.NumberFormat>();

/** With the separators of the language on the screen, and a minus as long as a plus. */
export function formatGrouped(value: number, decimals = 0): string {
  const key = `${i18next.language} ${decimals}`;
  let format = formats.get(key);
  if (!format) {
    format = new Intl.NumberFormat(knownLocale(), {
      minimumFractionDigits: decimals,
      maximumFractionDigits: decimals,
      signDisplay: 'negative',
    });
    formats.set(key, format);
  }
  return format.format(value).replace('-', '−');
}

/** What is more or less than something, as "+3" or "−3", and "−0" for a little less. */
export const formatSigned = (value: number): string =>
  `${value < 0 ? '−' : '+'}${formatGrouped(Math.abs(value))}`;

/** As "50%" in English and "50 %" in German. */
export const formatPercent = (percent: number, decimals = 0): string =>
  new Intl.NumberFormat(knownLocale(), {
    style: 'percent',
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
  }).format(percent / 100);

/** As "15°C" in English and "15 °C" in German. The system itself would write "15 st. C" in Polish. */
export function formatTemperature(
  degrees: number,
  unit: '°C' | '°F' = '°C',
  format: (value: number) => string = formatGrouped,
): string {
  const inWords = new Intl.NumberFormat(knownLocale(), { style: 'unit', unit: 'celsius' });
  const gap = inWords.formatToParts(0).find(({ type }) => type === 'literal')?.value ?? '';
  return `${format(degrees)}${gap}${unit}`;
}

/** For figures that read alike in every language, such as coordinates and Mach numbers. */
export function formatFixed(value: number, decimals = 3): string {
  return value.toFixed(decimals);
}
