/*
 * Tests the way of an error or log line to the crash-report service: which errors count as a full
 * disk, which form a forwarded line takes, and what a report contains on arrival. The first tests
 * call pure functions with fixed inputs. The last one runs the real reporter against a local HTTP
 * server that stores each request body in `received`, unpacked where needed, so it checks what
 * actually goes over the wire. Server and folder are made once before the tests and removed after
 * them.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gunzipSync } from 'node:zlib';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { createCrashReporter } from './crashReporter';
import { isDiskFullError } from './diskFull';
import { createLogForwardFilter, toForwardedLogLine } from './logForwarding';
import { startCrashReports } from './startCrashReports';

// The cases cover a code on the error itself, a code two causes down, a message and a plain
// string. `XENOSPCX` must fail because the code has to stand as a word of its own.
test.each([
  [Object.assign(new Error('write'), { code: 'ENOSPC' }), true],
  [new Error('a', { cause: new Error('b', { cause: { code: 'ENOSPC' } }) }), true],
  [new Error('ENOSPC: no space left on device'), true],
  ['write ENOSPC', true],
  [new Error('XENOSPCX'), false],
  [undefined, false],
])('disk full: %o', (error, isFull) => {
  expect(isDiskFullError(error)).toBe(isFull);
});

// The tag in brackets becomes a lower-case scope, and the first text or Error after the message
// becomes `error`, so `{ ms: 5 }` is passed over. `[Renderer Console]` contains a space, so it is
// no tag and stays in the message.
test.each([
  [
    ['[Main] Failed', new Error('/home/ann/x')],
    'Failed',
    { scope: 'main', error: '/home/<user>/x' },
  ],
  [['[IPC]  Slow', { ms: 5 }, 'text'], 'Slow', { scope: 'ipc', error: 'text' }],
  [['[Renderer Console] Odd', ''], '[Renderer Console] Odd', { scope: 'default' }],
])('forwarded form of %o', (values, message, attributes) => {
  expect(toForwardedLogLine('warn', values)).toEqual({ level: 'warn', message, attributes });
});

test('each message is forwarded once, and only fifty of them', () => {
  const filter = createLogForwardFilter();
  const forward = (message: string) => filter('warn', [message])?.message;

  expect(filter('info', ['Started'])).toBeNull();
  expect(forward('[Renderer Console] Image "x" could not be loaded. Add it')).toBeUndefined();
  expect(forward('x'.repeat(600))).toBe('x'.repeat(500));
  // Its first 500 characters equal those of the line before, and only these are compared, so it
  // counts as a repeat.
  expect(forward(`${'x'.repeat(500)} again`)).toBeUndefined();
  // The long line took the first of the fifty places, so 2 to 50 fill the other 49.
  for (let number = 2; number <= 50; number += 1) expect(forward(`${number}`)).toBe(`${number}`);
  expect(forward('50')).toBeUndefined();
  // The 51st distinct message is replaced by the notice; after that nothing passes.
  expect(forward('51')).toBe('Log forwarding paused after 50 lines this session');
  expect(forward('52')).toBeUndefined();
});

let server: Server;
let folder: string;
const received: string[] = [];
beforeAll(async () => {
  folder = mkdtempSync(join(tmpdir(), 'corvane-crash-'));
  server = createServer(async (request, response) => {
    const chunks: Buffer[] = [];
    for await (const chunk of request) chunks.push(chunk);
    const body = Buffer.concat(chunks);
    const isPacked = request.headers['content-encoding'] === 'gzip';
    received.push((isPacked ? gunzipSync(body) : body).toString());
    response.end('{}');
  });
  // Port 0 lets the system pick a free port, which the test reads back from `server.address()`.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
});
afterAll(() => {
  server.close();
  rmSync(folder, { recursive: true });
});

test('a report carries its tags and the scrubbed log, but no network loss or full disk', async () => {
  const logFilePath = join(folder, 'corvane.log');
  writeFileSync(logFilePath, 'Opened file:///home/ann/plan.fms\n');
  const crashReporter = createCrashReporter();
  const { port } = server.address() as AddressInfo;
  await startCrashReports({
    crashReporter,
    config: {
      ensureCrashReportId: () => 'report-id',
      readXPlaneVersionCache: () => ({ version: '12.1.4-r1', isSteam: false }),
    },
    appVersion: '1.2.3',
    logFilePath,
    fetch,
    address: `http://${'a'.repeat(32)}@127.0.0.1:${port}/1`,
  });

  // These two must never arrive. They are captured before the report that the test waits for, and
  // the last expectation looks for them in everything received.
  crashReporter.captureException(new Error('net::ERR_NETWORK_CHANGED'));
  crashReporter.captureException(Object.assign(new Error('write'), { code: 'ENOSPC' }));
  crashReporter.withDetails({ fingerprint: ['startup-failed'], tags: { stage: 'load' } }, () =>
    crashReporter.captureException(new Error("open '/home/ann/x'"), { tags: { scope: 'main' } }),
  );
  const timed = { name: 'airports.list', op: 'data.load' };
  await crashReporter.timeSpan(timed, async (addAttributes) => addAttributes({ cached: true }));
  // Sending goes on in the background, so the test waits until both the error and the span's
  // attribute have come in.
  await vi.waitFor(() => expect(received.join()).toMatch(/open '.*"cached":/s), 5000);

  // An envelope is text in lines: its header, the header of the first item, the event as JSON at
  // index 2, the header of the attachment, and from index 4 the log, which has line breaks of its
  // own and is therefore joined again.
  const [event, log] = received
    .filter((envelope) => envelope.includes('"exception"'))
    .map((envelope) => envelope.split('\n'))
    .flatMap((lines) => [JSON.parse(lines[2] ?? ''), lines.slice(4).join('\n')]);
  expect(event).toMatchObject({
    release: 'corvane@1.2.3',
    environment: 'production',
    fingerprint: ['startup-failed'],
    tags: { stage: 'load', scope: 'main', 'xplane.version': '12.1.4-r1' },
    user: { id: 'report-id' },
    exception: { values: [{ value: "open '/home/<user>/x'" }] },
  });
  // Frames run from the outermost call to the innermost, so the last one is where the error was
  // made.
  expect(event.exception.values[0].stacktrace.frames.at(-1).filename).toContain(
    'crashReports.test',
  );
  expect(event).not.toHaveProperty('server_name');
  expect(log).toBe('Opened file:///home/<user>/plan.fms\n');
  expect(received.join()).not.toMatch(/NETWORK_CHANGED|ENOSPC/);
});
