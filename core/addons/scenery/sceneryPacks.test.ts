/*
 * Checks how a pack's folder is scanned and classified, and what is then worked out across several
 * packs. The first tests write small packs to disk, with tiles built by dsfTile, and read them
 * through scanSceneryPack; its findings are what classifySceneryPack decides on. The last group
 * needs no disk: it builds packs in memory and asks which one provides an airport and which ones
 * conflict.
 */
import { symlinkSync } from 'node:fs';
import { packForAirport } from '@common/addons/packForAirport';
import { type SceneryPack, SceneryPriority } from '@common/addons/sceneryPack';
import { dsfTile } from '@core/addons/dsf/testTile';
import { createTestXPlaneFolder } from '@core/addons/testXPlaneFolder';
import { afterAll, describe, expect, test } from 'vitest';
import { unseenPack } from './analyzeSceneryPacks';
import { classifySceneryPack, isSamLibraryName } from './classifySceneryPack';
import { scanSceneryPack } from './scanSceneryPack';
import { findSceneryConflicts } from './sceneryConflicts';

/**
 * One folder serves the whole run and is emptied only at the end, so each test needs pack names of
 * its own.
 */
const packs = createTestXPlaneFolder();
afterAll(packs.remove);

const APT_DAT = 'I\n1100 Version\n\n1 433 0 0 KSEA Seattle\n99\n';
const overlay = dsfTile({
  properties: { 'sim/overlay': '1', 'sim/creation_agent': 'WorldEditor' },
});
/**
 * Has no overlay mark; the WorldEditor agent alone makes the pack an airport, even without an
 * apt.dat.
 */
const drawnAirport = dsfTile({ properties: { 'sim/creation_agent': 'WorldEditor2.5' } });
const mesh = dsfTile({ properties: { 'sim/planet': 'earth' } });
const TILE = 'Earth nav data/+40-130/+47-123.dsf';

// Several rows hold two signs at once and fix which one wins: an overlay tile over library.txt,
// and library.txt over a mesh. Airfield shows that the case of paths does not matter. In No
// airport the apt.dat has no valid first line and does not count, and in Charts the plugin lies
// one folder too deep.
test.each<[string, keyof typeof SceneryPriority, Record<string, string | Buffer>]>([
  ['Seattle', 'Airport', { 'Earth nav data/apt.dat': APT_DAT, [TILE]: overlay }],
  ['Landmarks', 'Overlay', { [TILE]: overlay, 'library.txt': '' }],
  ['Airfield', 'Airport', { 'earth NAV data/+40-130/+47-123.DSF': drawnAirport }],
  ['SAM_Library', 'FixedHighPriority', { 'Library.txt': '' }],
  ['Trees', 'Library', { 'library.txt': '', [TILE]: mesh }],
  ['Ortho', 'Mesh', { [TILE]: mesh }],
  ['No airport', 'Mesh', { 'Earth nav data/apt.dat': 'X\n99\n' }],
  ['Traffic', 'Other', { 'plugins/traffic.xpl': '' }],
  ['Charts', 'Unrecognized', { 'readme.txt': '', 'plugins/deeper/a.xpl': '' }],
])('%s is of the kind %s', async (name, kind, files) => {
  packs.put(Object.fromEntries(Object.entries(files).map(([path, it]) => [`${name}/${path}`, it])));
  const found = await scanSceneryPack(packs.at(name));
  expect(classifySceneryPack(name, found)).toBe(SceneryPriority[kind]);
});

test('a pack that is not there holds nothing', async () => {
  expect(await scanSceneryPack(packs.at('gone'))).toMatchObject({ hasEarthNavData: false });
});

// The three letters count in any case, also right after "open", but not where more letters or a
// digit follow.
test.each([
  ['SAM_Library', true],
  ['openSAM_Library', true],
  ['my sam', true],
  ['Samples_Library', false],
  ['sam2_objects', false],
  ['newsamples', false],
])('%s as a library of jetways: %s', (name, isSam) => {
  expect(isSamLibraryName(name)).toBe(isSam);
});

test('airports go by their ICAO code, up to the end of the file', async () => {
  // The code in the 1302 row replaces xks1 from the airport's own row. The 40,000 rows in between
  // come to about 920,000 bytes, so reading just the start of the file would miss the two airports
  // behind them. Rows can be indented, a code that comes twice counts once, and 99 ends the data.
  const rows = [
    '\uFEFFA',
    '1100 Version',
    '1    433 0 0 xks1 Field',
    '1302 city Seattle',
    '1302 icao_code ksea',
    ...Array.from({ length: 40_000 }, () => '111 47.1234567 -122.1'),
    '  17 10 0 0 7WA1 Helipad',
    '16 0 0 0 W55 Seaplanes',
    '16 0 0 0 W55 Seaplanes again',
    '111 47.1 -122.1',
    '99',
    '1 0 0 0 LOST After the end',
  ];
  // Windows line ends and three folders below Earth nav data still work. The same file one folder
  // deeper is not found, and the answer is null rather than an empty list.
  packs.put({ 'Codes/Earth nav data/a/b/c/apt.dat': rows.join('\r\n') });
  packs.put({ 'Deep/Earth nav data/a/b/c/d/apt.dat': rows.join('\n') });
  expect((await scanSceneryPack(packs.at('Codes'))).airportIcaos).toEqual(['KSEA', '7WA1', 'W55']);
  expect((await scanSceneryPack(packs.at('Deep'))).airportIcaos).toBeNull();
});

test('tiles are listed with the first few paths, behind links too', async () => {
  const names = ['+47-121.dsf', '+47-122.dsf', '+47-123.dsf', '+47-124.dsf'];
  packs.put(Object.fromEntries(names.map((name) => [`Tiles/+40-130/${name}`, mesh])));
  packs.put({ 'Linked/readme.txt': '' });
  symlinkSync(packs.at('Tiles'), packs.at('Linked/Earth nav data'));
  const { dsfFilenames, dsfPaths, dsfInfo } = await scanSceneryPack(packs.at('Linked'));
  // Sorted here, because the order in which a folder is read is not part of what is promised.
  expect(dsfFilenames.sort()).toEqual(names);
  // All four names are kept, but only three full paths.
  expect(dsfPaths).toHaveLength(3);
  expect(dsfInfo).toMatchObject({ parsed: true, hasTerrainRefs: true });
});

describe('what packs share', () => {
  // The spread of rest comes last, so a test can set enabled or priority over the defaults. The
  // airports and tiles go into the classification, where the scan would put them.
  function pack(
    folderName: string,
    { icaos, tiles = [], ...rest }: Partial<SceneryPack> & { icaos?: string[]; tiles?: string[] },
  ): SceneryPack {
    const unseen = unseenPack({
      folderName,
      fullPath: '/',
      enabled: true,
      sceneryPath: null,
      originalIndex: 0,
    });
    const classification = {
      ...unseen.classification,
      airportIcaos: icaos ?? null,
      dsfFilenames: tiles,
    };
    return { ...unseen, classification, ...rest };
  }
  const mine = { priority: SceneryPriority.Mesh };

  test('an airport comes from the highest pack that is on', () => {
    const list = [
      pack('*GLOBAL_AIRPORTS*', { icaos: ['KSEA'] }),
      pack('Off', { icaos: ['KSEA', 'KBFI'], enabled: false }),
      pack('On', { icaos: ['KSEA'] }),
      pack('Low', { icaos: ['KSEA', 'KPAE'] }),
      pack('Off too', { icaos: ['KBFI'], enabled: false }),
    ];
    // Off stands higher but is disabled, so On wins. The count of 3 takes in Off, On and Low, but
    // not the global airports.
    expect(packForAirport(list, 'ksea')).toEqual({ winner: 'On', count: 3 });
    // Both packs with this airport are off: there is no winner, yet they are counted.
    expect(packForAirport(list, 'KBFI')).toEqual({ winner: null, count: 2 });
    expect(packForAirport(list, 'KJFK')).toBeNull();

    const conflicts = findSceneryConflicts(list);
    expect([...conflicts.keys()]).toEqual(['Off', 'On', 'Low', 'Off too']);
    // A pack is not named among its own others, and the disabled ones get their conflicts listed
    // too.
    expect(conflicts.get('Off')?.duplicateAirports).toEqual([
      { icao: 'KSEA', winner: 'On', others: ['On', 'Low'] },
      { icao: 'KBFI', winner: null, others: ['Off too'] },
    ]);
  });

  test('only meshes share tiles, and layers of one mesh do not', () => {
    const tiles = ['+47-123.dsf'];
    // First names the tile twice in different case, which counts once, and the name with an x
    // before it is no tile. AirportMesh counts as a mesh. The xpme_ pack has the same tile, but
    // neither gets a conflict nor shows up in one.
    const conflicts = findSceneryConflicts([
      pack('First', { ...mine, tiles: ['+47-123.DSF', '+47-123.dsf', 'x+47-123.dsf'] }),
      pack('Second', { priority: SceneryPriority.AirportMesh, tiles }),
      pack('xpme_Europe', { ...mine, tiles }),
      pack('Overlay', { priority: SceneryPriority.Overlay, tiles }),
    ]);
    expect(Object.fromEntries(conflicts)).toEqual({
      First: { duplicateAirports: [], duplicateTiles: [{ tile: '+47-123', others: ['Second'] }] },
      Second: { duplicateAirports: [], duplicateTiles: [{ tile: '+47-123', others: ['First'] }] },
    });
  });
});
