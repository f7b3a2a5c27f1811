/*
 * Turns a position into a time zone, and a moment in that zone into the texts and the number a
 * local clock needs. The zone is looked up separately, so a caller can keep it while the time
 * moves on.
 */
import { knownLocale } from '@app/locales/knownLocale';
import { rendererLogger } from '@app/logging/rendererLogger';
import type { Position } from '@common/geo/position';
import timeZoneAt from '@photostructure/tz-lookup';
import { formatZoneTime } from './zoneTime';

export interface LocalClock {
  /** Hours and minutes, as those in UTC. */
  time: string;
  utcTime: string;
  /** Such as UTC+2. */
  offset: string;
  /** From 0 to below 24. */
  hours: number;
}

export function timeZoneOf({ latitude, longitude }: Position): string {
  try {
    // Falls back to UTC when nothing is found or the lookup throws, so callers always get a zone
    // they can format with.
    return timeZoneAt(latitude, longitude) || 'UTC';
  } catch (error) {
    rendererLogger.renderer.warn('Time zone lookup failed', error);
    return 'UTC';
  }
}

export function localClock(timeMs: number, timeZone: string): LocalClock {
  const { time, offset } = formatZoneTime(timeMs, timeZone);
  // "21:30" becomes 21 + 30 / 60 = 21.5; seconds are left out.
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return {
    time,
    offset,
    utcTime: formatZoneTime(timeMs, 'UTC').time,
    hours: hours + minutes / 60,
  };
}

/** As "5 Mar 2025" in the language on the screen. */
export function localDate(timeMs: number, timeZone: string): string {
  // Plain "en" would put the month first, as Americans do, so British English stands in for it.
  const locale = knownLocale();
  return new Intl.DateTimeFormat(locale === 'en' ? 'en-GB' : locale, {
    day: 'numeric',
    month: 'short',
    year: 'numeric',
    timeZone,
  }).format(timeMs);
}
