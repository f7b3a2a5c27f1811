// @vitest-environment happy-dom
import type { RouteResolution, RouteToken } from '@common/plan/routeResolution';
import { cleanup, render } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { EMPTY_PLAN_BUILDER, type PlanBuilderState } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { RouteStatus } from './RouteStatus';
import { summarizeRouteTokens } from './summarizeRouteTokens';

afterEach(cleanup);

const end = { icao: 'EDDB', name: 'Berlin', latitude: 52.4, longitude: 13.5 };
const ends = { departure: end, arrival: { ...end, icao: 'EDDM' } };
/**
 * The cast leaves out the rest of a resolution, since the rows differ only in their airports,
 * status and tokens.
 */
const resolved = (...tokens: RouteToken[]) => ({ tokens }) as RouteResolution;
const kenig: RouteToken = { text: 'KENIG', kind: 'fix', status: 'ok' };
/**
 * A DCT word adds neither a fix nor an airway, so a route of nothing else must read like an empty
 * one.
 */
const direct: RouteToken = { text: 'DCT', kind: 'direct', status: 'ok' };

// The expected texts are translation keys. The first row has an error as well as a missing
// arrival, and the missing airport wins; the second has no result yet, so even an idle status
// reads as resolving.
test.each<[string, Partial<PlanBuilderState>]>([
  ['planBuilder.pickEndpoints', { departure: end, status: 'error' }],
  ['planBuilder.resolving', { ...ends, status: 'idle' }],
  ['common.error', { ...ends, status: 'error' }],
  ['planBuilder.directRoute', { ...ends, status: 'ready', result: resolved() }],
  ['planBuilder.directRoute', { ...ends, status: 'ready', result: resolved(direct) }],
  ['planBuilder.routeSummary', { ...ends, status: 'ready', result: resolved(kenig) }],
  // A new answer comes at once as a rule: the last one stands until then.
  ['planBuilder.routeSummary', { ...ends, status: 'resolving', result: resolved(kenig) }],
])('says %s', (text, plan) => {
  // setState merges into the shared store, so each row starts from the empty plan to keep the
  // previous row's result from lingering.
  usePlanBuilderStore.setState({ ...EMPTY_PLAN_BUILDER, ...plan });
  const { container } = render(
    <RouteStatus summary={summarizeRouteTokens(plan.result?.tokens ?? [])} />,
  );
  expect(container.textContent).toBe(text);
});
