import { rename, rm } from 'node:fs/promises';
import { resolve, sep } from 'node:path';
import { whenReleased } from '@core/files/whenReleased';

/** For folders of add-ons, in which virus scanners and indexers like to hold files for a moment. */
const DELETE_RETRY_OPTIONS = {
  recursive: true,
  force: true,
  maxRetries: 4,
  retryDelay: 150,
} as const;

/** Removes a folder with all it holds, or a link to one. What isn't there is no error. */
export const removeFolder = (path: string): Promise<void> => rm(path, DELETE_RETRY_OPTIONS);

/** The folder itself does not lie inside it. */
export function isPathInside(parent: string, child: string): boolean {
  const folder = resolve(parent);
  return resolve(child).startsWith(folder.endsWith(sep) ? folder : folder + sep);
}

/** Renames all of them, or none: what was renamed before one failed gets its old name back. */
export async function renameAll(pairs: readonly (readonly [from: string, to: string])[]) {
  const done: (readonly [from: string, to: string])[] = [];
  try {
    for (const pair of pairs) {
      await whenReleased(() => rename(...pair));
      done.unshift(pair);
    }
  } catch (error) {
    // What can't be named back stays; the first failure is what the pilot has to hear of.
    for (const [from, to] of done) {
      await whenReleased(() => rename(to, from)).catch(() => undefined);
    }
    throw error;
  }
}
