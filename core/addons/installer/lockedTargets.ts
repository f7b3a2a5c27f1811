import { join, relative } from 'node:path';
import { isPathInside } from '@core/addons/addonFiles';
import type { AddonLocks } from '@core/addons/browser/addonLocks';

/** Whether an installation would change an add-on that the pilot has locked. Liveries may be added. */
export async function isTargetLocked(
  locks: Pick<AddonLocks, 'isLocked'>,
  xplanePath: string,
  targetPath: string,
): Promise<boolean> {
  const roots = {
    aircraft: join(xplanePath, 'Aircraft'),
    plugins: join(xplanePath, 'Resources', 'plugins'),
  };
  for (const kind of ['aircraft', 'plugins'] as const) {
    const root = roots[kind];
    const isInside = isPathInside(root, targetPath);
    if (isInside && (await locks.isLocked(kind, root, relative(root, targetPath)))) return true;
  }
  return false;
}
