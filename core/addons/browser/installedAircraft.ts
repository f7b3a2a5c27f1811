/*
 * Searches the folder tree for aircraft and describes each one from the names of its files and
 * folders. The search goes down level by level and reads the folders of a level side by side;
 * sorting happens once, at the end. Unreadable folders count as empty, so one of them doesn't stop
 * the scan.
 */
import { basename, join, relative } from 'node:path';
import type { InstalledAircraft } from '@common/addons/installedAddons';
import { findAddonVersion } from './addonVersion';
import { byDisplayName, type FolderContents, readFolderIfPossible } from './folderContents';

/** Levels of folders below "Aircraft" whose contents are looked through for aircraft. */
const MAX_DEPTH = 3;
const LARGE_ICON = /(^|_)icon11\.png$/i;
const SMALL_ICON = /(^|_)icon10\.png$/i;

/** Every folder with an aircraft file, by its name. Whether they are locked is told elsewhere. */
export async function scanAircraft(root: string): Promise<Omit<InstalledAircraft, 'locked'>[]> {
  return (await findAircraft(root, root, 0)).sort(byDisplayName);
}

async function findAircraft(root: string, folder: string, depth: number) {
  const { folders } = await readFolderIfPossible(folder);
  const found = await Promise.all(
    folders
      .filter((name) => !name.startsWith('.'))
      .map(async (name): Promise<Omit<InstalledAircraft, 'locked'>[]> => {
        const path = join(folder, name);
        const aircraft = await readAircraft(root, path, await readFolderIfPossible(path));
        // The search ends at an aircraft, so others nested inside it are not listed.
        if (aircraft) return [aircraft];
        // The root has depth 0, so an aircraft in A/B/C/D is still found, but not one in
        // A/B/C/D/E.
        return depth < MAX_DEPTH ? findAircraft(root, path, depth + 1) : [];
      }),
  );
  return found.flat();
}

/** Null for a folder that holds no aircraft itself. */
async function readAircraft(root: string, path: string, { files, folders }: FolderContents) {
  const enabledFile = files.find((name) => /\.acf$/i.test(name));
  // An .xfma file counts only where there is no .acf, and marks the aircraft as disabled.
  const acfFile = enabledFile ?? files.find((name) => /\.xfma$/i.test(name));
  if (!acfFile) return null;

  // Of several large icons the last listed is taken; a small one serves only when there is no
  // large one.
  const icon =
    files.findLast((name) => LARGE_ICON.test(name)) ?? files.find((name) => SMALL_ICON.test(name));
  const liveries = folders.find((name) => name.toLowerCase() === 'liveries');
  return {
    folderName: relative(root, path),
    displayName: basename(path),
    acfFile,
    enabled: enabledFile !== undefined,
    hasLiveries: liveries !== undefined,
    liveryCount: liveries ? (await readFolderIfPossible(join(path, liveries))).folders.length : 0,
    iconPath: icon ? join(path, icon) : null,
    ...(await findAddonVersion(path)),
    latestVersion: null,
    hasUpdate: false,
  };
}
