/*
 * Runs the add-on calls by their channel names against a folder laid out like X-Plane's, and
 * checks both the answers and what is then on the disk. One set of test services, with its logger,
 * serves all tests, while the X-Plane folder is made anew for each. `start` joins the two into a
 * fresh set-up, so a test puts its files in place, starts, and calls. Tables cover a folder that
 * isn't configured and input that is refused. The later tests follow whole changes: sorting,
 * Gateway packages, and navigation data that has to reach the data manager.
 */
import type { WorkerOptions } from 'node:worker_threads';
import { createTestRegistry } from '@core/bridge/testRegistry';
import { startTestServices } from '@core/feeds/testServices';
import { createCrashReporter } from '@core/logging/crashReporter';
import type { DataRefresh } from '@core/navdata/dataRefresh';
import { removeUserData, startNavData } from '@core/navdata/testNavData';
import { createTestElectron } from '@core/windows/testElectron';
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { z } from 'zod';
import { startSourceWorker } from '../../dev/source/startSourceWorker';
import { decodeGatewayPackage } from './gateway/gatewayScenery';
import { setUpAddons } from './setUpAddons';
import { createTestXPlaneFolder, type TestXPlaneFolder } from './testXPlaneFolder';

/**
 * Awaited at the top level, so the services run before any test starts. They are shared: what a
 * test changes in them, such as log lines or trouble, has to be undone for the next.
 */
const services = await startTestServices();
afterAll(services.services.close);

let xplane: TestXPlaneFolder;
// The list has its header but names no pack. Without the header it would be answered with
// INI_PARSE_ERROR. Packs that a test puts in Custom Scenery are thus unlisted, and count as
// switched on.
beforeEach(() => {
  xplane = createTestXPlaneFolder({
    'Custom Scenery/scenery_packs.ini': 'I\n1000 Version\nSCENERY\n\n',
  });
});
afterEach(() => {
  // Done here rather than in the test that fakes `setTimeout`, so that the clock is put back even
  // when that test fails.
  vi.useRealTimers();
  xplane.remove();
});

/**
 * For tests that don't look at navigation data: it reports that nothing was synced and reloads
 * nothing.
 */
const NO_REFRESH: DataRefresh = {
  resyncAirports: async () => ({ synced: false, count: 0, diff: 0 }),
  reloadChangedData: async () => undefined,
};

/**
 * The default is worked out at each call, so it is the current test's folder. Only undefined
 * brings it in: `start(null)` really means that no X-Plane folder is configured.
 */
function start(xplanePath: string | null = xplane.root, dataRefresh = NO_REFRESH) {
  const { fetch, http, logger } = services;
  // Emptied in place, as the logger is shared. A test that compares all lines would otherwise see
  // those of earlier tests.
  logger.lines.length = 0;
  const { registry, call, events } = createTestRegistry(logger);
  // The user data lies inside the test's own X-Plane folder. `startAddonWorker` is declared
  // further down, which works because `start` runs within tests, after the whole module has been
  // evaluated.
  const foundation = {
    registry,
    logger,
    fetch,
    http,
    userDataFolder: xplane.at('user data'),
    crashReporter: createCrashReporter(),
    platform: process.platform,
    appVersion: '1.2.3',
    electron: createTestElectron().electron,
    startThread: startAddonWorker,
  };
  const addons = setUpAddons(foundation, {
    dataManager: { getXPlanePath: () => xplanePath },
    dataRefresh,
  });
  return { ...addons, call, events, logger };
}

/** Threads are started from their sources here. */
const startAddonWorker = (script: string) => (options: WorkerOptions) =>
  startSourceWorker(`core/addons/scenery/${script.replace(/js$/, 'ts')}`, options);

/**
 * Details stand beside the code, not below it: `failure('CONFLICT', { pack: 'Mine' })` gives `{
 * ok: false, error: { code: 'CONFLICT', pack: 'Mine' } }`.
 */
const failure = (code: string, details = {}) => ({ ok: false, error: { code, ...details } });
/**
 * Here `path` holds a message for the pilot, since there is no path to tell.
 */
const NO_FOLDER = { path: 'X-Plane path not configured' };

// Questions about what is there can be answered with null or an empty list, but changes have to
// fail with a code. Each second element is the list of arguments, so `[[]]` passes one empty
// array.
test.each([
  ['addon:gateway:installed', ['KSEA'], null],
  ['addon:gateway:install', ['KSEA', 1, false], failure('INVALID_INPUT', { field: 'xplanePath' })],
  ['addon:gateway:remove', ['KSEA'], failure('INVALID_INPUT', { field: 'xplanePath' })],
  ['addon:scenery:analyze', [], failure('INI_NOT_FOUND', NO_FOLDER)],
  ['addon:scenery:restore', ['/x'], failure('INI_NOT_FOUND', NO_FOLDER)],
  ['addon:scenery:listBackups', [], []],
  ['addon:browser:scanAircraft', [], failure('NOT_FOUND', NO_FOLDER)],
  ['addon:browser:lockPlugin', ['X'], failure('NOT_FOUND', NO_FOLDER)],
  ['addon:browser:scanLuaScripts', [], { ok: true, value: [] }],
  ['addon:browser:checkPluginUpdates', [[]], { ok: true, value: [] }],
  ['addon:browser:getAircraftIcon', ['/x'], null],
] as const)('%s without an X-Plane folder', async (name, args, answer) => {
  expect(await start(null).call(name, ...args)).toEqual(answer);
});

const badName = 'x'.repeat(501);
// The field tells which check refused. `'ksea'` with 2.5 is blamed on `sceneryId`, so small
// letters pass and the fraction doesn't, while `'EGLL1'` already fails as `icao`. Scenery calls
// answer with their own codes instead of INVALID_INPUT.
test.each([
  ['addon:gateway:install', ['KSEA', '1', false], failure('INVALID_INPUT', { field: 'request' })],
  ['addon:gateway:install', ['EGLL1', 1], failure('INVALID_INPUT', { field: 'icao' })],
  ['addon:gateway:install', ['ksea', 2.5], failure('INVALID_INPUT', { field: 'sceneryId' })],
  ['addon:gateway:remove', [7], failure('INVALID_INPUT', { field: 'icao' })],
  ['addon:scenery:setEnabled', [[], true], failure('FOLDER_NOT_FOUND', { folderName: '' })],
  [
    'addon:scenery:setEnabled',
    [Array(5001).fill('A'), true],
    expect.objectContaining({ ok: false }),
  ],
  ['addon:scenery:toggle', ['../X'], failure('FOLDER_NOT_FOUND', { folderName: '../X' })],
  ['addon:scenery:delete', [badName], failure('FOLDER_NOT_FOUND', { folderName: badName })],
  [
    'addon:scenery:move',
    ['X', 'top'],
    failure('WRITE_FAILED', { path: '', reason: 'Invalid direction' }),
  ],
  [
    'addon:scenery:saveOrder',
    [['A', 7]],
    failure('WRITE_FAILED', { path: '', reason: 'Invalid folder names' }),
  ],
  [
    'addon:scenery:restore',
    ['a/../b'],
    failure('WRITE_FAILED', { path: 'a/../b', reason: 'Invalid path' }),
  ],
  ['addon:browser:toggleAircraft', [badName], failure('INVALID_INPUT', { field: 'folderName' })],
  ['addon:browser:scanLiveries', [''], failure('INVALID_INPUT', { field: 'aircraftFolder' })],
  [
    'addon:browser:deleteLivery',
    ['A', 'x'.repeat(256)],
    failure('INVALID_INPUT', { field: 'folder' }),
  ],
  ['addon:browser:deleteLuaScript', [null], failure('INVALID_INPUT', { field: 'fileName' })],
  [
    'addon:browser:checkAircraftUpdates',
    [[{ folderName: 'X' }]],
    failure('INVALID_INPUT', { field: 'aircraft' }),
  ],
] as const)('%s refuses %j', async (name, args, answer) => {
  // The X-Plane folder exists here, so a refusal can't come from a missing one.
  expect(await start().call(name, ...args)).toEqual(answer);
});

// Compares the whole log, so a failure must leave exactly one line, as a warning with the error's
// code.
test('a failed change is told to the log, under the name of its action', async () => {
  const { call, logger } = start();
  await call('addon:scenery:toggle', 'Nobody');
  expect(logger.lines).toEqual(['[warn] [Addon] Add-on scenery.toggle failed: FOLDER_NOT_FOUND']);
});

test('nothing is installed or called gone while the drive with X-Plane is away', async () => {
  // Configured, but nothing is put there. That must be told apart from no folder at all, for which
  // `analyze` answers INI_NOT_FOUND: a pack on an absent drive isn't gone.
  const away = xplane.at('unplugged');
  const { call } = start(away);
  const refused = failure('XPLANE_AWAY', { path: away });
  expect(await call('addon:browser:scanPlugins')).toEqual(refused);
  expect(await call('addon:scenery:analyze')).toEqual(refused);
  expect(await call('addon:installer:install', [])).toEqual(refused);
  expect(await call('addon:gateway:install', 'KSEA', 1)).toEqual(refused);
});

test('kinds that do not exist are left out when the list is sorted', async () => {
  xplane.put({ 'Custom Scenery/A/x': '', 'Custom Scenery/B/x': '', 'Custom Scenery/C/x': '' });
  const { call } = start();
  // Taken as numbers in rising order, these would give C, B, A. The expected C, A, B shows that
  // B's text `'3'` and A's 9 don't count, and that the key with a path does no harm.
  const overrides = { A: 9, B: '3', C: 1, '../C': 1 };
  expect(await call('addon:scenery:sort', overrides)).toMatchObject({ ok: true });
  // Takes the letter before the slash that ends a pack's line: `SCENERY_PACK Custom Scenery/C/`
  // gives C. The last line matches too, because the list is written with a closing line break.
  expect(xplane.read('Custom Scenery/scenery_packs.ini').match(/[ABC](?=\/\n)/g)).toEqual([
    'C',
    'A',
    'B',
  ]);
});

test('a launch report learns which pack X-Plane takes the airport from', async () => {
  // It doesn't wait long for that, but a busy machine takes longer.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const aptDat = 'I\n1100\n1 0 0 0 KSEA Seattle\n99\n';
  xplane.put({ 'Custom Scenery/Seattle/Earth nav data/apt.dat': aptDat });
  const context = {
    xplaneVersion: null,
    xplaneSteam: false,
    appVersion: '1.2.3',
    platform: process.platform,
    airport: { source: 'unknown', pack: null },
  } as const;
  const flightFrom = (airport_id: string) => ({ runway_start: { airport_id } });
  const { addSceneryPackContext } = start();
  expect(await addSceneryPackContext(context, flightFrom('KSEA'))).toEqual({
    ...context,
    xplanePacks: { winner: 'Seattle', count: 1 },
  });
  // No pack has this airport. That is a finding too, so the context still gains `xplanePacks`,
  // with a count of 0.
  expect(await addSceneryPackContext(context, flightFrom('KBFI'))).toEqual({
    ...context,
    xplanePacks: { winner: null, count: 0 },
  });
  // `toBe` asks for the very same object: without a flight or an X-Plane folder there is nothing
  // to find out, and the context comes back untouched.
  expect(await addSceneryPackContext(context, null)).toBe(context);
  expect(await start(null).addSceneryPackContext(context, flightFrom('KSEA'))).toBe(context);
});

describe('an airport from the Gateway', () => {
  /** Ravnsö, whose scenery has been bettered since X-Plane was released. */
  const icao = 'ESZR';
  const gateway = 'https://gateway.x-plane.com/apiv1';
  const folder = `Custom Scenery/Gateway_${icao}`;
  let older: number;
  let newer: number;
  beforeAll(async () => {
    const answer = await services.fetch(`${gateway}/airport/${icao}`);
    // An answer of another shape throws here, before the tests of this group run.
    const { airport } = z
      .object({ airport: z.object({ scenery: z.array(z.object({ sceneryId: z.number() })) }) })
      .parse(await answer.json());
    // Takes the first two ids in the order the Gateway lists them. The tests need two that differ,
    // to tell a replaced package from the former one. The zeros only stand in where the list is
    // shorter.
    [older = 0, newer = 0] = airport.scenery.map(({ sceneryId }) => sceneryId);
  });
  // The services outlive the test, so a Gateway left in trouble would spoil the next one.
  afterEach(() => services.services.trouble(gateway, null));

  test('is installed, replaced by a newer one, and removed', async () => {
    const { call } = start();
    const installed = { ok: true, value: { folderName: `Gateway_${icao}` } };
    // The folder exists before the first install, with a file that didn't come from the Gateway.
    // Installing has to keep it.
    xplane.put({ [`${folder}/by the pilot.txt`]: '' });
    expect(await call('addon:gateway:install', 'eszr', older, false)).toEqual(installed);
    expect(xplane.names(folder)).toContain('by the pilot.txt');
    expect(await call('addon:gateway:installed', icao)).toMatchObject({ sceneryId: older, icao });
    // Arrays must match in length, so this also proves that the new pack is listed once and alone.
    expect(await call('addon:scenery:analyze')).toMatchObject({
      value: [{ folderName: `Gateway_${icao}`, classification: { airportIcaos: [icao] } }],
    });

    xplane.put({ [`${folder}/left by the old one.txt`]: '' });
    // Without `force`, and still no CONFLICT: the package being replaced doesn't stand in its own
    // way.
    expect(await call('addon:gateway:install', icao, newer)).toEqual(installed);
    expect(await call('addon:gateway:installed', icao)).toMatchObject({ sceneryId: newer });
    // A replacement leaves nothing of the former folder, so both text files are gone, the pilot's
    // as well.
    expect(xplane.names(folder)).toEqual(['Earth nav data', 'corvane-gateway.json']);

    expect(await call('addon:gateway:remove', icao)).toEqual({ ok: true, value: undefined });
    expect(xplane.names('Custom Scenery')).toEqual(['scenery_packs.ini']);
    // Removing twice is told as an error, not passed over as done.
    expect(await call('addon:gateway:remove', icao)).toEqual(failure('NOT_INSTALLED', { icao }));
  });

  test('does not go beside another that is on, unless the pilot wants it', async () => {
    const aptDat = `I\n1100\n1 0 0 0 ${icao} Ravnsö\n99\n`;
    xplane.put({ 'Custom Scenery/Mine/Earth nav data/apt.dat': aptDat });
    const { call } = start();
    const install = (force: boolean) => call('addon:gateway:install', icao, older, force);
    expect(await install(false)).toEqual(failure('CONFLICT', { pack: 'Mine' }));
    expect(await install(true)).toMatchObject({ ok: true });
    // Mine was on, as unlisted packs are, so this switches it off. The same install that met a
    // CONFLICT then passes without `force`.
    await call('addon:scenery:toggle', 'Mine');
    expect(await install(false)).toMatchObject({ ok: true });
  });

  test.each([
    ['failing', 'DOWNLOAD_FAILED', 'HTTP 503'],
    ['silent', 'DOWNLOAD_FAILED', 'Timeout'],
    ['damaged', 'BAD_PACKAGE', 'not JSON: '],
  ] as const)('stays as it was when the Gateway is %s', async (trouble, code, reason) => {
    const { call } = start();
    // Something has to be installed first, or there would be nothing to stay as it was.
    await call('addon:gateway:install', icao, older, false);
    services.services.trouble(gateway, trouble);
    // Only part of the reason is compared, as the parser's own words can follow `not JSON: `.
    expect(await call('addon:gateway:install', icao, newer, false)).toEqual(
      failure(code, { reason: expect.stringContaining(reason) }),
    );
    expect(await call('addon:gateway:installed', icao)).toMatchObject({ sceneryId: older });
  });
});

// Goes straight to the decoder, without a Gateway or a folder. A record without a package and one
// whose package is no zip differ in reason, but share the code of a damaged download.
test.each([
  ['{}', 'no masterZipBlob in the scenery record'],
  ['{"scenery":{"masterZipBlob":""}}', 'no masterZipBlob in the scenery record'],
  ['{"scenery":{"masterZipBlob":"UEs="}}', 'masterZipBlob is not a zip'],
  ['{"scenery":{"masterZipBlob":"AAAAAAAA"}}', 'masterZipBlob is not a zip'],
])('the record %s holds no pack', (record, reason) => {
  expect(decodeGatewayPackage(record)).toEqual(failure('BAD_PACKAGE', { reason }));
});

test('the map and the planner follow sceneries that are switched off, and new navigation data', async () => {
  const aptDat = (name: string) =>
    `I\n1200 Version\n\n1 433 0 0 KSEA ${name}\n1302 datum_lat 47.5\n1302 datum_lon -122.3\n99\n`;
  const fixes = (cycle: string, name: string) =>
    `I\n1200 Version - data cycle ${cycle}\n47 -122 ${name} ENRT K1 4530263\n99\n`;
  // Two packs describe KSEA under different names, so the name tells which one is in use. The
  // fixes work alike: OLDFX comes with X-Plane's default data, NEWFX waits in a folder yet to be
  // installed.
  xplane.put({
    'Global Scenery/Global Airports/Earth nav data/apt.dat': aptDat('Seattle'),
    'Custom Scenery/Deluxe/Earth nav data/apt.dat': aptDat('Seattle Deluxe'),
    'Resources/default data/earth_fix.dat': fixes('2505', 'OLDFX'),
    'Resources/default data/earth_nav.dat': 'I\n1200 Version - data cycle 2505\n99\n',
    'new/cycle.json': '{"cycle":"2701","name":"X-Plane 12"}',
    'new/earth_fix.dat': fixes('2701', 'NEWFX'),
  });
  const { dataManager, dataRefresh } = await startNavData({
    userDataFolder: xplane.at('user data'),
    xplanePath: xplane.root,
  });
  try {
    await dataManager.loadAll();
    // Needs the real refresh: with `NO_REFRESH` the data manager would not hear of any change made
    // through the calls.
    const { call } = start(xplane.root, dataRefresh);
    expect(dataManager.getAirportName('KSEA')).toBe('Seattle Deluxe');
    await call('addon:scenery:toggle', 'Deluxe');
    // Polled, because the toggle may answer before the airports have been read again.
    await expect.poll(() => dataManager.getAirportName('KSEA')).toBe('Seattle');

    // What one step finds is handed to the next as it is, so its shape is left unchecked: analyze,
    // then prepare, then install.
    const { value: found } = z
      .object({ value: z.unknown() })
      .parse(await call('addon:installer:analyze', [xplane.at('new')]));
    const { value: tasks } = z
      .object({ value: z.unknown() })
      .parse(await call('addon:installer:prepareInstall', found));
    await call('addon:installer:install', tasks);
    // Read at once, without polling: the new data has to be in use by the time the install
    // answers.
    expect(dataManager.searchNavaids('NEWFX')).toHaveLength(1);
    expect(dataManager.getDataSources()?.global.cycle).toBe('2701');

    // The pilot puts the former ones back by hand, and presses "Rescan".
    xplane.put({ 'Custom Data/earth_fix.dat': fixes('2613', 'BACKFX') });
    // Finds changed navigation files too, not just airports: BACKFX is there with no other reload.
    await dataRefresh.resyncAirports();
    expect(dataManager.searchNavaids('BACKFX')).toHaveLength(1);

    // The header and the end are sound and only the rows between can't be read, so the file looks
    // right at first glance.
    const damaged = `I\n1200 Version - data cycle 2701\n${'damaged\n'.repeat(3)}99\n`;
    xplane.put({ 'Custom Data/earth_fix.dat': damaged });
    await dataRefresh.reloadChangedData();
    expect(dataManager.searchNavaids('BACKFX')).toEqual([]);
    // With the damaged file unusable, the fixes come from X-Plane's default data again, instead of
    // being missing altogether.
    expect(dataManager.searchNavaids('OLDFX')).toHaveLength(1);
  } finally {
    // Closed before its folder is removed, since Windows doesn't delete files that are still open.
    dataManager.close();
    removeUserData(xplane.at('user data'));
  }
});
