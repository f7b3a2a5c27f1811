/*
 * Writes a moment as date and time in the system's zone, keeping one formatter per language
 * because building an Intl formatter costs far more than using it.
 */
import { knownLocale } from '@app/locales/knownLocale';

const formats = new Map<string, Intl.DateTimeFormat>();

/** As "Mar 5, 2025, 21:41" in the language given. */
export function formatDateTime(timeMs: number, language: string): string {
  let format = formats.get(language);
  if (!format) {
    format = new Intl.DateTimeFormat(knownLocale(language), {
      year: 'numeric',
      month: 'short',
      day: 'numeric',
      hour: '2-digit',
      minute: '2-digit',
      hourCycle: 'h23',
    });
    formats.set(language, format);
  }
  return format.format(timeMs);
}
