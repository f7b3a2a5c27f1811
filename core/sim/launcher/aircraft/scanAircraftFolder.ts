/*
 * Finds the aircraft files below `Aircraft`, reads them a few at a time and returns the aircraft
 * in order, with a summary in the log. A file that throws while it is read becomes null, as does
 * one that holds no aircraft, and both are dropped before sorting. If a memory is given, its scan
 * begins before the first read and is finished after the last.
 */
import { access } from 'node:fs/promises';
import { join } from 'node:path';
import { mapWithConcurrency } from '@common/async/mapWithConcurrency';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import type { Logger } from '@core/logging/logger';
import type { AcfMemory } from './acfMemory';
import { findAcfFiles } from './findAcfFiles';
import { readAircraft } from './readAircraft';

/** Aircraft files are large. */
const SCAN_CONCURRENCY = 4;

/** Every aircraft in the X-Plane folder, by maker and name. One that can't be read is left out. */
export async function scanAircraftFolder(
  xplaneFolder: string,
  { launcher: log }: Pick<Logger, 'launcher'>,
  acfMemory?: AcfMemory,
): Promise<ScannedAircraft[]> {
  const startedAt = performance.now();
  const folder = join(xplaneFolder, 'Aircraft');
  log.info(`Scanning aircraft directory: ${folder}`);
  try {
    // The search answers a missing folder with an empty list too, so only this check lets the log
    // tell it from an empty one.
    await access(folder);
  } catch {
    log.warn(`Aircraft directory not found: ${folder}`);
    return [];
  }

  const files = await findAcfFiles(folder);
  log.info(`Found ${files.length} .acf files`);
  const scan = acfMemory?.beginScan();
  const found = await mapWithConcurrency(files, SCAN_CONCURRENCY, async (file) => {
    try {
      // Without a memory this is undefined, and `readAircraft` falls back to its own reader.
      const aircraft = await readAircraft(file, xplaneFolder, scan?.readAcf);
      if (!aircraft) log.debug(`No aircraft: ${file}`);
      return aircraft;
    } catch (error) {
      log.debug(`Failed to parse: ${file}`, error);
      return null;
    }
  });
  await scan?.finish();
  // `filter` makes a new array, so sorting in place leaves `found` as it was.
  const aircraft = found
    .filter((one) => one !== null)
    .sort((a, b) => a.manufacturer.localeCompare(b.manufacturer) || a.name.localeCompare(b.name));

  const helicopters = aircraft.filter(({ isHelicopter }) => isHelicopter).length;
  const makers = new Set(aircraft.map(({ manufacturer }) => manufacturer)).size;
  const liveries = aircraft.reduce((sum, one) => sum + one.liveries.length, 0);
  log.info(
    `Aircraft scan complete in ${Math.round(performance.now() - startedAt)}ms: ` +
      `${aircraft.length} aircraft (${aircraft.length - helicopters} fixed-wing, ${helicopters} helicopters), ` +
      `${makers} manufacturers, ${liveries} liveries total`,
  );
  // This takes in files that hold no aircraft as well as those that threw.
  const failures = files.length - aircraft.length;
  if (failures > 0) log.warn(`Failed to parse ${failures} .acf files`);
  // The default paint is in the list too, so a single entry means that there are no others.
  const painted = aircraft.filter((one) => one.liveries.length > 1).length;
  if (painted > 0) log.debug(`${painted} aircraft have custom liveries`);
  return aircraft;
}
