/*
 * Tests that the planned route follows the runway of the flight plan without taking away a line
 * that the pilot is drawing. The setup resets the shared stores, chooses stand B 4 and plans
 * runway 27, so a test begins with the route that followPlanRunway has planned. The tests then
 * change the plan or leave the planner, and read the result back from the route store.
 */
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { beforeEach, expect, test } from 'vitest';
import { at, FIELD } from '../testTaxiField';
import { useTaxiRouteStore } from '../useTaxiRouteStore';
import { followPlanRunway } from './followPlanRunway';

const planner = () => useTaxiRouteStore.getState();
const start = { ...at(500, 260), name: 'B 4', type: 'ramp', airport: 'EDXX', index: 0 } as const;

function planRunways(departure: string, arrival: string): void {
  // Only the departure is at the field being planned; planRunwayAt passes over the arrival at
  // EDYY, so a new arrival runway can't call for a new route.
  useFlightPlanStore.getState().setDeparture({ icao: 'EDXX', runway: departure });
  useFlightPlanStore.getState().setArrival({ icao: 'EDYY', runway: arrival });
  followPlanRunway();
}

beforeEach(() => {
  useTaxiRouteStore.setState({ ...useTaxiRouteStore.getInitialState(), graph: FIELD }, true);
  useFlightPlanStore.setState(useFlightPlanStore.getInitialState(), true);
  // followPlanRunway returns early without a graph or a start position, so both are set before the
  // first plan.
  useAppStore.setState({ startPosition: { ...start, heading: 0 } satisfies StartPosition });
  planner().setActiveAirport('EDXX');
  planRunways('27', '04');
});

test('a line drawn by hand stays until the runway here is another one', () => {
  planner().setMode('freehand');
  // Before its first point, with some, and drawn once more.
  for (const [arrival, draw] of [
    ['22', () => planner().addWaypoint(13, 52)],
    ['04', () => planner().clearRoute()],
    ['22', () => planner().addWaypoint(14, 52)],
    ['04', () => undefined],
  ] as const) {
    planRunways('27', arrival);
    expect(planner()).toMatchObject({ mode: 'freehand', selectedRunway: '27' });
    draw();
  }
  expect(planner().waypoints).toEqual([{ longitude: 14, latitude: 52 }]);
  // The route still counts as 'auto' and 27 is no longer the runway of the plan, so
  // shouldAutoRoute gives up the drawn line.
  planRunways('09', '04');
  expect(planner()).toMatchObject({ mode: 'network', selectedRunway: '09', source: 'auto' });
});

test('a line drawn by hand to no runway stays, whatever the plan gets', () => {
  planner().clearRoute();
  planner().setMode('freehand');
  planner().addWaypoint(13, 52);
  planRunways('27', '22');
  planRunways('09', '22');
  expect(planner()).toMatchObject({ mode: 'freehand', waypoints: [{ longitude: 13 }] });
});

test('whoever opens another planner after drawing finds the way to the runway of the plan', () => {
  planner().setMode('freehand');
  planner().deactivate();
  planner().setActiveAirport('EDXX');
  followPlanRunway();
  expect(planner()).toMatchObject({ mode: 'network', selectedRunway: '27', source: 'auto' });
});
