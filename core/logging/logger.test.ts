/*
 * Tests the logger together with the real log file, in a temporary folder that is new for each
 * test. They cover which levels reach the file and the console, how an entry keeps its shape, what
 * goes to the crash reporter, and how the file is capped, read from its end and emptied. Console
 * methods are replaced where a test would print, and restored afterwards.
 */
import { mkdtempSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createCrashReporter } from './crashReporter';
import { appendToLogFile, clearLogAtStart, getLogFilePath, readLogTail } from './logFile';
import { createLogger } from './logger';

let folder: string;
let path: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'corvane-log-'));
  // The subfolder does not exist, so the first append also has to create it.
  path = getLogFilePath(join(folder, 'not yet there'));
});
afterEach(() => {
  vi.restoreAllMocks();
  rmSync(folder, { recursive: true });
});

test.each([
  [true, ['info', 'warn', 'error'], ['warn', 'error']],
  [false, ['debug', 'info', 'warn', 'error'], ['debug', 'info', 'warn', 'error']],
])('packaged %s: levels of the file and the console', (isPackaged, inFile, onConsole) => {
  const printed: string[] = [];
  for (const level of ['debug', 'info', 'warn', 'error'] as const) {
    // The replacement collects the texts of all four levels in one list, which shows their order
    // too.
    vi.spyOn(console, level).mockImplementation((text) => printed.push(text));
  }
  const { data } = createLogger({
    filePath: path,
    isPackaged,
    crashReporter: createCrashReporter(),
  });
  data.debug('Read', { rows: 2 });
  data.info('Read', { rows: 2 });
  data.warn('Read', { rows: 2 });
  data.error('Read', { rows: 2 });

  const lines = readFileSync(path, 'utf8').trimEnd().split('\n');
  // The time differs from run to run, so it is checked for its form and cut off before comparing.
  expect(lines.map((line) => line.replace(/^\[\d{4}-\d\d-\d\d \d\d:\d\d:\d\d\] /, ''))).toEqual(
    inFile.map((level) => `[${level}] [Data] Read { rows: 2 }`),
  );
  expect(printed).toEqual(onConsole.map((level) => `[${level}] [Data] Read { rows: 2 }`));
});

test('no message can pass for several entries', () => {
  const logger = createLogger({
    filePath: path,
    isPackaged: true,
    crashReporter: createCrashReporter(),
  });
  // The text imitates a complete entry after a line break, and also tries `\r\n` and a break
  // inside a value. Only the real entry may begin with a bracket at the start of a line.
  logger.info('[Renderer] a\n[2026-01-02 03:04:05] [info] [Main] b\r\n[c', '\n[d');
  const lines = readFileSync(path, 'utf8')
    .trimEnd()
    .split(/[\r\n]+/);
  expect(lines.filter((line) => line.startsWith('['))).toHaveLength(1);
});

test('errors are written with their stack and go to the crash reporter, texts do not', () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const crashReporter = createCrashReporter();
  const capture = vi.spyOn(crashReporter, 'captureException');
  const logger = createLogger({ filePath: path, isPackaged: true, crashReporter });
  const error = new Error('No space');
  logger.main.error('Not saved', 'config.json', error);
  // `No space` is a string here, not an Error, so it is logged but the reporter must be called
  // just once, for the line before.
  logger.error('Not saved', 'No space');

  expect(readFileSync(path, 'utf8')).toContain(
    '[Main] Not saved config.json Error: No space\n    at',
  );
  expect(capture.mock.calls).toEqual([
    [error, { tags: { scope: 'main' }, extra: { msg: 'Not saved' } }],
  ]);
});

test('the file never outgrows its cap and keeps the newest lines', () => {
  const cap = 1024 * 1024;
  // 1,024 lines of 1,024 bytes fill the file exactly to its cap, so the very first append has to
  // trim.
  writeFileSync(join(folder, 'log'), `${'x'.repeat(1023)}\n`.repeat(1024));
  for (let number = 0; number < 40; number += 1) {
    appendToLogFile(join(folder, 'log'), `${number} ${'é'.repeat(number === 9 ? cap : 20_000)}`);
    expect(statSync(join(folder, 'log')).size).toBeLessThanOrEqual(cap);
  }
  const lines = readFileSync(join(folder, 'log'), 'utf8').trimEnd().split('\n');
  const numbers = lines.map((line) => Number.parseInt(line, 10));
  expect(numbers.at(-1)).toBe(39);
  // The numbers must run on without a gap up to 39: with 20 lines left, the first has to be 20. A
  // leftover `x` line would parse as NaN and fail.
  expect(numbers).toEqual(numbers.map((_, index) => 40 - lines.length + index));
});

test('the tail begins with a whole line', () => {
  expect(readLogTail(path)).toBeNull();
  appendToLogFile(path, 'first');
  expect(readLogTail(path)).toBe('first\n');
  appendToLogFile(path, 'second');
  // The file holds 13 bytes. The last 10 are `st`, a line break and `second` with its own, so the
  // cut first line is dropped.
  expect(readLogTail(path, 10)).toBe('second\n');
  // The last 3 bytes hold no whole line, and an empty tail is given as null.
  expect(readLogTail(path, 3)).toBeNull();
});

test('a start empties the log, if there is one', () => {
  // With no file there yet, this must simply not throw.
  clearLogAtStart(path);
  appendToLogFile(path, 'last session');
  clearLogAtStart(path);
  expect(readLogTail(path)).toBeNull();
});
