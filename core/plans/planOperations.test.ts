import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { AirportProcedures } from '@common/nav/procedures';
import type { RouteResolution } from '@common/plan/routeResolution';
import { createAirportProcedures } from '@core/navdata/procedures/airportProcedures';
import { NO_FAA_PROCEDURES } from '@core/navdata/procedures/testFaaProcedures';
import { startNavData, type TestNavData } from '@core/navdata/testNavData';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { createSampleInstallation } from '../../dev/sampleInstallation/createSampleInstallation';
import { createTestRegistry } from '../bridge/testRegistry';
import { createOceanicTracks } from './natTracks/oceanicTracks';
import { registerPlanOperations } from './planOperations';
import { createRouteService } from './routes/routeService';

const home = mkdtempSync(join(tmpdir(), 'corvane-plans-'));
const { registry, call } = createTestRegistry();
let data: TestNavData;

beforeAll(async () => {
  const xplanePath = join(home, 'X-Plane 12');
  createSampleInstallation(xplanePath);
  data = await startNavData({ userDataFolder: join(home, 'data'), xplanePath });
  const { dataManager, logger } = data;
  await dataManager.loadAll();
  const oceanicTracks = createOceanicTracks({
    address: 'https://tracks.example/',
    cacheFile: join(home, 'tracks.json'),
    http: { fetchJson: async () => ({ data: null, error: 'offline' }) },
    logger,
  });
  const deps = { dataManager, faaProcedures: NO_FAA_PROCEDURES, oceanicTracks, logger };
  registerPlanOperations(registry, {
    getAirportProcedures: createAirportProcedures(deps),
    routes: createRouteService(deps),
    logger,
  });
});
afterAll(() => {
  data.dataManager.close();
  rmSync(home, { recursive: true });
});

const end = (icao: string) => ({ icao, latitude: 56, longitude: 10 });

test('a route joins the procedures of the same data', async () => {
  const procedures = (await call('nav:getAirportProcedures', 'ekzh')) as AirportProcedures;
  const exits = procedures.sids.map(({ waypoints }) => waypoints.at(-1));
  expect(exits.map((exit) => exit?.resolved)).not.toContain(false);
  expect(exits.map((exit) => exit?.fixId)).toContain('POPOP');
  expect(data.logger.lines.at(-1)).toContain('[User] Loaded procedures for EKZH: ');

  const resolution = (await call('flightplan:resolveRoute', {
    departure: end('EKZH'),
    arrival: end('ESZN'),
    routeText: 'POPOP UL20 SAVAV',
    cruiseAltitudeFt: 35_000,
  })) as RouteResolution;
  expect(resolution.tokens.map(({ status }) => status)).toEqual(['ok', 'ok', 'ok']);
  expect(resolution.levels).toEqual({ minFt: 24_500, maxFt: 66_000 });
  expect(resolution.enriched.resolution).toMatchObject({
    total: 6,
    notFound: 0,
    fmsCycle: '2601',
    cycleMatch: true,
  });
  expect(await call('flightplan:enrich', resolution.plan)).toEqual(resolution.enriched);
});

test('a route needs no cruise level', async () => {
  const ends = { departure: end('EKZH'), arrival: end('ESZN') };
  const resolution = await call('flightplan:resolveRoute', {
    ...ends,
    routeText: 'POPOP UL20 SAVAV',
  });
  expect(resolution).toMatchObject({ tokens: [{}, {}, { text: 'SAVAV', status: 'ok' }] });
});

test('what is no airport, route or plan has no answer', async () => {
  expect(await call('nav:getAirportProcedures', '../EKZH')).toBeNull();
  expect(await call('flightplan:resolveRoute', { departure: end('EKZH') })).toBeNull();
  const ends = { departure: end('EKZH'), arrival: end('ESZN') };
  expect(await call('flightplan:resolveRoute', { ...ends, routeText: 7 })).toBeNull();
  expect(await call('flightplan:enrich', { version: 1100 })).toBeNull();
});
