/*
 * Checks add-on detection and its helpers on made-up lists of paths, without touching a disk or a
 * real archive. Most cases go through detectAddons and compare the kind, root and name of what it
 * finds, or the warning about what it leaves out. The rest call the helpers for liveries, folder
 * names, versions and navdata cycles directly. The cases share no state, so their order doesn't
 * matter.
 */
import type { AddonType, DetectedAddon } from '@common/addons/detectedAddon';
import type { ArchiveEntry } from '@core/addons/archives/archiveEntries';
import { expect, test } from 'vitest';
import { parseNavdataCycle, readVersionText } from './addonVersions';
import { detectAddons } from './detectAddons';
import { sanitizeFolderName } from './installTargets';
import { isLiveryAircraft, matchLivery } from './liveryAircraft';

/**
 * Only the path, the size and the checksum differ between tests. A path that ends in a slash makes
 * a directory, which detectAddons passes over.
 */
const entry = (path: string, uncompressedSize = 1, crc32: number | null = null): ArchiveEntry => ({
  path,
  isDirectory: path.endsWith('/'),
  isLink: false,
  uncompressedSize,
  compressedSize: 1,
  crc32,
  encrypted: false,
});
/**
 * The source loses ".rar" and then ".part1", which is why add-ons without a folder name of their
 * own are expected to be called "Download". No installed namesakes are passed, so findUpdate
 * answers an empty list and the files alone decide.
 */
const detect = (...paths: string[]): DetectedAddon[] =>
  detectAddons(
    '/home/pat/Download.part1.rar',
    'rar',
    paths.map((path) => entry(path)),
  );

/**
 * Each row holds the paths and then the add-ons expected from them, in the order of detection:
 * less deep markers first, then by ADDON_ORDER. Lib/library.txt has two path parts and the tile in
 * Pack four, so the library comes first there. In the KSEA row library.txt is less deep too, but
 * it gives way because scenery files lie below its root. A null root stands for the whole source.
 * An empty list means that nothing is to be installed, either for want of a marker or because the
 * programs belong to something that isn't there.
 */
const FOUND: [paths: string[], found: [AddonType, root: string | null, name: string][]][] = [
  [
    [
      'MyPlane/MyPlane.acf',
      'MyPlane/plugins/g/64/win.xpl',
      'MyPlane/liveries/Red/MyPlane_icon11.png',
    ],
    [['Aircraft', 'MyPlane/', 'MyPlane']],
  ],
  [['Aircraft/MyPlane/MyPlane.acf'], [['Aircraft', 'Aircraft/MyPlane/', 'MyPlane']]],
  // The folder above can hold the pilot's other aircraft.
  [
    ['Aircraft/General Aviation/Tern/Tern.acf', 'Aircraft/General Aviation/readme.txt'],
    [['Aircraft', 'Aircraft/General Aviation/Tern/', 'Tern']],
  ],
  [['MyPlane.acf', 'x/other.lua'], [['Aircraft', null, 'Download']]],
  [['KSEA/Earth nav data/apt.dat', 'KSEA/library.txt'], [['Scenery', 'KSEA/', 'KSEA']]],
  [
    ['Pack/Earth nav data/+40-130/x.dsf', 'Lib/library.txt'],
    [
      ['SceneryLibrary', 'Lib/', 'Lib'],
      ['Scenery', 'Pack/', 'Pack'],
    ],
  ],
  [['Radar/64/win.xpl', 'Radar/data/Earth nav data/apt.dat'], [['Plugin', 'Radar/', 'Radar']]],
  // X-Plane loads these only from a folder of the same name.
  [['win_x64/Radar.xpl', 'lin_x64/radar.xpl', 'data/b.lua'], [['Plugin', null, 'radar']]],
  [
    ['Radar-2.1/win_x64/helper.xpl', 'Radar-2.1/win_x64/Radar-2.1.xpl'],
    [['Plugin', 'Radar-2.1/', 'Radar-2.1']],
  ],
  [['Radar-2.1/mac_x64/Radar.xpl'], [['Plugin', 'Radar-2.1/', 'Radar']]],
  [['64/lin.xpl', '64/win.xpl'], [['Plugin', null, 'Download']]],
  [
    ['Ground Traffic/plugins/GroundTraffic.xpl'],
    [['Plugin', 'Ground Traffic/plugins/', 'Ground Traffic']],
  ],
  [['plugins/GroundTraffic.xpl'], [['Plugin', 'plugins/', 'Download']]],
  // X-Plane finds plugins right below its own folder, and no deeper.
  [
    ['Tools 1.2/readme.txt', 'Tools 1.2/One/64/win.xpl', 'Tools 1.2/Two/win_x64/Two.xpl'],
    [
      ['Plugin', 'Tools 1.2/One/', 'One'],
      ['Plugin', 'Tools 1.2/Two/', 'Two'],
    ],
  ],
  [['Lights/init.lua', 'Lights/64/win.xpl'], [['Plugin', 'Lights/', 'Lights']]],
  [
    ['Field/plugins/Traffic.xpl', 'Field/Earth nav data/+40-130/+47-123.dsf'],
    [['Scenery', 'Field/', 'Field']],
  ],
  [
    ['Wipers 2/Modules/json.lua', 'Wipers 2/Scripts/wipers.lua', 'Wipers 2/readme.txt'],
    [
      ['LuaScript', 'Wipers 2/Modules/', 'Modules'],
      ['LuaScript', 'Wipers 2/Scripts/', 'Scripts'],
    ],
  ],
  [['Resources/plugins/64/win.xpl'], [['Plugin', 'Resources/plugins/', 'Download']]],
  [['DLH/objects/fuselage320.png', 'DLH/a320_icon11.png'], [['Livery', 'DLH/', 'DLH']]],
  [['__MACOSX/Plane/._Plane.acf', 'readme.txt'], []],
  // A loose file's folder would take along what lies beside it.
  [['fix.lua', 'Heli/Heli.acf'], [['Aircraft', 'Heli/', 'Heli']]],
  [['New/fix.lua', 'New/KSEA/Earth nav data/apt.dat'], [['Scenery', 'New/KSEA/', 'KSEA']]],
  [['KSEA/fix.lua', 'KSEA/Earth nav data/+40-130/+47-123.dsf'], [['Scenery', 'KSEA/', 'KSEA']]],
  [['fix.lua', 'Radar/64/win.xpl'], [['Plugin', 'Radar/', 'Radar']]],
  [['cycle.json', 'Heli/Heli.acf'], [['Aircraft', 'Heli/', 'Heli']]],
  [['tool.xpl', 'Heli/Heli.acf'], [['Aircraft', 'Heli/', 'Heli']]],
  // Made for an aircraft or scenery that isn't there.
  [['plugins/gauges/64/win.xpl', 'objects/f.obj'], []],
  [['Fix/plugins/a/win_x64/a.xpl', 'Fix/plugins/b/64/win.xpl', 'Fix/Tern_cockpit.obj'], []],
  [['plugins/sasl/64/win.xpl', 'plugins/sasl/cycle.json', 'Custom Avionics/main.lua'], []],
  [['plugins/xlua/scripts/Tern/Tern.lua'], []],
  [['Custom Scenery/Field/plugins/GroundTraffic.xpl'], []],
  [['objects/fuselage320.png', 'plugins/gauges/64/win.xpl'], []],
  // The icon tells a livery that has a plugin.
  [
    ['DLH/objects/fuselage320.png', 'DLH/plugins/lights.xpl', 'DLH/a320_icon11.png'],
    [['Livery', 'DLH/', 'DLH']],
  ],
  // Plugins have such folders too, and come in X-Plane's own.
  [['plugins/Tow/64/win.xpl', 'plugins/Tow/objects/tug.obj'], [['Plugin', 'plugins/Tow/', 'Tow']]],
  [
    ['X/Resources/plugins/Tow/64/win.xpl', 'X/Resources/sounds/tow.wav'],
    [['Plugin', 'X/Resources/plugins/Tow/', 'Tow']],
  ],
  [
    ['plugins/FlyWithLua/Scripts/wipers.lua', 'sounds/wipers.wav'],
    [['LuaScript', 'plugins/FlyWithLua/Scripts/', 'Scripts']],
  ],
  [
    ['Liveries/DLH/a320_icon11.png', 'Plugins/Tow/64/win.xpl', 'Scenery/KSEA/library.txt'],
    [
      ['SceneryLibrary', 'Scenery/KSEA/', 'KSEA'],
      ['Livery', 'Liveries/DLH/', 'DLH'],
      ['Plugin', 'Plugins/Tow/', 'Tow'],
    ],
  ],
  // A script's own data can look like smaller add-ons.
  [
    ['wipers.lua', 'modules/json.lua', 'wipers/cycle.json', 'wipers/objects/a.png'],
    [['LuaScript', null, 'Download']],
  ],
];

// The whole list is compared, so an extra add-on or another order fails as much as a lost one.
test.each(FOUND)('finds what is in %j', (paths, found) => {
  const addons = detect(...paths);
  expect(
    addons.map(({ addonType, archiveInternalRoot, displayName }) => [
      addonType,
      archiveInternalRoot,
      displayName,
    ]),
  ).toEqual(found);
});

// What is left out is named by its root, or by its path where that root is the whole source or
// holds an add-on. New/fix.lua has the root "New/", which holds New/Heli/, so the file is named;
// New/Red/ holds none and is named as a folder. Files below a claimed root, such as Heli/own.lua,
// and files without a marker, such as readme.txt, aren't told.
test.each([
  [['fix.lua', 'Heli/Heli.acf', 'Heli/own.lua', 'readme.txt'], 'fix.lua'],
  [['New/fix.lua', 'New/Heli/Heli.acf', 'New/Red/a320_icon11.png'], 'New/fix.lua, New/Red/'],
  [['Scripts/a.lua', 'Scripts/b.lua', 'tool.xpl', 'Heli/Heli.acf'], 'tool.xpl'],
  [['Heli/Heli.acf', 'Fix/plugins/a/64/win.xpl', 'Fix/objects/a.obj'], 'Fix/plugins/a/'],
  [
    [
      'KSEA/Custom Avionics/a.lua',
      'KSEA/Earth nav data/+40-130/+47-123.dsf',
      'Fix/Custom Avionics/a.lua',
    ],
    'Fix/Custom Avionics/',
  ],
  // They would be one file.
  [['Heli/Heli.acf', 'Heli/a.txt', 'Heli/./a.txt'], 'Heli/a.txt'],
])('tells what of %j is not installed', (paths, names) => {
  // Only the first add-on gets the warning. The case with Scripts/a.lua finds two, both with
  // markers two parts deep, and the aircraft comes first by ADDON_ORDER.
  const [addon] = detect(...paths);
  expect(addon?.warnings).toEqual([{ code: 'OTHERS_LEFT_OUT', params: { names } }]);
});

test('wraps loose tiles in the folder that they lack', () => {
  // Both the folder and the file are named like a tile, and no part of the path is "Earth nav
  // data". Nothing lies above the tile's folder, so the root is null. The id is random, so only
  // the fields that matter here are matched.
  expect(detect('+40-130/+47-123.dsf')).toMatchObject([
    { addonType: 'Scenery', archiveInternalRoot: null, wrapIn: 'Earth nav data' },
  ]);
});

test('finds variants of a scenery, unless they are what it comes with', () => {
  const tile = 'Earth nav data/+40-130/+47-123.dsf';
  // The tile right below Pack has four path parts and the one in Winter six. The first therefore
  // claims "Pack/", the second counts as a part of it, and the first add-on is the only one.
  const find = (size: number, checksum: number) =>
    detectAddons('/a.zip', 'zip', [
      entry(`Pack/${tile}`, 100, 7),
      entry(`Pack/Options/Winter/${tile}`, size, checksum),
    ])[0]?.variants;
  const root = 'Pack/Options/Winter/';
  // The destination leaves out the variant's own root, which gives the place that the main tile
  // has below "Pack/".
  const files = [{ source: root + tile, destination: tile, size: 100 }];
  // Both tiles have 100 bytes, so the checksum decides: 8 against 7 makes a variant, while 7
  // against 7 is the same file again.
  expect(find(100, 8)).toEqual([{ root, name: 'Winter', files }]);
  expect(find(100, 7)).toEqual([]);
});

test('knows whose a livery is', () => {
  // The root is the folder above "objects", not the one that holds the picture.
  expect(matchLivery('X/objects/777/a.png')).toMatchObject({
    aircraftTypeId: 'FF_B777',
    root: 'X/',
  });
  expect(matchLivery('737_8ng_icon11.png')).toMatchObject({
    aircraftTypeId: 'LEVELUP_B737',
    root: null,
  });
  // An aircraft without an id of its own gets "acf:" and the name before "_icon11".
  expect(matchLivery('Blue/Tern_icon11_thumb.png')).toMatchObject({ aircraftTypeId: 'acf:Tern' });
  // A picture in "objects" isn't enough when nothing in its path tells the aircraft.
  expect(matchLivery('Blue/objects/wing.png')).toBeNull();
  // Capitals make no difference to the name after "acf:".
  expect(isLiveryAircraft('acf:Tern', 'TERN')).toBe(true);
  expect(isLiveryAircraft('TOLISS_A320', 'a320_StdDef')).toBe(true);
  expect(isLiveryAircraft('TOLISS_A320', 'a321')).toBe(false);
});

test('makes one plain folder name of whatever an archive calls itself', () => {
  // The leading dots go, and the slash and the colon each become an underscore, so the name can't
  // lead out of its parent folder.
  expect(sanitizeFolderName('../Evil:Name')).toBe('_Evil_Name');
  // Nothing is left once the dots are gone, so a fixed name steps in.
  expect(sanitizeFolderName('....')).toBe('unnamed_addon');
});

test('reads versions and cycles, and nothing from files that hold something else', () => {
  // The module line is passed over, and neither the capital nor the spaces around the bar matter.
  expect(readVersionText('skunkcrafts_updater.cfg', 'module|x\n Version | 1.2 \n')).toBe('1.2');
  expect(readVersionText('version.txt', '1.3\r\nnotes')).toBe('1.3');
  // 40 characters are more than the 32 that a version may have.
  expect(readVersionText('version.txt', 'x'.repeat(40))).toBeNull();
  // The cycle is a number in the JSON and text in the answer. A missing name becomes empty text,
  // but a missing revision null.
  expect(parseNavdataCycle('{"cycle":2701}')).toEqual({ name: '', cycle: '2701', revision: null });
  expect(parseNavdataCycle('<html>')).toBeNull();
});
