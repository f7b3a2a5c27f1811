import { type FileHandle, mkdir, open, rm } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { errorCodeOf } from '@common/text/errors';
import { whenReleased } from '@core/files/whenReleased';

/** Most of the time each waits for the disk or a thread. */
export const FILES_AT_ONCE = 12;

/** Creates the folders that files go into, each once. What can't be created fails with its files. */
export async function createFolders(folder: string, paths: readonly string[]): Promise<void> {
  for (const below of new Set(paths.map((path) => dirname(path)))) {
    await mkdir(join(folder, below), { recursive: true }).catch((error: unknown) => {
      if (isFatalWriteError(error)) throw error;
    });
  }
}

/** Creates a file. One that does not become whole is taken away again. */
export async function createNewFile(
  path: string,
  write: (file: FileHandle) => Promise<void>,
  mode = 0o666,
): Promise<void> {
  const file = await open(path, 'w', mode);
  try {
    await write(file);
    await file.close();
  } catch (error) {
    await file.close().catch(() => undefined);
    await whenReleased(() => rm(path, { force: true }));
    throw error;
  }
}

/** A full disk can take a part first and refuse only the rest. */
export async function writeAll(file: FileHandle, content: Buffer): Promise<void> {
  for (let done = 0; done < content.length; ) {
    done += (await file.write(content, done)).bytesWritten;
  }
}

/** After these no other file can be written either, and the pilot has to hear of the disk itself. */
const FATAL_CODES = new Set(['ENOSPC', 'EDQUOT', 'EROFS', 'EIO']);

export const isFatalWriteError = (error: unknown) => FATAL_CODES.has(errorCodeOf(error) ?? '');

/** For helpers that tell of a full disk in words of their own. */
export const diskFullError = () =>
  Object.assign(new Error('ENOSPC: no space left on device'), { code: 'ENOSPC' });
