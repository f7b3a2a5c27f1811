/*
 * Checks how the legs of a procedure become plan waypoints and how these are spliced into a route.
 * Plans and procedures are built from short lists of fix names, and ways() flattens the spliced
 * plan into one string, so that a single comparison covers the order, the airway and the joins.
 * The remaining tables cover the altitude labels and the length of the climb before a SID's first
 * fix.
 */
import type { FmsPlan, FmsPlanWaypoint } from '@common/plan/fmsPlan';
import { expect, test } from 'vitest';
import {
  constraintLabel,
  initialClimbDistanceNm,
  procedureFixes,
  splicePlanWithProcedures,
} from './procedureFixes';
import { altitude, leg, procedure, testPlace } from './testProcedures';

/**
 * Route and procedure fixes match by id only when they also lie within 10 NM, so both sides take
 * their positions from testPlace.
 */
const point = (id: string, via: string): FmsPlanWaypoint => ({
  type: via.startsWith('AD') ? 1 : 11,
  id,
  via,
  altitude: 35_000,
  ...testPlace(id),
});

const plan = (...route: string[]): FmsPlan => ({
  version: 1100,
  cycle: '2601',
  departure: { icao: 'EDDB', runway: null },
  arrival: { icao: 'LEMD', runway: null },
  waypoints: [point('EDDB', 'ADEP'), ...route.map((id) => point(id, 'UL9')), point('LEMD', 'ADES')],
});

const ways = ({ waypoints }: FmsPlan) => waypoints.map(({ via, id }) => `${via} ${id}`).join(', ');

// For "B" the first altitude is the upper limit and the second the lower, yet the label starts
// with the lower. Without a second altitude it falls back to the bare number.
test.each([
  [altitude('+', 5000), '5000A'],
  [altitude('-', 14_000, null, true), 'FL140B'],
  [altitude('B', 12_000, 8000, true), 'FL080A/FL120B'],
  [altitude('B', 12_000), '12000'],
  [altitude('@', 3000), '3000'],
  [null, ''],
])('%j reads %s', (constraint, label) => {
  expect(constraintLabel({ altitude: constraint })).toBe(label);
});

test('a procedure gives the fixes up to the landing, each once', () => {
  // Only two legs survive: the second IAF repeats the fix before it, the CA leg ends at no fix,
  // COM is of type C, LOST has no position, and HOLD belongs to the missed approach, where the
  // loop stops.
  const approach = procedure('APPROACH I27', {
    waypoints: [
      leg('IAF', { pathTerminator: 'IF', altitude: altitude('+', 4000) }),
      leg('IAF', { pathTerminator: 'HF' }),
      leg('', { pathTerminator: 'CA', altitude: altitude('+', 900) }),
      leg('COM', { fixType: 'C' }),
      leg('LOST', { resolved: false, latitude: undefined }),
      leg('RW27', { fixType: 'P' }),
      leg('HOLD', { pathTerminator: 'HM', isMissedApproach: true }),
    ],
  });
  expect(procedureFixes(approach)).toMatchObject([
    { id: 'IAF', via: 'I27', altitude: 4000, constraintLabel: '4000A' },
    { id: 'RW27', altitude: 0, constraintLabel: '' },
  ]);
});

test('the procedures take the place of what they cover of the route', () => {
  const sid = procedure('SID OUT1A 25L: ONE OUT');
  sid.waypoints[1] = leg('OUT', { altitude: altitude('+', 9000) });
  const star = procedure('STAR IN2B 18L: IN GATE');
  const approach = procedure('APPROACH I18L - IAF: IAF RW18L');
  const procedures = { sid, star, approach };

  // EARLY lies before the SID's last fix and LATE after the STAR's first, so both are cut. GATE
  // and IAF are different places, hence the DRCT join.
  const whole = splicePlanWithProcedures(plan('EARLY', 'OUT', 'MID', 'IN', 'LATE'), procedures);
  expect(ways(whole)).toBe(
    'ADEP EDDB, OUT1A ONE, OUT1A OUT, UL9 MID, UL9 IN, IN2B GATE, DRCT IAF, I18L RW18L, ADES LEMD',
  );
  expect(whole).toMatchObject({
    departure: { icao: 'EDDB', runway: '25L', sid: 'OUT1A' },
    arrival: { runway: '18L', star: 'IN2B', approach: 'I18L', approachTransition: 'IAF' },
  });
  // The SID says how low the fix may be passed, the route how high the flight is to go.
  expect(whole.waypoints[2]).toMatchObject({ altitude: 9000, constraintLabel: '9000A' });

  expect(ways(splicePlanWithProcedures(plan('MID'), { star }))).toBe(
    'ADEP EDDB, UL9 MID, DRCT IN, IN2B GATE, ADES LEMD',
  );

  // The route may know the fix where they meet by another name.
  const renamed = plan('5020N', 'MID');
  // Index 0 is the airport. The cut looks for ids and finds no OUT, so it is the merge that drops
  // 5020N, for lying within 0.1 NM of OUT.
  Object.assign(renamed.waypoints[1] ?? {}, testPlace('OUT'));
  expect(ways(splicePlanWithProcedures(renamed, { sid }))).toBe(
    'ADEP EDDB, OUT1A ONE, OUT1A OUT, UL9 MID, ADES LEMD',
  );

  // Another fix of that name, passed long before.
  const twice = plan('IN', 'MID', 'IN');
  // Moved away, the first IN is more than 10 NM from the STAR's, so the route is cut at the second
  // one.
  Object.assign(twice.waypoints[1] ?? {}, { latitude: 43 });
  expect(ways(splicePlanWithProcedures(twice, { star }))).toBe(
    'ADEP EDDB, UL9 IN, UL9 MID, UL9 IN, IN2B GATE, ADES LEMD',
  );
});

// Climbs count 300 ft per NM: 5000 ft gives 16.67, while 300 ft gives 1 and is raised to 2. In the
// third row 30 + 3 is capped at 20, and in the fourth half the 1.5 NM runway comes off 5.
test.each([
  [[leg('', { pathTerminator: 'CA', altitude: altitude('+', 5000) }), leg('A')], 16.67],
  [[leg('', { pathTerminator: 'CA', altitude: altitude('+', 300) }), leg('A')], 2],
  [
    [
      leg('', { pathTerminator: 'VA', altitude: altitude('+', 9000) }),
      leg('', { pathTerminator: 'CI' }),
    ],
    20,
  ],
  [[leg('', { pathTerminator: 'VD', distance: 5 }), leg('A')], 4.25],
  [[leg('A'), leg('', { pathTerminator: 'CI' })], undefined],
])('a climb-out ends at the first fix', (waypoints, expected) => {
  const distanceNm = initialClimbDistanceNm(procedure('SID A', { waypoints }));
  if (expected === undefined) expect(distanceNm).toBeUndefined();
  else expect(distanceNm).toBeCloseTo(expected, 2);
});
