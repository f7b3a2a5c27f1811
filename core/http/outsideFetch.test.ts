/*
 * Asks through a local server that echoes the path it receives, which shows where a request would
 * have gone.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, test } from 'vitest';
import { createOutsideFetch } from './outsideFetch';

test('a stand-in answers for every service, but never to a packaged build', async () => {
  const server = createServer(({ url }, response) => response.end(url));
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const standIn = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

  const ask = createOutsideFetch({ isPackaged: false, standIn, fetch });
  const answer = await ask('https://www.simbrief.com/api/xml.fetcher.php?userid=1');
  // Just "https:/" is replaced by the server's address: the second slash stays, and begins the
  // path with the service's name.
  expect(await answer.text()).toBe('/www.simbrief.com/api/xml.fetcher.php?userid=1');
  expect(createOutsideFetch({ isPackaged: true, standIn, fetch })).toBe(fetch);
  server.close();
});
