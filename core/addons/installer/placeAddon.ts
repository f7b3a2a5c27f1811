import { lstat, readdir } from 'node:fs/promises';
import { dirname, join, relative } from 'node:path';
import { isPathInside, removeFolder } from '@core/addons/addonFiles';
import { errorCodeOf } from '@core/addons/results';
import type { Placement } from '@core/addons/workJournal';
import { exists, isFolder } from '@core/files/pathChecks';
import { copyTree, moveWithinVolume, renameWithBackoff } from './moveFiles';

/** A copy from another volume that is not whole yet. Add-ons are put in place one after the other. */
const COPY_NAME = '.corvane-move';

export const stagedAddon = ({ staging }: Pick<Placement, 'staging'>) => join(staging, 'new');

/**
 * Puts a staged add-on in its place. Whatever is in the way is set aside, nothing is deleted, and
 * every file moves whole: so all of it can be taken back, and a run that was ended in the middle be
 * taken up again. What is staged still, or was taken back, is what then remains to be done.
 */
export function createPlacement(placement: Placement, onOtherVolume: () => void = () => undefined) {
  const { staging, target, aside, replaces } = placement;
  const old = join(aside, 'old');
  const takenBack = join(aside, 'new');
  const undoSteps: (() => Promise<void>)[] = [];
  let isToldOfVolume = false;

  async function place(from: string, to: string, depth: number): Promise<void> {
    const path = relative(target, to);
    if (await exists(to)) {
      const isReplaced = replaces === 'all' || (replaces === 'entries' && depth > 0);
      const isMerged = !isReplaced && (await lstat(from)).isDirectory() && (await isFolder(to));
      if (isMerged) {
        for (const name of await readdir(from)) {
          await place(join(from, name), join(to, name), depth + 1);
        }
        return;
      }
      await move(to, join(old, path));
      undoSteps.push(() => move(join(old, path), to));
    }
    await move(from, to);
    undoSteps.push(() => move(to, join(takenBack, path)));
  }

  /** Also to another volume: what is staged can lie on one, and what an add-on has behind a link. */
  async function move(from: string, to: string): Promise<void> {
    try {
      await moveWithinVolume(from, to);
    } catch (error) {
      if (errorCodeOf(error) !== 'EXDEV') throw error;
      if (!isToldOfVolume) onOtherVolume();
      isToldOfVolume = true;
      const copy = join(dirname(to), COPY_NAME);
      try {
        // An earlier run may have got no further than this.
        await removeFolder(copy);
        await copyTree(from, copy);
        await renameWithBackoff(copy, to);
      } catch (copyError) {
        await removeFolder(copy);
        throw copyError;
      }
      if (!isPathInside(staging, from)) return removeFolder(from);
      // Half removed, it would look like a part that is still to be moved.
      const gone = join(staging, 'gone');
      await removeFolder(gone);
      await moveWithinVolume(from, gone);
      await removeFolder(gone);
    }
  }

  return {
    async run(): Promise<void> {
      for (const source of [takenBack, stagedAddon(placement)]) {
        if (await exists(source)) await place(source, target, 0);
      }
    },

    async undo(): Promise<void> {
      for (let step = undoSteps.pop(); step; step = undoSteps.pop()) await step();
    },
  };
}

/** Where to keep what a new add-on replaces: on its volume, so that it only gets another name. */
export async function chooseAside(
  target: string,
  replaces: Placement['replaces'],
  name: string,
): Promise<string> {
  const isMerged = replaces !== 'all' && (await isFolder(target));
  return join(isMerged ? target : dirname(target), name);
}

/** Finishes what an earlier run began: the new add-on had been staged whole. */
export async function finishPlacement(placement: Placement): Promise<void> {
  const { staging, target } = placement;
  for (const folder of [dirname(staging), dirname(target)]) {
    if (!(await exists(folder))) throw new Error(`Not there now: ${folder}`);
  }
  await createPlacement(placement).run();
  await removePlacement(placement);
}

/** Takes away what is no longer needed once an add-on is in its place. */
export async function removePlacement({ staging, aside }: Placement): Promise<void> {
  await removeFolder(aside);
  await removeFolder(staging);
}
