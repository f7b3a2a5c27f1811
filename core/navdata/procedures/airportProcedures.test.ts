/*
 * Tests the loading of an airport's procedures against a real temporary folder and a test cache.
 * The folder and the cache are filled once for all tests and removed at the end, while open builds
 * a fresh loader and logger each time, so log lines are not shared between tests. The tests cover
 * placing legs, codes of the simulator, merging with the FAA's procedures, and airports with no
 * readable file.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import type { AirportProcedures, Procedure } from '@common/nav/procedures';
import { createTestLogger } from '@core/logging/testLogger';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { createNavQueries } from '../cache/navQueries';
import { insertNavaids, insertWaypoints } from '../cache/navTables';
import { navaid, openTestCache, waypoint } from '../cache/testCache';
import { createAirportProcedures } from './airportProcedures';
import type { FaaProcedures } from './faaProcedures';
import { NO_FAA_PROCEDURES } from './testFaaProcedures';

/**
 * An apt.dat runway row with the ends 16L at latitude 47.46 and 34R at 47.43; the first is where
 * the leg to RW16L is expected.
 */
const RUNWAY =
  '100 45.7 1 0 0.25 1 3 0 16L 47.46 -122.31 0 0 3 0 1 1 34R 47.43 -122.31 0 0 3 0 1 1';
/**
 * Fills the record up with blank fields, since a record that is too short yields no leg.
 */
const leg = (fields: string) => `APPCH:${fields}, , , , , , , , , , , , , , , , , , , , ;`;
/**
 * Three legs of one approach: a fix with SEA as its recommended navaid, a runway end, and GONE,
 * which is in none of the tables.
 */
const CIFP = [
  leg('010,I,I16L,,CF16L,K1,P,C,E  I, ,   ,IF, ,SEA,K1'),
  leg('020,I,I16L,,RW16L,K1,P,G,G  M, ,   ,CF'),
  leg('030,I,I16L,,GONE,K1,P,C,  M , ,   ,DF'),
].join('\n');

const cache = openTestCache();
const folder = mkdtempSync(join(tmpdir(), 'corvane-procedures-'));
beforeAll(() => {
  // Two fixes share the name CF16L, and the distant one goes in first: a resolver that took the
  // first match would answer latitude 40 where the tests expect 47.6.
  insertWaypoints(cache.connection, [
    waypoint('CF16L', 40, -75, { region: 'KPHL' }),
    waypoint('CF16L', 47.6, -122.3, { region: 'KSEA' }),
  ]);
  insertNavaids(cache.connection, [navaid('SEA', 47.4, -122.3)]);
  // The second entry makes KBAD.dat a folder. It therefore exists, yet reading it as a file fails,
  // which is the error the last test needs.
  for (const name of ['KSEA.dat', 'KBAD.dat/a folder']) {
    const path = join(folder, 'Custom Data', 'CIFP', name);
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, CIFP);
  }
});
afterAll(() => {
  cache.remove();
  rmSync(folder, { recursive: true });
});

/**
 * Null as the second argument means that no X-Plane path is set; leaving it out gives the
 * temporary folder.
 */
function open(
  faaProcedures: FaaProcedures = NO_FAA_PROCEDURES,
  xplanePath: string | null = folder,
) {
  const logger = createTestLogger();
  const getAirportProcedures = createAirportProcedures({
    dataManager: {
      ...createNavQueries(cache.connection),
      getXPlanePath: () => xplanePath,
      // Only XUS0001 has an official code here. For the others the answer is null, and the loader
      // goes on with the code it was asked for.
      getAirportCodes: (icao) => (icao === 'XUS0001' ? { icaoCode: 'KSEA', faaCode: 'SEA' } : null),
      getAirportCoordinates: () => ({ latitude: 47.45, longitude: -122.31 }),
      getAirportData: () => ({ data: `1 433 0 0 KSEA Seattle\n${RUNWAY}`, sourceFile: '' }),
    },
    faaProcedures,
    logger,
  });
  return { getAirportProcedures, logger };
}

test('every leg is placed that can be, at this airport and not at a namesake', async () => {
  const { getAirportProcedures, logger } = open();
  const procedures = await getAirportProcedures('KSEA');
  // The first leg takes its place from the fix in region KSEA and its navaid from SEA, the second
  // from the runway end, and the third stays unplaced.
  expect(procedures?.approaches[0]?.waypoints).toMatchObject([
    { resolved: true, latitude: 47.6, recNavaidLatitude: 47.4 },
    { resolved: true, latitude: 47.46 },
    { resolved: false },
  ]);
  // Two of three is 66.7 percent, rounded to 67.
  expect(logger.lines).toEqual([
    '[debug] [Data] Procedures for KSEA: 2/3 waypoints resolved (67%)',
  ]);
});

test('an airport under a code of the simulator has the procedures of the official one', async () => {
  const procedures = await open().getAirportProcedures('XUS0001');
  // The legs come from KSEA.dat, but the answer bears the code that was asked for.
  expect(procedures).toMatchObject({ icao: 'XUS0001', approaches: [{ name: 'I16L' }] });
  expect(procedures?.approaches[0]?.waypoints[0]?.latitude).toBe(47.6);
});

test("the FAA's procedures come behind the simulator's own, each once", async () => {
  const approach = (name: string): Procedure => ({
    type: 'APPROACH',
    name,
    runway: null,
    transition: null,
    waypoints: [],
    faaOnly: true,
  });
  // Answers for whatever airport it is asked about, so KNEW, which has no file, gets procedures
  // from here alone.
  const faa = (icao: string): AirportProcedures => ({
    icao,
    sids: [],
    stars: [],
    approaches: [approach('I16L'), approach('H16')],
  });
  const { getAirportProcedures } = open({ ...NO_FAA_PROCEDURES, getHelicopterProcedures: faa });
  const namesAt = async (icao: string) =>
    (await getAirportProcedures(icao))?.approaches.map(({ name, faaOnly }) => [name, faaOnly]);
  // I16L is in both sources. The undefined flag shows that the simulator's version was kept, and
  // H16 is added behind it.
  expect(await namesAt('KSEA')).toEqual([
    ['I16L', undefined],
    ['H16', true],
  ]);
  expect(await namesAt('KNEW')).toEqual([
    ['I16L', true],
    ['H16', true],
  ]);
});

test('an airport without procedures has none, and neither has one whose file cannot be read', async () => {
  const { getAirportProcedures, logger } = open();
  expect(await getAirportProcedures('KNEW')).toBeNull();
  expect(await open(NO_FAA_PROCEDURES, null).getAirportProcedures('KSEA')).toBeNull();
  expect(logger.lines).toEqual([]);
  // Comes after the check for an empty log, because this call writes to the same logger.
  expect(await getAirportProcedures('KBAD')).toBeNull();
  expect(logger.lines).toEqual([expect.stringContaining('Failed to load procedures for KBAD')]);
});
