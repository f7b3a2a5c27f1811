/*
 * Checks the choice of unit and round number, including both sides of the limit for small units:
 * 1500 m is above half a nautical mile, 900 m below.
 */
import { expect, test } from 'vitest';
import { scaleFor } from './ScaleBar';

test.each([
  ['nm', 3_800_000, '2,000 nm', 3_704_000],
  ['nm', 1852, '1 nm', 1852],
  ['nm', 1500, '0.5 nm', 926],
  ['nm', 900, '2,000 ft', 609.6],
  ['mi', 1500, '3,000 ft', 914.4],
  ['km', 9999, '5 km', 5000],
  ['km', 999, '500 m', 500],
] as const)('in %s, %d metres hold a bar of %s', (unit, maxMetres, label, metres) => {
  const scale = scaleFor(unit, maxMetres);
  // The label joins number and unit with a no-break space, replaced here to keep the table
  // readable.
  expect(scale.label.replace('\u00a0', ' ')).toBe(label);
  expect(scale.metres).toBeCloseTo(metres);
});
