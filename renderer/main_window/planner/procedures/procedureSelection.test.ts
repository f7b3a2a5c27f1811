/*
 * Checks how procedures are filtered by runway, grouped for a picker, matched to filed names,
 * joined to a route and suggested. The procedures are built from short texts that give type, name,
 * runway and transition, with the fixes after a colon. The suggestion tests share one request and
 * override single fields of it, so a change to its lists can affect several of them.
 */
import { filterProceduresByRunway } from '@common/nav/procedureRunway';
import type { Procedure } from '@common/nav/procedures';
import { describe, expect, it, test } from 'vitest';
import { firstProcedureFix, lastProcedureFix } from './procedureFixes';
import {
  autoPickProcedures,
  defaultProcedureChoice,
  findProcedureVariant,
  groupProcedures,
  matchFiledProcedure,
  procedureJoins,
} from './procedureSelection';
import { leg, procedure } from './testProcedures';

// 06B stands for all the 06 runways. A name without a runway, such as VDM, serves every one.
test.each([
  ['SID A 06B', ['06L', '06R', '06C', '06']],
  ['SID A ALL', ['06L', '24']],
  ['SID A', ['06L', '24']],
  ['SID A RW24', ['24']],
  ['APPROACH I24', ['24']],
  ['APPROACH VDM', ['06L', '24']],
])('%s serves the runways %j', (text, runways) => {
  const all = ['06L', '06R', '06C', '06', '24'];
  const served = all.filter((name) => filterProceduresByRunway([procedure(text)], name).length > 0);
  // This passes when further runways are served too, so the two checks below rule out 24 and 06L
  // where the row does not list them.
  expect(served).toEqual(expect.arrayContaining(runways));
  if (!runways.includes('24')) expect(served).not.toContain('24');
  if (!runways.includes('06L')) expect(served).not.toContain('06L');
});

test('a helicopter approach is for no runway in particular', () => {
  // The name has the form of an approach to 24, yet the procedure must still be offered for 06L.
  const copter = procedure('APPROACH H24', { helicopter: true });
  expect(filterProceduresByRunway([copter], '06L')).toEqual([copter]);
});

test('a picker offers each name once, and its plain variant first', () => {
  // Given out of order, so that the result shows the sorting of names and transitions. C is for 24
  // only and must drop out.
  const sids = ['SID B 06L Z', 'SID A 06L XYZ', 'SID A 06L', 'SID A 06L DEF', 'SID C 24'];
  const options = groupProcedures(
    sids.map((text) => procedure(text)),
    '06L',
  );
  expect(options).toEqual([
    { name: 'A', plain: true, transitions: ['DEF', 'XYZ'] },
    { name: 'B', plain: false, transitions: ['Z'] },
  ]);
  // B can't be flown without a transition, so its first one becomes the default.
  expect(options.map(defaultProcedureChoice)).toEqual([
    { name: 'A', transition: null },
    { name: 'B', transition: 'Z' },
  ]);
});

// An unknown transition falls back to the plain variant, or to the first variant when none is
// plain, as with ONLY2B. ABCDE1A is found only after its fifth letter is dropped.
test.each([
  ['ABCD1A', 'KLM', 'ABCD1A|'],
  ['ABCD1A', 'XYZ', 'ABCD1A|XYZ'],
  ['ABCDE1A', null, 'ABCD1A|'],
  ['ONLY2B', 'KLM', 'ONLY2B|OUT'],
  ['OTHER1', null, null],
])('a file that names %s with the transition %s means %s', (name, transition, expected) => {
  const sids = ['SID ABCD1A 06L XYZ', 'SID ABCD1A 06L', 'SID ONLY2B 06L OUT'].map((text) =>
    procedure(text),
  );
  const choice = matchFiledProcedure(sids, name, transition);
  // A null choice passes through unchanged, which is what the last row expects.
  expect(choice && `${choice.name}|${choice.transition ?? ''}`).toBe(expected);
});

test('of several variants that fit, the one for the runway is flown', () => {
  const [forAll, for06, for24] = ['SID A', 'SID A 06L', 'SID A 24'].map((text) => procedure(text));
  // Narrows the type, since destructured elements may be undefined.
  const sids = [forAll, for06, for24].filter((sid) => sid !== undefined);
  const choice = { name: 'A', transition: null };
  expect(findProcedureVariant(sids, choice, '06L')).toBe(for06);
  // No variant names runway 15, so the one for all runways is left.
  expect(findProcedureVariant(sids, choice, '15')).toBe(forAll);
  // A transition that no variant has is not replaced by a plain one here, unlike with filed names.
  expect(findProcedureVariant(sids, { name: 'A', transition: 'XYZ' }, '06L')).toBeUndefined();
});

test('each way out of the SIDs is offered once', () => {
  const sids = ['SID A 06L: ONE TWO', 'SID A 06R: TWO', 'SID B 06L: ONE'].map((text) =>
    procedure(text),
  );
  const airport = { latitude: 50, longitude: 10 };
  const joins = procedureJoins(airport, sids, lastProcedureFix);
  // Both variants of A end at TWO and share name and transition, so they make one join. It keeps
  // its first place in the order.
  expect(joins.map((join) => `${join.id} ${join.procedure}`)).toEqual(['TWO A', 'ONE B']);
  expect(procedureJoins(airport, [procedure('SID C')], firstProcedureFix)).toEqual([]);
});

describe('suggested procedures', () => {
  const fix = (id: string, latitude = 50) => ({ id, latitude, longitude: 10 });
  // Each list holds near misses. SID A fits only with a transition or from 24, and C comes after B
  // by name. L06L also starts at GATE but ranks below I06L.
  const request = {
    sids: ['SID B 06L: X OUT', 'SID A 06L OUT: X OUT', 'SID C 06L: OUT', 'SID A 24: OUT'].map(
      (text) => procedure(text),
    ),
    stars: [procedure('STAR S 06L: IN GATE'), procedure('STAR T 06L: ELSE')],
    approaches: [
      'R06L',
      'L06L - GATE: GATE',
      'X06L',
      'I06L - FAR: FAR',
      'I06L - GATE: GATE',
      'I24',
    ].map((text) => procedure(`APPROACH ${text}`)),
    departureRunway: '06L',
    arrivalRunway: '06L',
    firstEnrouteFix: fix('OUT'),
    lastEnrouteFix: fix('IN'),
    star: undefined,
  };

  it('meet the route and one another', () => {
    // The choices build on each other: STAR S begins at IN, where the route ends, and leads to
    // GATE, which decides the transition of the approach.
    expect(autoPickProcedures(request)).toEqual({
      sid: { name: 'B', transition: null },
      star: { name: 'S', transition: null },
      approach: { name: 'I06L', transition: 'GATE' },
    });
    expect(autoPickProcedures({ ...request, approachPreference: 'rnav' }).approach?.name).toBe(
      'R06L',
    );
    // Without an arrival runway neither a STAR nor an approach is suggested.
    expect(autoPickProcedures({ ...request, arrivalRunway: undefined })).toEqual({
      sid: { name: 'B', transition: null },
    });
  });

  it('have no approach for helicopters', () => {
    const copter = procedure('APPROACH R06L', { helicopter: true });
    const approachOf = (approaches: Procedure[]) =>
      autoPickProcedures({ ...request, approaches }).approach?.name;
    // V has a low rank, but the helicopter approach does not compete with it at all.
    expect(approachOf([copter, procedure('APPROACH V06L')])).toBe('V06L');
    expect(approachOf([copter])).toBeUndefined();
  });

  it('end with the nearest transition where the STAR leads to none', () => {
    const ils = (name: string, latitude: number) =>
      procedure(`APPROACH I06L - ${name}`, { waypoints: [leg(name, { latitude })] });
    // The farther one comes first, so taking the first variant would fail. Neither starts at GATE
    // and neither is plain, which leaves the distance to decide.
    const approaches = [ils('FAR', 53), ils('NEAR', 50.2)];
    expect(autoPickProcedures({ ...request, approaches }).approach?.transition).toBe('NEAR');
  });
});
