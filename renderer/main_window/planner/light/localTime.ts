import { localClock } from '@app/time/localClock';

const HOUR_MS = 3_600_000;
const CLOCK_TEXT = /^(\d{1,2})[:.h]?(\d{2})$/;

/** Another time of the same local day, in hours. */
export const atLocalTime = (timeMs: number, timeZone: string, hours: number): number =>
  timeMs + Math.round((hours - localClock(timeMs, timeZone).hours) * HOUR_MS);

/** Hours of the day from a text such as 7:05, 7h05, 0705 or 705; null for any other. */
export function parseClockText(text: string): number | null {
  const [, hours, minutes] = (CLOCK_TEXT.exec(text.normalize('NFKC').trim()) ?? []).map(Number);
  if (hours === undefined || minutes === undefined || hours > 23 || minutes > 59) return null;
  return hours + minutes / 60;
}
