import type { Dirent } from 'node:fs';
import { lstat, mkdir, readdir, realpath, rmdir, stat } from 'node:fs/promises';
import { dirname, join, relative, sep } from 'node:path';
import type { AddonBackup } from '@common/addons/addonBackup';
import type { AddonResult } from '@common/addons/addonResult';
import { mapWithConcurrency } from '@common/async/mapWithConcurrency';
import { errorText } from '@common/text/errors';
import { isPathInside } from '@core/addons/addonFiles';
import { resultErr, resultOk, toFileInUseError } from '@core/addons/results';
import type { TakeAway } from '@core/addons/takeAway';
import { jsonFile } from '@core/files/jsonFile';
import { exists } from '@core/files/pathChecks';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';

const OWN_ROOT = join('Output', 'addon_backups');
const ROOT_ON_OTHER_DRIVE = 'Corvane add-on backups';
const FILES_AT_ONCE = 12;

/** The folder of one backup is called after its time, such as "2027-03-01 18.05.09". */
const TIME_NAME = /^(\d{4}-\d\d-\d\d) (\d\d)\.(\d\d)\.(\d\d)( \(\d+\))?$/;

export type AddonBackups = ReturnType<typeof createAddonBackups>;

/**
 * What installations have replaced, until the pilot throws it away. Each add-on has a folder that
 * mirrors its place below X-Plane's, on its own drive, so that nothing has to be copied.
 */
export function createAddonBackups(userDataFolder: string, logger: Pick<Logger, 'addon'>) {
  const path = join(userDataFolder, 'addon-backup-places.json');
  /** Beside add-ons that the pilot keeps on other drives. */
  const otherRoots = jsonFile(path, z.array(z.string()), logger.addon);

  async function chooseRoot(xplanePath: string, targetPath: string): Promise<string> {
    const ownRoot = join(xplanePath, OWN_ROOT);
    const target = await realpath(targetPath);
    const drive = await driveOf(dirname(target));
    if (drive === (await driveOf(xplanePath))) return ownRoot;

    const beside = dirname(await findLinkedFolder(xplanePath, targetPath));
    const root = join(beside, ROOT_ON_OTHER_DRIVE);
    try {
      if ((await driveOf(beside)) !== drive) return ownRoot;
      await mkdir(root, { recursive: true });
    } catch {
      // Not the pilot's to write into: then it is copied.
      return ownRoot;
    }
    const known = otherRoots.read() ?? [];
    // A backup in a place that nobody remembers would never be shown.
    return known.includes(root) || otherRoots.write([...known, root]) ? root : ownRoot;
  }

  async function list(xplanePath: string): Promise<AddonBackup[]> {
    const roots = [join(xplanePath, OWN_ROOT), ...(otherRoots.read() ?? [])];
    const found = await Promise.all(roots.map((root) => findBackups(root)));
    return found.flat().sort((a, b) => b.replacedAt - a.replacedAt);
  }

  return {
    /** A folder that isn't there yet, for what is about to be replaced. */
    async choosePlace(xplanePath: string, targetPath: string): Promise<string> {
      const root = await chooseRoot(xplanePath, targetPath);
      const place = join(root, relative(xplanePath, targetPath), timeName(new Date()));
      for (let count = 1; ; count += 1) {
        const free = count === 1 ? place : `${place} (${count})`;
        if (!(await exists(free))) return free;
      }
    },

    list,

    async throwAway(xplanePath: string, path: string, takeAway: TakeAway): Promise<AddonResult> {
      const backup = (await list(xplanePath)).find((one) => one.path === path);
      // The second half of a double click finds it gone, which is what was asked for.
      if (!backup)
        return (await exists(path)) ? resultErr({ code: 'NOT_FOUND', path }) : resultOk();
      try {
        for (const name of await timesIn(path)) await takeAway(join(path, name));
      } catch (error) {
        const reason = errorText(error);
        return resultErr(toFileInUseError(error) ?? { code: 'DELETE_FAILED', path, reason });
      }
      const levels = backup.addonPath.split(sep).length;
      await removeEmptyFolders(path, levels);
      return resultOk();
    },
  };
}

/**
 * The outermost folder on an add-on's drive that links lead to from X-Plane's: whatever lies in it,
 * X-Plane would load.
 */
async function findLinkedFolder(xplanePath: string, targetPath: string): Promise<string> {
  const target = await realpath(targetPath);
  let path = xplanePath;
  for (const name of relative(xplanePath, targetPath).split(sep)) {
    path = join(path, name);
    const end = await realpath(path);
    if (isPathInside(end, target)) return end;
  }
  return target;
}

const driveOf = async (path: string) => (await stat(path)).dev;

function timeName(time: Date): string {
  const two = (value: number) => String(value).padStart(2, '0');
  const day = [time.getFullYear(), two(time.getMonth() + 1), two(time.getDate())].join('-');
  return `${day} ${[time.getHours(), time.getMinutes(), time.getSeconds()].map(two).join('.')}`;
}

const timeOf = (name: string) => Date.parse(name.replace(TIME_NAME, '$1T$2:$3:$4'));

async function findBackups(root: string, addonPath = ''): Promise<AddonBackup[]> {
  const path = join(root, addonPath);
  const names = (await list(path)).flatMap((entry) => (entry.isDirectory() ? entry.name : []));
  const times = names.filter((name) => TIME_NAME.test(name));
  const within = names
    .filter((name) => !TIME_NAME.test(name))
    .map((name) => findBackups(root, join(addonPath, name)));
  const others = (await Promise.all(within)).flat();
  if (times.length === 0) return others;
  const replacedAt = Math.max(...times.map(timeOf));
  const sizes = await Promise.all(times.map((name) => sizeOf(join(path, name))));
  const bytes = sizes.reduce((sum, size) => sum + size, 0);
  return [{ path, addonPath, replacedAt, bytes }, ...others];
}

const timesIn = async (path: string) =>
  (await readdir(path)).filter((name) => TIME_NAME.test(name));

async function sizeOf(folder: string): Promise<number> {
  const sizes = await mapWithConcurrency(await list(folder), FILES_AT_ONCE, async (entry) => {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) return sizeOf(path);
    return lstat(path).then(
      ({ size }) => size,
      () => 0,
    );
  });
  return sizes.reduce((sum, size) => sum + size, 0);
}

/** As many levels up, or to the first that holds something. */
async function removeEmptyFolders(path: string, levels: number): Promise<void> {
  const isRemoved = await rmdir(path).then(
    () => true,
    () => false,
  );
  if (isRemoved && levels > 1) await removeEmptyFolders(dirname(path), levels - 1);
}

/** A drive that is away has none to show. */
const list = (folder: string): Promise<Dirent[]> =>
  readdir(folder, { withFileTypes: true }).catch(() => []);
