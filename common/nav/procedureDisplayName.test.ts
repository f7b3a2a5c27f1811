/*
 * Checks chart titles for each identifier shape, and that unrecognised names come back unchanged.
 */
import { expect, test } from 'vitest';
import { procedureDisplayName } from './procedureDisplayName';

// I06LZ with type R shows the given route type outranking the letter I. Z09 has a runway's shape,
// but Z names no type.
test.each([
  [{ name: 'I27R', orLocalizer: true }, 'ILS OR LOC RWY 27R'],
  [{ name: 'R09-Y' }, 'RNAV (GPS) Y RWY 09'],
  [{ name: 'R09-Y', approachQualifier2: 'P' }, 'RNAV (RNP) Y RWY 09'],
  [{ name: 'I06LZ', approachType: 'R' }, 'RNAV (GPS) Z RWY 06L'],
  [{ name: 'L35' }, 'LOC RWY 35'],
  [{ name: 'H123', approachType: 'R', helicopter: true }, 'COPTER RNAV (GPS) 123'],
  [{ name: 'VDMA' }, 'VOR/DME-A'],
  [{ name: 'VORB' }, 'VOR-B'],
  [{ name: 'CVA', approachType: 'V' }, 'VOR'],
  [{ name: 'CVA' }, 'CVA'],
  [{ name: 'XYZ' }, 'XYZ'],
  [{ name: 'Z09' }, 'Z09'],
])('%j is charted as %s', (approach, name) => {
  expect(procedureDisplayName(approach)).toBe(name);
});
