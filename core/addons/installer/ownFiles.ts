import type { Dirent } from 'node:fs';
import { readdir, readFile, stat } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { VERSION_FILES } from '@core/addons/detection/addonVersions';
import { FLY_WITH_LUA } from '@core/addons/detection/installTargets';
import { namePattern } from '@core/addons/detection/namePattern';

/** What of an installed add-on is the pilot's own, and not its maker's. */

const LIVERIES = /^liveries$/i;
const IN_LIVERIES = /^liveries[\\/]/i;
/** Also those that are switched off. */
const SCRIPTS = /^(scripts\b.*|modules)$/i;

/** Folders right in the add-on's, and links to such. X-Plane doesn't mind how the names are written. */
export async function findOwnFolders(old: string, target: string): Promise<string[]> {
  const isForScripts = isSameName(basename(target), basename(FLY_WITH_LUA));
  return (await list(old))
    .filter((entry) => !entry.isFile())
    .map(({ name }) => name)
    .filter((name) => LIVERIES.test(name) || (isForScripts && SCRIPTS.test(name)));
}

/** Files at any depth whose name fits one of the patterns, relative to the folder. */
export async function findSettings(folder: string, patterns: readonly string[]): Promise<string[]> {
  const matchers = patterns.map((pattern) => namePattern(pattern, { questionMark: 'one' }));
  const isSetting = (path: string) => {
    const name = basename(path).toLowerCase();
    return (
      matchers.some((matcher) => matcher.test(name)) &&
      !IN_LIVERIES.test(path) &&
      // It tells of the version that it came with.
      !VERSION_FILES.includes(name)
    );
  };
  return (await listFiles(folder)).filter(isSetting);
}

/** Whether anything but empty folders is there. */
export async function holdsFiles(folder: string): Promise<boolean> {
  for (const entry of await list(folder)) {
    if (!entry.isDirectory() || (await holdsFiles(join(folder, entry.name)))) return true;
  }
  return false;
}

/** False also where there is no other. */
export async function hasSameContent(file: string, other: string): Promise<boolean> {
  const [size, otherSize] = await Promise.all([file, other].map(sizeOf));
  if (size === null || size !== otherSize) return false;
  return (await readFile(file)).equals(await readFile(other));
}

const sizeOf = (path: string) =>
  stat(path).then(
    ({ size }) => size,
    () => null,
  );

export const isSameName = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

async function listFiles(folder: string, below = ''): Promise<string[]> {
  const found = [];
  for (const entry of await list(join(folder, below))) {
    const path = join(below, entry.name);
    if (entry.isDirectory()) found.push(...(await listFiles(folder, path)));
    else if (entry.isFile()) found.push(path);
  }
  return found;
}

/** Fails for a folder that can't be read: what it holds would go with the old add-on. */
const list = (path: string): Promise<Dirent[]> => readdir(path, { withFileTypes: true });
