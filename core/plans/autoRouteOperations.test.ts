/*
 * Runs the route operations through a test registry against a sample X-Plane installation in a
 * temporary folder. The setup loads navigation data into a database, which the router reads from a
 * worker or, where that fails, through the shared connection. The tests depend on their order: the
 * first renames an airway in the installation, and the second expects the new name.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { AutoRouteRequest, AutoRouteResult } from '@common/plan/autoRoute';
import type { RouteResolution } from '@common/plan/routeResolution';
import { openForReading, type SqliteConnection } from '@core/navdata/cache/sqlite';
import { createAirportProcedures } from '@core/navdata/procedures/airportProcedures';
import { NO_FAA_PROCEDURES } from '@core/navdata/procedures/testFaaProcedures';
import { XPLANE_PATHS } from '@core/navdata/sources/dataPaths';
import { startNavData, type TestNavData } from '@core/navdata/testNavData';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { createSampleInstallation } from '../../dev/sampleInstallation/createSampleInstallation';
import { startSourceWorker } from '../../dev/source/startSourceWorker';
import { createTestRegistry } from '../bridge/testRegistry';
import { registerAutoRouteOperations } from './autoRouteOperations';
import { createOceanicTracks, type OceanicTracks } from './natTracks/oceanicTracks';
import { registerPlanOperations } from './planOperations';
import { type AutoRouter, createAutoRouter } from './router/autoRouter';
import { createRouteService } from './routes/routeService';

const home = mkdtempSync(join(tmpdir(), 'corvane-auto-route-'));
const xplanePath = join(home, 'X-Plane 12');
const databasePath = join(home, 'data', 'xplane-data.db');
const { registry, call } = createTestRegistry();
let data: TestNavData;
let connection: SqliteConnection;
let oceanicTracks: OceanicTracks;
let autoRouter: AutoRouter;

/**
 * Only the database path varies, so a test can give the worker a file it can not open while the
 * in-process connection still works.
 */
const createRouter = (getDbPath: () => string) =>
  createAutoRouter({
    cache: { getDb: () => connection, getDbPath },
    dataManager: data.dataManager,
    oceanicTracks,
    logger: data.logger,
    // Starts the worker from its TypeScript source.
    startWorker: (options) => startSourceWorker('core/plans/router/routerWorker.ts', options),
  });

beforeAll(async () => {
  // The order matters: the installation must be there before its data is loaded, and the database
  // is opened for reading only after the load.
  createSampleInstallation(xplanePath);
  data = await startNavData({ userDataFolder: join(home, 'data'), xplanePath });
  const { dataManager, logger } = data;
  await dataManager.loadAll();
  connection = openForReading(databasePath);
  // Every download fails with HTTP 500, so the tests need no network and the last one can expect
  // that error.
  oceanicTracks = createOceanicTracks({
    address: 'https://tracks.example/',
    cacheFile: join(home, 'tracks.json'),
    http: { fetchJson: async () => ({ data: null, error: 'HTTP 500' }) },
    logger,
  });
  autoRouter = createRouter(() => databasePath);
  const deps = { dataManager, oceanicTracks, logger, faaProcedures: NO_FAA_PROCEDURES };
  registerPlanOperations(registry, {
    getAirportProcedures: createAirportProcedures(deps),
    routes: createRouteService(deps),
    logger,
  });
  registerAutoRouteOperations(registry, { ...deps, autoRouter });
});
afterAll(async () => {
  // The worker and both database users are shut down before the folder is deleted, since Windows
  // refuses to remove files that are still open.
  await autoRouter.stop();
  connection.close();
  data.dataManager.close();
  rmSync(home, { recursive: true });
});

/**
 * No exits, entries or track are given, so the router has to choose them; the expected routes
 * below belong to these two airports.
 */
const request: AutoRouteRequest = {
  departure: { icao: 'EKZH', name: '', latitude: 56.35, longitude: 9.55 },
  arrival: { icao: 'ESZN', name: '', latitude: 59.9, longitude: 16.35 },
  routeText: '',
  cruiseAltitudeFt: 35_000,
  routeFrom: null,
  routeTo: null,
  exits: [],
  entries: [],
  track: null,
  airways: 'cruise',
  directLegs: true,
  restrictedAirspace: 'cross',
};
/** Finds a route, which has to be one that can be filed as it stands. */
async function findRoute(): Promise<string> {
  const { routeText } = (await call('flightplan:autoRoute', request)) as AutoRouteResult;
  const resolution = await call('flightplan:resolveRoute', { ...request, routeText });
  const { tokens } = resolution as RouteResolution;
  // Comparing the filtered list with an empty one makes a failure print the tokens at fault.
  expect(tokens.filter(({ status }) => status !== 'ok')).toEqual([]);
  return routeText;
}

test('routes follow the navigation data of the moment', async () => {
  expect(await findRoute()).toBe('HVN UL20 NVK');
  expect(data.logger.lines).toContainEqual(
    expect.stringMatching(/^\[info\] \[Main\] Auto route EKZH-ESZN: found in \d+ms \(worker\)$/),
  );

  const airways = join(xplanePath, XPLANE_PATHS.earthAwy);
  // The line break in the pattern limits the change to names at the end of a row. Loading again
  // must then bring UL21 into the answer, also from a worker that had read the old data.
  writeFileSync(airways, readFileSync(airways, 'utf8').replaceAll(' UL20\n', ' UL21\n'));
  await data.dataManager.loadAll();
  expect(await findRoute()).toBe('HVN UL21 NVK');
});

test('without its thread the router answers all the same', async () => {
  // This path leads to no file, so the worker fails and the search has to run in-process.
  const router = createRouter(() => join(home, 'missing.db'));
  // The second round shows that a repeated request on the same router still answers and logs the
  // same four lines.
  for (const reason of ['first', 'remembered']) {
    // The airway route is kept although the pass with direct legs logs 304 nm, 6 less than its
    // 310.
    expect(await router.autoRoute(request), reason).toMatchObject({ routeText: 'HVN UL21 NVK' });
    expect(data.logger.lines.slice(-4)).toEqual([
      expect.stringMatching(/Auto route worker failed after \d+ms, routing in-process: unable to/),
      expect.stringContaining('[debug] [Main] Auto route pass airways: 310 nm, HVN UL21 NVK ('),
      expect.stringContaining('[debug] [Main] Auto route pass airways and direct legs: 304 nm, '),
      expect.stringMatching(/Auto route EKZH-ESZN: found in \d+ms \(in-process\)$/),
    ]);
  }
});

test('what can not be answered has a neutral answer', async () => {
  // With only a departure the request does not fit the schema, which gives the registered answer
  // null.
  expect(await call('flightplan:autoRoute', { departure: request.departure })).toBeNull();
  expect(await call('flightplan:oceanicTracks')).toEqual({
    messages: [],
    fetchedAt: null,
    error: 'HTTP 500',
  });
});
