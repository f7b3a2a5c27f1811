/*
 * Drives tablet access through its bridge calls, with real ports and sockets on a test foundation.
 * Each test gets a fresh program and ends by stopping the access before that program is removed.
 * `switchOn` brings the server up and returns its status, whose port and token `pair` needs to
 * connect as a tablet would.
 */
import { once } from 'node:events';
import { bridgeRows } from '@common/bridge/table';
import type { TabletAccessStatus } from '@common/remote/access';
import { PAIRING_RESET } from '@common/remote/tabletFrame';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { createTestFoundation, takePort } from '../testFoundation';
import { setUpTabletAccess } from './setUpTabletAccess';

let program: ReturnType<typeof createTestFoundation>;
let access: ReturnType<typeof setUpTabletAccess>;
/**
 * Shared by the whole file and not cleared here between tests. The reset test expects exactly one
 * call, so another test that connects a tablet could upset its count.
 */
const unsubscribe = vi.fn();

beforeEach(() => {
  program = createTestFoundation();
  access = setUpTabletAccess(program.foundation, { xplaneService: { unsubscribe } });
});
afterEach(async () => {
  await access.stop();
  program.remove();
});

const call = (name: Parameters<typeof program.call>[0], ...args: unknown[]) =>
  program.call(name, ...args) as Promise<TabletAccessStatus>;

/** Switched on, on a port that was free a moment ago. */
async function switchOn() {
  const { port, free } = await takePort('0.0.0.0');
  // The port must be let go before the server is switched on, or the server would find it taken.
  await free();
  await call('remote:setPort', port);
  return call('remote:setEnabled', true);
}

/**
 * The token travels as a cookie with the handshake. A refused handshake emits an error, which
 * makes `once` reject and so fails the whole call.
 */
async function pair({ port, token }: TabletAccessStatus) {
  const headers = { cookie: `corvane_pairing=${token}` };
  const socket = new WebSocket(`ws://127.0.0.1:${port}/ws`, { headers });
  await once(socket, 'open');
  // Listening for the close starts right away, so its code is not missed if the server closes the
  // socket before the test waits for it.
  return { socket, closed: once(socket, 'close').then(([code]) => code) };
}

test('a port that is taken is told, and another one helps at once', async () => {
  // The port stays held until the end of the test, so the later success can only come from the
  // change to another one.
  const { port, free } = await takePort('0.0.0.0');
  await call('remote:setPort', ` ${port} `);
  const failed = await call('remote:setEnabled', true);
  expect(failed).toMatchObject({ enabled: true, running: false, port, urls: [] });
  expect(failed.error).toContain('EADDRINUSE');
  // Values that are no usable port change nothing: the status stays equal to the failed one, with
  // its old port and error.
  for (const none of [80, 70_000, 8480.5, '', 'port']) {
    expect(await call('remote:setPort', none)).toEqual(failed);
  }
  const running = await switchOn();
  expect(running).toMatchObject({ running: true, error: null });
  expect(running.token).toMatch(/^[0-9a-f]{32}$/);
  await free();
});

test('however fast it is switched, the server ends as the switch stands', async () => {
  const { port } = await switchOn();
  // The three calls start without waiting for one another, so they overlap. The last one, false,
  // must decide how the server ends.
  const changes = [false, true, false].map((isOn) => call('remote:setEnabled', isOn));
  expect((await Promise.all(changes)).at(-1)).toMatchObject({ enabled: false, running: false });
  await expect(fetch(`http://127.0.0.1:${port}`)).rejects.toThrow();
  // Four events: the first `true` comes from `switchOn`, the others from the three quick changes,
  // none of which may be merged or lost.
  expect(program.tracked.map(([event, { enabled }]) => [event, enabled])).toEqual(
    [true, false, true, false].map((isOn) => ['tablet_access_toggled', isOn]),
  );
});

test('a reset sends the tablets away and makes a new address', async () => {
  const before = await switchOn();
  const tablet = await pair(before);
  expect((await call('remote:getStatus')).clients).toMatchObject([{ ip: '127.0.0.1' }]);
  const after = await call('remote:resetToken');
  expect(after.token).not.toBe(before.token);
  expect(await tablet.closed).toBe(PAIRING_RESET.code);
  // The tablet can see its socket close before the server has finished its own clearing up, so
  // this waits instead of checking once.
  await vi.waitFor(() => expect(unsubscribe).toHaveBeenCalledOnce());
  expect((await call('remote:getStatus')).clients).toEqual([]);
  // The old token no longer pairs: the handshake is answered with 401.
  await expect(pair(before)).rejects.toThrow('401');
});

test('what can not be saved is not said to be changed', async () => {
  const { token } = await switchOn();
  program.blockSaves();
  // This call throws at once and therefore needs a function around it, whereas `remote:setEnabled`
  // returns a promise that rejects.
  expect(() => program.call('remote:resetToken')).toThrow('not saved');
  await expect(call('remote:setEnabled', false)).rejects.toThrow('not saved');
  // Neither failed call leaves a trace: the server still runs, with the token it had before.
  expect(await call('remote:getStatus')).toMatchObject({ enabled: true, running: true, token });
});

/** What needs the pilot at the computer, or tells and changes more than a flight needs. */
test.each([
  'debug:',
  'companion-apps:',
  'remote:',
  'assistant:',
  'addon:installer:',
  'addon:browser:',
  'addon:scenery:',
  'app:clearCache',
  'app:installUpdate',
  'app:takePendingActions',
  'app:pickDirectory',
  'app:open',
  'flightplan:openFile',
  'flightplan:readFile',
  'flightplan:fetchRemote',
  'performance:openFile',
  'performance:saveFile',
  'simbrief:downloadFmsFile',
  'xp-log:openExternal',
  'xplane:validatePath',
  'xplane:browseForPath',
  'xplane:detectInstallations',
  'xplane:addInstallation',
  'xplane:removeInstallation',
  'xplane:renameInstallation',
  'xplane:switchInstallation',
  'xplane:setPath',
  'xplane:changePath',
  'xplaneService:setPort',
  'flights:delete',
  'flights:clear',
  'flights:update',
  'flights:create',
  'flights:setEnabled',
  'flights:openFolder',
  'flights:exportCsv',
  'flights:importCsv',
])('no tablet reaches %s', async (start) => {
  const names = bridgeRows
    .filter(({ kind, name }) => kind !== 'event' && name.startsWith(start))
    .map(({ name }) => name);
  // Without this a misspelt or renamed prefix would match nothing, and the loop below would pass
  // without checking a call.
  expect(names).not.toEqual([]);
  const tablet = { id: 'remote:1', send: () => undefined, isDestroyed: () => false };
  for (const name of names) {
    // No arguments are given, yet the expected error is 'desktop-only': the refusal must not
    // depend on whether the arguments are valid.
    const answer = await program.registry.serveRemoteInvoke(tablet, name, []);
    expect(answer).toMatchObject({ ok: false, error: { code: 'desktop-only' } });
  }
});
