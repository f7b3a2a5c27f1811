/*
 * Tells files from folders in a directory listing, with an asynchronous and a synchronous form of
 * each question. Plain entries are answered from the listing itself; only links cost a look at the
 * disk. A target that can't be read becomes null and so counts as neither.
 */
import { type Dirent, type Stats, statSync } from 'node:fs';
import { stat } from 'node:fs/promises';
import { join } from 'node:path';

/** Entries of a listed folder, where a symbolic link counts as what it points to. */

export async function isDirEntryDirectory(entry: Dirent, folder: string): Promise<boolean> {
  // An entry describes the link and not its target, so without the step below a linked folder
  // would be no folder.
  if (!entry.isSymbolicLink()) return entry.isDirectory();
  return (await linkTarget(entry, folder))?.isDirectory() ?? false;
}

export async function isDirEntryFile(entry: Dirent, folder: string): Promise<boolean> {
  if (!entry.isSymbolicLink()) return entry.isFile();
  return (await linkTarget(entry, folder))?.isFile() ?? false;
}

export function isDirEntryDirectorySync(entry: Dirent, folder: string): boolean {
  if (!entry.isSymbolicLink()) return entry.isDirectory();
  return statOrNull(join(folder, entry.name))?.isDirectory() ?? false;
}

export function isDirEntryFileSync(entry: Dirent, folder: string): boolean {
  if (!entry.isSymbolicLink()) return entry.isFile();
  return statOrNull(join(folder, entry.name))?.isFile() ?? false;
}

/** When the file was last changed, in whole milliseconds since 1970. */
export function fileMtimeMs(path: string): number | null {
  const stats = statOrNull(path);
  // Null passes through; 1500.9 becomes 1500.
  return stats && Math.floor(stats.mtimeMs);
}

function linkTarget(entry: Dirent, folder: string): Promise<Stats | null> {
  return stat(join(folder, entry.name)).catch(() => null);
}

function statOrNull(path: string): Stats | null {
  try {
    return statSync(path);
  } catch {
    return null;
  }
}
