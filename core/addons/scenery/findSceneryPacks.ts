import { readdir } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { isDirEntryDirectory } from '@core/files/dirEntries';
import { exists, isFolder } from '@core/files/pathChecks';
import { isShortcut, resolveShortcut } from '@core/files/shortcut';
import type { Logger } from '@core/logging/logger';
import { GLOBAL_AIRPORTS, plainPath, type SceneryIniEntry } from './sceneryPacksIni';

export type AddonLog = Pick<Logger, 'addon'>;

/** A pack that is there, with its place in the list. */
export interface FoundPack extends SceneryIniEntry {
  originalIndex: number;
}

/**
 * The packs of X-Plane's list whose folders exist, below those that it has yet to hear of: X-Plane
 * puts these at the top too.
 */
export async function findSceneryPacks(
  entries: readonly SceneryIniEntry[],
  xplanePath: string,
  logger: AddonLog,
): Promise<FoundPack[]> {
  const folders = await Promise.all(entries.map((entry) => findPackFolder(entry, logger)));
  const listed = nameListedPacks(entries).flatMap((entry, index): SceneryIniEntry[] => {
    const fullPath = folders[index] ?? null;
    return fullPath === null ? [] : [{ ...entry, fullPath }];
  });

  const names = new Set([...entries, ...listed].map(({ folderName }) => folderName));
  const unlisted = await findUnlistedPacks(join(xplanePath, 'Custom Scenery'), names, logger);
  return [...unlisted, ...listed].map((pack, originalIndex) => ({ ...pack, originalIndex }));
}

/**
 * Packs are known by their folder's name, and those behind a shortcut by the shortcut's. Where two
 * would have the same name, the one that lies elsewhere goes by its path.
 */
function nameListedPacks(entries: readonly SceneryIniEntry[]): SceneryIniEntry[] {
  const isPlain = ({ folderName, sceneryPath }: SceneryIniEntry) =>
    sceneryPath === null && !isShortcut(folderName);
  const taken = new Set(entries.filter(isPlain).map(({ folderName }) => folderName));
  return entries.map((entry) => {
    if (isPlain(entry)) return entry;
    const sceneryPath = entry.sceneryPath ?? plainPath(entry.folderName);
    const name = shortcutName(entry.folderName);
    const folderName = taken.has(name) ? sceneryPath : name;
    taken.add(folderName);
    return { ...entry, folderName, sceneryPath };
  });
}

async function findUnlistedPacks(
  folder: string,
  names: Set<string>,
  logger: AddonLog,
): Promise<SceneryIniEntry[]> {
  const packs: SceneryIniEntry[] = [];
  // Without the folder there is nothing that the list could lack.
  const entries = await readdir(folder, { withFileTypes: true }).catch(() => []);
  for (const entry of entries) {
    const { name } = entry;
    if (name.startsWith('.') || name === '__MACOSX' || names.has(name)) continue;
    const path = join(folder, name);
    if (await isDirEntryDirectory(entry, folder)) {
      names.add(name);
      packs.push({ folderName: name, fullPath: path, enabled: true, sceneryPath: null });
    } else if (isShortcut(name) && !names.has(shortcutName(name))) {
      const fullPath = await findShortcutFolder(path, logger);
      if (!fullPath) continue;
      const folderName = shortcutName(name);
      names.add(folderName);
      packs.push({ folderName, fullPath, enabled: true, sceneryPath: plainPath(name) });
    }
  }
  return packs;
}

const shortcutName = (fileName: string) => fileName.replace(/\.lnk$/i, '');

/** Null when the pack isn't there. X-Plane's own airports always are, and have no folder here. */
export async function findPackFolder(
  { folderName, fullPath }: SceneryIniEntry,
  logger: AddonLog,
): Promise<string | null> {
  if (folderName === GLOBAL_AIRPORTS || (await isFolder(fullPath))) return fullPath;
  return isShortcut(fullPath) && (await exists(fullPath))
    ? findShortcutFolder(fullPath, logger)
    : null;
}

async function findShortcutFolder(path: string, { addon }: AddonLog): Promise<string | null> {
  const shortcut = await resolveShortcut(path);
  const name = path.slice(dirname(path).length + 1);
  if (!shortcut.ok) {
    addon.info(`scenery: unresolved shortcut ${name} (${shortcut.reason})`);
    return null;
  }
  const { targetPath } = shortcut;
  if (await isFolder(targetPath)) return targetPath;
  const problem = (await exists(targetPath)) ? 'is not a directory' : 'missing';
  addon.warn(`scenery: shortcut target ${problem}: ${name} → ${targetPath}`);
  return null;
}
