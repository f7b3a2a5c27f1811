import type { Dirent } from 'node:fs';
import { copyFile, mkdir, readdir, stat } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import { resultErr, resultOk } from '@core/addons/results';
import type { AddonSource } from './addonSource';
import {
  type ArchiveEntry,
  type Extraction,
  type ExtractRequest,
  newExtraction,
} from './archiveEntries';
import { createEntryFilter, isJunkPath } from './entryPaths';
import { INSTALL_LIMITS } from './installLimits';
import { isFatalWriteError } from './writeFiles';

/** Lists files and folders. Links are left out, and so is what can't be read within the folder. */
export async function listFolder({ readPath }: AddonSource): Promise<AddonResult<ArchiveEntry[]>> {
  const { entries, unread } = await walkFolder(readPath);
  return unread.includes('') ? unreadable(readPath, '') : resultOk(entries);
}

const unreadable = (path: string, folder: string) =>
  resultErr({ code: 'EXTRACTION_FAILED', path, reason: `Can't read ${join(path, folder)}` });

async function walkFolder(readPath: string) {
  const entries: ArchiveEntry[] = [];
  /** Folders whose content is not known, with a slash at their end. */
  const unread: string[] = [];

  async function walk(folder: string, depth: number): Promise<void> {
    const found: Dirent[] | null =
      depth > INSTALL_LIMITS.maxFolderDepth
        ? null
        : await readdir(join(readPath, folder), { withFileTypes: true }).catch(() => null);
    if (!found) unread.push(folder);
    for (const entry of found ?? []) {
      if (isJunkPath(entry.name)) continue;
      const path = folder + entry.name;
      if (entry.isDirectory()) {
        entries.push(describe(`${path}/`, true, 0));
        await walk(`${path}/`, depth + 1);
      } else if (entry.isFile()) {
        const stats = await stat(join(readPath, path)).catch(() => null);
        entries.push(describe(path, false, stats?.size ?? 0));
      }
    }
  }

  await walk('', 0);
  return { entries, unread };
}

const describe = (path: string, isDirectory: boolean, size: number): ArchiveEntry => ({
  path,
  isDirectory,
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
  const gap = only ? undefined : unread.find((folder) => folder.startsWith(internalRoot ?? ''));
  if (gap !== undefined) return unreadable(source.readPath, gap);
  const extraction = newExtraction();
  const { stats, extractedFiles } = extraction;
  const targetOf = createEntryFilter(request);
  for (const { path, isDirectory, uncompressedSize } of entries) {
    if (isDirectory) continue;
    const target = targetOf(path);
    if (!target) {
      stats.skippedFiles += 1;
      continue;
    }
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
