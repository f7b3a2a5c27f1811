/*
 * Tries the HTTP client on a local server that takes its orders from the address: the first part
 * of the path is the status, the second the body, and a few words call for special behaviour, such
 * as a body that stalls, breaks off or never ends. The server is shared by the tests, while logger
 * and client are new for each, so that warnings can be counted.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Readable } from 'node:stream';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { z } from 'zod';
import { createTestLogger } from '../logging/testLogger';
import { createHttpClient } from './proxyFetch';

/** A service gone wrong: it writes for as long as somebody reads. */
function* endless() {
  // The next piece is made when the stream asks for it, so an answer without end needs little
  // memory here.
  while (true) yield '['.repeat(1024 * 1024);
}

/**
 * Three bytes in UTF-8, sent as one and two. Decoding each chunk by itself would spoil the
 * character.
 */
const EURO = Buffer.from('€');
let server: Server;
let base: string;
let logger: ReturnType<typeof createTestLogger>;
let http: ReturnType<typeof createHttpClient>;

beforeAll(async () => {
  server = createServer((request, response) => {
    // "/200/metar" splits into an empty part, "200" and "metar". Decoding brings back the quotes
    // and brackets that were escaped in the address.
    const [, status, body = ''] = decodeURI(request.url ?? '').split('/');
    if (body === 'agent') response.end(request.headers['user-agent']);
    else if (body === 'split') {
      response.write(EURO.subarray(0, 1));
      setTimeout(() => response.end(EURO.subarray(1)), 20);
    } else if (body === 'stalled') response.writeHead(200).write('half');
    else if (body === 'endless') Readable.from(endless()).pipe(response);
    else if (body === 'cut') response.write('half', () => response.destroy());
    else response.writeHead(Number(status)).end(body);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});
beforeEach(() => {
  logger = createTestLogger();
  http = createHttpClient({ fetch, appVersion: '1.2.3', logger });
});

// The limit itself is still allowed: five bytes pass and the sixth fails. Time-out and excess
// answer without a status, although the server sent 200.
test.each([
  ['/200/metar', {}, { data: 'metar', error: null, statusCode: 200 }],
  ['/200/', {}, { data: '', error: null, statusCode: 200 }],
  ['/204/', {}, { data: '', error: null, statusCode: 204 }],
  ['/200/agent', {}, { data: 'Corvane/1.2.3', error: null, statusCode: 200 }],
  ['/200/split', {}, { data: '€', error: null, statusCode: 200 }],
  ['/201/made', {}, { data: 'made', error: 'HTTP 201', statusCode: 201 }],
  ['/404/', {}, { data: null, error: 'HTTP 404', statusCode: 404 }],
  ['/200/12345', { maxBytes: 5 }, { data: '12345', error: null, statusCode: 200 }],
  ['/200/123456', { maxBytes: 5 }, { data: null, error: 'Response larger than 5 bytes' }],
  ['/200/stalled', { timeoutMs: 60 }, { data: null, error: 'Timeout after 60ms' }],
])('proxyFetch of %s', async (path, options, result) => {
  expect(await http.proxyFetch(base + path, options)).toEqual(result);
  expect(logger.lines).toHaveLength(result.error ? 1 : 0);
});

// Downloads accept 200 to 299, so 206 is fine here. The answer that is cut off keeps its 200,
// because the head had arrived before the body failed.
test.each([
  ['/204/', { data: '', error: null, statusCode: 204 }],
  ['/206/part', { data: 'part', error: null, statusCode: 206 }],
  ['/500/trouble', { data: null, error: 'HTTP 500', statusCode: 500 }],
  ['/200/cut', { data: null, error: expect.stringContaining('closed'), statusCode: 200 }],
])('proxyDownload of %s', async (path, result) => {
  const { data, ...rest } = await http.proxyDownload(base + path);
  expect({ data: data && Buffer.from(data).toString(), ...rest }).toEqual(result);
});

test.each([
  ['/200/{"id":7}', { data: { id: 7 }, error: null, statusCode: 200 }],
  ['/200/<html>', { data: null, error: 'Not JSON', statusCode: 200 }],
  ['/200/{"id":"7"}', { data: null, error: expect.stringMatching(/^Unexpected answer: id: /) }],
  ['/503/{"id":7}', { data: null, error: 'HTTP 503', statusCode: 503 }],
  ['/200/endless', { data: null, error: 'Response larger than 67108864 bytes' }],
])('fetchJson of %s', async (path, result) => {
  const schema = z.object({ id: z.number() });
  expect(await http.fetchJson(base + path, schema)).toMatchObject(result);
  // One warning for each failure: what fetchText has logged, such as the 503, is not logged again
  // by fetchJson.
  expect(logger.lines).toHaveLength(result.error ? 1 : 0);
});

test('a service out of reach is an answer and a warning that say why', async () => {
  const { data, error } = await http.proxyFetch('http://127.0.0.1:1/plan?username=ann');
  expect(data).toBeNull();
  expect(error).toBeTruthy();
  // The path must be followed at once by "failed in", which proves that the query with the user
  // name is left out.
  expect(logger.lines[0]).toMatch(/^\[warn\] \[Main\] proxyFetch http:\S+\/plan failed in \d+ms: /);
  expect(logger.lines[0]).toContain(error);
});
