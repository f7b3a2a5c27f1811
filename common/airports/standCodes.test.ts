/*
 * Tests the stand code helpers at their limits and with unknown values.
 */
import { expect, test } from 'vitest';
import {
  normalizeStandSize,
  smallerStandCode,
  standCodeAtLeast,
  standCodeForWingspan,
} from './standCodes';

test('stand codes follow the wingspan and compare as letters', () => {
  // Limits are inclusive: 36 m is still C, 36.1 m is D, and 81 m exceeds the 80 of F.
  expect([35.8, 36, 36.1, 81].map(standCodeForWingspan)).toEqual(['C', 'C', 'D', undefined]);
  expect(smallerStandCode('E', 'C')).toBe('C');
  // One unknown code leaves the comparison without an answer.
  expect(smallerStandCode('E', null)).toBeUndefined();
  expect(standCodeAtLeast('D', 'C')).toBe(true);
  expect(standCodeAtLeast(null, 'A')).toBe(false);
  expect([' e ', 'G', undefined].map(normalizeStandSize)).toEqual(['E', undefined, undefined]);
});
