const MINUTE_MS = 60_000;

/** Whoever asks, no older report is the present weather. Stations report every hour at least. */
const OLDEST_MINUTES = 90;
/** Some clocks run ahead. What is later yet was issued a month ago. */
const MOST_AHEAD_MINUTES = 60;

export const CURRENT_METAR_MS = OLDEST_MINUTES * MINUTE_MS;
export const isCurrentAge = (minutes: number): boolean =>
  minutes <= OLDEST_MINUTES && minutes >= -MOST_AHEAD_MINUTES;
export const isCurrentMetar = (issuedMs: number): boolean =>
  isCurrentAge((Date.now() - issuedMs) / MINUTE_MS);

/** When a report was issued. It names only the day of the month, which can be that of the month before. */
export function metarTimeMs(report: string, now = Date.now()): number | null {
  const [time, day, hour, minute] = /\b(\d\d)(\d\d)(\d\d)Z\b/.exec(report) ?? [];
  if (!time) return null;
  const today = new Date(now);
  const issuedIn = (month: number) =>
    Date.UTC(today.getUTCFullYear(), month, Number(day), Number(hour), Number(minute));
  const thisMonth = issuedIn(today.getUTCMonth());
  const isAhead = thisMonth > now + 12 * 60 * MINUTE_MS;
  return isAhead ? issuedIn(today.getUTCMonth() - 1) : thisMonth;
}

/** Negative when the report is ahead of the clock; not a number when it names no time. */
export const metarAgeMinutes = (report: string, now: number): number =>
  Math.round((now - (metarTimeMs(report, now) ?? Number.NaN)) / MINUTE_MS);
