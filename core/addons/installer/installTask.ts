import { randomUUID } from 'node:crypto';
import { statfs } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import { describeInstallError } from '@common/addons/describeInstallError';
import type { ExtractStats, InstallTask, InstallTaskResult } from '@common/addons/installTask';
import { errorText } from '@common/text/errors';
import { type AddonSource, openAddonSource } from '@core/addons/archives/addonSource';
import type { ExtractRequest } from '@core/addons/archives/archiveEntries';
import type { Archives } from '@core/addons/archives/archives';
import { isFatalWriteError } from '@core/addons/archives/writeFiles';
import { errorCodeOf, resultErr, resultOk } from '@core/addons/results';
import type { WorkFolder, WorkJournal } from '@core/addons/workJournal';
import { exists } from '@core/files/pathChecks';
import type { Logger } from '@core/logging/logger';
import type { TaskQueue } from '@core/navdata/loading/taskQueue';
import { withInnerSource } from './innerSource';
import { stagedAddon } from './placeAddon';
import { replaceAddon } from './replaceAddon';
import { stageAddon } from './stageAddon';
import { nameMisplaced, statsOf } from './verifyStaged';

export interface InstallDeps {
  xplanePath: string;
  archives: Archives;
  journal: WorkJournal;
  /** Whatever changes X-Plane's folders waits for each other, but not for archives to be unpacked. */
  inTurn: TaskQueue;
  logger: Pick<Logger, 'addon'>;
}

interface Installation {
  task: InstallTask;
  onFile: ExtractRequest['onProgress'];
  onBackup: (path: string) => void;
}

/** Installs one add-on. Nothing in X-Plane's folders changes before the new one is whole. */
export async function installTask(
  deps: InstallDeps,
  task: InstallTask,
  onFile: ExtractRequest['onProgress'],
): Promise<InstallTaskResult> {
  const { addon: log } = deps.logger;
  const { id: taskId, displayName } = task;
  let backupPath: string | null = null;
  const onBackup = (path: string) => {
    backupPath = path;
  };
  try {
    const installed = await install(deps, { task, onFile, onBackup });
    if (installed.ok) {
      return { taskId, success: true, backupPath, verificationStats: installed.value };
    }
    const { error } = installed;
    const text = describeInstallError(error);
    log.warn(`Could not install ${displayName}: ${error.code}: ${text}`);
    const failure = {
      taskId,
      success: false,
      backupPath,
      error: text,
      errorCode: error.code,
    } as const;
    if (error.code !== 'VERIFY_FAILED') return failure;
    return { ...failure, errorParams: { files: error.files.join(', ') } };
  } catch (error) {
    const errorCode = errorCodeOf(error);
    log[errorCode ? 'warn' : 'error'](`Install failed for ${displayName}`, error);
    const text = errorText(error);
    return { taskId, success: false, backupPath, error: text, errorCode: errorCode ?? 'UNKNOWN' };
  }
}

async function install(
  deps: InstallDeps,
  { task, onFile, onBackup }: Installation,
): Promise<AddonResult<ExtractStats>> {
  const { targetPath, estimatedSize } = task;
  const staging = await createStaging(deps, targetPath);
  try {
    const available = await freeBytes(staging.path);
    if (available !== null && available < estimatedSize) {
      return resultErr({ code: 'DISK_SPACE', required: estimatedSize, available });
    }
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

    let { expected, misplaced } = staged.value;
    // Half an add-on can be better than none, but not than a whole one.
    const isLeftAlone = misplaced.length > 0 && (await exists(targetPath));
    if (!isLeftAlone) {
      misplaced = await deps.inTurn(() =>
        replaceAddon(deps, { task, staging, expected, onBackup }),
      );
    }
    return misplaced.length === 0
      ? resultOk(statsOf(expected.length, 0))
      : resultErr({ code: 'VERIFY_FAILED', path: targetPath, files: nameMisplaced(misplaced) });
  } finally {
    await staging.remove();
  }
}

/** On X-Plane's volume if possible, so that the add-on only has to be renamed in the end. */
async function createStaging(
  { xplanePath, journal }: InstallDeps,
  targetPath: string,
): Promise<WorkFolder> {
  const name = `.corvane-staging-${randomUUID()}`;
  for (const folder of [xplanePath, dirname(targetPath), tmpdir()]) {
    try {
      return await journal.createFolder(join(folder, name));
    } catch (error) {
      if (isFatalWriteError(error)) throw error;
    }
  }
  const error = new Error(`No writable staging folder for ${targetPath}`);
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
  const isGone = !(await exists(sourcePath));
  return isGone ? resultErr({ code: 'SOURCE_NOT_FOUND', path: sourcePath }) : opened;
}
