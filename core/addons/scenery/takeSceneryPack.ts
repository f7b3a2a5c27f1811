import { lstat, realpath } from 'node:fs/promises';
import { join, parse } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import { errorText } from '@common/text/errors';
import { isPathInside } from '@core/addons/addonFiles';
import { resultErr, resultOk, toFileInUseError } from '@core/addons/results';
import type { TakeAway, TakenAway } from '@core/addons/takeAway';
import { isShortcut } from '@core/files/shortcut';

export interface TakenPack extends TakenAway {
  wasSymlink: boolean;
}

/** Takes a pack away from the disk. Of one behind a link or shortcut only that goes. */
export async function takeSceneryPack(
  place: string,
  { xplanePath, takeAway }: { xplanePath: string; takeAway: TakeAway },
): Promise<AddonResult<TakenPack>> {
  try {
    const found = await lstat(place);
    const wasSymlink = found.isSymbolicLink() || (found.isFile() && isShortcut(place));
    if (!wasSymlink && (await holdsXPlane(place, xplanePath))) {
      return resultErr({ code: 'DELETE_FAILED', path: place, reason: 'Not a scenery pack' });
    }
    return resultOk({ ...(await takeAway(place)), wasSymlink });
  } catch (error) {
    return resultErr(
      toFileInUseError(error) ?? { code: 'DELETE_FAILED', path: place, reason: errorText(error) },
    );
  }
}

/** A line of X-Plane's list can name any folder: a whole drive, X-Plane itself, all its sceneries. */
async function holdsXPlane(folder: string, xplanePath: string): Promise<boolean> {
  const path = await realpath(folder);
  const kept = await Promise.all(
    [xplanePath, join(xplanePath, 'Custom Scenery')].map((each) => realpath(each)),
  );
  return (
    parse(path).root === path || kept.some((each) => each === path || isPathInside(path, each))
  );
}
