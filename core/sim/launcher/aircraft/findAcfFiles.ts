import { readdir, realpath } from 'node:fs/promises';
import { join } from 'node:path';
import { isDirEntryDirectory, isDirEntryFile } from '@core/files/dirEntries';

/** Every aircraft file at any depth, but for those that only X-Plane's own traffic flies. */
export async function findAcfFiles(folder: string, outerFolders: string[] = []): Promise<string[]> {
  try {
    const here = await realpath(folder);
    // A link can lead back to a folder that it lies in.
    if (outerFolders.includes(here)) return [];
    const entries = await readdir(folder, { withFileTypes: true });
    const found = await Promise.all(
      entries.map(async (entry) => {
        const { name } = entry;
        const path = join(folder, name);
        if (name.endsWith('.acf') && !name.endsWith('_AI.acf')) {
          if (await isDirEntryFile(entry, folder)) return [path];
        }
        const isHidden = name.startsWith('.') || name === 'liveries';
        if (isHidden || !(await isDirEntryDirectory(entry, folder))) return [];
        return findAcfFiles(path, [...outerFolders, here]);
      }),
    );
    return found.flat();
  } catch {
    // What can't be listed has no aircraft for us.
    return [];
  }
}
