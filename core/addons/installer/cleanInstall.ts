/*
 * Carries a pilot's own files across a clean install, in two steps that share a backup folder.
 * First saveOldAddon copies liveries, matching config files and navdata out of the installed
 * add-on; later keepSaved copies the liveries and config files from that backup into the staged
 * new one. The backup must therefore be complete before the old add-on goes. Both steps follow the
 * task's backup options and find files with the same helpers.
 */
import type { Dirent } from 'node:fs';
import { mkdir, readdir, stat } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import type { InstallTask } from '@common/addons/installTask';
import { namePattern } from '@core/addons/detection/namePattern';
import { exists, isFolder } from '@core/files/pathChecks';
import { copyTree } from './moveFiles';

const LIVERIES = 'liveries';
/**
 * Takes either separator, as the paths tested are joined in the platform's style. It fits
 * "Liveries/Blue/a.cfg" but not "liveries_old/a.cfg".
 */
const IN_LIVERIES = /^liveries[\\/]/i;

/** X-Plane doesn't mind how the name is written. */
async function findLiveries(addon: string): Promise<string[]> {
  // Answers the names as they are written on disk. There can be several where the file system
  // tells "Liveries" from "liveries".
  const found = (await listIfFolder(addon))
    .map(({ name }) => name)
    .filter((name) => name.toLowerCase() === LIVERIES);
  const areFolders = await Promise.all(found.map((name) => isFolder(join(addon, name))));
  return found.filter((_name, index) => areFolders[index]);
}

/**
 * Copies what the pilot wants to keep of an add-on that is about to be replaced whole. Answers
 * whether there was any.
 */
export async function saveOldAddon(
  { targetPath, backupOptions }: InstallTask,
  staged: string,
  backup: string,
): Promise<boolean> {
  // A set, because a config file inside a livery can be saved twice and is still one path.
  const saved = new Set<string>();
  async function save(path: string): Promise<void> {
    await mkdir(dirname(join(backup, path)), { recursive: true });
    await copyTree(join(targetPath, path), join(backup, path));
    saved.add(path);
  }

  for (const name of backupOptions.liveries ? await findLiveries(targetPath) : []) {
    await save(name);
    // An incomplete copy throws here, so the caller never gets an answer that would let it go on.
    await verifyCopy(join(targetPath, name), join(backup, name));
  }
  if (backupOptions.configFiles) {
    for (const path of await findMatchingFiles(targetPath, backupOptions.configPatterns)) {
      await save(path);
    }
  }
  if (backupOptions.navdata) {
    // Saves only the top-level names that the new add-on brings too. With a and b staged, and b
    // and c installed, only b is saved. keepSaved has no step for these: they stay in the backup.
    for (const name of await readdir(staged)) {
      if (await exists(join(targetPath, name))) await save(name);
    }
  }
  return saved.size > 0;
}

/** Gives the new add-on what was saved of the old one. What it brings itself always wins. */
export async function keepSaved(
  { backupOptions }: InstallTask,
  backup: string,
  staged: string,
): Promise<void> {
  async function keep(path: string, place = path): Promise<void> {
    // The check is for each path kept, so one clash doesn't stop the others.
    if (await exists(join(staged, place))) return;
    await mkdir(dirname(join(staged, place)), { recursive: true });
    await copyTree(join(backup, path), join(staged, place));
  }

  if (backupOptions.liveries) {
    // Old liveries go into the folder as the new add-on spells it: "liveries/Blue" lands in
    // "Liveries/Blue", not in a second folder beside it.
    const [place = LIVERIES] = await findLiveries(staged);
    for (const folder of await findLiveries(backup)) {
      // Goes livery by livery: one that the new add-on also has is left as it came, and the rest
      // are added.
      for (const name of await readdir(join(backup, folder))) {
        await keep(join(folder, name), join(place, name));
      }
    }
  }
  if (!backupOptions.configFiles) return;
  for (const path of await findMatchingFiles(backup, backupOptions.configPatterns)) {
    // Without this test, a matching config file of an old livery could end up in a new livery of
    // the same name.
    if (!IN_LIVERIES.test(path)) await keep(path);
  }
}

/** Files at any depth whose name fits one of the patterns, relative to the folder. */
export async function findMatchingFiles(
  folder: string,
  patterns: readonly string[],
): Promise<string[]> {
  const matchers = patterns.map((pattern) => namePattern(pattern, { questionMark: 'one' }));
  const files = await listFiles(folder);
  return files.flatMap(({ path, name }) =>
    matchers.some((matcher) => matcher.test(name)) ? path : [],
  );
}

/**
 * Compares the number of files and their total size: 11 of 12 files copied is a failure, even if
 * the missing one is empty.
 */
async function verifyCopy(original: string, copy: string): Promise<void> {
  const [source, saved] = [await measure(original), await measure(copy)];
  if (source.files === saved.files && source.bytes === saved.bytes) return;
  const problem =
    `${LIVERIES} backup is incomplete: ${saved.files} of ${source.files} files, ` +
    `${saved.bytes} of ${source.bytes} bytes`;
  throw Object.assign(new Error(problem), { code: 'INSTALL_FAILED' });
}

async function measure(folder: string): Promise<{ files: number; bytes: number }> {
  const files = await listFiles(folder);
  let bytes = 0;
  for (const { path } of files) bytes += (await stat(join(folder, path))).size;
  return { files: files.length, bytes };
}

/** Fails for a folder that can't be read: what it holds would go with the old add-on. */
const listIfFolder = async (path: string): Promise<Dirent[]> =>
  (await isFolder(path)) ? readdir(path, { withFileTypes: true }) : [];

/**
 * Paths stay relative to the first folder, so the same path can be joined to the add-on, the
 * backup or the staged copy. Symbolic links count as neither folder nor file here: they are not
 * listed and not followed, so a loop of links can't trap the recursion. A missing folder gives an
 * empty list.
 */
async function listFiles(folder: string, below = ''): Promise<{ path: string; name: string }[]> {
  const entries = await listIfFolder(join(folder, below));
  const found = [];
  for (const entry of entries) {
    const path = join(below, entry.name);
    if (entry.isDirectory()) found.push(...(await listFiles(folder, path)));
    else if (entry.isFile()) found.push({ path, name: entry.name });
  }
  return found;
}
