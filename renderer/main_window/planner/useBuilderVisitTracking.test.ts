// @vitest-environment happy-dom
import { cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EMPTY_PLAN_BUILDER } from './planBuilderState';
import { useBuilderVisitTracking } from './useBuilderVisitTracking';
import { usePlanBuilderStore } from './usePlanBuilderStore';

const track = vi.fn();
const berlin = { icao: 'EDDB', name: 'Berlin', latitude: 52.4, longitude: 13.5 };
const madrid = { icao: 'LEMD', name: 'Madrid', latitude: 40.5, longitude: -3.6 };

beforeEach(() => {
  vi.stubGlobal('analyticsAPI', { track });
  // Only the performance clock is faked, the one by which a visit is timed, so
  // `advanceTimersByTime` ages a visit.
  vi.useFakeTimers({ toFake: ['performance'] });
  // With a class set in the plan, the report doesn't depend on the simulator's aircraft.
  usePlanBuilderStore.setState({ ...EMPTY_PLAN_BUILDER, aircraftClass: 'jet' });
});
afterEach(() => {
  // Unmounting a hook whose visit is still open reports it, so this comes before the mock is reset
  // and the stub is taken away.
  cleanup();
  track.mockReset();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const closings = () => track.mock.calls.filter(([name]) => name === 'flight_plan_closed');

test('a visit is reported once, when the builder closes or the window goes', () => {
  usePlanBuilderStore.setState({ departure: berlin, arrival: madrid, routeText: 'KENIG' });
  const { result, rerender } = renderHook(useBuilderVisitTracking, { initialProps: true });
  result.current({ saved: true, randomArrival: 'LEMD' });
  vi.advanceTimersByTime(120_000);
  // Hiding the page reports the visit and empties it, so the closing that follows finds nothing to
  // report.
  window.dispatchEvent(new Event('pagehide'));
  rerender(false);
  expect(closings()).toEqual([
    [
      'flight_plan_closed',
      {
        has_departure: true,
        has_arrival: true,
        route: 'restored',
        procedures: 0,
        alternate: false,
        aircraft_class: 'jet',
        arrival_from_random: true,
        saved: true,
        start_set: false,
        time_open: '1_5m',
      },
    ],
  ]);

  // A mark made while the builder is closed is dropped, so the next visit starts with `saved`
  // false. No time passes in that visit, hence the shortest bucket.
  result.current({ saved: true });
  rerender(true);
  rerender(false);
  expect(closings()).toHaveLength(2);
  expect(closings()[1]?.[1]).toMatchObject({ saved: false, time_open: 'under_10s' });
});

test.each([
  ['none', { arrival: null, routeText: 'KENIG' }],
  ['direct', { routeText: ' ' }],
  ['track', { routeText: 'RESNO NATC TUDEP' }],
  ['auto', { routeText: 'KENIG' }],
] as const)('a route is reported as %s', (route, plan) => {
  // The route text is still empty when the hook mounts, so the visit doesn't start as restored.
  // The mark then says `auto`, which the first three rows overrule by the plan as it is at
  // closing: no arrival, blank text, or a track.
  usePlanBuilderStore.setState({ departure: berlin, arrival: madrid });
  const { result, rerender } = renderHook(useBuilderVisitTracking, { initialProps: true });
  result.current({ route: 'auto' });
  usePlanBuilderStore.setState(plan);
  rerender(false);
  expect(closings()[0]?.[1]).toMatchObject({ route });
});
