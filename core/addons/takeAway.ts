import { randomUUID } from 'node:crypto';
import { lstat, open, readdir, rename, rmdir } from 'node:fs/promises';
import { basename, dirname, join, relative } from 'node:path';
import { errorCodeOf } from '@common/text/errors';
import { removeFolder, renameAll } from './addonFiles';
import { isFatalWriteError } from './archives/writeFiles';
import { renameWithBackoff } from './installer/moveFiles';
import { errorPathOf } from './results';
import type { WorkFolder, WorkJournal } from './workJournal';

export type TakeAway = (path: string) => Promise<void>;

/**
 * Removes a file, a link, or a folder with all it holds. It goes as a whole or, where one of its files
 * can't go, stays as it is; the error then names that file. What can't be deleted once it is out of
 * X-Plane's sight goes at the next start.
 */
export function createTakeAway(
  journal: Pick<WorkJournal, 'begin' | 'createFolder'>,
  xplanePath: string,
): TakeAway {
  /** On the same volume and, if possible, in no folder that X-Plane looks through. */
  async function inPlaceFor<Moved>(path: string, move: (place: string) => Promise<Moved>) {
    try {
      return await move(join(xplanePath, `.corvane-removed-${randomUUID()}`));
    } catch (error) {
      if (errorCodeOf(error) !== 'EXDEV') throw error;
      return move(join(dirname(path), `.corvane-removed-${randomUUID()}`));
    }
  }

  const moveToBin = (path: string): Promise<WorkFolder> =>
    inPlaceFor(path, async (place) => {
      const bin = await journal.createFolder(place);
      try {
        await renameWithBackoff(path, join(bin.path, basename(path)));
        return bin;
      } catch (error) {
        await bin.remove();
        const heldFile = errorCodeOf(error) === 'EXDEV' ? null : await findHeldFile(path);
        throw heldFile ? refusalOf(heldFile, path, error) : error;
      }
    });

  async function takeWhole(path: string): Promise<void> {
    const bin = await moveToBin(path);
    const taken = join(bin.path, basename(path));
    const moves: [from: string, to: string][] = [];

    /** Whatever can't be put back stays in the bin, which then must not be removed. */
    async function putFolderBack(): Promise<void> {
      try {
        await rename(taken, path);
        await rmdir(bin.path);
      } catch (error) {
        bin.handOver();
        throw error;
      }
      await bin.remove();
    }

    try {
      // Only Windows refuses to rename a folder while a file in it can't go.
      const files = process.platform === 'win32' ? [] : await filesIn(taken);
      for (const file of files) moves.push([file, join(bin.path, `.corvane-${moves.length}`)]);
      await renameAll(moves);
    } catch (error) {
      await putFolderBack();
      const file = errorPathOf(error);
      throw file ? refusalOf(join(path, relative(taken, file)), path, error) : error;
    }
    await bin.remove();
  }

  /** A full disk has no room for a bin, and the pilot may want to make some. */
  async function takeWithoutRoom(path: string): Promise<void> {
    const taken = await inPlaceFor(path, async (place) => {
      await renameWithBackoff(path, place);
      return place;
    });
    try {
      await removeFolder(taken);
    } catch {
      // What has gone by then leaves room for a note of what can't go.
      journal.begin({ remove: taken });
    }
  }

  return async (path) => {
    try {
      await takeWhole(path);
    } catch (error) {
      if (!isFatalWriteError(error)) throw error;
      await takeWithoutRoom(path);
    }
  };
}

function refusalOf(file: string, folder: string, error: unknown): Error {
  const refusal = new Error(`${relative(dirname(folder), file)} can't be removed`);
  return Object.assign(refusal, { code: errorCodeOf(error), syscall: 'rename', path: file });
}

/** All but folders. Of a link only that. */
async function filesIn(path: string): Promise<string[]> {
  if (!(await lstat(path)).isDirectory()) return [];
  const found: string[] = [];
  for (const entry of await readdir(path, { withFileTypes: true })) {
    const inner = join(path, entry.name);
    if (entry.isDirectory()) found.push(...(await filesIn(inner)));
    else found.push(inner);
  }
  return found;
}

/** Windows names the folder instead. Nothing is written. */
async function findHeldFile(path: string): Promise<string | null> {
  for (const file of await filesIn(path).catch(() => [])) {
    try {
      await using _file = await open(file, 'r+');
    } catch (error) {
      if (errorCodeOf(error) === 'EBUSY') return file;
    }
  }
  return null;
}
