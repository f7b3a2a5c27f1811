import { randomUUID } from 'node:crypto';
import type { InstallTask } from '@common/addons/installTask';
import type { Placement, WorkFolder, WorkJournal } from '@core/addons/workJournal';
import { exists } from '@core/files/pathChecks';
import type { Logger } from '@core/logging/logger';
import { keepSaved, saveOldAddon } from './cleanInstall';
import { chooseAside, createPlacement, removePlacement, stagedAddon } from './placeAddon';
import { type ExpectedFile, findMisplaced } from './verifyStaged';

interface ReplaceDeps {
  journal: WorkJournal;
  logger: Pick<Logger, 'addon'>;
}

interface ReplaceRequest {
  task: InstallTask;
  staging: WorkFolder;
  expected: readonly ExpectedFile[];
  /** Hears of the folder with what was saved of the old add-on, which stays. */
  onBackup: (path: string) => void;
}

/**
 * Puts a staged add-on in its place and answers which of its files are not there. The old add-on is
 * back then, and after every failure.
 */
export async function replaceAddon(
  { journal, logger }: ReplaceDeps,
  { task, staging, expected, onBackup }: ReplaceRequest,
): Promise<ExpectedFile[]> {
  const { targetPath: target, displayName } = task;
  const isReplacing = await exists(target);
  const replaces = isReplacing ? howToReplace(task) : 'files';
  const saved = replaces === 'files' ? null : await saveAndKeep(journal, task, staging);

  const aside = await chooseAside(target, replaces, `.corvane-old-${randomUUID()}`);
  const placement: Placement = { staging: staging.path, target, aside, replaces };
  const endNote = journal.begin(placement);
  staging.handOver();
  if (saved) {
    saved.handOver();
    onBackup(saved.path);
  }

  async function cleanUp(): Promise<void> {
    try {
      await removePlacement(placement);
      endNote();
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

  const moves = createPlacement(placement, () =>
    logger.addon.info(
      `Staging folder is on another volume than ${target}, or a part of it; copying`,
    ),
  );
  try {
    await moves.run();
  } catch (error) {
    await takeBack();
    throw error;
  }
  const misplaced = await findMisplaced(target, expected);
  await (misplaced.length > 0 && isReplacing ? takeBack() : cleanUp());
  return misplaced;
}

/** Navigation data and scripts lie in folders that other add-ons use too. */
function howToReplace({ installMode, addonType }: InstallTask): Placement['replaces'] {
  if (installMode !== 'clean') return 'files';
  return addonType === 'Navdata' || addonType === 'LuaScript' ? 'entries' : 'all';
}

/** The backup lies beside the add-on. Null when there was nothing to save. */
async function saveAndKeep(
  journal: WorkJournal,
  task: InstallTask,
  staging: WorkFolder,
): Promise<WorkFolder | null> {
  const backup = await journal.createFolder(`${task.targetPath}.backup_${Date.now()}`);
  try {
    const staged = stagedAddon({ staging: staging.path });
    if (await saveOldAddon(task, staged, backup.path)) {
      await keepSaved(task, backup.path, staged);
      return backup;
    }
  } catch (error) {
    await backup.remove();
    throw error;
  }
  await backup.remove();
  return null;
}
