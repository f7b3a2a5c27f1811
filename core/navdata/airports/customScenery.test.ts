/*
 * Runs the scan of Custom Scenery against real folders, links and shortcuts in a temporary
 * directory, which is removed after the last test. Both tests look at the paths returned and at
 * the log lines, since skipped entries show up only in the log.
 */
import { mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { shellLink } from '@core/files/testShortcut';
import { createTestLogger } from '@core/logging/testLogger';
import { afterAll, expect, it } from 'vitest';
import { scanCustomSceneryPacks } from './customScenery';

const root = mkdtempSync(join(tmpdir(), 'corvane-scenery-'));
afterAll(() => rmSync(root, { recursive: true, force: true }));

function makePack(path: string): string {
  mkdirSync(join(root, path, 'Earth nav data'), { recursive: true });
  const aptDat = join(root, path, 'Earth nav data', 'apt.dat');
  writeFileSync(aptDat, '99');
  return aptDat;
}

it('finds packs, linked ones too, and counts the entries that lead nowhere', async () => {
  const own = makePack('xplane/Custom Scenery/Own');
  makePack('elsewhere/Linked');
  const target = makePack('elsewhere/Target');
  mkdirSync(join(root, 'xplane/Custom Scenery/Library'));
  writeFileSync(join(root, 'xplane/Custom Scenery/scenery_packs.ini'), '');
  writeFileSync(join(root, 'xplane/Custom Scenery/Damaged.lnk'), 'rubbish');
  writeFileSync(
    join(root, 'xplane/Custom Scenery/Target.lnk'),
    shellLink(join(root, 'elsewhere/Target'), '', true),
  );
  symlinkSync(join(root, 'elsewhere/Linked'), join(root, 'xplane/Custom Scenery/Link'));
  symlinkSync(join(root, 'missing'), join(root, 'xplane/Custom Scenery/Broken'));

  const logger = createTestLogger();
  // The plain folder without an `apt.dat` and the ini file give null, so they are not counted; the
  // damaged shortcut and the broken link make the 2.
  const found = await scanCustomSceneryPacks(join(root, 'xplane'), logger);
  const linked = join(root, 'xplane/Custom Scenery/Link/Earth nav data/apt.dat');
  // Sorted on both sides because the order is that of the directory listing. The link keeps its
  // own path, while the shortcut is replaced by its target.
  expect(found.sort()).toEqual([target, linked, own].sort());
  expect(logger.lines.at(-1)).toMatch(
    /Custom Scenery: 2 entries skipped \(.*1 unreadable or broken link/,
  );
});

it('takes a missing folder for an empty one', async () => {
  const logger = createTestLogger();
  expect(await scanCustomSceneryPacks(join(root, 'nowhere'), logger)).toEqual([]);
  expect(logger.lines).toEqual([]);
});
