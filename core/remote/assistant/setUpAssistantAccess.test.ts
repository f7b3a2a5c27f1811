/*
 * Tests assistant access from end to end: a real MCP client calls tools over HTTP, while a made-up
 * page stands in for the main window. `connect` writes a free port to the settings, turns access
 * on and connects with the key it gets back. A command then reaches the page through `send`, where
 * `sentCommand` picks it up, and the test answers as the page would, with `assistant:result`.
 * Tests replace `page` or set it to null to change the window under a running server.
 */
import { EventEmitter, once } from 'node:events';
import { request as httpRequest } from 'node:http';
import { text } from 'node:stream/consumers';
import type { AssistantCommand, AssistantResult } from '@common/assistant/command';
import type { AssistantStatus } from '@common/remote/access';
import { Client, StreamableHTTPClientTransport } from '@modelcontextprotocol/client';
import type { BrowserWindow } from 'electron';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createTestFoundation, takePort } from '../testFoundation';
import { setUpAssistantAccess } from './setUpAssistantAccess';

let program: ReturnType<typeof createTestFoundation>;
let access: ReturnType<typeof setUpAssistantAccess>;
let page: ReturnType<typeof createPage> | null;

beforeEach(() => {
  program = createTestFoundation();
  page = createPage();
  // Reads `page` at each call, so a window that is replaced or closed during a test is noticed.
  const current = () => page && ({ webContents: page } as unknown as BrowserWindow);
  access = setUpAssistantAccess(program.foundation, { mainWindow: { current } });
});
afterEach(async () => {
  await access.stop();
  program.remove();
});

/** The main window's page, as wide as the pilot's screen. It is blank while its secrets show. */
function createPage(width = 2560) {
  let style = '';
  // The picture holds its own width as text, so a test can tell from the bytes whether it was made
  // smaller.
  const image = (imageWidth: number) => ({
    isEmpty: () => imageWidth === 0,
    getSize: () => ({ width: imageWidth, height: 900 }),
    resize: (size: { width: number }) => image(size.width),
    toJPEG: () => Buffer.from(`${imageWidth} wide`),
  });
  // An event emitter, since a test has to announce that the page navigates. The `id` is what the
  // sender of an answer is compared by.
  return Object.assign(new EventEmitter(), {
    id: 5,
    send: vi.fn<(event: string, command: AssistantCommand) => void>(),
    isDestroyed: () => false,
    setBackgroundThrottling: vi.fn(),
    insertCSS: async (text: string) => {
      style = text;
      return 'key';
    },
    removeInsertedCSS: async () => {
      style = '';
    },
    // Without the style that hides secrets the picture has width 0 and counts as empty, so a
    // screenshot succeeds only while they are hidden.
    capturePage: async () => image(style.includes('[data-secret]') ? width : 0),
  });
}

const call = (name: Parameters<typeof program.call>[0], ...args: unknown[]) =>
  program.call(name, ...args) as Promise<AssistantStatus>;

/** An assistant program that the pilot has given the key. */
async function connect(name = 'Claude Code') {
  // Finds a free port by taking one and letting it go again, before the server is to listen there.
  const { port, free } = await takePort('127.0.0.1');
  await free();
  program.foundation.config.writeAssistantAccessConfig({ port });
  const { url, token } = await call('assistant:setEnabled', true);
  const client = new Client({ name, version: '1' });
  const requestInit = { headers: { Authorization: `Bearer ${token}` } };
  await client.connect(new StreamableHTTPClientTransport(new URL(url), { requestInit }));
  return {
    async callTool(tool: string) {
      const { content } = await client.callTool({ name: tool });
      const [item] = content;
      return item?.type === 'text' ? item.text : item;
    },
    url,
    token,
  };
}

async function sentCommand(): Promise<AssistantCommand> {
  // The command arrives only after a trip over HTTP, so it has to be waited for.
  await vi.waitFor(() => expect(page?.send).toHaveBeenCalled());
  const [event, command] = page?.send.mock.lastCall ?? [];
  expect(event).toBe('assistant:command');
  if (!command) throw new Error('Nothing was sent');
  return command;
}

test('only the page that a command was sent to answers it', async () => {
  const { callTool } = await connect();
  const answer = callTool('get_state');
  const { id, command } = await sentCommand();
  expect(command).toEqual({ name: 'get_state', args: {} });

  const result = (data: unknown): AssistantResult => ({ ok: true, data });
  // Three answers that must not count come before the right one: from a remote client with the
  // same `id`, from another window, and for another command. If one of them were taken, its text
  // would be the result.
  const asked = { id: 5, send: () => undefined, isDestroyed: () => false };
  program.callAs({ sender: asked, remote: true }, 'assistant:result', id, result('a tablet'));
  program.callAs({ sender: { ...asked, id: 6 } }, 'assistant:result', id, result('the strip'));
  program.callAs({ sender: asked }, 'assistant:result', id + 1, result('another command'));
  program.callAs({ sender: asked }, 'assistant:result', id, result('the window'));
  // The quotes belong to it, since data is passed on as JSON.
  expect(await answer).toBe('"the window"');
});

test('each failure is a sentence', async () => {
  const { callTool } = await connect();
  // The page is 2,560 wide, and the picture is brought down to 1,600.
  expect(await callTool('screenshot')).toEqual({
    type: 'image',
    data: Buffer.from('1600 wide').toString('base64'),
    mimeType: 'image/jpeg',
  });
  // An empty picture makes the capture throw. The assistant gets a general sentence and not the
  // error's own text.
  page = createPage(0);
  expect(await callTool('screenshot')).toBe('Corvane could not do that.');
  const interrupted = callTool('show_logbook');
  await sentCommand();
  // Another document in the main frame means that the page which got the command is gone, so the
  // call ends without its answer.
  page.emit('did-start-navigation', { isMainFrame: true, isSameDocument: false });
  expect(await interrupted).toContain('started anew before it answered');
  // Otherwise `sentCommand` would be content with the earlier `show_logbook` and not wait for the
  // new command.
  page.send.mockClear();
  const waiting = callTool('launch_flight');
  await sentCommand();
  expect(await call('assistant:setEnabled', false)).toMatchObject({ running: false, url: '' });
  expect(await waiting).toBe('AI assistant access was turned off.');

  // Access was turned off, so a new client is needed. The window closes only after it has
  // connected.
  const again = await connect();
  page = null;
  expect(await again.callTool('get_state')).toBe('Corvane has no open window.');
  expect(await again.callTool('screenshot')).toBe('Corvane has no open window.');
});

test('nothing is done for a request that was on its way when access was turned off', async () => {
  const { url, token } = await connect();
  const request = httpRequest(url, {
    method: 'POST',
    headers: {
      Authorization: `Bearer ${token}`,
      Accept: 'application/json, text/event-stream',
      'Content-Type': 'application/json',
      Expect: '100-continue',
    },
  });
  // Sends the headers without the body. Node's server replies with `continue` as it takes the
  // request on, so from then on the request has arrived and only its body is awaited.
  request.flushHeaders();
  await once(request, 'continue');
  // Not awaited until the end, because the server waits for this open request. The body follows
  // only after access is off.
  const turnedOff = call('assistant:setEnabled', false);
  const params = { name: 'launch_flight', arguments: {} };
  request.end(JSON.stringify({ jsonrpc: '2.0', id: 1, method: 'tools/call', params }));
  const [response] = await once(request, 'response');
  // The request is still answered, with the reason, but no command reaches the page.
  expect(await text(response)).toContain('AI assistant access was turned off.');
  expect(page?.send).not.toHaveBeenCalled();
  await turnedOff;
});

test('the pilot sees who is connected, and a new key shuts them out', async () => {
  const { callTool, url, token } = await connect('cursor-vscode');
  await callTool('screenshot');
  // The connection is tracked once, although the client sends several requests, and by its kind,
  // `cursor`, not by the name it gave.
  expect(program.tracked).toEqual([
    ['assistant_access_toggled', { enabled: true }],
    ['assistant_connected', { client: 'cursor' }],
  ]);
  expect((await call('assistant:getStatus')).clients).toMatchObject([
    { name: 'cursor-vscode', toolCalls: 1 },
  ]);
  expect(page?.setBackgroundThrottling).toHaveBeenLastCalledWith(false);

  const renewed = await call('assistant:resetToken');
  expect(renewed.token).toMatch(/^[0-9a-f]{64}$/);
  expect(renewed.token).not.toBe(token);
  // The client still sends the old key, which the running server now refuses.
  await expect(callTool('screenshot')).rejects.toThrow('Unauthorized');
  expect(program.events.at(-1)).toEqual(['assistant:statusChanged', renewed]);
  const headers = { Authorization: `Bearer ${renewed.token}` };
  // The broken JSON is on purpose: 400 shows that the new key was accepted at the same address,
  // since a wrong one would have given 401 before the body was read.
  expect((await fetch(url, { method: 'POST', headers, body: '{' })).status).toBe(400);
});
