/*
 * Treats a plain folder like an archive: one function lists its entries, the other copies the
 * accepted ones to a target folder. Both rest on the same recursive walk, which gathers entries
 * and, apart from them, the folders that couldn't be read. Listing fails only if the top folder
 * itself is unreadable, while copying also minds gaps further down. Entry paths are relative to
 * the source and use forward slashes.
 */
import { copyFile, mkdir, readdir, realpath, stat } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import { errorText } from '@common/text/errors';
import { isPathInside } from '@core/addons/addonFiles';
import { resultErr, resultOk } from '@core/addons/results';
import type { AddonSource } from './addonSource';
import {
  type ArchiveEntry,
  type Extraction,
  type ExtractRequest,
  newExtraction,
} from './archiveEntries';
import { createEntryFilter, isJunkPath } from './entryPaths';
import { isFatalWriteError } from './writeFiles';

/**
 * Lists files and folders, also those behind links. Only links to nowhere, or back to a folder around
 * them, count as such. What can't be read within the folder is left out.
 */
export async function listFolder({ readPath }: AddonSource): Promise<AddonResult<ArchiveEntry[]>> {
  const { entries, unread } = await walkFolder(readPath);
  const gap = unread.find(({ folder }) => folder === '');
  return gap ? unreadable(readPath, gap) : resultOk(entries);
}

interface UnreadFolder {
  /** With a slash at its end. */
  folder: string;
  reason: string;
}

const unreadable = (path: string, { reason }: UnreadFolder) =>
  resultErr({ code: 'SCAN_FAILED', path, reason });

async function walkFolder(readPath: string) {
  const entries: ArchiveEntry[] = [];
  const unread: UnreadFolder[] = [];

  /** `around` are the folders that this one lies in, and itself, without links. */
  async function walk(folder: string, around: readonly string[]): Promise<void> {
    const found = await readdir(join(readPath, folder), { withFileTypes: true }).catch(
      (error: unknown) => {
        // An unreadable folder is noted and then taken as empty, so the walk goes on with its
        // neighbours and the callers decide whether the gap matters.
        unread.push({ folder, reason: errorText(error) });
        return [];
      },
    );
    for (const entry of found) {
      if (isJunkPath(entry.name)) continue;
      const path = folder + entry.name;
      const fullPath = join(readPath, path);
      const end = await realpath(fullPath).catch(() => fullPath);
      const stats = await stat(fullPath).catch(() => null);
      // Without this, a link to a folder around it would be walked again and again: in /x/a, a
      // link to /x has an `end` that is already in `around`, so it is listed as a link and not
      // entered.
      if (entry.isSymbolicLink() && (!stats || leadsBack(end, around))) {
        entries.push({ ...describe(path, 0), isLink: true });
      } else if (stats?.isDirectory()) {
        entries.push({ ...describe(`${path}/`, 0), isDirectory: true });
        await walk(`${path}/`, [...around, end]);
      } else if (entry.isFile() || stats?.isFile()) {
        // A link to a file gets in through `stats`, which follows it. A file whose stat failed is
        // still listed, with size 0.
        entries.push(describe(path, stats?.size ?? 0));
      }
    }
  }

  // Resolved like each `end`, since `leadsBack` compares the two.
  await walk('', [await realpath(readPath).catch(() => readPath)]);
  return { entries, unread };
}

const leadsBack = (end: string, around: readonly string[]) =>
  around.some((folder) => folder === end || isPathInside(end, folder));

const describe = (path: string, size: number): ArchiveEntry => ({
  path,
  isDirectory: false,
  isLink: false,
  uncompressedSize: size,
  compressedSize: size,
  crc32: null,
  encrypted: false,
});

export async function copyFromFolder(
  source: AddonSource,
  request: ExtractRequest,
): Promise<AddonResult<Extraction>> {
  const { targetDir, onProgress, internalRoot, only } = request;
  const { entries, unread } = await walkFolder(source.readPath);
  // Half an add-on must not take the place of a whole one.
  const gap = unread.find(({ folder }) => !only && folder.startsWith(internalRoot ?? ''));
  // With `internalRoot` "Mod/", an unread "Mod/Sounds/" ends the copy before the first file is
  // written, while an unread "Other/" doesn't matter.
  if (gap) return unreadable(source.readPath, gap);
  const extraction = newExtraction();
  const { stats, extractedFiles } = extraction;
  const targetOf = createEntryFilter(request);
  for (const { path, isDirectory, isLink, uncompressedSize } of entries) {
    if (isDirectory) continue;
    const target = isLink ? null : targetOf(path);
    if (!target) {
      stats.skippedFiles += 1;
      continue;
    }
    // Counts files that are tried, so at the end it is the sum of verified and failed ones,
    // without those skipped.
    stats.totalFiles += 1;
    try {
      const copy = join(targetDir, target);
      await mkdir(dirname(copy), { recursive: true });
      await copyFile(join(source.readPath, path), copy);
      stats.verifiedFiles += 1;
      extractedFiles.push(target);
      onProgress?.(uncompressedSize, target);
    } catch (error) {
      if (isFatalWriteError(error)) throw error;
      stats.failedFiles += 1;
    }
  }
  return resultOk(extraction);
}
