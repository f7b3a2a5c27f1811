/*
 * Tests the search for a running X-Plane twice: on Linux with a real process under its name, and
 * everywhere with made-up process lists.
 */
import { spawn } from 'node:child_process';
import { copyFileSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { isProcessRunning, listsRunningXPlane } from './isProcessRunning';

test.runIf(process.platform === 'linux')(
  'finds X-Plane while it runs, not stopped',
  async ({ skip }) => {
    // Polls, since a process takes a moment to show its new state; rejects when the time is up.
    const waitFor = (isRunning: boolean) => expect.poll(isProcessRunning).toBe(isRunning);
    // Another test may have an X-Plane for some seconds, and a developer for hours.
    await waitFor(false).catch(() => skip('X-Plane runs on this computer'));

    const folder = mkdtempSync(join(tmpdir(), 'corvane-process-'));
    // A copy of `sleep` under this name is listed by `ps` as X-Plane.
    const program = join(folder, 'X-Plane-x86_64');
    copyFileSync('/bin/sleep', program);
    const simulator = spawn(program, ['60']);
    try {
      await waitFor(true);
      simulator.kill('SIGSTOP');
      await waitFor(false);
    } finally {
      // SIGKILL also ends a stopped process, which would leave a gentler signal pending.
      simulator.kill('SIGKILL');
      rmSync(folder, { recursive: true });
    }
  },
);

// Covers waiting for the disk, a path with blanks, ended and stopped processes, and names that
// only contain X-Plane.
test.each([
  ['S    bash\nD    X-Plane-x86_64\n', true],
  ['U+   /Applications/X-Plane 12/X-Plane.app/Contents/MacOS/X-Plane\n', true],
  ['Z    X-Plane-x86_64\nT    X-Plane-x86_64\n', false],
  ['R    My X-Plane\nS    X-Plane-x86_64-log\n', false],
])('the processes %j hold a running X-Plane: %s', (processes, isRunning) => {
  expect(listsRunningXPlane(processes)).toBe(isRunning);
});
