import { readdir, stat } from 'node:fs/promises';
import { join } from 'node:path';
import { findSceneryPacks } from '@core/addons/scenery/findSceneryPacks';
import {
  GLOBAL_AIRPORTS,
  readSceneryPacksIni,
  type SceneryIniRow,
} from '@core/addons/scenery/sceneryPacksIni';
import { isThere } from '@core/files/pathChecks';
import type { Logger } from '@core/logging/logger';
import { globalAptDatPath } from '../sources/dataPaths';
import type { AptFile } from './aptFiles';

/**
 * The `apt.dat` files of the packs that are switched on and the simulator's own, in the order in
 * which it looks for an airport. Files whose time can't be read are left out.
 */
export async function listAptFiles(
  folder: string,
  logger: Pick<Logger, 'addon' | 'data'>,
): Promise<AptFile[]> {
  const packs = await findSceneryPacks(await readPackList(folder, logger), folder, logger);
  const paths = await Promise.all(
    packs.map(({ folderName, fullPath, enabled }) => {
      if (folderName === GLOBAL_AIRPORTS) return globalAptDatPath(folder);
      return enabled ? packAptDatPath(fullPath) : null;
    }),
  );
  // A list without the simulator's own has them below all others.
  const unique = new Set([...paths.filter((path) => path !== null), globalAptDatPath(folder)]);
  const files = await Promise.all([...unique].map(withTime));
  return files.filter((file) => file !== null);
}

const withTime = (path: string): Promise<AptFile | null> =>
  stat(path).then(
    ({ mtimeMs }) => ({ path, mtimeMs: Math.floor(mtimeMs) }),
    () => null,
  );

async function readPackList(
  folder: string,
  logger: Pick<Logger, 'data'>,
): Promise<SceneryIniRow[]> {
  const path = join(folder, 'Custom Scenery', 'scenery_packs.ini');
  const ini = await readSceneryPacksIni(path, folder);
  if (ini.ok) return ini.value;
  // X-Plane writes the list at its first start.
  if (ini.error.code !== 'INI_NOT_FOUND') {
    logger.data.warn('The list of scenery packs counts as empty:', ini.error);
  }
  return [];
}

async function packAptDatPath(pack: string): Promise<string | null> {
  const path = join(pack, 'Earth nav data', 'apt.dat');
  if (await isThere(path)) return path;
  // Packs are made on systems that take "Earth Nav Data" for the same folder, as the simulator does.
  const folder = await findEntry(pack, 'earth nav data');
  return folder && findEntry(folder, 'apt.dat');
}

async function findEntry(folder: string, name: string): Promise<string | null> {
  const entries = await readdir(folder).catch(() => []);
  const found = entries.find((entry) => entry.toLowerCase() === name);
  return found ? join(folder, found) : null;
}
