/*
 * Tests the plan builder's store through its actions, together with the real stores for the map's
 * plan and the settings. Each test starts with a flight from EDDB to KSYR on the route SODRI DCT,
 * to which many expected values go back. The calls of `flightPlanAPI` are stubbed, often with
 * promises that the test settles by hand and in its own order, to show which answers the store
 * takes and which it drops.
 */
import { migrateRecord } from '@app/stores/persistence';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AutoRouteRequest, AutoRouteResult } from '@common/plan/autoRoute';
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';
import type { RouteEndpoint, RouteResolution } from '@common/plan/routeResolution';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { afterEach, beforeEach, describe, expect, it, test, vi } from 'vitest';
import { PLAN_BUILDER_MIGRATIONS } from './planBuilderMigrations';
import type { PlanSide } from './planBuilderState';
import { procedure, testPlace } from './procedures/testProcedures';
import { planDraft, usePlanBuilderStore } from './usePlanBuilderStore';

/**
 * Reads the state anew at each call, since a change replaces the state object and a kept one would
 * go stale.
 */
const builder = () => usePlanBuilderStore.getState();
const end = (icao: string, more: Partial<RouteEndpoint> = {}): RouteEndpoint => ({
  icao,
  name: icao,
  latitude: 50,
  longitude: 10,
  ...more,
});
const RESOLUTION = {
  plan: {
    cycle: null,
    departure: { icao: 'EDDB', runway: null },
    arrival: { icao: 'KSYR', runway: null },
    waypoints: ['ADEP', 'ADES'].map((via) => ({
      type: 1,
      id: via,
      via,
      altitude: 0,
      latitude: 50,
      longitude: 10,
    })),
  },
} as unknown as RouteResolution;
/**
 * Passes for the builder's own plan: the file name is the one it gives to a flight between these
 * two airports. A briefing is told from it by `simbriefData`.
 */
const onMap = { fmsData: {} as EnrichedFlightPlan, fileName: 'EDDB-KSYR' };

beforeEach(() => {
  // The `true` replaces the state instead of merging into it, so no field of an earlier test is
  // left.
  usePlanBuilderStore.setState(usePlanBuilderStore.getInitialState(), true);
  useFlightPlanStore.setState(useFlightPlanStore.getInitialState(), true);
  // The ends come before the route, because a new airport empties the route text.
  builder().setDeparture(end('EDDB'));
  builder().setArrival(end('KSYR'));
  builder().setRouteText('SODRI DCT');
});

afterEach(() => vi.unstubAllGlobals());

test('another runway keeps the route, another airport starts a new one', () => {
  builder().setAlternate(end('KROC'));
  builder().setDeparture(end('EDDB', { runway: '06L' }));
  builder().setArrival(end('KSYR', { runway: '28' }));
  expect(builder()).toMatchObject({
    routeText: 'SODRI DCT',
    previousPlans: [],
    alternate: { icao: 'KROC' },
  });
  // The same airport without a runway counts as picked again, and so keeps runway 28.
  builder().setArrival(end('KSYR'));
  expect(builder().arrival?.runway, 'picked again').toBe('28');

  builder().setArrival(end('LHBP'));

  expect(builder()).toMatchObject({ routeText: '', alternate: null });
  expect(builder().previousPlans).toMatchObject([
    { departure: { icao: 'EDDB' }, arrival: { icao: 'KSYR' }, routeText: 'SODRI DCT' },
  ]);
});

test("a runway stays with the pilot's procedure from it, and leaves with it when the flight turns round", () => {
  const { departure } = builder();
  // Sets the runway as the planner would, marked as suggested and not as the pilot's word.
  builder().decide({
    departure: departure && { ...departure, runway: '06L', suggested: ['runway'] },
  });
  // The pilot's own SID is what holds the suggested runway when the arrival changes. Turning round
  // drops the SID, and with it the reason to keep the runway.
  builder().setProcedureChoice('sid', { name: 'OUT1A', transition: null });
  builder().setArrival(end('LHBP'));
  expect(builder().departure).toMatchObject({ runway: '06L', suggested: ['runway'] });
  builder().swapEndpoints();
  expect(builder().arrival).toMatchObject({ icao: 'EDDB', runway: undefined, sid: undefined });
});

test('ten earlier plans are kept, each once', () => {
  const planTo = (icao: string) => {
    builder().setArrival(end(icao));
    // Without a route or an altitude the plan wouldn't be kept, as NONE below shows.
    builder().setCruiseAltitude(30_000);
  };
  // Each new arrival files the plan before it. After LH0 to LH11 the current plan is LH11, so the
  // newest earlier one is LH10, and the oldest two of the twelve filed have gone.
  for (let count = 0; count < 12; count += 1) planTo(`LH${count}`);
  expect(builder().previousPlans).toHaveLength(10);
  expect(builder().previousPlans[0]?.arrival?.icao).toBe('LH10');

  // Files LH11. The next arrival then files LH8, which was already in the list and moves to its
  // front instead of standing there twice.
  planTo('LH8');
  builder().setArrival(end('NONE'));
  builder().setArrival(end('KSYR'));

  const icaos = builder().previousPlans.map(({ arrival }) => arrival?.icao);
  expect(icaos.slice(0, 3)).toEqual(['LH8', 'LH11', 'LH10']);
  expect(new Set(icaos).size).toBe(icaos.length);
});

test("taking an end away takes the builder's own plan off the map, and no other", () => {
  // With a briefing on the map, taking the departure away must leave the map alone, although the
  // file name fits the builder's flight.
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
  // I06L belongs to runway 06L while 24 is chosen, so it goes; R24 fits and stays. The damaged
  // entry has to come through unchanged instead of stopping the migration.
  const migrated = migrateRecord(
    PLAN_BUILDER_MIGRATIONS,
    { arrival: arrival('I06L'), previousPlans: [{ arrival: arrival('R24') }, 'damaged'] },
    5,
  );

  expect(migrated).toEqual({
    arrival: { runway: '24' },
    decidedFor: {},
    previousPlans: [{ arrival: arrival('R24') }, 'damaged'],
  });
});

test('only the answer for the route as it is now is taken, and shown with its stations', async () => {
  const waypoint = { id: 'ABC', type: 3, via: 'DRCT', altitude: 0, latitude: 1, longitude: 2 };
  // Keeps the resolver of each lookup by its route text, so the answers can come in any order.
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
  // The map is drawn by itself only while the builder is open.
  builder().open();
  const first = builder().resolve();
  builder().setRouteText('ABC');
  const second = builder().resolve();

  // The newer lookup is answered first. The older answer arrives late and must change nothing.
  answer('ABC');
  await second;
  answer('SODRI DCT');
  await first;
  expect(builder().status).toBe('ready');
  const onMap = () => useFlightPlanStore.getState();
  // The names and stations come from a second call, after the status is already ready, so the test
  // has to wait for them.
  await vi.waitFor(() => expect(onMap().fmsData?.waypoints[0]?.name).toBe('Alpha'));
  expect(onMap()).toMatchObject({ fileName: 'EDDB-KSYR', showFlightPlanBar: true });
  // A frequency of 0 means that there is none, and is left out.
  expect(onMap().fmsData?.waypoints[0]).not.toHaveProperty('frequency');

  // The route is unchanged and already resolved, so no third request is made.
  await builder().resolve();
  expect(resolveRoute).toHaveBeenCalledTimes(2);
});

test('an answer for a plan that is gone is dropped, whatever replaced the plan', async () => {
  const answers: ((resolution: unknown) => void)[] = [];
  const resolveRoute = () => new Promise((resolve) => answers.push(resolve));
  vi.stubGlobal('flightPlanAPI', { resolveRoute });
  const draft = planDraft(builder());
  const imported = { departure: end('EDDB'), arrival: end('KSYR'), routeText: 'A', filed: {} };
  // Each of these replaces or breaks off the plan while its lookup is still under way.
  const changes: (() => unknown)[] = [
    () => builder().reset(),
    () => builder().restoreDraft(draft),
    () => builder().loadFromFms({ ...imported, cruiseAltitudeFt: null }),
    () => builder().swapEndpoints(),
    () => builder().setArrival(end('LHBP')),
    () => builder().setDeparture(null),
  ];
  for (const change of changes) {
    // Makes the plan complete again after the change before, so that there is something to look
    // up.
    builder().restoreDraft(draft);
    builder().decide({ filedProcedures: {} });
    const resolution = builder().resolve();
    expect(builder().status).toBe('resolving');
    change();
    expect(builder()).toMatchObject({ status: 'idle', result: null });
    // The answer comes after the change, and the state has to stay as the change left it.
    answers.pop()?.({ plan: {} });
    await resolution;
    expect(builder()).toMatchObject({ status: 'idle', result: null });
  }
  // Set anew in each round, so this checks the last change, taking the departure away.
  expect(builder().filedProcedures).toBeNull();
});

describe('an automatic route', () => {
  // Resolvers in the order of the searches: `answers[0]` answers the first one.
  const answers: ((route: Partial<AutoRouteResult> | null) => void)[] = [];
  const autoRoute = vi.fn(
    (_request: AutoRouteRequest) => new Promise((resolve) => answers.push(resolve)),
  );
  beforeEach(() => {
    answers.length = 0;
    autoRoute.mockClear();
    vi.stubGlobal('flightPlanAPI', { autoRoute, resolveRoute: async () => null });
  });

  // A search gives true when its route was taken, false when none was found, and null when
  // something overtook it.
  it('counts only from the newest search, for the same airports, and never over a typed one', async () => {
    const first = builder().autoRoute();
    const second = builder().autoRoute();
    answers[0]?.({ routeText: 'OLD' });
    expect(await first).toBeNull();
    // The outdated answer must not end the waiting either, as the second search is still running.
    expect(builder()).toMatchObject({ routeText: 'SODRI DCT', autoRouting: true });
    answers[1]?.({ routeText: 'NEW' });
    expect(await second).toBe(true);
    expect(builder()).toMatchObject({ routeText: 'NEW', autoRouting: false });

    const third = builder().autoRoute();
    builder().setArrival(end('LHBP'));
    answers[2]?.({ routeText: 'ELSEWHERE' });
    expect(await third).toBeNull();
    expect(builder()).toMatchObject({ routeText: '', autoRouting: false });

    const fourth = builder().autoRoute();
    builder().setRouteText('TYPED');
    answers[3]?.({ routeText: 'FOUND' });
    expect(await fourth).toBeNull();
    expect(builder()).toMatchObject({ routeText: 'TYPED', autoRouting: false });

    const fifth = builder().autoRoute();
    answers[4]?.(null);
    expect(await fifth).toBe(false);
  });

  /** Answers the SID and the STAR of a plan whose search found both. */
  async function searchAnd(change?: () => void) {
    // The search starts before the change, so the change falls between the request and its answer.
    const search = builder().autoRoute();
    change?.();
    const choice = (name: string) => ({ name, transition: null });
    answers.at(-1)?.({ routeText: 'NEW', sid: choice('OUT1A'), star: choice('IN1C') });
    expect(await search).toBe(true);
    return [builder().departure?.sid?.name, builder().arrival?.star?.name];
  }

  it('brings no procedure of a runway that was left during the search', async () => {
    builder().setRunway('departure', '06L');
    builder().setRunway('arrival', '28');
    const leave = (side: PlanSide) => () => builder().setRunway(side, '25L');
    // Only the end whose runway was left loses its procedure; the other still takes the one found
    // for it.
    expect(await searchAnd(leave('departure'))).toEqual([undefined, 'IN1C']);
    // The departure was moved to 25L before this search began, so it takes its SID this time.
    expect(await searchAnd(leave('arrival'))).toEqual(['OUT1A', undefined]);
  });

  it('brings no procedure where any runway will do, nor where the pilot chooses them all', async () => {
    builder().setRunway('departure', '06L');
    const { planner } = useSettingsStore.getState();
    // Only `planner` is replaced here, and it is put back below, since no hook of these tests
    // resets the settings.
    useSettingsStore.setState({ planner: { ...planner, suggestProcedures: false } });
    const approach = { name: 'I28', transition: null };
    builder().decide({ arrival: end('KSYR', { runway: '28', approach, suggested: ['approach'] }) });
    expect(await searchAnd()).toEqual([undefined, undefined]);
    // The suggested approach goes as well, while the runway stays.
    expect(builder().arrival).toMatchObject({ runway: '28', approach: undefined });
    builder().setRunway('arrival', undefined);
    useSettingsStore.setState({ planner });
    // Suggestions are on again, but the arrival has no runway now, so only the departure gets its
    // procedure.
    expect(await searchAnd()).toEqual(['OUT1A', undefined]);
  });

  it('runs from the chosen SID, and offers no other', () => {
    const exits = [{ id: 'X', latitude: 1, longitude: 2, procedure: 'S', transition: null }];
    const joins = { exits, entries: exits, entryKind: 'star' } as const;
    builder().setProcedureChoice('sid', { name: 'ABC1A', transition: null });
    builder().decide({ procedures: { sid: procedure('SID ABC1A: ABC') } });
    // This search is never answered, as the test looks only at what is asked for. The route starts
    // where the SID ends, at ABC, so no exits are offered, while the arrival's entries stay open.
    void builder().autoRoute(joins);
    expect(autoRoute.mock.lastCall?.[0]).toMatchObject({
      routeFrom: testPlace('ABC'),
      exits: [],
      entries: exits,
    });

    // The legs of the old choice are still there for a moment.
    builder().setRunway('departure', '25L');
    void builder().autoRoute(joins);
    expect(autoRoute.mock.lastCall?.[0]).toMatchObject({ routeFrom: null, exits });
  });
});

test('a plan that was cleared comes back, and so does an earlier one', () => {
  const before = builder().reset();
  expect(before).toMatchObject({ departure: { icao: 'EDDB' }, routeText: 'SODRI DCT' });
  expect(builder()).toMatchObject({ departure: null, routeText: '', undoDraft: before });
  // Clearing an empty builder leaves nothing to undo.
  builder().reset();
  expect(builder().undoDraft).toBeNull();

  const [plan] = builder().previousPlans;
  // The restored plan becomes the current one and leaves the list of earlier plans.
  builder().restorePreviousPlan(plan?.savedAt ?? 0);
  expect(builder()).toMatchObject({ ...before, isOpen: true, previousPlans: [] });
});

test.each(['ALPHA, BRAVO;CHARLIE', ' alpha  bravo charlie '])('a word leaves "%s"', (text) => {
  builder().setRouteText(text);
  // Commas, semicolons and runs of spaces all part words, so index 1 is BRAVO in both texts. What
  // remains is put in capitals and joined by single spaces.
  builder().removeRouteToken(1);
  expect(builder().routeText).toBe('ALPHA CHARLIE');
});

test('only a resolved plan is exported, and a failure says why', async () => {
  const exportPlan = vi.fn(async () => ({ success: false, code: 'write_failed', error: 'Full' }));
  vi.stubGlobal('flightPlanAPI', {
    exportPlan,
    resolveRoute: async () => RESOLUTION,
    enrich: async () => null,
  });
  // Without a resolved route the answer is null, and the API isn't called at all.
  expect(await builder().exportPlan()).toBeNull();
  expect(exportPlan).not.toHaveBeenCalled();
  await builder().resolve();
  await expect(builder().exportPlan('ixeg', 'x y')).rejects.toMatchObject({
    name: 'PlanExportError',
    code: 'write_failed',
    message: 'Full',
  });
  expect(exportPlan.mock.lastCall).toMatchObject([{ format: 'ixeg', filename: 'XY.fpl' }]);

  // A route that was changed since is not saved as it was before.
  vi.stubGlobal('flightPlanAPI', { exportPlan, resolveRoute: async () => null });
  // The changed route can't be resolved, so the export fails before it reaches the API, and the
  // count stays at 1.
  builder().setRouteText('CHANGED');
  await expect(builder().exportPlan()).rejects.toMatchObject({ code: 'invalid' });
  expect(exportPlan).toHaveBeenCalledTimes(1);
});
