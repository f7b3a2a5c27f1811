import { lstat, realpath } from 'node:fs/promises';
import { basename, dirname, join, parse } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import { errorText } from '@common/text/errors';
import { isPathInside } from '@core/addons/addonFiles';
import { resultErr, resultOk, toFileInUseError } from '@core/addons/results';
import type { TakeAway } from '@core/addons/takeAway';
import { isShortcut } from '@core/files/shortcut';

interface TakeRequest {
  xplanePath: string;
  /** The folders of the packs that stay. */
  otherPacks: readonly string[];
  takeAway: TakeAway;
}

/** Takes a pack away from the disk. Of one behind a link or shortcut only that goes. */
export async function takeSceneryPack(
  place: string,
  { xplanePath, otherPacks, takeAway }: TakeRequest,
): Promise<AddonResult<{ wasSymlink: boolean }>> {
  try {
    const found = await lstat(place);
    const wasSymlink = found.isSymbolicLink() || (found.isFile() && isShortcut(place));
    const reason = (await isOfXPlane(place, xplanePath))
      ? "It lies in X-Plane's folder, but not in Custom Scenery"
      : !wasSymlink && (await findReasonToStay(place, { xplanePath, otherPacks }));
    if (reason) return resultErr({ code: 'DELETE_FAILED', path: place, reason });
    await takeAway(place);
    return resultOk({ wasSymlink });
  } catch (error) {
    return resultErr(
      toFileInUseError(error) ?? { code: 'DELETE_FAILED', path: place, reason: errorText(error) },
    );
  }
}

/** Whether a folder, or a link in its place, is in X-Plane's own, and not among the sceneries there. */
async function isOfXPlane(place: string, xplanePath: string): Promise<boolean> {
  const around = await realpath(dirname(place));
  const sceneryFolder = await realpath(join(xplanePath, 'Custom Scenery'));
  const path = join(around, basename(place));
  return isPathInside(await realpath(xplanePath), path) && !isPathInside(sceneryFolder, path);
}

/** A line of X-Plane's list can name any folder: a whole drive, X-Plane itself, all its sceneries. */
async function findReasonToStay(
  folder: string,
  { xplanePath, otherPacks }: Pick<TakeRequest, 'xplanePath' | 'otherPacks'>,
): Promise<string | null> {
  const path = await realpath(folder);
  const holds = async (place: string) => {
    const end = await realpath(place);
    return end === path || isPathInside(path, end);
  };
  const sceneryFolder = join(xplanePath, 'Custom Scenery');
  if (parse(path).root === path || (await holds(xplanePath)) || (await holds(sceneryFolder))) {
    return 'Not a scenery pack';
  }
  for (const other of otherPacks) {
    if (await holds(other)) return `${basename(other)} lies in it`;
  }
  return null;
}
