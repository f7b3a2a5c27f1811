import { randomUUID } from 'node:crypto';
import { stat } from 'node:fs/promises';
import { basename } from 'node:path';
import type { InstallTask } from '@common/addons/installTask';
import type { AddonBackups } from '@core/addons/backups/addonBackups';
import { FLY_WITH_LUA } from '@core/addons/detection/installTargets';
import { followLinks } from '@core/addons/followLinks';
import type { Placement, WorkFolder, WorkJournal } from '@core/addons/workJournal';
import { exists } from '@core/files/pathChecks';
import type { Logger } from '@core/logging/logger';
import { isSameName } from './ownFiles';
import { chooseAside, createPlacement, removePlacement } from './placeAddon';
import { type ExpectedFile, findMisplaced } from './verifyStaged';

interface ReplaceDeps {
  xplanePath: string;
  journal: WorkJournal;
  backups: Pick<AddonBackups, 'choosePlace'>;
  logger: Pick<Logger, 'addon'>;
}

interface ReplaceRequest {
  task: InstallTask;
  staging: WorkFolder;
  expected: readonly ExpectedFile[];
}

interface Replaced {
  /** The old add-on is back then, as after every failure. */
  misplaced: ExpectedFile[];
  /** What was replaced and may be missed; it stays until the pilot throws it away. */
  backupPath: string | null;
}

/** Puts a staged add-on in its place. */
export async function replaceAddon(
  { xplanePath, journal, backups, logger }: ReplaceDeps,
  { task, staging, expected }: ReplaceRequest,
): Promise<Replaced> {
  const { targetPath, displayName } = task;
  const target = await followLinks(targetPath);
  const isReplacing = await exists(target);
  const replaces = isReplacing ? howToReplace(task) : 'files';
  let placement: Placement = {
    staging: staging.path,
    target,
    aside: await chooseAside(target, replaces, `.corvane-old-${randomUUID()}`),
    replaces,
    backup: isReplacing ? await backups.choosePlace(xplanePath, targetPath) : null,
    settings: settingsOf(task, replaces),
    isSettled: false,
  };
  const note = journal.begin(placement);
  staging.handOver();

  const moves = createPlacement(placement, () =>
    logger.addon.info(
      `Staging folder is on another volume than ${target}, or a part of it; copying`,
    ),
  );

  async function cleanUp(): Promise<void> {
    try {
      placement = { ...placement, isSettled: true };
      note.change(placement);
      await removePlacement(placement);
      note.end();
    } catch (error) {
      logger.addon.warn(`Leftovers of ${displayName} wait for the next start`, error);
    }
  }
  async function takeBack(): Promise<void> {
    try {
      await moves.undo();
    } catch (error) {
      // What is staged is whole, so the next start can at least finish the new one.
      logger.addon.error(`Could not put back the old ${displayName}`, error);
      return;
    }
    await cleanUp();
  }

  try {
    await moves.run();
    const misplaced = await findMisplaced(target, expected, stat);
    if (misplaced.length > 0 && isReplacing) {
      await takeBack();
      return { misplaced, backupPath: null };
    }
    const isKept = await moves.keepReplaced();
    await cleanUp();
    return { misplaced, backupPath: isKept ? placement.backup : null };
  } catch (error) {
    await takeBack();
    throw error;
  }
}

/** Navigation data and scripts lie in folders that other add-ons use too. */
function howToReplace({ installMode, addonType }: InstallTask): Placement['replaces'] {
  if (installMode !== 'clean' || addonType === 'LuaScript') return 'files';
  return addonType === 'Navdata' ? 'entries' : 'all';
}

/** Pilots write into scripts what other add-ons keep in files of their own. */
function settingsOf(
  { addonType, targetPath, backupOptions }: InstallTask,
  replaces: Placement['replaces'],
): string[] {
  if (addonType === 'LuaScript') return ['*'];
  if (!backupOptions.configFiles) return [];
  const bringsScripts =
    replaces === 'files' && isSameName(basename(targetPath), basename(FLY_WITH_LUA));
  return [...backupOptions.configPatterns, ...(bringsScripts ? ['*.lua'] : [])];
}
