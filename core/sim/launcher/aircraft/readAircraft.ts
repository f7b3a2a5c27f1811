import { readFile } from 'node:fs/promises';
import { basename, dirname, relative } from 'node:path';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { readAcfProperties } from './acfProperties';
import { findAircraftPictures, listLiveries, readAircraftVersion } from './aircraftFolder';
import { readPayloadStations, readTanks } from './aircraftLoad';

const HEAD_LENGTH = 64;

/** Reads one aircraft from its `.acf` file and what lies beside it. */
export async function readAircraft(path: string, xplaneFolder: string): Promise<ScannedAircraft> {
  const content = await readFile(path);
  const properties = readAcfProperties(content);
  const { text, decimal, whole } = properties;
  const folder = dirname(path);
  const base = basename(path, '.acf');

  return {
    path: relative(xplaneFolder, path).replaceAll('\\', '/'),
    name: text('acf/_name') ?? base,
    icao: text('acf/_ICAO') ?? '',
    description: text('acf/_descrip') ?? '',
    manufacturer: text('acf/_manufacturer') ?? 'Unknown',
    studio: text('acf/_studio') ?? '',
    author: text('acf/_author') ?? '',
    version: await readAircraftVersion(folder, text('acf/_version')),
    tailNumber: text('acf/_tailnum') ?? '',
    emptyWeight: decimal('acf/_m_empty'),
    maxWeight: decimal('acf/_m_max'),
    maxFuel: decimal('acf/_m_fuel_max_tot'),
    ...readTanks(properties),
    payloadStations: readPayloadStations(properties),
    isHelicopter: text('acf/_is_helicopter') === '1',
    engineCount: whole('acf/_num_engn'),
    engineType: text('_engn/0/_type') ?? '',
    propCount: whole('acf/_num_prop'),
    vneKts: decimal('acf/_Vne_kts'),
    vnoKts: decimal('acf/_Vno_kts'),
    ...(await findAircraftPictures(folder, base)),
    liveries: await listLiveries(folder, base),
    xplaneVersion: savedVersion(content.toString('latin1', 0, HEAD_LENGTH)),
  };
}

/** Of the X-Plane that saved the file: 12 for "1200 Version". */
function savedVersion(head: string): number | null {
  const [, version] = /^\s*(\d{3,4})\s+version\s*$/im.exec(head) ?? [];
  return Math.floor(Number(version ?? 0) / 100) || null;
}
