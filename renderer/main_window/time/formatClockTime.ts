import type { ClockMode } from '@common/settings/appearance';

/** Hours, minutes and seconds, in UTC or in the zone given, which is the system's when left out. */
export function formatClockTime(timeMs: number, mode: ClockMode, timeZone?: string): string {
  return new Intl.DateTimeFormat('en-GB', {
    hour: '2-digit',
    minute: '2-digit',
    second: '2-digit',
    hourCycle: 'h23',
    timeZone: mode === 'zulu' ? 'UTC' : timeZone,
  }).format(timeMs);
}
