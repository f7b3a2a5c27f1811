import { readdir, readFile, stat } from 'node:fs/promises';
import { join } from 'node:path';
import { mapWithConcurrency } from '@common/async/mapWithConcurrency';
import { onceForFile } from './onceForFile';

/** Where X-Plane looks for libraries, within its own folder. */
const PACK_FOLDER = 'Custom Scenery';
const OWN_FOLDERS = [join('Resources', 'default scenery'), 'Global Scenery'];
const MAX_LIBRARY_BYTES = 16 * 1024 * 1024;
const FOLDERS_AT_ONCE = 8;
/** The path comes first, or after the condition under which it holds. */
const EXPORT_LINE =
  /^[^\S\r\n]*export(?:(?:_ratio|\S*_season)[^\S\r\n]+\S+|(?!_ratio\s|\S*_season\s)\S*)[^\S\r\n]+(?!lib\/)(\S+)/gm;

/**
 * The paths under which a `library.txt` offers its objects to other sceneries, in lower case. Those of
 * X-Plane's own library are left out: they are many, and never missing.
 */
export const parseLibraryExports = (text: string): string[] =>
  Array.from(text.toLowerCase().matchAll(EXPORT_LINE), ([, path = '']) => path);

/** None for a file that can't be read. */
const readLibraryExports = (path: string): Promise<string[]> => readExports(path).catch(() => []);

const readExports = onceForFile(async (path) => {
  const { size } = await stat(path);
  return size > MAX_LIBRARY_BYTES ? [] : parseLibraryExports(await readFile(path, 'utf8'));
});

/** What the installed libraries offer, in lower case. What packs offer may be known already. */
export async function buildLibraryIndex(
  xplanePath: string,
  packExports?: readonly string[],
): Promise<ReadonlySet<string>> {
  const searched = packExports ? OWN_FOLDERS : [PACK_FOLDER, ...OWN_FOLDERS];
  const folders = await Promise.all(
    searched.map(async (name) => {
      const folder = join(xplanePath, name);
      return (await listNames(folder)).map((entry) => join(folder, entry));
    }),
  );
  const exports = await mapWithConcurrency(folders.flat(), FOLDERS_AT_ONCE, readExportsOf);
  return new Set([...exports.flat(), ...(packExports ?? [])]);
}

/** What a folder offers as a library. */
export async function readExportsOf(folder: string): Promise<string[]> {
  const name = (await listNames(folder)).find((entry) => entry.toLowerCase() === 'library.txt');
  return name ? readLibraryExports(join(folder, name)) : [];
}

/** What is no folder, or can't be read, holds nothing. */
const listNames = (folder: string): Promise<string[]> => readdir(folder).catch(() => []);
