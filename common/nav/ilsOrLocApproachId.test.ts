/*
 * Checks that a runway without a side gets a hyphen before its variant, that 4R is padded to 04R,
 * and that other charts give null.
 */
import { expect, test } from 'vitest';
import { ilsOrLocApproachId } from './ilsOrLocApproachId';

test.each([
  ['ILS OR LOC RWY 16L', 'I16L'],
  ['ils or loc rwy 4R', 'I04R'],
  ['ILS Z OR LOC Z RWY 16L', 'I16LZ'],
  ['ILS Y OR LOC Y RWY 9', 'I09-Y'],
  ['ILS OR LOC/DME X RWY 27', 'I27-X'],
  ['ILS RWY 16L (SA CAT I)', null],
  ['LOC RWY 16L', null],
  ['COPTER ILS OR LOC RWY 16L', null],
  ['ILS OR LOC', null],
])('%s is %s', (chartName, approach) => {
  expect(ilsOrLocApproachId(chartName)).toBe(approach);
});
