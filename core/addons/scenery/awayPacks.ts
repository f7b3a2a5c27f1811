import { dirname } from 'node:path';
import { isPathInside } from '@core/addons/addonFiles';
import { exists, isFolder } from '@core/files/pathChecks';
import { type AddonLog, findPackFolder } from './findSceneryPacks';
import {
  isPackRow,
  placeOnDisk,
  type SceneryIniEntry,
  type SceneryIniLine,
  type SceneryIniNote,
  type SceneryIniRow,
} from './sceneryPacksIni';

/**
 * Packs that are not there and yet weren't removed: their drive is away for now, or that of the link
 * to them. They are in no list that the pilot sees, and must not lose their place in X-Plane's.
 */
export async function findAwayEntries(
  entries: readonly SceneryIniEntry[],
  xplanePath: string,
  logger: AddonLog,
): Promise<Set<SceneryIniEntry>> {
  const isAway = async (entry: SceneryIniEntry): Promise<boolean> => {
    if ((await findPackFolder(entry, logger)) !== null) return false;
    return isPathInside(xplanePath, entry.fullPath)
      ? exists(entry.fullPath)
      : !(await isFolder(dirname(entry.fullPath)));
  };
  const away = await Promise.all(entries.map(isAway));
  return new Set(entries.filter((_entry, index) => away[index]));
}

/** The lines of the packs; notes and packs that are away stand behind the pack that they followed. */
export function withOtherRows(
  packs: readonly SceneryIniLine[],
  rows: readonly SceneryIniRow[],
  away: ReadonlySet<SceneryIniEntry>,
  xplanePath: string,
): (SceneryIniLine | SceneryIniNote)[] {
  const placeOf = (line: SceneryIniLine) => placeOnDisk(line, xplanePath);
  const atTheTop: (SceneryIniLine | SceneryIniNote)[] = [];
  /** Each pack with those that follow it. */
  const groups = new Map(packs.map((pack): [string, typeof atTheTop] => [placeOf(pack), [pack]]));
  let group = atTheTop;
  for (const row of rows) {
    const known = isPackRow(row) && groups.get(placeOf(row));
    if (known) group = known;
    else if (!isPackRow(row) || away.has(row)) group.push(row);
  }
  return [atTheTop, ...groups.values()].flat();
}
