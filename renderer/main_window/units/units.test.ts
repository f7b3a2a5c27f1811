/*
 * Compares the texts for units, coordinates, courses, numbers and times with exact strings, and
 * then reads typed amounts back. The tests share one i18next instance, which is started in English
 * before the first of them. Tests that switch the language must set it back, or those after them
 * would get foreign marks and words.
 */
import { en } from '@app/locales/en';
import { LANGUAGES } from '@app/locales/languages';
import { DEFAULT_UNITS, type UnitSettings } from '@app/units/unitSettings';
import i18next from 'i18next';
import { beforeAll, expect, onTestFinished, test } from 'vitest';
import { formatAmount, isUnreadable, parseAmount } from './amounts';
import { formatLatLonDm } from './formatCoordinates';
import { formatHeading3 } from './formatCourse';
import { formatGrouped, formatPercent, formatSigned, formatTemperature } from './formatNumber';
import {
  formatDurationShort,
  formatHoursMinutes,
  formatShortDate,
  formatStretch,
  formatZuluHours,
} from './formatTime';
import { createUnitFormatters } from './unitFormatters';

beforeAll(async () => {
  await i18next.init({ lng: 'en', resources: { en: { translation: en } } });
});

/**
 * A row names just the units it changes; the rest are the defaults. The formatters are made anew
 * at each call.
 */
const inUnits = (units: Partial<UnitSettings>) =>
  createUnitFormatters({ ...DEFAULT_UNITS, ...units }, i18next.t);

/**
 * `as const` keeps the literal units; widened to `string` they wouldn't fit `UnitSettings`.
 */
const METRIC = {
  distance: 'km',
  altitude: 'm',
  length: 'm',
  speed: 'kmh',
  verticalSpeed: 'ms',
  weight: 'kg',
} as const;
/**
 * Altitude, length, vertical speed and weight stay at their defaults, which is why the first and
 * last texts of those rows are the same.
 */
const IMPERIAL = { ...DEFAULT_UNITS, distance: 'mi', speed: 'mph' } as const;

// Each row has a formatter, a value in the program's own unit, and its text in aviation, metric
// and imperial units. The −0.4 rows make sure that what rounds to zero loses its minus. 994 ft is
// 303 m and so reads "300 m".
test.each([
  ['distance', 12.34, '12.3 nm', '22.9 km', '14.2 mi'],
  ['distance', 1234.5, '1,234.5 nm', '2,286.3 km', '1,420.6 mi'],
  ['altitude', 35_000, '35,000 ft', '10,668 m', '35,000 ft'],
  ['altitude', -0.4, '0 ft', '0 m', '0 ft'],
  ['length', 9_843, '9,843 ft', '3,000 m', '9,843 ft'],
  ['shortDistance', 994, '990 ft', '300 m', '990 ft'],
  ['shortDistance', 1_010, '1,000 ft', '310 m', '1,000 ft'],
  ['speed', 250, '250 kts', '463 km/h', '288 mph'],
  ['verticalSpeed', -1_200, '−1,200 fpm', '−6.10 m/s', '−1,200 fpm'],
  ['verticalSpeed', -0.4, '0 fpm', '0.00 m/s', '0 fpm'],
  ['weight', 900, '900 lbs', '408 kg', '900 lbs'],
  ['weight', 1_500, '1.5k lbs', '680 kg', '1.5k lbs'],
  ['weight', 2_500, '2.5k lbs', '1.1t', '2.5k lbs'],
  ['weight', 9_999, '10.0k lbs', '4.5t', '10.0k lbs'],
  ['weight', 10_000, '10k lbs', '4.5t', '10k lbs'],
  ['weightExact', 2_500, '2,500 lbs', '1,134 kg', '2,500 lbs'],
] as const)('%s of %d', (formatter, value, aviation, metric, imperial) => {
  expect(inUnits({})[formatter](value)).toBe(aviation);
  expect(inUnits(METRIC)[formatter](value)).toBe(metric);
  expect(inUnits(IMPERIAL)[formatter](value)).toBe(imperial);
});

// Values just short of a whole figure test the carry: −33.99999 must become S34°0'0", not
// 33°59'60". Likewise 0.0166° is 59.76 seconds, which round up to a full minute.
test.each([
  [47.4512, 8.55, '47.4512°N 8.5500°E', `N47°27'4" E8°33'0"`, "N47°27.07' E8°33.00'"],
  [-33.99999, -70.5, '34.0000°S 70.5000°W', `S34°0'0" W70°30'0"`, "S34°0.00' W70°30.00'"],
  [0.0166, 179.99999, '0.0166°N 180.0000°E', `N0°1'0" E180°0'0"`, "N0°1.00' E180°0.00'"],
])('%d, %d in every format', (latitude, longitude, decimal, dms, dm) => {
  expect(inUnits({ coordinates: 'decimal' }).coordinates(latitude, longitude)).toBe(decimal);
  expect(inUnits({ coordinates: 'dms' }).coordinates(latitude, longitude)).toBe(dms);
  expect(inUnits({ coordinates: 'dm' }).coordinates(latitude, longitude)).toBe(dm);
});

// Here longitude has three figures for its degrees, and the hemisphere follows the rounded value:
// −0.00001 reads N and E, not S and W.
test.each([
  [47.4512, 8.55, "N47°27.1' E008°33.0'"],
  [-0.00001, -0.00001, "N00°00.0' E000°00.0'"],
  [-9.99999, -99.99999, "S10°00.0' W100°00.0'"],
])('%d, %d for a flight computer', (latitude, longitude, text) => {
  expect(formatLatLonDm(latitude, longitude)).toBe(text);
});

// Magnetic is true minus variation, with east positive: 1 − 2 wraps to 359, and 90 + 10.4 rounds
// to 100. North reads 360 here, whereas `formatHeading3` writes 000.
test.each([
  ['magnetic', 1, 2, '359°M'],
  ['true', 1, 2, '001°T'],
  ['both', 1, 2, '359°M · 001°T'],
  ['magnetic', 90, -10.4, '100°M'],
  ['magnetic', 359.7, 0, '360°M'],
] as const)(
  'a course in %s mode: %d with a variation of %d',
  (course, trueCourse, variation, text) => {
    expect(inUnits({ course }).courseWithVariation(trueCourse, variation)).toBe(text);
  },
);

test('a course at a place takes the variation there', () => {
  // The date is fixed because the variation of a place drifts over the years. 075° from a true 90°
  // means about 15° east.
  const inSeattle = inUnits({}).course(90, 47.45, -122.31, new Date('2025-06-01'));

  expect(inSeattle).toBe('075°M');
});

// The result must still be wrapped after rounding: 359.6 rounds to 360 and has to read 000. Turns
// beyond the circle count too, so 725 is 005.
test.each([
  [-0.4, '000'],
  [359.6, '000'],
  [-10, '350'],
  [725, '005'],
])('a heading of %d reads %s', (degrees, text) => {
  expect(formatHeading3(degrees)).toBe(text);
});

test('what is less than something, be it a little, has a minus as long as the plus', () => {
  // Unlike the unit formatters, this one keeps the minus of −0.4 although the figure rounds to
  // zero. `map` also passes the index, which a second parameter of `formatSigned` would receive.
  expect([2.6, 0, -0.4, -12].map(formatSigned)).toEqual(['+3', '+0', '−0', '−12']);
});

test('the minutes of the parts of a flight add up to those of the whole', () => {
  // Rounded one by one, the parts of 6.6, 2.6 and 7.7 minutes would give 7, 3 and 8, or 18 in all.
  // With the ends cut to 0, 6, 9 and 16 the differences are 6, 3 and 7, which add up to 16.
  const ends = [0, 6.6, 9.2, 16.9];
  // `slice(1)` shifts the index by one, so `ends[index]` is where the part begins.
  const parts = ends.slice(1).map((end, index) => formatStretch(ends[index] ?? 0, end));
  expect(parts).toEqual(['6m', '3m', '7m']);
  expect(formatStretch(0, 16.9)).toBe('16m');
});

test('times and dates', () => {
  // 23.999 hours round up to 24:00, which must wrap to midnight.
  expect(formatHoursMinutes(23.999)).toBe('00:00');
  expect(formatZuluHours(9.51)).toBe('09:31Z');
  // JavaScript reads a bare ISO date as midnight UTC, which is still March 4 west of Greenwich.
  // The text and the local `Date` below must name the same day.
  expect(formatShortDate('2025-03-05')).toBe('Mar 5, 2025');
  expect(formatShortDate(new Date(2025, 2, 5))).toBe('Mar 5, 2025');
  expect(formatShortDate('soon')).toBe('-');
  expect(formatShortDate(null)).toBe('-');
  // Seconds are cut to whole minutes, not rounded: 3599.4 stays at 59m. Negative durations count
  // as none.
  expect([-5, 24, 3599.4, 3600, 5700, 4_500_300].map(formatDurationShort)).toEqual([
    '0m',
    '0m',
    '59m',
    '1h 00m',
    '1h 35m',
    '1,250h 05m',
  ]);
});

// `pirate` is a well-formed tag without a language behind it, while `no such_language` is
// malformed, and `Intl` throws for such tags. Both must read as English. The escapes are no-break
// spaces, wide and narrow, which would look like plain ones here.
test.each([
  ['de', '12.345,7 ft', '50\u00a0%', '5. März 2025', '15 °C'],
  ['fr', '12\u202f345,7 ft', '50\u00a0%', '5 mars 2025', '15\u202f°C'],
  ['pl', '12\u00a0345,7 ft', '50%', '5 mar 2025', '15 °C'],
  ['pirate', '12,345.7 ft', '50%', 'Mar 5, 2025', '15°C'],
  ['no such_language', '12,345.7 ft', '50%', 'Mar 5, 2025', '15°C'],
])('numbers and dates in "%s"', async (language, text, percent, date, temperature) => {
  await i18next.changeLanguage(language);
  // Runs even when an expectation fails, so one bad row doesn't leave its language to the next.
  onTestFinished(async () => void (await i18next.changeLanguage('en')));

  expect(`${formatGrouped(12_345.67, 1)} ft`).toBe(text);
  expect(formatPercent(50)).toBe(percent);
  expect(formatShortDate('2025-03-05')).toBe(date);
  expect(formatTemperature(15)).toBe(temperature);
});

// The same text can hold different numbers: "12,500" is 12,500 in English and 12.5 in German. This
// `parseAmount` comes from `./amounts` and goes by the current language.
test.each([
  ['en', '12,500', 12_500],
  ['en', '1,234.5', 1234.5],
  ['en', ' 12,5 ', 12.5],
  ['en', '1.234', 1.234],
  ['de', '5.200', 5200],
  ['de', '1.234,5', 1234.5],
  ['de', '12,500', 12.5],
  ['de', '0.5', 0.5],
  ['fr', '1\u202f234,5', 1234.5],
  ['pl', '1 234,5', 1234.5],
  ['ru', '12\u00a0500', 12_500],
  ['ja', '12,500', 12_500],
  ['ja', '１２，５００', 12_500],
  // Two marks tell which is which in any language.
  ['en', '1.234,5', 1234.5],
  ['fr', '1.234.567', 1_234_567],
  ['de', '1’234.5', 1234.5],
  ['en', '', null],
  ['en', '-3', null],
  ['de', '5000 kg', null],
  ['en', '1,2,3', null],
  ['de', '1.2,3', null],
  ['en', '1e5', null],
])('in the language "%s" a field with "%s" holds %s', async (language, text, value) => {
  await i18next.changeLanguage(language);
  onTestFinished(async () => void (await i18next.changeLanguage('en')));

  expect(parseAmount(text)).toBe(value);
  // An empty field has no number, but it isn't unreadable either, so null alone doesn't mean a
  // mistake.
  expect(isUnreadable(text)).toBe(value === null && text !== '');
});

test.each(LANGUAGES)('what a field shows in $name is read as the same', async ({ code }) => {
  await i18next.changeLanguage(code);
  onTestFinished(async () => void (await i18next.changeLanguage('en')));

  // None has more than three decimals, the number asked for below, so nothing is lost to rounding.
  // 1.234 is the delicate one: its decimal mark must not be read as a grouping mark.
  const amounts = [0, 0.5, 1.234, 999, 1000, 5200.25, 12_500, 123_456.7, 1_234_567.891];
  expect(amounts.map((amount) => parseAmount(formatAmount(amount, 3)))).toEqual(amounts);
});
