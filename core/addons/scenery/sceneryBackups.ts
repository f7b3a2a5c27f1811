import { readdir, readFile, rm, stat } from 'node:fs/promises';
import { join } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import type { SceneryBackup } from '@common/addons/sceneryPack';
import { errorCodeOf, errorText } from '@common/text/errors';
import { resultErr, resultOk } from '@core/addons/results';
import { replaceFile } from '@core/files/replaceFile';

/** Earlier states of X-Plane's list of scenery packs, in a folder of their own. */

const BACKUP_NAME = /^scenery_packs_.*\.ini$/;
const MAX_BACKUPS = 10;

/** Answers the path of the new backup. Only the newest few are kept. */
export async function backupSceneryPacksIni(
  iniPath: string,
  backupFolder: string,
): Promise<AddonResult<string>> {
  const time = new Date().toISOString().replace(/[:.]/g, '-');
  const path = join(backupFolder, `scenery_packs_${time}.ini`);
  try {
    // Written anew, since a copy can keep the time of its original and would count as old.
    await replaceFile(path, await readFile(iniPath));
  } catch (error) {
    const isMissing = errorCodeOf(error) === 'ENOENT';
    if (isMissing) return resultErr({ code: 'INI_NOT_FOUND', path: iniPath });
    return resultErr({ code: 'BACKUP_FAILED', reason: errorText(error) });
  }
  const outdated = (await listSceneryBackups(backupFolder)).slice(MAX_BACKUPS);
  // One that can't be removed is no reason to stop: the next backup tries again.
  await Promise.allSettled(outdated.map((backup) => rm(backup.path)));
  return resultOk(path);
}

/** The newest first. None when the folder can't be read. */
export async function listSceneryBackups(backupFolder: string): Promise<SceneryBackup[]> {
  const names = await readdir(backupFolder).catch(() => []);
  const backups = await Promise.all(
    names
      .filter((name) => BACKUP_NAME.test(name))
      .map(async (name) => {
        const path = join(backupFolder, name);
        const file = await stat(path).catch(() => null);
        return file?.isFile() ? { path, timestamp: file.mtimeMs } : null;
      }),
  );
  return backups
    .filter((backup) => backup !== null)
    .sort((a, b) => b.timestamp - a.timestamp || b.path.localeCompare(a.path));
}
