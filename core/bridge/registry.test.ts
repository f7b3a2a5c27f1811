import { createTestLogger } from '@core/logging/testLogger';
import { beforeEach, expect, test, vi } from 'vitest';
import { z } from 'zod';
import { type CallContext, type CallSender, createOperationRegistry } from './registry';

type DesktopHandler = (context: CallContext, ...args: unknown[]) => unknown;

let desktopHandlers: Map<string, DesktopHandler>;
let pages: CallSender[];
let logger: ReturnType<typeof createTestLogger>;
/**
 * Made anew for each test, because a registry refuses a name that it already has.
 */
let registry: ReturnType<typeof createOperationRegistry>;

beforeEach(() => {
  desktopHandlers = new Map();
  pages = [createSender(1), createSender(2)];
  // Serves requests and notices alike, so both are found in the same map by name.
  const register = (name: string, handler: DesktopHandler) => {
    desktopHandlers.set(name, handler);
  };
  logger = createTestLogger();
  const desktop = { handle: register, on: register, pages: () => pages };
  registry = createOperationRegistry(desktop, logger);
});

const tablet = createSender('remote:1');

function createSender(id: number | string): CallSender {
  // Each sender has its own spy, which lets a test see what was sent to which page.
  return { id, send: vi.fn(), isDestroyed: () => false };
}

test('answers windows and remote clients with one handler', async () => {
  registry.handle(
    'app:getVersion',
    (_args, { sender, remote }) => `${sender.id} ${remote ?? false}`,
  );

  // A window gets the handler's return value as it is, without a promise, while the remote answer
  // is wrapped in a result.
  expect(desktopHandlers.get('app:getVersion')?.({ sender: createSender(7) })).toBe('7 false');
  expect(await registry.serveRemoteInvoke(tablet, 'app:getVersion', [])).toEqual({
    ok: true,
    value: 'remote:1 true',
  });
});

test('refuses a question that is put wrongly, and says where', async () => {
  const heard = vi.fn();
  const airport = z.tuple([z.string('Invalid ICAO code')]);
  registry.handle('get-airport-data', airport, heard);
  // With an answer of its own for bad arguments, this operation returns it instead of throwing.
  registry.handle('fetch-metar', airport, heard, { answer: { data: null, error: 'No airport' } });
  // No argument fits this schema, so the notice must be dropped without an error for the caller.
  registry.on('plan:set', z.tuple([z.never()]), heard);

  const page = { sender: createSender(7) };
  // The 0 is the position of the argument in the tuple. The value 7 itself is not repeated in the
  // message.
  expect(() => desktopHandlers.get('get-airport-data')?.(page, 7)).toThrow(
    'INVALID_INPUT: get-airport-data: 0: Invalid ICAO code',
  );
  expect(desktopHandlers.get('fetch-metar')?.(page)).toEqual({ data: null, error: 'No airport' });
  desktopHandlers.get('plan:set')?.(page, null);
  // One spy serves all three operations, so this has to come before the call that fits.
  expect(heard).not.toHaveBeenCalled();
  expect(logger.lines).toEqual([
    '[warn] [Security] Refused get-airport-data: 0: Invalid ICAO code',
    expect.stringContaining('[warn] [Security] Refused fetch-metar: '),
    expect.stringContaining('[warn] [Security] Refused plan:set: 0: '),
  ]);

  await desktopHandlers.get('get-airport-data')?.(page, 'KSEA');
  // The handler gets the checked arguments as one array, then the context.
  expect(heard).toHaveBeenCalledWith(['KSEA'], page);
});

test('refuses remote requests with a code that says why', async () => {
  // Registered, and still refused: whether remote clients may call a name is checked before its
  // handler is looked up.
  registry.handle('debug:dbTables', () => []);
  registry.handle('app:getVersion', () => Promise.reject(new Error('out of order')));
  const refusalOf = async (name: string) => {
    const result = await registry.serveRemoteInvoke(tablet, name, []);
    return result.ok ? null : result.error;
  };

  expect(await refusalOf('debug:dbTables')).toEqual({
    code: 'desktop-only',
    message: 'debug:dbTables is only available on the desktop',
  });
  // This name is open to remote clients but has no handler here, hence the other code.
  expect(await refusalOf('app:getLogPath')).toEqual({
    code: 'unknown-channel',
    message: 'No handler for app:getLogPath',
  });
  // A rejected promise becomes a result with the error's message, so the remote call itself
  // doesn't reject.
  expect(await refusalOf('app:getVersion')).toEqual({
    code: 'handler-error',
    message: 'out of order',
  });
});

test('passes on only those remote notices that are allowed', () => {
  const heard = vi.fn();
  registry.on('log:info', z.tuple([z.string(), z.array(z.unknown())]), (args) => heard(...args));
  registry.on('app:requestAttention', heard);
  registry.on('plan:set', z.tuple([z.any()]), () => {
    throw new Error('no plan');
  });

  registry.serveRemoteSend(tablet, 'log:info', ['hello', []]);
  registry.serveRemoteSend(tablet, 'app:requestAttention', []);
  registry.serveRemoteSend(tablet, 'log:warn', []);
  // The listener throws, but the registry catches and logs it, so this line must not fail the
  // test.
  registry.serveRemoteSend(tablet, 'plan:set', [null]);

  // Only log:info came through. The request for attention has a listener but isn't open to remote
  // clients, and log:warn has no listener.
  expect(heard.mock.calls).toEqual([['hello', []]]);
});

test('sends events to all windows, and to remote clients while there is a way to them', () => {
  const toTablets = vi.fn();
  const assistantStatus = {
    enabled: true,
    running: true,
    port: 8481,
    token: 'secret',
    url: '',
    clients: [],
    error: null,
  };
  // No way to remote clients is set yet, so this reaches the windows alone, like the last
  // broadcast below.
  registry.broadcast('app:flightStripWindowOpen', true);
  registry.setRemoteBroadcaster(toTablets);
  registry.broadcast('focus-search');
  registry.broadcast('assistant:statusChanged', assistantStatus);
  registry.setRemoteBroadcaster(null);
  registry.broadcast('app:flightStripWindowOpen', false);

  for (const page of pages) {
    expect(vi.mocked(page.send).mock.calls).toEqual([
      ['app:flightStripWindowOpen', true],
      ['focus-search'],
      ['assistant:statusChanged', assistantStatus],
      ['app:flightStripWindowOpen', false],
    ]);
  }
  // The assistant's status, which carries a token, stays with the windows although a way to the
  // tablets was set. An event without a payload arrives with an empty list.
  expect(toTablets.mock.calls).toEqual([['focus-search', []]]);
});

test('takes each name only once', () => {
  registry.handle('app:getVersion', () => '1');
  // The error names the operation, which the text to match relies on.
  expect(() => registry.handle('app:getVersion', () => '2')).toThrow('app:getVersion');
});
