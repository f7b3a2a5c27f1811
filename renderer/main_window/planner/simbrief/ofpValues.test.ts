/*
 * Checks how the loosely written values of a briefing are read and shown: times, durations,
 * airport names, levels and winds. Input that is empty or unreadable has to end as null from the
 * parsers and as a dash from the formatters, never as NaN on the page.
 */
import type { TFunction } from 'i18next';
import { expect, test } from 'vitest';
import { formatOfpAirportName } from './formatOfpAirportName';
import {
  formatDurationHM,
  formatOfpLevel,
  formatOfpWind,
  formatTransitionLevel,
  parseOfpDuration,
  parseOfpTime,
} from './ofpValues';

test.each([
  ['1700000000', '2023-11-14T22:13:20.000Z'],
  [1700000000, '2023-11-14T22:13:20.000Z'],
  ['2026-03-01T10:00:00Z', '2026-03-01T10:00:00.000Z'],
  ['', undefined],
  ['soon', undefined],
])('the time %j', (value, time) => {
  expect(parseOfpTime(value)?.toISOString()).toBe(time);
});

// "7:05:09" is 7 × 3600 + 5 × 60 + 9 = 25509 seconds, and its text leaves the odd seconds out. A
// negative duration keeps its sign when parsed but is shown as 0m.
test.each([
  ['1:05', 3900, '1h 05m'],
  ['1:5', 3900, '1h 05m'],
  ['7:05:09', 25_509, '7h 05m'],
  ['-0:30', -1800, '0m'],
  ['3600', 3600, '1h 00m'],
  ['abc', null, '—'],
  [undefined, null, '—'],
])('the duration %j', (value, seconds, text) => {
  expect(parseOfpDuration(value)).toBe(seconds);
  expect(formatDurationHM(value)).toBe(text);
});

test('an airport is named in small letters, with its runway', () => {
  expect(formatOfpAirportName('KENNEDY INTL-NEW YORK/ISLIP', '04R')).toBe(
    'Kennedy Intl-New York/Islip 04R',
  );
});

/** Writes the values alone; that much of the library's function is used here. */
const t = ((_key: string, values: object = {}) =>
  Object.values(values).join('/')) as unknown as TFunction;

// Four figures or more are taken as feet, so 18000 gives 180; fewer are already a level and are
// padded, so 60 gives 060.
test.each([
  ['60', '060'],
  ['18000', '180'],
  ['', '—'],
])('the transition level %j is FL%s', (trans_level, level) => {
  expect(formatTransitionLevel({ icao_code: 'EDDB', notam: [], trans_level }, t)).toBe(level);
});

test('what a briefing lacks is a dash, and no half of a figure', () => {
  expect([formatOfpLevel('35000', t), formatOfpLevel(undefined, t)]).toEqual(['350', '—']);
  expect(formatOfpWind('230', '14', t)).toMatch(/^230\/14/);
  // A wind needs both its parts: with either the direction or the speed missing, the whole text is
  // one dash.
  expect([formatOfpWind('', '14', t), formatOfpWind('230', undefined, t)]).toEqual(['—', '—']);
});
