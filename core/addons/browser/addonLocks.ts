import { join } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import { errorText } from '@common/text/errors';
import { folderIdentity } from '@core/addons/folderIdentity';
import { resultErr, resultOk } from '@core/addons/results';
import { jsonFile } from '@core/files/jsonFile';
import { usableEntries } from '@core/files/usableEntries';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';

export type LockedKind = 'aircraft' | 'plugins';

const names = usableEntries(z.string()).catch([]);
const locksSchema = z.object({
  aircraft: names,
  plugins: names,
  /** Marks of locks that nobody asked for, such as "aircraft:folder name". */
  autoLocked: names,
});

export type AddonLocks = ReturnType<typeof createAddonLocks>;

/** The add-ons that the pilot protects against changes. */
export function createAddonLocks(userDataFolder: string, logger: Pick<Logger, 'addon'>) {
  const path = join(userDataFolder, 'addon_locks.json');
  const file = jsonFile(path, locksSchema, logger.addon);
  let known: z.infer<typeof locksSchema> = { aircraft: [], plugins: [], autoLocked: [] };
  /** Locks hold on while the file can't be read. */
  const read = () => {
    known = file.read() ?? known;
    return known;
  };
  const isSame = (name: string) => (other: string) => other.toLowerCase() === name.toLowerCase();

  return {
    /** Whether a folder below that of all add-ons of the kind is locked, however its path is written. */
    async isLocked(kind: LockedKind, root: string, name: string): Promise<boolean> {
      const locked = read()[kind];
      if (locked.length === 0 || locked.some(isSame(name))) return locked.length > 0;
      const identity = await folderIdentity(join(root, name));
      const identities = await Promise.all(locked.map((one) => folderIdentity(join(root, one))));
      return identity !== null && identities.includes(identity);
    },

    withLocks<Row extends { folderName: string }>(kind: LockedKind, rows: readonly Row[]) {
      const locked = new Set(read()[kind].map((name) => name.toLowerCase()));
      return rows.map((row) => ({ ...row, locked: locked.has(row.folderName.toLowerCase()) }));
    },

    /** Answers whether the add-on is locked from now on. */
    toggle(kind: LockedKind, name: string): AddonResult<boolean> {
      const locks = read();
      const others = locks[kind].filter((other) => !isSame(name)(other));
      const isLocked = others.length === locks[kind].length;
      const changed = isLocked
        ? { ...locks, [kind]: [...others, name] }
        : {
            ...locks,
            [kind]: others,
            autoLocked: locks.autoLocked.filter((mark) => mark !== `${kind}:${name.toLowerCase()}`),
          };
      try {
        file.save(changed, 2);
        return resultOk(isLocked);
      } catch (error) {
        // An add-on that only seems to be protected is worse than one that is not.
        return resultErr({ code: 'TOGGLE_FAILED', path, reason: errorText(error) });
      }
    },
  };
}
