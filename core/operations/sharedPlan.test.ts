/*
 * Drives the relay through a test registry and checks the numbering, the broadcasts and the stored
 * plan together.
 */
import { expect, test } from 'vitest';
import { registerSharedPlanRelay } from './sharedPlan';
import { createTestRegistry } from './testRegistry';

const plan = {
  origin: 'window-1',
  map: { route: [], showFlightPlanBar: true },
  draft: { routeText: 'EGLL DCT EHAM' },
  revision: 0,
};

test('numbers the plans that it accepts and passes them on to everybody', () => {
  const { registry, events, call } = createTestRegistry();
  registerSharedPlanRelay(registry);
  expect(call('plan:get')).toBeNull();

  call('plan:set', plan);
  // The sender's own revision of 40 must be ignored; as the second accepted plan it gets 2.
  call('plan:set', { ...plan, origin: 'tablet', revision: 40 });
  // Each value breaks a single rule. Had one been accepted, a third event would appear and the
  // last revision would be above 2.
  for (const broken of [
    'plan',
    { ...plan, origin: '' },
    { ...plan, map: { route: [] } },
    { ...plan, draft: {} },
  ]) {
    call('plan:set', broken);
  }

  const latest = { ...plan, origin: 'tablet', revision: 2 };
  expect(events).toEqual([
    ['plan:changed', { ...plan, revision: 1 }],
    ['plan:changed', latest],
  ]);
  expect(call('plan:get')).toEqual(latest);
});
