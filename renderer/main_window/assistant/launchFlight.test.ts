// @vitest-environment happy-dom
import { queryClient } from '@app/queries/queryClient';
import { testAircraft } from '@app/stores/launch/testAircraft';
import { type LaunchHistoryEntry, useLaunchStore } from '@app/stores/launch/useLaunchStore';
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { launchFlight } from './launchFlight';

const startPosition: StartPosition = {
  type: 'ramp',
  name: 'Gate 1',
  airport: 'EKZH',
  latitude: 47,
  longitude: 11,
  heading: 0,
  index: 0,
};
/**
 * The launch waits for the installed aircraft before it turns to the dialog, so the scan has to
 * succeed.
 */
const scanAircraft = vi.fn(async () => ({ success: true, aircraft: [testAircraft()] }));
const setup = () => useLaunchStore.getState();

/** The dialog, as far as a launch goes: how long it takes, and what is wrong in the end. */
let dialog: { takesMs: number; error?: string; isGivenUp?: boolean } | null;
/**
 * Counts the launches begun in a test and also gives each logbook entry its own ID.
 */
let launches: number;
const stopDialog = useAppStore.subscribe((app) => {
  if (!app.pendingLaunch || !dialog) return;
  const { takesMs, error, isGivenUp } = dialog;
  // Clearing the flag changes the store and calls this listener again. That nested call finds no
  // pending launch and returns, so each launch is counted once.
  app.clearPendingLaunch();
  launches++;
  setup().setIsLaunching(true);
  // The outcome is written before isLaunching falls, because launchFlight reads error and logbook
  // as soon as that flag is false. A launch that was given up leaves neither.
  setTimeout(() => {
    if (error) setup().setLaunchError(error);
    else if (!isGivenUp) setup().addLogbookEntry({ id: `${launches}` } as LaunchHistoryEntry);
    setup().setIsLaunching(false);
  }, takesMs);
});

beforeAll(() => {
  vi.useFakeTimers();
  vi.stubGlobal('launcherAPI', { scanAircraft });
});
beforeEach(() => {
  useLaunchStore.setState(useLaunchStore.getInitialState());
  useAppStore.setState({ startPosition });
  useXPlaneStateStore.setState({ connected: false });
  setup().selectAircraft(testAircraft());
  launches = 0;
});
// The launch is kept in a module variable that outlives a test. 400 s is more than the five
// minutes it is kept without a connection, so the next test starts with a new one.
afterEach(async () => {
  // What nobody has asked for again is forgotten.
  await vi.advanceTimersByTimeAsync(400_000);
});
afterAll(() => {
  stopDialog();
  queryClient.clear();
  vi.useRealTimers();
});

/** What the assistant hears, and when. */
async function ask() {
  const askedAt = performance.now();
  // Lifts the data of a good answer to the top level and keeps a refusal as it is, so tests can
  // match both in the same way.
  const answered = launchFlight().then((result) => ({
    ...(result.ok && 'data' in result ? (result.data as object) : result),
    afterS: Math.round((performance.now() - askedAt) / 1000),
  }));
  // One second more than the 50 s after which launchFlight answers, so the answer is there
  // whatever the launch does.
  await vi.advanceTimersByTimeAsync(51_000);
  return answered;
}

test('a slow launch is answered in time, and whoever asks again hears of the same one', async () => {
  dialog = { takesMs: 70_000 };
  const first = ask();
  expect(await first).toMatchObject({ launched: false, still_loading: true, afterS: 50 });
  // X-Plane has started by then, but has yet to load the flight.
  expect(await ask()).toMatchObject({ launched: true, still_loading: true, afterS: 19 });
  // The second question came at 51 s and the launch ended at 70 s, hence the 19 s of waiting and
  // no second start.
  expect(launches).toBe(1);
  // The end has been told by now, so this question begins a new launch.
  expect(await ask()).toMatchObject({ still_loading: true });
  expect(launches).toBe(2);
});

test('an end that nobody heard of is told, unless another flight is wanted', async () => {
  dialog = { takesMs: 55_000, error: 'No such runway' };
  await ask();
  // The launch fails at 55 s, after the first answer at 50 s. At 71 s the failure is still kept,
  // and the next question gets it at once.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await ask()).toMatchObject({ error: 'The launch failed: No such runway', afterS: 0 });

  await ask();
  await vi.advanceTimersByTimeAsync(20_000);
  dialog = { takesMs: 1_000 };
  // Another time of day makes it a different flight, so the unheard failure is dropped and a third
  // launch begins.
  setup().setTimeOfDay(3);
  useXPlaneStateStore.setState({ connected: true });
  expect(await ask()).not.toHaveProperty('still_loading');
  expect(launches).toBe(3);
});

test('a flight that goes on is not started anew by who asks late for its launch', async () => {
  dialog = { takesMs: 55_000 };
  for (const [isFlying, answered] of [
    [true, { launched: true, launched_min_ago: 30 }],
    // X-Plane has been closed since.
    [false, { launched: false, still_loading: true }],
  ] as const) {
    // The launch ends at 55 s, after this answer. The late question comes at 1851 s, 1796 s after
    // that end, which rounds to 30 minutes.
    await ask();
    useXPlaneStateStore.setState({ connected: isFlying });
    await vi.advanceTimersByTimeAsync(30 * 60_000);
    expect(await ask()).toMatchObject(answered);
  }
  // One launch in the first round, and two in the second, where without a connection the ended
  // launch is forgotten after five minutes.
  expect(launches).toBe(3);
});

test('nothing starts later on that was said not to start', async () => {
  useAppStore.setState({ startPosition: null });
  expect(await ask()).toMatchObject({
    error: 'Not ready to launch. Still missing: start position.',
  });
  useAppStore.setState({ startPosition });
  // With no dialog to take it, the request stays pending until the 15 s limit.
  dialog = null;
  expect(await ask()).toMatchObject({
    error: 'The Launch dialog did not start the launch.',
    afterS: 15,
  });
  // The request has been withdrawn, so a dialog that turns up later finds nothing to start.
  expect(useAppStore.getState().pendingLaunch).toBe(false);

  // The launch begins and ends with neither error nor logbook entry, which is how giving up is
  // told from a dialog that never started.
  dialog = { takesMs: 2_000, isGivenUp: true };
  expect(await ask()).toMatchObject({ error: 'The pilot gave up the launch in the window.' });
});
