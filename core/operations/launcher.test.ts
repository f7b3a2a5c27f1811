/*
 * Runs the picture operation on real files in a temporary folder that plays the X-Plane folder,
 * and compares both the answers and the exact log lines. One logger collects the lines of the
 * whole test, so the order of the reads matters.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { registerLauncherOperations } from './launcher';
import { createTestRegistry } from './testRegistry';

let folder: string;
beforeAll(() => {
  folder = mkdtempSync(join(tmpdir(), 'corvane-launcher-'));
  // The second name begins with the first, so a check that merely compared the start of the path
  // would let 'Aircraft 2' through.
  for (const name of ['Aircraft', 'Aircraft 2']) {
    mkdirSync(join(folder, name));
    writeFileSync(join(folder, name, 'icon.PNG'), 'picture');
    writeFileSync(join(folder, name, 'tern.acf'), 'secret');
  }
});
// The folder still holds files, so it can only be removed recursively.
afterAll(() => rmSync(folder, { recursive: true }));

test('only pictures of installed aircraft are read', async () => {
  const logger = createTestLogger();
  const { registry, call } = createTestRegistry();
  registerLauncherOperations(registry, { dataManager: { getXPlanePath: () => folder }, logger });
  const read = (...path: string[]) => call('launcher:getAircraftImage', join(folder, ...path));

  expect(await read('Aircraft', 'icon.PNG')).toBe(`data:image/png;base64,${btoa('picture')}`);
  expect(await read('Aircraft', 'gone.png')).toBeNull();
  // A picture that does not exist gives null without a warning. This has to be checked before the
  // refusals below add their lines.
  expect(logger.lines).toEqual([]);

  expect(await read('Aircraft', 'tern.acf')).toBeNull();
  expect(await read('Aircraft 2', 'icon.PNG')).toBeNull();
  // Written as a template because join would resolve the '..' before the call, and the path would
  // no longer start with the Aircraft folder.
  expect(
    await call('launcher:getAircraftImage', `${folder}/Aircraft/../Aircraft 2/icon.PNG`),
  ).toBeNull();
  const outside = `[warn] [Security] Blocked unauthorized file access attempt: ${join(folder, 'Aircraft 2', 'icon.PNG')}`;
  expect(logger.lines).toEqual([
    `[warn] [Security] Blocked non-image file access: ${join(folder, 'Aircraft', 'tern.acf')}`,
    outside,
    outside,
  ]);
});
