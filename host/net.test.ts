/*
 * Tests `net` by way of `createSystemFetch` against a real server on the loopback address. That
 * server is both the target and the proxy, and it answers with the host and path it was asked for,
 * so the text shows where a request was meant to go. The proxy test comes last because
 * `followSystemProxy` changes the whole process.
 */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createSystemFetch } from '@core/http/systemFetch';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { followSystemProxy, net } from './net';

/** Answers for itself and, as a proxy, for everybody else. */
const server = createServer(({ url = '', headers }, response) => {
  if (url === '/old') response.writeHead(302, { Location: '/new' }).end();
  else if (url === '/none') response.writeHead(204).end();
  else response.end(`${headers.host}${url}`);
}).on('connect', (_request, client) => {
  client.write('HTTP/1.1 200 Connected\r\n\r\n');
  // The tunnel's socket counts as a new connection to this same server, so the requests inside it
  // reach the handler above.
  server.emit('connection', client);
});
const fetch = createSystemFetch({ app: { whenReady: async () => undefined }, net: net as never });
let address: string;
let host: string;

beforeAll(async () => {
  // Port 0 has the system pick a free one, known only once the server listens.
  await once(server.listen(0, '127.0.0.1'), 'listening');
  host = `127.0.0.1:${(server.address() as AddressInfo).port}`;
  address = `http://${host}`;
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});

test('a redirect is followed, or told of where it must not be', async () => {
  expect(await (await fetch(`${address}/old`)).text()).toBe(`${host}/new`);
  const manually = (path: string) => fetch(address + path, { redirect: 'manual' });
  const redirect = await manually('/old');
  // The server sent just `/new`; `net` resolves it against the address asked for.
  expect([redirect.status, redirect.headers.get('Location')]).toEqual([302, `${address}/new`]);
  expect(await (await manually('/new')).text()).toBe(`${host}/new`);
  expect((await manually('/none')).status).toBe(204);
  await expect(fetch('http://127.0.0.1:1', { redirect: 'manual' })).rejects.toThrow();
});

test('the proxy of the environment is asked for everything but the own computer', async () => {
  vi.stubEnv('HTTP_PROXY', address);
  followSystemProxy();
  const outside = await fetch('http://weather.example/report');
  // No server has this name, so only the proxy can have answered.
  expect(await outside.text()).toBe('weather.example/report');
  expect(await (await fetch(`${address}/own`)).text()).toBe(`${host}/own`);

  const complain = vi.spyOn(console, 'error').mockReturnValue();
  vi.stubEnv('HTTP_PROXY', 'proxy:8080');
  followSystemProxy();
  expect(complain).toHaveBeenCalledOnce();
});
