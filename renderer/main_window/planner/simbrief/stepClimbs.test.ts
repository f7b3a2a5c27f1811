/*
 * Checks how a route text becomes steps in the cruise level, and where those steps land in a
 * navigation log of six fixes.
 */
import { expect, test } from 'vitest';
import { matchStepClimbs, parseStepClimbs } from './stepClimbs';
import { testNavlog } from './testOfp';

/**
 * Writes each step as one line, such as "BBBBB up 37000", so that a case can list what it expects
 * in plain words.
 */
const texts = (route: string | undefined) =>
  parseStepClimbs(route).map(
    ({ fix, altitudeFt, descent }) => `${fix} ${descent ? 'down' : 'up'} ${altitudeFt}`,
  );

test.each([
  ['AAAA/0350/BBBBB/0370/CCCCC/0370/DDDDD/0350', ['BBBBB up 37000', 'DDDDD down 35000']],
  // Reading ends where the text makes no sense.
  ['AAAA/350/BBBBB/FL370/CCCCC/390', []],
  ['AAAA/0350/BBBBB', []],
  [undefined, []],
])('the steps of %j', (route, steps) => {
  expect(texts(route)).toEqual(steps);
});

test('a step stands at its fix, else where its level is first flown, after the one before', () => {
  const navlog = testNavlog(
    'A CLB 200',
    'B CRZ 350',
    'C CRZ 370',
    'D CRZ 390',
    'E CRZ 350',
    'F DSC 200',
  );
  const places = (route: string) =>
    [...matchStepClimbs(navlog, parseStepClimbs(route))].map(
      ([index, { altitudeFt }]) => `${navlog[index]?.ident} ${altitudeFt / 100}`,
    );
  expect(places('A/350/C/370/D/390/E/350')).toEqual(['C 370', 'D 390', 'E 350']);
  expect(places('A/350/C/370/C/390')).toEqual(['C 370', 'D 390']);
  // LOST is not in the log. The climb falls to D, the first fix cruising at 39000 or above, and
  // the descent to E, since B at 35000 lies before D.
  expect(places('A/350/LOST/390/LOST/350')).toEqual(['D 390', 'E 350']);
  // No fix reaches 41000, so that step is dropped without moving the search on, and D can still be
  // found.
  expect(places('A/350/LOST/410/D/390')).toEqual(['D 390']);
});
