// @vitest-environment happy-dom
import { queryClient } from '@app/queries/queryClient';
import { cacheAirportList } from '@app/queries/useAirportList';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { RouteResolution } from '@common/plan/routeResolution';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import type { WindsAloftPoint } from '@common/plan/windsAloft';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { builtinPerformance, gradientsFromProfile } from '../performance/performanceProfile';
import type { PlannerPerformance } from '../performance/usePlannerPerformance';
import { WINDS_ALOFT_LEVELS_HPA } from '../profile/windsAloft';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { usePlanFuel } from './usePlanFuel';

afterEach(cleanup);

/**
 * Longitude comes before latitude in the arguments, the other way round from the usual order.
 */
const waypoint = (id: string, via: string, longitude: number, latitude: number) => ({
  type: via === 'DRCT' ? 11 : 1,
  id,
  via,
  altitude: 0,
  latitude,
  longitude,
});

/**
 * The fuel needs perf, while the profile and the timing work with the gradients drawn from it, so
 * the tests below can take one away and keep the other.
 */
const perf = builtinPerformance('A320')?.profile ?? null;
const performance = {
  aircraft: { icao: 'A320', origin: 'plan' },
  perf,
  profilePerf: perf && gradientsFromProfile(perf),
  cls: 'jet',
} as PlannerPerformance;

/** Plans a flight to the east, past a fix at this latitude. */
function planFlight(windsAloft: boolean, fixLatitude = 0): void {
  // The list can stay empty, because both ends get their coordinates below.
  cacheAirportList([]);
  // setState merges only the top level of the store, so the planner settings are spread to keep
  // the ones that this test does not touch.
  const { planner } = useSettingsStore.getState();
  useSettingsStore.setState({ planner: { ...planner, windsAloft } });
  // The ends lie on the equator, ten degrees apart, which makes about 600.4 NM when the fix is on
  // the line too. A fix at latitude 0.5 lengthens that to about 603 NM, and one at 8 to more than
  // 1,100 NM.
  const waypoints = [
    waypoint('AAAA', 'ADEP', 0, 0),
    waypoint('FIX', 'DRCT', 5, fixLatitude),
    waypoint('BBBB', 'ADES', 10, 0),
  ];
  const plan = { departure: { icao: 'AAAA' }, arrival: { icao: 'BBBB' }, waypoints };
  usePlanBuilderStore.setState({
    departure: { icao: 'AAAA', name: '', latitude: 0, longitude: 0 },
    arrival: { icao: 'BBBB', name: '', latitude: 0, longitude: 10 },
    status: 'ready',
    result: { plan } as RouteResolution,
    cruiseAltitudeFt: 35_000,
  });
}

const renderPlanFuel = (aircraft = performance) =>
  renderHook(() => usePlanFuel(aircraft), {
    // This is the client that the app shares, not a new one for each test, so what one test has
    // cached can still be there for the next.
    wrapper: ({ children }) => (
      <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
    ),
  });

test('a plan keeps its fuel when it is taken off the map, and offers it to the flight that is set up', () => {
  planFlight(false);
  // With nothing on the map, the figures below can only come from the plan builder.
  expect(useFlightPlanStore.getState().fmsData).toBeNull();
  const { result } = renderPlanFuel();
  expect(result.current.distanceNm).toBeCloseTo(600.4, 1);
  expect(result.current.fuelPlan?.legs.at(-1)?.totalNm).toBeCloseTo(600.4, 1);
  expect(result.current.vias).toEqual(['ADEP', 'DRCT', 'ADES']);
  // The offer carries the same block fuel as the hook returns, under a flight name made of the two
  // airport codes.
  expect(useLaunchStore.getState().plannedLoad).toEqual({
    flight: 'AAAA BBBB',
    departureIcao: 'AAAA',
    aircraftType: 'A320',
    isBriefing: false,
    blockFuelLbs: result.current.fuelPlan?.blockFuelLbs,
  });
  // The flight counts as set up under the name that was offered, so the next step can show that
  // this mark goes together with the offer.
  useLaunchStore.setState({ equippedFlight: 'AAAA BBBB' });
  // The result stays in the store: taking away the two ends is enough to withdraw the offer.
  act(() => usePlanBuilderStore.setState({ departure: null, arrival: null }));
  expect(useLaunchStore.getState()).toMatchObject({ plannedLoad: null, equippedFlight: null });
});

test('an aircraft without figures for its fuel is timed like any other', () => {
  planFlight(false);
  const { fuelPlan, enRouteMinutes } = renderPlanFuel().result.current;
  expect(enRouteMinutes).toBeCloseTo(fuelPlan?.tripMinutes ?? 0);
  // Only perf is gone. The gradients in profilePerf remain, so the profile and its minutes come
  // out the same and just the fuel is null.
  const { current } = renderPlanFuel({ ...performance, perf: null }).result;
  expect(current).toMatchObject({ fuelPlan: null, enRouteMinutes });
});

test('a briefing on the map goes before the plan that was built', () => {
  planFlight(false);
  renderPlanFuel();
  const briefing = {
    params: { request_id: '7', units: 'kgs' },
    origin: { icao_code: 'CCCC' },
    aircraft: { icao_code: 'B738' },
    fuel: { plan_ramp: '5000' },
  } as SimbriefOfp;
  // The hook is still mounted and now has both a briefing and a built plan to choose from.
  act(() => useFlightPlanStore.setState({ simbriefData: briefing }));
  // The briefing gives its ramp fuel as text in kilograms: 5,000 kg times 2.2046 is about 11,023
  // lbs.
  expect(useLaunchStore.getState().plannedLoad).toEqual({
    flight: 'SimBrief 7',
    departureIcao: 'CCCC',
    aircraftType: 'B738',
    isBriefing: true,
    blockFuelLbs: expect.closeTo(11_023, 0),
  });
  // The built plan never left its store, so it is offered again without being planned anew.
  act(() => useFlightPlanStore.getState().clearFlightPlan());
  expect(useLaunchStore.getState().plannedLoad?.aircraftType).toBe('A320');
});

test('a route that changes a little keeps its winds until its own come, and another flies in still air', async () => {
  // Each request leaves its resolver here, so the test decides when, and whether, a forecast
  // arrives.
  const answers: (() => void)[] = [];
  const fetchWindsAloft = (points: WindsAloftPoint[]) =>
    new Promise((resolve) => {
      answers.push(() => resolve({ data: JSON.stringify(points.map(westWind)), error: null }));
    });
  vi.stubGlobal('flightPlanAPI', { fetchWindsAloft });
  planFlight(true);
  const { result } = renderPlanFuel();
  // A function, because result.current is replaced at each render and has to be read afresh.
  const figures = () => [
    result.current.wind,
    Math.round(result.current.fuelPlan?.averageTailwindKt ?? 0),
  ];
  expect(figures()).toEqual(['loading', 0]);
  // Only the first request is answered. Those for the changed routes stay open, which holds the
  // state at loading to the end.
  answers[0]?.();
  await vi.waitFor(() => expect(figures()).toEqual(['forecast', 50]));

  // The small detour keeps the 50 kt of the former forecast as a stand-by, although the state
  // already says loading.
  act(() => planFlight(true, 0.5));
  expect(figures()).toEqual(['loading', 50]);
  // This route is too far from the former one to borrow its winds, so the tailwind falls back to
  // 0.
  act(() => planFlight(true, 8));
  expect(figures()).toEqual(['loading', 0]);
});

/**
 * Wind direction is where the wind comes from, so 270 degrees at 50 kt is a full tailwind on an
 * eastbound flight. The same wind at each level makes the average 50 whatever the climb and
 * descent look like.
 */
const westWind = (place: WindsAloftPoint) => ({
  ...place,
  hourly: {
    time: ['2026-01-01T00:00'],
    ...Object.fromEntries(
      WINDS_ALOFT_LEVELS_HPA.flatMap((hPa) => [
        [`wind_speed_${hPa}hPa`, [50]],
        [`wind_direction_${hPa}hPa`, [270]],
      ]),
    ),
  },
});
