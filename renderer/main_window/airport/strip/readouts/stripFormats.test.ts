/*
 * Pins down how the strip rounds, signs and pads its values, and what it writes when there is
 * none.
 */
import { expect, test } from 'vitest';
import {
  formatComFrequency,
  formatMach,
  formatQnhHpa,
  formatQnhInHg,
  formatStripHeading,
  formatStripNumber,
  formatStripVerticalSpeed,
  formatStripWind,
} from './stripFormats';

// A heading of 359.6 wraps to 000, but wind is rounded to tens after normalising, so 355 becomes
// 360 while 4 becomes 000. The frequency 117_975 lies just below the accepted band.
test.each([
  [formatStripNumber(12_345.4), '12,345'],
  [formatStripNumber(-0.2), '0'],
  [formatStripHeading(359.6), '000'],
  [formatStripHeading(7.2), '007'],
  [formatStripVerticalSpeed(1249, false), '+1,200'],
  [formatStripVerticalSpeed(-1260, false), '−1,300'],
  [formatStripVerticalSpeed(-49, false), '0'],
  [formatStripVerticalSpeed(2.46, true), '+2.5'],
  [formatStripWind(355, 12.4), '360/12'],
  [formatStripWind(4, 8), '000/8'],
  [formatComFrequency(122_800), '122.800'],
  [formatComFrequency(117_975), '---.---'],
  [formatQnhHpa(29.92), '1013'],
  [formatQnhInHg(29.92), '29.92'],
  [formatMach(0.8), '.80'],
  [formatMach(1.2), '1.20'],
])('writes %s', (written, expected) => {
  expect(written).toBe(expected);
});

// Undefined and NaN both count as missing, a pressure of 0 does too, and wind needs both its
// parts.
test('says that a value is missing', () => {
  expect([
    formatStripNumber(Number.NaN),
    formatStripHeading(undefined),
    formatStripWind(240, undefined),
    formatComFrequency(undefined),
    formatQnhHpa(0),
    formatQnhInHg(0),
  ]).toEqual(['---', '---', '---', '---.---', '----', '--.--']);
});
