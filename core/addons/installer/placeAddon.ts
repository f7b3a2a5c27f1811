import { lstat, readdir, readlink, realpath } from 'node:fs/promises';
import { dirname, join, resolve } from 'node:path';
import { errorCodeOf } from '@common/text/errors';
import { isPathInside, removeFolder } from '@core/addons/addonFiles';
import { switchedOffName } from '@core/addons/browser/switchFiles';
import { followLinks } from '@core/addons/followLinks';
import type { Placement } from '@core/addons/workJournal';
import { exists, isFolder } from '@core/files/pathChecks';
import { copyTree, moveWithinVolume, renameWithBackoff } from './moveFiles';
import { findOwnFolders, findSettings, hasSameContent, holdsFiles, isSameName } from './ownFiles';

/** What is half copied or half removed. Add-ons are put in place one after the other. */
const SCRAP_NAME = '.corvane-move';
const ONE_LIVERY = /^liveries[\\/][^\\/]+$/i;

export const stagedAddon = ({ staging }: Pick<Placement, 'staging'>) => join(staging, 'new');

/**
 * Puts a staged add-on in its place. Whatever is in the way is set aside, nothing is deleted, and
 * every file moves whole: so all of it can be taken back, and a run that was ended in the middle be
 * taken up again. What is staged still, or was taken back, is what then remains to be done.
 */
export function createPlacement(placement: Placement, onOtherVolume: () => void = () => undefined) {
  const { staging, target, aside, replaces, backup, settings } = placement;
  const staged = stagedAddon(placement);
  /** The old add-on, where all of it makes way. */
  const old = join(aside, 'old');
  /** Parts that the new one has too. */
  const replaced = join(aside, 'replaced');
  const takenBack = join(aside, 'new');
  const undoSteps: (() => Promise<void>)[] = [];
  let isToldOfVolume = false;

  async function moveForNow(from: string, to: string, back = from): Promise<void> {
    await move(from, to);
    undoSteps.push(() => move(to, back));
  }

  /** Moves what isn't there yet, folder by folder. */
  async function moveMissing(from: string, to: string): Promise<void> {
    if (!(await exists(to))) return moveForNow(from, to);
    if (!(await isFolder(from)) || !(await isFolder(to))) return;
    for (const name of await readdir(from)) await moveMissing(join(from, name), join(to, name));
  }

  /** Sets the old add-on aside. What is the pilot's own gets its place back before the new one comes. */
  async function clearPlace(): Promise<void> {
    const isToCome = (await exists(staged)) || (await exists(takenBack));
    if (!isToCome || (backup && (await exists(backup)))) return;
    if (!(await exists(old))) {
      await moveForNow(target, old);
      undoSteps.push(async () => {
        if (await exists(target)) await move(target, join(aside, 'empty folders'));
      });
    }
    for (const name of await findOwnFolders(old, target)) {
      const names = [...(await namesIn(target)), ...(await namesIn(staged))];
      const sameName = names.find((other) => isSameName(other, name)) ?? name;
      await moveMissing(join(old, name), join(target, sameName));
    }
    for (const path of await findSettings(old, settings)) {
      const isBrought = await exists(join(staged, path));
      if (!isBrought) await moveMissing(join(old, path), join(target, path));
    }
  }

  /** In a folder where the new one has its own. */
  const isReplacedWhole = (path: string) =>
    (replaces === 'entries' && path !== '') || (replaces === 'all' && ONE_LIVERY.test(path));

  async function place(from: string, path = ''): Promise<void> {
    const kept = join(replaced, path);
    const isPart = isReplacedWhole(path) || !(await lstat(from)).isDirectory();
    const isKept = isPart && (await exists(kept));
    const to = await (isKept ? followEmptied : followLinks)(join(target, path));
    if (await exists(to)) {
      const isMerged = !isPart && (await isFolder(to));
      if (isMerged) {
        for (const name of await readdir(from)) await place(join(from, name), join(path, name));
        return;
      }
      // Once the old one is kept, an earlier run can only have left a copy here, of it or of the new one.
      await (isKept ? remove(to) : moveForNow(to, kept));
    }
    // Beside the new one, an older file that is switched off would be in the way of switching it.
    const [offName, offPath] = [to, path].map(switchedOffName);
    if (offName && offPath && (await exists(offName))) {
      await moveForNow(offName, join(replaced, offPath));
    }
    await moveForNow(from, to, join(takenBack, path));
  }

  /** Also to another volume: what is staged can lie on one, and what an add-on has behind a link. */
  async function move(from: string, to: string): Promise<void> {
    try {
      await moveWithinVolume(from, to);
    } catch (error) {
      if (errorCodeOf(error) !== 'EXDEV') throw error;
      if (!isToldOfVolume) onOtherVolume();
      isToldOfVolume = true;
      const copy = scrapFor(to);
      try {
        // An earlier run may have got no further than this.
        await removeFolder(copy);
        await copyTree(from, copy);
        await renameWithBackoff(copy, to);
      } catch (copyError) {
        await removeFolder(copy);
        throw copyError;
      }
      await remove(from).catch((error: unknown) => {
        // What is staged goes with its folder at the latest.
        if (!isPathInside(staging, from)) throw error;
      });
    }
  }

  /** On the part's volume, and not among those that are still to be moved. */
  function scrapFor(path: string): string {
    const own = [staging, aside].find((folder) => isPathInside(folder, path));
    return join(own ?? dirname(path), SCRAP_NAME);
  }

  /** Under another name first: half removed, it would look like a part that is still to be moved. */
  async function remove(path: string): Promise<void> {
    const gone = scrapFor(path);
    await removeFolder(gone);
    await moveWithinVolume(path, gone);
    // It is out of the way: what can't be deleted now goes later, and is no reason to take all back.
    await removeFolder(gone).catch(() => undefined);
  }

  return {
    async run(): Promise<void> {
      if (replaces === 'all') await clearPlace();
      for (const source of [takenBack, staged]) {
        if (await exists(source)) await place(source);
      }
    },

    /** Puts what the pilot may miss of the old add-on where he finds it. Answers whether there was any. */
    async keepReplaced(): Promise<boolean> {
      if (!backup) return false;
      if (replaces === 'files') {
        const kept = (await exists(replaced)) ? await findSettings(replaced, settings) : [];
        for (const path of kept) {
          const isKnown = await hasSameContent(join(replaced, path), join(target, path));
          if (!isKnown) await moveForNow(join(replaced, path), join(backup, path));
        }
      } else {
        // The old add-on goes first: from then on it is known that its place had been cleared.
        const isMissed = (await exists(old)) && !(await exists(backup)) && (await holdsFiles(old));
        if (isMissed) await moveForNow(old, backup);
        if (await exists(replaced)) await moveMissing(replaced, backup);
      }
      return exists(backup);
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
  const { staging, target, isSettled } = placement;
  for (const folder of [dirname(staging), dirname(target)]) {
    if (!(await exists(folder))) throw new Error(`Not there now: ${folder}`);
  }
  if (!isSettled) {
    const moves = createPlacement(placement);
    await moves.run();
    await moves.keepReplaced();
  }
  await removePlacement(placement);
}

/** Takes away what is no longer needed once an add-on is in its place. */
export async function removePlacement({ staging, aside }: Placement): Promise<void> {
  // As long as something is staged, the next start would go on with it.
  await removeFolder(staging);
  await removeFolder(aside);
}

/** Also where a link leads whose end has been set aside. */
async function followEmptied(path: string): Promise<string> {
  const link = await readlink(path).catch(() => null);
  return followLinks(link === null ? path : resolve(await realpath(dirname(path)), link));
}

async function namesIn(folder: string): Promise<string[]> {
  return (await isFolder(folder)) ? readdir(folder) : [];
}
