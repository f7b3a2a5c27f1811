/*
 * Checks evenRowWidth, where null means that one row is enough.
 */
import { expect, test } from 'vitest';
import { evenRowWidth } from './useEvenRows';

// Six parts of 100 in 500 would break into five and one; a width of 300 makes it three and three.
test.each([
  ['one row where there is room', [100, 100, 100], 300, null],
  ['two halves', [100, 100, 100, 100, 100, 100], 500, 300],
  ['three rows that have to be three', [100, 100, 100, 100, 100], 200, 200],
  ['no narrower than the widest part', [50, 200, 50], 250, 250],
])('parts make %s', (_case, widths, room, width) => {
  expect(evenRowWidth(widths, room)).toBe(width);
});
