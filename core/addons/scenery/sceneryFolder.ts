import { readdir, realpath } from 'node:fs/promises';
import { basename, dirname, join } from 'node:path';
import { folderIdentity } from '@core/addons/folderIdentity';
import { isDirEntryDirectory } from '@core/files/dirEntries';
import { isShortcut } from '@core/files/shortcut';
import { type AddonLog, findShortcutFolder } from './packFolders';

interface FolderPack {
  /** Of the folder, link or shortcut. */
  name: string;
  fullPath: string;
  isShortcut: boolean;
}

/**
 * What lies in Custom Scenery, read once: pilots have thousands of packs there, and to ask the disk
 * for each takes far longer.
 */
export async function readSceneryFolder(path: string) {
  // Without the folder there is nothing that the list could lack.
  const entries = await readdir(path, { withFileTypes: true }).catch(() => null);
  const end = await realpath(path).catch(() => path);
  const names = new Set(entries?.map(({ name }) => name));
  const folders = new Set(entries?.flatMap((entry) => (entry.isDirectory() ? entry.name : [])));
  const isInFolder = (place: string) => dirname(place) === path;
  const hasFolder = (place: string) => isInFolder(place) && folders.has(basename(place));

  return {
    /** A folder of its own, and no link to one. */
    hasFolder,

    isMissing: (place: string) =>
      entries !== null && isInFolder(place) && !names.has(basename(place)),

    /** One name for a folder, by whichever path it is reached. Null where there is none. */
    async identify(place: string): Promise<string | null> {
      if (hasFolder(place)) return join(end, basename(place));
      const placeEnd = await realpath(place).catch(() => null);
      if (placeEnd === null || dirname(placeEnd) !== end) return folderIdentity(place);
      const name = basename(placeEnd);
      if (names.has(name)) return placeEnd;
      // It is there in other letters, on a disk that doesn't tell small from capital.
      const own = [...names].find((other) => other.toLowerCase() === name.toLowerCase());
      return join(end, own ?? name);
    },

    async findPacks(logger: AddonLog): Promise<FolderPack[]> {
      const found: FolderPack[] = [];
      for (const entry of entries ?? []) {
        const { name } = entry;
        if (name.startsWith('.') || name === '__MACOSX') continue;
        const fullPath = join(path, name);
        if (await isDirEntryDirectory(entry, path)) {
          found.push({ name, fullPath, isShortcut: false });
        } else if (isShortcut(name)) {
          const target = await findShortcutFolder(fullPath, logger);
          if (target) found.push({ name, fullPath: target, isShortcut: true });
        }
      }
      return found;
    },
  };
}
