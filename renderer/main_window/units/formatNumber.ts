import { knownLocale } from '@app/locales/knownLocale';
import i18next from 'i18next';

const formats = new Map<string, Intl.NumberFormat>();

/** With the separators of the language on the screen. */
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
  return format.format(value);
}

/** For figures that read alike in every language, such as coordinates and Mach numbers. */
export function formatFixed(value: number, decimals = 3): string {
  return value.toFixed(decimals);
}
