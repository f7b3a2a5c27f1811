/*
 * Exercises the service against a simulator that is started anew for each test and answers on its
 * own port. `follow` signs up a page and notes what it hears, and `until` looks again and again
 * while it moves the service's clock on. The network runs in real time, whereas the service's
 * waits run on the test clock and pass with `time.pass`. A test that measures a time therefore
 * first waits for the network with a step of 0, so that it knows where the count begins.
 */
import { createTestDelay } from '@common/async/testDelay';
import type { SimTrafficSnapshot } from '@common/sim/simTraffic';
import type { XPlaneState } from '@common/sim/xplaneState';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Simulator, startSimulator } from '../../dev/simulator/startSimulator';
import { createXPlaneService, type XPlaneService } from './xplaneService';

const LATITUDE = 'sim/flightmodel/position/latitude';
const ALTITUDE_DIAL = 'sim/cockpit2/autopilot/altitude_dial_ft';

let simulator: Simulator;
let service: XPlaneService;
let logger: ReturnType<typeof createTestLogger>;
let time: ReturnType<typeof createTestDelay>;

beforeEach(async () => {
  simulator = await startSimulator();
  logger = createTestLogger();
  time = createTestDelay();
  service = createXPlaneService({
    port: simulator.port,
    delay: time.delay,
    logger,
    crashReporter: { addBreadcrumb: () => undefined },
  });
});
afterEach(async () => {
  // These two keys are the ones that get cleaned up, so a test that signs up under a third one has
  // to end it itself. A key that never subscribed does no harm: the service finds nothing to
  // delete and leaves the stream alone.
  service.unsubscribe('a');
  service.unsubscribe('b');
  await simulator.close();
});

/**
 * Both kinds of news go into one list, so that their order can be checked too: `false` has to come
 * before `'clear'`.
 */
type Heard = boolean | 'clear';

/** A window or tablet that notes what it hears of the link, and every state. */
function follow(key: string) {
  const heard: Heard[] = [];
  const states: XPlaneState[] = [];
  service.startStateStream(key, {
    onStateUpdate: (state) => states.push(state),
    onConnectionChange: (isConnected) => heard.push(isConnected),
    onStateClear: () => heard.push('clear'),
  });
  // Before the first state this is an empty object, so that a condition can read a property
  // without a check of its own.
  return { heard, states, last: () => states.at(-1) ?? {} };
}

/** Goes on until the condition holds, while the given time passes at each look. */
const until = (holds: () => boolean, stepMs = 100) =>
  vi.waitFor(
    () => {
      // The clock moves before each look, about every 10 ms of real time. A step of 1000 thus gets
      // through a wait of 30 s in some thirty looks, while 0 leaves the clock where it is.
      time.pass(stepMs);
      if (!holds()) throw new Error('not yet');
    },
    { timeout: 5000, interval: 10 },
  );

/**
 * Counts exactly: one connection too many and this runs into the timeout.
 */
const connected = (times: number, { heard }: { heard: Heard[] }) =>
  until(() => heard.filter((one) => one === true).length === times, 0);

test('a port that is changed is new until X-Plane answers or is started there', async () => {
  const heard: boolean[] = [];
  const setPort = (port: number) => {
    service.setPort(port);
    heard.push(service.isPortNew());
  };
  // As the program starts, and as its page is loaded again.
  for (const port of [1, 1, simulator.port]) setPort(port);
  await connected(1, follow('a'));
  heard.push(service.isPortNew());
  setPort(1);
  service.expectXPlane();
  heard.push(service.isPortNew());
  expect(heard).toEqual([false, false, true, false, true, false]);
});

test('the stream is open from the first subscriber to the last', async () => {
  const first = follow('a');
  await until(() => first.states.length > 0);
  expect(first.heard).toEqual([true]);

  simulator.setPaused(true);
  const second = follow('b');
  // Checked without waiting, since a newcomer to an open stream is told of the link within
  // `startStateStream` itself.
  expect(second.heard).toEqual([true]);
  // Nothing changes any more, but the newcomer still learns where the aircraft stands.
  await until(() => second.states.length > 0);

  service.stopStateStream('a');
  const seen = first.states.length;
  simulator.setPaused(false);
  await until(() => second.states.length > 2);
  expect(first.states).toHaveLength(seen);
  expect(service.isStreamConnected()).toBe(true);

  service.stopStateStream('b');
  // The simulator learns of the closed link over the network, hence the wait, while the service
  // counts as disconnected at once.
  await until(() => simulator.subscriptions().length === 0);
  expect(service.isStreamConnected()).toBe(false);

  // Who comes back at once finds one connection, not that of the first visit too.
  follow('a');
  // Leaves before the connection can be made. The log must then show two connections, one from the
  // first part of the test and one from the return; a third would be that of this short visit.
  service.stopStateStream('a');
  const back = follow('a');
  await until(() => back.states.length > 0);
  const isConnection = (line: string) => line.endsWith('WebSocket connected');
  expect(logger.lines.filter(isConnection)).toHaveLength(2);
});

test('the state is in our units, its texts read from bytes', async () => {
  const { last } = follow('a');
  await until(() => last().latitude !== undefined);
  expect(last()).toMatchObject({
    latitude: expect.closeTo(56.345, 2),
    altitudeMSL: expect.closeTo(92, 1),
    altitudeAGL: 0,
    onGround: true,
    icaoType: 'E190',
    aircraftName: 'Regent 90',
    tailNumber: 'SE-RGN',
    wingspanM: expect.closeTo(28.7),
    windSpeed: expect.closeTo(9.7, 1),
    apAirspeedIsMach: false,
    aircraftCategory: 'airliner',
  });

  simulator.set('sim/aircraft2/metadata/is_cargo', 1);
  // The military value must not win over the cargo flag here.
  simulator.set('sim/aircraft2/metadata/is_military', 0.9);
  await until(() => last().aircraftCategory === 'cargo');
});

test('X-Plane is asked for one dataref until it has a flight, and then for all that it has', async () => {
  simulator.hide(() => true);
  const { last } = follow('a');
  // Steps of a second get through the waits between the questions.
  await until(() => simulator.requests.length > 4, 1000);
  const question =
    'GET /api/v3/datarefs?filter[name]=sim/flightmodel/position/latitude&fields=id,name';
  // The set drops repetitions, so one differing request among them would fail this.
  expect(new Set(simulator.requests)).toEqual(new Set([question]));

  // Endings of names. Three belong to the state, and the last one counts among the nine of the
  // traffic, which are left out anyway: 62 - 3 - 9 = 50 subscriptions.
  const lacking = ['flap_ratio', 'parking_brake_ratio', 'acf_tailnum', 'targets/modeS_id'];
  simulator.hide((name) => lacking.some((end) => name.endsWith(end)));
  await until(() => last().latitude !== undefined, 1000);
  expect(last()).toMatchObject({ gearDown: true, icaoType: 'E190', aircraftCategory: 'airliner' });
  expect(last()).not.toHaveProperty('flaps');
  // Without those of the traffic, which nobody wants.
  expect(simulator.subscriptions()).toHaveLength(62 - 3 - 9);

  // Some come later than the flight, such as those of an aircraft's own plugin.
  simulator.hide(() => false);
  await until(() => last().flaps !== undefined, 1000);
  expect(simulator.subscriptions()).toHaveLength(62 - 9);
});

test('an aircraft that changes just as the link drops is followed on the next one', async () => {
  const pages = follow('a');
  await until(() => pages.states.length > 0);
  // It has an autopilot panel of its own.
  for (const name of ['alt', 'hdg', 'spd', 'vs', 'isMachTrg', 'isVsOpen']) {
    simulator.set(`1-sim/output/mcp/${name}`, 1);
  }
  // Lets the network deliver in real time while the test clock stands still, so that a state
  // update which has become due stays unsent.
  const heard = () => new Promise((resolve) => setTimeout(resolve, 300));
  await heard();
  simulator.set('sim/aircraft/view/acf_ICAO', Buffer.from('B77W\0').toString('base64'));
  // The state with it is still due when the link is gone.
  await heard();
  simulator.dropLink();
  // Not `until`, which would move the clock on and send the waiting state before the link is gone.
  await vi.waitFor(() => expect(logger.lines.join()).toContain('WebSocket disconnected'));
  // Now the update falls due, with no link to subscribe on.
  time.pass(100);
  await heard();
  await until(() => service.isStreamConnected());
  // A full set of subscriptions shows that the new link was set up completely, not just opened.
  await until(() => simulator.subscriptions().length > 50, 0);
});

test('traffic goes to those who asked for it, while somebody follows the state', async () => {
  const snapshots: SimTrafficSnapshot[] = [];
  service.setTrafficEnabled('b', (snapshot) => snapshots.push(snapshot));
  // Wanting traffic alone opens no stream.
  expect(service.isStreamConnected()).toBe(false);

  follow('a');
  await until(() => snapshots.length > 0);
  // With no such aircraft `parked` is undefined, and the next expectation fails instead of this
  // line throwing.
  const [parked] = snapshots[0]?.targets.filter(({ callsign }) => callsign === 'HVA12') ?? [];
  expect(parked).toMatchObject({
    slot: 7,
    icaoType: 'B738',
    latitude: expect.closeTo(56.35, 1),
    altitudeFt: expect.closeTo(92, 1),
    groundspeedKt: 0,
  });
  expect(snapshots[0]?.targets).toHaveLength(9);

  const isTraffic = (name: string) => name.includes('/tcas/');
  expect(simulator.subscriptions().some(isTraffic)).toBe(true);
  // This key has traffic but no state stream, so the traffic subscriptions go while the stream
  // stays open for the other one.
  service.unsubscribe('b');
  await until(() => !simulator.subscriptions().some(isTraffic));
  expect(service.isStreamConnected()).toBe(true);
});

test('a link that comes back in time is not reported lost, even with other numbers', async () => {
  const window = follow('a');
  await until(() => window.states.length > 0);
  // Makes the service look up the dataref's number before the restart, so that the write further
  // down would go astray if the number were kept when the socket changes.
  expect(await service.getDataref(ALTITUDE_DIAL)).toBe(9000);

  await simulator.restart();
  simulator.set(ALTITUDE_DIAL, 12_000);
  await until(() => window.last().apAltitude === 12_000);
  // The second `true` is the new link. No `false` and no `'clear'` stand between them, as the link
  // was back within the half minute.
  expect(window.heard).toEqual([true, true]);
  expect(window.last()).toMatchObject({ icaoType: 'E190', aircraftCategory: 'airliner' });

  // The number from before the restart belongs to another dataref now.
  expect(await service.setDataref(ALTITUDE_DIAL, 15_000)).toEqual({ success: true });
  await until(() => window.last().apAltitude === 15_000);
});

test('a link that stays lost is reported once, after half a minute', async () => {
  const window = follow('a');
  await connected(1, window);
  await simulator.quit();
  // Waits for the loss to be noticed without moving the clock, so that the half minute is counted
  // from here: 29,999 ms are too few, and one more makes 30,000.
  await until(() => !service.isStreamConnected(), 0);
  time.pass(29_999);
  expect(window.heard).toEqual([true]);
  time.pass(1);
  expect(window.heard).toEqual([true, false, 'clear']);
  time.pass(60_000);
  expect(window.heard).toEqual([true, false, 'clear']);

  await simulator.restart();
  // The search goes on after the loss has been reported, and the fourth entry is the link found
  // again.
  await until(() => window.heard.length > 3);
  expect(window.heard).toEqual([true, false, 'clear', true]);
});

test('a simulator that has stalled is left and found again', async () => {
  const window = follow('a');
  await connected(1, window);
  // The connection stays open but nothing comes through it, so silence is the one sign of trouble.
  // After 29 s the link still counts as up, and the thirtieth second ends it.
  simulator.setStalled(true);
  time.pass(29_000);
  expect(service.isStreamConnected()).toBe(true);
  time.pass(1000);
  await until(() => !service.isStreamConnected(), 0);
  expect(logger.lines).toContain(
    '[warn] [Tracker] No pong or data for 20 s, terminating the connection',
  );

  simulator.setStalled(false);
  await until(() => window.heard.length === 2);
  expect(window.heard).toEqual([true, true]);
});

test.each([
  ['a reconnect request', () => service.forceReconnect()],
  ['a change of the port', () => service.setPort(1)],
])('%s that finds no simulator ends as a lost link too', async (_name, act) => {
  const window = follow('a');
  await connected(1, window);
  simulator.setStalled(true);
  act();
  time.pass(20_000);
  // A second try must not start the half minute afresh: 20,000 + 9,999 + 1 ms from the first one
  // make the 30,000 after which the loss is reported.
  act();
  time.pass(9999);
  expect(window.heard).toEqual([true]);
  time.pass(1);
  expect(window.heard).toEqual([true, false, 'clear']);
});

test('on another port the subscribers hear only that the link is there', async () => {
  const other = await startSimulator();
  try {
    other.set(LATITUDE, 40);
    const window = follow('a');
    await until(() => window.states.length > 0);
    // With no recorder the service moves at once, and takes both the stream and the single
    // requests along. The last expectation reads 40 through the latter.
    service.setPort(other.port);
    await until(() => window.last().latitude === 40);
    expect(window.heard).toEqual([true, true]);
    expect(simulator.subscriptions()).toEqual([]);
    expect(await service.getDataref(LATITUDE)).toBe(40);
  } finally {
    await other.close();
  }
});

test('autopilot targets come from the panel of the aircraft itself where it has one', async () => {
  const panel = '1-sim/output/mcp';
  // Needed again after each restart, which brings the simulator back to its first values and
  // without the panel's.
  const setPanel = () => {
    simulator.set('sim/aircraft/view/acf_ICAO', bytes('b77w'));
    simulator.set(`${panel}/alt`, 31_000);
    simulator.set(`${panel}/vs`, -900);
    simulator.set(`${panel}/isVsOpen`, 1);
  };
  const { last } = follow('a');
  await until(() => last().apAltitude === 9000);
  setPanel();
  await until(() => last().apAltitude === 31_000);
  expect(last().apVerticalSpeed).toBe(-900);

  // The dial must not show through while the panel is in use. With `isVsOpen` at 0 the vertical
  // speed is left out of the state altogether, not set to 0.
  simulator.set(ALTITUDE_DIAL, 5000);
  simulator.set(`${panel}/isVsOpen`, 0);
  await until(() => !('apVerticalSpeed' in last()));
  expect(last().apAltitude).toBe(31_000);

  await simulator.restart();
  setPanel();
  // Differs from the 31,000 of before, so that a state left over from the old link can't satisfy
  // the wait.
  simulator.set(`${panel}/alt`, 33_000);
  await until(() => last().apAltitude === 33_000);

  simulator.set('sim/aircraft/view/acf_ICAO', bytes('C172'));
  // The dial's own value again: the restart has undone the 5000.
  await until(() => last().apAltitude === 9000);

  // Another maker's comes without the panel.
  simulator.set('sim/aircraft/view/acf_ICAO', bytes('b77w'));
  await until(() => last().apAltitude === 33_000);
  await simulator.restart();
  simulator.set('sim/aircraft/view/acf_ICAO', bytes('b77w'));
  await until(() => last().apAltitude === 9000);
});

test('a fault of the recorder costs the pages nothing', async () => {
  const onDataref = vi.fn(() => {
    throw new Error('disk full');
  });
  const onConnectionChange = vi.fn();
  service.setRecorderSink({ onDataref, onConnectionChange, isRecording: () => false });
  const window = follow('a');
  await until(() => window.states.length > 2);
  expect(window.heard).toEqual([true]);
  expect(onDataref).toHaveBeenCalledWith(LATITUDE, expect.any(Number));
  // The sink throws at each value it gets, yet the log has the fault once.
  expect(logger.lines.filter((line) => line.includes('disk full'))).toHaveLength(1);

  service.stopStateStream('a');
  // The failing `onDataref` doesn't cost the recorder its news of the link, and the end is told as
  // soon as the last page leaves.
  expect(onConnectionChange.mock.calls).toEqual([[true], [false]]);
});

test('the recorder hears nothing more of a link that the last page has left', async () => {
  const heard: (string | boolean)[] = [];
  service.setRecorderSink({
    onDataref: (name) => heard.push(name),
    onConnectionChange: (isConnected) => heard.push(isConnected),
    isRecording: () => false,
  });
  service.startStateStream('a', {
    // As for a window that turns out to be closed.
    onStateUpdate: () => service.unsubscribe('a'),
    onConnectionChange: () => undefined,
    onStateClear: () => undefined,
  });
  // The page leaves in the midst of a state update. Names and link news share one list, so
  // whatever the stream still passed on after its end would stand behind the `false`.
  await until(() => heard.includes(false));
  expect(heard).toContain(LATITUDE);
  expect(heard.at(-1)).toBe(false);
});

test('another port waits for the end of a flight that is being recorded', async () => {
  const other = await startSimulator();
  let isRecording = true;
  service.setRecorderSink({
    onDataref: () => undefined,
    onConnectionChange: () => undefined,
    isRecording: () => isRecording,
  });
  const window = follow('a');
  await connected(1, window);
  service.setPort(other.port);
  // The wanted port is answered at once, although the link stays on the old one while the
  // recording runs.
  expect(service.getPort()).toBe(other.port);
  const seen = window.states.length;
  await until(() => window.states.length > seen + 2);
  expect(other.subscriptions()).toEqual([]);

  await simulator.quit();
  // This alone moves nothing. The service looks at the wanted port again when the loss is
  // reported, half a minute after the link went.
  isRecording = false;
  await until(() => window.heard.includes(false), 1000);
  await until(() => other.subscriptions().length > 0, 1000);
  await other.close();
});

test('nobody is shown traffic of a link that is gone', async () => {
  const window = follow('a');
  const snapshots: SimTrafficSnapshot[] = [];
  service.setTrafficEnabled('a', (snapshot) => snapshots.push(snapshot));
  await until(() => snapshots.length > 0);
  await simulator.quit();
  await until(() => window.heard.includes('clear'), 1000);

  const late = vi.fn();
  // Signs up after the loss was reported, so a snapshot kept from the old link would show here.
  service.setTrafficEnabled('b', late);
  time.pass(5000);
  expect(late).not.toHaveBeenCalled();
});

/**
 * Text as the simulator sends it, ended by zero bytes: `b77w` becomes `Yjc3dwAA`. Being a constant
 * below the tests, it can be used inside their bodies, which run later, but not while the file is
 * still loading.
 */
const bytes = (text: string) => Buffer.from(`${text}\0\0`).toString('base64');
