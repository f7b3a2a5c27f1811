/*
 * Checks offsets with half hours, west of Greenwich and at zero, in winter, when London keeps UTC.
 */
import { expect, test } from 'vitest';
import { formatZoneTime } from './zoneTime';

test.each([
  ['Asia/Kolkata', '05:30', 'UTC+5:30'],
  ['America/Sao_Paulo', '21:00', 'UTC-3'],
  ['Europe/London', '00:00', 'UTC'],
])('at midnight UTC in winter it is in %s %s, %s', (zone, time, offset) => {
  expect(formatZoneTime(Date.UTC(2026, 0, 1), zone)).toEqual({ time, offset });
});
