/*
 * Checks how launches behave around a start: what the caller is answered, what is logged, which
 * breadcrumbs are left, and what is counted or sent as a crash. setUp builds them on spies and
 * small fakes and uses the real reporting, so a failure is followed from X-Plane's answer to the
 * report. Each setUp has its own memory of reports already sent, so tests of repeated failures
 * make both tries on the same one.
 */
import type { AirportScenerySource } from '@common/airports/airport';
import type { LaunchResult, UnreachableXPlane } from '@common/sim/launcher';
import type { FlightStartResult } from '@common/sim/simActions';
import type { CrashDetails } from '@core/logging/crashReporter';
import { createTestLogger } from '@core/logging/testLogger';
import { expect, test, vi } from 'vitest';
import { createLaunches } from './launches';

/**
 * The ramp's name is part of what tells one failure from another; a test below changes only that.
 */
const ramp_start = { airport_id: 'EKZH', ramp: 'Gate A1' };
const flight = { aircraft: { path: 'Aircraft/Studio/Tern 180/Tern_180.acf' }, ramp_start };
const rejection: FlightStartResult = {
  success: false,
  reason: 'xplane_rejected',
  code: 'missing_ramp',
  error: 'No such ramp',
  httpStatus: 400,
};

interface Surroundings {
  folder?: string | null;
  launch?: () => Promise<LaunchResult>;
  startFlight?: () => Promise<FlightStartResult>;
  airport?: AirportScenerySource;
  winner?: string | null;
}

/**
 * By default all goes well, and the program and X-Plane take the airport from the same pack. A
 * test names only what differs.
 */
function setUp({
  folder = '/X-Plane 12',
  launch = async () => ({ success: true, method: 'direct' }),
  startFlight = async () => ({ success: true }),
  airport = { source: 'custom', pack: 'Havnstad' },
  winner = 'Havnstad',
}: Surroundings = {}) {
  const logger = createTestLogger();
  const launchSpy = vi.fn(launch);
  // Tags and breadcrumbs share one list, so their order is checked too.
  const trail: string[] = [];
  const crashes: [error: string, details?: CrashDetails][] = [];
  const track = vi.fn();
  const launches = createLaunches({
    getLauncher: () => ({ scanAircraft: vi.fn(), getAircraft: vi.fn(), launch: launchSpy }),
    dataManager: {
      getXPlanePath: () => folder,
      getXPlaneVersion: () => null,
      // Only EKZH has a known source, so an answer of 'custom' also proves that the airport was
      // read from the right start of the flight.
      getAirportScenerySource: (icao) =>
        icao === 'EKZH' ? airport : { source: 'unknown', pack: null },
    },
    xplaneService: { startFlight },
    // Fills in the packs that a context lacks at first; the count of 2 is what returns in the log
    // and in airport_packs.
    addSceneryPackContext: async (context) => ({ ...context, xplanePacks: { winner, count: 2 } }),
    analytics: { track },
    crashReporter: {
      setTag: (name, value) => trail.push(`${name}=${value}`),
      addBreadcrumb: ({ message, level }) => trail.push(`${level}: ${message}`),
      // Kept as text, so that the error's name and message can be compared together.
      captureException: (error, details) => crashes.push([String(error), details]),
    },
    logger,
    appVersion: '1.0.0',
    platform: 'linux',
  });
  /** Without the names that each try is given. */
  const log = () => logger.lines.map((line) => line.replace(/ attempt [0-9a-f]{8}/, ' attempt #'));
  return { ...launches, launch: launchSpy, log, trail, crashes, track };
}

test('a flight that X-Plane rejects is told, counted and reported once', async () => {
  const { changeFlight, log, trail, crashes, track } = setUp({
    startFlight: async () => rejection,
  });
  expect(await changeFlight(flight)).toEqual({ ...rejection, airportSource: 'custom' });
  // The crash report may come after the answer, so the test waits for it.
  await vi.waitFor(() => expect(crashes).toHaveLength(1));
  // The aircraft is tagged before the first breadcrumb, by its file name without folders or .acf.
  expect(trail).toEqual([
    'aircraft=Tern_180',
    'info: Change flight to Tern_180',
    'warning: Change flight failed: xplane_rejected (missing_ramp)',
  ]);
  expect(log()).toEqual([
    '[info] [Launcher] [User] Launch attempt #: Tern_180 (change flight)',
    `[info] [Launcher] Flight JSON: ${JSON.stringify(flight)}`,
    '[warn] [Launcher] Launch attempt # failed (change_flight, xplane_rejected): No such ramp ' +
      '[airport EKZH: custom, pack "Havnstad", X-Plane uses "Havnstad" of 2 packs]',
  ]);
  expect(track).toHaveBeenCalledWith('flight_rejected', {
    error_code: 'missing_ramp',
    airport: 'EKZH',
    start_type: 'ramp',
    airport_source: 'custom',
    airport_packs: 2,
    pack_match: 'same',
  });
  // The fingerprint holds the problem and neither airport nor gate.
  expect(crashes[0]).toEqual([
    'LaunchFailure: X-Plane rejected the flight: missing_ramp',
    expect.objectContaining({ fingerprint: ['xplane-flight-rejected', 'missing_ramp'] }),
  ]);

  // The same flight again is counted but not sent; with Gate A2 it has a new key and is sent. That
  // makes three counts and two reports.
  await changeFlight(flight);
  await changeFlight({ ...flight, ramp_start: { ...ramp_start, ramp: 'Gate A2' } });
  await vi.waitFor(() => expect(track).toHaveBeenCalledTimes(3));
  expect(crashes).toHaveLength(2);
});

test('a report names the ramp of a flight with two starts, and not the pilot', async () => {
  const { changeFlight, track, crashes } = setUp({
    startFlight: async () => ({ ...rejection, error: 'No C:\\Users\\ann\\X-Plane 12' }),
  });
  // If the runway were chosen, the airport would be EDDB and the start type 'runway'.
  await changeFlight({ ...flight, runway_start: { airport_id: 'EDDB', runway: '07L' } });
  await vi.waitFor(() => expect(crashes).toHaveLength(1));
  expect(track.mock.calls[0]?.[1]).toMatchObject({ airport: 'EKZH', start_type: 'ramp' });
  // The name of the user's folder is replaced, and the rest of the path stays readable.
  expect(crashes[0]?.[1]?.contexts?.launch_failure?.error_message).toBe(
    'No C:\\Users\\<user>\\X-Plane 12',
  );
});

// In turn: a custom airport where X-Plane uses its own, its own on both sides, a default airport
// where X-Plane takes "Havnstad", and a source that is not known. The last is 'unknown' even
// though the packs were found.
test.each([
  [{ winner: null }, 'different'],
  [{ winner: null, airport: { source: 'default', pack: 'Global Airports' } }, 'same'],
  [{ airport: { source: 'default', pack: 'Global Airports' } }, 'different'],
  [{ airport: { source: 'unknown', pack: null } }, 'unknown'],
] as const)('with %j, the scenery of both is %s', async (surroundings, match) => {
  const { changeFlight, track } = setUp({ ...surroundings, startFlight: async () => rejection });
  await changeFlight(flight);
  await vi.waitFor(() =>
    expect(track).toHaveBeenCalledWith(
      'flight_rejected',
      expect.objectContaining({ pack_match: match }),
    ),
  );
});

test('a flight change that succeeds after a drop, or breaks, is answered all the same', async () => {
  // A success can still carry a dropped connection; it is passed on in the answer and logged as a
  // warning.
  const dropped = { success: true, connectionDropped: 'ECONNRESET' } as const;
  const back = setUp({ startFlight: async () => dropped });
  expect(await back.changeFlight(flight)).toEqual({ ...dropped, airportSource: 'custom' });
  expect(back.log()).toContain(
    '[warn] [Launcher] Launch attempt #: connection dropped, X-Plane came back (ECONNRESET)',
  );

  const broken = setUp({ startFlight: () => Promise.reject(new TypeError('no service')) });
  // A flight that is mere text has no airport, so its source is 'unknown', and nothing breaks on
  // the way to the report.
  expect(await broken.changeFlight('anything')).toEqual({
    success: false,
    reason: 'exception',
    error: 'no service',
    airportSource: 'unknown',
  });
  // The thrown error is captured itself and not wrapped in a LaunchFailure, so it bears no
  // fingerprint.
  expect(broken.crashes).toEqual([
    ['TypeError: no service', expect.not.objectContaining({ fingerprint: expect.anything() })],
  ]);
});

test('a cold start passes on what the pilot set', async () => {
  const { coldStart, launch, log, trail } = setUp();
  expect(await coldStart(flight, ['--no_sprites'], [{ name: 'LANG', value: 'C' }])).toEqual({
    success: true,
    method: 'direct',
    airportSource: 'custom',
  });
  // The list of variables has become a record by name. The last argument is the signal, which this
  // call does not give.
  expect(launch).toHaveBeenCalledWith(flight, ['--no_sprites'], { LANG: 'C' }, undefined);
  expect(trail).toEqual([
    'aircraft=Tern_180',
    'info: Launch Tern_180 at EKZH',
    'info: Launch succeeded',
  ]);
  // A cold start is logged with the aircraft's whole path and its airport, while a flight change
  // gives the file name only.
  expect(log()).toEqual([
    `[info] [Launcher] [User] Launch attempt #: ${flight.aircraft.path} at EKZH (cold start)`,
    '[info] [Launcher] [User] Launch attempt # successful',
  ]);
});

test('a cold start that fails is reported only where the program may be to blame', async () => {
  // Builds a launcher that answers with a refusal and does not throw; the case where it throws
  // comes last in this test.
  const failure = (refusal: { code: 'INVALID_CONFIG' } | UnreachableXPlane) => async () =>
    ({ success: false, error: 'No', ...refusal }) as const;

  // Without a folder no launch is tried, so no tag or breadcrumb is left and the log has only the
  // warning. The airport's source is still in the answer.
  const homeless = setUp({ folder: null });
  expect(await homeless.coldStart(flight, [], [])).toEqual({
    success: false,
    code: 'PATH_NOT_CONFIGURED',
    error: 'X-Plane path not configured',
    airportSource: 'custom',
  });
  expect(homeless.trail).toEqual([]);
  expect(homeless.log()).toEqual([
    expect.stringContaining('(cold_start, path_not_configured): X-Plane path not configured'),
  ]);

  // A refusal for a reason on the pilot's side leaves a breadcrumb but no crash report.
  const running = setUp({
    launch: failure({ code: 'ALREADY_RUNNING', port: 8086, isPortNew: false, isTooOld: false }),
  });
  await running.coldStart(flight, [], []);
  expect(running.trail).toContain('warning: Launch failed: ALREADY_RUNNING');
  expect(running.crashes).toEqual([]);

  // INVALID_CONFIG is the one code of a cold start that is sent. Two equal failures share a key,
  // so there is one report.
  const invalid = setUp({ launch: failure({ code: 'INVALID_CONFIG' }) });
  await invalid.coldStart(flight, [], []);
  await invalid.coldStart(flight, [], []);
  expect(invalid.crashes).toEqual([
    ['LaunchFailure: Launch failed: invalid_config', expect.anything()],
  ]);

  // A launcher that throws is answered like one that refuses, with SPAWN_FAILED and the error's
  // text.
  const broken = setUp({ launch: () => Promise.reject(new Error('EPIPE')) });
  expect(await broken.coldStart(flight, [], [])).toMatchObject({
    code: 'SPAWN_FAILED',
    error: 'EPIPE',
  });
  // EPIPE stands there twice: once in the message itself and once from the error that is logged
  // with it.
  expect(broken.log()).toContain('[error] [Launcher] [User] Launch exception: EPIPE EPIPE');
});
