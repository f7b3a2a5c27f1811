/*
 * Asks a real server for files from a temporary folder and checks status, type, caching and
 * packing. Odd paths go through `get`, which sends them unaltered; the packing test uses `fetch`,
 * which asks for gzip and unpacks it by itself.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, request as httpRequest } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { serveRendererFiles } from './rendererFiles';

const root = mkdtempSync(join(tmpdir(), 'corvane-pages-'));
const folder = join(root, 'renderer');
const server = createServer(serveRendererFiles(folder));

beforeAll(async () => {
  mkdirSync(join(folder, 'assets'), { recursive: true });
  writeFileSync(join(folder, 'index.html'), 'the page');
  writeFileSync(join(folder, 'assets', 'app.js'), 'run()');
  // Lies beside the served folder, so a path that climbs out of it would have something to find.
  writeFileSync(join(root, 'config.json'), 'secret');
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
});
afterAll(() => {
  server.close();
  rmSync(root, { recursive: true });
});

/** Sends the path as it stands, where `fetch` would tidy it up. */
const get = (path: string) =>
  new Promise((resolve, reject) => {
    const { port } = server.address() as AddressInfo;
    httpRequest({ host: '127.0.0.1', port, path }, (response) => {
      const { statusCode, headers } = response;
      // The body is not looked at, but has to be read off for the response to end.
      response.resume();
      resolve([statusCode, headers['content-type'], headers['cache-control']]);
    })
      .on('error', reject)
      .end();
  });

// An encoded slash survives URL parsing, so `/..%2fconfig.json` still points outside and gets 403.
// `/%2e%2e/config.json` is resolved by the parser to `/config.json`, which the folder lacks, hence
// 404. `//[` is no URL at all and is refused before any caching header is set.
test.each([
  ['/', [200, 'text/html; charset=utf-8', 'no-store']],
  ['/assets/app.js?v=1', [200, 'text/javascript', 'public, max-age=3600']],
  ['/assets', [404, undefined, 'no-store']],
  ['/missing.js', [404, undefined, 'no-store']],
  ['/..%2fconfig.json', [403, undefined, 'no-store']],
  ['/%2e%2e/config.json', [404, undefined, 'no-store']],
  ['/a%00', [404, undefined, 'no-store']],
  ['/%E0%A4%A', [400, undefined, 'no-store']],
  ['//[', [400, undefined, undefined]],
])('%s', async (path, answer) => expect(await get(path)).toEqual(answer));

test.each([
  ['app.js', 'gzip'],
  ['globe.webp', null],
])('%s is sent with the packing %s', async (name, packing) => {
  // Both files hold the same text, so the type that follows from the name makes the difference.
  writeFileSync(join(folder, 'assets', name), 'run()');
  const { port } = server.address() as AddressInfo;
  const file = await fetch(`http://127.0.0.1:${port}/assets/${name}`);
  expect([file.headers.get('content-encoding'), await file.text()]).toEqual([packing, 'run()']);
});
