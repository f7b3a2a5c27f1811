/*
 * Runs a real tablet server on the loopback address and talks to it as browsers do, with `fetch`
 * for pages and `ws` for connections. Each test gets a fresh server, registry and token, while the
 * logger is shared and only emptied. `pair` collects the frames a tablet receives, and `refusal`
 * gives the status of a connection that is turned down. The tests cover pairing, calls, long
 * answers, events and the end of connections.
 */
import { once } from 'node:events';
import { connect } from 'node:net';
import { PAIRING_RESET, PROGRAM_ENDED } from '@common/remote/tabletFrame';
import { createTestRegistry } from '@core/bridge/testRegistry';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { z } from 'zod';
import { startTabletServer, type TabletServer } from './tabletServer';

/**
 * The blank shows that the token survives encoding: it is `a%20secret` both in the address and in
 * the cookie.
 */
const TOKEN = 'a secret';
const COOKIE = 'corvane_pairing=a%20secret';

let server: TabletServer;
let bridge: ReturnType<typeof createTestRegistry>;
/**
 * The server reads this variable through `getToken`, so a test can change the token while the
 * server runs.
 */
let token: string;
const logger = createTestLogger();
let onClientDisconnected: ReturnType<typeof vi.fn<(id: string) => void>>;

beforeEach(async () => {
  token = TOKEN;
  logger.lines.length = 0;
  onClientDisconnected = vi.fn();
  bridge = createTestRegistry();
  // Port 0 lets the system choose a free one, and `server.port` tells which it was.
  server = await startTabletServer(
    { port: 0, host: '127.0.0.1' },
    {
      registry: bridge.registry,
      getToken: () => token,
      servePage: (_request, response) => response.end('the page'),
      onClientConnected: () => undefined,
      onClientDisconnected,
      onClientsChanged: () => undefined,
      log: logger.main,
    },
  );
});
afterEach(() => server.stop(PROGRAM_ENDED));

const get = (path: string, cookie = '') =>
  fetch(`http://127.0.0.1:${server.port}${path}`, { headers: { cookie } });

/** A paired browser's connection. */
async function pair(headers: Record<string, string> = { cookie: COOKIE }) {
  const socket = new WebSocket(`ws://127.0.0.1:${server.port}/ws`, { headers });
  const frames: unknown[] = [];
  socket.on('message', (data) => frames.push(JSON.parse(data.toString())));
  await once(socket, 'open');
  return {
    socket,
    frames,
    send: (frame: unknown) => socket.send(JSON.stringify(frame)),
    closed: once(socket, 'close').then(([code]) => code as number),
  };
}

/** The status with which a connection is refused. */
async function refusal(path: string, headers: Record<string, string>): Promise<number> {
  const socket = new WebSocket(`ws://127.0.0.1:${server.port}${path}`, { headers });
  // `ws` emits this when the server answers with a plain HTTP status instead of an upgrade.
  const [, response] = await once(socket, 'unexpected-response');
  // The body is read and dropped, so that the connection can end.
  response.resume();
  return response.statusCode;
}

test('an address with the token pairs a browser, whose cookie then stands for it', async () => {
  // The outdated cookie is sent along to show that the token in the address wins over it.
  const paired = await get('/?token=a%20secret', 'corvane_pairing=old');
  expect(await paired.text()).toBe('the page');
  expect(paired.headers.get('set-cookie')).toBe(`${COOKIE}; Path=/; HttpOnly; SameSite=Lax`);
  const file = await get('/app.js', `theme=dark; ${COOKIE}`);
  expect([file.status, file.headers.get('set-cookie')]).toEqual([200, null]);

  // No token at all, a wrong one in the address that a good cookie can not make up for, and a
  // cookie with broken percent encoding, which must be refused and not throw.
  for (const [path, cookie] of [
    ['/'],
    ['/?token=guess', COOKIE],
    ['/', 'corvane_pairing=%'],
  ] as const) {
    const refused = await get(path, cookie);
    expect([refused.status, await refused.text()]).toEqual([401, 'Scan the QR code in Corvane']);
  }
  // The refused requests are logged by their path without the query, so a token that was tried
  // does not end up in the log.
  expect(logger.lines.join()).not.toContain('guess');
});

test('who guesses is shut out, with the right token too', async () => {
  // Thirty wrong tokens from one address are enough for the guard to turn down the right one as
  // well. An upgrade answers every failed check with 401, so the last line does not see 429.
  for (let guesses = 0; guesses < 30; guesses++) await get(`/?token=${guesses}`);
  const refused = await get(`/?token=${TOKEN}`);
  expect([refused.status, await refused.text()]).toEqual([429, 'Too many attempts']);
  expect(await refusal('/ws', { cookie: COOKIE })).toBe(401);
});

test('only a paired page of this very server gets a connection', async () => {
  const own = `http://127.0.0.1:${server.port}`;
  // The path is checked first, then the token, then the origin. So the wrong path gives 404
  // despite a good cookie, and the three foreign origins give 403 only because their cookie is
  // good. A page opened from a file sends the text `null` as its origin.
  const attempts = {
    elsewhere: await refusal('/other', { cookie: COOKIE }),
    unpaired: await refusal('/ws', { origin: own }),
    'another site': await refusal('/ws', { cookie: COOKIE, origin: 'https://evil.example' }),
    'another port': await refusal('/ws', { cookie: COOKIE, origin: 'http://127.0.0.1:1' }),
    'a file': await refusal('/ws', { cookie: COOKIE, origin: 'null' }),
  };
  expect(Object.values(attempts)).toEqual([404, 401, 403, 403, 403]);
  const { frames, send } = await pair({ cookie: COOKIE, origin: own });
  bridge.registry.handle('app:getVersion', () => '1.2.3');
  send({ t: 'req', id: 7, ch: 'app:getVersion' });
  await vi.waitFor(() => expect(frames).toEqual([{ t: 'res', id: 7, ok: true, value: '1.2.3' }]));
});

test('calls are answered as they finish, and whatever is no call is ignored', async () => {
  const slow = Promise.withResolvers<string>();
  bridge.registry.handle('app:getVersion', () => slow.promise);
  bridge.registry.handle('app:getLogPath', () => '/log');
  const { socket, frames, send } = await pair();
  // The first is no JSON, and the others are JSON without the shape of a call.
  for (const frame of ['{', '7', 'null', '[]', '{"t":"req"}']) socket.send(frame);
  // Arguments that are no list make the frame invalid, and `res` is a kind that the server does
  // not read. Neither gets an answer, so id 1 is missing from the frames below.
  send({ t: 'req', id: 1, ch: 'app:getVersion', args: {} });
  send({ t: 'res', id: 1, ch: 'app:getVersion', args: [] });
  send({ t: 'req', id: 2, ch: 'app:getVersion', args: [] });
  // Arguments may be left out and count as none. This call overtakes the one with id 2, which
  // still waits for `slow`.
  send({ t: 'req', id: 3, ch: 'app:getLogPath' });
  await vi.waitFor(() => expect(frames).toHaveLength(1));
  slow.resolve('1.2.3');
  await vi.waitFor(() => expect(frames).toHaveLength(2));
  expect(frames).toEqual([
    { t: 'res', id: 3, ok: true, value: '/log' },
    { t: 'res', id: 2, ok: true, value: '1.2.3' },
  ]);
});

test('a long answer is fetched beside the connection, from the same address while it is the same', async () => {
  // Seven characters 200,000 times make 1,400,000, above the limit of 1,000,000 for an answer sent
  // over the connection itself.
  const names = ['München'.repeat(200_000)];
  bridge.registry.handle('data:getDistinctCountries', () => names);
  const { frames, send } = await pair();
  const ask = async (id: number) => {
    send({ t: 'req', id, ch: 'data:getDistinctCountries' });
    // The ids count up from 1 and each call has one answer, so the answer to `id` is the frame at
    // `id - 1`.
    await vi.waitFor(() => expect(frames).toHaveLength(id));
    return (frames[id - 1] as { address: string }).address;
  };
  const address = await ask(1);
  expect(await (await get(address, COOKIE)).json()).toEqual({ ok: true, value: names });
  // Knowing the address is not enough: the request needs the cookie too.
  expect((await get(address)).status).toBe(401);
  expect(await ask(2)).toBe(address);
  // The same array now holds more, so its text differs and needs another address.
  names.push('Zürich');
  expect(await ask(3)).not.toBe(address);
});

test('an event is written once for all tablets, and anew once its content has changed', async () => {
  const tablets = await Promise.all([pair(), pair()]);
  // `JSON.stringify` calls this once for each time the payload is written, so it counts the writes
  // and not the tablets.
  const toJSON = vi.fn(() => 'state');
  const payload = { toJSON };
  server.broadcast('flights:event', [payload]);
  // Gives the microtask that forgets the last frame its turn. Without this pause the second event
  // would be the same as the first and reuse its frame.
  await Promise.resolve();
  server.broadcast('flights:event', [payload]);
  for (const { frames } of tablets) {
    await vi.waitFor(() => expect(frames).toHaveLength(2));
    expect(frames[0]).toEqual({ t: 'ev', ch: 'flights:event', args: ['state'] });
  }
  expect(toJSON).toHaveBeenCalledTimes(2);
});

test('from a reset on an old tablet is neither heard nor told anything, and soon cut off', async () => {
  const tablet = await pair();
  const heard = vi.fn();
  bridge.registry.on('analytics:track', z.tuple([z.string(), z.any()]), heard);
  // Never reads, and so never answers the end of its connection.
  const stuck = connect(server.port, '127.0.0.1');
  stuck.write(
    `GET /ws HTTP/1.1\r\nHost: x\r\nCookie: ${COOKIE}\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n` +
      'Sec-WebSocket-Version: 13\r\nSec-WebSocket-Key: dGhlIHNhbXBsZSBub25jZQ==\r\n\r\n',
  );
  await vi.waitFor(() => expect(server.clients()).toHaveLength(2));
  stuck.pause();

  // Sent while the connection is still open, but it reaches the server only after the reset below,
  // which must keep it from being heard.
  tablet.send({ t: 'send', ch: 'analytics:track', args: ['late', {}] });
  server.disconnectAll(PAIRING_RESET);
  token = 'a new one';
  // Carries the new token, which a tablet that is being cut off must not learn.
  server.broadcast('remote:statusChanged', [{ token }]);
  expect(await tablet.closed).toBe(PAIRING_RESET.code);
  expect([heard.mock.calls, tablet.frames]).toEqual([[], []]);
  // The paused connection goes only when the server ends it by force after a second, hence the
  // longer wait.
  await vi.waitFor(() => expect(server.clients()).toEqual([]), { timeout: 3000 });
  expect(onClientDisconnected).toHaveBeenCalledTimes(2);
  expect(await refusal('/ws', { cookie: COOKIE })).toBe(401);
  stuck.destroy();
});
