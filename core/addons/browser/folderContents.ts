import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { isDirEntryDirectory, isDirEntryFile } from '@core/files/dirEntries';

export interface FolderContents {
  files: string[];
  folders: string[];
}

/** The names in a folder; links count as what they point to. Fails for a folder that can't be read. */
export async function readFolder(path: string): Promise<FolderContents> {
  const contents: FolderContents = { files: [], folders: [] };
  for (const entry of await readdir(path, { withFileTypes: true })) {
    if (await isDirEntryDirectory(entry, path)) contents.folders.push(entry.name);
    else if (await isDirEntryFile(entry, path)) contents.files.push(entry.name);
  }
  return contents;
}

/** What a folder holds: nothing, where it isn't there or can't be read. */
export const readFolderIfPossible = (path: string): Promise<FolderContents> =>
  readFolder(path).catch(() => ({ files: [], folders: [] }));

/** The files of a folder and of those within down to a depth, relative to it. */
export async function filesWithin(
  folder: string,
  maxDepth: number,
  list = readFolderIfPossible,
): Promise<string[]> {
  const { files, folders } = await list(folder);
  if (maxDepth === 0) return files;
  const within = await Promise.all(
    folders.map(async (name) =>
      (await filesWithin(join(folder, name), maxDepth - 1, list)).map((file) => join(name, file)),
    ),
  );
  return [...files, ...within.flat()];
}

/** Only what lies in the folder itself, without links. */
export async function readOwnContents(path: string): Promise<FolderContents> {
  const entries = await readdir(path, { withFileTypes: true });
  const names = (kind: 'isFile' | 'isDirectory') =>
    entries.filter((entry) => entry[kind]()).map(({ name }) => name);
  return { files: names('isFile'), folders: names('isDirectory') };
}

export const byDisplayName = (a: { displayName: string }, b: { displayName: string }) =>
  a.displayName.toLowerCase().localeCompare(b.displayName.toLowerCase());
