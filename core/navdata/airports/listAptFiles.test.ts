/*
 * Checks which `apt.dat` files are listed and in what order, with and without a
 * `scenery_packs.ini`. Each test gets a fresh temporary installation that holds just the global
 * airports; packs are added by the test itself, and paths are shortened to the pack's folder
 * before they are compared.
 */
import { mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { shellLink } from '@core/files/testShortcut';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { listAptFiles } from './listAptFiles';

const GLOBAL = 'xplane/Global Scenery/Global Airports/Earth nav data/apt.dat';

let root: string;
beforeEach(() => {
  root = mkdtempSync(join(tmpdir(), 'corvane-scenery-'));
  write(GLOBAL);
});
afterEach(() => rmSync(root, { recursive: true, force: true }));

/**
 * Creates the parent folders as well, so a test can name a file at any depth. The default content
 * is the row that ends an `apt.dat` file.
 */
function write(path: string, content: string | Buffer = '99'): void {
  mkdirSync(dirname(join(root, path)), { recursive: true });
  writeFileSync(join(root, path), content);
}
const makePack = (path: string) => write(`${path}/Earth nav data/apt.dat`);
/** Without what all of them have in common. */
const listed = async () =>
  (await listAptFiles(join(root, 'xplane'), createTestLogger())).map(({ path }) =>
    path.slice(root.length + 1).replace('/Earth nav data/apt.dat', ''),
  );

it('finds packs, linked ones too, before the airports of the simulator', async () => {
  makePack('xplane/Custom Scenery/Own');
  write('xplane/Custom Scenery/Library/library.txt');
  makePack('elsewhere/Linked');
  makePack('elsewhere/Target');
  write('xplane/Custom Scenery/Damaged.lnk', 'rubbish');
  write('xplane/Custom Scenery/Target.lnk', shellLink(join(root, 'elsewhere/Target'), '', true));
  symlinkSync(join(root, 'elsewhere/Linked'), join(root, 'xplane/Custom Scenery/Link'));
  symlinkSync(join(root, 'missing'), join(root, 'xplane/Custom Scenery/Broken'));

  const found = await listed();
  // Without a list of packs the global airports come last. They are taken off first, since the
  // sorting below would lose their place.
  expect(found.pop()).toBe(dirname(dirname(GLOBAL)));
  expect(found.sort()).toEqual([
    'elsewhere/Target',
    'xplane/Custom Scenery/Link',
    'xplane/Custom Scenery/Own',
  ]);
});

it('keeps to the list of packs: new ones before all, and none that is switched off', async () => {
  // Made in another order than the list has, and with one pack, New, that the list does not name.
  for (const pack of ['New', 'High', 'Off', 'Low']) makePack(`xplane/Custom Scenery/${pack}`);
  // Gone has no folder, and the line in asterisks stands for the global airports, here between two
  // packs.
  const list = [
    'SCENERY_PACK Custom Scenery/High/',
    'SCENERY_PACK_DISABLED Custom Scenery/Off/',
    'SCENERY_PACK Custom Scenery/Gone/',
    'SCENERY_PACK *GLOBAL_AIRPORTS*',
    'SCENERY_PACK Custom Scenery/Low/',
  ];
  // Joined with CR LF, so a carriage return left on a line would spoil the pack's path.
  write(
    'xplane/Custom Scenery/scenery_packs.ini',
    ['I', '1000 Version', 'SCENERY', '', ...list].join('\r\n'),
  );
  // Not sorted, because the order itself is under test: Low stays behind the global airports.
  expect((await listed()).map((path) => path.split('/').at(-1))).toEqual([
    'New',
    'High',
    'Global Airports',
    'Low',
  ]);
});

// The setup writes the global file alone, so Custom Scenery does not exist here.
it('takes a missing folder for an empty one', async () => {
  expect(await listed()).toEqual([dirname(dirname(GLOBAL))]);
});
