/*
 * Runs a scenery manager against temporary folders on the real disk and checks the text of
 * scenery_packs.ini that is left there. Each test gets a fresh X-Plane folder and a second one
 * beside it. A call of open writes the whole list anew and builds a manager on it; tests then add
 * links, shortcuts or files, which the manager sees because it reads the disk for each question.
 * The answers are checked in two ways: by the pack names that analyze gives, and by the raw lines
 * of the list, which also show what is kept without being a pack.
 */
import { existsSync, mkdirSync, rmSync, symlinkSync, utimesSync } from 'node:fs';
import { SceneryPriority } from '@common/addons/sceneryPack';
import { dsfTile } from '@core/addons/dsf/testTile';
import { createTakeAway } from '@core/addons/takeAway';
import { createTestXPlaneFolder, type TestXPlaneFolder } from '@core/addons/testXPlaneFolder';
import { createWorkJournal } from '@core/addons/workJournal';
import { shellLink } from '@core/files/testShortcut';
import { createTestLogger } from '@core/logging/testLogger';
import { createTaskQueue } from '@core/navdata/loading/taskQueue';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { readPackContents } from './packContents';
import { createSceneryManager } from './sceneryManager';

const INI = 'Custom Scenery/scenery_packs.ini';
const BACKUPS = 'Output/scenery_backups';
/**
 * writtenLines cuts this off by its length, so a list that the manager writes must start with the
 * same number of characters.
 */
const HEADER = 'I\n1000 Version\nSCENERY\n\n';

let xplane: TestXPlaneFolder;
/**
 * Stands for what lies outside of the X-Plane folder: targets of links, another drive, a shared
 * list. The work journal is kept here too, so that it does not show among X-Plane's own files.
 */
let elsewhere: TestXPlaneFolder;
beforeEach(() => {
  xplane = createTestXPlaneFolder();
  elsewhere = createTestXPlaneFolder();
});
afterEach(() => {
  xplane.remove();
  elsewhere.remove();
});

/** A list with these lines. Packs of a plain name get a folder each. */
function open(...lines: string[]) {
  const written = lines.map((line) => {
    // Only a single word with a capital first letter is shorthand: 'First' becomes an enabled
    // line, '-Off' a disabled one. Comments and full SCENERY_PACK lines contain a space or another
    // sign and pass through as they are.
    if (!/^-?[A-Z]\w*$/.test(line)) return line;
    const name = line.replace('-', '');
    mkdirSync(xplane.at(`Custom Scenery/${name}`), { recursive: true });
    return `SCENERY_PACK${line === name ? '' : '_DISABLED'} Custom Scenery/${name}/`;
  });
  // Without any lines this writes the bare header, as each line brings its own line break.
  xplane.put({ [INI]: `${HEADER}${written.map((line) => `${line}\n`).join('')}` });
  const logger = createTestLogger();
  const manager = createSceneryManager({
    xplanePath: xplane.root,
    takeAway: createTakeAway(createWorkJournal(elsewhere.at('work.json'), logger), xplane.root),
    inTurn: createTaskQueue(),
    // Reads the folders directly in the test's own thread, one call for each folder.
    readPackFolders: (folders) => Promise.all(folders.map(readPackContents)),
    logger,
  });
  // A failure answers its error in place of the names, so that a failed comparison shows the
  // reason.
  const listed = async () => {
    const packs = await manager.analyze();
    return packs.ok ? packs.value.map(({ folderName }) => folderName) : packs.error;
  };
  return { manager, logger, listed };
}

/**
 * The last line break is trimmed, as it would give an empty entry. A list without packs still
 * answers one empty string, which is why an emptied list is compared with HEADER instead.
 */
const writtenLines = () => xplane.read(INI).slice(HEADER.length).trimEnd().split('\n');
/**
 * The folder is missing until the first backup is made, and that counts as no backups.
 */
const backups = () => (existsSync(xplane.at(BACKUPS)) ? xplane.names(BACKUPS) : []);

test('the list keeps every pack that is there, each as it was written', async () => {
  elsewhere.put({ 'Ortho/readme.txt': '', 'Target/readme.txt': '', 'Other/readme.txt': '' });
  const ortho = elsewhere.at('Ortho');
  xplane.put({
    'Custom Scenery/Group/Deep/readme.txt': '',
    'Custom Scenery/New/readme.txt': '',
    'Custom Scenery/__MACOSX/x': '',
    'Custom Scenery/.hidden/x': '',
    'Custom Scenery/Behind.lnk': shellLink(elsewhere.at('Target'), '', true),
    'Custom Scenery/Found.lnk': shellLink(elsewhere.at('Other'), '', false),
    'Custom Scenery/Same.lnk': shellLink(elsewhere.at('Target'), '', false),
    'Custom Scenery/File.lnk': shellLink(elsewhere.at('Ortho/readme.txt'), '', true),
  });
  // First is listed twice, the second time with a carriage return; the Ortho line lacks its
  // closing slash; Removed has no folder.
  const { manager, logger, listed } = open(
    'First',
    'SCENERY_PACK Custom Scenery/First/\r',
    '-Off',
    'SCENERY_PACK Custom Scenery/Removed/',
    `SCENERY_PACK_DISABLED ${ortho}`,
    'SCENERY_PACK ../../outside/',
    'SCENERY_PACK Custom Scenery/Behind.lnk/',
    'SCENERY_PACK *GLOBAL_AIRPORTS*',
    'SCENERY_PACK Custom Scenery/Group/Deep/',
  );
  // First shows once though two lines name it. Removed and the outside path are no packs, and a
  // shortcut goes by its name without the ending.
  const names = ['First', 'Off', 'Ortho', 'Behind', '*GLOBAL_AIRPORTS*', 'Deep'];
  // X-Plane would put those that its list lacks at the top, too.
  expect(await listed()).toEqual(['Found', 'Group', 'New', ...names]);
  // The comparison is exact: Same.lnk leads to the folder that Behind.lnk already stands for, and
  // is left out without a word. Only the shortcut to a file is logged.
  expect(logger.lines).toEqual([
    expect.stringContaining('scenery: shortcut target is not a directory: File.lnk → '),
  ]);

  expect(await manager.toggle('First')).toMatchObject({ ok: true, value: { enabled: false } });
  // One toggle rewrites the whole list. Both lines of First are switched, the packs that were
  // found get lines at the top, and Ortho gets its slash. The line of Removed is dropped, because
  // its folder is gone from Custom Scenery, while the outside path stays.
  expect(writtenLines()).toEqual([
    'SCENERY_PACK Custom Scenery/Found.lnk/',
    'SCENERY_PACK Custom Scenery/Group/',
    'SCENERY_PACK Custom Scenery/New/',
    'SCENERY_PACK_DISABLED Custom Scenery/First/',
    'SCENERY_PACK_DISABLED Custom Scenery/First/',
    'SCENERY_PACK_DISABLED Custom Scenery/Off/',
    `SCENERY_PACK_DISABLED ${ortho}/`,
    'SCENERY_PACK ../../outside/',
    'SCENERY_PACK Custom Scenery/Behind.lnk/',
    'SCENERY_PACK *GLOBAL_AIRPORTS*',
    'SCENERY_PACK Custom Scenery/Group/Deep/',
  ]);
  // The new packs are now first because their lines are, and a second reading must not add them
  // again.
  expect(await listed()).toEqual(['Found', 'Group', 'New', ...names]);
});

test('comments and lines that name no pack of ours stay where they were', async () => {
  // SCENERY_PACK_NEW starts like a pack's line, but has to be kept as plain text.
  const { manager } = open('# Mine', 'First', '-Second', '# Meshes', 'SCENERY_PACK_NEW x', 'Third');
  const packs = ['SCENERY_PACK Custom Scenery/First/', 'SCENERY_PACK Custom Scenery/Third/'];
  await manager.toggle('Second');
  await manager.deletePack('Second');
  expect(writtenLines()).toEqual(['# Mine', packs[0], '# Meshes', 'SCENERY_PACK_NEW x', packs[1]]);
});

test('packs on a drive that is away keep their lines and places', async () => {
  // Where it was, its mount point can stand on.
  mkdirSync(elsewhere.at('Drive'));
  // Drive exists but is empty, as a mount point is without its drive. A missing folder here must
  // not be taken for a deleted pack.
  const away = `SCENERY_PACK_DISABLED ${elsewhere.at('Drive/Ortho')}/`;
  const { manager, listed } = open(
    away,
    'First',
    'Second',
    away.replace('Ortho', 'Other'),
    'Third',
  );
  // A link inside Custom Scenery whose target is away counts like a path on that drive: no pack to
  // show, but a line to keep.
  symlinkSync(elsewhere.at('Drive/Linked'), xplane.at('Custom Scenery/Fourth'));
  xplane.put({ [INI]: `${xplane.read(INI)}SCENERY_PACK_DISABLED Custom Scenery/Fourth/\n` });
  expect(await listed()).toEqual(['First', 'Second', 'Third']);

  // The pilot's order can be older than a pack.
  await manager.saveOrder(['Third', 'First', 'Unknown']);
  // The named packs share out the places they held among themselves: Third takes the second line
  // and First the fifth. Second was not named and stays third, the lines of the drive do not move,
  // and Unknown is passed over.
  expect(writtenLines()).toEqual([
    away,
    'SCENERY_PACK Custom Scenery/Third/',
    'SCENERY_PACK Custom Scenery/Second/',
    away.replace('Ortho', 'Other'),
    'SCENERY_PACK Custom Scenery/First/',
    'SCENERY_PACK_DISABLED Custom Scenery/Fourth/',
  ]);
});

test('what X-Plane writes while the order is saved is kept', async () => {
  const { manager, logger } = open('First', 'Second');
  // Of a dead shortcut the log hears when the list has been read, and before it is written.
  xplane.put({ 'Custom Scenery/Dead.lnk': shellLink(xplane.at('Gone'), '', true) });
  // The mock rewrites the list between reading and writing, so the first try holds outdated text
  // and the change has to be made again. It acts only once, which lets the second try through.
  vi.spyOn(logger.addon, 'warn').mockImplementationOnce(() => {
    open('# Mine', 'First', 'New', 'Second');
  });
  expect(await manager.saveOrder(['Second', 'First'])).toMatchObject({ ok: true });
  // The order is applied to the newer list: First and Second swap places, while the comment and
  // New, which the caller could not know of, stay.
  expect(writtenLines()).toEqual([
    '# Mine',
    'SCENERY_PACK Custom Scenery/Second/',
    'SCENERY_PACK Custom Scenery/New/',
    'SCENERY_PACK Custom Scenery/First/',
  ]);
});

test('a folder that two lines lead to is one pack', async () => {
  // The two lines disagree: Twin is on and Link is off. The first line decides, so the pack starts
  // as enabled.
  const { manager, listed } = open('Twin', 'First', 'SCENERY_PACK_DISABLED Custom Scenery/Link/');
  symlinkSync('Twin', xplane.at('Custom Scenery/Link'));
  expect(await listed()).toEqual(['Twin', 'First']);
  await manager.toggle('Twin');
  await manager.toggle('Twin');
  // The first toggle turns both lines off, the second turns both on. Rows are written with all
  // their lines together, so Link moves up from behind First.
  expect(writtenLines()).toEqual([
    'SCENERY_PACK Custom Scenery/Twin/',
    'SCENERY_PACK Custom Scenery/Link/',
    'SCENERY_PACK Custom Scenery/First/',
  ]);
  // The first line of the pack names the real folder and not a link, so every line that led to it
  // goes.
  await manager.deletePack('Twin');
  expect(writtenLines()).toEqual(['SCENERY_PACK Custom Scenery/First/']);
});

test('two packs of one name stay apart', async () => {
  elsewhere.put({ 'Ortho/x': '' });
  const other = elsewhere.at('Ortho');
  const { manager, listed } = open(`SCENERY_PACK ${other}/`, 'Ortho');
  // The pack outside of Custom Scenery goes by its full path while the plain name is taken, so a
  // delete by name can hit only one of them.
  expect(await listed()).toEqual([other, 'Ortho']);
  expect(await manager.deletePack('Ortho')).toEqual({ ok: true, value: { wasSymlink: false } });
  expect(writtenLines()).toEqual([`SCENERY_PACK ${other}/`]);
  // With the other one gone, the plain name is free again. A pack's name can thus change when the
  // list does.
  expect(await listed()).toEqual(['Ortho']);
});

test('many packs change at once, or none', async () => {
  const { manager } = open('First', '-Second', 'Third');
  // The error names the first unknown name, and First is not switched although it exists.
  expect(await manager.setEnabled(['First', 'Nobody', 'No one'], false)).toEqual({
    ok: false,
    error: { code: 'FOLDER_NOT_FOUND', folderName: 'Nobody' },
  });
  // Second is off already, so this succeeds with nothing changed. A backup would be the trace of a
  // write, and there is none after either call.
  expect(await manager.setEnabled(['Second'], false)).toEqual({ ok: true, value: [] });
  expect(backups()).toEqual([]);

  const changed = await manager.setEnabled(['Third', 'Second', 'First'], false);
  // The answer follows the order of the list and not of the request, and leaves out Second, which
  // was off before.
  expect(changed.ok && changed.value.map(({ folderName }) => folderName)).toEqual([
    'First',
    'Third',
  ]);
  expect(writtenLines().every((line) => line.startsWith('SCENERY_PACK_DISABLED '))).toBe(true);
  // Three names make one change of the list, and so one backup.
  expect(backups()).toHaveLength(1);
});

test('changes asked for at the same time all count', async () => {
  const { manager } = open('First', 'Second', 'Third');
  // None of these waits for the one before, so only the manager's queue keeps them apart. The
  // unknown pack answers an error and does not hold up those behind it.
  await Promise.all([
    manager.toggle('First'),
    manager.toggle('Nobody'),
    manager.toggle('Second'),
    manager.saveOrder(['Third', 'Second', 'First']),
    manager.deletePack('Third'),
  ]);
  // In turn: First off, Second off, the order becomes Third, Second, First, and then Third is
  // deleted.
  expect(writtenLines()).toEqual([
    'SCENERY_PACK_DISABLED Custom Scenery/Second/',
    'SCENERY_PACK_DISABLED Custom Scenery/First/',
  ]);
});

test('sorting follows the kinds, or what the pilot made of them', async () => {
  const mesh = dsfTile({ properties: { 'sim/planet': 'earth' } });
  xplane.put({
    'Custom Scenery/Ortho/Earth nav data/+40-130/+47-123.dsf': mesh,
    'Custom Scenery/Seattle/Earth nav data/apt.dat': 'I\n1 0 0 0 KSEA Seattle\n99\n',
    'Custom Scenery/Bergen/Earth nav data/apt.dat': 'I\n1 0 0 0 ENBR Bergen\n99\n',
    'Custom Scenery/Trees/library.txt': '',
  });
  const { manager, listed } = open(
    'Trees',
    'Ortho',
    'SCENERY_PACK *GLOBAL_AIRPORTS*',
    'Seattle',
    'Bergen',
  );
  await manager.sort(new Map());
  // Seattle and Bergen are of one kind and keep the order they had in the list.
  expect(await listed()).toEqual(['Seattle', 'Bergen', '*GLOBAL_AIRPORTS*', 'Trees', 'Ortho']);
  await manager.sort(new Map([['Ortho', SceneryPriority.Airport]]));
  // As an airport Ortho joins the two others, but behind them, since it was last in the list
  // before this sort.
  expect(await listed()).toEqual(['Seattle', 'Bergen', 'Ortho', '*GLOBAL_AIRPORTS*', 'Trees']);

  await manager.move('Bergen', 'up');
  const order = ['Bergen', 'Seattle', 'Ortho', '*GLOBAL_AIRPORTS*', 'Trees'];
  expect(await listed()).toEqual(order);
  const before = backups().length;
  // None of these three moves may write. Bergen is first and Trees last, so they have no neighbour
  // there. Seattle's neighbour Ortho is still a mesh, because the pilot's kinds were handed to the
  // sort alone.
  await manager.move('Bergen', 'up');
  await manager.move('Seattle', 'down');
  await manager.move('Trees', 'down');
  expect(await listed()).toEqual(order);
  expect(backups()).toHaveLength(before);
});

test('a pack behind a link or shortcut is deleted without what it leads to', async () => {
  elsewhere.put({ 'Linked/a': '', 'Target/b': '' });
  const { manager, listed } = open('Own', 'SCENERY_PACK Custom Scenery/Short.lnk/');
  xplane.put({ 'Custom Scenery/Short.lnk': shellLink(elsewhere.at('Target'), '', true) });
  symlinkSync(elsewhere.at('Linked'), xplane.at('Custom Scenery/Link'));
  // Link has no line yet and is put on top, while Short keeps the place of its line.
  expect(await listed()).toEqual(['Link', 'Own', 'Short']);

  expect(await manager.deletePack('Link')).toEqual({ ok: true, value: { wasSymlink: true } });
  expect(await manager.deletePack('Short')).toEqual({ ok: true, value: { wasSymlink: true } });
  expect(await manager.deletePack('Own')).toEqual({ ok: true, value: { wasSymlink: false } });
  expect(xplane.names('Custom Scenery')).toEqual(['scenery_packs.ini']);
  expect(xplane.read(INI)).toBe(HEADER);
  // The files behind the link and the shortcut must outlive both deletes.
  expect([elsewhere.names('Linked'), elsewhere.names('Target')]).toEqual([['a'], ['b']]);
});

test('a folder in which other packs lie is not deleted with them', async () => {
  const { manager } = open('Store', 'Own');
  xplane.put({ 'Custom Scenery/Store/Alps/x': '' });
  symlinkSync('Store/Alps', xplane.at('Custom Scenery/Alps'));
  // The link Alps leads into Store, so deleting Store would take the files of another pack.
  expect(await manager.deletePack('Store')).toMatchObject({
    error: { code: 'DELETE_FAILED', reason: 'Alps lies in it' },
  });
  // This removes the link alone. Store/Alps is then no pack of its own and goes with Store.
  await manager.deletePack('Alps');
  expect(await manager.deletePack('Store')).toMatchObject({ ok: true });
  expect(xplane.names('Custom Scenery')).toEqual(['Own', 'scenery_packs.ini']);
});

test('a list that several installations share is written where it lies', async () => {
  const { manager } = open('First');
  elsewhere.put({ 'list.ini': xplane.read(INI) });
  rmSync(xplane.at(INI));
  symlinkSync(elsewhere.at('list.ini'), xplane.at(INI));
  await manager.toggle('First');
  // Read through the shared file: a write that replaced the link itself would leave this text
  // unchanged.
  expect(elsewhere.read('list.ini')).toContain('SCENERY_PACK_DISABLED Custom Scenery/First/');
  // The toggle's backup holds the list with First still on. Restoring has to follow the link as
  // well.
  const [backup] = await manager.listBackups();
  await manager.restore(backup?.path ?? '');
  expect(elsewhere.read('list.ini')).toContain('SCENERY_PACK Custom Scenery/First/');
});

test('X-Plane itself is no pack that can be deleted', async () => {
  symlinkSync(xplane.root, elsewhere.at('X-Plane'));
  xplane.put({ 'Resources/plugins/a': '' });
  elsewhere.put({ 'Aircraft/Tern/Tern.acf': '' });
  symlinkSync(elsewhere.at('Aircraft'), xplane.at('Aircraft'));
  // The X-Plane folder, folders above, inside and around it, once relative and once absolute, and
  // also by way of links in both directions.
  const places = [
    '/',
    'Resources',
    'Resources/plugins',
    'Aircraft',
    xplane.root,
    xplane.at('Custom Scenery'),
    elsewhere.at('X-Plane/Custom Scenery'),
  ];
  const { manager, listed } = open('Own', ...places.map((place) => `SCENERY_PACK ${place}`));
  const names = await listed();
  if (!Array.isArray(names)) throw new Error(names.code);
  const found = names.filter((name) => name !== 'Own');
  // The last is only another way to the one before.
  expect(found).toHaveLength(places.length - 1);
  // Goes by the listed names, since a pack can be named by its folder or by its whole path.
  for (const name of found) {
    expect(await manager.deletePack(name)).toMatchObject({ error: { code: 'DELETE_FAILED' } });
  }
  expect(await manager.deletePack('*GLOBAL_AIRPORTS*')).toMatchObject({
    error: { code: 'FOLDER_NOT_FOUND' },
  });
  // Each refusal comes before the list is touched, so all seven places and Own still have their
  // lines.
  expect(writtenLines()).toHaveLength(places.length + 1);
  expect(xplane.names('')).toEqual(expect.arrayContaining(['Aircraft', 'Resources']));
});

test('the oldest backup can be restored, and what it replaces is kept', async () => {
  const { manager } = open('First', 'Second');
  const original = xplane.read(INI);
  // The numbers are set as file times in seconds, so a higher one is a newer backup.
  for (let day = 1; day <= 12; day++) {
    xplane.put({ [`${BACKUPS}/scenery_packs_${day}.ini`]: day === 3 ? original : `${day}` });
    utimesSync(xplane.at(`${BACKUPS}/scenery_packs_${day}.ini`), day, day);
  }
  // An old list: its backup is new all the same.
  utimesSync(xplane.at(INI), 1, 1);
  const backup = await manager.backup();
  const listed = await manager.listBackups();
  // Twelve files and the new one make thirteen, of which the ten newest are listed: the new one
  // and 12 down to 4.
  expect(listed).toHaveLength(10);
  expect(backup).toEqual({ ok: true, value: listed[0]?.path });

  await manager.toggle('First');
  const changed = xplane.read(INI);
  // The toggle adds another backup, which leaves 5 as the oldest. Writing to it would make it the
  // newest, so its time is set back.
  const oldest = (await manager.listBackups()).at(-1)?.path ?? '';
  xplane.put({ [oldest.slice(xplane.root.length + 1)]: original });
  utimesSync(oldest, 5, 5);
  // Restoring backs up the current list first, which can push out this very file. It works because
  // the content is read before.
  expect(await manager.restore(oldest)).toEqual({ ok: true, value: undefined });
  expect(xplane.read(INI)).toBe(original);
  const [newest] = await manager.listBackups();
  expect(xplane.read(newest?.path.slice(xplane.root.length + 1) ?? '')).toBe(changed);

  rmSync(xplane.at(INI));
  expect(await manager.toggle('First')).toMatchObject({ error: { code: 'INI_NOT_FOUND' } });
  // A missing list stops a toggle, but not a restore, which is the way to get it back.
  expect(await manager.restore(newest?.path ?? '')).toMatchObject({ ok: true });
  // The list itself, the backup folder itself, and a path that climbs out of it are refused before
  // anything is read.
  for (const path of [xplane.at(INI), xplane.at(BACKUPS), `${xplane.at(BACKUPS)}/../x.ini`]) {
    expect(await manager.restore(path)).toEqual({
      ok: false,
      error: { code: 'WRITE_FAILED', path, reason: 'Invalid backup path' },
    });
  }
  expect(xplane.read(INI)).toBe(changed);
});

// Each case brings a function rather than a prepared state, because the folders exist only once
// beforeEach has run.
test.each([
  ['backed up', 'BACKUP_FAILED', () => xplane.put({ Output: 'a file' })],
  [
    'written',
    'WRITE_FAILED',
    () => {
      // Beside it there is no longer name for the new one.
      const name = 'x'.repeat(250);
      // File names commonly end at 255 bytes, so 250 letters still fit, but not with a longer
      // addition.
      elsewhere.put({ [name]: xplane.read(INI) });
      rmSync(xplane.at(INI));
      symlinkSync(elsewhere.at(name), xplane.at(INI));
    },
  ],
])(
  'packs can go where the list can not be %s, as on a full drive',
  async (_step, code, prevent) => {
    const { manager, listed } = open('First');
    prevent();
    expect(await manager.toggle('First')).toMatchObject({ error: { code } });
    // The folder is taken away before the list is saved, so a failed save only leaves a line
    // without a pack.
    expect(await manager.deletePack('First')).toMatchObject({ ok: true });
    expect(await listed()).toEqual([]);
    expect(writtenLines()).toEqual(['SCENERY_PACK Custom Scenery/First/']);
  },
);
