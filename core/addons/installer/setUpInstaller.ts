import { createArchives } from '@core/addons/archives/archives';
import type { AddonBackups } from '@core/addons/backups/addonBackups';
import type { AddonLocks } from '@core/addons/browser/addonLocks';
import type { WorkJournal } from '@core/addons/workJournal';
import type { Foundation } from '@core/foundation';
import type { DataRefresh } from '@core/navdata/dataRefresh';
import { createTaskQueue, type TaskQueue } from '@core/navdata/loading/taskQueue';
import { type AddonInstaller, createAddonInstaller } from './addonInstaller';
import { finishPlacement } from './placeAddon';

export type CreateInstaller = (xplanePath: string) => AddonInstaller;

interface InstallerNeeds {
  journal: WorkJournal;
  backups: AddonBackups;
  locks: AddonLocks;
  inTurn: TaskQueue;
  dataRefresh: DataRefresh;
}

/** What an earlier run left half done is finished first. Installations wait for each other. */
export function setUpInstaller(
  { logger }: Pick<Foundation, 'logger'>,
  needs: InstallerNeeds,
): CreateInstaller {
  const { journal, inTurn, dataRefresh } = needs;
  const archives = createArchives(journal);
  const installInTurn = createTaskQueue();
  void installInTurn(() => inTurn(() => journal.finishLastRun(finishPlacement)));

  return (xplanePath) => {
    const installer = createAddonInstaller(xplanePath, { ...needs, archives, logger });
    return {
      ...installer,
      async install(tasks, onProgress) {
        const results = await installInTurn(() => installer.install(tasks, onProgress));
        // With the answer, the pilot is told that all is ready, or what of the new data can't be used.
        if (tasks.some(({ addonType }) => addonType === 'Navdata')) {
          await dataRefresh.reloadChangedData();
        } else void dataRefresh.resyncAirports();
        return results;
      },
    };
  };
}
