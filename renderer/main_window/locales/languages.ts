import type { AppLanguage } from '@common/analytics/valueSets';
import type { LocaleTable } from './localeTable';

const NAMES: Record<AppLanguage, string> = {
  en: 'English',
  pirate: 'English (Pirate)',
  es: 'Español',
  fr: 'Français',
  de: 'Deutsch',
  it: 'Italiano',
  pt: 'Português',
  ru: 'Русский',
  pl: 'Polski',
  ja: '日本語',
  zh: '中文',
};

/**
 * The tables beside this file, each the default export of its language's folder and loaded when
 * that language is first chosen.
 */
const tables = import.meta.glob<LocaleTable>(['./*/index.ts', '!./en/index.ts'], {
  import: 'default',
});

/** The languages that can be chosen, in order: English and each one whose table is written. */
export const LANGUAGES = Object.entries(NAMES)
  .map(([code, name]) => ({ code, name }))
  .filter(({ code }) => code === 'en' || tableLoader(code));

export function tableLoader(code: string): (() => Promise<LocaleTable>) | undefined {
  return tables[`./${code}/index.ts`];
}

/** The locale for dates, numbers and place names: no system knows how pirates write them. */
export function formattingLocale(code: string): string {
  return code === 'pirate' ? 'en' : code;
}
