/*
 * Tests the choice between default and custom data on real files in a temporary folder. Each test
 * starts with an empty folder, fills it through a shared helper and then asks for paths, sources
 * or airports. Files stay until the test ends, so a later write adds to the earlier ones or
 * replaces them, and the order of steps within a test matters.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { scanCifpAirports } from './cifpAirports';
import { atcDataFilePath, cifpFilePath, earthNavFilePath } from './dataPaths';
import { detectNavDataSources } from './navDataSources';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'corvane-sources-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

/**
 * The keys are paths relative to the test's folder, and parent folders are made on the way.
 */
function write(files: Record<string, string>): void {
  for (const [path, content] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, path)), { recursive: true });
    writeFileSync(join(folder, path), content);
  }
}

/**
 * Has what the fault check asks for: a format letter, a version of at least 1000 and an end line
 * of 99. The maker's name stands near the start, within the bytes that are searched for a
 * provider.
 */
const header = (cycle: string, maker = '') =>
  `I\n1200 Version - data cycle ${cycle}, build 20250430, metadata NavXP1200. ${maker}\n99\n`;

/**
 * Kept without its root, because the same path is used below the default scenery folder and below
 * the custom folder.
 */
const ATC_FILE = '1200 atc data/Earth nav data/atc.dat';
const DEFAULT_FILES = {
  'Resources/default data/earth_nav.dat': header('2505'),
  'Resources/default data/earth_fix.dat': header('2505'),
  'Resources/default data/earth_hold.dat': header('2505'),
};

test('a custom file replaces the default file of the same name, and only that', () => {
  write({
    ...DEFAULT_FILES,
    'Resources/default data/CIFP/KSEA.dat': '',
    'Resources/default data/CIFP/EDDB.dat': '',
    'Custom Data/CIFP/KSEA.dat': '',
    [`Resources/default scenery/${ATC_FILE}`]: '',
    [`Custom Data/${ATC_FILE}`]: '',
  });
  expect(cifpFilePath(folder, 'ksea')).toBe(join(folder, 'Custom Data/CIFP/KSEA.dat'));
  expect(cifpFilePath(folder, 'EDDB')).toBe(join(folder, 'Resources/default data/CIFP/EDDB.dat'));
  // The custom folder exists by now, but it has no navaid file, so the default one holds.
  expect(earthNavFilePath(folder)).toBe(join(folder, 'Resources/default data/earth_nav.dat'));
  expect(atcDataFilePath(folder)).toBe(join(folder, 'Custom Data', ATC_FILE));
});

test("an installation without a data set of the pilot's own", () => {
  // Airways alone don't make a data set, as only navaids or waypoints can describe one. The
  // airways are therefore expected as custom with a null cycle, although their header names 2513
  // and a maker.
  write({ ...DEFAULT_FILES, 'Custom Data/earth_awy.dat': header('2513', 'Navigraph') });
  const sources = detectNavDataSources(folder);
  expect(sources.global).toMatchObject({ source: 'xplane-default', cycle: '2505' });
  expect(sources.navaids).toMatchObject({ source: 'xplane-default', cycle: null });
  expect(sources.airways).toMatchObject({ source: 'custom', cycle: null, isCustomData: true });
  expect(sources.holds?.source).toBe('xplane-default');
  // Neither a default nor a custom file was written for these two kinds.
  expect(sources).toMatchObject({ atc: null, aptMeta: null });
});

test("a data set of the pilot's own tells its maker and its cycle", () => {
  write({
    ...DEFAULT_FILES,
    'Custom Data/earth_nav.dat': header('2012', 'Copyright (c) Navigraph'),
    'Custom Data/CIFP/KSEA.dat': '',
    [`Custom Data/${ATC_FILE}`]: '',
  });
  // Comes from the navaid header alone. The procedure and ATC files are empty but get the same
  // description, because existing is enough for them. The revision is null as long as there is no
  // note.
  const fromHeader = {
    source: 'navigraph',
    provider: 'Navigraph',
    cycle: '2012',
    revision: null,
    effectiveDate: '2020-11-05T00:00:00.000Z',
    isExpired: true,
    isCustomData: true,
  };
  expect(detectNavDataSources(folder)).toMatchObject({
    global: fromHeader,
    navaids: fromHeader,
    waypoints: { source: 'xplane-default' },
    procedures: fromHeader,
    atc: fromHeader,
  });

  write({ 'Custom Data/cycle.json': '{"cycle":"2012","revision":"2","name":"x"}' });
  expect(detectNavDataSources(folder).global).toMatchObject({ cycle: '2012', revision: '2' });
  // The first note names another cycle and the second has a number where a text is required.
  // Either way the header's cycle stays and the revision is lost.
  for (const note of ['{"cycle":"2013","revision":"1"}', '{"cycle":13}']) {
    write({ 'Custom Data/cycle.json': note });
    expect(detectNavDataSources(folder).global).toMatchObject({ cycle: '2012', revision: null });
  }

  // Cut off, it is not in use.
  write({ 'Custom Data/earth_nav.dat': header('2012').replace('99\n', '') });
  expect(detectNavDataSources(folder).global).toMatchObject({
    source: 'xplane-default',
    cycle: '2505',
  });
});

test('the custom file decides whether an airport has procedures', async () => {
  const runwaysOnly = 'RWY:RW16L,     ,      ,00433, ,IOPM,3,   ;N47275000,W122183100,0000;\n';
  // The departure is on the second line, so it is found only because the pattern tries the start
  // of each line.
  const withProcedures = `${runwaysOnly}SID:010,2,BANGR9,RW16L,ABCDE,K1,P,C,E   , ,   ,CF;\n`;
  write({
    'Resources/default data/CIFP/KSEA.dat': withProcedures,
    'Resources/default data/CIFP/kpdx.DAT': withProcedures,
    'Resources/default data/CIFP/KBFI.dat': runwaysOnly,
    'Resources/default data/CIFP/readme.txt': withProcedures,
    'Custom Data/CIFP/KSEA.dat': runwaysOnly,
    'Custom Data/CIFP/EDDB.dat': withProcedures,
  });
  // KSEA is taken out by its custom file, KBFI has runways alone, and the text file has the wrong
  // ending. `kpdx.DAT` counts in spite of its mixed case.
  expect(await scanCifpAirports(folder)).toEqual(new Set(['KPDX', 'EDDB']));
  expect(await scanCifpAirports(join(folder, 'nowhere'))).toEqual(new Set());
});
