/*
 * Runs the add-on installer against real files in a bench folder, from packed archives to what
 * lies in the X-Plane folder afterwards. Most of the tests go the same way: pack some files,
 * `analyze` the paths, turn what was found into tasks with `prepareInstallTasks`, change the tasks
 * as a pilot might, and `install` them. The steps are kept apart where something has to happen in
 * between, such as a lock or a deleted archive. Each test has a bench of its own, so nothing
 * carries over from one to the next, but rounds within a test build on each other.
 */
import {
  existsSync,
  lstatSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
} from 'node:fs';
import { basename, dirname, join, relative } from 'node:path';
import type { DetectedAddon } from '@common/addons/detectedAddon';
import { withSlashes } from '@core/addons/archives/entryPaths';
import { createTakeAway } from '@core/addons/takeAway';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type PackedFiles, packArchive, writeFiles } from '../../../dev/addons/packArchive';
import { SAMPLE_ADDONS, SAMPLE_SETS } from '../../../dev/addons/sampleAddons';
import { zipArchive } from '../../../dev/services/zipArchive';
import { createTestInstaller } from './testInstaller';

/**
 * Replaced before each test, so tests and helpers must read it while they run and not keep a bench
 * or its installer at module level.
 */
let bench: ReturnType<typeof createTestInstaller>;
beforeEach(() => {
  bench = createTestInstaller();
});
afterEach(() => bench.remove());

/** What the pilot does who agrees to everything. */
async function installAll(path: string, password = '') {
  const { installer } = bench;
  const found = await installer.analyze([path], { [path]: password });
  // A failed analysis comes back in `found` with empty lists beside it, so a test can look at the
  // error without a check of its own.
  if (!found.ok) return { found, tasks: [], results: [] };
  const tasks = await installer.prepareInstallTasks(found.value);
  const installed = await installer.install(tasks);
  // An install that fails as a whole becomes an empty list, which no expectation of a successful
  // result can match.
  return { found, tasks, results: installed.ok ? installed.value : [] };
}

/**
 * Pairs a sample with paths, relative to the X-Plane folder, that must exist after its install.
 * The loose tiles have no folder of their own, so their pack is called after the archive, which
 * the test names by the sample's key.
 */
const PLACES: [keyof typeof SAMPLE_ADDONS, files: string[]][] = [
  [
    'aircraft',
    ['Aircraft/Sample Tern/Tern.acf', 'Aircraft/Sample Tern/liveries/Blue/Tern_icon11.png'],
  ],
  ['scenery', ['Custom Scenery/Sample Field/Earth nav data/apt.dat']],
  ['looseTiles', ['Custom Scenery/looseTiles/Earth nav data/+50+010/+55+012.dsf']],
  ['library', ['Custom Scenery/Sample Library/library.txt']],
  ['plugin', ['Resources/plugins/SamplePlugin/64/lin.xpl']],
  ['livery', ['Aircraft/Unknown/liveries/Sample Airways/objects/fuselage319.png']],
  ['script', ['Resources/plugins/FlyWithLua/Scripts/sample_script.lua']],
  ['navdata', ['Custom Data/cycle.json', 'Custom Data/CIFP/XSMP.dat']],
];

test('puts every kind of add-on in its place', async () => {
  const { folder, xplanePath } = bench;
  // All samples go into the same X-Plane folder one after the other. That lets the list of top
  // folders at the end show that none of them left anything beside its place.
  for (const [name, places] of PLACES) {
    const { type, files } = SAMPLE_ADDONS[name];
    const path = packArchive(join(folder, 'packed'), name, files, { format: 'zip' });
    const { tasks, results } = await installAll(path);
    // Compares the whole list, so a sample that is taken for two add-ons fails as well as one of
    // the wrong kind.
    expect(tasks.map(({ addonType }) => addonType)).toEqual([type]);
    expect(results).toEqual([expect.objectContaining({ success: true })]);
    for (const place of places) expect(existsSync(join(xplanePath, place)), place).toBe(true);
  }
  expect(readdirSync(xplanePath).sort()).toEqual([
    'Aircraft',
    'Custom Data',
    'Custom Scenery',
    'Resources',
  ]);
  expect(existsSync(join(xplanePath, 'Aircraft/Sample Tern/.DS_Store'))).toBe(false);
  // The record of running work must exist and be empty again once everything is installed.
  expect(readFileSync(join(folder, 'addon-work.json'), 'utf8')).toBe('[]');
});

test('a script counts as installed by its own file, not by those of others', async () => {
  const modes = [];
  for (const name of ['lights', 'wipers', 'lights']) {
    const path = packArchive(bench.folder, name, { [`${name}.lua`]: '--' }, { format: 'zip' });
    // The mode is set while the tasks are prepared, before the install of the same round. The
    // second 'lights' therefore sees the file of the first round, while 'wipers' is fresh although
    // the shared folder is already there.
    modes.push(...(await installAll(path)).tasks.map(({ installMode }) => installMode));
  }
  expect(modes).toEqual(['fresh', 'fresh', 'overwrite']);
});

test.each(['zip', '7z', 'rar', 'folder'] as const)(
  'installs from %s, in parts and locked too',
  async (format) => {
    const { files } = SAMPLE_ADDONS.scenery;
    // Two rounds for each format: first in volumes of 300 bytes without a password, then locked.
    // The second round meets the pack that the first has installed and has to succeed all the
    // same.
    for (const options of [{ volumeBytes: 300 }, { password: 'secret' }]) {
      const path = packArchive(bench.folder, 'scenery', files, { format, ...options });
      const { results } = await installAll(path, options.password);
      expect(results).toEqual([expect.objectContaining({ success: true })]);
    }
  },
);

test('applies a chosen variant in place of the files that a scenery comes with', async () => {
  const { folder, xplanePath, installer } = bench;
  const { files } = SAMPLE_ADDONS.scenery;
  const path = packArchive(folder, 'scenery', files, { format: 'zip' });
  const found = await installer.analyze([path]);
  const [task] = await installer.prepareInstallTasks(found.ok ? found.value : []);
  expect(task).toMatchObject({
    variants: [{ name: 'Winter' }],
    warnings: [{ code: 'MISSING_LIBRARIES', params: { libraries: 'sample_library', count: 1 } }],
  });
  // Only narrows the type; a missing task has already failed the expectation above.
  if (!task) return;
  // The task offers its variants, and the choice is made by setting `variant` to the root of one
  // of them. Null stands for the scenery as it comes.
  await installer.install([{ ...task, variant: task.variants[0]?.root ?? null }]);
  const pack = join(xplanePath, 'Custom Scenery/Sample Field');
  const tile = 'Earth nav data/+50+010/+55+012.dsf';
  // The expected content is taken from the sample itself, so the tile in the pack must be the
  // winter one, and the folder with the options must not be copied along.
  const winter = files[`Sample Field/Options/Winter/${tile}`];
  expect(String(readFileSync(join(pack, tile)))).toBe(String(winter));
  expect(existsSync(join(pack, 'Options'))).toBe(false);
});

test('finds an add-on in an archive within archives, three deep at most', async () => {
  const { folder, installer } = bench;
  const { files } = SAMPLE_ADDONS.plugin;
  let path = packArchive(folder, 'inner', files, { format: '7z' });
  // Puts the current archive into a new zip and makes that the current one. The entry gets the
  // ending of what it holds: the first call stores the 7z as deep/one.7z, the second stores the
  // resulting zip as deep/two.zip.
  const wrap = (name: string) => {
    const content = {
      [`deep/${name}.archive`.replace('archive', path.split('.').at(-1) ?? '')]: readFileSync(path),
    };
    path = packArchive(folder, `outer ${name}`, content, { format: 'zip' });
  };
  wrap('one');
  wrap('two');
  const { tasks, results } = await installAll(path);
  // The chain runs from the outside in, without the dropped file itself. `sourceFormat` belongs to
  // the outermost archive and `archiveFormat` to the innermost, the one that holds the plugin.
  expect(tasks).toMatchObject([
    {
      sourceFormat: 'zip',
      archiveFormat: '7z',
      extractionChain: [{ entryPath: 'deep/two.zip' }, { entryPath: 'deep/one.7z' }],
      versionInfo: { version: '3.4' },
    },
  ]);
  expect(results).toMatchObject([{ success: true }]);
  // Now four archives lie within each other. That is too deep, yet it is no error: the analysis
  // succeeds and finds nothing.
  wrap('three');
  expect(await installer.analyze([path])).toEqual({ ok: true, value: [] });
});

test('junk takes no place of an archive within an archive', async () => {
  const { folder, installer } = bench;
  const inner = packArchive(folder, 'inner', SAMPLE_ADDONS.plugin.files, { format: 'zip' });
  // Six entries that have the name of a zip but hold a single letter, placed before the real one.
  // If they were treated as nested archives, they could crowd out the plugin or make the analysis
  // fail.
  const junk = Array.from({ length: 6 }, (_, index) => [`__MACOSX/._${index}.zip`, 'x']);
  const files = { ...Object.fromEntries(junk), 'plugin.zip': readFileSync(inner) };
  const found = await installer.analyze([packArchive(folder, 'outer', files, { format: 'zip' })]);
  expect(found).toMatchObject({ value: [{ addonType: 'Plugin' }] });
});

test('names the part of a split archive that went after it was looked into', async () => {
  const { folder, installer } = bench;
  const files = { 'Plane/a.acf': 'x'.repeat(900) };
  const path = packArchive(folder, 'Plane', files, { format: 'rar', volumeBytes: 300 });
  const found = await installer.analyze([path]);
  const tasks = await installer.prepareInstallTasks(found.ok ? found.value : []);
  // Deleted only after the tasks are prepared, so the install itself has to notice the gap. It
  // reports this in the result of the task, with the name of the part, while the call as a whole
  // still gives a value.
  rmSync(join(folder, 'Plane.part2.rar'));
  expect(await installer.install(tasks)).toMatchObject({
    value: [{ errorCode: 'MISSING_VOLUME', errorParams: { missing: 'Plane.part2.rar' } }],
  });
});

test('keeps liveries and settings through a clean install, and nothing else of the old one', async () => {
  const { folder, xplanePath, installer } = bench;
  const aircraft = join(xplanePath, 'Aircraft/Sample Tern');
  // The old aircraft holds one case of each rule: its main file, settings at the top and inside a
  // plugin, liveries under two spellings of the folder, a livery that the new version also brings,
  // and an object that it no longer has.
  writeFiles(aircraft, {
    'Tern.acf': 'old',
    'Tern_prefs.txt': 'my own',
    'plugins/radio/volume.cfg': '11',
    'liveries/Red/paint.png': 'red',
    'Liveries/Green/paint.png': 'green',
    'liveries/Blue/paint.png': 'old blue',
    'objects/old.obj': 'old',
  });
  // The settings file is taken out of the archive, so 'my own' can only have come from the old
  // folder.
  const { 'Sample Tern/Tern_prefs.txt': _, ...files } = SAMPLE_ADDONS.aircraft.files;
  const path = packArchive(folder, 'aircraft', files, { format: 'zip' });
  const found = await installer.analyze([path]);
  const tasks = await installer.prepareInstallTasks(found.ok ? found.value : []);
  // For an aircraft that is already there 'overwrite' is proposed; a clean install has to be asked
  // for, as the next step does.
  expect(tasks).toMatchObject([{ installMode: 'overwrite', versionInfo: { version: '2.1.0' } }]);
  const result = await installer.install(
    tasks.map((task) => ({ ...task, installMode: 'clean' as const })),
  );
  // Each backup lies in a folder of its own below the add-on's path, hence the comparison with the
  // parent folder.
  const backupPath = result.ok && result.value[0]?.backupPath;
  expect(dirname(String(backupPath))).toBe(
    join(xplanePath, 'Output/addon_backups/Aircraft/Sample Tern'),
  );
  expect(readFileSync(join(String(backupPath), 'liveries/Blue/paint.png'), 'utf8')).toBe(
    'old blue',
  );

  const read = (name: string) => readFileSync(join(aircraft, name), 'utf8');
  expect(read('Tern.acf')).not.toBe('old');
  expect(read('Tern_prefs.txt')).toBe('my own');
  expect(read('plugins/radio/volume.cfg')).toBe('11');
  // Red and Green are the pilot's, the latter moved over from the folder with the capital letter.
  // Blue is in both versions: the new one replaces it whole, so the old paint.png is gone here and
  // is found in the backup.
  expect(readdirSync(join(aircraft, 'liveries')).sort()).toEqual(['Blue', 'Green', 'Red']);
  expect(existsSync(join(aircraft, 'liveries/Blue/paint.png'))).toBe(false);
  expect(existsSync(join(aircraft, 'objects/old.obj'))).toBe(false);
});

test('a clean install of a plugin loses none of the files that the pilot put there', async () => {
  const { folder, xplanePath, installer, backups } = bench;
  const plugin = join(xplanePath, 'Resources/plugins/FlyWithLua');
  // Compare the two lists below: a file is kept in place, replaced by the shipped one, or only
  // moved to the backup, as happens to notes.txt. None of the six may be missing from both.
  const old = {
    '64/lin.xpl': 'old',
    'fly_prefs.txt': 'my own',
    'notes.txt': 'my notes',
    'Scripts/mine.lua': 'mine',
    'Scripts/sample.lua': 'edited',
    'Scripts (disabled)/off.lua': 'off',
  };
  writeFiles(plugin, old);
  const files = { 'FlyWithLua/64/lin.xpl': 'new', 'FlyWithLua/Scripts/sample.lua': 'shipped' };
  const found = await installer.analyze([packArchive(folder, 'lua', files, { format: 'zip' })]);
  const tasks = await installer.prepareInstallTasks(found.ok ? found.value : []);
  const clean = tasks.map((task) => ({ ...task, installMode: 'clean' as const }));
  const installed = await installer.install(clean);
  const backupPath = (installed.ok && installed.value[0]?.backupPath) || '';

  // Lists in the order of `old` which of those files exist under a place, with their content.
  // Files that are missing drop out instead of throwing.
  const contents = (place: string) =>
    Object.keys(old).flatMap((name) => {
      const path = join(place, name);
      return existsSync(path) ? `${name}: ${readFileSync(path, 'utf8')}` : [];
    });
  expect(contents(plugin)).toEqual([
    '64/lin.xpl: new',
    'fly_prefs.txt: my own',
    'Scripts/mine.lua: mine',
    'Scripts/sample.lua: shipped',
    'Scripts (disabled)/off.lua: off',
  ]);
  // The backup has only what is no longer in the plugin. Settings and scripts that stayed in place
  // are not stored a second time.
  expect(contents(backupPath)).toEqual([
    '64/lin.xpl: old',
    'notes.txt: my notes',
    'Scripts/sample.lua: edited',
  ]);

  const [backup] = await backups.list(xplanePath);
  // The 17 bytes are the three files in the backup: 'old' has 3, 'my notes' 8 and 'edited' 6.
  expect(backup).toMatchObject({ addonPath: 'Resources/plugins/FlyWithLua', bytes: 17 });
  const takeAway = createTakeAway(bench.journal, xplanePath);
  const throwAway = (path = '') => backups.throwAway(xplanePath, path, takeAway);
  // A path that is no backup must be refused, or this call could delete an installed plugin.
  expect(await throwAway(plugin)).toMatchObject({ error: { code: 'NOT_FOUND' } });
  expect(await throwAway(backup?.path)).toMatchObject({ ok: true });
  // The folders above the backup, Resources/plugins/FlyWithLua, go with it once they are empty.
  expect(readdirSync(join(xplanePath, 'Output/addon_backups'))).toEqual([]);
});

test('updates an aircraft in the folder that the pilot sorted it into, unless it is locked', async () => {
  const { folder, xplanePath, installer, locks } = bench;
  const hangar = join(xplanePath, 'Aircraft');
  // The aircraft is switched off, so its main file ends in .xfma, and still it has to be
  // recognised as the Tern. The other folder has the right name but holds a different aircraft.
  writeFiles(hangar, {
    'Light/Tern/Tern.xfma': 'off',
    'Light/Tern/Tern.ini': 'my own',
    'Other/Tern/Jet.acf': 'another',
  });
  const files = { 'Tern/Tern.acf': 'new', 'Tern/Tern.ini': 'new' };
  const found = await installer.analyze([packArchive(folder, 'tern', files, { format: 'zip' })]);
  const prepare = () => installer.prepareInstallTasks(found.ok ? found.value : []);
  const tasks = await prepare();
  expect(tasks).toMatchObject([{ targetPath: join(hangar, 'Light/Tern'), isLocked: false }]);

  locks.toggle('aircraft', join('Light', 'Tern'));
  expect(await prepare()).toMatchObject([{ isLocked: true }]);
  // These tasks were prepared before the lock and still say `isLocked: false`. The install has to
  // look at the locks again, and it must leave the folder untouched.
  expect(await installer.install(tasks)).toMatchObject({ value: [{ errorCode: 'LOCKED' }] });
  expect(readdirSync(join(hangar, 'Light/Tern'))).toEqual(['Tern.ini', 'Tern.xfma']);

  locks.toggle('aircraft', join('Light', 'Tern'));
  const installed = await installer.install(tasks);
  // The new .acf takes the place of the .xfma, so the aircraft does not end up with both files.
  expect(readdirSync(join(hangar, 'Light/Tern'))).toEqual(['Tern.acf', 'Tern.ini']);
  const backupPath = (installed.ok && installed.value[0]?.backupPath) || '';
  // A file that is overwritten is backed up too, although no clean install was chosen here.
  expect(readFileSync(join(backupPath, 'Tern.ini'), 'utf8')).toBe('my own');
});

test('updates an aircraft whose file or archive has a new name, where it can be no other', async () => {
  const { folder, xplanePath, installer } = bench;
  const hangar = join(xplanePath, 'Aircraft');
  // Rook and Jet.acf are each ambiguous by design: two folders are called Rook, and two folders
  // hold a Jet.acf. The Gull is there only among the aircraft of Laminar Research.
  writeFiles(hangar, {
    'Light/Tern/Tern 1.acf': '',
    'Laminar Research/Gull/Gull 1.acf': '',
    'Light/Rook/Rook.acf': '',
    'Other/Rook/Jet.acf': '',
    'Other/Kite/Jet.acf': '',
  });
  // Only prepares and does not install, so the cases cannot influence each other and may run at
  // the same time.
  const placeOf = async ([file, name]: string[]) => {
    const archive = packArchive(folder, name ?? '', { [file ?? '']: '' }, { format: 'zip' });
    const found = await installer.analyze([archive]);
    const [task] = await installer.prepareInstallTasks(found.ok ? found.value : []);
    return task && relative(hangar, task.targetPath);
  };
  const updates = [
    ['Tern/Tern 2.acf', 'a'],
    ['Gull/Gull 2.acf', 'b'],
    ['Rook/Rook 2.acf', 'c'],
    ['Rook.acf', 'Rook_v1.2'],
    ['Jet.acf', 'Jet_v3'],
    ['Gull 1.acf', 'Gull_v2'],
  ];
  // The Tern is known by its folder and Rook.acf by its file, since each occurs once. The second
  // Rook and the Jet could be either of two, so they get new folders. Both Gulls do as well,
  // because the one below Laminar Research is not taken as the target.
  expect(await Promise.all(updates.map(placeOf))).toEqual([
    join('Light', 'Tern'),
    'Gull',
    'Rook',
    join('Light', 'Rook'),
    'Jet_v3',
    'Gull_v2',
  ]);
});

test('updates that only bring what has changed go into the add-on that has their name', async () => {
  const { folder, xplanePath } = bench;
  const [aircraft, scenery] = ['Aircraft/Light/Tern', 'Custom Scenery/Alps'];
  writeFiles(xplanePath, {
    // Switched off.
    [`${aircraft}/Tern.xfma`]: '',
    [`${aircraft}/plugins/xlua/64/lin.xpl`]: 'old',
    [`${scenery}/Earth nav data/apt.dat`]: '',
  });
  // The name to go by is found in different places: in a folder below 'v2' for the first, in the
  // top folder for the next two, and in the name of the archive alone for the last.
  const updates = {
    plugin: { 'v2/Tern/plugins/xlua/64/lin.xpl': 'new', 'v2/Tern/plugins/xlua/a.lua': '' },
    Alps: { 'Alps/hut.obj': '' },
    traffic: { 'Alps/plugins/Traffic.xpl': '' },
    Tern: { 'plugins/xlua/64/win.xpl': 'new' },
  };
  for (const [name, files] of Object.entries(updates)) {
    const { results } = await installAll(packArchive(folder, name, files, { format: 'zip' }));
    expect(results).toMatchObject([{ success: true }]);
  }
  // The first update brought this file. The last one adds win.xpl beside it and must not take it
  // away.
  expect(readFileSync(join(xplanePath, aircraft, 'plugins/xlua/64/lin.xpl'), 'utf8')).toBe('new');
  expect(readdirSync(join(xplanePath, aircraft))).toEqual(['Tern.xfma', 'plugins']);
  expect(readdirSync(join(xplanePath, aircraft, 'plugins/xlua')).sort()).toEqual(['64', 'a.lua']);
  expect(readdirSync(join(xplanePath, scenery))).toEqual(['Earth nav data', 'hut.obj', 'plugins']);
  // Three of the updates contain a plugin. Had one been taken for a plugin of its own, this folder
  // would exist.
  expect(existsSync(join(xplanePath, 'Resources'))).toBe(false);

  const whole = packArchive(folder, 'whole', { 'Tern/Tern.acf': '' }, { format: 'zip' });
  // The outer archive is called like an installed aircraft, but what counts is the complete
  // aircraft in the inner one; its marker file shows that it was found.
  const around = { 'readme.txt': '', 'whole.zip': readFileSync(whole) };
  const { tasks } = await installAll(packArchive(folder, 'Tern', around, { format: 'zip' }));
  expect(tasks).toMatchObject([{ markerPath: 'Tern/Tern.acf' }]);
});

test('installs through links, and copies what lies behind those in a dropped folder', async () => {
  const { folder, xplanePath, installer } = bench;
  writeFiles(folder, { 'drive/Alps/Earth nav data/old.dsf': 'old', 'shared/grass.png': '' });
  const pack = join(xplanePath, 'Custom Scenery/Alps');
  mkdirSync(dirname(pack));
  // The installed pack is only a link to a folder elsewhere, as when sceneries are kept on a
  // second drive.
  symlinkSync(join(folder, 'drive/Alps'), pack);
  writeFiles(join(folder, 'Alps'), { 'Earth nav data/+40+000/+45+006.dsf': 'new' });
  // The first link leads to a folder beside the dropped one, and its content is to be copied. The
  // second leads to the parent of the dropped folder, so following it would come back to the same
  // link without end; it is left out with a warning.
  symlinkSync('../shared', join(folder, 'Alps/textures'));
  symlinkSync('..', join(folder, 'Alps/endless'));

  const found = await installer.analyze([join(folder, 'Alps')]);
  const tasks = await installer.prepareInstallTasks(found.ok ? found.value : []);
  expect(tasks).toMatchObject([
    { warnings: [{ code: 'LINKS_LEFT_OUT', params: { names: 'endless' } }] },
  ]);
  const clean = tasks.map((task) => ({ ...task, installMode: 'clean' as const }));
  expect(await installer.install(clean)).toMatchObject({ value: [{ success: true }] });
  // A clean install empties what lies behind the link and fills it again. Replacing the link
  // itself would put the pack on the wrong drive.
  expect(lstatSync(pack).isSymbolicLink()).toBe(true);
  expect(readdirSync(pack).sort()).toEqual(['Earth nav data', 'textures']);
  expect(readdirSync(join(pack, 'textures'))).toEqual(['grass.png']);

  // Now the link leads nowhere. The install must refuse and keep the link, so that the pack is
  // back as soon as the drive is.
  rmSync(join(folder, 'drive'), { recursive: true });
  expect(await installer.install(clean)).toMatchObject({ value: [{ errorCode: 'TARGET_AWAY' }] });
  expect(lstatSync(pack).isSymbolicLink()).toBe(true);
});

// On Linux /dev/shm is a file system in memory, which serves as a second drive beside the one with
// the bench. Where it does not exist the test is skipped.
test.skipIf(!existsSync('/dev/shm'))(
  'keeps what it replaces on its own drive, where X-Plane does not load it',
  async () => {
    const { folder, xplanePath, installer, backups } = bench;
    const drive = mkdtempSync('/dev/shm/corvane-test-');
    try {
      writeFiles(drive, { 'planes/Tern/Tern.acf': 'old' });
      mkdirSync(join(xplanePath, 'Aircraft'));
      symlinkSync(join(drive, 'planes'), join(xplanePath, 'Aircraft/Mine'));
      const files = { 'Tern/Tern.acf': 'new' };
      const found = await installer.analyze([packArchive(folder, 'a', files, { format: 'zip' })]);
      const tasks = await installer.prepareInstallTasks(found.ok ? found.value : []);
      await installer.install(tasks.map((task) => ({ ...task, installMode: 'clean' as const })));
      // 'planes' is reached through a link in the Aircraft folder, so a backup put there would
      // show up as another aircraft. It has to lie on the same drive but outside this folder.
      expect(readdirSync(join(drive, 'planes'))).toEqual(['Tern']);
      const [backup] = await backups.list(xplanePath);
      expect(backup?.path.startsWith(drive)).toBe(true);
    } finally {
      // The folder lies outside the bench, so it has to be deleted here, even after a failed
      // expectation.
      rmSync(drive, { recursive: true });
    }
  },
);

test('installs an add-on that comes in two archives whole, and clears the old one away once', async () => {
  const { folder, xplanePath, installer } = bench;
  const pack = join(xplanePath, 'Custom Scenery/Alps');
  writeFiles(pack, { 'Earth nav data/old.dsf': 'old' });
  // Each archive brings one tile of the same pack, and both tasks will ask for a clean install.
  const archives = ['+40+000/+45+006.dsf', '+40+000/+45+007.dsf'].map((tile, index) =>
    packArchive(
      folder,
      `part ${index}`,
      { [`Alps/Earth nav data/${tile}`]: tile },
      { format: 'zip' },
    ),
  );
  const found = await installer.analyze(archives);
  const tasks = await installer.prepareInstallTasks(found.ok ? found.value : []);
  await installer.install(tasks.map((task) => ({ ...task, installMode: 'clean' as const })));
  // The old tile must be gone and both new ones present. If the second task cleared the folder
  // again, the tile of the first would be lost and only one would remain.
  expect(readdirSync(join(pack, 'Earth nav data'))).toEqual(['+40+000']);
  expect(readdirSync(join(pack, 'Earth nav data/+40+000'))).toHaveLength(2);
});

/** Archives that are dropped together, looked into as the page has it done. */
async function prepareTogether(paths: readonly string[]) {
  const { installer } = bench;
  const look = async (some: readonly string[], others: DetectedAddon[] = []) => {
    const found = await installer.analyze(some, {}, others);
    return found.ok ? found.value : [];
  };
  // The first look treats every archive by itself, without knowing what else was dropped.
  const addons = await look(paths);
  // Looked into again are archives in which nothing was found and those with nothing but plugins,
  // since a plugin may belong to an aircraft from another archive. `every` is true for an empty
  // list, which covers the first case.
  const parts = paths.filter((path) =>
    addons.every(({ sourcePath, addonType }) => sourcePath !== path || addonType === 'Plugin'),
  );
  // The plugins of the first look are dropped here, because the second look finds them again, now
  // with the other add-ons known. Otherwise they would be installed twice.
  const others = addons.filter(({ sourcePath }) => !parts.includes(sourcePath));
  return installer.prepareInstallTasks([...others, ...(await look(parts, others))]);
}
const packAll = (archives: Record<string, PackedFiles>) =>
  Object.entries(archives).map(([name, files]) =>
    packArchive(bench.folder, name, files, { format: 'zip' }),
  );

test('what comes with an add-on and has its name goes where that does, and a livery to its aircraft', async () => {
  const { xplanePath, installer } = bench;
  writeFiles(xplanePath, {
    'Aircraft/Kite/Kite.acf': '',
    // The pilot's own, for all aircraft, is called like one that the Kite brings.
    'Resources/plugins/Radar/64/win.xpl': '',
  });
  const archives = {
    'JET-sounds': { 'fmod/a.bank': '', 'readme.txt': '' },
    // A plugin of that name.
    'Jet Charts': { 'Jet/64/win.xpl': '' },
    'Jet Hotfix': { 'Jet/plugins/fbw/64/win.xpl': '' },
    'Jet Manual': { 'manual.pdf': '' },
    'Jet v2': { 'Jet/Jet.acf': '' },
    'Jetty Sounds': { 'fmod/a.bank': '' },
    Kite: { 'cockpit.txt': '', 'plugins/Radar/64/win.xpl': '' },
    'Red for Jet': { 'Red/Jet_icon11.png': '' },
    'Textures 4K': { 'jet/objects/a.png': '' },
    // These could be of either.
    'X Ray Sounds': { 'fmod/a.bank': '' },
    'X Ray': { 'X Ray/XRay.acf': '' },
    X: { 'X/X.acf': '' },
  };
  const tasks = await prepareTogether(packAll(archives));
  // Warnings are spread into the row, so a single unexpected one makes the comparison fail. Twelve
  // archives give nine tasks: the manual has nothing to install, 'Jetty' is not 'Jet', and the X
  // Ray sounds would fit both X and X Ray.
  expect(
    tasks.map(({ sourcePath, targetPath, warnings }) => [
      basename(sourcePath, '.zip'),
      withSlashes(relative(xplanePath, targetPath)),
      ...warnings,
    ]),
  ).toEqual([
    ['Jet v2', 'Aircraft/Jet'],
    ['Kite', 'Aircraft/Kite'],
    ['X Ray', 'Aircraft/X Ray'],
    ['X', 'Aircraft/X'],
    ['Jet Charts', 'Resources/plugins/Jet'],
    ['Red for Jet', 'Aircraft/Jet/liveries/Red'],
    ['JET-sounds', 'Aircraft/Jet'],
    ['Jet Hotfix', 'Aircraft/Jet'],
    ['Textures 4K', 'Aircraft/Jet'],
  ]);
  expect(await installer.install(tasks)).toMatchObject({
    value: tasks.map(() => ({ success: true })),
  });
});

test('an archive can hold parts of several add-ons, and a livery finds its aircraft without the one that it came with', async () => {
  const { xplanePath, installer } = bench;
  writeFiles(xplanePath, { 'Aircraft/Jet v1/Jet.acf': '' });
  // Each of the two Cove archives has files for both packs. The second has no marker file for
  // either, so its two folders make sense only together with the first.
  const tasks = await prepareTogether(
    packAll({
      'Cove 1': { 'Cove/Earth nav data/apt.dat': '', 'Cove Mesh/library.txt': '' },
      'Cove 2': { 'Cove/objects/a.obj': '', 'Cove Mesh/textures/m.dds': '' },
      'Jet v2': { 'Jet v2/Jet.acf': '' },
      'Red for Jet': { 'Red/Jet_icon11.png': '' },
    }),
  );
  // Leaves the new Jet out after everything was prepared with it in mind. The livery then has to
  // land in the Jet v1 that is already installed, and no folder for the new one may appear.
  await installer.install(tasks.filter(({ displayName }) => displayName !== 'Jet v2'));
  const scenery = join(xplanePath, 'Custom Scenery');
  expect(readdirSync(join(scenery, 'Cove'))).toContain('objects');
  expect(readdirSync(join(scenery, 'Cove Mesh'))).toContain('textures');
  expect(readdirSync(join(xplanePath, 'Aircraft'))).toEqual(['Jet v1']);
  expect(readdirSync(join(xplanePath, 'Aircraft/Jet v1/liveries'))).toEqual(['Red']);
});

test('parts are installed after their add-on whatever comes first, and the old one is cleared away once', async () => {
  const { xplanePath, installer } = bench;
  const paths = packAll(Object.assign({}, ...SAMPLE_SETS));
  const gull = join(xplanePath, 'Aircraft/Light/Sample Gull');
  writeFiles(gull, { 'Gull.acf': 'old', 'old.obj': 'old' });
  // The second round runs on what the first has left. By then the Cove is installed too, so two
  // add-ons are replaced instead of one; parts that go into the same folders do not count as
  // conflicts of their own.
  const orders = [
    { order: paths, replaced: ['Sample Gull'] },
    { order: paths.toReversed(), replaced: ['Sample Gull', 'Sample Cove'] },
  ];
  for (const { order, replaced } of orders) {
    const tasks = await prepareTogether(order);
    const conflicts = tasks.filter(({ conflictExists }) => conflictExists);
    expect(conflicts.map(({ displayName }) => displayName)).toEqual(replaced);
    // Only the tasks with a conflict are made clean, as a pilot would choose; the parts keep the
    // mode they were given.
    const clean = tasks.map((task) =>
      conflicts.includes(task) ? { ...task, installMode: 'clean' as const } : task,
    );
    const results = await installer.install(clean);
    expect(results).toMatchObject({ value: paths.map(() => ({ success: true })) });
    expect(readdirSync(gull).sort()).toEqual(['Gull.acf', 'fmod', 'liveries', 'objects']);
    // The add-on brings a smaller one.
    expect(readFileSync(join(gull, 'objects/fuselage.png'), 'utf8')).toBe('large');
    const cove = readdirSync(join(xplanePath, 'Custom Scenery/Sample Cove'));
    expect(cove.sort()).toEqual(['Earth nav data', 'objects', 'orthophotos']);
  }
  const backups = join(xplanePath, 'Output/addon_backups/Aircraft/Light/Sample Gull');
  // One backup for each round. A third would mean that a part had cleared the folder once more.
  expect(readdirSync(backups)).toHaveLength(2);
});

test('parts whose add-on could not be installed are refused, and not mixed with an older version', async () => {
  const { xplanePath, installer } = bench;
  const scenery = join(xplanePath, 'Custom Scenery');
  // The first round starts without any pack, the second with an older version in place, where the
  // parts could wrongly be mixed in.
  const older: PackedFiles[] = [{}, { 'Sample Cove/Earth nav data/apt.dat': 'old' }];
  for (const old of older) {
    writeFiles(scenery, old);
    // Packs anew in each round, which also restores the archive that the round before has damaged.
    const paths = packAll(SAMPLE_SETS[0] ?? {});
    const tasks = await prepareTogether(paths);
    // The first archive, with the add-on itself, is spoiled after the preparation. Its parts are
    // intact, but without the add-on they have nothing to go into.
    writeFiles(bench.folder, { [basename(paths[0] ?? '')]: 'damaged' });
    expect(await installer.install(tasks)).toMatchObject({
      value: [{ success: false }, { errorCode: 'VERIFY_MARKERS' }, { errorCode: 'VERIFY_MARKERS' }],
    });
    const left = existsSync(scenery) ? readdirSync(scenery, { recursive: true }) : [];
    // Nothing may be added in either case: no entries in the first round, and in the second the
    // three that were there, namely the pack, its nav data folder and apt.dat.
    expect(left).toHaveLength(Object.keys(old).length * 3);
  }
});

test('replaces only its own script in the folder that all scripts share', async () => {
  const { folder, xplanePath, installer } = bench;
  const scripts = join(xplanePath, 'Resources/plugins/FlyWithLua/Scripts');
  writeFiles(scripts, { 'sample_script.lua': 'old', 'other.lua': 'other' });
  const { files } = SAMPLE_ADDONS.script;
  const found = await installer.analyze([packArchive(folder, 'script', files, { format: 'zip' })]);
  const tasks = await installer.prepareInstallTasks(found.ok ? found.value : []);
  // The target of this task is the folder that all scripts share. A clean install that emptied it,
  // as it does for a pack, would take other.lua with it.
  await installer.install(tasks.map((task) => ({ ...task, installMode: 'clean' as const })));
  expect(readFileSync(join(scripts, 'sample_script.lua'), 'utf8')).toBe('-- nothing\n');
  expect(readdirSync(scripts).sort()).toEqual(['other.lua', 'sample_script.lua']);
});

test('tries a password on what is unpacked, and says when the archive has gone since', async () => {
  const { folder, installer } = bench;
  const { files } = SAMPLE_ADDONS.plugin;
  // The junk entry is locked like the rest, but it must lead neither to a second task nor to
  // trouble with the password.
  const withJunk = { ...files, '__MACOSX/._lin.xpl': 'x' };
  const path = packArchive(folder, 'plugin', withJunk, { format: 'zip', password: 'secret' });
  const found = await installer.analyze([path], { [path]: 'secret' });
  const tasks = await installer.prepareInstallTasks(found.ok ? found.value : []);
  expect(tasks).toHaveLength(1);
  // The password and the content were fine when the tasks were made. That the file is gone comes
  // out only in the install, with a code of its own and not as a wrong password.
  rmSync(path);
  expect(await installer.install(tasks)).toMatchObject({
    value: [{ success: false, errorCode: 'SOURCE_NOT_FOUND' }],
  });
});

test('refuses an archive that unpacks to far more than it is', async () => {
  // Twenty million zero bytes deflate at roughly a thousand to one, far beyond the limit of 100.
  // The analysis already refuses this, so there are no tasks.
  const bomb = { 'Plane/Plane.acf': Buffer.alloc(20_000_000) };
  const path = packArchive(bench.folder, 'bomb', bomb, { format: 'zip' });
  expect((await installAll(path)).found).toMatchObject({
    error: { code: 'SUSPICIOUS_RATIO', limit: 100 },
  });
});

test('leaves everything as it is when a file of an add-on is damaged', async () => {
  const { folder, xplanePath } = bench;
  const archive = zipArchive(SAMPLE_ADDONS.library.files);
  // Spoils the checksum that the zip's directory holds for its last entry. The archive can still
  // be opened and listed, so the damage shows only when that file is unpacked.
  archive.writeUInt32LE(1, archive.lastIndexOf('504b0102', -1, 'hex') + 16);
  writeFiles(folder, { 'damaged.zip': archive });
  const install = async () => (await installAll(join(folder, 'damaged.zip'))).results;
  const failure = [{ success: false, errorCode: 'EXTRACTION_FAILED' }];
  expect(await install()).toMatchObject(failure);
  // The first run starts from an empty X-Plane folder, and not even an empty 'Custom Scenery' may
  // stay behind.
  expect(readdirSync(xplanePath)).toEqual([]);

  const library = join(xplanePath, 'Custom Scenery/Sample Library');
  writeFiles(library, { 'library.txt': 'old' });
  // The second run has an older version to lose. Its file must still be there with the old
  // content, and nothing from the damaged archive beside it.
  expect(await install()).toMatchObject(failure);
  expect(readdirSync(library)).toEqual(['library.txt']);
  expect(readFileSync(join(library, 'library.txt'), 'utf8')).toBe('old');
});
