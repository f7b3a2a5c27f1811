import { type Dirent, readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { SceneryClassification } from '@common/addons/sceneryPack';
import { readDsfHeader } from '@core/addons/dsf/readTile';
import { isDirEntryDirectorySync, isDirEntryFileSync } from '@core/files/dirEntries';
import { readAptDatAirports } from './aptDatAirports';

const EARTH_NAV_DATA = 'earth nav data';
/** Levels of folders below "Earth nav data" that are looked into. */
const MAX_DEPTH = 3;
/** Enough to tell which libraries a pack needs. */
const MAX_DSF_PATHS = 3;

export const emptySceneryClassification = (): SceneryClassification => ({
  hasLibraryTxt: false,
  hasEarthNavData: false,
  hasAptDat: false,
  hasPlugins: false,
  dsfInfo: { parsed: false },
  dsfFilenames: [],
  dsfPaths: [],
  airportIcaos: null,
});

/**
 * Looks what a scenery pack's folder holds. What can't be read counts as absent. This and all that it
 * calls wait for the disk, for threads that do nothing else.
 */
export async function scanSceneryPack(folder: string): Promise<SceneryClassification> {
  const found = emptySceneryClassification();
  for (const entry of listFolder(folder)) {
    const name = entry.name.toLowerCase();
    const path = join(folder, entry.name);
    if (name === 'library.txt') {
      found.hasLibraryTxt ||= isDirEntryFileSync(entry, folder);
    } else if (name.endsWith('.xpl')) {
      found.hasPlugins ||= isDirEntryFileSync(entry, folder);
    } else if (name === 'plugins') {
      found.hasPlugins ||= hasPluginFile(path);
    } else if (name === EARTH_NAV_DATA && isDirEntryDirectorySync(entry, folder)) {
      found.hasEarthNavData = true;
      Object.assign(found, await scanEarthNavData(path));
    }
  }
  return found;
}

async function scanEarthNavData(folder: string) {
  const files: { name: string; path: string }[] = [];
  addFiles(files, folder, 0);

  const tiles = files.filter(({ name }) => /\.dsf$/i.test(name));
  const dsfPaths = tiles.slice(0, MAX_DSF_PATHS).map(({ path }) => path);
  const [firstTile] = dsfPaths;
  const airportIcaos = await findAirports(files);
  return {
    hasAptDat: airportIcaos !== null,
    airportIcaos,
    dsfFilenames: tiles.map(({ name }) => name),
    dsfPaths,
    ...(firstTile && { dsfInfo: await readDsfHeader(firstTile) }),
  };
}

/** The airports of the first `apt.dat` that is one. */
async function findAirports(files: { name: string; path: string }[]): Promise<string[] | null> {
  for (const { name, path } of files) {
    const airports = name.toLowerCase() === 'apt.dat' ? await readAptDatAirports(path) : null;
    if (airports) return airports;
  }
  return null;
}

/** Adds the files of a folder and of those within, each folder where it stands in the list. */
function addFiles(files: { name: string; path: string }[], folder: string, depth: number): void {
  for (const entry of listFolder(folder)) {
    const path = join(folder, entry.name);
    if (isDirEntryDirectorySync(entry, folder)) {
      if (depth < MAX_DEPTH) addFiles(files, path, depth + 1);
    } else if (isDirEntryFileSync(entry, folder)) {
      files.push({ name: entry.name, path });
    }
  }
}

function hasPluginFile(folder: string): boolean {
  for (const entry of listFolder(folder)) {
    if (/\.xpl$/i.test(entry.name) && isDirEntryFileSync(entry, folder)) return true;
  }
  return false;
}

function listFolder(folder: string): Dirent[] {
  try {
    return readdirSync(folder, { withFileTypes: true });
  } catch {
    // What can't be read holds nothing.
    return [];
  }
}
