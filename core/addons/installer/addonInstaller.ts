import { join } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import type { AddonWarning, DetectedAddon } from '@common/addons/detectedAddon';
import type { InstallProgress, InstallTask, InstallTaskResult } from '@common/addons/installTask';
import type { Archives } from '@core/addons/archives/archives';
import { INSTALL_LIMITS } from '@core/addons/archives/installLimits';
import type { AddonBackups } from '@core/addons/backups/addonBackups';
import type { AddonLocks } from '@core/addons/browser/addonLocks';
import {
  buildInstallTask,
  FLY_WITH_LUA,
  findAircraftFolder,
  findWhole,
} from '@core/addons/detection/installTargets';
import { resultOk } from '@core/addons/results';
import type { WorkJournal } from '@core/addons/workJournal';
import { isThere } from '@core/files/pathChecks';
import type { Logger } from '@core/logging/logger';
import type { TaskQueue } from '@core/navdata/loading/taskQueue';
import { createSourceAnalyzer } from './analyzeSources';
import { installTask } from './installTask';
import { isTargetLocked } from './lockedTargets';

interface InstallerDeps {
  archives: Archives;
  journal: WorkJournal;
  backups: AddonBackups;
  locks: Pick<AddonLocks, 'isLocked'>;
  inTurn: TaskQueue;
  logger: Pick<Logger, 'addon' | 'security'>;
}

export type AddonInstaller = ReturnType<typeof createAddonInstaller>;

/** Finds add-ons in archives and folders, and puts them into one X-Plane folder. */
export function createAddonInstaller(xplanePath: string, installerDeps: InstallerDeps) {
  const deps = { ...installerDeps, xplanePath };

  return {
    /** The passwords are by path. No add-on at all is a valid answer. */
    analyze: createSourceAnalyzer(deps),

    /** Gives each add-on its place. */
    async prepareInstallTasks(addons: readonly DetectedAddon[]): Promise<InstallTask[]> {
      const tasks: InstallTask[] = [];
      const wholes = addons.filter((addon) => !findWhole(addon, addons));
      // Parts come last: a clean install of the whole would clear them away.
      for (const addon of new Set([...wholes, ...addons])) {
        const whole = findWhole(addon, tasks);
        const place = await buildInstallTask(addon, xplanePath, whole?.targetPath);
        const isLocked = await isTargetLocked(deps.locks, xplanePath, place.targetPath);
        const task = { ...place, isLocked };
        const warning = whole ? null : await warnOfPlace(addon, xplanePath);
        tasks.push(warning ? { ...task, warnings: [...task.warnings, warning] } : task);
      }
      return tasks;
    },

    /** Runs the tasks one after the other. Succeeds even when some fail: each has its own result. */
    async install(
      tasks: readonly InstallTask[],
      onProgress: (progress: InstallProgress) => void = () => undefined,
    ): Promise<AddonResult<InstallTaskResult[]>> {
      const bytesTotal = tasks.reduce((sum, { estimatedSize }) => sum + estimatedSize, 0);
      const results: InstallTaskResult[] = [];
      let bytesProcessed = 0;

      function report(progress: Partial<InstallProgress>): void {
        onProgress({
          phase: 'extracting',
          overallPercent: bytesTotal > 0 ? Math.round((bytesProcessed / bytesTotal) * 100) : 0,
          currentTaskIndex: results.length,
          totalTasks: tasks.length,
          currentTaskName: '',
          currentFile: null,
          bytesProcessed,
          bytesTotal,
          ...progress,
        });
      }

      const installed = new Set<string>();
      const keyOf = ({ targetPath, displayName }: InstallTask) =>
        join(targetPath, displayName).toLowerCase();
      for (const task of tasks) {
        const { displayName: currentTaskName, estimatedSize } = task;
        // Large add-ons come in several archives: the second must not clear away the first.
        const key = keyOf(task);
        // Without the whole, a part is refused: it would be mixed with an older version.
        const whole = findWhole(task, tasks);
        const isPart = whole?.targetPath === task.targetPath;
        const ownMode = isPart ? 'fresh' : task.installMode;
        const installMode = installed.has(key) ? 'overwrite' : ownMode;
        const bytesBefore = bytesProcessed;
        let lastReportAt = Number.NEGATIVE_INFINITY;
        report({ currentTaskName });
        // The aircraft that a livery came with may not be there after all.
        const isLost = task.addonType === 'Livery' && !(whole && installed.has(keyOf(whole)));
        const { targetPath } = isLost ? await buildInstallTask(task, xplanePath) : task;
        const placed = { ...task, targetPath, installMode };
        const result = await installTask(deps, placed, (bytes, currentFile) => {
          bytesProcessed = Math.min(bytesProcessed + bytes, bytesBefore + estimatedSize);
          const now = performance.now();
          if (now - lastReportAt < INSTALL_LIMITS.progressIntervalMs) return;
          lastReportAt = now;
          report({ currentTaskName, currentFile });
        });
        bytesProcessed = bytesBefore + estimatedSize;
        results.push(result);
        if (result.success) installed.add(key);
      }
      report({ phase: 'finalizing', overallPercent: 100, currentTaskName: 'Complete' });
      return resultOk(results);
    },
  };
}

/** What the pilot should know about the place where an add-on goes. */
async function warnOfPlace(
  { addonType, liveryInfo }: DetectedAddon,
  xplanePath: string,
): Promise<AddonWarning | null> {
  if (addonType === 'LuaScript' && !(await isThere(join(xplanePath, FLY_WITH_LUA)))) {
    return { code: 'FLYWITHLUA_MISSING' };
  }
  if (addonType !== 'Livery') return null;
  const typeId = liveryInfo?.aircraftTypeId;
  const aircraft = typeId && (await findAircraftFolder(join(xplanePath, 'Aircraft'), typeId));
  if (aircraft) return null;
  return { code: 'AIRCRAFT_NOT_FOUND', params: { aircraft: liveryInfo?.aircraftName ?? '' } };
}
