/*
 * Checks how the program starts, what its window can reach, how a second start behaves and what
 * follows a crash of the page. Every test starts with an empty user data folder, so the window
 * asks for the X-Plane folder, and that button shows that the page is ready. Second starts use the
 * same folder as the first, which is how they come upon the running one.
 */
import { rmSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { createUserDataFolder, type RunningApp, runProgram, startApp } from './support/startApp';

/** The second button of the question after a crash. */
const QUIT = 1;

let userDataFolder: string;
let app: RunningApp | null = null;

beforeEach(() => {
  userDataFolder = createUserDataFolder();
});
afterEach(async () => {
  await app?.stop();
  // Forgotten after each test, so that one whose start fails doesn't stop the program of the test
  // before.
  app = null;
  rmSync(userDataFolder, { recursive: true });
});

test('the window opens with the bridge, and nothing of the shell', async () => {
  app = await startApp({ userDataFolder });
  await app.page.getByRole('button', { name: 'Select X-Plane Folder' }).waitFor();
  const globals = await app.page.evaluate(() => ({
    api: Object.keys(window).filter((name) => /^versions$|API$/.test(name)),
    shell: ['require', 'process', 'module', 'callProgram'].filter((name) => name in window),
  }));
  expect(globals.api).toHaveLength(18);
  expect(globals.shell).toEqual([]);
  expect(await app.page.evaluate(() => appAPI.getVersion())).toMatch(/^\d+\.\d+\.\d+$/);
  // The rejection is turned into text in the page, as the check needs a string.
  expect(await app.page.evaluate(() => fetch('file:///etc/hostname').catch(String))) //
    .toContain('Failed to fetch');
});

test('a second start hands over to the first and ends; --help prints', async () => {
  app = await startApp({ userDataFolder });
  const second = await runProgram({ userDataFolder, args: ['corvane://airport/EDDB'] });
  expect(second).toEqual({ exitCode: 0, output: 'Corvane runs already.\n' });
  // A running program can't take this option over, so the second start says what to do instead.
  const third = await runProgram({ userDataFolder, args: ['--reset-cache'] });
  expect(third.output).toContain('Quit it first to start it with --reset-cache.');

  // With both options given, the help is printed and the version stands in its first line.
  const { exitCode, output } = await runProgram({ userDataFolder, args: ['--help', '--version'] });
  expect(exitCode).toBe(0);
  expect(output).toMatch(/^Corvane v.*\n\nUSAGE\n/);
});

test('a crashed page comes back; after a second crash the pilot decides', async () => {
  app = await startApp({ userDataFolder });
  // Not awaited, so that the link is sent while the page goes down.
  const crashed = crash(app.page);
  // The next page gets what the crashed one can't take.
  await Promise.all([crashed, runProgram({ userDataFolder, args: ['corvane://airport/EDDB'] })]);
  const page = await app.findPage(/index\.html/);
  await page.getByRole('button', { name: 'Select X-Plane Folder' }).waitFor();
  // Exactly one action must be waiting, the link's airport, neither lost nor doubled.
  expect(await page.evaluate(() => appAPI.takePendingActions())).toMatchObject([{ icao: 'EDDB' }]);

  // The question comes with the second crash, so its answer is laid ready before.
  app.answerDialog({ response: QUIT });
  await crash(page);
  expect(await app.exitCode).toBe(0);
  expect(app.output()).toContain('Reloading the main window after a renderer crash');
});

async function crash(page: Page): Promise<void> {
  const devtools = await page.context().newCDPSession(page);
  // Listens before the command is sent, or a quick crash would go unnoticed and the wait would not
  // end.
  const crashed = page.waitForEvent('crash');
  // Chromium answers this only once the page has come back.
  devtools.send('Page.crash').catch(() => undefined);
  await crashed;
}
