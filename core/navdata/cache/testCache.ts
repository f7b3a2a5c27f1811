/*
 * Gives a test a real SQLite database in a temporary folder of its own, with all tables made, and
 * builds records to fill it with. The builders only return objects and store nothing; `rest` is
 * spread last, so it can replace any default, even the identifier. Whoever opens a cache has to
 * call `remove` at the end.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Navaid } from '@common/nav/navaid';
import type { Waypoint } from '@common/nav/waypoint';
import { createTables } from './schema';
import { openForWriting } from './sqlite';

/** An empty cache for tests, which may write to it. */
export function openTestCache() {
  const folder = mkdtempSync(join(tmpdir(), 'corvane-cache-'));
  const connection = openForWriting(join(folder, 'cache.db'));
  createTables(connection);
  return {
    connection,
    remove(): void {
      // Closed first, because Windows doesn't delete open files. Removing the whole folder also
      // takes the WAL files beside the database.
      connection.close();
      rmSync(folder, { recursive: true, force: true });
    },
  };
}

/** A fix of the airways in the region K1. */
export const waypoint = (
  id: string,
  latitude: number,
  longitude: number,
  rest: Partial<Waypoint> = {},
): Waypoint => ({
  id,
  latitude,
  longitude,
  region: 'ENRT',
  areaCode: 'K1',
  description: '',
  ...rest,
});

/** A VOR of the region K1. */
export const navaid = (
  id: string,
  latitude: number,
  longitude: number,
  rest: Partial<Navaid> = {},
): Navaid => ({
  type: 'VOR',
  id,
  name: id,
  latitude,
  longitude,
  elevation: 0,
  frequency: 11530,
  range: 130,
  magneticVariation: 0,
  region: 'ENRT',
  country: 'K1',
  bearing: null,
  associatedAirport: null,
  associatedRunway: null,
  glidepathAngle: null,
  course: null,
  lengthOffset: null,
  thresholdCrossingHeight: null,
  refPathIdentifier: null,
  approachPerformance: null,
  ...rest,
});
