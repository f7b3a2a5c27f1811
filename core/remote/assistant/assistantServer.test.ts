/*
 * Runs a real server on a port of the system's choosing and talks to it as programs would: with
 * two generations of MCP client, with bare HTTP requests and with `fetch`. `beforeEach` starts a
 * new server and resets the shared mocks, and `afterEach` stops it, so the helpers read the port
 * only when they are called. `callTool` stands in for the program behind the tools, and
 * `onRequest` shows which requests got past the checks. The tests cover what a tool call turns
 * into on its way in and out, what is refused with which status, and how connections end.
 */
import { request as httpRequest } from 'node:http';
import { text } from 'node:stream/consumers';
import type { AssistantResult, AssistantToolCall } from '@common/assistant/command';
import { ASSISTANT_TOOLS } from '@common/assistant/tools';
import { createTestLogger } from '@core/logging/testLogger';
import { Client, StreamableHTTPClientTransport } from '@modelcontextprotocol/client';
import { Client as OldClient } from '@modelcontextprotocol/sdk/client/index.js';
import { StreamableHTTPClientTransport as OldTransport } from '@modelcontextprotocol/sdk/client/streamableHttp.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type AssistantServer, startAssistantServer } from './assistantServer';

/**
 * One of the tests searches the log for this text, so it has to be something that no message
 * contains by chance.
 */
const KEY = 'f'.repeat(64);
const bearer = { Authorization: `Bearer ${KEY}` };
const calledBy = { name: 'a test', version: '1' };

let server: AssistantServer;
const logger = createTestLogger();
const callTool = vi.fn<(call: AssistantToolCall) => Promise<AssistantResult>>();
const onRequest = vi.fn();

beforeEach(async () => {
  callTool.mockReset().mockResolvedValue({ ok: true, data: { done: true } });
  onRequest.mockReset();
  // With port 0 the system picks a free one, so a run does not depend on a fixed port being free.
  server = await startAssistantServer(
    { port: 0 },
    { appVersion: '1.2.3', getToken: () => KEY, callTool, onRequest, log: logger.main },
  );
});
afterEach(() => server.stop());

/**
 * A function, since the port is known only after `beforeEach` and can differ from test to test.
 */
const address = () => new URL(`http://127.0.0.1:${server.port}/mcp`);
const withKey = { requestInit: { headers: bearer } };

async function connectToday() {
  const client = new Client(calledBy, { versionNegotiation: { mode: 'auto' } });
  await client.connect(new StreamableHTTPClientTransport(address(), withKey));
  return client;
}

async function connectOld() {
  const client = new OldClient(calledBy);
  await client.connect(new OldTransport(address(), withKey));
  return client;
}

test.each([
  ['today’s protocol', connectToday],
  ['the one before', connectOld],
])('a client of %s lists the tools and calls them', async (_protocol, connect) => {
  const client = await connect();
  const { tools } = await client.listTools();
  expect(tools.map(({ name }) => name)).toEqual(ASSISTANT_TOOLS.map(({ name }) => name));
  // This depends on the order of `ASSISTANT_TOOLS`: `open_airport` has to stay the third. Only
  // `icao` is required, while `tab` may be left out.
  expect(tools[2]).toMatchObject({
    name: 'open_airport',
    annotations: { readOnlyHint: false, destructiveHint: false, openWorldHint: false },
    inputSchema: { required: ['icao'], properties: { tab: { enum: ['info', 'start', 'proc'] } } },
  });

  // No tool argument is called `colour`. It is dropped on the way, not refused, and ` egll ` is
  // trimmed and put in capitals before `callTool` sees it.
  const open = (icao: string) =>
    client.callTool({ name: 'open_airport', arguments: { icao, colour: 'red' } });
  expect((await open(' egll ')).content).toEqual([{ type: 'text', text: '{"done":true}' }]);
  expect(callTool).toHaveBeenCalledExactlyOnceWith({
    name: 'open_airport',
    args: { icao: 'EGLL' },
  });
  // A tool that fails is still an answer: the client's promise resolves, and `isError` tells the
  // assistant to read the text as a failure.
  callTool.mockResolvedValue({ ok: false, error: 'X-Plane has no airport with the ID ZZZZ.' });
  expect(await open('ZZZZ')).toMatchObject({
    isError: true,
    content: [{ type: 'text', text: 'X-Plane has no airport with the ID ZZZZ.' }],
  });
  // The tool's own rules turn this ID down before `callTool` is reached, so the count stays at
  // two, for EGLL and ZZZZ.
  const refused = await open('L-1');
  expect(refused.isError).toBe(true);
  expect(JSON.stringify(refused.content)).toContain('An airport ID is 2 to 7 letters or digits');
  expect(callTool).toHaveBeenCalledTimes(2);

  callTool.mockResolvedValue({ ok: true, image: { base64: 'AAAA', mimeType: 'image/jpeg' } });
  const picture = await client.callTool({ name: 'screenshot' });
  expect(picture.content).toEqual([{ type: 'image', data: 'AAAA', mimeType: 'image/jpeg' }]);
  await client.close();
});

/** A request as it stands, which `fetch` would make proper. */
async function send({
  path = '/mcp',
  method = 'POST',
  headers = {} as Record<string, string>,
  body = '{}',
} = {}) {
  const request = httpRequest({ host: '127.0.0.1', port: server.port, path, method, headers });
  const { promise, resolve, reject } = Promise.withResolvers<[number?, string?]>();
  request.on('error', reject);
  // Resolves only when the whole answer is read, so status and text can be compared as a pair.
  request.on('response', async (response) => resolve([response.statusCode, await text(response)]));
  request.end(body);
  return promise;
}

test('what a browser sends, or a program without the key, comes no further', async () => {
  const port = server.port;
  // Each case differs from a good request in one respect, and the answers below stand in the same
  // order. An empty `Origin` is refused as well, because its mere presence counts. Only a query is
  // cut from the path, so the slash at the end makes it another one. Two keys do not fit the
  // pattern for a single word after `Bearer`. The long text is valid JSON of 262,143 letters and
  // two quotes, 262,145 bytes, which is one more than the limit.
  const cases = {
    'a page of another site': { headers: { ...bearer, Origin: 'https://evil.example' } },
    'a page without a site': { headers: { ...bearer, Origin: '' } },
    'a name that leads here': { headers: { ...bearer, Host: `evil.example:${port}` } },
    'another path': { path: '/mcp/', headers: bearer },
    'a browser that looks': { method: 'GET', headers: bearer },
    'no key': {},
    'two keys': { headers: { Authorization: `Bearer ${KEY} ${KEY}` } },
    'no JSON': { headers: bearer, body: '{' },
    'a long text': { headers: bearer, body: `"${'x'.repeat(262_143)}"` },
  };
  // All are sent at once from the same address. Only two of them fail for their key, far fewer
  // than the 30 that would turn answers into 429.
  const answers = Object.values(cases).map(send);
  expect(await Promise.all(answers)).toEqual([
    [403, 'Forbidden'],
    [403, 'Forbidden'],
    [403, 'Forbidden'],
    [404, 'Not Found'],
    [405, 'Method Not Allowed'],
    [401, 'Unauthorized'],
    [401, 'Unauthorized'],
    [400, 'Bad Request'],
    [413, 'Payload Too Large'],
  ]);
  // Even the two requests with the right key and a bad body are not reported, since that happens
  // only after the JSON is parsed.
  expect(onRequest).not.toHaveBeenCalled();
  expect(logger.lines.join()).not.toContain(KEY);
});

test('no connection is kept, which could end just as the next request comes in', async () => {
  const headers = { ...bearer, Accept: 'application/json, text/event-stream' };
  const body = JSON.stringify({ jsonrpc: '2.0', id: 1, method: 'ping' });
  // The two take different ways to the same header: the POST gets it once its body is read, the
  // GET from the refusal with 405.
  const answers = [
    await fetch(address(), { method: 'POST', headers, body }),
    await fetch(address(), { headers }),
  ];
  const connections = answers.map((answer) => answer.headers.get('Connection'));
  expect(connections).toEqual(['close', 'close']);
});

test('a call that waits is still answered when the server stops', async () => {
  const answer = Promise.withResolvers<AssistantResult>();
  callTool.mockReturnValue(answer.promise);
  const client = await connectToday();
  const call = client.callTool({ name: 'launch_flight' });
  // The call has to be under way inside the server before it stops, or it would find no connection
  // at all.
  await vi.waitFor(() => expect(callTool).toHaveBeenCalled());
  // Not awaited yet: stopping waits for open requests, and cuts them after a second. The answer
  // has to be given in between.
  const stopped = server.stop();
  answer.resolve({ ok: false, error: 'AI assistant access was turned off.' });
  expect(await call).toMatchObject({ isError: true });
  await stopped;
  // The port is closed by now, so a further request cannot connect.
  await expect(client.listTools()).rejects.toThrow();
});
