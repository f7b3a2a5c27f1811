import { readdir, readFile, stat } from 'node:fs/promises';
import { join } from 'node:path';
import type { AircraftLivery, ScannedAircraft } from '@common/sim/scannedAircraft';
import { isDirEntryDirectory } from '@core/files/dirEntries';

/** What lies beside an aircraft's file: its pictures, its paints and its version. */

const DEFAULT_LIVERY: AircraftLivery = {
  name: 'Default',
  displayName: 'Default',
  previewImage: null,
};
const MAX_VERSION_FILE_BYTES = 256;
const VERSION_FILE = /^version[a-z0-9 _-]*\.txt$/i;
const VERSION_TEXT = /^v?\d+(\.\d+)*[a-z0-9.-]{0,10}$/i;

/** A folder that can't be listed is empty. */
const listFolder = (folder: string): Promise<string[]> => readdir(folder).catch(() => []);

/** `base` is the name of the aircraft's file without its ending. */
export async function findAircraftPictures(
  folder: string,
  base: string,
): Promise<Pick<ScannedAircraft, 'previewImage' | 'thumbnailImage'>> {
  const files = new Set(await listFolder(folder));
  const firstOf = (...names: string[]) => {
    const found = names.find((name) => files.has(name));
    return found ? join(folder, found) : null;
  };
  return {
    previewImage: firstOf(`${base}_icon11.png`, `${base}_icon.png`, 'icon11.png', 'icon.png'),
    thumbnailImage: firstOf(
      `${base}_icon11_thumb.png`,
      `${base}_thumb.png`,
      'icon11_thumb.png',
      'thumb.png',
    ),
  };
}

/** The aircraft's own paint comes first. */
export async function listLiveries(folder: string, base: string): Promise<AircraftLivery[]> {
  const liveriesFolder = join(folder, 'liveries');
  const entries = await readdir(liveriesFolder, { withFileTypes: true }).catch(() => []);
  const liveries = await Promise.all(
    entries.map(async (entry): Promise<AircraftLivery[]> => {
      const { name } = entry;
      if (name.startsWith('.') || !(await isDirEntryDirectory(entry, liveriesFolder))) return [];
      const previewImage = await findLiveryIcon(join(liveriesFolder, name), base);
      return [{ name, displayName: name.replaceAll('_', ' '), previewImage }];
    }),
  );
  const byName = liveries.flat().sort((a, b) => a.displayName.localeCompare(b.displayName));
  return [DEFAULT_LIVERY, ...byName];
}

/** The aircraft's own icon where there is one, else one of a sister, else any picture. */
async function findLiveryIcon(folder: string, base: string): Promise<string | null> {
  const files = await listFolder(folder);
  const called = (name: string) => files.find((file) => file.toLowerCase() === name.toLowerCase());
  const icon =
    called(`${base}_icon11.png`) ??
    called('icon11.png') ??
    files.find((file) => file.toLowerCase().endsWith('_icon11.png')) ??
    files.find((file) => file.endsWith('.png') && !file.includes('thumb'));
  return icon ? join(folder, icon) : null;
}

/** From the maker's version file, which is kept better than what the aircraft's own file says. */
export async function readAircraftVersion(folder: string, acfVersion = ''): Promise<string> {
  const files = (await listFolder(folder))
    .filter((file) => VERSION_FILE.test(file))
    .sort((a, b) => a.length - b.length || a.localeCompare(b));
  for (const file of files) {
    const version = await readVersionFile(join(folder, file));
    if (version) return version;
  }
  return versionIn(acfVersion.replace(/^ver(sion)?\.?\s*/i, '')) ?? '';
}

/** Longer files hold a history, or something else altogether. */
async function readVersionFile(path: string): Promise<string | null> {
  try {
    const { size } = await stat(path);
    if (size > MAX_VERSION_FILE_BYTES) return null;
    const [firstLine = ''] = (await readFile(path, 'utf8')).split('\n');
    return versionIn(firstLine);
  } catch {
    return null;
  }
}

function versionIn(text: string): string | null {
  const version = text.trim();
  return VERSION_TEXT.test(version) ? version : null;
}
