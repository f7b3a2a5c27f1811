/*
 * Finds the airports that have departures, arrivals or approaches by looking at the start of each
 * procedure file. The default folder is scanned before the custom one, and both write to one set,
 * so the later folder has the last word on an airport.
 */
import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { mapWithConcurrency } from '@common/async/mapWithConcurrency';
import { XPLANE_PATHS } from './dataPaths';
import { readFileHead } from './fileHead';

const FILES_AT_ONCE = 16;
const HEAD_BYTES = 2048;

/** Some files hold an airport's runways alone. */
async function isCifpProceduresFile(path: string): Promise<boolean> {
  return /^(SID|STAR|APPCH):/m.test(await readFileHead(path, HEAD_BYTES));
}

/** The airports with instrument procedures. A custom file decides over the default one. */
export async function scanCifpAirports(folder: string): Promise<Set<string>> {
  const airports = new Set<string>();
  for (const cifpFolder of [XPLANE_PATHS.cifpDir, XPLANE_PATHS.customCifp]) {
    for (const [icao, hasProcedures] of await scanFolder(join(folder, cifpFolder))) {
      // A custom file with runways alone takes out an airport that the default folder put in.
      if (hasProcedures) airports.add(icao);
      else airports.delete(icao);
    }
  }
  return airports;
}

async function scanFolder(folder: string): Promise<[icao: string, hasProcedures: boolean][]> {
  // A folder that can't be read counts as empty.
  const names = await readdir(folder).catch(() => []);
  const files = names.filter((name) => /\.dat$/i.test(name));
  return mapWithConcurrency(files, FILES_AT_ONCE, async (name) => [
    name.slice(0, -'.dat'.length).toUpperCase(),
    await isCifpProceduresFile(join(folder, name)),
  ]);
}
