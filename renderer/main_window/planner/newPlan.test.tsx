// @vitest-environment happy-dom

import { queryClient } from '@app/queries/queryClient';
import { cacheAirportList } from '@app/queries/useAirportList';
import type { AppSettings } from '@app/stores/appSettings';
import { type RemoteConnectionState, setRemoteConnection } from '@app/stores/remoteConnectionState';
import { STORAGE_KEYS } from '@app/stores/storageKeys';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { testMetar } from '@app/weather/metar/testMetar';
import type { AirportSummary } from '@common/airports/airport';
import type { Procedure } from '@common/nav/procedures';
import type { AutoRouteRequest, AutoRouteResult } from '@common/plan/autoRoute';
import type { FmsPlanWaypoint } from '@common/plan/fmsPlan';
import type { NatTrackFeed } from '@common/plan/natTracks';
import type { ExportPlanRequest } from '@common/plan/planFiles';
import type { RouteEndpoint, RouteRequest, RouteResolution } from '@common/plan/routeResolution';
import type { AircraftCategory, XPlaneState } from '@common/sim/xplaneState';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, onTestFinished, test, vi } from 'vitest';
import { clearFlightPlanWithUndo } from './clearFlightPlanWithUndo';
import { isPlannerAtRest } from './decisions/isPlannerAtRest';
import { usePlanRunner } from './decisions/usePlanRunner';
import { importFmsText } from './importFmsText';
import { builtinPerformance } from './performance/performanceProfile';
import { useAircraftPerformanceStore } from './performance/useAircraftPerformanceStore';
import { altitude, leg, procedure, testPlace } from './procedures/testProcedures';
import { useRouteTerrain } from './profile/useRouteTerrain';
import { readWholeRoute } from './route/readWholeRoute';
import { findRoute, orderTrack } from './route/routeOrders';
import { routeStringWithEndpoints } from './route/routeStringWithEndpoints';
import { loadFromSimbrief } from './simbrief/loadFromSimbrief';
import { testOfp } from './simbrief/testOfp';
import { planDraft, usePlanBuilderStore } from './usePlanBuilderStore';

/**
 * Reads the store anew at each call. What is taken out of it into a variable is a snapshot, which
 * several tests use to compare the plan before and after a change.
 */
const builder = () => usePlanBuilderStore.getState();
const berlin = { icao: 'EDDB', name: 'Berlin', latitude: 52.36, longitude: 13.5 };
const madrid = { icao: 'LEMD', name: 'Madrid', latitude: 40.49, longitude: -3.57 };
const boston = { icao: 'KBOS', name: 'Boston', latitude: 42.36, longitude: -71 };

/**
 * One line of airport data for a runway with two ends. Each argument holds the name, latitude and
 * longitude of an end.
 */
const runway = (first: string, second: string) =>
  `100 45 1 0 0.25 1 3 0 ${first} 0 0 3 0 1 1 ${second} 0 0 3 0 1 1`;
/**
 * Both airports of a plan get this same data, so a runway name such as "07" exists at either end.
 * Runway 07/25 is some 4 km long by its coordinates, and 15/33 only about 600 m. The 157 is the
 * elevation, which one test replaces.
 */
const APT_DAT = [
  '1 157 0 0 XXXX Anywhere',
  runway('07 52.36 13.48', '25 52.36 13.54'),
  runway('15 52.36 13.50', '33 52.355 13.503'),
].join('\n');

const procedures = (...texts: string[]): Procedure[] => texts.map((text) => procedure(text));
/**
 * The names of the fixes decide what fits together. OUT1A ends at OUT, where the route that is
 * found begins, and IN1C begins at IN, where it ends. GATE joins IN1C to approach I07, as DOOR
 * joins IN2D to I25. FAR1A, MID1A and AWAY1C serve the same runways but meet the route elsewhere
 * or not at all.
 */
const PROCEDURES = {
  sids: procedures(
    ...['SID OUT1A 07: ONE OUT', 'SID OUT2B 25: TWO OUT'],
    ...['SID FAR1A 07: ONE FAR', 'SID MID1A 07: ONE MID'],
  ),
  stars: procedures('STAR IN1C 07: IN GATE', 'STAR IN2D 25: IN DOOR', 'STAR AWAY1C 07: AWAY GATE'),
  approaches: procedures('APPROACH I07 - GATE: GATE RW07', 'APPROACH I25 - DOOR: DOOR RW25'),
};

/** Beside Madrid, the nearer one only for light aircraft. */
const ALTERNATES = [
  { ...madrid, icao: 'LECU', latitude: 41, longestRunwayM: 900 },
  { ...madrid, icao: 'LETO', latitude: 41.5, longestRunwayM: 3000 },
].map((one) => ({ ...one, type: 'land', surfaceType: 'paved', runwayCount: 2 }) as AirportSummary);

/** Looks a route up: "UL9" leads over MID, and every fix is known. */
function resolveRoute({ routeText, cruiseAltitudeFt, ...ends }: RouteRequest) {
  // DCT is dropped, as a fix without an airway before it is direct anyway.
  const words = routeText.split(' ').filter((word) => word !== '' && word !== 'DCT');
  // Both names for the ends, ADEP and ADES, start with AD, and that makes a point an airport at
  // 100 ft. The others take the cruise altitude of the request, or 0 without one.
  const point = (id: string, via: string): FmsPlanWaypoint => ({
    type: via.startsWith('AD') ? 1 : 11,
    id,
    via,
    altitude: via.startsWith('AD') ? 100 : (cruiseAltitudeFt ?? 0),
    ...testPlace(id),
  });
  // Keeps the coordinates of the request in place of those that testPlace gives for a name, so
  // that distances between the airports are real.
  const airport = (side: 'departure' | 'arrival', via: string) => {
    const { icao, latitude, longitude } = ends[side];
    return { ...point(icao, via), latitude, longitude };
  };
  // A word of letters with one digit at its end is an airway. "OUT UL9 IN" gives OUT by DRCT, MID
  // by UL9 and IN by UL9. A word such as NATC has no digit and becomes a fix, and so does OUT1A,
  // whose last character is a letter.
  const enroute = words.flatMap((word, index) => {
    if (/^[A-Z]+\d$/.test(word)) return word === 'UL9' ? [point('MID', word)] : [];
    const before = words[index - 1] ?? '';
    return [point(word, /^[A-Z]+\d$/.test(before) ? before : 'DRCT')];
  });
  // Words that end like OUT1A, in a digit and a letter, are also marked as procedure names, which
  // is how a SID or STAR in the route text is noticed. With UL9 in the route, the lowest level is
  // 24,500 ft. The cast lets the answer hold just the fields that the planner reads in these
  // tests.
  return {
    plan: {
      version: 1100,
      cycle: '2601',
      departure: { icao: ends.departure.icao, runway: ends.departure.runway ?? null },
      arrival: { icao: ends.arrival.icao, runway: ends.arrival.runway ?? null },
      waypoints: [airport('departure', 'ADEP'), ...enroute, airport('arrival', 'ADES')],
    },
    tokens: words.map((text) => ({
      text,
      kind: 'fix',
      status: 'ok',
      ...(/\d[A-Z]$/.test(text) && { issue: 'procedureName' }),
    })),
    distanceNm: 1000,
    levels: { minFt: words.includes('UL9') ? 24_500 : null, maxFt: null },
    levelSetters: {},
  } as unknown as RouteResolution;
}

/**
 * Wrapped in a mock so that a test can tell whether a route was looked up at all.
 */
const lookUpRoute = vi.fn(async (request: RouteRequest) => resolveRoute(request));
/**
 * Stands in for the route search. It takes the first exit and the first entry that are offered and
 * names their procedures as SID and STAR; empty lists leave these out. The text depends on the
 * track alone, so tests look at the request and the number of calls to see what was searched for.
 */
const autoRoute = vi.fn(
  async ({ exits, entries, track }: AutoRouteRequest): Promise<AutoRouteResult | null> => {
    const [exit, entry] = [exits[0], entries[0]];
    return {
      routeText: track ? `OUT ${track} IN` : 'OUT UL9 IN',
      distanceNm: 1000,
      ...(exit && { sid: { name: exit.procedure, transition: exit.transition } }),
      ...(entry && { star: { name: entry.procedure, transition: entry.transition } }),
    };
  },
);
/**
 * Fails unless a test queues an answer, so plans normally have to manage without ocean tracks.
 */
const oceanicTracks = vi.fn(async (): Promise<NatTrackFeed> => {
  throw new Error('No tracks here');
});
/**
 * The mock keeps the request, from which tests take the content of the file that would have been
 * written.
 */
const exportPlan = vi.fn(async (_plan: ExportPlanRequest) => ({ success: true, path: '/plan' }));

/** In metres, everywhere below the plan. */
let groundM: number;
// The tile has a single height, read when the tile is asked for and not when the mock is set up. A
// test must therefore set groundM before it plans a flight.
vi.mock('./profile/terrainTiles', () => ({
  loadDemTile: async () => ({ width: 1, height: 1, data: Float32Array.of(groundM) }),
}));

/**
 * Only the two fields that these tests need are filled in. Setting the state to null elsewhere
 * means that the simulator is closed.
 */
const fly = (icaoType: string, aircraftCategory: AircraftCategory) =>
  useXPlaneStateStore.setState({ state: { icaoType, aircraftCategory } as XPlaneState });

const markVisit = () => undefined;
/**
 * Mounts the hooks that work the plan out, without any page around them. They use the program's
 * own query client, so that clearing or refetching its queries in a test reaches what the hooks
 * have cached. Stubs that a test replaces should be in place before this call.
 */
const showBuilder = () =>
  renderHook(
    () => {
      usePlanRunner(markVisit);
      useRouteTerrain();
    },
    {
      wrapper: ({ children }) => (
        <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
      ),
    },
  );

const setPlanner = (changes: Partial<AppSettings['planner']>) =>
  useSettingsStore.getState().updatePlannerSettings(changes);

/** Waits until the plan is worked out as it stands. */
const settle = () => act(() => vi.waitFor(() => expect(isPlannerAtRest()).toBe(true), 6000));

/** The program starts again, with what the browser's storage has kept. */
async function restart(isOpen = true) {
  // The order matters. The hooks are unmounted first, so that they don't react to the reset. The
  // storage is read before the reset, which may itself be written there, and put back after it for
  // the store to load. Calls of the search are forgotten last, so that a test counts those since
  // the restart.
  cleanup();
  const kept = localStorage.getItem(STORAGE_KEYS.planBuilder) ?? '';
  usePlanBuilderStore.setState(usePlanBuilderStore.getInitialState(), true);
  localStorage.setItem(STORAGE_KEYS.planBuilder, kept);
  await usePlanBuilderStore.persist.rehydrate();
  autoRoute.mockClear();
  showBuilder();
  if (isOpen) act(() => builder().open());
  await settle();
}

/** Weather reports come when the functions in the list are called. */
function holdReports(): (() => void)[] {
  const reports: (() => void)[] = [];
  // Copies the stub of the moment and replaces the reports alone, so that airport data still comes
  // at once.
  vi.stubGlobal('airportAPI', {
    ...airportAPI,
    fetchVatsimMetar: (icao: string) =>
      new Promise((resolve) => {
        const data = testMetar(icao, '08012KT 9999 FEW040 12/05 Q1013');
        // Each request adds its own resolver. A test runs through the list later to let the
        // reports arrive.
        reports.push(() => resolve({ data, error: null }));
      }),
  });
  // Still empty here, and filled as requests come in. The caller has to keep this very array.
  return reports;
}

/**
 * Opens the builder and enters both airports in one step, as a pilot would before anything is
 * looked up. It waits for a search, so it would time out where none is made. Used twice in a test,
 * it needs the calls cleared in between, or the first wait ends at once.
 */
async function planFlight(departure: RouteEndpoint = berlin, arrival: RouteEndpoint = madrid) {
  act(() => {
    builder().open();
    builder().setDeparture(departure);
    builder().setArrival(arrival);
  });
  await vi.waitFor(() => expect(autoRoute).toHaveBeenCalled(), 5000);
  await settle();
}

// Replaces the bridges to the main process by stubs, which tests may override one by one. The
// stores live as long as the module, so they are put back to their initial state, with true to
// replace the state and not merge into it.
beforeEach(() => {
  vi.stubGlobal('flightPlanAPI', {
    resolveRoute: lookUpRoute,
    // No names are added to stations, so the plan on the map stays as the builder made it.
    enrich: async () => null,
    autoRoute,
    oceanicTracks,
    exportPlan,
  });
  vi.stubGlobal('navAPI', {
    getAirportProcedures: async () => PROCEDURES,
    // Lets the airway lead from MID to IN, in line with what resolveRoute makes of UL9.
    getAirwaySegments: async () => [{ fromFix: 'MID', toFix: 'IN' }],
  });
  vi.stubGlobal('airportAPI', {
    getAirportData: async () => ({ data: APT_DAT }),
    fetchVatsimMetar: async (icao: string) => ({
      data: testMetar(icao, '08012KT 9999 FEW040 12/05 Q1013'),
      error: null,
    }),
  });
  vi.stubGlobal('analyticsAPI', { track: () => undefined });
  vi.stubGlobal('appAPI', { isRemoteClient: false });
  usePlanBuilderStore.setState(usePlanBuilderStore.getInitialState(), true);
  useXPlaneStateStore.setState({ state: null });
  useSettingsStore.setState(useSettingsStore.getInitialState(), true);
  groundM = 0;
});
// Unmounts first, so that no mounted hook sees its queries and stubs vanish. Clearing the mocks
// forgets their calls but keeps the behaviour they were created with.
afterEach(() => {
  cleanup();
  queryClient.clear();
  vi.clearAllMocks();
  vi.unstubAllGlobals();
});

describe('two airports', () => {
  // The wind blows from 080 at 12 knots, so 07 is the runway into it at both ends. The waypoints
  // come from SID, route, STAR and approach, and the fixes where two of them meet, OUT, IN and
  // GATE, appear once.
  it('become a plan into the wind, with one search', async () => {
    showBuilder();
    await planFlight();
    expect(builder()).toMatchObject({
      departure: { runway: '07', runwayEnd: { name: '07' }, sid: { name: 'OUT1A' } },
      arrival: {
        runway: '07',
        star: { name: 'IN1C' },
        approach: { name: 'I07', transition: 'GATE' },
      },
      routeText: 'OUT UL9 IN',
      cruiseAltitudeFt: 40_000,
    });
    expect(autoRoute).toHaveBeenCalledTimes(1);
    expect(
      builder()
        .composed()
        ?.plan.waypoints.map(({ id }) => id)
        .join(' '),
    ).toBe('EDDB ONE OUT MID IN GATE RW07 LEMD');
  });

  // The first flight costs one search. The way back has a typed route and costs none, so the
  // return to the first flight makes two. Each later detour adds one, as the airport is put back
  // before its search starts.
  it('get their route and procedures anew when the pilot comes back to them', async () => {
    showBuilder();
    await planFlight();
    const { departure, arrival, routeText } = builder();
    const expectSame = async (searches: number) => {
      await settle();
      expect(builder()).toMatchObject({ departure, arrival, routeText });
      expect(autoRoute).toHaveBeenCalledTimes(searches);
    };
    act(() => builder().planFlight({ departure: madrid, arrival: berlin, routeText: 'IN OUT' }));
    await settle();
    act(() => builder().planFlight({ departure: berlin, arrival: madrid }));
    await expectSame(2);

    // Before anything of the other airport is known.
    act(() => builder().setArrival({ ...madrid, icao: 'LEBL' }));
    act(() => builder().setArrival(madrid));
    await expectSame(3);
    act(() => builder().setDeparture({ ...berlin, icao: 'EDDH' }));
    act(() => builder().setDeparture(berlin));
    await expectSame(4);
  });

  // The airports are 0.22 degrees of latitude apart, about 13 NM. Matching the whole list of calls
  // checks two things at once: there was one search, and it was offered neither exits nor entries.
  it('close to each other are not led far away by a SID or a STAR', async () => {
    showBuilder();
    await planFlight(berlin, { ...berlin, icao: 'EDAY', latitude: 52.58 });
    expect(autoRoute.mock.calls).toMatchObject([[{ exits: [], entries: [] }]]);
  });

  // A null procedure is one that the pilot took away, while undefined means that nothing is
  // decided. The planner may fill the second but not the first. An emptied route and a runway set
  // to none are left as they are too, so the count stays at one search.
  it('leave to the pilot what the pilot has changed', async () => {
    showBuilder();
    await planFlight();
    act(() => {
      builder().setProcedureChoice('star', null);
      builder().setProcedureChoice('sid', null);
    });
    await settle();
    expect(builder().departure?.sid).toBeNull();
    expect(builder().arrival?.star).toBeNull();

    act(() => builder().setRouteText(''));
    act(() => builder().setRunway('departure', undefined));
    await settle();
    expect(builder().departure?.runway).toBeUndefined();
    expect(autoRoute).toHaveBeenCalledTimes(1);
  });

  // The approach I25 brings runway 25 along, and the STAR follows, since IN2D is the one for 25
  // that ends at DOOR, where the approach begins. The search then leads to IN, the first fix of
  // that STAR. Another departure starts a new search but leaves the arrival alone, because the
  // pilot picked it.
  it('left without a runway get that of the procedure that the pilot picks', async () => {
    showBuilder();
    await planFlight();
    act(() => builder().setRunway('arrival', undefined));
    await settle();
    act(() => builder().setProcedureChoice('approach', { name: 'I25', transition: 'DOOR' }));
    await settle();
    expect(builder().arrival).toMatchObject({ runway: '25', star: { name: 'IN2D' } });
    const toStar = { routeTo: null, entries: [{ id: 'IN' }] };
    expect(autoRoute.mock.lastCall).toMatchObject([toStar]);

    act(() => builder().setDeparture({ ...berlin, icao: 'EDDP' }));
    await settle();
    expect(autoRoute.mock.lastCall).toMatchObject([toStar]);
    expect(builder().arrival).toMatchObject({ runway: '25', approach: { name: 'I25' } });
  });

  // The wind favours 07, and the arrival gets 25 all the same, since the pilot's choice of 25 for
  // the departure decides both.
  it('that are one see the flight land in the direction in which it took off', async () => {
    showBuilder();
    await planFlight({ ...berlin, runway: '25' }, berlin);
    expect(builder().arrival?.runway).toBe('25');
  });

  // A runway belongs to the airport it was chosen for. It outlives a change at the other end, but
  // a new airport at its own end gets one by the wind.
  it('keep what the pilot chose when the other one changes, and nothing else', async () => {
    showBuilder();
    await planFlight();
    act(() => builder().setRunway('arrival', '25'));
    await settle();
    expect(builder().arrival).toMatchObject({ runway: '25', star: { name: 'IN2D' } });

    autoRoute.mockClear();
    act(() => builder().setDeparture({ ...berlin, icao: 'EDDP', runway: '25' }));
    // Checked before the planner has run again. The chosen runway stays at once, while STAR and
    // approach are open until the new route is known.
    expect(builder().arrival).toMatchObject({ runway: '25', star: undefined, approach: undefined });
    await settle();
    expect(autoRoute.mock.calls).toMatchObject([[{ routeTo: null, entries: [{ id: 'IN' }] }]]);

    act(() => builder().setArrival({ ...madrid, icao: 'LEZL' }));
    await settle();
    expect(builder()).toMatchObject({
      departure: { runway: '25', sid: { name: 'OUT2B' } },
      arrival: { runway: '07', star: { name: 'IN1C' } },
    });

    // Having no runway is a choice as well, so the new departure gets 07 and the arrival still has
    // none.
    act(() => builder().setRunway('arrival', undefined));
    act(() => builder().setDeparture(berlin));
    await settle();
    expect(builder().departure?.runway).toBe('07');
    expect(builder().arrival?.runway).toBeUndefined();
  });

  // On runway 07 no SID leads to TWO, so the suggested one is given up without a replacement. The
  // STAR still fits, because the route ends at IN as before. With OUT back as the first fix, OUT1A
  // is chosen again.
  it('get the SID of the route that the pilot types, in place of the one chosen for them', async () => {
    showBuilder();
    await planFlight();
    act(() => builder().setRouteText('TWO UL9 IN'));
    await settle();
    expect(builder().departure?.sid).toBeUndefined();
    expect(builder().arrival?.star).toMatchObject({ name: 'IN1C' });
    act(() => builder().setRouteText('OUT UL9 IN'));
    await settle();
    expect(builder().departure?.sid).toMatchObject({ name: 'OUT1A' });
  });

  it('across the ocean get a level of the tracks, and one without them when there are none', async () => {
    showBuilder();
    await planFlight(berlin, boston);
    expect(builder().cruiseAltitudeFt).toBe(40_000);

    // The failed request for tracks would otherwise stay cached. The calls are cleared too, as
    // planFlight waits for a call that is newer than this.
    queryClient.clear();
    autoRoute.mockClear();
    // Levels are in hundreds of feet, so 360 is the 36,000 ft expected below, in place of the
    // 40,000 of a flight without tracks.
    const tracks = [{ name: 'NATC', levels: [340, 360], points: [] }];
    const message = { eastbound: false, status: 'current', tracks };
    oceanicTracks.mockResolvedValueOnce({ messages: [message] } as unknown as NatTrackFeed);
    act(() => void builder().reset());
    await planFlight(berlin, boston);
    expect(builder().cruiseAltitudeFt).toBe(36_000);
  }, 20_000);
});

// Without a report the planner takes 25 at both ends. The pilot then sets 25 for the arrival, the
// value it already has, and that alone makes it a choice. When the wind comes, only the departure
// turns to 07. The two searches are the one for the first plan and the one after the turn.
test('a weather report that comes late still decides the runways, but not the one that the pilot chose', async () => {
  const reports = holdReports();
  showBuilder();
  await planFlight();
  const runways = () => [builder().departure?.runway, builder().arrival?.runway];
  expect(runways()).toEqual(['25', '25']);
  expect(builder().departure?.sid?.name).toBe('OUT2B');

  act(() => builder().setRunway('arrival', '25'));
  act(() => {
    for (const report of reports) report();
  });
  await vi.waitFor(() => expect(runways()).toEqual(['07', '25']));
  await settle();
  expect(builder().departure?.sid?.name).toBe('OUT1A');
  expect(autoRoute).toHaveBeenCalledTimes(2);
});

test('a weather report that comes during the first search leaves no interim route', async () => {
  const reports = holdReports();
  // The first search releases the reports and doesn't return until the runways have turned. Its
  // answer, MID, was thus asked for under runways that no longer hold, and it must be thrown away.
  autoRoute.mockImplementationOnce(async () => {
    for (const report of reports) report();
    await vi.waitFor(() => expect(builder().arrival?.runway).toBe('07'));
    return { routeText: 'MID', distanceNm: 1000 };
  });
  const routes = new Set<string>();
  // The store calls this on every change, so a route that stood for a moment would be in the set.
  // The subscription returns its own end, which is handed on to run after the test.
  onTestFinished(usePlanBuilderStore.subscribe(({ routeText }) => void routes.add(routeText)));
  showBuilder();
  await planFlight();
  expect([...routes]).toEqual(['', 'OUT UL9 IN']);
  expect(builder().departure?.sid?.name).toBe('OUT1A');
});

// At first the service answers without a report, and the plan settles on 25. The later report
// would favour 07, but a plan that stands isn't turned round by weather alone. Compared are whole
// drafts, so route, level and procedures have to stay too.
test('weather that is first reported once the plan stands changes nothing by itself', async () => {
  let report: string | null = null;
  vi.stubGlobal('airportAPI', {
    ...airportAPI,
    fetchVatsimMetar: async (icao: string) => ({
      data: report && testMetar(icao, report),
      error: null,
    }),
  });
  showBuilder();
  await planFlight();
  const standing = planDraft(builder());
  expect(standing.departure?.runway).toBe('25');

  report = '08012KT 9999 FEW040 12/05 Q1013';
  // The type "all" also refetches reports that no mounted hook is using.
  await act(() => queryClient.refetchQueries({ queryKey: ['vatsim-metar'], type: 'all' }));
  await settle();
  expect(planDraft(builder())).toEqual(standing);
});

// The reports are removed while the plan stands, and the next change has to fetch them again. Both
// runways being 07 proves it, since without wind they would be 25.
test('the wind is asked for again once the reports of an earlier plan are forgotten', async () => {
  const sevilla = { ...madrid, icao: 'LEZL' };
  showBuilder();
  await planFlight();
  act(() => builder().setArrival(sevilla));
  await settle();
  act(() => builder().setDeparture({ ...berlin, icao: 'EDDP' }));
  await settle();
  // Longer than a plan waits for the wind.
  await new Promise((resolve) => setTimeout(resolve, 500));
  queryClient.removeQueries({ queryKey: ['vatsim-metar'] });
  act(() => builder().setDeparture(berlin));
  await settle();
  expect([builder().departure?.runway, builder().arrival?.runway]).toEqual(['07', '07']);
});

// The airports and the route arrive in one step, before airport data or weather. Runways, SID and
// STAR are still filled in around the typed route, and no search replaces it.
test('a route that is typed before the runways are picked does not keep them away', async () => {
  showBuilder();
  act(() => {
    builder().open();
    builder().setDeparture(berlin);
    builder().setArrival(madrid);
    builder().setRouteText('OUT UL9 IN');
  });
  await settle();
  expect(builder()).toMatchObject({
    departure: { runway: '07', sid: { name: 'OUT1A' } },
    arrival: { runway: '07', star: { name: 'IN1C' } },
    routeText: 'OUT UL9 IN',
  });
  expect(autoRoute).not.toHaveBeenCalled();
});

test('a tablet works a plan out once its lost connection is back', async () => {
  const turn = (state: RemoteConnectionState) =>
    setRemoteConnection({ state, hasProgramEnded: false });
  // The connection state isn't among what beforeEach resets, so it has to be restored for the
  // tests that follow.
  onTestFinished(() => turn('connected'));
  // The connection breaks in the middle of the search, which then fails. The planner must see this
  // as lost contact and try again later, and not settle for a plan without a route.
  autoRoute.mockImplementationOnce(async () => {
    turn('reconnecting');
    throw new Error('Connection lost');
  });
  showBuilder();
  act(() => {
    builder().open();
    builder().setDeparture(berlin);
    builder().setArrival(madrid);
  });
  // Waits for the call alone, because the planner doesn't come to rest while the connection is
  // away.
  await vi.waitFor(() => expect(autoRoute).toHaveBeenCalledTimes(1));
  const complete = {
    routeText: 'OUT UL9 IN',
    status: 'ready',
    arrival: { star: { name: 'IN1C' } },
  };
  act(() => turn('connected'));
  await settle();
  expect(builder()).toMatchObject(complete);

  act(() => turn('reconnecting'));
  act(() => builder().setArrival({ ...madrid, icao: 'LEZL' }));
  // Gives a search time to start if it were going to. The count stays at two, the failed one and
  // its repetition, and the planner isn't at rest, as work is still due.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(autoRoute).toHaveBeenCalledTimes(2);
  expect(isPlannerAtRest()).toBe(false);
  act(() => turn('connected'));
  await settle();
  expect(builder()).toMatchObject(complete);
});

// The pasted text names runway 25 and its procedures at both ends, and these stand against the
// wind. They belong to that route: once another departure makes the route void, both ends are
// decided anew, and the wind gives 07.
test('what came with a pasted route leaves with it', async () => {
  showBuilder();
  const flight = readWholeRoute('EDDB/25 OUT2B OUT UL9 IN IN2D LEMD/25', [
    berlin,
    madrid,
  ] as AirportSummary[]);
  act(() => flight && builder().planFlight(flight));
  await settle();
  expect(builder().arrival).toMatchObject({ runway: '25', star: { name: 'IN2D' } });
  expect(autoRoute).not.toHaveBeenCalled();

  act(() => builder().setDeparture({ ...berlin, icao: 'EDDP' }));
  await settle();
  expect(builder()).toMatchObject({
    departure: { runway: '07', sid: { name: 'OUT1A' } },
    arrival: { runway: '07', star: { name: 'IN1C' } },
  });
  expect(autoRoute).toHaveBeenCalledTimes(1);
});

// The route along NATC counts as automatic, so a new level searches again and keeps to the track.
// The turboprop brings a level of 22,000 ft, and the search is made without the track. A typed
// route then ends this: the count stays at two though the level is set once more.
test('a new level or aircraft finds an automatic route anew, and no other', async () => {
  showBuilder();
  await planFlight();
  await act(() => orderTrack('NATC'));
  await settle();
  autoRoute.mockClear();

  act(() => builder().setCruiseAltitude(38_000));
  await settle();
  expect(autoRoute.mock.calls.map(([{ track }]) => track)).toEqual(['NATC']);

  const turboprop = { icao: 'AT76', name: 'ATR', usableFuelLbs: null, cls: 'turboprop' } as const;
  act(() => builder().setPlanAircraft(turboprop));
  await settle();
  expect(builder().cruiseAltitudeFt).toBe(22_000);
  expect(autoRoute.mock.calls.map(([{ track }]) => track)).toEqual(['NATC', null]);

  act(() => builder().setRouteText('OUT IN'));
  act(() => builder().setCruiseAltitude(22_000));
  await settle();
  expect(autoRoute).toHaveBeenCalledTimes(2);
});

// FAR and AWAY aren't on the route, so the route is searched again from the one or to the other.
// MID isn't in the text either, but UL9 leads over it, so MID1A already fits. In the last row the
// route is the pilot's own and stays, though it misses FAR.
test.each([
  { kind: 'sid', name: 'FAR1A', route: 'OUT UL9 IN', found: [{ routeFrom: testPlace('FAR') }] },
  { kind: 'star', name: 'AWAY1C', route: 'OUT UL9 IN', found: [{ routeTo: testPlace('AWAY') }] },
  { kind: 'sid', name: 'MID1A', route: 'OUT UL9 IN', found: [] },
  { kind: 'sid', name: 'FAR1A', route: 'OUT IN', found: [] },
] as const)(
  '$name, chosen by hand, renews an automatic route that misses it: $route',
  async (one) => {
    showBuilder();
    await planFlight();
    // The same text as the automatic route leaves it automatic, which the first two rows rely on.
    // Another text makes it the pilot's.
    act(() => builder().setRouteText(one.route));
    await settle();
    autoRoute.mockClear();
    act(() => builder().setProcedureChoice(one.kind, { name: one.name, transition: null }));
    await settle();
    // Each expected request becomes the argument list of one call, so an empty list means that no
    // search may happen.
    expect(autoRoute.mock.calls).toMatchObject(one.found.map((request) => [request]));
    const { departure, arrival } = builder();
    expect((one.kind === 'sid' ? departure?.sid : arrival?.star)?.name).toBe(one.name);
  },
);

// Whether a route is automatic can't be seen from its text, so it has to be kept with the plan.
// After the first restart, a STAR that misses the route still renews it. After the second, the
// route is a typed one without MID, and the SID that ends there changes nothing.
test('an automatic route is still one after a restart', async () => {
  showBuilder();
  await planFlight();
  act(() => builder().setProcedureChoice('sid', { name: 'FAR1A', transition: null }));
  await settle();

  await restart();
  expect(autoRoute).not.toHaveBeenCalled();
  act(() => builder().setProcedureChoice('star', { name: 'AWAY1C', transition: null }));
  await settle();
  expect(autoRoute.mock.calls).toMatchObject([[{ routeTo: testPlace('AWAY') }]]);

  act(() => builder().setRouteText('OUT IN'));
  await settle();
  await restart();
  act(() => builder().setProcedureChoice('sid', { name: 'MID1A', transition: null }));
  await settle();
  expect(autoRoute).not.toHaveBeenCalled();
});

// Two choices in one step cost one search, the second of the test. Taking the SID away again needs
// no third, and the planner doesn't offer OUT1A in its place.
test('a SID that the pilot takes away again stays away', async () => {
  showBuilder();
  await planFlight();
  act(() => {
    builder().setProcedureChoice('sid', { name: 'FAR1A', transition: null });
    builder().setProcedureChoice('star', { name: 'AWAY1C', transition: null });
  });
  await settle();
  expect(autoRoute).toHaveBeenCalledTimes(2);
  act(() => builder().setProcedureChoice('sid', null));
  await settle();
  expect(autoRoute).toHaveBeenCalledTimes(2);
  expect(builder().departure?.sid).toBeNull();
});

// A procedure that was taken away must survive whatever makes the planner choose again, until its
// runway changes.
test('no search, route or restart brings a procedure that the pilot took away, but another runway does', async () => {
  showBuilder();
  await planFlight();
  // Shows null and undefined alike as undefined, since only the names matter here.
  const chosen = () => {
    const { departure, arrival } = builder();
    return [departure?.sid, arrival?.star, arrival?.approach].map((choice) => choice?.name);
  };
  act(() => {
    builder().setProcedureChoice('sid', null);
    builder().setProcedureChoice('star', null);
  });
  await settle();
  expect(autoRoute).toHaveBeenCalledTimes(1);

  act(() => builder().setCruiseAltitude(38_000));
  await settle();
  // Without a STAR, it leads to where the approach begins.
  expect(autoRoute.mock.lastCall).toMatchObject([{ exits: [], entries: [{ id: 'GATE' }] }]);
  expect(chosen()).toEqual([undefined, undefined, 'I07']);

  // FAR and AWAY are where FAR1A and AWAY1C would join this route, so both would suit it. They
  // stay away because the pilot wanted neither.
  act(() => builder().setRouteText('FAR IN AWAY'));
  await settle();
  expect(chosen()).toEqual([undefined, undefined, 'I07']);

  act(() => builder().setProcedureChoice('approach', null));
  await restart();
  expect(chosen()).toEqual([undefined, undefined, undefined]);

  // The runway is 07 again as before, but the change itself makes the SID open to a new choice.
  // The route now begins at FAR, so FAR1A is chosen, while nothing returns at the arrival.
  act(() => builder().setRunway('departure', undefined));
  act(() => builder().setRunway('departure', '07'));
  await settle();
  expect(chosen()).toEqual(['FAR1A', undefined, undefined]);
});

// Each new aircraft changes the suggested level and costs a search, three with the first. Once the
// simulator is closed, the level of the last aircraft stays. After the pilot has entered 8000, no
// aircraft moves it.
test('a suggested level follows the aircraft of the simulator, and a chosen one stays', async () => {
  showBuilder();
  await planFlight();
  const levelWith = async (change: () => void) => {
    act(change);
    await settle();
    return builder().cruiseAltitudeFt;
  };
  expect(await levelWith(() => fly('A320', 'airliner'))).toBe(36_000);
  expect(await levelWith(() => fly('C172', 'ga'))).toBe(10_000);
  expect(autoRoute).toHaveBeenCalledTimes(3);
  expect(await levelWith(() => useXPlaneStateStore.setState({ state: null }))).toBe(10_000);
  act(() => builder().setCruiseAltitude(8000));
  expect(await levelWith(() => fly('A320', 'airliner'))).toBe(8000);

  // Nor does a typed route take an aircraft to where it can't fly.
  act(() => builder().setRouteText('OUT UL9 IN DCT'));
  await levelWith(() => fly('C172', 'ga'));
  // Setting null gives the level back to the planner. UL9 asks for at least 24,500 ft, but the
  // light aircraft gets its 10,000.
  act(() => builder().setCruiseAltitude(null));
  await settle();
  expect(builder().cruiseAltitudeFt).toBe(10_000);
}, 20_000);

// Ground at 1900 m is about 6,230 ft high, which 9000 ft clears by some 2,770. The level is raised
// without a second search. An altitude that the pilot enters isn't raised, even at 5000 ft, below
// that ground, but it does renew the automatic route.
test('a suggested level clears the ground, without another search', async () => {
  showBuilder();
  groundM = 1900;
  autoRoute.mockResolvedValueOnce({ routeText: 'OUT IN', distanceNm: 30 });
  await planFlight(berlin, { ...berlin, icao: 'EDAY', latitude: 52.58, longitude: 13.92 });
  expect(builder().cruiseAltitudeFt).toBe(9000);
  expect(autoRoute).toHaveBeenCalledTimes(1);

  act(() => builder().setCruiseAltitude(5000));
  await settle();
  expect(builder().cruiseAltitudeFt).toBe(5000);
  expect(autoRoute).toHaveBeenCalledTimes(2);
});

test.each([
  [9927, 12_000],
  [14_219, 16_000],
])(
  'a light aircraft from an airport at %d ft cruises above it, and gets its SID',
  async (elevationFt, cruiseFt) => {
    // 5000 m is about 16,400 ft, higher than both expected levels. They follow from the airport
    // and the aircraft, and don't clear this ground.
    groundM = 5000;
    // Replaces the first 157 in the text, which is the elevation in the airport's header line.
    const data = APT_DAT.replace('157', `${elevationFt}`);
    vi.stubGlobal('airportAPI', { ...airportAPI, getAirportData: async () => ({ data }) });
    // The one leg of the SID carries the very altitude expected as cruise level, so the SID fits
    // just barely. The request below confirms that the search started from it.
    const climb = leg('OUT', { altitude: altitude('+', cruiseFt) });
    const sids = [procedure('SID OUT1A 07', { waypoints: [climb] })];
    vi.stubGlobal('navAPI', {
      ...navAPI,
      getAirportProcedures: async () => ({ ...PROCEDURES, sids }),
    });
    fly('SR22', 'ga');
    showBuilder();
    await planFlight();
    expect(builder()).toMatchObject({
      cruiseAltitudeFt: cruiseFt,
      departure: { sid: { name: 'OUT1A' } },
    });
    expect(autoRoute.mock.calls).toMatchObject([[{ exits: [{ procedure: 'OUT1A' }] }]]);
  },
);

// Below 29,000 ft the suggestion is 28,000, and without a ceiling it is 40,000 again. The limit
// also holds for the light aircraft that is remembered after the simulator has closed: 8000 under
// 9000, otherwise 10,000. The pilot's own 12,000 may exceed it.
test('a suggested level keeps to the ceiling in the settings, also once the simulator is closed', async () => {
  showBuilder();
  await planFlight();
  const levelBelow = async (maxCruiseAltitudeFt: number | null) => {
    act(() => setPlanner({ maxCruiseAltitudeFt }));
    await settle();
    return builder().cruiseAltitudeFt;
  };
  expect(await levelBelow(29_000)).toBe(28_000);
  expect(autoRoute).toHaveBeenCalledTimes(2);
  expect(await levelBelow(null)).toBe(40_000);

  act(() => fly('C172', 'ga'));
  await settle();
  act(() => useXPlaneStateStore.setState({ state: null }));
  expect(await levelBelow(9000)).toBe(8000);
  expect(await levelBelow(null)).toBe(10_000);
  act(() => builder().setCruiseAltitude(12_000));
  expect(await levelBelow(9000)).toBe(12_000);
}, 20_000);

// The two approaches differ in nothing but their names, so the setting alone decides. At the end
// the pilot picks I07, which is the suggestion of that moment, and from then on the setting no
// longer replaces it.
test('a suggested approach is of the kind that the settings name, and a chosen one stays', async () => {
  const approaches = procedures('APPROACH I07 - GATE: GATE RW07', 'APPROACH R07 - GATE: GATE RW07');
  vi.stubGlobal('navAPI', {
    ...navAPI,
    getAirportProcedures: async () => ({ ...PROCEDURES, approaches }),
  });
  showBuilder();
  await planFlight();
  const approachBy = async (approachPreference: 'precision' | 'rnav') => {
    act(() => setPlanner({ approachPreference }));
    await settle();
    return builder().arrival?.approach?.name;
  };
  expect(await approachBy('rnav')).toBe('R07');
  expect(await approachBy('precision')).toBe('I07');
  act(() => builder().setProcedureChoice('approach', { name: 'I07', transition: 'GATE' }));
  expect(await approachBy('rnav')).toBe('I07');
});

// The map and the builder may hold different flights. A change by the planner itself must leave
// the briefing on the map; a change by the pilot shows the builder's plan again, which its file
// name EDDB-EDAY proves.
test('a briefing that the pilot puts on the map stays there, and the plan stays as it was', async () => {
  showBuilder();
  groundM = 1900;
  autoRoute.mockResolvedValueOnce({ routeText: 'OUT IN', distanceNm: 30 });
  await planFlight(berlin, { ...berlin, icao: 'EDAY', latitude: 52.58, longitude: 13.92 });
  const before = planDraft(builder());
  const briefing = testOfp();
  act(() => loadFromSimbrief(briefing));
  await settle();
  expect(planDraft(builder())).toEqual(before);

  // Nor does what the planner changes by itself take it away.
  act(() => fly('C172', 'ga'));
  await settle();
  expect(useFlightPlanStore.getState().simbriefData).toBe(briefing);
  act(() => builder().setCruiseAltitude(11_000));
  await settle();
  expect(useFlightPlanStore.getState().fileName).toBe('EDDB-EDAY');

  // In one step, so the builder closes before the new level is worked out. That work is done after
  // it opens again, and mustn't push out the briefing that was loaded meanwhile.
  act(() => {
    builder().setCruiseAltitude(9000);
    builder().close();
    loadFromSimbrief(briefing);
  });
  act(() => builder().open());
  await settle();
  expect(useFlightPlanStore.getState().simbriefData).toBe(briefing);
  await restart();
  expect(useFlightPlanStore.getState().simbriefData).toBe(briefing);
});

test('a plan of an earlier start is looked up as it stands once its flight is set up', async () => {
  const { setShowLaunchDialog } = useAppStore.getState();
  // This store isn't reset before each test, so an open dialog would reach the next one.
  onTestFinished(() => setShowLaunchDialog(false));
  showBuilder();
  await planFlight();
  const draft = planDraft(builder());
  const plan = builder().composed();
  // With the cache empty, the plan must be looked up again and can't come from an earlier answer.
  queryClient.clear();
  await restart(false);
  // Only the draft outlives a start. The looked-up route doesn't, so there is nothing to compose
  // yet, and a closed builder doesn't ask for it.
  expect(builder().composed()).toBeNull();

  act(() => setShowLaunchDialog(true));
  await settle();
  // Guards the next comparison, which would also hold if both plans were missing.
  expect(plan?.enriched.waypoints.length).toBeGreaterThan(2);
  expect(builder().composed()).toEqual(plan);
  expect(planDraft(builder())).toEqual(draft);
  expect(autoRoute).not.toHaveBeenCalled();

  // Another aircraft is chosen for it there.
  act(() => fly('C172', 'ga'));
  await settle();
  expect(builder().cruiseAltitudeFt).toBeLessThan(20_000);
});

// The simulator's light aircraft would lower a suggested level and prefer the nearer alternate
// LECU. Once the plan has a file, its draft stays equal in every field. The path is set directly,
// as how the file was written doesn't matter here.
test('a saved plan stays as it was, whatever the simulator flies', async () => {
  cacheAirportList(ALTERNATES);
  showBuilder();
  await planFlight();
  act(() => builder().setCruiseAltitude(33_000));
  await settle();
  act(() => usePlanBuilderStore.setState({ savedPath: '/plans/EDDBLOWW.fms' }));
  const saved = planDraft(builder());
  expect(saved.alternate?.icao).toBe('LETO');
  act(() => fly('C172', 'ga'));
  await settle();
  expect(planDraft(builder())).toEqual(saved);
});

test('the map shows the alternate that the planner has changed, also while it is closed', async () => {
  cacheAirportList(ALTERNATES);
  showBuilder();
  await planFlight();
  // Compares the map with the builder after each change, so that an alternate which one of them
  // missed fails at the step where it happened.
  const alternateWith = async (change: () => void) => {
    act(change);
    await settle();
    expect(useFlightPlanStore.getState().fmsData?.alternate?.icao).toBe(builder().alternate?.icao);
    return builder().alternate?.icao;
  };
  expect(await alternateWith(() => fly('C172', 'ga'))).toBe('LECU');
  // Showing a plan through showBuilderPlan turns the bar on. An alternate that the planner changes
  // by itself must reach the map without undoing what the pilot has hidden.
  useFlightPlanStore.getState().setFlightPlanBarShown(false);
  expect(await alternateWith(() => fly('A320', 'airliner'))).toBe('LETO');
  // The pilot has hidden it.
  expect(useFlightPlanStore.getState().showFlightPlanBar).toBe(false);
  act(() => builder().close());
  expect(await alternateWith(() => fly('C172', 'ga'))).toBe('LECU');
});

test.each([
  ['nothing, once the pilot has cleared it', clearFlightPlanWithUndo],
  ['a briefing of another page', () => useFlightPlanStore.setState({ simbriefData: testOfp() })],
])('the map shows %s, also when the planner changes the plan by itself', async (_name, leave) => {
  showBuilder();
  await planFlight();
  act(() => void leave());
  // Taken after the pilot has cleared or replaced the plan. The lower level below shows that the
  // planner did work, so the unchanged map isn't due to idleness.
  const { fmsData, simbriefData } = useFlightPlanStore.getState();
  act(() => fly('C172', 'ga'));
  await settle();
  expect(builder().cruiseAltitudeFt).toBeLessThan(20_000);
  expect(useFlightPlanStore.getState()).toMatchObject({ fmsData, simbriefData });
});

test('a suggested level is one that a short route reaches, without another search', async () => {
  const { profile } = builtinPerformance('A320') ?? {};
  if (!profile) throw new Error('No A320');
  // At 300 knots, 1000 ft of climb take 5 NM at this rate and 1000 ft of descent about 5.6. Up to
  // 26,000 ft and down again thus needs some 275 NM, while 36,000 would need 380.
  const climb = { speedKt: 300, verticalSpeedFpm: 1000, fuelFlowLbsPerHour: 5000 };
  const descent = { ...climb, verticalSpeedFpm: 900 };
  useAircraftPerformanceStore.getState().saveProfile({ ...profile, climb, descent });
  fly('A320', 'airliner');
  showBuilder();
  await planFlight(berlin, { ...berlin, icao: 'EDDM', latitude: 48.35, longitude: 11.79 });
  expect(builder().cruiseAltitudeFt).toBe(26_000);
  expect(autoRoute).toHaveBeenCalledTimes(1);

  // The pilot may ask for a level that the route is too short for, and it isn't lowered.
  act(() => builder().setCruiseAltitude(38_000));
  await settle();
  expect(builder().cruiseAltitudeFt).toBe(38_000);

  // So does one that comes with a plan, also when it is what had been suggested.
  const { departure, arrival, routeText } = builder();
  if (!departure || !arrival) throw new Error('No flight');
  act(() => builder().planFlight({ departure, arrival, routeText, cruiseAltitudeFt: 36_000 }));
  await settle();
  expect(builder().cruiseAltitudeFt).toBe(36_000);
});

// A draft from another device holds no looked-up route. Following one that differs only in the
// alternate must not lose the route and procedures already composed here.
test("a tablet's change leaves a plan that is looked up and has its procedures", async () => {
  showBuilder();
  await planFlight();
  const fixes = () =>
    builder()
      .composed()
      ?.plan.waypoints.map(({ id }) => id);
  const before = fixes();
  act(() => builder().followDraft({ ...planDraft(builder()), alternate: boston }));
  await settle();
  expect(fixes()).toEqual(before);
});

// While the builder follows a draft, its gaps are not filled, so that two pages don't decide for
// the same plan. The pilot's first action here ends that, and the planner supplies the route and
// level that were missing.
test('a plan that another page works out is only shown, until the pilot does something here', async () => {
  showBuilder();
  await planFlight();
  const whole = planDraft(builder());
  autoRoute.mockClear();
  const half = { ...whole, routeText: '', cruiseAltitudeFt: null, decidedFor: {} };
  act(() => builder().followDraft(half));
  await settle();
  expect(planDraft(builder())).toEqual(half);

  act(() => builder().setProcedureChoice('star', null));
  await settle();
  expect(autoRoute).toHaveBeenCalledTimes(1);
  expect(builder()).toMatchObject({ routeText: 'OUT UL9 IN', cruiseAltitudeFt: 40_000 });
});

test('the main window goes on with a plan that the page of its pilot has left half done', async () => {
  // Faked before the hooks are mounted, so that the waiting time they start can be moved on by
  // hand.
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  showBuilder();
  act(() => builder().open());
  const half = { ...planDraft(builder()), departure: berlin, arrival: madrid };
  act(() => builder().followDraft(half));
  // After 9 seconds the main window still waits for the other page, and by 12 it has taken over.
  await act(() => vi.advanceTimersByTimeAsync(9000));
  expect(planDraft(builder())).toEqual(half);
  await act(() => vi.advanceTimersByTimeAsync(3000));
  expect(builder()).toMatchObject({ routeText: 'OUT UL9 IN', cruiseAltitudeFt: 40_000 });

  // This draft lacks nothing, so there is no reason to take over, however long the other page is
  // silent.
  act(() => builder().followDraft({ ...planDraft(builder()), alternate: boston }));
  await act(() => vi.advanceTimersByTimeAsync(20_000));
  expect(builder().isFollowing).toBe(true);
});

test('the main window leaves alone a plan whose pilot wants no route by itself', async () => {
  setPlanner({ autoRouteNewPlan: false });
  showBuilder();
  act(() => builder().planFlight({ departure: berlin, arrival: madrid }));
  await settle();
  const whole = planDraft(builder());
  expect(whole).toMatchObject({ routeText: '', cruiseAltitudeFt: 40_000 });

  // The setting is on again before the draft is followed. Only the draft itself can now tell that
  // its empty route is intended: it has a level, unlike one that was left half done. The 20
  // seconds are well beyond the wait after which a half-done plan is taken over.
  setPlanner({ autoRouteNewPlan: true });
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  act(() => builder().followDraft(whole));
  await act(() => vi.advanceTimersByTimeAsync(20_000));
  expect(builder().isFollowing).toBe(true);
  expect(autoRoute).not.toHaveBeenCalled();
});

// OUT2B serves runway 25 and the plan has 07. The name in the text wins over the runway that the
// planner had chosen, and the SID is also among the procedures that go into the plan.
test('a SID in the route text brings its runway along', async () => {
  showBuilder();
  await planFlight();
  act(() => builder().setRouteText('OUT2B OUT UL9 IN'));
  await vi.waitFor(() => expect(builder().routeNotes).toHaveLength(1), 5000);
  await settle();
  expect(builder()).toMatchObject({
    departure: { runway: '25', runwayEnd: { name: '25' }, sid: { name: 'OUT2B' } },
    procedures: { sid: { name: 'OUT2B' } },
  });
});

test('the text that the planner copies is the same flight again', async () => {
  showBuilder();
  const text = 'EDDB/25 OUT2B OUT UL9 IN IN2D LEMD/25';
  const flight = readWholeRoute(text, [berlin, madrid] as AirportSummary[]);
  act(() => flight && builder().planFlight(flight));
  // Two notes, one for the SID and one for the STAR, tell that both have left the route text.
  // Until then the ends have no procedures to put back into it.
  await vi.waitFor(() => expect(builder().routeNotes).toHaveLength(2), 5000);
  await settle();
  const { departure, arrival, routeText } = builder();
  expect(
    routeStringWithEndpoints(
      routeText,
      departure && { ...departure, procedure: departure.sid?.name },
      arrival && { ...arrival, procedure: arrival.star?.name },
    ),
  ).toBe(text);
  // Without airports at its ends, a text is a route only and no whole flight.
  expect(readWholeRoute('OUT UL9 IN', [])).toBeNull();
});

// A note lasts as long as what it reports. Taking the STAR away removes its note and leaves that
// of the SID, and a newly found route removes the rest.
test('SID and STAR in the route text move to where they are chosen', async () => {
  showBuilder();
  act(() => {
    builder().open();
    builder().setDeparture({ ...berlin, runway: '25' });
    builder().setArrival({ ...madrid, runway: '25' });
    builder().setRouteText('OUT2B OUT UL9 IN IN2D');
  });
  await vi.waitFor(() => expect(builder().routeNotes).toHaveLength(2), 5000);
  expect(builder()).toMatchObject({
    routeText: 'OUT UL9 IN',
    departure: { sid: { name: 'OUT2B' } },
    arrival: { star: { name: 'IN2D' } },
    routeNotes: [
      { kind: 'sid', text: 'OUT2B' },
      { kind: 'star', text: 'IN2D' },
    ],
  });

  act(() => builder().setProcedureChoice('star', null));
  expect(builder().routeNotes).toEqual([{ kind: 'sid', text: 'OUT2B' }]);
  await act(() => findRoute());
  expect(builder().routeNotes).toEqual([]);
});

describe('a plan file', () => {
  const airports = [berlin, madrid] as AirportSummary[];
  // A row of the file for a fix. The text holds its name and the way it is reached, and the level
  // is 33,000 ft.
  const row = (text: string) => `11 ${text} 33000 50 10`;
  // Gathers what a file has to preserve. The waypoints are undefined while the route isn't looked
  // up.
  const summary = () => {
    const { departure, arrival, routeText, cruiseAltitudeFt, composed } = builder();
    return {
      departure,
      arrival,
      routeText,
      cruiseAltitudeFt,
      waypoints: composed()?.plan.waypoints,
    };
  };

  it('gives back the plan that was written', async () => {
    showBuilder();
    await planFlight();
    act(() => {
      builder().setProcedureChoice('approach', null);
      builder().setCruiseAltitude(38_000);
    });
    await settle();
    const written = summary();
    await builder().exportPlan();
    const content = exportPlan.mock.lastCall?.[0].content ?? '';
    // OUT and IN belong to the SID and the STAR, so the file names the procedures and doesn't list
    // these fixes as well.
    expect(content).not.toMatch(/ (OUT|IN) /);

    // Reset first, so that what is read comes from the file and not from the plan that was open.
    act(() => void builder().reset());
    act(() => void importFmsText(content, airports));
    await settle();
    // What the planner had chosen belongs to the route from now on, and so does the lack of one.
    expect(summary()).toEqual({
      ...written,
      departure: { ...written.departure, suggested: undefined, withRoute: ['runway', 'sid'] },
      arrival: {
        ...written.arrival,
        suggested: undefined,
        withRoute: ['runway', 'star', 'approach'],
      },
    });
    expect(builder().routeNotes).toEqual([]);
  }, 20_000);

  // A file holds fixes and procedure names but not the text of the route, which must be worked out
  // from them. These are the cases where route and procedures share a fix or leave a gap, so a fix
  // could easily be lost or doubled.
  it.each([
    ['that is direct', 'DCT', 'IN1C'],
    ['that ends with its SID', 'OUT', 'IN1C'],
    ['that ends before the approach', 'OUT UL9 IN', null],
    ['that ends where the approach begins, as no STAR does', 'OUT UL9 IN GATE', null],
  ])('gives back the route %s', async (_, routeText, star) => {
    // In the last case the airport has no STAR, so IN and GATE can't be taken for part of one.
    const stars = routeText.endsWith('GATE') ? [] : PROCEDURES.stars;
    const getAirportProcedures = async () => ({ ...PROCEDURES, stars });
    vi.stubGlobal('navAPI', { ...navAPI, getAirportProcedures });
    showBuilder();
    await planFlight();
    act(() => {
      builder().setRouteText(routeText);
      builder().setProcedureChoice('sid', { name: 'OUT1A', transition: null });
      builder().setProcedureChoice('star', star === null ? null : { name: star, transition: null });
      builder().setProcedureChoice('approach', { name: 'I07', transition: 'GATE' });
    });
    await settle();
    const { waypoints } = summary();
    await builder().exportPlan();
    act(() => void importFmsText(exportPlan.mock.lastCall?.[0].content ?? '', airports));
    await settle();
    expect(builder()).toMatchObject({ routeText, arrival: { approach: { name: 'I07' } } });
    expect(summary().waypoints).toEqual(waypoints);
  });

  it('of another program may list every fix, and name what we lack', async () => {
    showBuilder();
    // Runways are written as 7 and RW25, and the fixes of SID and STAR are listed with the
    // procedure as their way. Reading turns the runways into 07 and 25 and leaves OUT UL9 IN as
    // the route. R25Z isn't among the airport's approaches, so a note names it, and no other
    // approach is put in its place.
    const content = [
      ...['I', '1100 version', 'ADEP EDDB', 'DEPRWY 7', 'SID OUT1A', 'ADES LEMD', 'DESRWY RW25'],
      ...['STAR IN2D', 'APP R25Z', 'NUMENR 7', '1 EDDB ADEP 0 52.36 13.5'],
      ...['ONE OUT1A', 'OUT OUT1A', 'MID UL9', 'IN UL9', 'DOOR IN2D'].map(row),
      '1 LEMD ADES 0 40.49 -3.57',
    ].join('\r\n');
    act(() => void importFmsText(content, airports));
    // The procedures of the file wait here until those of the airports are known. Null means that
    // they have been dealt with.
    await vi.waitFor(() => expect(builder().filedProcedures).toBeNull(), 5000);
    await settle();
    expect(builder()).toMatchObject({
      departure: { runway: '07', sid: { name: 'OUT1A' } },
      arrival: { runway: '25', star: { name: 'IN2D' } },
      routeText: 'OUT UL9 IN',
      cruiseAltitudeFt: 33_000,
      routeNotes: [{ kind: 'approachMissing', text: 'R25Z' }],
    });
    expect(builder().arrival?.approach).toBeNull();
  });

  it('that is loaded again is looked up again, as its plan may be off the map', async () => {
    showBuilder();
    const lines = ['I', '1100 version', 'ADEP EDDB', 'ADES LEMD', 'NUMENR 2'];
    const ends = ['1 EDDB ADEP 0 52.36 13.5', '1 LEMD ADES 0 40.49 -3.57'];
    const load = async () => {
      // Cleared at the start of each load, so that the check at the end concerns the second one
      // alone.
      lookUpRoute.mockClear();
      act(() => void importFmsText([...lines, ...ends].join('\r\n'), airports));
      await settle();
    };
    await load();
    await load();
    expect(lookUpRoute).toHaveBeenCalled();
    expect(autoRoute).not.toHaveBeenCalled();
  });

  // A file that names no SID or STAR means none, as if the pilot had taken them away. That must
  // survive a restart, a draft restored into an empty builder, and a return from the list of
  // previous plans.
  it('without procedures gets none, also when it comes back, until the runway changes', async () => {
    showBuilder();
    const content = [
      ...['I', '1100 version', 'ADEP EDDB', 'DEPRWY RW07', 'ADES LEMD', 'DESRWY RW07'],
      ...['NUMENR 4', '1 EDDB ADEP 0 52.36 13.5', ...['OUT DRCT', 'IN DRCT'].map(row)],
      '1 LEMD ADES 0 40.49 -3.57',
    ].join('\r\n');
    act(() => void importFmsText(content, airports));
    await vi.waitFor(() => expect(builder().filedProcedures).toBeNull(), 5000);
    await settle();
    const expectNone = () => {
      expect(builder().departure).toMatchObject({ icao: 'EDDB', runway: '07' });
      expect(builder().departure?.sid).toBeNull();
      expect(builder().arrival?.star).toBeNull();
    };
    await restart();
    expectNone();
    const draft = planDraft(builder());
    // A tablet knows nothing else of the plan.
    const untouched = { ...usePlanBuilderStore.getInitialState(), isOpen: true };
    act(() => usePlanBuilderStore.setState(untouched, true));
    act(() => builder().restoreDraft(draft));
    await settle();
    expectNone();
    act(() => builder().planFlight({ departure: madrid, arrival: berlin }));
    await settle();
    // If no previous plan had been kept, 0 would match none, and the checks after it would fail.
    act(() => builder().restorePreviousPlan(builder().previousPlans[0]?.savedAt ?? 0));
    await settle();
    expectNone();

    // A new runway opens the arrival to suggestions again. The route now ends at DOOR, where
    // approach I25 begins.
    act(() => builder().setRunway('arrival', '25'));
    act(() => builder().setRouteText('OUT DOOR'));
    await settle();
    expect(builder().arrival?.approach?.name).toBe('I25');
  });
});

test('whatever the pilot does, in whatever order, the plan comes to rest and fits together', async () => {
  const toMunich = { ...berlin, icao: 'EDDM', latitude: 48.35, longitude: 11.79 };
  const airports = [berlin, madrid, boston, toMunich];
  const atr = { icao: 'AT76', name: 'ATR', usableFuelLbs: null, cls: 'turboprop' } as const;
  const choice = (name: string) => ({ name, transition: null });
  // Each entry is one thing that a pilot or the simulator can do, kept as a function so that it
  // reads the store when it runs. The position in the list matters, because the loop picks by
  // number; a new entry changes the sequence.
  const actions = [
    ...airports.flatMap((end) => [
      () => builder().setDeparture(end),
      () => builder().setArrival(end),
    ]),
    ...['07', '25', undefined].flatMap((runway) => [
      () => builder().setRunway('departure', runway),
      () => builder().setRunway('arrival', runway),
    ]),
    ...[null, choice('FAR1A')].map((sid) => () => builder().setProcedureChoice('sid', sid)),
    ...[null, choice('AWAY1C')].map((star) => () => builder().setProcedureChoice('star', star)),
    ...['', 'OUT UL9 IN', 'OUT2B OUT IN'].map((text) => () => builder().setRouteText(text)),
    ...[5000, 38_000, null].map((ft) => () => builder().setCruiseAltitude(ft)),
    ...[null, atr].map((one) => () => builder().setPlanAircraft(one)),
    () => fly('C172', 'ga'),
    () => useXPlaneStateStore.setState({ state: null }),
    () => builder().swapEndpoints(),
    () => builder().restoreDraft(builder().reset()),
    () => builder().restorePreviousPlan(builder().previousPlans[0]?.savedAt ?? 0),
    () => void orderTrack('NATC'),
  ];
  showBuilder();
  await planFlight();
  // The same steps each time, far apart in the list.
  for (let step = 1; step <= 60; step += 1) {
    // With 32 actions, step 5 takes places 35 % 32 = 3 and 25: Madrid becomes the arrival, and the
    // turboprop is chosen. Both run in one step, before the planner can react to either.
    const done = [step * 7, step * step].map((place) => actions[place % actions.length]);
    act(() => {
      for (const action of done) action?.();
    });
    // After every third step the next actions come without a pause, so that they also meet a
    // planner that is still at work.
    if (step % 3 === 0) continue;
    await settle();
    const { departure, arrival, result, procedures, status, cruiseAltitudeFt } = builder();
    const looked = result?.plan;
    // The step is part of the comparison so that a failure names it. The looked-up plan must be
    // for the airports and runways now chosen, and not for those of an earlier step.
    expect({ step, status, from: looked?.departure, to: looked?.arrival }).toEqual({
      step,
      status: 'ready',
      from: { icao: departure?.icao, runway: departure?.runway ?? null },
      to: { icao: arrival?.icao, runway: arrival?.runway ?? null },
    });
    expect(cruiseAltitudeFt).toBeGreaterThan(1000);
    // A SID within the plan has to be the chosen one. Without one there, both sides are undefined,
    // so a chosen SID that the plan doesn't contain passes.
    expect(procedures.sid?.name).toBe(procedures.sid && departure?.sid?.name);
    expect(procedures.star?.name).toBe(procedures.star && arrival?.star?.name);
  }
}, 60_000);

test('a plan that is left during its search has its route found when it is taken up again', async () => {
  // The first search never ends. Taking up the draft must start a second, which gives the usual
  // answer, and not wait for the first.
  autoRoute.mockReturnValueOnce(new Promise(() => undefined));
  showBuilder();
  act(() => {
    builder().open();
    builder().setDeparture(berlin);
    builder().setArrival(madrid);
  });
  await vi.waitFor(() => expect(autoRoute).toHaveBeenCalled(), 5000);
  act(() => builder().restoreDraft(builder().reset()));
  await settle();
  expect(builder().routeText).toBe('OUT UL9 IN');
});

// A new arrival reopens the route but not the refusal of the SID, which stays null. The departure
// still needs its runway, though no SID depends on it.
test('a flight without a SID has a runway also when it goes elsewhere', async () => {
  showBuilder();
  await planFlight();
  act(() => builder().setProcedureChoice('sid', null));
  act(() => builder().setArrival({ ...madrid, icao: 'LEBL' }));
  await settle();
  expect(builder().departure).toMatchObject({ runway: '07', sid: null });
});

test('a page whose pilot orders a route decides the rest of the plan too', async () => {
  showBuilder();
  await planFlight();
  // Following its own draft turns the builder into a page that only shows the plan. Ordering a
  // route is an action of the pilot and ends that, so the rest is decided here as well.
  act(() => builder().followDraft(planDraft(builder())));
  await settle();
  await act(() => findRoute());
  await settle();
  expect(builder().isFollowing).toBe(false);
  expect(builder().arrival?.approach?.name).toBe('I07');
});

// An aircraft that the pilot picks for the plan does change a saved one, unlike the one that the
// simulator happens to fly. The path is dropped, as the file no longer holds this plan.
test('a saved plan is worked out anew for another aircraft', async () => {
  showBuilder();
  await planFlight();
  await act(() => builder().exportPlan());
  expect(builder().savedPath).toBe('/plan');
  autoRoute.mockClear();
  const turboprop = { icao: 'AT76', name: 'ATR', usableFuelLbs: null, cls: 'turboprop' } as const;
  act(() => builder().setPlanAircraft(turboprop));
  await settle();
  expect(builder().savedPath).toBe(null);
  expect(autoRoute).toHaveBeenCalledTimes(1);
});

test('another aircraft gets the runways that suit it, but for one that the pilot chose', async () => {
  // About 1.7 km by its coordinates, and the other about 2.6 km. The wind from 080 favours 07,
  // which the light aircraft takes. The airliner gets the longer 15, though it is less into the
  // wind.
  const short = runway('07 52.36 13.48', '25 52.36 13.505');
  const long = runway('15 52.37 13.48', '33 52.35 13.5');
  vi.stubGlobal('airportAPI', {
    ...airportAPI,
    getAirportData: async () => ({ data: ['1 157 0 0 XXXX Anywhere', short, long].join('\n') }),
  });
  const runways = () => [builder().departure?.runway, builder().arrival?.runway];
  fly('C172', 'ga');
  showBuilder();
  await planFlight();
  expect(runways()).toEqual(['07', '07']);
  // The arrival is the pilot's from here on, so it stays 25 through each change below, while the
  // departure follows the aircraft. With the simulator closed, the last aircraft still counts.
  act(() => builder().setRunway('arrival', '25'));
  const runwaysWith = async (change: () => void) => {
    act(change);
    await settle();
    return runways();
  };
  expect(await runwaysWith(() => fly('B77W', 'airliner'))).toEqual(['15', '25']);
  expect(await runwaysWith(() => fly('C172', 'ga'))).toEqual(['07', '25']);
  expect(await runwaysWith(() => useXPlaneStateStore.setState({ state: null }))).toEqual([
    '07',
    '25',
  ]);
});

test('a SID that another aircraft does not climb to gives way, also on a typed route', async () => {
  const [first] = PROCEDURES.sids;
  if (!first) throw new Error('No SID');
  // Gives OUT1A, now the one SID of the airport, a leg at 25,000 ft, which the airliner reaches
  // and the light aircraft doesn't.
  const high = leg('OUT', { altitude: altitude('+', 25_000) });
  vi.stubGlobal('navAPI', {
    ...navAPI,
    getAirportProcedures: async () => ({ ...PROCEDURES, sids: [{ ...first, waypoints: [high] }] }),
  });
  fly('A320', 'airliner');
  showBuilder();
  await planFlight();
  act(() => builder().setRouteText('OUT IN'));
  await settle();
  const sidWith = async (change: () => void) => {
    act(change);
    await settle();
    return builder().departure?.sid?.name;
  };
  expect(builder().departure?.sid?.name).toBe('OUT1A');
  // A level chosen by the pilot stays through the changes of aircraft, so the aircraft alone
  // decides whether the SID is given.
  act(() => builder().setCruiseAltitude(9000));
  expect(await sidWith(() => fly('C172', 'ga'))).toBeUndefined();
  // Closing the simulator doesn't bring the SID back, as the light aircraft is still the one that
  // counts. It takes the airliner to do that, and the typed route is no hindrance.
  expect(await sidWith(() => useXPlaneStateStore.setState({ state: null }))).toBeUndefined();
  expect(await sidWith(() => fly('A320', 'airliner'))).toBe('OUT1A');
});
