/*
 * Checks the way from a scenery tile's bytes to the list of libraries that a pack lacks. Tiles are
 * built in memory, some are packed by the real 7-Zip program, and the readers are run on files in
 * a temporary X-Plane folder. The cases go from header and definitions, through packed and cut off
 * tiles, to library lists and the final search. All tests share that folder, so file names must
 * not clash unless a test means to overwrite.
 */
import { execFileSync } from 'node:child_process';
import { randomBytes } from 'node:crypto';
import { readFileSync, utimesSync } from 'node:fs';
import { sevenZipPath } from '@core/addons/archives/sevenZip';
import { createTestXPlaneFolder } from '@core/addons/testXPlaneFolder';
import { afterAll, expect, test } from 'vitest';
import { parseDsfDefinitions } from './dsfDefinitions';
import { buildLibraryIndex, parseLibraryExports } from './libraryExports';
import { findMissingLibraries, packFileExists } from './missingLibraries';
import { readDsfHeader, readLibraryReferences } from './readTile';
import { atom, dsfFile, dsfTile, texts } from './testTile';
import { unpackTileStart } from './unpackTile';

const xplane = createTestXPlaneFolder();
afterAll(xplane.remove);

/**
 * Also serves as the tile that is cut short in the tests below.
 */
const overlay = dsfTile({
  properties: { 'sim/overlay': '1', 'sim/creation_agent': 'WorldEditor2.5' },
  objects: ['opensceneryx/objects/tree.obj', 'objects/local.obj'],
  polygons: ['lib/g10/forests/oak.for'],
});

// The damaged cases must give a result and not throw. 40 zero bytes make an atom of length 0, less
// than its own 8 header bytes; 11 bytes are one short of cookie and version. The last text is
// longer than that, so its missing cookie is what turns it down.
test.each([
  [
    'an overlay',
    overlay,
    { parsed: true, isOverlay: true, creationAgent: 'WorldEditor2.5', hasTerrainRefs: false },
  ],
  [
    'a mesh whose header is long',
    dsfTile({
      properties: { 'sim/exclude_obj': 'x'.repeat(20_000), 'sim/planet': 'earth' },
      terrain: ['water'],
    }),
    { parsed: true, isOverlay: false, creationAgent: '', hasTerrainRefs: true },
  ],
  ['a tile without properties', dsfFile(atom('HEAD')), { parsed: false }],
  ['a tile with a damaged length', dsfFile(Buffer.alloc(40)), { parsed: false }],
  ['too short a file', overlay.subarray(0, 11), { parsed: false }],
  ['another kind of file', Buffer.from('I\n1100 Version\n99\n'), { parsed: false }],
])('the header of %s', async (name, content, info) => {
  xplane.put({ [name]: content });
  expect(await readDsfHeader(xplane.at(name))).toEqual(info);
});

const NOTHING = { terrain: [], objects: [], polygons: [], networks: [] };
const header = atom('HEAD', atom('PROP', texts(['sim/overlay', '1'])));

// Complete with null means that more bytes would not help, as the tile is damaged or none at all.
// An atom of another kind after the header is no damage and gives empty lists.
test.each([
  ['a whole tile', dsfTile({ networks: ['a/b'] }), { ...NOTHING, networks: ['a/b'] }],
  ['one with something else after the header', dsfFile(header, atom('GEOD')), NOTHING],
  ['one with a damaged atom', dsfFile(header, Buffer.alloc(8)), null],
  ['no tile', Buffer.from('A text that is long enough'), null],
])('the definitions of %s', (_name, bytes, definitions) => {
  expect(parseDsfDefinitions(bytes)).toEqual({ complete: true, definitions });
});

// Cut off bytes must be told apart from damaged ones, so that a caller knows to read on. 11 bytes
// end before the first atom, and the last case lacks a single byte.
test.each([[11], [40], [overlay.length - 1]])('%i bytes of a tile are too few', (length) => {
  expect(parseDsfDefinitions(overlay.subarray(0, length))).toEqual({ complete: false });
});

/**
 * Cubes keep the names distinct and less regular than a plain count, so the packed list stays
 * large.
 */
const manyObjects = Array.from({ length: 9000 }, (_, index) => `forest/${index ** 3}/tree.obj`);

test.each([
  ['LZMA', ['trees/oak.for']],
  ['LZMA2', ['trees/oak.for', 'trees/oak tall.for']],
  ['LZMA:lc=1:lp=2:pb=0', ['trees/oak.for']],
  ['PPMd', ['trees/oak.for']],
  ['LZMA2', manyObjects],
  ['Copy', ['trees/oak.for']],
])(
  'a tile packed with %s tells what it is and what it takes from libraries',
  async (method, objects) => {
    const properties = { 'sim/overlay': '1' };
    // Random bytes hardly shrink, so the packed file stays above some 50,000 bytes while the atoms
    // lie at its front.
    xplane.put({
      '+47-123.dsf': Buffer.concat([dsfTile({ properties, objects }), randomBytes(50_000)]),
    });
    // A colon can't stand in a file name on Windows. The number of objects keeps the two LZMA2
    // cases apart: 2 and 9000.
    const name = `${method.replaceAll(':', ' ')} ${objects.length}.dsf`;
    execFileSync(sevenZipPath, ['a', '-t7z', `-m0=${method}`, name, '+47-123.dsf'], {
      cwd: xplane.root,
    });
    const path = xplane.at(name);
    expect(await readDsfHeader(path)).toMatchObject({ isOverlay: true });
    expect(await readLibraryReferences(path)).toEqual(objects);
  },
);

test('the beginning of a packed tile is told only as far as it is known', () => {
  const text = Buffer.from(manyObjects.join('\n'));
  xplane.put({ text });
  for (const method of ['LZMA', 'LZMA2']) {
    execFileSync(sevenZipPath, ['a', '-t7z', `-m0=${method}`, `${method}.7z`, 'text'], {
      cwd: xplane.root,
    });
    const archive = readFileSync(xplane.at(`${method}.7z`));
    for (const length of [40, 1000, 5000, 20_000]) {
      const start = unpackTileStart(archive.subarray(0, length), text.length);
      // What is unpacked from a part may be short but never wrong.
      expect(start.equals(text.subarray(0, start.length))).toBe(true);
      // From 1000 bytes more than 460 must come out, from 20,000 more than 9960. For 40 the bound
      // is -20, so there an empty result is fine.
      expect(start.length).toBeGreaterThan(length / 2 - 40);
    }
    // With the whole archive at hand, the wanted size alone sets the end: exactly 30,000 bytes.
    expect(unpackTileStart(archive, 30_000).equals(text.subarray(0, 30_000))).toBe(true);
  }
});

test('a tile is read again once it has changed', async () => {
  const path = xplane.at('changing.dsf');
  const read = () => readLibraryReferences(path);
  xplane.put({ 'changing.dsf': dsfTile({ objects: ['a/old'] }) });
  // Sets the time by hand, as the test depends on when the file seems to have changed.
  utimesSync(path, 1, 1);
  expect(await read()).toEqual(['a/old']);
  xplane.put({ 'changing.dsf': dsfTile({ objects: ['a/new'] }) });
  // The new content is as long as the old and now has the same time, so the earlier answer is
  // still expected. Only the new time below makes the tile be read again.
  utimesSync(path, 1, 1);
  expect(await read()).toEqual(['a/old']);
  utimesSync(path, 2, 2);
  expect(await read()).toEqual(['a/new']);
});

// The first three exports together give one entry. A name ends at the first space, so "Old
// Name.obj" becomes 'trees/old', and the commands with a ratio or a season have one more word
// before the path. Lines without a path, and comments, give nothing.
test('a library offers what stands behind its commands and their conditions', () => {
  const library = [
    'A',
    'LIBRARY',
    'EXPORT Trees/z.obj objects/z.obj',
    'EXPORT lib/trees/z.obj objects/z.obj',
    'EXPORT_RATIO 0.5 lib/trees/z.obj objects/z.obj',
    '  EXPORT_EXTEND\ttrees/Old Name.obj objects/t.obj',
    'EXPORT_RATIO 0.5 trees/y.obj objects/y.obj',
    'EXPORT_SEASON winter trees/w.obj objects/w.obj',
    'EXPORT',
    'EXPORT_RATIO 0.5',
    '# EXPORT trees/no.obj',
    'PUBLIC',
  ].join('\r\n');
  expect(parseLibraryExports(library)).toEqual([
    'trees/z.obj',
    'trees/old',
    'trees/y.obj',
    'trees/w.obj',
  ]);
});

// The library folders are named once each and sorted without regard to capitals. Not reported are
// paths that the index, the pack's files or its own exports offer, nor those under 'objects',
// 'terrain' or 'lib', nor names without a usable folder. 'ksea_old' shows that a folder which
// merely begins like the pack's "KSEA" doesn't count as its own.
test('only libraries that nobody has are missing', async () => {
  xplane.put({
    'Custom Scenery/OpenSceneryX/Library.TXT': 'EXPORT OpenSceneryX/Objects/Tree.obj t.obj',
    'Resources/default scenery/sim objects/library.txt': 'EXPORT lib/g8/house.obj h.obj',
    'Pack/KSEA/Terminal.obj': '',
    'Pack/a.dsf': dsfTile({
      objects: [
        'opensceneryx/objects/tree.obj',
        'Zeta/tower.obj',
        'KSEA/terminal.obj',
        'ksea_old/terminal.obj',
        'own/exported.obj',
        'far/away.obj',
        'objects/gone.obj',
        'single.obj',
        '::some/thing',
        '../up/there.obj',
        '',
      ],
      networks: ['lib/g10/roads.net'],
    }),
    'Pack/b.dsf': dsfTile({ terrain: ['alpha/grass.ter', 'terrain/1.ter'] }),
  });
  // The third tile doesn't exist and must not stop the search in the others.
  const find = (index: ReadonlySet<string>) =>
    findMissingLibraries({
      dsfPaths: ['Pack/a.dsf', 'Pack/b.dsf', 'Pack/none.dsf'].map(xplane.at),
      hasOwnFile: packFileExists(xplane.at('Pack')),
      index,
      ownExports: parseLibraryExports('EXPORT Own/Exported.obj a.obj'),
    });
  // Here the index is read from the disk, where "OpenSceneryX" is found despite its capitals. The
  // second call gets the packs' exports handed in, so that library is missing there and 'far' is
  // not.
  expect(await find(await buildLibraryIndex(xplane.root))).toEqual([
    'alpha',
    'far',
    'ksea_old',
    'Zeta',
  ]);
  // What the packs offer is known already.
  expect(await find(await buildLibraryIndex(xplane.root, ['far/away.obj']))).toEqual([
    'alpha',
    'ksea_old',
    'opensceneryx',
    'Zeta',
  ]);
});
