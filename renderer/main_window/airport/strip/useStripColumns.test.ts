/*
 * Checks how many columns columnsThatFit chooses.
 */
import { expect, test } from 'vitest';
import { columnsThatFit } from './useStripColumns';

// In the third case, three columns would need 100 + 200 + 100 = 400, but two need only 100 + 200 =
// 300.
test.each([
  ['one row where there is room', [100, 100, 100], 300, 3],
  ['two rows of the same length', [100, 100, 100, 100, 100, 100], 500, 3],
  ['as many columns as their widest parts leave room for', [100, 200, 100, 50, 100], 300, 2],
  ['a single column for one that is wider than the room', [50, 200, 50], 150, 1],
])('parts make %s', (_case, widths, room, columns) => {
  expect(columnsThatFit(widths, room)).toBe(columns);
});
