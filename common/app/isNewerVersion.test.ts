/*
 * Tries pairs of versions that differ in number, pre-release suffix, leading v or length.
 */
import { expect, test } from 'vitest';
import { isNewerVersion } from './isNewerVersion';

// 1.10.0 beats v1.9.0 because parts compare as numbers, not text.
test.each([
  ['1.4.0', '1.4.1', true],
  ['1.4.1', '1.4.0', false],
  ['1.4.0', '1.4.0', false],
  ['1.4.0-rc.1', '1.4.0', true],
  ['1.4.0', '1.4.0-rc.2', false],
  ['v1.9.0', '1.10.0', true],
  ['1.4', '1.4.0', false],
  ['2.0.0', '1.9.9', false],
])('beside %s, %s is newer: %s', (current, other, newer) => {
  expect(isNewerVersion(current, other)).toBe(newer);
});
