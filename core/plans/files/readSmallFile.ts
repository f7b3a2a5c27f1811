import { readFile, stat } from 'node:fs/promises';

/** Also the limit of a plan that is downloaded. */
export const MAX_FILE_BYTES = 1_048_576;

/** The text of a plan or a profile; null when the file is too large to be one. */
export async function readSmallFile(path: string): Promise<string | null> {
  const { size } = await stat(path);
  return size > MAX_FILE_BYTES ? null : readFile(path, 'utf8');
}
