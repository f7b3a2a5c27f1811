import { globSync, readFileSync } from 'node:fs';

export type EastAsianLanguage = 'ja' | 'zh';

const LOCALES = 'renderer/main_window/locales';
const DAY_MS = 86_400_000;

/** Every glyph in which the program itself writes a language, sorted, but for those of Western fonts. */
export function eastAsianGlyphs(language: EastAsianLanguage): string[] {
  const files = [`${LOCALES}/languages.ts`, ...globSync(`${LOCALES}/${language}/**/*.ts`)];
  const texts = [...files.map((file) => readFileSync(file, 'utf8')), ...dateTexts(language)];
  return [...new Set(texts.join(''))].filter((glyph) => glyph >= '\u2e80').sort();
}

/** The words of dates and times come from the system. */
function dateTexts(language: EastAsianLanguage): string[] {
  const date = new Intl.DateTimeFormat(language, { dateStyle: 'full', timeStyle: 'short' });
  const halfDays = Array.from({ length: 14 }, (_, index) => date.format((index * DAY_MS) / 2));
  const since = new Intl.RelativeTimeFormat(language, { numeric: 'auto', style: 'short' });
  const units = ['second', 'minute', 'hour', 'day', 'week', 'month', 'year'] as const;
  return [
    ...halfDays,
    ...units.flatMap((unit) => [-3, -1, 0, 1].map((n) => since.format(n, unit))),
  ];
}
