/**
 * Formats a moment in a time zone as hours and minutes plus a short offset. Both come from a
 * single Intl call, whose parts formatZoneTime picks out by type, so the offset is the one in
 * force at that moment, summer time included.
 */
export interface ZoneTime {
  /** Hours and minutes. */
  time: string;
  /** Such as UTC+5:30. */
  offset: string;
}

export function formatZoneTime(timeMs: number, timeZone: string): ZoneTime {
  const parts = new Intl.DateTimeFormat('en-GB', {
    hour: '2-digit',
    minute: '2-digit',
    hourCycle: 'h23',
    timeZoneName: 'longOffset',
    timeZone,
  }).formatToParts(timeMs);
  const part = (type: Intl.DateTimeFormatPartTypes) =>
    parts.find((candidate) => candidate.type === type)?.value ?? '';
  return { time: `${part('hour')}:${part('minute')}`, offset: utcOffset(part('timeZoneName')) };
}

/** From GMT+05:30; the zone of Greenwich itself has no figures. */
function utcOffset(longOffset: string): string {
  const [, sign, hours, minutes] = /^GMT([+-])(\d{2}):(\d{2})$/.exec(longOffset) ?? [];
  // No match leaves sign undefined, as for a plain "GMT".
  if (!sign || Number(hours) + Number(minutes) === 0) return 'UTC';
  // Number drops the leading zero and full hours lose their minutes: GMT-03:00 becomes UTC-3.
  return `UTC${sign}${Number(hours)}${minutes === '00' ? '' : `:${minutes}`}`;
}
