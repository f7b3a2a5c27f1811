/*
 * Judges an add-on's folder by the files it holds and names the first thing that is absent. A
 * folder without files fails at once; then the kinds with an entry in the table are judged by one
 * file ending, and scenery by its navigation folder and library list. Both ways read the disk anew
 * through the same forgiving listing, so a folder that can't be read gives a problem and no
 * exception.
 */
import type { Dirent } from 'node:fs';
import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import type { AddonType } from '@common/addons/detectedAddon';
import { EARTH_NAV_DATA } from './addonMarkers';

export type MarkerProblem = 'empty' | 'noAcf' | 'noEarthNavData' | 'noNavFiles' | 'noXpl' | 'noLua';

/** Files by their ending, and how deep they can lie: 1 is the folder itself. */
const OWN_FILES: Partial<Record<AddonType, [ending: string, levels: number, MarkerProblem]>> = {
  Aircraft: ['.acf', 3, 'noAcf'],
  Plugin: ['.xpl', 4, 'noXpl'],
  LuaScript: ['.lua', 2, 'noLua'],
};

/** Looks whether a folder holds a complete add-on of its kind. Null when all is well. */
export async function checkInstalledMarkers(
  folder: string,
  type: AddonType,
): Promise<MarkerProblem | null> {
  if (!(await hasFile(folder, '', 6))) return 'empty';
  const ownFile = OWN_FILES[type];
  if (ownFile) {
    const [ending, levels, problem] = ownFile;
    return (await hasFile(folder, ending, levels)) ? null : problem;
  }
  const entries = await list(folder);
  const navDataName = entries.find(
    (entry) => entry.isDirectory() && entry.name.toLowerCase() === EARTH_NAV_DATA.toLowerCase(),
  )?.name;
  // Either one will do for a library: its list or a navigation folder, whose content isn't looked
  // at.
  if (type === 'SceneryLibrary') {
    const hasLibrary = entries.some(({ name }) => name.toLowerCase() === 'library.txt');
    return hasLibrary || navDataName ? null : 'noNavFiles';
  }
  // Kinds with no rule of their own, such as navigation data, pass once the folder holds a file.
  if (type !== 'Scenery') return null;
  if (!navDataName) return 'noEarthNavData';
  const navData = join(folder, navDataName);
  const hasAirports = (await list(navData)).some(({ name }) => name.toLowerCase() === 'apt.dat');
  return hasAirports || (await hasFile(navData, '.dsf', 5)) ? null : 'noNavFiles';
}

/**
 * Looks at a folder's own files before it goes deeper. With 2 levels it reads the folder and those
 * directly in it. The ending must be in small letters, as the names are lowered before they are
 * compared.
 */
async function hasFile(folder: string, ending: string, levels: number): Promise<boolean> {
  const entries = await list(folder);
  const isFound = entries.some(
    (entry) => !entry.isDirectory() && entry.name.toLowerCase().endsWith(ending),
  );
  if (isFound || levels <= 1) return isFound;
  for (const entry of entries) {
    if (entry.isDirectory() && (await hasFile(join(folder, entry.name), ending, levels - 1))) {
      return true;
    }
  }
  return false;
}

const list = (folder: string): Promise<Dirent[]> =>
  readdir(folder, { withFileTypes: true }).catch(() => []);
