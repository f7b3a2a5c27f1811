/*
 * Checks how arguments become flags, which ones are reported as unknown, and how the help text is
 * laid out. `parseCliArgs` drops its first argument as the program, so `parse` puts a path in
 * front of whatever a test passes.
 */
import { expect, test } from 'vitest';
import { parseCliArgs } from './parseCliArgs';
import { helpText } from './printAndExit';

const parse = (...args: string[]) => parseCliArgs(['/opt/corvane', ...args]);

test('flags are read and frozen; links, files and switches of the shell pass', () => {
  const { flags, unknown } = parse(
    '-h',
    '--version',
    '--reset-cache',
    '--xp-arg=--fps_test=2',
    '--xp-arg=',
    '--xp-arg=--no_sprites, really',
    '',
    'corvane://airport?icao=KSEA',
    '/plans/a.fms',
    '--lang=de',
    '--ozone-platform=x11',
    '--disable-gpu',
  );
  expect(flags).toEqual({
    help: true,
    version: true,
    resetCache: true,
    xpArgs: ['--fps_test=2', '--no_sprites, really'],
  });
  expect(unknown).toEqual([]);
  expect(Object.isFrozen(flags) && Object.isFrozen(flags.xpArgs)).toBe(true);
});

test('without arguments every flag is off', () => {
  const off = { help: false, version: false, resetCache: false, xpArgs: [] };
  // `--help` stands in the program's place here, so it is dropped and the flag stays off.
  expect(parseCliArgs(['--help'])).toEqual({ flags: off, unknown: [] });
});

// `--hlep` is two edits from `--help`, just within the limit. `-x` is as near to `-v` as to `-h`,
// and the earlier in the list wins.
test.each([
  ['--resetcache', '--resetcache', '--reset-cache'],
  ['--xp-arg', '--xp-arg', '--xp-arg'],
  ['--hlep=1', '--hlep', '--help'],
  ['-x', '-x', '-h'],
  ['--langs', '--langs', null],
])('%s is unknown', (arg, flag, suggestion) => {
  expect(parse(arg).unknown).toEqual([{ flag, suggestion }]);
});

test('the help begins with the version and ends with the home page', () => {
  const lines = helpText('1.2.3').split('\n');
  expect(lines[0]).toMatch(/^Corvane v1\.2\.3 — \w/);
  expect(lines.slice(1, 4)).toEqual(['', 'USAGE', '  Corvane [options]']);
  expect(lines.slice(-3)).toEqual(['DOCS', expect.stringMatching(/^ {2}https:/), '']);
});
