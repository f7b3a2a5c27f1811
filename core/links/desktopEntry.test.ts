import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { registerDesktopEntry } from './desktopEntry';

let dataFolder: string;
let file: string;
beforeEach(() => {
  dataFolder = mkdtempSync(join(tmpdir(), 'desktop-'));
  file = join(dataFolder, 'applications/corvane.desktop');
});
afterEach(() => rmSync(dataFolder, { recursive: true }));

async function register(startFile: string, run = async () => undefined): Promise<string> {
  const logger = createTestLogger();
  await registerDesktopEntry({ startFile, logger, dataFolder, run });
  return logger.lines.join();
}
const command = () => /^Exec=(.*)$/m.exec(readFileSync(file, 'utf8'))?.[1];

test.each([
  ['/home/łukasz/a=b/Corvane', '/home/łukasz/a=b/Corvane %U'],
  ['/home/me/X-Plane 12/Corvane', 'env "/home/me/X-Plane 12/Corvane" %U'],
  ['/100%/$HOME/"q"/\\/Corvane', String.raw`env "/100%%/\\$HOME/\\"q\\"/\\\\/Corvane" %U`],
])('%s is started by the desktop', async (startFile, expected) => {
  await register(startFile);
  expect(command()).toBe(expected);
});

test('an entry follows the program, and keeps what the pilot changed of it', async () => {
  await register('/old/new/Corvane');
  await register('/new/Corvane');
  expect(command()).toBe('/new/Corvane %U');
  writeFileSync(file, 'Exec=gamemoderun /new/Corvane --xp-arg=--no_sound %U');
  await register('/new/Corvane');
  expect(command()).toContain('gamemoderun');
});

test('a desktop without the tool is told of', async () => {
  const warning = await register('/opt/Corvane', () => Promise.reject(new Error('ENOENT')));
  expect(warning).toContain('ENOENT');
});
