/*
 * Checks the way from the files of a simulator folder to the answers of the back end, with real
 * files and a real cache in a temporary folder. A test writes an installation, starts the back end
 * over it and then looks at answers, events and log lines. All starts within a test share one user
 * data folder, so a later start meets the cache of the earlier one; this shows what is kept and
 * what is read again. Writing adds or replaces files but removes none, so a test deletes for
 * itself what has to be gone.
 */
import {
  chmodSync,
  mkdirSync,
  mkdtempSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import type { AirportSummary } from '@common/airports/airport';
import type { LoadingProgress, LoadingStatus } from '@common/app/loading';
import type { Navaid } from '@common/nav/navaid';
import type { NavDataStatus } from '@common/nav/sources';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { noteDamagedFile } from './sources/navFileFault';
import { removeUserData, startNavData, type TestNavData } from './testNavData';

const DATA = 'Resources/default data';
const GLOBAL = 'Global Scenery/Global Airports/Earth nav data/apt.dat';
const packFile = (pack: string) => `Custom Scenery/${pack}/Earth nav data/apt.dat`;

/**
 * Ends with a line break, so that a test can append further 1302 rows. `get-airport-data` is
 * expected to answer with exactly this text, without the empty line that `aptDat` puts between two
 * airports.
 */
const airport = (icao: string, name: string, lat = 47.5, lon = -122.3) =>
  `1 433 0 0 ${icao} ${name}\n1302 datum_lat ${lat}\n1302 datum_lon ${lon}\n1302 country USA United States\n`;
/**
 * The row 99 marks the end of the file. Tests take it away to get a file that was cut off.
 */
const aptDat = (...airports: string[]) => `I\n1200 Version\n\n${airports.join('\n')}\n99\n`;
/**
 * The first 1200 in the text is the version in the header, so `replace('1200', '810')` makes a
 * file of an older format and leaves the rows alone.
 */
const rows = (...lines: string[]) => `I\n1200 Version - data cycle 2505\n${lines.join('\n')}\n99\n`;
/**
 * Each one stands at the same place, whatever its identifier. The last word of the row makes it a
 * VORTAC in the counts by type.
 */
const vor = (id: string) => `3 47.4 -122.3 354 11680 130 19.0 ${id} ENRT K1 ${id} VORTAC`;
const fix = (id: string, lat: number) => `${lat} -122.0 ${id} ENRT K1 4530263`;

/** A small installation; later files take the place of earlier ones. */
const WORLD: Record<string, string> = {
  [GLOBAL]: aptDat(airport('KSEA', 'Seattle'), airport('KPAE', 'Paine Field', 47.9)),
  [packFile('KSEA Deluxe')]: aptDat(airport('KSEA', 'Seattle Deluxe')),
  [`${DATA}/earth_nav.dat`]: rows(vor('SEA'), vor('PAE')),
  [`${DATA}/earth_fix.dat`]: rows(fix('AAAAA', 47), fix('BBBBB', 48)),
  [`${DATA}/earth_awy.dat`]: rows('AAAAA K1 11 BBBBB K1 11 N 1 180 450 J1'),
  [`${DATA}/airspaces/airspace.txt`]:
    'AC C\nAN SEATTLE\nDP 47:00:00 N 122:00:00 W\nDP 47:30:00 N 122:00:00 W\nDP 47:00:00 N 121:00:00 W\n',
  [`${DATA}/earth_hold.dat`]:
    'I\n1140 Version\n\nAAAAA K1 ENRT 11 175.3 1.0 0.0 R 10000 17999 200\n99\n',
  'Resources/default scenery/1200 atc data/Earth nav data/atc.dat':
    'A\n1200\nATCFILE\n\nCONTROLLER\nNAME Seattle Tower\nFACILITY_ID KSEA\nROLE twr\nFREQ 11990\nCONTROLLER_END\n',
  [`${DATA}/earth_aptmeta.dat`]:
    'I\n1100 Version\n\nKSEA K1 47.4 -122.3 433 C 11901 I 18000 FL180\n99\n',
};

/**
 * Has no airways, airspaces or holds, so any that show up after a change to this folder are left
 * over from the one before. BER stands at the very place of the VORs in `WORLD`, so one search
 * there would find those as well.
 */
const BERLIN = {
  [GLOBAL]: aptDat(airport('EDDB', 'Berlin')),
  [`${DATA}/earth_nav.dat`]: rows(vor('BER')),
  [`${DATA}/earth_fix.dat`]: rows(fix('CCCCC', 52)),
};

describe('data of an X-Plane folder', () => {
  let root: string;
  let running: TestNavData[];

  beforeEach(() => {
    root = mkdtempSync(join(tmpdir(), 'corvane-navdata-'));
    running = [];
  });
  afterEach(() => {
    // `start` closes earlier back ends but leaves them in the list, so they are closed here a
    // second time, which `close` has to bear. Closing comes before the removal because Windows
    // doesn't delete a database that is open.
    for (const { dataManager } of running) dataManager.close();
    removeUserData(root);
  });

  // Answers the root of the installation. Calling it again with the same name changes single files
  // of that installation and leaves the others as they are. A Buffer is written byte for byte, for
  // content that isn't UTF-8.
  function write(installation: string, files: Record<string, string | Buffer>): string {
    for (const [path, content] of Object.entries(files)) {
      const file = join(root, installation, path);
      mkdirSync(dirname(file), { recursive: true });
      writeFileSync(file, content);
    }
    return join(root, installation);
  }

  /** Starts the back end anew over the same user data, as a restart of the program does. */
  async function start(xplanePath: string): Promise<TestNavData> {
    for (const { dataManager } of running) dataManager.close();
    const started = await startNavData({ userDataFolder: join(root, 'user'), xplanePath });
    running.push(started);
    return started;
  }

  // Five seconds ahead, so that the new time differs from the one noted at the first load even if
  // both writes fall within the same moment.
  const changeTime = (path: string) => utimesSync(path, new Date(), new Date(Date.now() + 5000));
  const statusOf = async ({ call }: TestNavData): Promise<NavDataStatus> =>
    ((await call('app:getLoadingStatus')) as LoadingStatus).status;
  const airportsOf = async ({ call }: TestNavData) =>
    (await call('get-airports')) as AirportSummary[];
  // Sorted, so that no test depends on the order in which the airports are answered.
  const namesOf = async (data: TestNavData) =>
    (await airportsOf(data)).map(({ name }) => name).sort();
  const messagesOf = ({ events }: TestNavData) =>
    events
      .filter(([name]) => name === 'loading-progress')
      .map(([, message]) => message as LoadingProgress);

  it('loads everything once, and finds it valid at the next start', async () => {
    const folder = write('xplane', WORLD);
    const first = await start(folder);
    // KSEA is in the global file and in a pack but counts once, as custom scenery. That leaves
    // KPAE as the one global airport, and 2 in all.
    expect(await first.call('app:startLoading')).toMatchObject({
      success: true,
      status: {
        airports: {
          count: 2,
          breakdown: { globalAirports: 1, customScenery: 1, customSceneryPacks: 1 },
        },
        navaids: { count: 2, byType: { VORTAC: 2 } },
        waypoints: { count: 2 },
        airspaces: { count: 1 },
        airways: { count: 1 },
        holds: { count: 1 },
        aptMeta: { count: 1 },
        atc: { count: 1 },
      },
    });
    // Sorted, as the kinds of data may finish in any order. Five of them report their own end, and
    // the sixth message is for the load as a whole; holds, ATC and airport metadata send none.
    const completed = messagesOf(first).filter(({ status }) => status === 'complete');
    expect(completed.map(({ step }) => step).sort()).toEqual([
      'airports',
      'airspaces',
      'airways',
      'complete',
      'navaids',
      'waypoints',
    ]);

    const seattle = (await airportsOf(first)).find(({ icao }) => icao === 'KSEA');
    expect(seattle).toMatchObject({
      name: 'Seattle Deluxe',
      isCustom: true,
      country: 'United States',
    });
    // Small letters find the airport too, and the answer comes at once, without a promise. Both
    // the text and the path have to be those of the pack.
    expect(first.call('get-airport-data', 'ksea')).toMatchObject({
      data: airport('KSEA', 'Seattle Deluxe'),
      sourceFile: join(folder, packFile('KSEA Deluxe')),
    });
    // The airway row names only its two fixes. The latitudes 47 and 48 come from the rows of AAAAA
    // and BBBBB in the fix file.
    expect(first.call('nav:getAirwaySegments', 'j1')).toMatchObject([{ fromLat: 47, toLat: 48 }]);
    expect(await first.call('nav:getAllHoldingPatterns')).toMatchObject([{ latitude: 47 }]);
    expect(await first.call('nav:getTransitionAltitude', 'KSEA')).toBe(18_000);
    // The file gives the frequency in hundredths of a megahertz: 11990 becomes 119.9.
    expect(await first.call('nav:getATCByFacility', 'ksea')).toMatchObject({
      frequencies: [119.9],
    });

    // Nothing is loaded after this start, so the counts below can come only from the cache.
    const next = await start(folder);
    const status = await statusOf(next);
    expect([status.airports, status.navaids, status.airways].map(({ count }) => count)).toEqual([
      2, 2, 1,
    ]);
    expect(next.logger.lines.join('\n')).toContain('Cache init: valid, 2 airports, 2 navaids');
    // Read when first asked for.
    expect([status.atc, status.holds, status.aptMeta]).toEqual([null, null, null]);
    expect(await next.call('nav:getATCForAirport', 'KSEA', 47, -122)).toHaveLength(1);
    // Only ATC was asked for by name, yet this call has counts for all three, where
    // `app:getLoadingStatus` left them null.
    expect(await next.call('nav:getStatus')).toMatchObject({
      atc: { count: 1 },
      holds: { count: 1 },
      aptMeta: { count: 1 },
    });
  });

  it('opens airports by the identifier that the file gives them', async () => {
    // Identifiers needn't be in capitals or made of letters and digits alone. Turning every
    // question into capitals would miss the first of these.
    const names = { Srpt: 'Small Letters', EK_2: 'Underscore' };
    const airports = Object.entries(names).map(([icao, name]) => airport(icao, name));
    const data = await start(write('xplane', { ...WORLD, [GLOBAL]: aptDat(...airports) }));
    await data.call('app:startLoading');
    for (const [icao, name] of Object.entries(names)) {
      expect(data.call('get-airport-data', icao)).toMatchObject({ data: airport(icao, name) });
    }
  });

  it('reads again only what has changed', async () => {
    const folder = write('xplane', WORLD);
    await (await start(folder)).call('app:startLoading');

    // One file gets new content, and another joins those that the waypoints are read from. The
    // airports and airways keep their files.
    write('xplane', {
      [`${DATA}/earth_nav.dat`]: rows(vor('NEW')),
      'Custom Data/user_fix.dat': rows(fix('MYFIX', 49)),
    });
    changeTime(join(folder, DATA, 'earth_nav.dat'));
    const changed = await start(folder);
    const before = await statusOf(changed);
    // Stale kinds count as 0 before the load. The waypoints are among them though `earth_fix.dat`
    // is the same, because the added user file changes the set they were made from.
    expect([before.airports.count, before.navaids.count, before.waypoints.count]).toEqual([
      2, 0, 0,
    ]);
    expect(changed.logger.lines.join('\n')).toContain(
      'waypoints cache stale (user-waypoints file added)',
    );

    await changed.call('app:startLoading');
    const after = await statusOf(changed);
    // NEW alone has replaced SEA and PAE, while the 3 waypoints are the two from before and MYFIX.
    expect([after.navaids.count, after.waypoints.count]).toEqual([1, 3]);
    const log = changed.logger.lines.join('\n');
    expect(log).toContain('Airport cache is valid, skipping reload');
    expect(log).toContain('Airways cache valid (xplane-default), 1 in database');
  });

  it('shows the global airport again when its pack is gone', async () => {
    const folder = write('xplane', WORLD);
    await (await start(folder)).call('app:startLoading');
    // No global file has changed, so the cache has to notice that a file is gone, and the global
    // KSEA has to come back from behind the pack's.
    rmSync(join(folder, 'Custom Scenery'), { recursive: true });
    const data = await start(folder);
    await data.call('app:startLoading');
    expect(await namesOf(data)).toEqual(['Paine Field', 'Seattle']);
  });

  it('opens the airports of a new pack at once, be they new themselves or not', async () => {
    const data = await start(write('xplane', WORLD));
    await data.call('app:startLoading');
    const updates = () => data.events.filter(([name]) => name === 'airports-updated').length;
    const before = updates();
    const pack = aptDat(airport('KBFI', 'Boeing Field'), airport('KPAE', 'Paine Deluxe'));
    write('xplane', { [packFile('New')]: pack });
    // `count` is that of the custom airports: KSEA from before, KBFI and KPAE make 3, and `diff`
    // is the 2 that were added. KPAE counts as new here though the global file has it already.
    expect(await data.call('airport:resync-custom')).toEqual({ synced: true, count: 3, diff: 2 });
    expect(updates()).toBe(before + 1);
    for (const icao of ['KBFI', 'KPAE']) {
      const sourceFile = join(root, 'xplane', packFile('New'));
      expect(data.call('get-airport-data', icao)).toMatchObject({ sourceFile });
    }
    // A second run finds nothing to do and must not send another `airports-updated`.
    expect(await data.call('airport:resync-custom')).toEqual({ synced: true, count: 3, diff: 0 });
    expect(updates()).toBe(before + 1);
  });

  it('takes an airport from the highest pack that is switched on', async () => {
    const folder = write('xplane', {
      ...WORLD,
      [packFile('Other')]: aptDat(airport('KSEA', 'Seattle Other')),
    });
    // The order of the lines is the order of the packs, the highest first.
    const list = (...packs: string[]) => ({
      'Custom Scenery/scenery_packs.ini': `I\n1000 Version\nSCENERY\n\n${packs.join('\n')}\n`,
    });
    const [deluxe, other] = ['KSEA Deluxe', 'Other'].map((name) => `Custom Scenery/${name}/`);
    const seattleOf = async (files: Record<string, string>) => {
      // Only `scenery_packs.ini` is written again. The cache of the round before has to follow a
      // new order though every `apt.dat` is the same.
      write('xplane', files);
      const data = await start(folder);
      await data.call('app:startLoading');
      return (await airportsOf(data)).find(({ icao }) => icao === 'KSEA')?.name;
    };
    const on = (path?: string) => `SCENERY_PACK ${path}`;
    expect(await seattleOf(list(on(deluxe), on(other)))).toBe('Seattle Deluxe');
    expect(await seattleOf(list(on(other), on(deluxe)))).toBe('Seattle Other');
    const off = [deluxe, other].map((path) => `SCENERY_PACK_DISABLED ${path}`);
    expect(await seattleOf(list(...off))).toBe('Seattle');
  });

  it('knows an airport by its official code, unless another one has that by now', async () => {
    // Works because the text of `airport` ends with a line break: the code becomes one more 1302
    // row of the same airport.
    const other = (icao: string, code: string) => `${airport(icao, icao)}1302 icao_code ${code}\n`;
    const data = await start(
      write('xplane', {
        ...WORLD,
        [GLOBAL]: aptDat(other('XUS0001', 'KOAR'), other('XUS0002', 'KPAE'), airport('KPAE', 'P')),
        [`${DATA}/earth_aptmeta.dat`]:
          'I\n1100 Version\n\nKOAR K1 47.4 -122.3 433 C 11901 I 17000 FL180\n99\n',
      }),
    );
    await data.call('app:startLoading');
    expect((await airportsOf(data)).map(({ icao, icaoCode }) => [icao, icaoCode])).toContainEqual([
      'XUS0001',
      'KOAR',
    ]);
    expect(data.call('get-airport-data', 'koar')).toMatchObject({
      data: expect.stringContaining('XUS0001'),
    });
    // The metadata row is filed under KOAR, so it is found for XUS0001 only by way of the official
    // code.
    expect(await data.call('nav:getTransitionAltitude', 'XUS0001')).toBe(17_000);
    // XUS0002 claims KPAE, but an airport with that very identifier exists, so the claim is
    // dropped. Otherwise KPAE would stand for two airports.
    expect(data.dataManager.getAirportCodes('XUS0002')?.icaoCode).toBeNull();
  });

  it('keeps nothing of another installation, even when it is left in the middle of a load', async () => {
    const data = await start(write('xplane', WORLD));
    await data.call('app:startLoading');
    const other = write('other', BERLIN);

    // Not awaited on purpose: this load is still under way when the folder changes.
    const abandoned = data.call('nav:loadDatabase');
    data.config.writeXPlanePath(other);
    await data.dataManager.clear();
    expect(await airportsOf(data)).toEqual([]);
    expect(await data.call('app:startLoading')).toMatchObject({ success: true });
    // Waits until the old load has ended as well, so that anything it wrote late would show in the
    // checks below.
    await abandoned;

    expect(await namesOf(data)).toEqual(['Berlin']);
    const { xplanePath, airways, airspaces, holds } = await statusOf(data);
    expect([xplanePath, airways.loaded, airspaces.loaded, holds]).toEqual([
      other,
      false,
      false,
      null,
    ]);
    expect(data.call('nav:getAllAirspaces')).toEqual([]);
    const navaids = data.call('nav:getVORsInRadius', 47.4, -122.3, 50) as Navaid[];
    expect(navaids.map(({ id }) => id)).toEqual(['BER']);
  });

  it('loads another folder, though the old one still waits for its version', async () => {
    // The script stands in for the simulator's program and sleeps for 4 seconds, which holds up
    // the load at the question for the version.
    const folder = write('xplane', { ...WORLD, 'X-Plane-x86_64': '#!/bin/sh\nexec sleep 4' });
    chmodSync(join(folder, 'X-Plane-x86_64'), 0o755);
    const data = await start(folder);
    const abandoned = data.call('app:startLoading');
    // Five completed kinds without the sixth message mean that the data are in and only the
    // version is awaited. The folder is changed in just that gap.
    await expect
      .poll(() => messagesOf(data).filter(({ status }) => status === 'complete').length)
      .toBe(5);

    const other = write('other', BERLIN);
    data.config.writeXPlanePath(other);
    await data.dataManager.clear();
    expect(await data.call('app:startLoading')).toMatchObject({ success: true });
    expect(await abandoned).toMatchObject({ success: false });
    expect(await namesOf(data)).toEqual(['Berlin']);
  });

  it('lets writers of the same tables take turns', async () => {
    const data = await start(write('xplane', WORLD));
    // All four start before any has finished. The second `app:startLoading` is turned away, while
    // `nav:loadDatabase` and the resync get their turn and succeed.
    const answers = await Promise.all([
      data.call('app:startLoading'),
      data.call('app:startLoading'),
      data.call('nav:loadDatabase'),
      data.call('airport:resync-custom'),
    ]);
    expect(answers).toMatchObject([
      { success: true },
      { success: false, error: 'Loading already in progress' },
      { success: true, status: { airports: { count: 2 }, waypoints: { count: 2 } } },
      { synced: true, count: 1 },
    ]);
    expect(await namesOf(data)).toEqual(['Paine Field', 'Seattle Deluxe']);
    // One line means that one load read the waypoints, and the other found them valid when its
    // turn came.
    expect(data.logger.lines.filter((line) => line.includes('Waypoints cache stale'))).toHaveLength(
      1,
    );
  });

  it('counts what is damaged and goes on with the rest', async () => {
    // The same bytes in every run. As 97 is odd, the steps 0, 97, 194, 35 and so on go through all
    // 256 values, zeros and line breaks among them, before they repeat.
    const rubbish = Buffer.from(Array.from({ length: 50_000 }, (_, index) => (index * 97) % 256));
    const folder = write('xplane', {
      ...WORLD,
      [GLOBAL]: aptDat(airport('KSEA', 'Seattle'), airport('KPAE', 'Paine Field')).replace(
        '99\n',
        '',
      ),
      [packFile('Broken')]: rubbish,
      [`${DATA}/earth_awy.dat`]: rows('AAAAA K1 11 BBBBB K1 11 N 1 180 450 J1', 'damaged'),
    });
    const data = await start(folder);
    expect(await data.call('app:startLoading')).toMatchObject({ success: true });
    // Without the row 99 nobody can tell whether the last airport is whole, so KPAE is left out.
    // KSEA, which is followed by another airport, is complete, and the pack's version of it is
    // shown.
    expect(await namesOf(data)).toEqual(['Seattle Deluxe']);
    const log = data.logger.lines.join('\n');
    expect(log).toContain('Global apt.dat: KPAE is left out, the file ends inside it');
    expect(log).toContain('Airways: 1 of ');
  });

  it('keeps the airports that a pack would hide without their place, or can not show', async () => {
    // The old KPAE has no 1302 rows with a position, so it must not hide the global one. The last
    // entry puts a file below `apt.dat`, which makes `apt.dat` itself a folder that can't be read
    // as a file.
    const folder = write('xplane', {
      ...WORLD,
      [packFile('Of X-Plane 8')]:
        'I\n810 Version\n\n1 600 0 0 KPAE Old Paine\n10 47.9 -122.3 16x 180 9000\n99\n',
      [`${packFile('Unreadable')}/is a folder`]: '',
    });
    const data = await start(folder);
    expect(await data.call('app:startLoading')).toMatchObject({ success: true });
    expect(await namesOf(data)).toEqual(['Paine Field', 'Seattle Deluxe']);
    expect(data.logger.lines.join('\n')).toContain('Custom Scenery "Unreadable" can\'t be read');
  });

  it('reads names that the pilot has written in the code of western Europe', async () => {
    const munich = rows('3 48.35 11.8 1500 11230 130 2.0 MUN ENRT ED MÜNCHEN VOR');
    const folder = write('xplane', {
      ...WORLD,
      'Custom Data/user_nav.dat': Buffer.from(munich, 'latin1'),
    });
    // In latin1 the Ü is a single byte, which isn't valid UTF-8 before an N. Reading the file as
    // UTF-8 would spoil the name.
    const data = await start(folder);
    await data.call('app:startLoading');
    expect(data.call('nav:getVORsInRadius', 48, 12, 50)).toMatchObject([{ name: 'MÜNCHEN VOR' }]);
  });

  it('takes its own data for custom ones that are of an older X-Plane or cut off', async () => {
    const folder = write('xplane', {
      ...WORLD,
      'Custom Data/earth_nav.dat': rows(vor('OLD')).replace('1200', '810'),
      'Custom Data/earth_fix.dat': rows(fix('CUTFX', 49)).replace('99\n', ''),
    });
    const data = await start(folder);
    // Both custom files are passed over as a whole, so neither OLD nor CUTFX is counted, and
    // `hasStandIn` tells that the simulator's own file is used instead.
    expect(await data.call('app:startLoading')).toMatchObject({
      status: {
        navaids: { count: 2 },
        waypoints: { count: 2, source: join(folder, DATA, 'earth_fix.dat') },
        ignoredFiles: [
          { path: 'Custom Data/earth_nav.dat', fault: 'oldFormat', hasStandIn: true },
          { path: 'Custom Data/earth_fix.dat', fault: 'cutOff', hasStandIn: true },
        ],
      },
    });

    // Now the navaids have no usable file left, the custom one being too old. The load still
    // succeeds, without them.
    write('xplane', { [`${DATA}/earth_nav.dat`]: 'rubbish' });
    expect(await data.call('app:startLoading')).toMatchObject({
      success: true,
      status: { navaids: { loaded: false, count: 0 }, waypoints: { loaded: true } },
    });
  });

  it('takes its own data also for custom ones that turn out to be damaged, until they change', async () => {
    const custom = join('Custom Data', 'earth_fix.dat');
    const own = join(DATA, 'earth_fix.dat');
    const airspaces = `${DATA}/airspaces/airspace.txt`;
    // Two circles for which no centre was given. They have no shape to show, so the count of
    // airspaces stays at 1.
    const circles = 'AC C\nDC 5\n'.repeat(2);
    // One good row and one with 200 zero bytes in the middle. The good row doesn't save the file:
    // the 2 waypoints expected below are the simulator's own, without MYFIX.
    const folder = write('xplane', {
      ...WORLD,
      [airspaces]: `${WORLD[airspaces]}${circles}`,
      [custom]: rows(fix('MYFIX', 49), `49 -122 TO${'\0'.repeat(200)}RN ENRT K1 4530263`),
    });
    let data = await start(folder);
    expect(await data.call('app:startLoading')).toMatchObject({
      success: true,
      status: {
        waypoints: { count: 2, source: join(folder, own) },
        airspaces: { count: 1 },
        sources: { waypoints: { isCustomData: false } },
        ignoredFiles: [{ path: custom, fault: 'unreadable', hasStandIn: true }],
      },
    });

    // The program's memory of it ends with it.
    noteDamagedFile(join(folder, custom), '');
    // The fault has to be known straight after the start, before any load, so it must have been
    // kept with the user data.
    data = await start(folder);
    expect(await statusOf(data)).toMatchObject({
      waypoints: { count: 2, source: join(folder, own) },
      ignoredFiles: [{ path: custom, fault: 'unreadable' }],
    });

    // Out of an archive it can have the same time.
    const { atime, mtime } = statSync(join(folder, custom));
    write('xplane', { [custom]: rows(fix('MYFIX', 49)) });
    // Gives the mended file the time of the damaged one, so the change has to be noticed by
    // something other than the time.
    utimesSync(join(folder, custom), atime, mtime);
    data = await start(folder);
    expect(await statusOf(data)).toMatchObject({ waypoints: { count: 0 }, ignoredFiles: [] });
    expect(await data.call('app:startLoading')).toMatchObject({
      status: { waypoints: { count: 1 }, ignoredFiles: [] },
    });

    // With both files damaged neither can stand in for the other, so both are listed and the
    // waypoints are missing.
    write('xplane', { [own]: rows('damaged'), [custom]: rows('damaged') });
    expect(await data.call('app:startLoading')).toMatchObject({
      success: true,
      status: {
        waypoints: { loaded: false },
        ignoredFiles: [{ hasStandIn: false }, { path: own, hasStandIn: false }],
      },
    });
  });

  it('goes without what is missing or cut off beside the main files, and says so', async () => {
    const hold = `${DATA}/earth_hold.dat`;
    const folder = write('xplane', {
      ...WORLD,
      [hold]: WORLD[hold]?.replace('99\n', '') ?? '',
      'Custom Data/user_nav.dat': rows(vor('OLD')).replace('1200', '810'),
      'Custom Data/user_fix.dat': rows(fix('MYFIX', 49)).replace('99\n', ''),
    });
    // Deleted after writing, since `write` can only add files.
    for (const name of ['earth_awy', 'earth_aptmeta']) rmSync(join(folder, DATA, `${name}.dat`));
    const data = await start(folder);
    const missing = { fault: 'missing', hasStandIn: false };
    // A user file that is cut off is still read: MYFIX makes the third waypoint, and
    // `user_fix.dat` isn't listed as ignored. One of an old format is left out entirely, so the
    // navaids stay at 2.
    expect(await data.call('app:startLoading')).toMatchObject({
      success: true,
      status: {
        airways: { loaded: false },
        holds: null,
        navaids: { count: 2 },
        waypoints: { count: 3 },
        ignoredFiles: [
          { path: `${DATA}/earth_awy.dat`, ...missing },
          { path: hold, fault: 'cutOff', hasStandIn: false },
          { path: `${DATA}/earth_aptmeta.dat`, ...missing },
          { path: 'Custom Data/user_nav.dat', fault: 'oldFormat', hasStandIn: false },
        ],
      },
    });
    // The user file that was passed over must not make the navaids stale at each start; their
    // count would then be 0 here.
    expect((await statusOf(await start(folder))).navaids.count).toBe(2);
  });

  it('says what is wrong when the airports can not be read, and keeps what it had', async () => {
    const folder = write('xplane', WORLD);
    const data = await start(folder);
    await data.call('app:startLoading');

    write('xplane', { [GLOBAL]: 'rubbish' });
    changeTime(join(folder, GLOBAL));
    const damaged = { success: false, error: `No airports found in ${join(folder, GLOBAL)}` };
    expect(await data.call('app:startLoading')).toEqual(damaged);

    rmSync(join(folder, 'Global Scenery'), { recursive: true });
    const error = `No airports found: ${join(folder, GLOBAL)} is missing`;
    expect(await data.call('app:startLoading')).toEqual({ success: false, error });
    // The window learns of the failure from the last event, which carries the same words as the
    // answer.
    expect(messagesOf(data).at(-1)).toMatchObject({ step: 'error', status: 'error', error });
    // Neither failure has emptied the tables: the airports of the first load are still answered.
    expect(await namesOf(data)).toEqual(['Paine Field', 'Seattle Deluxe']);
  });

  it('refuses questions that make no sense', async () => {
    const { call } = await start(write('xplane', WORLD));
    // The question is refused by an exception and not by a rejected promise, so the call has to be
    // wrapped in a function.
    expect(() => call('get-airport-data', '../EG')).toThrow('Invalid ICAO code');
    expect(() => call('nav:getVORsInRadius', 91, 0, 10)).toThrow('Invalid latitude');
    expect(() => call('nav:getVORsInRadius', 0, 0, 600)).toThrow(
      'Invalid radius (must be 0-500nm)',
    );
    expect(() => call('nav:getApproachNavaidsByRunway', 'KSEA', '16X')).toThrow(
      'Invalid runway identifier',
    );
    // Eleven letters, and a wildcard of SQL's LIKE: both get an empty list, where the questions
    // above get an error.
    for (const airway of ['ABCDEFGHIJK', '%']) {
      expect(call('nav:getAirwaySegments', airway)).toEqual([]);
    }
    expect(call('nav:searchNavaids', '100%')).toEqual([]);
    expect(call('nav:getTransitionAltitude', null)).toBeNull();
  });

  it('ends quietly when the program quits during a load', async () => {
    const data = await start(write('xplane', WORLD));
    const load = data.call('app:startLoading');
    // Awaiting another call gives the load time to get under way before the program quits.
    await data.call('app:getLoadingStatus');
    data.dataManager.close();
    // The second call is on purpose: closing again must do no harm.
    data.dataManager.close();
    expect(await load).toMatchObject({ success: false });
    // Quitting isn't a failure to report, so the load answers `success: false` without an error
    // event.
    expect(messagesOf(data).some(({ status }) => status === 'error')).toBe(false);
  });
});
