// @vitest-environment happy-dom
import { queryClient } from '@app/queries/queryClient';
import { cacheAirportList } from '@app/queries/useAirportList';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { FmsPlanWaypoint } from '@common/plan/fmsPlan';
import type { RouteResolution } from '@common/plan/routeResolution';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { builtinPerformance } from '../performance/performanceProfile';
import type { PlannerPerformance } from '../performance/usePlannerPerformance';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { usePlanFuel } from './usePlanFuel';

afterEach(cleanup);

const waypoint = (id: string, via: string, longitude: number): FmsPlanWaypoint => ({
  type: via === 'DRCT' ? 11 : 1,
  id,
  via,
  altitude: 0,
  latitude: 0,
  longitude,
});

test('a plan keeps its fuel when it is taken off the map, and offers it to the flight that is set up', () => {
  cacheAirportList([]);
  const { planner } = useSettingsStore.getState();
  useSettingsStore.setState({ planner: { ...planner, windsAloft: false } });
  const waypoints = [
    waypoint('AAAA', 'ADEP', 0),
    waypoint('FIX', 'DRCT', 5),
    waypoint('BBBB', 'ADES', 10),
  ];
  const plan = { departure: { icao: 'AAAA' }, arrival: { icao: 'BBBB' }, waypoints };
  usePlanBuilderStore.setState({
    departure: { icao: 'AAAA', name: '', latitude: 0, longitude: 0 },
    arrival: { icao: 'BBBB', name: '', latitude: 0, longitude: 10 },
    status: 'ready',
    result: { plan } as RouteResolution,
    cruiseAltitudeFt: 35_000,
  });

  const performance = {
    aircraft: { icao: 'A320', origin: 'plan' },
    perf: builtinPerformance('A320')?.profile,
  } as PlannerPerformance;
  expect(useFlightPlanStore.getState().fmsData).toBeNull();
  const { result } = renderHook(() => usePlanFuel(performance), {
    wrapper: ({ children }) => (
      <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
    ),
  });
  expect(result.current.distanceNm).toBeCloseTo(600.4, 1);
  expect(result.current.fuelPlan?.legs.at(-1)?.totalNm).toBeCloseTo(600.4, 1);
  expect(result.current.vias).toEqual(['ADEP', 'DRCT', 'ADES']);
  expect(useLaunchStore.getState().plannedLoad).toEqual({
    flight: 'AAAA BBBB A320',
    aircraftType: 'A320',
    blockFuelLbs: result.current.fuelPlan?.blockFuelLbs,
  });
  useLaunchStore.setState({ equippedFlight: 'AAAA BBBB A320' });
  act(() => usePlanBuilderStore.setState({ departure: null, arrival: null }));
  expect(useLaunchStore.getState()).toMatchObject({ plannedLoad: null, equippedFlight: null });
});
