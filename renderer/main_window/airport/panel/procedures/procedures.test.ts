/*
 * Checks how an approach finds its chart, when it needs radar vectors, and how variants are
 * counted and tagged. The small builders fill in just the fields these functions read, and a case
 * overrides what it is about.
 */
import type { Procedure, ProcedureLeg } from '@common/nav/procedures';
import { expect, test } from 'vitest';
import { findApproachChart } from './findApproachChart';
import { isRadarVectorsOnly, procedureTags, procedureVariantCounts } from './procedureGroups';

const chart = (name: string, code = 'IAP') => ({ code, name, url: name, overlay: true });
/**
 * Holds the awkward cases on purpose: a continuation page, two charts of one name, a chart for
 * both ILS and localizer, and one whose code is not IAP.
 */
const CHARTS = [
  chart('ILS OR LOC RWY 9'),
  chart('ILS OR LOC RWY 9, CONT.1'),
  chart('RNAV (GPS) Y RWY 27L'),
  chart('VOR-A'),
  chart('VOR-A'),
  chart('ILS Z OR LOC Z RWY 27L'),
  chart('RNAV (GPS) RWY 9', 'MIN'),
];

// RWY 09 matches RWY 9 because the leading zero is dropped. ILS Z RWY 27L equals no chart name and
// is found by its identifier I27LZ instead. VOR-A fits two charts, so none is returned, and the
// RNAV chart for runway 9 is ruled out by its code.
test.each([
  ['I09', 'ILS OR LOC RWY 09', 'ILS OR LOC RWY 9'],
  ['R27LY', 'RNAV (GPS) Y RWY 27L', 'RNAV (GPS) Y RWY 27L'],
  ['I27LZ', 'ILS Z RWY 27L', 'ILS Z OR LOC Z RWY 27L'],
  ['VORA', 'VOR-A', undefined],
  ['R09', 'RNAV (GPS) RWY 09', undefined],
])('the chart of %s, "%s", is %s', (id, displayName, name) => {
  expect(findApproachChart(CHARTS, id, displayName)?.name).toBe(name);
});

/**
 * By default an ILS approach without a transition, the kind that may need vectors.
 */
const approach = (legs: Partial<ProcedureLeg>[], more: Partial<Procedure> = {}): Procedure => ({
  type: 'APPROACH',
  name: 'I27',
  runway: null,
  transition: null,
  approachType: 'I',
  waypoints: legs as ProcedureLeg[],
  ...more,
});
/**
 * HM is among the terminators that count as a way in, but this leg belongs to the missed approach
 * and must be ignored.
 */
const STRAIGHT_IN: Partial<ProcedureLeg>[] = [
  { pathTerminator: 'IF' },
  { pathTerminator: 'CF' },
  { pathTerminator: 'HM', isMissedApproach: true },
];

// Each later case changes one thing that is enough to turn the answer to false.
test.each([
  ['without a way in', approach(STRAIGHT_IN), true],
  ['from an initial fix', approach([{ isInitialApproachFix: true }, ...STRAIGHT_IN]), false],
  ['with a procedure turn', approach([{ pathTerminator: 'PI' }, ...STRAIGHT_IN]), false],
  ['with a transition', approach(STRAIGHT_IN, { transition: 'ABC' }), false],
  ['by satellite', approach(STRAIGHT_IN, { approachType: 'R' }), false],
])('an approach %s needs radar vectors: %s', (_, procedure, needsVectors) => {
  expect(isRadarVectorsOnly([procedure])).toBe(needsVectors);
});

test('variants are counted once each, and marks stand in one order', () => {
  // The repeated ABC counts once and null not at all; the runways alternate between 27 and 09. The
  // tags come out with obstacle first although rnav is given first.
  const variants = ['ABC', 'XYZ', 'ABC', null].map((transition, index) =>
    approach([], { transition, runway: index % 2 ? '09' : '27' }),
  );
  expect(procedureVariantCounts(variants)).toEqual({ transitions: 2, runways: 2 });
  expect(procedureTags(approach([], { rnav: true, obstacle: true }))).toEqual([
    'procedures.obstacle',
    'procedures.rnav',
  ]);
});
