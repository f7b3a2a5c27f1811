/*
 * Runs the proxy between two real local servers, one of which echoes what reached it. This shows
 * both directions at once: the request in the echoed text, the answer in its status and header.
 */
import { once } from 'node:events';
import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { afterEach, expect, test } from 'vitest';
import { proxyDevServer } from './devServerProxy';

const servers: ReturnType<typeof createServer>[] = [];
afterEach(() => {
  // `splice(0)` empties the list as it closes the servers, so the next test starts with none.
  for (const server of servers.splice(0)) server.close();
});

async function serve(listener: RequestListener): Promise<string> {
  // Port 0 has the system choose a free port, which is known only after 'listening'.
  const server = createServer(listener).listen(0, '127.0.0.1');
  servers.push(server);
  await once(server, 'listening');
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
}

test('requests and answers pass as they are, and a server that is gone is told', async () => {
  const devServer = await serve(async (request, response) => {
    const { method, url, headers } = request;
    response.writeHead(201, { 'X-Kind': 'module' });
    response.end([method, url, headers.host, await text(request)].join(' '));
  });
  const proxy = await serve(proxyDevServer(devServer));
  const answer = await fetch(`${proxy}/src/main.tsx?t=1`, { method: 'POST', body: 'hello' });
  expect([answer.status, answer.headers.get('x-kind')]).toEqual([201, 'module']);
  // The host is the development server's own, not the proxy's: the proxy replaces that header.
  expect(await answer.text()).toBe(`POST /src/main.tsx?t=1 ${new URL(devServer).host} hello`);

  // Nothing is expected to listen on port 1, so the connection fails before any header is sent,
  // which is the case answered with 502.
  const nobody = await serve(proxyDevServer('http://127.0.0.1:1'));
  expect((await fetch(nobody)).status).toBe(502);
});
