import { rendererLogger } from '@app/logging/rendererLogger';
import { formatGrouped } from '@app/units/formatNumber';
import i18next, { type FormatterModule } from 'i18next';
import { initReactI18next } from 'react-i18next';
import { en } from './en';
import { formattingLocale, tableLoader } from './languages';

const STORAGE_KEY = 'app-language';

/**
 * Tables hold the forms `_one` and `_other` only. A count of another kind takes the language's own
 * `_other` text, where i18next alone would show the English one.
 */
const pluralForms = {
  type: 'i18nFormat' as const,
  handleAsObject: true,
  addLookupKeys(
    keys: string[],
    key: string,
    code: string,
    _namespace: string,
    { count }: { count?: unknown },
  ): void {
    if (typeof count !== 'number') return;
    const { pluralResolver } = i18next.services;
    const form: string = pluralResolver.getSuffix(formattingLocale(code), count);
    keys.push(`${key}_other`, key + form); // the last key is tried first
  },
};

/** Values that count something. Other numbers in a text can be a port or a year. */
const COUNTS = new Set(
  'count current disabled enabled imported on rejected skipped total'.split(' '),
);

/** Counts are written as all figures are. */
const countFormat: FormatterModule = {
  type: 'formatter',
  init: () => undefined,
  add: () => undefined,
  addCached: () => undefined,
  format: (value, _format, _language, options) =>
    typeof value === 'number' && COUNTS.has(options?.interpolationkey)
      ? formatGrouped(value)
      : value,
};

/** English is ready when this returns; the promise ends once the stored language is on. */
export async function initI18n(): Promise<void> {
  i18next
    .use(pluralForms)
    .use(countFormat)
    .use(initReactI18next)
    .init({
      lng: 'en',
      fallbackLng: 'en',
      resources: { en: { translation: en } },
      interpolation: { escapeValue: false, alwaysFormat: true },
    });
  try {
    await switchLanguage(localStorage.getItem(STORAGE_KEY) || 'en');
  } catch (error) {
    rendererLogger.warn('Could not load the interface language; staying in English', error);
  }
}

/** Switches this page; other open pages keep their language until they start again. */
export async function setAppLanguage(code: string): Promise<void> {
  await switchLanguage(code);
  localStorage.setItem(STORAGE_KEY, code);
}

async function switchLanguage(code: string): Promise<void> {
  const loadTable = tableLoader(code);
  if (loadTable && !i18next.hasResourceBundle(code, 'translation')) {
    i18next.addResourceBundle(code, 'translation', await loadTable());
  }
  await i18next.changeLanguage(code);
  document.documentElement.lang = formattingLocale(code); // Screen readers and fonts go by it.
}
