/*
 * Checks how a runway is read from an approach name and compared with a chosen one.
 */
import { expect, test } from 'vitest';
import { runwayFromApproachName, runwayMatches } from './procedureRunway';

test.each([
  ['I06L', '06L'],
  ['R06LZ', '06L'],
  ['R24-Z', '24'],
  ['I08T', '08T'],
  ['VOR', null],
])('%s is an approach to %s', (name, runway) => {
  expect(runwayFromApproachName(name)).toBe(runway);
});

test('a runway that is named by its true heading is the same with and without the "T"', () => {
  // The comparison strips "RW" and the final "T" from both names, leaving 08 on each side.
  expect(runwayMatches('RW08T', '08T')).toBe(true);
  expect(runwayMatches('RW08T', '08')).toBe(true);
  expect(runwayMatches('RW08T', '26T')).toBe(false);
});
