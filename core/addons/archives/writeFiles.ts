import { type FileHandle, mkdir, open, rm } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { errorCodeOf } from '@core/addons/results';

/** Creates a file and the folders above it. One that does not become whole is taken away again. */
export async function createNewFile(
  folder: string,
  relativePath: string,
  write: (file: FileHandle) => Promise<void>,
): Promise<void> {
  const path = join(folder, relativePath);
  await mkdir(dirname(path), { recursive: true });
  const file = await open(path, 'w');
  try {
    await write(file);
    await file.close();
  } catch (error) {
    await file.close().catch(() => undefined);
    await rm(path, { force: true });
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
