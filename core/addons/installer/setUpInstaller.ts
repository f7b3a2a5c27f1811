import { join } from 'node:path';
import { createArchives } from '@core/addons/archives/archives';
import { createWorkJournal } from '@core/addons/workJournal';
import type { Foundation } from '@core/foundation';
import { createTaskQueue, type TaskQueue } from '@core/navdata/loading/taskQueue';
import { type AddonInstaller, createAddonInstaller } from './addonInstaller';
import { finishPlacement } from './placeAddon';

export type CreateInstaller = (xplanePath: string) => AddonInstaller;

/** What an earlier run left half done is finished first. Installations wait for each other. */
export function setUpInstaller(
  {
    userDataFolder,
    startThread,
    logger,
  }: Pick<Foundation, 'userDataFolder' | 'startThread' | 'logger'>,
  inTurn: TaskQueue,
): CreateInstaller {
  const journal = createWorkJournal(join(userDataFolder, 'addon-work.json'), logger);
  const archives = createArchives({ startThread, journal });
  const installInTurn = createTaskQueue();
  void installInTurn(() => inTurn(() => journal.finishLastRun(finishPlacement)));

  return (xplanePath) => {
    const installer = createAddonInstaller(xplanePath, { archives, journal, inTurn, logger });
    return {
      ...installer,
      install: (tasks, onProgress) => installInTurn(() => installer.install(tasks, onProgress)),
    };
  };
}
