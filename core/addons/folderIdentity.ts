import { realpath, stat } from 'node:fs/promises';

/**
 * The same for two paths that lead to one folder, however they are written: through links, or in
 * other letters on a disk that doesn't tell small from capital. Null where nothing is there.
 */
export async function folderIdentity(path: string): Promise<string | null> {
  try {
    const end = await realpath(path);
    const { dev, ino } = await stat(end, { bigint: true });
    return `${dev} ${ino} ${end.toLowerCase()}`;
  } catch {
    return null;
  }
}
