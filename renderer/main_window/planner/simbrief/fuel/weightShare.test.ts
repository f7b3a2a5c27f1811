/*
 * Pins the borders between the states: exactly 95 and exactly 100 percent still belong to the
 * lower one.
 */
import { expect, test } from 'vitest';
import { weightShare } from './weightShare';

test.each([
  [950, 1000, 'normal'],
  [951, 1000, 'warning'],
  [1000, 1000, 'warning'],
  [1001, 1000, 'over'],
  [500, 0, 'normal'],
  [Number.NaN, 1000, 'normal'],
])('%d of %d is %s', (estimated, maximum, state) => {
  expect(weightShare(estimated, maximum).state).toBe(state);
});
