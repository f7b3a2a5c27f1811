/*
 * Runs the X-Plane operations against a simulator started for each test, calling them through a
 * test registry as pages, a tablet and the flight strip would. Callers are fakes that record the
 * events sent to them, and what reached the simulator is read from its own lists of subscriptions
 * and requests. Stream changes arrive over a real connection, so the tests wait for them to show
 * instead of checking at once. The last test swaps in a service whose methods reject, to see what
 * callers are answered and what is logged.
 */
import type { CallContext } from '@core/bridge/registry';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Simulator, startSimulator } from '../../dev/simulator/startSimulator';
import { createTestRegistry } from '../bridge/testRegistry';
import { createLaunchesUnderWay } from './launcher/launchesUnderWay';
import { registerXPlaneServiceOperations } from './simulatorOperations';
import { createXPlaneService, type XPlaneService } from './xplaneService';

let simulator: Simulator;
let xplaneService: XPlaneService;
let callAs: ReturnType<typeof createTestRegistry>['callAs'];
let strip: ReturnType<typeof createCaller>;
const setSimulatorConnected = vi.fn();

beforeEach(async () => {
  simulator = await startSimulator();
  // Made anew for each test, since a test may mark it as gone.
  strip = createCaller(2);
  const logger = createTestLogger();
  xplaneService = createXPlaneService({
    port: simulator.port,
    logger,
    crashReporter: { addBreadcrumb: () => undefined },
  });
  const { registry, ...calls } = createTestRegistry();
  callAs = calls.callAs;
  registerXPlaneServiceOperations(registry, {
    xplaneService,
    launches: { changeFlight: vi.fn() },
    launchesUnderWay: createLaunchesUnderWay(),
    logger,
    flightStrip: {
      // The strip is told apart by the identity of its sender object, so other callers get null
      // here and never reach the mock.
      openedBy: ({ sender }) =>
        sender === strip.context.sender ? { setSimulatorConnected } : null,
    },
  });
});
afterEach(async () => {
  // Ends what a test left subscribed before the simulator closes. Numeric ids 1 and 2 are kept
  // under a prefixed key, while the tablet's text id is its key as it stands.
  for (const key of ['webcontents:1', 'webcontents:2', 'remote:x']) xplaneService.unsubscribe(key);
  await simulator.close();
  setSimulatorConnected.mockReset();
});

/** A page or tablet that keeps the names of the events it was sent. */
function createCaller(id: number | string) {
  const heard = new Map<string, unknown>();
  const caller = { heard, isGone: false };
  const context: CallContext = {
    sender: {
      id,
      // A map keeps the place of a key that is set again, so repeated updates leave the list of
      // names in the order of first arrival.
      send: (event, payload) => void heard.set(event, payload),
      isDestroyed: () => caller.isGone,
    },
  };
  // Hands back the same object that isDestroyed reads, so setting isGone on it later takes effect.
  // A spread copy would cut that tie.
  return Object.assign(caller, { context });
}

test('each caller hears only what it asked for, until it leaves', async () => {
  const page = createCaller(1);
  const tablet = createCaller('remote:x');
  const started = { success: true };
  expect(await callAs(page.context, 'xplaneService:startStateStream')).toEqual(started);
  expect(await callAs(strip.context, 'xplaneService:startStateStream')).toEqual(started);
  expect(await callAs(tablet.context, 'xplaneService:setTrafficEnabled', true)).toEqual(started);
  // The text 'true' is no boolean and counts as false, so the call succeeds but the page gets no
  // traffic, as its list of events shows below.
  expect(await callAs(page.context, 'xplaneService:setTrafficEnabled', 'true')).toEqual(started);
  await vi.waitFor(() => {
    expect([...page.heard.keys()]).toEqual([
      'xplaneService:connectionChange',
      'xplaneService:stateUpdate',
    ]);
    expect([...tablet.heard.keys()]).toEqual(['xplaneService:trafficUpdate']);
  }, 3000);
  // The page and the strip both started the stream, but just the strip's window is told of the
  // connection.
  expect(setSimulatorConnected.mock.calls).toEqual([[true]]);

  // The tablet server reports a client that has gone by its id.
  xplaneService.unsubscribe('remote:x');
  callAs(page.context, 'xplaneService:stopStateStream');
  // The strip is still subscribed, so the stream stays open after the tablet and the page have
  // left.
  expect(xplaneService.isStreamConnected()).toBe(true);
  // Nobody unsubscribes the strip. The next event meant for it finds its sender destroyed and ends
  // its subscription, which was the last, so the simulator is left with none.
  strip.isGone = true;
  await vi.waitFor(() => expect(simulator.subscriptions()).toEqual([]), 3000);
});

test('a caller that stops gets no traffic either', async () => {
  const page = createCaller(1);
  // The strip keeps the state stream alive, so that the end of traffic can be seen apart from the
  // end of the whole connection.
  callAs(strip.context, 'xplaneService:startStateStream');
  callAs(page.context, 'xplaneService:startStateStream');
  callAs(page.context, 'xplaneService:setTrafficEnabled', true);
  const hasTraffic = () => simulator.subscriptions().some((name) => name.includes('/tcas/'));
  await vi.waitFor(() => expect(hasTraffic()).toBe(true), 3000);

  expect(await callAs(page.context, 'xplaneService:stopStateStream')).toEqual({ success: true });
  await vi.waitFor(() => expect(hasTraffic()).toBe(false), 3000);
  // Traffic has ended with the page, while the state datarefs stay subscribed for the strip.
  expect(simulator.subscriptions()).not.toEqual([]);
});

test('arguments that are no names or ports never reach the simulator', async () => {
  const { context } = createCaller(1);
  const invalid = (what: string) => ({ success: false, error: `Invalid ${what} name` });
  // Refused arguments are answered at once, without a promise, which is why nothing is awaited
  // here.
  expect(callAs(context, 'xplaneService:setDataref', '', 1)).toEqual(invalid('dataref'));
  expect(callAs(context, 'xplaneService:activateCommand', 7)).toEqual(invalid('command'));
  expect(callAs(context, 'xplaneService:getDataref', null)).toBeNull();
  expect(callAs(context, 'xplaneService:commandExists')).toBe(false);
  expect(simulator.requests).toEqual([]);

  // In turn: below the range, above it, not whole, and two that coerce to NaN. Each leaves the
  // port as it was.
  for (const port of [0, 65_536, 80.5, 'eighty', undefined]) {
    callAs(context, 'xplaneService:setPort', port);
  }
  expect(xplaneService.getPort()).toBe(simulator.port);
  // A port may come as text, since it is coerced to a number before the range is checked.
  callAs(context, 'xplaneService:setPort', '8099');
  expect(xplaneService.getPort()).toBe(8099);
});

test('a service that fails costs the answer, not the call', async () => {
  const broken = Object.fromEntries(
    Object.keys(xplaneService).map((name) => [name, () => Promise.reject(new Error('Gone'))]),
  );
  const logger = createTestLogger();
  const { registry, call } = createTestRegistry();
  registerXPlaneServiceOperations(registry, {
    xplaneService: { ...xplaneService, ...broken },
    launches: { changeFlight: vi.fn() },
    launchesUnderWay: createLaunchesUnderWay(),
    flightStrip: { openedBy: () => null },
    logger,
  });
  expect(await call('xplaneService:isAPIAvailable')).toBe(false);
  expect(await call('xplaneService:getCapabilities')).toBeNull();
  expect(await call('xplaneService:getDataref', 'sim/a')).toBeNull();
  expect(await call('xplaneService:commandExists', 'sim/a')).toBe(false);
  const failure = { success: false, error: 'Gone' };
  expect(await call('xplaneService:setDataref', 'sim/a', 1)).toEqual(failure);
  expect(await call('xplaneService:activateCommand', 'sim/a')).toEqual(failure);
  // Six calls failed but four lines are logged: reading a dataref and looking up a command are
  // given no failure text, so they fall back silently.
  expect(logger.lines).toEqual([
    '[error] [Main] Failed to check X-Plane API: Gone',
    '[error] [Main] Failed to get capabilities: Gone',
    '[error] [Main] Failed to set X-Plane dataref Gone',
    '[error] [Main] Failed to activate X-Plane command Gone',
  ]);
});
