/*
 * Checks the launcher's operations as callers reach them, through a test registry, with a spy in
 * place of the cold start and a real temporary folder in place of X-Plane's. The tests follow what
 * is answered when the aircraft can not be listed, which start options get through, who can abort
 * a launch and which files are read as pictures. Calls go out as the local window by default, or
 * as a tablet through callAs.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { createTestRegistry } from '@core/bridge/testRegistry';
import { createTestLogger } from '@core/logging/testLogger';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { registerLauncherOperations } from './launcherOperations';
import { createLaunchesUnderWay } from './launchesUnderWay';

let folder: string;
// One folder's name begins with the other's, so a check that compared only the beginnings of paths
// would take "Aircraft 2" for a part of "Aircraft". The ending .PNG in capitals shows that case
// does not matter for pictures.
beforeAll(() => {
  folder = mkdtempSync(join(tmpdir(), 'corvane-launcher-'));
  for (const name of ['Aircraft', 'Aircraft 2']) {
    mkdirSync(join(folder, name));
    writeFileSync(join(folder, name, 'icon.PNG'), 'picture');
    writeFileSync(join(folder, name, 'tern.acf'), 'secret');
  }
});
afterAll(() => rmSync(folder, { recursive: true }));

/**
 * The same scan answers both scanAircraft and getAircraft, so one rejecting function makes both
 * fail.
 */
function setUp(xplanePath: string | null, scan = async (): Promise<ScannedAircraft[]> => []) {
  const logger = createTestLogger();
  const { registry, call, callAs } = createTestRegistry();
  const coldStart = vi.fn();
  registerLauncherOperations(registry, {
    getLauncher: () => ({ scanAircraft: scan, getAircraft: scan, launch: vi.fn() }),
    launches: { coldStart },
    launchesUnderWay: createLaunchesUnderWay(),
    dataManager: { getXPlanePath: () => xplanePath },
    logger,
  });
  return { logger, call, callAs, coldStart };
}

test('aircraft that can not be listed are none, and the list says why', async () => {
  const { call } = setUp(null);
  expect(await call('launcher:getAircraft')).toEqual([]);
  expect(await call('launcher:scanAircraft')).toEqual({
    success: false,
    code: 'PATH_NOT_CONFIGURED',
    error: 'X-Plane path not configured',
    aircraft: [],
  });
  // A path that is set but leads nowhere has its own code, apart from a path that was not set.
  const unplugged = setUp(join(folder, 'gone'));
  expect(await unplugged.call('launcher:scanAircraft')).toMatchObject({ code: 'FOLDER_MISSING' });

  // The folder exists here, so the call gets past the checks of the path and the failure comes
  // from the scan itself.
  const failing = setUp(folder, () => Promise.reject(new Error('Disk gone')));
  expect(await failing.call('launcher:getAircraft')).toEqual([]);
  expect(await failing.call('launcher:scanAircraft')).toEqual({
    success: false,
    code: 'SCAN_FAILED',
    error: 'Disk gone',
    aircraft: [],
  });
  expect(failing.logger.lines).toEqual([
    '[error] [Launcher] Failed to get aircraft Disk gone',
    '[error] [Launcher] Failed to scan aircraft Disk gone',
  ]);
});

test('what the pilot set for the start is passed on as far as it can be, also to a tablet', () => {
  const { call, callAs, coldStart } = setUp(folder);
  const flight = { aircraft: { path: 'Aircraft/tern.acf' } };
  // Only the first entry is a variable, once its name is trimmed: the second name begins with a
  // digit, the third value is a number and the last is no object.
  const environment = [
    { name: ' LANG ', value: 'C' },
    { name: '1ST', value: 'x' },
    { name: 'COUNT', value: 2 },
    null,
  ];
  const sender = { id: 'remote:x', send: () => undefined, isDestroyed: () => false };
  // The 7 is dropped from the arguments without the rest being lost.
  call('launcher:launch', flight, ['--no_sprites', 7], environment);
  call('launcher:launch', flight);
  // Stored for launches from tablets; the local launches above bring their own options.
  call('launcher:setStartOptions', ['--verbose'], environment);
  // The tablet sends '--no_sprites', yet the third cold start gets '--verbose' and LANG, as set on
  // this computer just before.
  callAs({ sender, remote: true }, 'launcher:launch', flight, ['--no_sprites'], []);
  const signal = expect.any(AbortSignal);
  expect(coldStart.mock.calls).toEqual([
    [flight, ['--no_sprites'], [{ name: 'LANG', value: 'C' }], signal],
    [flight, [], [], signal],
    [flight, ['--verbose'], [{ name: 'LANG', value: 'C' }], signal],
  ]);
});

test('whoever began a launch can give it up, and nobody else', async () => {
  const { call, callAs, coldStart } = setUp(folder);
  const ends: (() => void)[] = [];
  // Each launch stays under way until its resolver is called, which leaves time to give one up.
  coldStart.mockImplementation(() => new Promise<void>((resolve) => ends.push(resolve)));
  const tablet = { sender: { id: 'remote:x', send: vi.fn(), isDestroyed: () => false } };
  const launches = [call('launcher:launch', {}), callAs(tablet, 'launcher:launch', {})];
  // Reads the signals anew at each call, since they change after coldStart was called.
  const isGivenUp = () => coldStart.mock.calls.map(([, , , signal]) => signal.aborted);

  call('launcher:giveUp');
  expect(isGivenUp()).toEqual([true, false]);
  // Once its launch has ended, the tablet has nothing left to abort, so its signal stays as it
  // was.
  for (const end of ends) end();
  await Promise.all(launches);
  callAs(tablet, 'launcher:giveUp');
  expect(isGivenUp()).toEqual([true, false]);
});

test('only pictures of installed aircraft are read', async () => {
  const { logger, call } = setUp(folder);
  const read = (...path: string[]) => call('launcher:getAircraftImage', join(folder, ...path));

  expect(await read('Aircraft', 'icon.PNG')).toBe(`data:image/png;base64,${btoa('picture')}`);
  // A picture that does not exist is an ordinary answer and leaves no line in the log.
  expect(await read('Aircraft', 'gone.png')).toBeNull();
  expect(logger.lines).toEqual([]);

  expect(await read('Aircraft', 'tern.acf')).toBeNull();
  expect(await read('Aircraft 2', 'icon.PNG')).toBeNull();
  // Written as a template because join would resolve the ".." before the call. The log names the
  // same resolved path as for the direct attempt, hence the same line twice.
  expect(
    await call('launcher:getAircraftImage', `${folder}/Aircraft/../Aircraft 2/icon.PNG`),
  ).toBeNull();
  const outside = `[warn] [Security] Blocked unauthorized file access attempt: ${join(folder, 'Aircraft 2', 'icon.PNG')}`;
  expect(logger.lines).toEqual([
    `[warn] [Security] Blocked non-image file access: ${join(folder, 'Aircraft', 'tern.acf')}`,
    outside,
    outside,
  ]);
});
