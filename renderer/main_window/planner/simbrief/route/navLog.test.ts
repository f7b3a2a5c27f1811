/*
 * Checks the navigation log, the profile and the texts for time and fuel. One small flight from
 * EDDB to LEMD serves the first two tests.
 */
import { expect, test } from 'vitest';
import { testNavlog, testOfp } from '../testOfp';
import { navLogRows } from './navLogRows';
import { formatNavLogFuel, formatNavLogTime } from './navLogTexts';
import { ofpProfile } from './ofpProfile';

/**
 * The first five legs are 60.4 nm each, 302 in all, and the last adds 50 to make 352. The route
 * distance of 400 is larger on purpose, so the tests can tell the two totals apart.
 */
const ofp = testOfp({
  general: { route_distance: '400', stepclimb_string: 'EDDB/350/D/370' },
  navlog: [
    ...testNavlog('A CLB 100', 'B CLB 350', 'C CRZ 350', 'D CRZ 370', 'E DSC 200'),
    { ident: 'LEMD', type: 'apt', stage: 'DSC', distance: '50' },
  ],
});

test('the log shows where the flight turns to another stage or level', () => {
  const rows = navLogRows(ofp);
  // Lists the idents of the rows that carry the given mark.
  const marked = (mark: 'isTopOfClimb' | 'isTopOfDescent' | 'stepClimb') =>
    rows.filter((row) => row[mark]).map(({ fix }) => fix.ident);
  expect([marked('isTopOfClimb'), marked('isTopOfDescent'), marked('stepClimb')]).toEqual([
    ['B'],
    ['D'],
    ['D'],
  ]);
  expect(rows.at(-1)?.cumulativeDistance).toBe(352);
});

test('the profile runs from airport to airport, over the whole route', () => {
  const { rows, tocDistance, todDistance, stepClimbs } = ofpProfile(ofp);
  expect(rows.map(({ ident, distance, altitude }) => `${ident} ${distance} ${altitude}`)).toEqual([
    'EDDB 0 90',
    'A 60 10000',
    'B 121 35000',
    'C 181 35000',
    'D 242 37000',
    'E 302 20000',
    'LEMD 400 90',
  ]);
  // The marks keep exact distances, while the rows are rounded: B is at 120.8 here and at 121
  // above.
  expect([tocDistance, todDistance]).toEqual([120.8, 241.6]);
  expect(stepClimbs).toMatchObject([{ distance: 241.6, descent: false }]);
});

test('times are by the clock once the take-off is planned', () => {
  // 3900 seconds are 65 minutes, so 1:05 after take-off.
  expect(formatNavLogTime('3900', null)).toBe('1:05');
  expect(formatNavLogTime('3900', new Date('2026-03-01T10:00:00Z'))).toBe('11:05Z');
  expect(formatNavLogTime('', null)).toBe('—');
});

test('fuel is in thousands of the unit', () => {
  // One decimal is kept below ten thousand and none from there on.
  expect(formatNavLogFuel(8460, 'lbs')).toBe('8.5k');
  expect(formatNavLogFuel(45_200, 'lbs')).toBe('45k');
  expect(formatNavLogFuel(3837, 'kg')).toBe('3.8t');
  expect(formatNavLogFuel(null, 'kg')).toBe('—');
});
