import { knownLocale } from '@app/locales/knownLocale';

const DAY_S = 86_400;
/** From here on a date says more. */
const LONGEST_DAYS = 14;

/** As "3 hr. ago" in the language's own words, or the date when that is long past or far ahead. */
export function formatRelativeTime(
  time: Date | string,
  locale: string,
  now: number = Date.now(),
): string {
  const date = new Date(time);
  const seconds = Math.round((date.getTime() - now) / 1000);
  // By the calendar: languages have words for yesterday and the day before.
  const days = Math.round((startOfDay(date) - startOfDay(now)) / (1000 * DAY_S));
  const locales = knownLocale(locale);
  if (Math.abs(days) >= LONGEST_DAYS) {
    return new Intl.DateTimeFormat(locales, { dateStyle: 'short' }).format(date);
  }
  const format = new Intl.RelativeTimeFormat(locales, { numeric: 'auto', style: 'short' });
  const distance = Math.abs(seconds);
  if (distance < 60) return format.format(0, 'second');
  if (distance < 3600) return format.format(Math.round(seconds / 60), 'minute');
  if (distance < DAY_S) return format.format(Math.round(seconds / 3600), 'hour');
  return format.format(days, 'day');
}

const startOfDay = (time: Date | number): number => new Date(time).setHours(0, 0, 0, 0);
