/*
 * Checks what happens to the arrival's runway and approach when a STAR is taken out of the route
 * text. Each case starts from runway 07 and varies which choices are marked as the planner's own;
 * the rule either moves the name to the arrival or leaves the plan alone.
 */
import type { RouteEndpoint, RouteResolution } from '@common/plan/routeResolution';
import { expect, test } from 'vitest';
import { EMPTY_PLAN_BUILDER } from '../planBuilderState';
import { procedure } from '../procedures/testProcedures';
import { nameInRouteRule } from './nameInRouteRule';
import type { PlanFacts } from './planFacts';

/**
 * IN2D serves only runway 25, BOTH1A both 25 and 07.
 */
const facts = {
  procedures: {
    sids: [],
    stars: ['STAR IN2D 25: IN', 'STAR BOTH1A 25 IN: IN', 'STAR BOTH1A 07: IN'].map((one) =>
      procedure(one),
    ),
  },
} as unknown as PlanFacts;
const approach = { name: 'I07', transition: null };

// Columns: title, STAR, what the arrival has besides runway 07, and what is left of it; null means
// that the rule does nothing.
test.each<[string, string, Partial<RouteEndpoint>, Partial<RouteEndpoint> | null]>([
  [
    'leaves no runway of the planner that it does not serve',
    'IN2D',
    { approach, suggested: ['runway', 'approach'] },
    { runway: undefined, approach: undefined },
  ],
  [
    'leaves a runway that it serves',
    'BOTH1A',
    { approach, suggested: ['runway', 'approach'] },
    { runway: '07', approach },
  ],
  ['is not flown to another runway than the pilot chose', 'IN2D', {}, null],
  ["gives way to the pilot's approach", 'IN2D', { approach, suggested: ['runway'] }, null],
  [
    'brings no approach where the pilot wants none',
    'IN2D',
    { approach: null, suggested: ['runway'] },
    { runway: undefined, approach: null },
  ],
])('a STAR in the route text %s', (_, star, chosen, expected) => {
  // Only a token with such an issue is tried as a procedure, and its neighbour IN helps to match
  // it.
  const tokens = [{ text: 'IN' }, { text: star, issue: 'procedureName' }];
  const arrival = { icao: 'LEMD', name: '', latitude: 40, longitude: -4, runway: '07', ...chosen };
  const step = nameInRouteRule(
    {
      ...EMPTY_PLAN_BUILDER,
      arrival,
      routeText: `IN ${star}`,
      result: { tokens } as unknown as RouteResolution,
    },
    facts,
  );
  const changes = { routeText: 'IN', arrival: { ...expected, star: { name: star } } };
  if (expected) expect(step).toMatchObject({ changes });
  else expect(step).toBeNull();
});
