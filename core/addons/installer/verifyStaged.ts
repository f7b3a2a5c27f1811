import type { Stats } from 'node:fs';
import { lstat } from 'node:fs/promises';
import { join } from 'node:path';
import type { SceneryVariant } from '@common/addons/detectedAddon';
import type { ExtractStats, InstallTask } from '@common/addons/installTask';
import { mapWithConcurrency } from '@common/async/mapWithConcurrency';
import type { ArchiveEntry } from '@core/addons/archives/archiveEntries';
import { createEntryFilter } from '@core/addons/archives/entryPaths';
import { INSTALL_LIMITS } from '@core/addons/archives/installLimits';

/** Most of the time each waits for the disk. */
const FILES_AT_ONCE = 12;

/** A file that an installed add-on must have. */
export interface ExpectedFile {
  /** Relative to the add-on's folder. */
  path: string;
  /** In the source. */
  entryPath: string;
  size: number;
  isOfVariant: boolean;
}

/** What the source holds of the add-on, with the files of a variant in place of those it replaces. */
export function listExpectedFiles(
  { archiveInternalRoot, wrapIn, variants }: InstallTask,
  entries: readonly ArchiveEntry[],
  chosenVariant: SceneryVariant | null,
): ExpectedFile[] {
  const targetOf = createEntryFilter({ internalRoot: archiveInternalRoot });
  const files = new Map<string, ExpectedFile>();
  for (const { path, isDirectory, isLink, uncompressedSize: size } of entries) {
    const isOfVariant = variants.some(({ root }) => path.startsWith(root));
    const target = isDirectory || isLink || isOfVariant ? null : targetOf(path);
    if (!target) continue;
    const installedPath = wrapIn ? `${wrapIn}/${target}` : target;
    files.set(installedPath, { path: installedPath, entryPath: path, size, isOfVariant: false });
  }
  for (const { source, destination, size } of chosenVariant?.files ?? []) {
    files.set(destination, { path: destination, entryPath: source, size, isOfVariant: true });
  }
  return [...files.values()];
}

/** Those that are not there, or of another size. */
export async function findMisplaced(
  folder: string,
  expected: readonly ExpectedFile[],
  /** Where the pilot's own links lead, `stat` follows them. */
  look: (path: string) => Promise<Stats> = lstat,
): Promise<ExpectedFile[]> {
  const areInPlace = await mapWithConcurrency(expected, FILES_AT_ONCE, async ({ path, size }) => {
    const stats = await look(join(folder, path)).catch(() => null);
    return stats?.isFile() && stats.size === size;
  });
  return expected.filter((_file, index) => !areInPlace[index]);
}

export const statsOf = (expected: number, misplaced: number): ExtractStats => ({
  totalFiles: expected,
  verifiedFiles: expected - misplaced,
  failedFiles: misplaced,
  skippedFiles: 0,
});

/** The first few by name, then how many more there are. */
export function nameMisplaced(misplaced: readonly ExpectedFile[]): string[] {
  const named = misplaced.slice(0, INSTALL_LIMITS.namedMissingFiles).map(({ path }) => path);
  const others = misplaced.length - named.length;
  return others > 0 ? [...named, `+${others}`] : named;
}
