// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { testAircraft } from '@app/stores/launch/testAircraft';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useCompanionAppsStore } from '@app/stores/useCompanionAppsStore';
import { toast } from 'sonner';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { launchFlight } from './launchFlight';
import { giveUpLaunch } from './launchUnderWay';
import { forgetColdStartFailure } from './startCold';

/**
 * A parked start that needs no further input; the test of a start in the air varies it.
 */
const gate: StartPosition = {
  type: 'ramp',
  name: 'Gate 1',
  airport: 'EKZH',
  latitude: 47,
  longitude: 11,
  heading: 0,
  index: 0,
};
const setAircraftHint = vi.fn(async () => undefined);
const track = vi.fn();
const launch = vi.fn();
const giveUp = vi.fn();
const isAPIAvailable = vi.fn(async () => false);
const startCompanion = vi.fn();
const startFlight = vi.fn();

/**
 * Each start gets a new visit, so its attempts are counted from 1 however often a test launches.
 */
const visit = () => ({ openedAt: 0, attempts: 0, launched: false, failed: false });
/**
 * Without an argument X-Plane has to be started; with true the flight goes to the one that runs,
 * by way of startFlight.
 */
const start = (isXPlaneRunning = false) =>
  launchFlight({ isXPlaneRunning, visit: visit(), startFlight });
/**
 * Leaves out whatever else may be tracked, so that the tests can count launches.
 */
const events = () => track.mock.calls.filter(([name]) => name === 'flight_launched');

beforeAll(() => initI18n());
beforeEach(() => {
  // Waits for companion programs and the time since X-Plane was started go by the clock, which the
  // tests move by hand.
  vi.useFakeTimers();
  vi.stubGlobal('analyticsAPI', { track });
  vi.stubGlobal('flightsAPI', { setAircraftHint });
  vi.stubGlobal('launcherAPI', { launch, giveUp });
  vi.stubGlobal('xplaneServiceAPI', { isAPIAvailable });
  vi.stubGlobal('companionAppsAPI', { launch: startCompanion });
  vi.stubGlobal('appAPI', { isRemoteClient: false, platform: 'linux' });
  // No companion programs unless a test adds some, so a launch has no delay to wait for.
  useCompanionAppsStore.setState({ tools: [] });
  // The stores are shared by all tests here; without this the logbook and the error of one would
  // be found by the next. The aircraft is selected after it, as the reset would undo that.
  useLaunchStore.setState(useLaunchStore.getInitialState());
  useLaunchStore.getState().selectAircraft(testAircraft());
  // The dialog has to be open, as a launch from a closed one sends nothing.
  useAppStore.setState({ startPosition: gate, showLaunchDialog: true });
});
afterEach(() => {
  vi.useRealTimers();
  // Also drops prepared answers, so that none is left for the next test.
  vi.resetAllMocks();
});

test('X-Plane starts with the flight, which is then remembered', async () => {
  launch.mockResolvedValue({ success: true, method: 'direct', airportSource: 'default' });
  await start();
  // Kept to compare with the logbook below, which must hold the very flight that was sent.
  const [[flight]] = launch.mock.calls as [[object]];
  expect(flight).toMatchObject({ ramp_start: { airport_id: 'EKZH', ramp: 'Gate 1' } });
  expect(useLaunchStore.getState()).toMatchObject({
    isLaunching: false,
    launchError: null,
    logbook: [{ aircraftName: 'Tern 180', flightInit: flight }],
  });
  expect(useAppStore.getState().showLaunchDialog).toBe(false);
  // One call only: the hint is set for the flight and not taken back after a success.
  expect(setAircraftHint.mock.calls).toEqual([
    [{ icao: 'TRN1', name: 'Tern 180', livery: 'Default' }],
  ]);
  expect(events()).toEqual([
    [
      'flight_launched',
      expect.objectContaining({
        mode: 'cold_start',
        success: true,
        attempt: 1,
        fuel_custom: false,
      }),
    ],
  ]);
});

test('one that has come up meanwhile gets the flight, and one launch is reported', async () => {
  launch.mockResolvedValue({ success: false, code: 'ALREADY_RUNNING', error: 'Runs' });
  // Starting is refused because X-Plane already runs, and its API now answers, so the launch goes
  // over to a flight change.
  isAPIAvailable.mockResolvedValue(true);
  startFlight.mockResolvedValue({ success: true, airportSource: 'custom' });
  await start();
  expect(startFlight).toHaveBeenCalledOnce();
  // The event has the mode that worked in the end; the refused start gets none of its own.
  expect(events()).toEqual([
    ['flight_launched', expect.objectContaining({ mode: 'change_flight', success: true })],
  ]);
});

test('a flight that is refused is taken back, and the dialog says why', async () => {
  const error = 'No such runway';
  // The reason together with the code makes this a flight that was turned down, not a lost
  // connection, which decides the text below.
  const refusal = { success: false, reason: 'xplane_rejected', code: 'missing_runway', error };
  startFlight.mockResolvedValue({ ...refusal, airportSource: 'default' });
  await start(true);
  expect(useLaunchStore.getState()).toMatchObject({
    isLaunching: false,
    launchError: 'X-Plane did not accept the flight: No such runway',
    logbook: [],
  });
  expect(useAppStore.getState().showLaunchDialog).toBe(true);
  // The hint was set before the request went out, and null takes it back.
  expect(setAircraftHint).toHaveBeenLastCalledWith(null);
  expect(events()[0]?.[1]).toMatchObject({
    success: false,
    error_code: 'change_flight_failed',
    xplane_error_code: 'missing_runway',
  });
});

test('a dialog that is closing sends no second flight', async () => {
  startFlight.mockResolvedValue({ success: true, airportSource: 'custom' });
  await start(true);
  // The first success has closed the dialog, so this one ends before anything is sent.
  await start(true);
  expect(startFlight).toHaveBeenCalledOnce();
});

test('an X-Plane that did not start, or answer, is no trouble any more once it does', async () => {
  launch.mockResolvedValue({ success: true, method: 'direct', airportSource: 'default' });
  await start();
  // The launch that worked closed the dialog, and without opening it again the ones below would do
  // nothing.
  useAppStore.setState({ showLaunchDialog: true });
  const refusal = { success: false, code: 'ALREADY_RUNNING', error: 'Runs', port: 8090 };
  // Launches once more with the given facts added to the refusal, and answers what the dialog says
  // then. The API does not answer here, so there is no going over to a flight change.
  const told = async (facts: object) => {
    launch.mockResolvedValue({ ...refusal, ...facts });
    await start();
    return useLaunchStore.getState().launchError;
  };
  // X-Plane was started a moment ago, so a missing answer is put down to loading.
  expect(await told({})).toMatch(/^X-Plane is still starting/);
  expect(await told({ isTooOld: true })).toBe('Corvane needs X-Plane 12.4 or newer.');
  expect(await told({ isPortNew: true })).toMatch(/^Restart X-Plane .*--web_server_port=8090/);
  // Five minutes later the same refusal no longer passes as loading alone, and the text names the
  // port.
  vi.advanceTimersByTime(5 * 60_000);
  expect(await told({})).toMatch(/^If X-Plane is still loading, wait .* port 8090/);
  const portHolder = { pid: 1, name: 'nginx', isXPlane: false };
  // With another program on the port, naming it takes precedence over the advice to restart.
  expect(await told({ isPortNew: true, portHolder })).toContain('nginx is using that port');
  forgetColdStartFailure();
  expect(useLaunchStore.getState().launchError).toBeNull();
  expect(await told({ code: 'EXE_NOT_FOUND' })).not.toBeNull();
  forgetColdStartFailure();
  expect(useLaunchStore.getState().launchError).toBeNull();
  // Set by something other than a cold start, so forgetting that failure must leave it alone.
  useLaunchStore.getState().setLaunchError('No such runway');
  forgetColdStartFailure();
  expect(useLaunchStore.getState().launchError).toBe('No such runway');
});

test('a launch that is given up leaves nothing, and the next one begins at once', async () => {
  // Keeps the resolver of each request, so the test decides when each of the two is answered.
  const answers: ((result: object) => void)[] = [];
  startFlight.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const launched = start(true);
  // Only once the request is out does giving up have something to take back; before that the test
  // would check an earlier step.
  await vi.waitFor(() => expect(startFlight).toHaveBeenCalledOnce());
  expect(useLaunchStore.getState().launchStep).toMatch(/^Waiting for X-Plane to load the flight/);
  // Closing the dialog is what gives the launch up. The store is checked right after it, without
  // waiting, though the request is still unanswered.
  useAppStore.setState({ showLaunchDialog: false });
  const nothing = { isLaunching: false, launchStep: null, launchError: null, logbook: [] };
  expect(useLaunchStore.getState()).toMatchObject(nothing);
  expect(giveUp).toHaveBeenCalledOnce();
  expect(setAircraftHint).toHaveBeenLastCalledWith(null);

  useAppStore.setState({ showLaunchDialog: true });
  const second = start(true);
  await vi.waitFor(() => expect(startFlight).toHaveBeenCalledTimes(2));
  // The late success of the launch given up must neither end the second one nor get into the
  // logbook.
  answers[0]?.({ success: true, airportSource: 'default' });
  await launched;
  expect(useLaunchStore.getState()).toMatchObject({ isLaunching: true, logbook: [] });
  answers[1]?.({ success: true, airportSource: 'default' });
  await second;
  expect(useLaunchStore.getState()).toMatchObject({ isLaunching: false, logbook: [{}] });
  // The one that was given up is not reported, although X-Plane took its flight.
  expect(events()).toHaveLength(1);
});

test('nothing starts once the wait for companion programs is given up', async () => {
  const tool = { exePath: '/tool', autoLaunch: true, delayBeforeXPlaneSec: 30 };
  useCompanionAppsStore.setState({ tools: [{ ...tool, id: '1', name: 'Map' }] });
  startCompanion.mockResolvedValue({ success: true });
  const launched = start();
  // The async variant also lets promises settle between timers, which the launch needs to get from
  // starting the program to waiting for it.
  await vi.advanceTimersByTimeAsync(1000);
  expect(useLaunchStore.getState().launchStep).toBe('Giving Map 30 s before X-Plane');
  giveUpLaunch();
  // Well past the 30 seconds, so a launch that was merely delayed would show up.
  await vi.advanceTimersByTimeAsync(60_000);
  await launched;
  // giveUp is not called either: nothing had been asked of X-Plane yet, unlike in the test before.
  expect([launch.mock.calls, giveUp.mock.calls, events()]).toEqual([[], [], []]);
});

test('an X-Plane that has ended since it last answered is started with the flight', async () => {
  const error = 'Lost the connection';
  // isGone sends the launch on to a cold start, although it began as a flight change. Only that
  // start is reported, not the change that failed.
  const gone = { success: false, reason: 'connection_lost', error, isGone: true };
  startFlight.mockResolvedValue({ ...gone, airportSource: 'default' });
  launch.mockResolvedValue({ success: true, method: 'direct', airportSource: 'default' });
  await start(true);
  expect(events()).toEqual([
    ['flight_launched', expect.objectContaining({ mode: 'cold_start', success: true })],
  ]);
});

// Of the delays 5, 20, 60 and 60 only the first two count: the third program fails and the fourth
// is not started automatically. X-Plane therefore waits 20 seconds.
test('companion programs get the longest of their delays, and one that fails holds nobody up', async () => {
  const tool = { exePath: '/tool', autoLaunch: true };
  useCompanionAppsStore.setState({
    tools: [
      { ...tool, id: '1', name: 'Map', delayBeforeXPlaneSec: 5 },
      { ...tool, id: '2', name: 'Radio', delayBeforeXPlaneSec: 20 },
      { ...tool, id: '3', name: 'Gone', delayBeforeXPlaneSec: 60 },
      { ...tool, id: '4', name: 'By hand', delayBeforeXPlaneSec: 60, autoLaunch: false },
    ],
  });
  // One answer for each program that starts automatically, in the order of the list, so it is Gone
  // that fails.
  startCompanion
    .mockResolvedValueOnce({ success: true })
    .mockResolvedValueOnce({ success: true })
    .mockResolvedValueOnce({ success: false, code: 'FILE_MISSING', error: 'No file' });
  launch.mockResolvedValue({ success: true, method: 'direct', airportSource: 'default' });
  const tell = vi.spyOn(toast, 'error');
  const launched = start();
  // At 19.9 seconds X-Plane must still wait, and the next tenth completes the 20.
  await vi.advanceTimersByTimeAsync(19_900);
  expect(launch).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(100);
  await launched;
  expect(launch).toHaveBeenCalledOnce();
  expect(startCompanion).toHaveBeenCalledTimes(3);
  // Three were tried, but only the two that started are counted.
  expect(events()[0]?.[1]).toMatchObject({ companion_apps_launched: 2 });
  // The endless duration keeps the message up until the pilot closes it, as the launch itself goes
  // on.
  expect(tell).toHaveBeenCalledExactlyOnceWith(
    "Couldn't launch Gone: Executable not found at the configured path",
    expect.objectContaining({ duration: Number.POSITIVE_INFINITY }),
  );
});

test('a start in the air without a speed starts nothing', async () => {
  // The gate has no speed, which a start in the air needs.
  const startPosition: StartPosition = { ...gate, type: 'custom', customStartMode: 'air' };
  useAppStore.setState({ startPosition });
  await start();
  expect(useLaunchStore.getState().launchError).toBe('Enter a speed greater than zero.');
  // Turned down before anything is sent, so it is not reported as a launch either.
  expect([launch.mock.calls, events()]).toEqual([[], []]);
});
