/*
 * Finds the `apt.dat` file of each pack in Custom Scenery. The folder is listed once, then all
 * entries are resolved side by side to one of three results: a path, a reason for skipping, or
 * null for what is no pack with airports. Reasons are logged one by one and summed up in a single
 * warning; paths are made absolute and freed of duplicates.
 */
import type { Dirent } from 'node:fs';
import { readdir } from 'node:fs/promises';
import { basename, dirname, join, resolve } from 'node:path';
import { isDirEntryDirectory } from '@core/files/dirEntries';
import { isFolder, isThere } from '@core/files/pathChecks';
import { isShortcut, resolveShortcut } from '@core/files/shortcut';
import type { Logger } from '@core/logging/logger';

/** An entry of Custom Scenery that leads nowhere. */
interface SkippedEntry {
  why: string;
}

/** The `apt.dat` files of all packs, in the order in which the system lists the packs. */
export async function scanCustomSceneryPacks(
  folder: string,
  logger: Pick<Logger, 'data'>,
): Promise<string[]> {
  const sceneryFolder = join(folder, 'Custom Scenery');
  const entries = await listFolder(sceneryFolder, logger);
  // Promise.all keeps the order of the entries, whichever of them is resolved first.
  const found = await Promise.all(
    entries.map((entry) => resolvePackAptDat(entry, sceneryFolder, logger)),
  );
  // `typeof null` is 'object' too, so entries that are no packs must be ruled out by hand.
  const skipped = found.filter((result) => typeof result === 'object' && result !== null);
  if (skipped.length > 0) {
    logger.data.warn(
      `Custom Scenery: ${skipped.length} entries skipped (${summarizeSkippedEntries(skipped)})`,
    );
  }
  const paths = found.filter((result) => typeof result === 'string');
  // Two shortcuts to one folder give the same path; the set keeps the first, in its place.
  return [...new Set(paths.map((path) => resolve(path)))];
}

/** The pack that an `apt.dat` file belongs to. */
export const packNameOf = (aptDatPath: string) => basename(dirname(dirname(aptDatPath)));

async function listFolder(folder: string, logger: Pick<Logger, 'data'>): Promise<Dirent[]> {
  try {
    return await readdir(folder, { withFileTypes: true });
  } catch (error) {
    // An installation without the folder simply has no packs, so that case stays silent; other
    // errors are logged, and yield an empty list as well.
    const isMissing = error instanceof Error && 'code' in error && error.code === 'ENOENT';
    if (!isMissing) logger.data.warn('Error scanning Custom Scenery:', error);
    return [];
  }
}

/** Packs can be links or Windows shortcuts to folders elsewhere. */
async function resolvePackAptDat(
  entry: Dirent,
  folder: string,
  logger: Pick<Logger, 'data'>,
): Promise<string | SkippedEntry | null> {
  const path = join(folder, entry.name);
  if (await isDirEntryDirectory(entry, folder)) return packAptDatPath(path);
  // Must come before the test for shortcuts, which goes by the name and would pass over a broken
  // link in silence.
  if (entry.isSymbolicLink() && !(await isThere(path))) {
    logger.data.info(
      `Skipping Custom Scenery entry "${entry.name}" (unreadable or broken symlink)`,
    );
    return { why: 'unreadable or broken link' };
  }
  if (!isShortcut(entry.name)) return null;

  const shortcut = await resolveShortcut(path);
  if (!shortcut.ok) {
    const why = `shortcut ${shortcut.reason}${'error' in shortcut ? `: ${shortcut.error}` : ''}`;
    logger.data.info(`Skipping shortcut "${entry.name}" (${why})`);
    return { why };
  }
  return (await isFolder(shortcut.targetPath)) ? packAptDatPath(shortcut.targetPath) : null;
}

async function packAptDatPath(pack: string): Promise<string | null> {
  const path = join(pack, 'Earth nav data', 'apt.dat');
  if (await isThere(path)) return path;
  // Packs are made on systems that take "Earth Nav Data" for the same folder, as the simulator does.
  const folder = await findEntry(pack, 'earth nav data');
  return folder && findEntry(folder, 'apt.dat');
}

/**
 * `name` must be in lower case, as only the entries are lowered. The path returned keeps the
 * spelling on disk, which a case-sensitive file system needs. An unreadable folder counts as
 * empty.
 */
async function findEntry(folder: string, name: string): Promise<string | null> {
  const entries = await readdir(folder).catch(() => []);
  const found = entries.find((entry) => entry.toLowerCase() === name);
  return found ? join(folder, found) : null;
}

function summarizeSkippedEntries(skipped: SkippedEntry[]): string {
  // Equal reasons are counted together: two broken links give "2 unreadable or broken link".
  const counts = new Map<string, number>();
  for (const { why } of skipped) counts.set(why, (counts.get(why) ?? 0) + 1);
  return [...counts].map(([why, count]) => `${count} ${why}`).join(', ');
}
