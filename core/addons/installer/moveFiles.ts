import { constants } from 'node:fs';
import { chmod, cp, lstat, mkdir, readdir, rename } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { errorCodeOf } from '@common/text/errors';
import { whenReleased } from '@core/files/whenReleased';

const OWNER_MAY_READ_AND_WRITE = 0o600;
const OWNER_MAY_ENTER = 0o700;

/** Renames a file or folder, also into folders that don't exist yet. */
export async function moveWithinVolume(from: string, to: string): Promise<void> {
  await mkdir(dirname(to), { recursive: true });
  await renameWithBackoff(from, to);
}

/** Also what its owner has protected: some systems move no folder that may not be written into. */
export async function renameWithBackoff(from: string, to: string): Promise<void> {
  try {
    return await rename(from, to);
  } catch (error) {
    const code = errorCodeOf(error);
    if (code === 'ENOENT' || code === 'EXDEV') throw error;
  }
  await makeWritable(from);
  await whenReleased(() => rename(from, to));
}

/** Adds the owner's rights, and no one else's. What can't be changed is left to the next try. */
async function makeWritable(path: string): Promise<void> {
  const stats = await lstat(path).catch(() => null);
  if (!stats || stats.isSymbolicLink()) return;
  const rights = stats.isDirectory() ? OWNER_MAY_ENTER : OWNER_MAY_READ_AND_WRITE;
  if ((stats.mode & rights) !== rights) {
    await chmod(path, stats.mode | rights).catch(() => undefined);
  }
  if (!stats.isDirectory()) return;
  for (const name of await readdir(path).catch(() => [])) await makeWritable(join(path, name));
}

/** Copies a file or folder. Where the disk can, the copy takes no room until one of the two changes. */
export const copyTree = (from: string, to: string): Promise<void> =>
  cp(from, to, {
    recursive: true,
    verbatimSymlinks: true,
    preserveTimestamps: true,
    mode: constants.COPYFILE_FICLONE,
  });
