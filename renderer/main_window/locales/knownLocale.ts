import i18next from 'i18next';

/**
 * The locale in which numbers and dates are written, which is that of the language on the screen.
 * English stands in where the system can't write one, such as the pirates' language.
 */
export function knownLocale(language: string = i18next.language): string {
  try {
    return Intl.NumberFormat.supportedLocalesOf(language)[0] ?? 'en';
  } catch {
    return 'en';
  }
}
