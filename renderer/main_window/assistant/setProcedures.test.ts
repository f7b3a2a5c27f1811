// @vitest-environment happy-dom
import { startPlanRunner } from '@app/planner/decisions/planRunner';
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import type { Procedure } from '@common/nav/procedures';
import type { RouteEndpoint } from '@common/plan/routeResolution';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { setProcedures } from './setProcedures';

/**
 * With a runway it passes for a SID, without one for an approach.
 */
const procedure = (name: string, runway: string | null, transition: string | null = null) =>
  ({
    type: runway ? 'SID' : 'APPROACH',
    name,
    runway,
    transition,
    waypoints: [],
  }) as never as Procedure;
/**
 * The two SIDs serve one runway each, and the two I27R differ only in their transition, so that a
 * wish can fail on either.
 */
const PROCEDURES = {
  sids: [procedure('DVR1A', '09L'), procedure('DVR1B', '27R')],
  stars: [],
  approaches: [procedure('I27R', null, 'BNN'), procedure('I27R', null, 'LAM')],
};
/**
 * One runway in X-Plane's airport format, with the ends 09L and 27R.
 */
const AIRPORT = '100 45 1 0 0 1 3 0 09L 51 0 0 0 3 2 1 0 27R 51 0.05 0 0 3 2 1 0';
const end = (facts: Partial<RouteEndpoint> = {}): RouteEndpoint => ({
  icao: 'EGLL',
  name: '',
  latitude: 51,
  longitude: 0,
  ...facts,
});
const plan = () => usePlanBuilderStore.getState();

beforeEach(() => {
  vi.stubGlobal('navAPI', { getAirportProcedures: async () => PROCEDURES });
  vi.stubGlobal('airportAPI', {
    getAirportData: async () => ({ data: AIRPORT }),
    fetchVatsimMetar: async () => ({ data: null, error: null }),
  });
  vi.stubGlobal('flightPlanAPI', { resolveRoute: async () => null });
  // The plan starts on 27R with a SID of that runway, and the wishes that name no departure runway
  // are judged against it.
  usePlanBuilderStore.setState({
    decidedFor: { search: null },
    isOpen: false,
    departure: end({ runway: '27R', sid: { name: 'DVR1B', transition: null } }),
    arrival: end(),
  });
});

// '9L' is read as 09L. In the row with I18 the SID could be met, which shows that one failed wish
// holds back the others too.
test.each([
  [{ sid: 'DVR1A' }, 'DVR1A does not serve runway 27R.'],
  [{ departure_runway: '9L', sid: 'DVR1B' }, 'DVR1B does not serve runway 09L.'],
  [{ departure_runway: '18' }, 'EGLL has no runway end 18. It has 09L, 27R.'],
  [{ sid: 'DVR1B', approach: 'I18' }, 'EGLL has no approach named I18. Use list_procedures.'],
  [{ approach: 'I27R', approach_transition: 'CPT' }, 'I27R has no transition CPT.'],
])('%o can not be met, so nothing changes', async (wishes, error) => {
  const before = plan();
  expect(await setProcedures(wishes)).toEqual({ ok: false, error });
  // The same object, not merely an equal one: an update of the store puts a new state object in
  // place, so a write would show here.
  expect(plan()).toBe(before);
});

test('procedures are chosen as in the planner', async () => {
  // startPlanRunner returns the function that stops it, which is kept to be called when the test
  // ends.
  onTestFinished(startPlanRunner(() => undefined));
  await setProcedures({ departure_runway: '9L', sid: 'DVR1A', approach: 'I27R' });
  expect(plan()).toMatchObject({
    isOpen: true,
    departure: { runway: '09L', runwayEnd: { name: '09L' }, sid: { name: 'DVR1A' } },
    // It is flown only from one of its transitions.
    arrival: { approach: { name: 'I27R', transition: 'BNN' } },
  });
  // No approach is named here, so the transition goes to the I27R chosen just before, in place of
  // BNN.
  await setProcedures({ approach_transition: 'LAM' });
  expect(plan().arrival?.approach).toEqual({ name: 'I27R', transition: 'LAM' });
});
