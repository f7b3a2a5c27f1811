/*
 * Finds the real folder behind an entry of the scenery list, whether it is the folder itself or a
 * shortcut to one. A shortcut that leads nowhere is logged and gives null, like a pack that is
 * absent.
 */
import { basename } from 'node:path';
import { exists, isFolder } from '@core/files/pathChecks';
import { isShortcut, resolveShortcut } from '@core/files/shortcut';
import type { Logger } from '@core/logging/logger';
import { GLOBAL_AIRPORTS, type SceneryIniEntry } from './sceneryPacksIni';

export type AddonLog = Pick<Logger, 'addon'>;

/** Null when the pack isn't there. X-Plane's own airports always are, and have no folder here. */
export async function findPackFolder(
  { folderName, fullPath }: SceneryIniEntry,
  logger: AddonLog,
): Promise<string | null> {
  if (folderName === GLOBAL_AIRPORTS || (await isFolder(fullPath))) return fullPath;
  // Checked first, so a shortcut that is itself gone gives null without a log line.
  return isShortcut(fullPath) && (await exists(fullPath))
    ? findShortcutFolder(fullPath, logger)
    : null;
}

export async function findShortcutFolder(
  path: string,
  { addon }: AddonLog,
): Promise<string | null> {
  const shortcut = await resolveShortcut(path);
  const name = basename(path);
  if (!shortcut.ok) {
    addon.info(`scenery: unresolved shortcut ${name} (${shortcut.reason})`);
    return null;
  }
  const { targetPath } = shortcut;
  if (await isFolder(targetPath)) return targetPath;
  // Reached only when the target is no folder: if something exists there, it is a file or the
  // like.
  const problem = (await exists(targetPath)) ? 'is not a directory' : 'missing';
  addon.warn(`scenery: shortcut target ${problem}: ${name} → ${targetPath}`);
  return null;
}
