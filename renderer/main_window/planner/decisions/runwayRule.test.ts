/*
 * Runs both runway rules and nameInRouteRule against the real plan store until none has anything
 * more to say, then looks at the runways that the plan has. Both airports share the same four
 * runways, so differences come from the wind, the route and the pilot's choices. Within a test
 * each call goes on from the plan that the last one left, so the order of the calls matters.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { RouteResolution } from '@common/plan/routeResolution';
import { beforeEach, expect, test } from 'vitest';
import { EMPTY_PLAN_BUILDER } from '../planBuilderState';
import { procedure } from '../procedures/testProcedures';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { nameInRouteRule } from './nameInRouteRule';
import type { AirportFacts, PlanFacts } from './planFacts';
import { runwayRule } from './runwayRule';

const berlin = { icao: 'EDDB', name: 'Berlin', latitude: 52, longitude: 13 };
const madrid = { icao: 'LEMD', name: 'Madrid', latitude: 40, longitude: -4 };
/**
 * The name follows from the heading: 70 gives 07, 250 gives 25.
 */
const runway = (headingDeg: number, lengthNm: number) =>
  ({ name: String(headingDeg / 10).padStart(2, '0'), headingDeg, lengthNm }) as RunwayEnd;
const RUNWAYS = [runway(70, 2), runway(250, 2), runway(150, 1.5), runway(330, 1.5)];
/**
 * WEST1A serves only 25, BOTH1A serves 07 and 33, and ALL1A names no runway and so fits each of
 * them.
 */
const SIDS = ['SID WEST1A 25: OUT', 'SID BOTH1A 07: OUT', 'SID BOTH1A 33: OUT', 'SID ALL1A: OUT'];

const plan = () => usePlanBuilderStore.getState();

/** What the plan has once the rules have nothing more to say. */
function runwaysIn(wind: { degrees: number; speed: number } | null) {
  // Without wind the report is still due, as when the planner has stopped waiting for it but it
  // may yet come.
  const airport = { runways: RUNWAYS, wind, isReportDue: wind === null } as unknown as AirportFacts;
  const facts = {
    settings: useSettingsStore.getState().planner,
    aircraft: { isKnown: true, type: null, aircraftClass: 'jet' },
    procedures: { sids: SIDS.map((one) => procedure(one)), stars: [], approaches: [] },
    departure: airport,
    arrival: airport,
  } as unknown as PlanFacts;
  const rules = [runwayRule('departure'), runwayRule('arrival'), nameInRouteRule];
  for (let steps = 0; steps < 10; steps += 1) {
    // One step at a time, as the first rule that speaks may change what the others see.
    const step = rules.map((rule) => rule(plan(), facts)).find((one) => one !== null);
    if (!step) return [plan().departure?.runway, plan().arrival?.runway];
    // A step that only waits changes nothing here, so it uses up the ten rounds and ends in the
    // error.
    if (step.kind === 'decide') plan().decide(step.changes);
  }
  throw new Error('The rules do not come to rest');
}

function resolution(routeText: string): RouteResolution {
  const tokens = routeText.split(' ').map((text) => ({ text, issue: 'procedureName' }));
  return { tokens } as unknown as RouteResolution;
}

beforeEach(() => {
  usePlanBuilderStore.setState(EMPTY_PLAN_BUILDER);
  plan().setDeparture(berlin);
  plan().setArrival(madrid);
});

const WEST = { degrees: 280, speed: 20 };

test('of the runways that a SID serves a flight uses the one into the wind, also once that is known late', () => {
  // Wind from 280 is 30 degrees off 25 and 50 off 33. BOTH1A rules out 25, and of its two runways
  // 07 would have the wind from behind, which leaves 33.
  expect(runwaysIn(WEST)).toEqual(['25', '25']);
  plan().setRouteText('BOTH1A OUT');
  plan().decide({ result: resolution('BOTH1A OUT') });
  expect(runwaysIn(WEST)).toEqual(['33', '25']);

  plan().planFlight({ departure: berlin, arrival: madrid, routeText: 'BOTH1A OUT' });
  plan().decide({ result: resolution('BOTH1A OUT') });
  // With no wind the length decides: 2 for 07 against 1.5 for 33. The first wind then has the
  // runway picked once more.
  expect(runwaysIn(null)[0], 'the long one').toBe('07');
  expect(runwaysIn(WEST)[0]).toBe('33');
  // Wind from 90 would favour 07, but a pick already made with a report is not made again.
  expect(runwaysIn({ degrees: 90, speed: 20 })[0], 'once the plan stands').toBe('33');
  expect(plan().departure?.sid?.name).toBe('BOTH1A');
});

test('an airport where any runway will do has none, until the pilot picks a procedure that needs one', () => {
  expect(runwaysIn(WEST)).toEqual(['25', '25']);
  // No runway is a choice of the pilot too. It moves with its airport in the swap, and outlasts a
  // change of the airport at the other end.
  plan().setRunway('arrival', undefined);
  expect(runwaysIn(WEST)).toEqual(['25', undefined]);
  plan().swapEndpoints();
  expect(runwaysIn(WEST)).toEqual([undefined, '25']);
  plan().setArrival({ ...madrid, icao: 'LEZL' });
  expect(runwaysIn(WEST)).toEqual([undefined, '25']);

  // ALL1A can be flown from any runway, so the pilot's choice of none stands. BOTH1A serves two of
  // the four, so one has to be picked after all.
  plan().setProcedureChoice('sid', { name: 'ALL1A', transition: null });
  expect(runwaysIn(WEST)).toEqual([undefined, '25']);
  plan().setProcedureChoice('sid', { name: 'BOTH1A', transition: null });
  expect(runwaysIn(WEST)).toEqual(['33', '25']);
});
