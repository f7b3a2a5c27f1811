import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';
import type { RouteEndpoint, RouteResolution } from '@common/plan/routeResolution';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { migrateRecord } from '../stores/persistence';
import { PLAN_BUILDER_MIGRATIONS } from './planBuilderMigrations';
import { useFlightPlanStore } from './useFlightPlanStore';
import { usePlanBuilderStore } from './usePlanBuilderStore';

const builder = () => usePlanBuilderStore.getState();
const end = (icao: string, more: Partial<RouteEndpoint> = {}): RouteEndpoint => ({
  icao,
  name: icao,
  latitude: 50,
  longitude: 10,
  ...more,
});
const onMap = { fmsData: {} as EnrichedFlightPlan, fileName: 'EDDB-KSYR' };

beforeEach(() => {
  usePlanBuilderStore.setState(usePlanBuilderStore.getInitialState(), true);
  useFlightPlanStore.setState(useFlightPlanStore.getInitialState(), true);
  builder().setDeparture(end('EDDB'));
  builder().setArrival(end('KSYR'));
  builder().setRouteText('SODRI DCT');
});

afterEach(() => vi.unstubAllGlobals());

test('another runway keeps the route, another airport starts a new one', () => {
  builder().setDeparture(end('EDDB', { runway: '06L' }));
  expect(builder()).toMatchObject({ routeText: 'SODRI DCT', previousPlans: [] });

  builder().setArrival(end('LHBP'));

  expect(builder().routeText).toBe('');
  expect(builder().previousPlans).toMatchObject([
    { departure: { icao: 'EDDB' }, arrival: { icao: 'KSYR' }, routeText: 'SODRI DCT' },
  ]);
});

test('ten earlier plans are kept, each once', () => {
  for (let count = 0; count < 12; count += 1) builder().setArrival(end(`LH${count}`));
  expect(builder().previousPlans).toHaveLength(10);
  expect(builder().previousPlans[0]?.arrival?.icao).toBe('LH10');

  builder().setArrival(end('LH8'));
  builder().setArrival(end('KSYR'));

  const icaos = builder().previousPlans.map(({ arrival }) => arrival?.icao);
  expect(icaos.slice(0, 3)).toEqual(['LH8', 'LH11', 'LH10']);
  expect(new Set(icaos).size).toBe(icaos.length);
});

test("taking an end away takes the builder's own plan off the map, and no other", () => {
  useFlightPlanStore.setState({ ...onMap, simbriefData: {} as SimbriefOfp });
  builder().setDeparture(null);
  expect(useFlightPlanStore.getState().fmsData).not.toBeNull();

  builder().setDeparture(end('EDDB'));
  useFlightPlanStore.setState({ ...onMap, simbriefData: null });
  builder().setArrival(null);
  expect(useFlightPlanStore.getState()).toMatchObject({ fmsData: null, fileName: null });
});

test('an approach to another runway than the chosen one is dropped from stored plans', () => {
  const arrival = (name: string) => ({ runway: '24', approach: { name, transition: null } });
  const migrated = migrateRecord(
    PLAN_BUILDER_MIGRATIONS,
    { arrival: arrival('I06L'), previousPlans: [{ arrival: arrival('R24') }, 'damaged'] },
    5,
  );

  expect(migrated).toEqual({
    arrival: { runway: '24' },
    previousPlans: [{ arrival: arrival('R24') }, 'damaged'],
  });
});

test('only the answer for the route as it is now is taken, and shown with its stations', async () => {
  const waypoint = { id: 'ABC', type: 3, via: 'DRCT', altitude: 0, latitude: 1, longitude: 2 };
  const answers = new Map<string, (resolution: RouteResolution) => void>();
  const resolveRoute = vi.fn(
    ({ routeText }: { routeText: string }) =>
      new Promise((resolve) => answers.set(routeText, resolve)),
  );
  vi.stubGlobal('flightPlanAPI', {
    resolveRoute,
    enrich: async () => ({ waypoints: [{ ...waypoint, name: 'Alpha', frequency: 0 }] }),
  });
  const answer = (routeText: string) =>
    answers.get(routeText)?.({
      plan: { cycle: null, departure: {}, arrival: {}, waypoints: [waypoint] },
    } as unknown as RouteResolution);
  builder().open();
  const first = builder().resolve();
  builder().setRouteText('ABC');
  const second = builder().resolve();

  answer('ABC');
  await second;
  answer('SODRI DCT');
  await first;
  expect(builder().status).toBe('ready');
  const onMap = () => useFlightPlanStore.getState();
  await vi.waitFor(() => expect(onMap().fmsData?.waypoints[0]?.name).toBe('Alpha'));
  expect(onMap()).toMatchObject({ fileName: 'EDDB-KSYR', showFlightPlanBar: true });
  expect(onMap().fmsData?.waypoints[0]).not.toHaveProperty('frequency');

  await builder().resolve();
  expect(resolveRoute).toHaveBeenCalledTimes(2);
});
