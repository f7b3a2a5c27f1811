/*
 * Answers two calls about backups: one lists them, the other deletes one by its path. Both ask for
 * the X-Plane folder anew each time, so a newly chosen folder counts from the next call on.
 * Without a folder the list is empty and a deletion answers NOT_FOUND.
 */
import type { FailureReports } from '@core/addons/failureReports';
import { NO_XPLANE_FOLDER, resultErr } from '@core/addons/results';
import type { TakeAway } from '@core/addons/takeAway';
import type { Registrar } from '@core/bridge/registry';
import type { TaskQueue } from '@core/navdata/loading/taskQueue';
import { z } from 'zod';
import type { AddonBackups } from './addonBackups';

interface BackupOperationDeps {
  backups: AddonBackups;
  failureReports: FailureReports;
  getXPlanePath: () => string | null;
  takeAwayFor: (xplanePath: string) => TakeAway;
  inTurn: TaskQueue;
}

/** Shows pilots what installations have replaced, and lets them throw it away. */
export function registerBackupOperations(
  registry: Pick<Registrar, 'handle'>,
  { backups, failureReports, getXPlanePath, takeAwayFor, inTurn }: BackupOperationDeps,
): void {
  registry.handle('addon:installer:listBackups', async () => {
    const xplanePath = getXPlanePath();
    return xplanePath === null ? [] : backups.list(xplanePath);
  });
  failureReports.reportingRegistry(registry).handle(
    'addon:installer:deleteBackup',
    z.tuple([z.string()]),
    async ([path]) => {
      const xplanePath = getXPlanePath();
      if (xplanePath === null) return resultErr({ code: 'NOT_FOUND', path: NO_XPLANE_FOLDER });
      // The folder is read once, before the queue, so the lookup and the taking away use the same
      // one even if the pilot chooses another meanwhile.
      return inTurn(() => backups.throwAway(xplanePath, path, takeAwayFor(xplanePath)));
    },
    () => resultErr({ code: 'INVALID_INPUT', field: 'path' }),
  );
}
