/*
 * Registers the four operations through which windows choose archives, analyze them, prepare tasks
 * and install them. Arguments are checked against a schema first; those that don't fit go to a
 * second handler that only words the refusal. The others, except for browsing, pass through
 * `withInstaller`, which needs X-Plane's folder, creates an installer for it and turns thrown
 * errors into answers. Paths from a window are checked before the installer sees them. During an
 * installation, progress goes out to the windows and to the taskbar.
 */
import { dirname } from 'node:path';
import type { AddonError, AddonResult } from '@common/addons/addonResult';
import type { InstallTask, InstallTaskResult } from '@common/addons/installTask';
import { isPlainObject } from '@common/collections/isPlainObject';
import { errorCodeOf, errorText } from '@common/text/errors';
import { leadsOut, noArguments } from '@core/addons/addonArguments';
import { isPathInside } from '@core/addons/addonFiles';
import type { FailureReports } from '@core/addons/failureReports';
import { NO_XPLANE_FOLDER, resultErr, resultOk } from '@core/addons/results';
import { optional } from '@core/bridge/checks';
import type { Registrar } from '@core/bridge/registry';
import type { Foundation } from '@core/foundation';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { createFileDialogs, type DialogDeps } from '@core/system/fileDialogs';
import type { BrowserWindow, OpenDialogOptions } from 'electron';
import { z } from 'zod';
import type { AddonInstaller } from './addonInstaller';
import { detectedAddon, installTaskSchema } from './addonSchemas';
import type { CreateInstaller } from './setUpInstaller';

export interface InstallerOperationDeps {
  createInstaller: CreateInstaller;
  dataManager: Pick<XPlaneDataManager, 'getXPlanePath'>;
  failureReports: FailureReports;
  electron: {
    dialog: DialogDeps['electron']['dialog'];
    BrowserWindow: {
      getFocusedWindow: () => BrowserWindow | null;
      getAllWindows: () => Pick<BrowserWindow, 'setProgressBar'>[];
    };
  };
  logger: Pick<Foundation['logger'], 'addon' | 'security'>;
}

/**
 * In characters; a path of exactly 1000 still passes.
 */
const MAX_PATH_LENGTH = 1000;
const ARCHIVE_DIALOG: OpenDialogOptions = {
  title: 'Select Addon Archives',
  filters: [
    { name: 'Archive Files', extensions: ['zip', '7z', 'rar', '001'] },
    { name: 'All Files', extensions: ['*'] },
  ],
  properties: ['openFile', 'multiSelections'],
};

/** Lets pilots choose archives, see what is in them, and install it. */
export function registerInstallerOperations(
  registry: Registrar,
  { createInstaller, dataManager, failureReports, electron, logger }: InstallerOperationDeps,
): void {
  const { BrowserWindow: windows } = electron;
  const { pickFiles } = createFileDialogs({
    electron,
    mainWindow: { current: () => windows.getFocusedWindow() },
  });
  // Operations are registered through this wrapper so that their failures can be reported.
  // Progress is broadcast through the plain `registry`.
  const reporting = failureReports.reportingRegistry(registry);
  // Kept in memory for as long as the operations are registered, and null until something has been
  // chosen.
  let lastBrowseFolder: string | null = null;

  /** The first answer to everything but the choice of archives, wrong arguments included. */
  const noFolder = (): { ok: false; error: AddonError } | null =>
    dataManager.getXPlanePath() === null
      ? resultErr({ code: 'NOT_FOUND', path: NO_XPLANE_FOLDER })
      : null;

  /** What nobody expected to go wrong becomes an answer too. */
  async function withInstaller<Value>(
    ask: (installer: AddonInstaller, xplanePath: string) => Promise<AddonResult<Value>>,
    explain: (reason: string) => AddonError,
    logLine: string,
  ): Promise<AddonResult<Value>> {
    // Read at each call, so that a change of folder takes effect without registering again.
    const xplanePath = dataManager.getXPlanePath();
    if (xplanePath === null) return resultErr({ code: 'NOT_FOUND', path: NO_XPLANE_FOLDER });
    try {
      // Has to be awaited, or a rejected promise would slip past the `catch`.
      return await ask(createInstaller(xplanePath), xplanePath);
    } catch (error) {
      const reason = errorText(error);
      // A full disk gets its own code whatever was asked, and isn't logged as an error. For the
      // rest, the caller's `explain` picks the code.
      if (errorCodeOf(error) === 'ENOSPC') return resultErr({ code: 'ENOSPC', reason });
      logger.addon.error(logLine, error);
      return resultErr(explain(reason));
    }
  }
  const installFailed = (reason: string): AddonError => ({
    code: 'INSTALL_FAILED',
    path: '',
    reason,
  });

  // `what` appears only in the security log; the answer carries just the path.
  function refusePath(what: string, path: string) {
    logger.security.warn(`Path traversal attempt in ${what}: ${path}`);
    return resultErr({ code: 'PATH_TRAVERSAL', path });
  }

  reporting.handle('addon:installer:browse', noArguments, async () => {
    try {
      // Before the first choice the spread of null adds nothing, and the dialog gets no
      // `defaultPath`.
      const paths = await pickFiles({
        ...ARCHIVE_DIALOG,
        ...(lastBrowseFolder && { defaultPath: lastBrowseFolder }),
      });
      // An empty list leaves the remembered folder as it was. With several files, the first
      // decides.
      if (paths[0]) lastBrowseFolder = dirname(paths[0]);
      return resultOk(paths);
    } catch (error) {
      return resultErr({ code: 'BROWSE_FAILED', reason: errorText(error) });
    }
  });

  reporting.handle(
    'addon:installer:analyze',
    z.tuple([
      z.array(z.string()),
      optional(z.record(z.string(), z.string())),
      optional(z.array(detectedAddon)),
    ]),
    ([paths, passwords, others]) =>
      withInstaller(
        async (installer) => {
          // One bad path refuses the whole call, before any archive is opened.
          const refused = paths.find((path) => leadsOut(path) || path.length > MAX_PATH_LENGTH);
          if (refused !== undefined) return refusePath('installer analyze', refused);
          logger.addon.debug(`Analyzing ${paths.length} archive(s)`);
          return installer.analyze(paths, passwords, others);
        },
        (reason) => ({ code: 'EXTRACTION_FAILED', path: '', reason }),
        'Analyze failed',
      ),
    ([paths]) => {
      // Runs only for arguments that failed the schema. Checking the paths once more tells which
      // to name: if they are a list of strings, the fault lies further on.
      const field = z.array(z.string()).safeParse(paths).success ? 'passwords' : 'filePaths';
      return noFolder() ?? resultErr({ code: 'INVALID_INPUT', field });
    },
  );

  reporting.handle(
    'addon:installer:prepareInstall',
    z.tuple([z.array(detectedAddon)]),
    ([addons]) =>
      withInstaller(
        async (installer) => resultOk(await installer.prepareInstallTasks(addons)),
        installFailed,
        'Could not prepare the installation',
      ),
    () => noFolder() ?? resultErr({ code: 'INVALID_INPUT', field: 'items' }),
  );

  reporting.handle(
    'addon:installer:install',
    z.tuple([z.array(installTaskSchema)]),
    ([tasks]) =>
      withInstaller(
        async (installer, xplanePath) => {
          // The source may lie anywhere as long as its path doesn't lead out, but the target has
          // to be inside X-Plane's folder as well. One refused task stops all of them, before the
          // first is installed.
          const refused = tasks.find(
            ({ sourcePath, targetPath }) =>
              leadsOut(sourcePath) || leadsOut(targetPath) || !isPathInside(xplanePath, targetPath),
          );
          // Names the source also when the target was the reason.
          if (refused) return refusePath('install task', refused.sourcePath);
          return install(installer, tasks);
        },
        installFailed,
        'Installation failed',
      ),
    ([tasks]) => noFolder() ?? refuseTasks(tasks),
  );

  // Words the refusal for tasks that didn't fit the schema, so nothing about their shape can be
  // relied on. A bad path comes before any other complaint, and is logged like one in a
  // well-formed task.
  function refuseTasks(tasks: unknown) {
    if (!Array.isArray(tasks)) return resultErr({ code: 'INVALID_INPUT', field: 'tasks' });
    // A missing path, or one that isn't text, counts as leading out.
    const isElsewhere = (path: unknown) => typeof path !== 'string' || leadsOut(path);
    // Entries that aren't objects are passed over here: `[null]` ends as an invalid `task`, not as
    // a bad path.
    const refused = tasks
      .filter(isPlainObject)
      .find(({ sourcePath, targetPath }) => isElsewhere(sourcePath) || isElsewhere(targetPath));
    // The source may be missing or no string at all, hence the conversion.
    if (refused) return refusePath('install task', String(refused.sourcePath));
    return resultErr({ code: 'INVALID_INPUT', field: 'task' });
  }

  async function install(
    installer: AddonInstaller,
    tasks: InstallTask[],
  ): Promise<AddonResult<InstallTaskResult[]>> {
    // Takes a fraction, not percent: an overall 50 is shown as 0.5.
    const showOnTaskbar = (fraction: number) => {
      for (const window of windows.getAllWindows()) window.setProgressBar(fraction);
    };
    logger.addon.info(`Installing ${tasks.length} addon(s)`);
    try {
      const result = await installer.install(tasks, (progress) => {
        registry.broadcast('addon:installer:progress', progress);
        showOnTaskbar(progress.overallPercent / 100);
      });
      // `ok` says that the call went through, not that each task did. Of three results with two
      // successes, one is counted as failed and left to `reportFailedTasks`.
      if (result.ok) {
        const succeeded = result.value.filter(({ success }) => success).length;
        const failed = result.value.length - succeeded;
        logger.addon.info(`Installation complete: ${succeeded} succeeded, ${failed} failed`);
        failureReports.reportFailedTasks(tasks, result.value);
      }
      return result;
    } finally {
      // Below zero it is no longer shown.
      showOnTaskbar(-1);
    }
  }
}
