/*
 * Runs the whole scan against real files in a temporary folder, which stands for the X-Plane
 * folder and is made anew for each test. The helpers write small `.acf` files and scan them
 * through a memory whose own file lies in that folder as well. The tests cover what is read from
 * an aircraft and its folder, which files are found, and when a remembered file is read again.
 */
import { mkdirSync, mkdtempSync, rmSync, symlinkSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type AcfMemory, createAcfMemory } from './acfMemory';
import { scanAircraftFolder } from './scanAircraftFolder';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'corvane-aircraft-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

/**
 * Makes the folders on the way, so a test can name a deep path at once. A file that is there
 * already is overwritten.
 */
function write(path: string, content: string | Buffer = ''): void {
  mkdirSync(dirname(join(folder, path)), { recursive: true });
  writeFileSync(join(folder, path), content);
}

/** An aircraft file with these properties, in which lines end as on Windows. */
const acf = (
  properties: Record<string, string | number> = { 'acf/_num_engn': 1 },
  version = '1200 Version',
) =>
  ['A', version, 'ACF', ...Object.entries(properties).map((row) => `P ${row.join(' ')}`), ''].join(
    '\r\n',
  );

/**
 * Each call makes a new memory on the same file, so a later scan in a test meets what an earlier
 * one has stored.
 */
const createMemory = (appVersion = '1.0.0') =>
  createAcfMemory({ file: join(folder, 'aircraft.json'), appVersion, logger: createTestLogger() });
const scan = (memory = createMemory()) => scanAircraftFolder(folder, createTestLogger(), memory);

/** The only aircraft there is, as its file and folder make it. */
async function readOne(properties: Record<string, string | number>, version?: string) {
  // The path is the same on each call, so a second call within a test replaces the first aircraft
  // instead of adding one.
  write('Aircraft/Tern/Tern.acf', acf(properties, version));
  const [aircraft] = await scan();
  if (!aircraft) throw new Error('No aircraft is found');
  return aircraft;
}

// Several files compete for each role here: `Tern_icon.png` wins over `icon11.png` as the preview,
// and in the Arctic livery `paint.png` is the preview, not `thumb.png`. The hidden folder and the
// loose text file don't count as liveries.
test('an aircraft is read with its pictures, paints and version', async () => {
  write('Aircraft/Tern/icon11.png');
  write('Aircraft/Tern/Tern_icon.png');
  write('Aircraft/Tern/thumb.png');
  // These 320 characters are no version. The one expected comes from the first line of
  // `Version_XP12.txt`, trimmed, and it also goes before the 9.9 in the aircraft file.
  write('Aircraft/Tern/version.txt', `${'history '.repeat(40)}`);
  write('Aircraft/Tern/Version_XP12.txt', ' v2.0.1b\r\nMore');
  write('Aircraft/Tern/liveries/Coast_Guard/TERN_icon11.PNG');
  write('Aircraft/Tern/liveries/Arctic/thumb.png');
  write('Aircraft/Tern/liveries/Arctic/paint.png');
  write('Aircraft/Tern/liveries/.hidden/icon11.png');
  write('Aircraft/Tern/liveries/notes.txt');
  // An object can't hold a key twice, so the second name has a blank at the end of its key. In the
  // file both rows set `acf/_name`, and the later one holds. The values also show how numbers are
  // read: "1600.5lb" gives 1600.5, and "heavy" gives 0.
  const aircraft = await readOne({
    'acf/_name': 'Old name',
    'acf/_descrip': 'Four seats,  two doors',
    'acf/_ICAO': 'C172',
    'acf/_version': '9.9',
    'acf/_is_helicopter': 0,
    'acf/_m_empty': '1600.5lb',
    'acf/_m_max': 'heavy',
    'acf/_num_engn': '1.000',
    'acf/_tailnum': ' ',
    '_engn/0/_type': 'RCP_CRB',
    '_engn/1/_type': 'JET',
    'acf/_name ': 'Tern 180',
  });
  const root = join(folder, 'Aircraft', 'Tern');
  expect(aircraft).toEqual({
    path: 'Aircraft/Tern/Tern.acf',
    name: 'Tern 180',
    icao: 'C172',
    description: 'Four seats,  two doors',
    manufacturer: 'Unknown',
    studio: '',
    author: '',
    version: 'v2.0.1b',
    tailNumber: '',
    emptyWeight: 1600.5,
    maxWeight: 0,
    maxFuel: 0,
    tankNames: [],
    tankRatios: [],
    tankIndices: [],
    payloadStations: [],
    isHelicopter: false,
    engineCount: 1,
    engineType: 'RCP_CRB',
    propCount: 0,
    vneKts: 0,
    vnoKts: 0,
    previewImage: join(root, 'Tern_icon.png'),
    thumbnailImage: join(root, 'thumb.png'),
    liveries: [
      { name: 'Default', displayName: 'Default', previewImage: null },
      {
        name: 'Arctic',
        displayName: 'Arctic',
        previewImage: join(root, 'liveries/Arctic/paint.png'),
      },
      {
        name: 'Coast_Guard',
        displayName: 'Coast Guard',
        previewImage: join(root, 'liveries/Coast_Guard/TERN_icon11.PNG'),
      },
    ],
    xplaneVersion: 12,
  });
});

// No version file lies beside these aircraft, so the maker's text decides: "Version. 1.4" is cut
// down to 1.4, while "1.0 (final)" gives none.
test.each([
  ['1100 Version', 'Version. 1.4', { xplaneVersion: 11, version: '1.4' }],
  ['no version', '1.0 (final)', { xplaneVersion: null, version: '' }],
])('an aircraft saved as "%s" with the version "%s"', async (saved, version, expected) => {
  expect(await readOne({ 'acf/_version': version }, saved)).toMatchObject(expected);
});

/**
 * These points count from 1, so `_cgpt/1` belongs to slot 0 and `_cgpt/3` to slot 2.
 */
const tankNames = { '_cgpt/1/_name': 'Wing', '_cgpt/3/_name': 'Tail' };
// Each expected row is name, ratio and slot. A tank with a name of its own stays even at ratio 0.
// Among the shares slot 1 has no name, so it becomes "Tank 2". By weight the tail gets 75 / 300 =
// 0.25, and the wing, having no weight, drops out. Without fuel the list ends empty before
// anything is divided by 0.
test.each([
  [
    'their own names',
    { 'acf/_tank_name/0': 'Left', 'acf/_tank_name/3': 'Aft', 'acf/_tank_rat/3': 0.4 },
    [
      ['Left', 0, 0],
      ['Aft', 0.4, 3],
    ],
  ],
  [
    'shares alone',
    { ...tankNames, 'acf/_tank_rat/0': 0.7, 'acf/_tank_rat/1': 0.3 },
    [
      ['Wing', 0.7, 0],
      ['Tank 2', 0.3, 1],
    ],
  ],
  ['weights alone', { ...tankNames, '_cgpt/3/_w_max': 75 }, [['Tail', 0.25, 2]]],
  ['no fuel', { ...tankNames, '_cgpt/3/_w_max': 75, 'acf/_m_fuel_max_tot': 0 }, []],
])('tanks with %s', async (_how, properties, expected) => {
  // The 300 comes first so that a case can override it, as the one without fuel does.
  const aircraft = await readOne({ 'acf/_m_fuel_max_tot': 300, ...properties });
  const { tankRatios, tankIndices } = aircraft;
  // The three lists belong together by position, so they are joined to rows before they are
  // compared.
  expect(aircraft.tankNames.map((name, at) => [name, tankRatios[at], tankIndices[at]])).toEqual(
    expected,
  );
});

test('whoever names no payload stations has one for all that is left', async () => {
  // What is left is 2400 - 1600 - 300 = 500.
  const weights = { 'acf/_m_max': 2400, 'acf/_m_empty': 1600, 'acf/_m_fuel_max_tot': 300 };
  // A name with a maximum of 0 makes no station, so the fallback still applies.
  const none = { 'acf/_fixed_name/0': 'Seat', 'acf/_fixed_max/0': 0 };
  const named = { 'acf/_fixed_name/2': 'Bay', 'acf/_fixed_max/2': 90 };
  expect((await readOne({ ...weights, ...none })).payloadStations).toEqual([
    { slot: 0, name: 'Payload', maxWeight: 500 },
  ]);
  expect((await readOne({ ...weights, ...named })).payloadStations).toEqual([
    { slot: 2, name: 'Bay', maxWeight: 90 },
  ]);
});

test('every aircraft is found once, whatever lies around it', async () => {
  write('Aircraft/Maker/Deep/Down/b.acf', acf({ 'acf/_manufacturer': 'Zeta' }));
  write('Aircraft/Maker/a.acf', acf({ 'acf/_manufacturer': 'Alfa' }));
  write('Aircraft/Maker/a_AI.acf', acf());
  write('Aircraft/Maker/c.ACF', acf());
  write('Aircraft/Maker/liveries/d.acf', acf());
  write('Aircraft/.git/e.acf', acf());
  write('Elsewhere/f.acf', acf({ 'acf/_manufacturer': 'Alfa' }));
  // `Elsewhere` lies outside `Aircraft`, so this link is the only way to `f.acf`.
  symlinkSync(join(folder, 'Elsewhere'), join(folder, 'Aircraft', 'Linked'));
  // This link leads back up to `Aircraft`. The search must stop there, or it would go round in
  // circles.
  symlinkSync(join(folder, 'Aircraft'), join(folder, 'Aircraft', 'Maker', 'Round'));
  // A link to nothing is neither a file nor a folder, though its name ends like an aircraft's.
  symlinkSync(join(folder, 'gone'), join(folder, 'Aircraft', 'gone.acf'));
  // Makers go first, so both of Alfa's come before Zeta's `b`. Without a name property each is
  // called like its file.
  expect((await scan()).map(({ name }) => name)).toEqual(['a', 'f', 'b']);
});

test('a folder without aircraft has none', async () => {
  // Not even the `Aircraft` folder exists here, and that gives an empty list rather than an error.
  expect(await scan()).toEqual([]);
});

test('a file without properties is no aircraft, and an old one has its umlauts', async () => {
  write('Aircraft/a.acf');
  // The three head lines alone don't make an aircraft; it takes at least one property.
  write('Aircraft/b.acf', acf({}));
  // The same kind of name is written once as latin1 and once, below, as UTF-8, and both must come
  // out right.
  write('Aircraft/c.acf', Buffer.from(acf({ 'acf/_name': 'Möwe' }), 'latin1'));
  write('Aircraft/d.acf', acf({ 'acf/_name': 'Träne' }));
  expect((await scan()).map(({ name }) => name)).toEqual(['Möwe', 'Träne']);
});

test('a file is read again only where it has changed, or by another version', async () => {
  const path = join(folder, 'Aircraft/a.acf');
  const saveAs = (name: string, modified: number) => {
    write('Aircraft/a.acf', acf({ 'acf/_name': name }));
    utimesSync(path, modified, modified);
  };
  const names = async (memory?: AcfMemory) => (await scan(memory)).map(({ name }) => name);

  saveAs('Tern', 1000);
  expect(await names()).toEqual(['Tern']);
  // The time and the length are the same as before, so the file counts as unchanged and the
  // remembered "Tern" comes back.
  saveAs('Gull', 1000);
  expect(await names()).toEqual(['Tern']);
  // What version 1.0.0 has remembered is not used by 1.1.0, so the file is read and shows its new
  // name.
  expect(await names(createMemory('1.1.0'))).toEqual(['Gull']);
  saveAs('Duck', 2000);
  expect(await names()).toEqual(['Duck']);

  // A memory file that is cut short must not stop the scan.
  write('aircraft.json', '{"files": {');
  expect(await names()).toEqual(['Duck']);
});
