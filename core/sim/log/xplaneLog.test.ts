/*
 * Runs the log reader and opener against real files in a temporary folder that is made anew for
 * each test. Only the system's viewer is replaced, and a test logger collects the warnings to
 * compare.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { openXPlaneLog, readXPlaneLog, XPLANE_LOG_READ_LIMIT } from './xplaneLog';

let folder: string;
let logger: ReturnType<typeof createTestLogger>;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'corvane-log-'));
  logger = createTestLogger();
});
afterEach(() => rmSync(folder, { recursive: true }));

const read = () => readXPlaneLog(folder, logger);
const open = (failure = '') => openXPlaneLog(folder, { openPath: async () => failure }, logger);
const writeLog = (content: string) => writeFileSync(join(folder, 'Log.txt'), content);

test('a log is read whole up to the limit, and from there its last whole lines', async () => {
  // The mark takes 3 bytes and ø takes 2, so 9 characters of text make 12 bytes. The size counts
  // the mark, the data does not.
  writeLog('\uFEFFLøg\nend\n');
  expect(await read()).toEqual({
    kind: 'ok',
    data: 'Løg\nend\n',
    fullByteSize: 12,
    truncated: false,
  });

  // This fills the limit exactly. One more x in front moves the start to byte 1, and the cut line
  // of x's is dropped up to its line break.
  const ending = '\nlast line\n';
  const filled = 'x'.repeat(XPLANE_LOG_READ_LIMIT - ending.length) + ending;
  writeLog(filled);
  expect(await read()).toMatchObject({ data: filled, truncated: false });
  writeLog(`x${filled}`);
  expect(await read()).toEqual({
    kind: 'ok',
    data: 'last line\n',
    fullByteSize: XPLANE_LOG_READ_LIMIT + 1,
    truncated: true,
  });

  // Such a log begins with what X-Plane is, and the lines between are left out.
  writeLog(`Log.txt for X-Plane 12\nVulkan Device: A\n${filled}`);
  expect(await read()).toMatchObject({
    data: 'Log.txt for X-Plane 12\nVulkan Device: A\nlast line\n',
    truncated: true,
  });

  // Without a line break there is no whole line to keep, so the tail stays as it was read, short
  // of its first byte.
  const oneLine = 'x'.repeat(XPLANE_LOG_READ_LIMIT + 1);
  writeLog(oneLine);
  expect(await read()).toMatchObject({ data: oneLine.slice(1), truncated: true });
});

test('what is not there is told, and what fails is logged too', async () => {
  expect(await readXPlaneLog(null, logger)).toEqual({ kind: 'no-path' });
  expect(await read()).toEqual({ kind: 'no-log' });
  expect(await open()).toEqual({ ok: false, reason: 'no-log' });
  // A missing path or log is an ordinary answer and must leave no warning.
  expect(logger.lines).toEqual([]);

  writeLog('text');
  expect(await open()).toEqual({ ok: true });
  expect(await open('No viewer')).toEqual({ ok: false, reason: 'error', message: 'No viewer' });

  // A folder of the same name passes stat but can't be read, which leads into the reader's own
  // failure branch.
  rmSync(join(folder, 'Log.txt'));
  mkdirSync(join(folder, 'Log.txt'));
  expect(await read()).toEqual({ kind: 'error', message: expect.stringContaining('EISDIR') });
  expect(logger.lines).toEqual([
    '[warn] [Main] xp-log:openExternal openPath failed: No viewer',
    expect.stringContaining('[warn] [Main] xp-log:read read failed: EISDIR'),
  ]);
});
