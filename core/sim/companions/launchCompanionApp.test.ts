/*
 * Starts small shell scripts in place of real programs and system tools, so that each way of
 * starting can be tried on one machine. The platform and the tool's path are passed in, which lets
 * the Windows and macOS branches run elsewhere. Tests that need `/bin/sh` are skipped on Windows
 * itself.
 */
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { launchCompanionApp } from './launchCompanionApp';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'corvane-companion-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

/**
 * The default mode makes the script executable. With `0o644` the file exists but can not be run.
 */
function writeProgram(name: string, script: string, mode = 0o755): string {
  const path = join(folder, name);
  writeFileSync(path, `#!/bin/sh\n${script}\n`, { mode });
  return path;
}

const { main: log } = createTestLogger();

test('what is no file is not started', async () => {
  // A folder, a path where nothing lies and a blank path all count as a missing file on Windows.
  for (const exePath of [folder, join(folder, 'gone'), '']) {
    expect(await launchCompanionApp({ exePath }, { log, platform: 'win32' })).toEqual({
      success: false,
      code: 'FILE_MISSING',
      error: `No file at ${exePath}`,
    });
  }
});

test.skipIf(process.platform === 'win32')('a program starts with its arguments', async () => {
  const output = join(folder, 'output');
  // The text is written under another name and then moved, so that a file named `output` is
  // complete as soon as it exists.
  const exePath = writeProgram(
    'map',
    `printf '%s|' "$PWD" "$@" > "${output}.new" && mv "${output}.new" "${output}"`,
  );
  const start = (request: object) =>
    launchCompanionApp({ exePath, ...request }, { log, platform: 'linux' });
  expect(await start({ args: ' --fast  -x ', cwd: folder })).toEqual({ success: true });
  await vi.waitFor(() => expect(existsSync(output)).toBe(true));
  // The first field is the working directory, of which only the last part is compared. The extra
  // blanks around the arguments have left no empty ones.
  expect(readFileSync(output, 'utf8')).toMatch(/corvane-companion-\w+\|--fast\|-x\|$/);

  // The program exists, so only the missing folder can be the cause, and it has a code of its own.
  expect(await start({ cwd: join(folder, 'gone') })).toMatchObject({ code: 'FOLDER_NOT_FOUND' });
  const locked = writeProgram('locked', '', 0o644);
  expect(await start({ exePath: locked })).toMatchObject({ code: 'ACCESS_DENIED' });
});

test.skipIf(process.platform === 'win32')('on macOS, a program is a folder', async () => {
  // Writes its arguments to the error output and succeeds only if there are five. Without
  // arguments for the program it gets just `-a` and the folder, so it fails, and what it wrote
  // becomes the error.
  const opener = writeProgram('open', 'echo "$@" >&2; [ "$#" = 5 ]');
  const app = join(folder, 'Map.app');
  mkdirSync(app);
  const start = (args: string) =>
    launchCompanionApp({ exePath: app, args }, { log, platform: 'darwin', opener });
  expect(await start('--fast -x')).toEqual({ success: true });
  expect(await start('')).toEqual({ success: false, code: 'SPAWN_FAILED', error: `-a ${app}` });
});

test.skipIf(process.platform === 'win32').each([
  ['echo "At line:1 char:1 This script contains malicious content" >&2; exit 1', 0o755],
  ['echo "#< CLIXML <Objs>1260 Blocked</Objs>" >&2; exit 1', 0o755],
  ['kill -9 $$', 0o755],
  ['exit 0', 0o644],
])('on Windows, a program starts without a PowerShell that does "%s"', async (script, mode) => {
  // In these cases PowerShell gives no usable answer: its message does not begin with a number, it
  // is killed, or it can not be run. The program must then be started without it.
  const powerShell = writeProgram('powershell', script, mode);
  const exePath = writeProgram('map', 'pwd > output.new && mv output.new output');
  const deps = { log, platform: 'win32', powerShell } as const;
  expect(await launchCompanionApp({ exePath }, deps)).toEqual({ success: true });
  // The script writes to a relative path, so the file shows that the program really ran, and that
  // it ran in its own folder.
  await vi.waitFor(() => expect(existsSync(join(folder, 'output'))).toBe(true));
});

/** Scripts take PowerShell's place, so that its answers are known. */
test.skipIf(process.platform === 'win32').each([
  ['[ "$1$5" = -NoProfile-EncodedCommand ]', { success: true }],
  ['echo "1223 No thanks" >&2; exit 1', { code: 'CANCELLED', error: 'No thanks' }],
  ['echo "5 Access is denied" >&2; exit 1', { code: 'ACCESS_DENIED' }],
  ['echo "3 No such path" >&2; exit 1', { code: 'FILE_MISSING' }],
  ['echo "-1 Something" >&2; exit 1', { code: 'SPAWN_FAILED', error: 'Something' }],
  ['exec sleep 20', { code: 'TIMED_OUT', error: 'No answer within 500 ms' }],
])('on Windows, "%s" means %j', async (script, expected) => {
  // The failing scripts write a number and a message, as the real start script does. The number
  // selects the code, and the message alone becomes the error. The first case checks that
  // `-EncodedCommand` is the fifth argument, after the four flags.
  const powerShell = writeProgram('powershell', script);
  // Only the script that sleeps should run out of time. The others get 30 seconds, so that a slow
  // machine does not fail them.
  const timeoutMs = script.includes('sleep') ? 500 : 30_000;
  const deps = { log, platform: 'win32', powerShell, timeoutMs } as const;
  // The script doubles as the program to start, since a file has to exist there for PowerShell to
  // be asked at all.
  expect(await launchCompanionApp({ exePath: powerShell }, deps)).toMatchObject(expected);
});
