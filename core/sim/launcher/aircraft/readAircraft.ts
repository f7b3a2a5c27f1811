/*
 * Puts one aircraft together from the facts in its `.acf` file and from the version, pictures and
 * liveries in the folder around it. The facts come first, since the version lookup needs what the
 * maker wrote. Errors are not caught here but reach the caller.
 */
import { basename, dirname, relative } from 'node:path';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { type ReadAcf, readAcfFile } from './acfMemory';
import { findAircraftPictures, listLiveries, readAircraftVersion } from './aircraftFolder';

/** One aircraft from its `.acf` file and what lies beside it. Null where the file holds none. */
export async function readAircraft(
  path: string,
  xplaneFolder: string,
  readAcf: ReadAcf = readAcfFile,
): Promise<ScannedAircraft | null> {
  const facts = await readAcf(path);
  if (!facts) return null;
  // Taken out so that the spread below doesn't carry it into the result.
  const { writtenVersion, ...aircraft } = facts;
  const folder = dirname(path);
  const base = basename(path, '.acf');
  const [version, pictures, liveries] = await Promise.all([
    readAircraftVersion(folder, writtenVersion),
    findAircraftPictures(folder, base),
    listLiveries(folder, base),
  ]);
  return {
    path: relative(xplaneFolder, path).replaceAll('\\', '/'),
    ...aircraft,
    version,
    ...pictures,
    liveries,
  };
}
