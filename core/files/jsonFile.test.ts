/*
 * Tries the one-value JSON file on a real temporary folder: what reading and saving answer, what
 * the log receives and what is left on the disk. A new folder is made before each test and removed
 * after it, so a listing shows just what that test caused. Trouble is staged by writing broken
 * content, or by putting a folder where the file belongs.
 */
import {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmdirSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { z } from 'zod';
import { jsonFile } from './jsonFile';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'corvane-json-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

function open() {
  const logger = createTestLogger();
  const path = join(folder, 'last-flight.json');
  return { path, logger, file: jsonFile(path, z.object({ from: z.string() }), logger.main) };
}

test('a value comes back as it was saved, and is absent before', () => {
  const { file, logger } = open();
  expect(file.read()).toBeNull();
  expect(file.write({ from: 'ENGM' })).toBe(true);
  expect(file.read()).toEqual({ from: 'ENGM' });
  expect(logger.lines).toEqual([]);
});

test.each([
  ['{"from":"EN', 'Not valid JSON, kept as ', 'corrupt'],
  ['{"from":7}', 'from: Invalid input: expected string, received number', 'json'],
])('%s counts as absent, and the log says why', (content, reason, keptAs) => {
  const { path, file, logger } = open();
  writeFileSync(path, content);
  expect(file.read()).toBeNull();
  expect(logger.lines).toEqual([
    expect.stringContaining(`[warn] [Main] Could not read last flight: ${reason}`),
  ]);
  // Invalid JSON is moved to a name that contains "corrupt"; valid JSON of the wrong shape stays
  // in last-flight.json. Either way the content survives.
  const [kept = ''] = readdirSync(folder);
  expect(kept).toContain(keptAs);
  expect(readFileSync(join(folder, kept), 'utf8')).toBe(content);
});

test('a file that can not be read for a moment is not written over', () => {
  const { path, file, logger } = open();
  // Reading a folder fails with a code other than ENOENT, so this counts as unreadable and not as
  // absent.
  mkdirSync(path);
  expect(file.read()).toBeNull();
  rmdirSync(path);
  writeFileSync(path, '\uFEFF{"from":"ENGM"}');
  // The file could be read by now, but the object still remembers the failed read. The next read
  // clears that.
  expect(file.write({ from: 'EDDB' })).toBe(false);
  expect(logger.lines.at(-1)).toContain('Could not save last flight');

  expect(file.read()).toEqual({ from: 'ENGM' });
  expect(file.write({ from: 'EDDB' })).toBe(true);
});

test('whoever saves learns that it failed, and so does the log', () => {
  const { path, file, logger } = open();
  mkdirSync(path);
  expect(file.write({ from: 'ENGM' })).toBe(false);
  expect(logger.lines).toEqual([expect.stringMatching(/^\[warn\] \[Main\] Could not save last/)]);
  // The temporary file is removed after the failed rename, so what remains is the folder in the
  // way.
  expect(readdirSync(folder)).toEqual(['last-flight.json']);
});
