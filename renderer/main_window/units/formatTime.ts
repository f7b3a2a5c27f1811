import { knownLocale } from '@app/locales/knownLocale';
import { formatGrouped } from './formatNumber';

const DATE_ONLY = /^\d{4}-\d{2}-\d{2}$/;

/** Hours and minutes of a time of day that is given in hours. */
export function formatHoursMinutes(hours: number): string {
  const minutes = Math.round(hours * 60);
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  return `${twoDigits(Math.floor(minutes / 60) % 24)}:${twoDigits(minutes % 60)}`;
}

export function formatZuluHours(hours: number): string {
  return `${formatHoursMinutes(hours)}Z`;
}

/** As "5m", "1h 35m" or "1,250h 05m". */
export function formatDurationShort(seconds: number): string {
  const minutes = Math.floor(Math.max(0, Math.round(seconds)) / 60);
  const hours = Math.floor(minutes / 60);
  return hours === 0
    ? `${minutes}m`
    : `${formatGrouped(hours)}h ${String(minutes % 60).padStart(2, '0')}m`;
}

/** What passes from one minute of a flight to a later one, so that the parts add up to the whole. */
export function formatStretch(fromMinutes: number, toMinutes: number): string {
  const [from = 0, to = 0] = [fromMinutes, toMinutes].map((at) =>
    Math.floor(Math.round(at * 60) / 60),
  );
  return formatDurationShort((to - from) * 60);
}

/** As "Mar 5, 2025" in the language on the screen; "-" where there is no date. */
export function formatShortDate(date: Date | string | null | undefined): string {
  const parsed = new Date(date ?? Number.NaN);
  if (Number.isNaN(parsed.getTime())) return '-';
  return parsed.toLocaleDateString(knownLocale(), {
    month: 'short',
    day: 'numeric',
    year: 'numeric',
    // A bare date is midnight UTC, which west of Greenwich is still the day before.
    timeZone: typeof date === 'string' && DATE_ONLY.test(date) ? 'UTC' : undefined,
  });
}

/** As "21:41", by this computer's clock, in the language on the screen. */
export const formatTimeOfDay = (time: Date | string): string =>
  new Date(time).toLocaleTimeString(knownLocale(), {
    hour: '2-digit',
    minute: '2-digit',
    hourCycle: 'h23',
  });
