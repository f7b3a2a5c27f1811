/*
 * Checks how installed add-ons are listed, switched, locked and deleted, on real files in an
 * X-Plane folder made for each test. A test first puts files there, then calls open() for a
 * browser with its own locks, journal and queue, and compares the answers with the names left on
 * the disk. The readers of versions, platforms and icons are also tried directly. Refusals are
 * checked by their codes, mostly through one shared matcher.
 */
import { mkdirSync, rmSync, symlinkSync } from 'node:fs';
import { join } from 'node:path';
import { createTakeAway } from '@core/addons/takeAway';
import { createTestXPlaneFolder, type TestXPlaneFolder } from '@core/addons/testXPlaneFolder';
import { createWorkJournal } from '@core/addons/workJournal';
import { createTestLogger } from '@core/logging/testLogger';
import { createTaskQueue } from '@core/navdata/loading/taskQueue';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { createAddonBrowser } from './addonBrowser';
import { createAddonLocks } from './addonLocks';
import { parseVersionText } from './addonVersion';
import { readAircraftIcon } from './aircraftIcon';
import { pluginPlatform } from './installedPlugins';

/**
 * Replaced before each test and removed after it, so that no test sees the files or locks of
 * another.
 */
let xplane: TestXPlaneFolder;
beforeEach(() => {
  xplane = createTestXPlaneFolder();
});
afterEach(() => xplane.remove());

/**
 * Joins the browser to a real queue, lock store and journal, all on the test's folder. The locks
 * are handed out too, since a pilot's lock is set there and not through the browser.
 */
function open() {
  const logger = createTestLogger();
  const locks = createAddonLocks(xplane.at('user data'), logger);
  const journal = createWorkJournal(xplane.at('user data/addon-work.json'), logger);
  const browser = createAddonBrowser({
    xplanePath: xplane.root,
    locks,
    takeAway: createTakeAway(journal, xplane.root),
    inTurn: createTaskQueue(),
  });
  return { browser, locks, logger };
}

/**
 * Makes empty files, which is enough wherever only names and endings count.
 */
const files = (...paths: string[]) =>
  xplane.put(Object.fromEntries(paths.map((path) => [path, ''])));
/**
 * Compares the code alone; path and reason may be anything.
 */
const failed = (code: string) =>
  expect.objectContaining({ ok: false, error: expect.objectContaining({ code }) });

test('aircraft are found with their icons, liveries and versions', async () => {
  // Not each of these is an aircraft to list: inner.acf lies in the plugins of another, deeper.acf
  // one level too far down, x.acf in a hidden folder, and Notes has no .acf at all.
  files(
    'Aircraft/Laminar Research/Cessna 172 SP/Cessna_172SP.acf',
    'Aircraft/Laminar Research/Cessna 172 SP/Cessna_172SP_icon10.png',
    'Aircraft/Laminar Research/Cessna 172 SP/Cessna_172SP_icon11.png',
    'Aircraft/Laminar Research/Cessna 172 SP/Liveries/Red/x',
    'Aircraft/Laminar Research/Cessna 172 SP/Liveries/Blue/x',
    'Aircraft/Laminar Research/Cessna 172 SP/plugins/inner/inner.acf',
    'Aircraft/a320/a320.XFMA',
    'Aircraft/1/2/3/deep/deep.acf',
    'Aircraft/1/2/3/4/deeper/deeper.acf',
    'Aircraft/.hidden/x.acf',
    'Aircraft/Notes/readme.txt',
  );
  // The disabled mark of the updater shows up as cfgDisabled only. That a320 is off comes from the
  // ending .XFMA, which counts in capitals too.
  xplane.put({
    'Aircraft/a320/skunkcrafts_updater.cfg':
      'module|https://a.example/320\nversion|2.1\ndisabled|TRUE\n',
  });
  const { browser, locks } = open();
  // Locked as A320 while the folder is a320: locks hold whatever the case of the letters.
  locks.toggle('aircraft', 'A320');
  // Sorted by display name without regard to case: a320, Cessna 172 SP, deep. By folder name,
  // 1/2/3/deep would come first. Of the two icons, icon11 is taken over icon10.
  expect(await browser.scanAircraft()).toEqual([
    expect.objectContaining({
      folderName: 'a320',
      enabled: false,
      locked: true,
      version: '2.1',
      updateUrl: 'https://a.example/320',
      cfgDisabled: true,
      hasLiveries: false,
      iconPath: null,
    }),
    {
      folderName: join('Laminar Research', 'Cessna 172 SP'),
      displayName: 'Cessna 172 SP',
      acfFile: 'Cessna_172SP.acf',
      enabled: true,
      locked: false,
      hasLiveries: true,
      liveryCount: 2,
      iconPath: xplane.at('Aircraft/Laminar Research/Cessna 172 SP/Cessna_172SP_icon11.png'),
      version: null,
      updateUrl: null,
      cfgDisabled: false,
      latestVersion: null,
      hasUpdate: false,
    },
    expect.objectContaining({ displayName: 'deep' }),
  ]);
});

test('plugins, scripts and liveries are found', async () => {
  const plugins = 'Resources/plugins';
  files(
    `${plugins}/FlyWithLua/64/lin.xpl`,
    `${plugins}/FlyWithLua/64/win.xpl`,
    `${plugins}/FlyWithLua/Scripts/b.lua`,
    `${plugins}/FlyWithLua/Scripts/A.xfml`,
    `${plugins}/FlyWithLua/Scripts/readme.txt`,
    `${plugins}/Off/lin_x64/Off.xfmp`,
    `${plugins}/Empty/readme.txt`,
    'Aircraft/B738/Liveries/Red/b738.cfg',
    'Aircraft/B738/Liveries/Red/a_icon11.png',
    'Aircraft/B738/Liveries/Red/b738_icon11.png',
    'Aircraft/B738/Liveries/blue/x',
  );
  xplane.put({ [`${plugins}/Off/version.txt`]: 'Version 1.4.2 build 7' });
  const { browser } = open();
  // An array must match in length too, so this also proves that Empty, which has no plugin file,
  // is left out. Files for two systems make FlyWithLua multi, and its count of 2 takes in the
  // script that is off but not readme.txt.
  expect(await browser.scanPlugins()).toMatchObject([
    {
      folderName: 'FlyWithLua',
      enabled: true,
      platform: 'multi',
      hasScripts: true,
      scriptCount: 2,
    },
    {
      folderName: 'Off',
      enabled: false,
      platform: 'lin',
      hasScripts: false,
      version: '1.4.2',
      xplFiles: [join('lin_x64', 'Off.xfmp')],
    },
  ]);
  expect(await browser.scanLuaScripts()).toEqual([
    { fileName: 'A.xfml', displayName: 'A', enabled: false },
    { fileName: 'b.lua', displayName: 'b', enabled: true },
  ]);
  // Red has two icons, and the one that shares its name with the aircraft wins, though
  // a_icon11.png comes first in the alphabet.
  expect(await browser.scanLiveries('B738')).toEqual({
    ok: true,
    value: [
      { folderName: 'blue', displayName: 'blue', iconPath: null },
      {
        folderName: 'Red',
        displayName: 'Red',
        iconPath: xplane.at('Aircraft/B738/Liveries/Red/b738_icon11.png'),
      },
    ],
  });
  // An aircraft that isn't there has no liveries, which is an empty list and no error.
  expect(await browser.scanLiveries('Nobody')).toEqual({ ok: true, value: [] });
  expect(await browser.scanLiveries('../Resources')).toEqual(failed('PATH_TRAVERSAL'));
});

// The system is told by the name of the file or of the folder around it. Two different ones make
// multi, and a name that hints at none is unknown.
test.each([
  [['64/win.xpl', 'mac.xpl'], 'multi'],
  [['lin_x64/Plugin.xpl'], 'lin'],
  [['Plugin.xpl'], 'unknown'],
])('%j is made for %s', (names, platform) => {
  expect(pluginPlatform(names)).toBe(platform);
});

// Bare digits are split as two, two and the rest, without leading zeros: 12034 is 12, 03 and 4, so
// 12.3.4. Text without a number is taken as it stands, trimmed, unless it is as long as 60
// characters or blank.
test.each([
  ['Version 1.4.2 build 7', '1.4.2'],
  ['The long way\nto 12.1.4-r2', '12.1.4-r2'],
  ['12034', '12.3.4'],
  ['12345', '12.34.5'],
  ['\n Release candidate \n', 'Release candidate'],
  ['x'.repeat(60), null],
  [' \n', null],
])('the version in %j', (text, version) => {
  expect(parseVersionText(text)).toBe(version);
});

test('an aircraft is switched by its files, and twice quickly is back where it was', async () => {
  // One file on and one off: as long as one is on, the first switch turns all of them off. The
  // second turns both on, so B738_old ends up on although it began off.
  files('Aircraft/B738/B738.acf', 'Aircraft/B738/B738_old.xfma');
  const { browser } = open();
  expect(await browser.toggleAddon('aircraft', 'B738')).toEqual({ ok: true, value: false });
  expect(xplane.names('Aircraft/B738')).toEqual(['B738.xfma', 'B738_old.xfma']);
  expect(await browser.toggleAddon('aircraft', 'B738')).toEqual({ ok: true, value: true });
  expect(xplane.names('Aircraft/B738')).toEqual(['B738.acf', 'B738_old.acf']);
  // Now B738.acf can't be switched off, since the name it would get is taken. The names compared
  // below show that B738_old.acf was not renamed either: it is all or nothing.
  files('Aircraft/B738/B738.xfma');
  expect(await browser.toggleAddon('aircraft', 'B738')).toEqual(failed('TOGGLE_FAILED'));
  expect(xplane.names('Aircraft/B738')).toEqual(['B738.acf', 'B738.xfma', 'B738_old.acf']);
  rmSync(xplane.at('Aircraft/B738/B738.xfma'));
  // Started without waiting for the first. Only the queue makes the second see the renamed files,
  // and so answer true.
  const twice = [browser.toggleAddon('aircraft', 'B738'), browser.toggleAddon('aircraft', 'B738')];
  expect(await Promise.all(twice)).toEqual([
    { ok: true, value: false },
    { ok: true, value: true },
  ]);
});

test('plugins and scripts are switched, however deep their files lie', async () => {
  const plugin = 'Resources/plugins/FlyWithLua';
  // The capitals in lin.XPL and the four folders above e.xpl must not keep either from being
  // switched.
  files(`${plugin}/64/lin.XPL`, `${plugin}/a/b/c/d/e.xpl`, `${plugin}/Scripts/one.lua`);
  const { browser } = open();
  expect(await browser.toggleAddon('plugins', 'FlyWithLua')).toEqual({ ok: true, value: false });
  expect([xplane.names(`${plugin}/64`), xplane.names(`${plugin}/a/b/c/d`)]).toEqual([
    ['lin.xfmp'],
    ['e.xfmp'],
  ]);
  expect(await browser.toggleLuaScript('one.lua')).toEqual({ ok: true, value: false });
  expect(await browser.toggleLuaScript('one.xfml')).toEqual({ ok: true, value: true });
  // With both names there, neither script can take the other's, so switching fails from both
  // sides. Deleting needs no free name and still works for each.
  files('Resources/plugins/FlyWithLua/Scripts/one.xfml');
  for (const twin of ['one.lua', 'one.xfml']) {
    expect(await browser.toggleLuaScript(twin)).toMatchObject({ error: { code: 'TOGGLE_FAILED' } });
  }
  expect(xplane.names(`${plugin}/Scripts`)).toEqual(['one.lua', 'one.xfml']);
  expect(await browser.deleteLuaScript('one.lua')).toEqual({ ok: true, value: undefined });
  expect(await browser.deleteLuaScript('one.xfml')).toEqual({ ok: true, value: undefined });
  expect(xplane.names(`${plugin}/Scripts`)).toEqual([]);
});

test('what is locked stays as it is until it is unlocked', async () => {
  files('Aircraft/X/x.acf', 'Aircraft/X/liveries/Red/x');
  // Marks are kept in small letters as kind and name. The 7 is no name and must not spoil the
  // reading of the file.
  const marks = ['aircraft:x', 'plugins:x'];
  xplane.put({
    'user data/addon_locks.json': JSON.stringify({ autoLocked: marks, aircraft: [7] }),
  });
  const { browser, locks } = open();
  expect(locks.toggle('aircraft', 'X')).toEqual({ ok: true, value: true });
  // The path in this error is the name that was asked for, not the place on the disk.
  const error = { path: 'x', reason: 'Item is locked' };
  expect(await browser.toggleAddon('aircraft', 'x')).toEqual({
    ok: false,
    error: { code: 'TOGGLE_FAILED', ...error },
  });
  expect(await browser.deleteAddon('aircraft', 'x')).toEqual({
    ok: false,
    error: { code: 'DELETE_FAILED', ...error },
  });
  // The link leads to the locked X, so it is refused as well: a lock can't be passed by under
  // another name. It is removed again because Aircraft has to be empty at the end.
  symlinkSync('X', xplane.at('Aircraft/Link'));
  expect(await browser.toggleAddon('aircraft', 'Link')).toEqual(failed('TOGGLE_FAILED'));
  rmSync(xplane.at('Aircraft/Link'));
  // Works while X is still locked, as the lock is for the aircraft and not for its liveries.
  expect(await browser.deleteLivery('X', 'Red')).toMatchObject({ ok: true });

  expect(locks.toggle('aircraft', 'x')).toEqual({ ok: true, value: false });
  // Unlocking also takes the automatic mark of this aircraft away, but leaves that of the plugin
  // with the same name.
  const stored = { aircraft: [], plugins: [], autoLocked: ['plugins:x'] };
  expect(xplane.read('user data/addon_locks.json')).toBe(JSON.stringify(stored, null, 2));
  expect(await browser.deleteAddon('aircraft', 'X')).toMatchObject({ ok: true });
  expect(xplane.names('Aircraft')).toEqual([]);
});

test('a lock that could not be stored is not told to hold', () => {
  // A folder in the place of the file makes storing fail.
  mkdirSync(xplane.at('user data/addon_locks.json'), { recursive: true });
  expect(open().locks.toggle('plugins', 'X')).toEqual(failed('TOGGLE_FAILED'));
});

test("nothing outside an add-on's own place is touched", async () => {
  files(
    'Aircraft/X/x.acf',
    'Aircraft/X/liveries/Red/x',
    'Resources/plugins/P/a/p.xpl',
    'Custom Scenery/S/x.acf',
    'Resources/plugins/FlyWithLua/Scripts/a.txt',
  );
  const { browser } = open();
  // The empty name and the dot would mean the whole Aircraft folder. The scenery folder really
  // holds an .acf, so only the check of the path keeps it from being switched.
  for (const name of ['', '.', '..', '../Custom Scenery/S', 'X/../../Custom Scenery/S']) {
    expect(await browser.toggleAddon('aircraft', name)).toEqual(failed('PATH_TRAVERSAL'));
    expect(await browser.deleteAddon('aircraft', name)).toEqual(failed('PATH_TRAVERSAL'));
  }
  // P/a exists and lies inside the plugins folder, but a plugin is named by one folder alone.
  expect(await browser.deleteAddon('plugins', 'P/a')).toEqual(failed('PATH_TRAVERSAL'));
  for (const livery of ['..', '.', 'a/../../b']) {
    expect(await browser.deleteLivery('X', livery)).toEqual({
      ok: false,
      error: { code: 'PATH_TRAVERSAL', path: `X/${livery}` },
    });
  }
  // The file is there, but is no script. In the next line the ending is right and the path is what
  // is refused.
  expect(await browser.deleteLuaScript('a.txt')).toEqual(failed('INVALID_INPUT'));
  expect(await browser.deleteLuaScript('../a.lua')).toEqual(failed('PATH_TRAVERSAL'));
  expect(await browser.deleteAddon('aircraft', 'Gone')).toEqual(failed('NOT_FOUND'));
  expect(await browser.toggleAddon('aircraft', 'X/liveries')).toEqual(failed('NOT_FOUND'));
  // Nothing but what is in the lists.
  for (const name of ['X/liveries', './X']) {
    // Both lead to existing folders, the second even to X itself, but neither is a name in the
    // list.
    expect(await browser.deleteAddon('aircraft', name)).toEqual(failed('NOT_FOUND'));
  }
  // Light counts as an aircraft by its stray file, yet deleting it would take Tern along. The .acf
  // in the plugins of X is no aircraft of its own and doesn't keep X from being deleted.
  files('Aircraft/Light/stray.acf', 'Aircraft/Light/Tern/Tern.acf', 'Aircraft/X/plugins/in/in.acf');
  expect(await browser.deleteAddon('aircraft', 'Light')).toMatchObject({
    error: { code: 'HOLDS_AIRCRAFT', files: ['Tern'] },
  });
  expect(await browser.deleteAddon('aircraft', 'X')).toMatchObject({ ok: true });
});

test('an icon is read from the aircraft alone', async () => {
  // The secret file has to exist, or the null below would only show that nothing was found.
  xplane.put({ 'Aircraft/X/icon11.png': 'png', 'secret.png': 'no' });
  const { logger } = open();
  const read = (path: string) => readAircraftIcon(xplane.root, path, logger);
  expect(await read(xplane.at('Aircraft/X/icon11.png'))).toBe('data:image/png;base64,cG5n');
  // A missing icon is nothing unusual and leaves no line in the log.
  expect(await read(xplane.at('Aircraft/X/gone.png'))).toBeNull();
  expect(logger.lines).toEqual([]);
  // Put together as text, since join would resolve the two dots before the reader sees them.
  expect(await read(`${xplane.root}/Aircraft/../secret.png`)).toBeNull();
  expect(logger.lines).toEqual([
    expect.stringContaining('[Security] Icon path traversal blocked: '),
  ]);
});
