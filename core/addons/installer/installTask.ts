/*
 * Puts one add-on into X-Plane's folders and turns whatever happens on the way into an
 * `InstallTaskResult`. A task passes a lock check, gets a staging folder, is measured against the
 * free room, and is unpacked into staging from its possibly nested archive. Only the exchange with
 * what lies at the target runs through `inTurn`, after the checks that could have become outdated.
 * Failures that are foreseen travel as `AddonResult`, others as thrown errors, and both end in
 * `installTask`. All steps share the staging folder, which goes away at the end whatever the
 * outcome.
 */
import { randomUUID } from 'node:crypto';
import { statfs } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import { describeInstallError } from '@common/addons/describeInstallError';
import type { ExtractStats, InstallTask, InstallTaskResult } from '@common/addons/installTask';
import { errorCodeOf, errorText } from '@common/text/errors';
import { type AddonSource, openAddonSource } from '@core/addons/archives/addonSource';
import type { ExtractRequest } from '@core/addons/archives/archiveEntries';
import type { Archives } from '@core/addons/archives/archives';
import { withSlashes } from '@core/addons/archives/entryPaths';
import { isFatalWriteError } from '@core/addons/archives/writeFiles';
import type { AddonBackups } from '@core/addons/backups/addonBackups';
import type { AddonLocks } from '@core/addons/browser/addonLocks';
import { findInnerAircraft } from '@core/addons/browser/innerAircraft';
import { resultErr, resultOk } from '@core/addons/results';
import type { WorkFolder, WorkJournal } from '@core/addons/workJournal';
import { exists } from '@core/files/pathChecks';
import type { Logger } from '@core/logging/logger';
import type { TaskQueue } from '@core/navdata/loading/taskQueue';
import { withInnerSource } from './innerSource';
import { isTargetLocked } from './lockedTargets';
import { stagedAddon } from './placeAddon';
import { replaceAddon } from './replaceAddon';
import { stageAddon } from './stageAddon';
import { type ExpectedFile, nameMisplaced, statsOf } from './verifyStaged';

export interface InstallDeps {
  xplanePath: string;
  archives: Archives;
  journal: WorkJournal;
  backups: Pick<AddonBackups, 'choosePlace'>;
  locks: Pick<AddonLocks, 'isLocked'>;
  /** Whatever changes X-Plane's folders waits for each other, but not for archives to be unpacked. */
  inTurn: TaskQueue;
  logger: Pick<Logger, 'addon'>;
}

interface Installed {
  stats: ExtractStats;
  backupPath: string | null;
}

/** Installs one add-on. Nothing in X-Plane's folders changes before the new one is whole. */
export async function installTask(
  deps: InstallDeps,
  task: InstallTask,
  onFile: ExtractRequest['onProgress'],
): Promise<InstallTaskResult> {
  const { addon: log } = deps.logger;
  const { id: taskId, displayName } = task;
  // `as const` keeps `success` the literal `false` where this is spread into the results below.
  const failed = { taskId, success: false, backupPath: null } as const;
  try {
    const installed = await install(deps, task, onFile);
    if (installed.ok) {
      const { stats: verificationStats, backupPath } = installed.value;
      return { taskId, success: true, backupPath, verificationStats };
    }
    const { error } = installed;
    const text = describeInstallError(error);
    log.warn(`Could not install ${displayName}: ${error.code}: ${text}`);
    const failure = { ...failed, error: text, errorCode: error.code };
    // These errors carry a list, which becomes one string for the message: `['a', 'b']` is passed
    // on as `a, b`.
    if (error.code === 'VERIFY_FAILED' || error.code === 'HOLDS_AIRCRAFT') {
      return { ...failure, errorParams: { files: error.files.join(', ') } };
    }
    if (error.code === 'MISSING_VOLUME') {
      return { ...failure, errorParams: { missing: error.missing } };
    }
    return failure;
  } catch (error) {
    // An error with a code, like the `EACCES` that `createStaging` throws, is logged as a warning
    // and keeps its code. One without is logged as an error and answered as `UNKNOWN`.
    const errorCode = errorCodeOf(error);
    log[errorCode ? 'warn' : 'error'](`Install failed for ${displayName}`, error);
    return { ...failed, error: errorText(error), errorCode: errorCode ?? 'UNKNOWN' };
  }
}

async function install(
  deps: InstallDeps,
  task: InstallTask,
  onFile: ExtractRequest['onProgress'],
): Promise<AddonResult<Installed>> {
  const { targetPath, estimatedSize } = task;
  // Asked first to spare a locked add-on the unpacking, and again below, when it counts.
  const refused = await refuseLocked(deps, task);
  if (refused) return refused;
  const staging = await createStaging(deps, targetPath);
  try {
    const available = await freeBytes(staging.path);
    // Exactly enough is enough: 500 bytes free pass for an estimate of 500, 499 don't. Where the
    // room is unknown the installation goes on. What is measured is the volume of the staging
    // folder, which needn't be the target's.
    if (available !== null && available < estimatedSize) {
      return resultErr({ code: 'DISK_SPACE', required: estimatedSize, available });
    }
    // The source may lie in temporary folders that last only as long as this callback, so all
    // reading from the archive has to happen in it. Only the lists of files come out.
    const staged = await withTaskSource(deps, task, (source) =>
      stageAddon(deps, {
        task,
        source,
        staged: stagedAddon({ staging: staging.path }),
        workFolder: staging.path,
        onFile,
      }),
    );
    if (!staged.ok) return staged;

    const { expected, misplaced } = staged.value;
    // Half an add-on can be better than none, but not than a whole one.
    if (misplaced.length > 0 && (await exists(targetPath))) return verifyFailed(task, misplaced);
    // Without `await`, the `finally` below would remove the staging folder while `replaceAddon`
    // still needs it.
    return await deps.inTurn(async () => {
      // The pilot may have locked it while it was unpacked.
      const refusedNow =
        (await refuseLocked(deps, task)) ?? (await refuseTakingOthers(task, expected));
      if (refusedNow) return refusedNow;
      const replaced = await replaceAddon(deps, { task, staging, expected });
      if (replaced.misplaced.length > 0) return verifyFailed(task, replaced.misplaced);
      return resultOk({ stats: statsOf(expected.length, 0), backupPath: replaced.backupPath });
    });
  } finally {
    await staging.remove();
  }
}

async function refuseLocked({ xplanePath, locks }: InstallDeps, { targetPath: path }: InstallTask) {
  // Null means that nothing stands in the way, so that callers can chain such checks with `??`.
  const isLocked = await isTargetLocked(locks, xplanePath, path);
  return isLocked ? resultErr({ code: 'LOCKED', path }) : null;
}

/** A clean install takes the whole folder, in which there can be aircraft that nobody spoke of. */
async function refuseTakingOthers(
  { targetPath: path, installMode }: InstallTask,
  expected: readonly ExpectedFile[],
) {
  if (installMode !== 'clean') return null;
  // Holds the folders that directly contain a new file: `Extra/Plane/plane.acf` gives
  // `extra/plane`, but not `extra`. An aircraft found in a folder of that name is one that the new
  // add-on brings itself, so it doesn't stop the installation. Case and kind of slash are evened
  // out on both sides of the comparison.
  const brought = new Set(expected.map((file) => dirname(file.path).toLowerCase()));
  const files = (await findInnerAircraft(path)).filter(
    (folder) => !brought.has(withSlashes(folder).toLowerCase()),
  );
  return files.length > 0 ? resultErr({ code: 'HOLDS_AIRCRAFT', path, files }) : null;
}

const verifyFailed = ({ targetPath: path }: InstallTask, misplaced: readonly ExpectedFile[]) =>
  resultErr({ code: 'VERIFY_FAILED', path, files: nameMisplaced(misplaced) });

/** On X-Plane's volume if possible, so that the add-on only has to be renamed in the end. */
async function createStaging(
  { xplanePath, journal }: InstallDeps,
  targetPath: string,
): Promise<WorkFolder> {
  // The random part keeps tasks that unpack at the same time out of each other's folders.
  const name = `.corvane-staging-${randomUUID()}`;
  for (const folder of [xplanePath, dirname(targetPath), tmpdir()]) {
    try {
      // Has to be awaited here, or a folder that can't be created would reject past the `catch`
      // and the next one would never be tried.
      return await journal.createFolder(join(folder, name));
    } catch (error) {
      // A fatal error ends the search, any other moves on to the next folder.
      if (isFatalWriteError(error)) throw error;
    }
  }
  const error = new Error(`No writable staging folder for ${targetPath}`);
  // The code lets `installTask` report this as `EACCES` instead of `UNKNOWN`.
  throw Object.assign(error, { code: 'EACCES' });
}

/** Null where the system doesn't tell. */
const freeBytes = (folder: string): Promise<number | null> =>
  statfs(folder).then(
    ({ bavail, bsize }) => bavail * bsize,
    () => null,
  );

/** Opens the archive that holds the add-on, through those that it lies in. */
async function withTaskSource<Value>(
  deps: InstallDeps,
  { sourcePath, extractionChain, password }: InstallTask,
  use: (source: AddonSource) => Promise<AddonResult<Value>>,
): Promise<AddonResult<Value>> {
  // Goes one archive deeper with each call. With a chain of two, depth 0 opens the first entry,
  // depth 1 opens the second within it, and depth 2 finds no step and hands over the innermost
  // source. An empty chain uses the outer archive itself. The calls are nested, so each outer
  // archive stays available until the inner ones are done with. All levels get the same password.
  async function follow(source: AddonSource, depth: number): Promise<AddonResult<Value>> {
    const step = extractionChain[depth];
    if (!step) return use(source);
    const { entryPath } = step;
    return withInnerSource(deps, { purpose: 'chain', source, entryPath, password }, (inner) =>
      follow(inner, depth + 1),
    );
  }

  const opened = await openAddonSource(sourcePath);
  if (opened.ok) return follow(opened.value, 0);
  // Looked up only after opening has failed, to tell a file that is gone from one that is there
  // but can't be opened, which keeps its own error.
  const isGone = !(await exists(sourcePath));
  return isGone ? resultErr({ code: 'SOURCE_NOT_FOUND', path: sourcePath }) : opened;
}
