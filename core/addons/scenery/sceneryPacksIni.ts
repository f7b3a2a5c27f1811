import { readFile, rename, rm } from 'node:fs/promises';
import { basename, isAbsolute, resolve, sep } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import { errorCodeOf, errorText } from '@common/text/errors';
import { isPathInside } from '@core/addons/addonFiles';
import { followLinks } from '@core/addons/followLinks';
import { resultErr, resultOk, toFileInUseError } from '@core/addons/results';
import { replaceFile } from '@core/files/replaceFile';
import { whenReleased } from '@core/files/whenReleased';

/** X-Plane's list of scenery packs: it loads them from the top, and the highest wins. */

export interface SceneryIniLine {
  folderName: string;
  enabled: boolean;
  /** The path as written, where it is not simply the pack's folder in Custom Scenery. */
  sceneryPath: string | null;
}

export interface SceneryIniEntry extends SceneryIniLine {
  /** Empty for X-Plane's own airports. */
  fullPath: string;
}

/** A comment, or whatever else only its author and X-Plane know the meaning of. */
export interface SceneryIniNote {
  text: string;
}

export type SceneryIniRow = SceneryIniEntry | SceneryIniNote;

export const isPackRow = (row: SceneryIniRow): row is SceneryIniEntry => !('text' in row);

/** Stands for the airports that X-Plane comes with. */
export const GLOBAL_AIRPORTS = '*GLOBAL_AIRPORTS*';

const HEADER = ['I', '1000 Version', 'SCENERY', ''];
/** A list that X-Plane was kept from writing whole can lack it. */
export const hasSceneryHeader = (text: string) => /^\s*[IA]\s+1000\b.*\s+SCENERY\b/.test(text);
const HEADER_LINE = /^(I|A|SCENERY|1000.*)?$/;
const PACK_LINE = /^SCENERY_PACK(_DISABLED)? (.+)$/;

export async function readSceneryPacksIni(
  iniPath: string,
  xplanePath: string,
): Promise<AddonResult<SceneryIniRow[]>> {
  const list = await readSceneryList(iniPath, xplanePath);
  return list.ok ? resultOk(list.value.rows) : list;
}

/** The text tells later whether somebody else has written the list meanwhile. */
export async function readSceneryList(
  iniPath: string,
  xplanePath: string,
): Promise<AddonResult<{ text: string; rows: SceneryIniRow[] }>> {
  try {
    const text = await readFile(iniPath, 'utf8');
    if (!hasSceneryHeader(text)) {
      return resultErr({ code: 'INI_PARSE_ERROR', line: 1, content: 'It has no header' });
    }
    return resultOk({ text, rows: parseSceneryPacksIni(text, xplanePath) });
  } catch (error) {
    if (errorCodeOf(error) === 'ENOENT') return resultErr({ code: 'INI_NOT_FOUND', path: iniPath });
    return resultErr({ code: 'INI_PARSE_ERROR', line: 0, content: errorText(error) });
  }
}

function parseSceneryPacksIni(content: string, xplanePath: string): SceneryIniRow[] {
  return content.split('\n').flatMap((line): SceneryIniRow[] => {
    const text = line.trim();
    if (HEADER_LINE.test(text)) return [];
    const [, disabled, path] = PACK_LINE.exec(text) ?? [];
    const entry = path ? readEntry(path.trim(), !disabled, xplanePath) : null;
    return [entry ?? { text }];
  });
}

/** Null for a path that leads out of X-Plane's folder without saying so. */
function readEntry(path: string, enabled: boolean, xplanePath: string): SceneryIniEntry | null {
  if (path === GLOBAL_AIRPORTS) {
    return { folderName: GLOBAL_AIRPORTS, fullPath: '', enabled, sceneryPath: null };
  }
  const fullPath = resolve(xplanePath, path);
  if (!isAbsolute(path) && !isPathInside(xplanePath, fullPath)) return null;
  const folderName = basename(fullPath) || fullPath;
  const sceneryPath = path.replace(/\/$/, '');
  const isPlain = sceneryPath === plainPath(folderName);
  return { folderName, fullPath, enabled, sceneryPath: isPlain ? null : sceneryPath };
}

/**
 * Replaces the list whole or not at all. Answers false where it is no longer what the change was made
 * for: X-Plane writes it too.
 */
export async function writeSceneryPacksIni(
  iniPath: string,
  lines: readonly (SceneryIniLine | SceneryIniNote)[],
  formerText: string,
): Promise<AddonResult<boolean>> {
  const texts = lines.map((line) =>
    'text' in line
      ? line.text
      : `SCENERY_PACK${line.enabled ? '' : '_DISABLED'} ${writtenPath(line)}`,
  );
  let newPath = `${iniPath}.new`;
  try {
    // Pilots with several installations can have a link to one list.
    const place = await followLinks(iniPath);
    newPath = `${place}.new`;
    await replaceFile(newPath, `${[...HEADER, ...texts].join('\n')}\n`);
    const isReplaced = await whenReleased(async () => {
      // As late as can be.
      const isStillSame = (await readFile(iniPath, 'utf8')) === formerText;
      await (isStillSame ? rename(newPath, place) : rm(newPath));
      return isStillSame;
    });
    return resultOk(isReplaced);
  } catch (error) {
    await whenReleased(() => rm(newPath, { force: true }));
    const inUse = toFileInUseError(error);
    if (inUse) return resultErr({ ...inUse, path: iniPath, fileName: basename(iniPath) });
    return resultErr({ code: 'WRITE_FAILED', path: iniPath, reason: errorText(error) });
  }
}

export function writtenPath({ folderName, sceneryPath }: SceneryIniLine): string {
  if (folderName === GLOBAL_AIRPORTS) return GLOBAL_AIRPORTS;
  const path = sceneryPath ?? plainPath(folderName);
  // On Windows it can end in a backslash.
  return path.endsWith(sep) ? path : `${path}/`;
}

/** Where a pack itself, or the link or shortcut to it, lies on the disk. */
export const placeOnDisk = ({ folderName, sceneryPath }: SceneryIniLine, xplanePath: string) =>
  resolve(xplanePath, sceneryPath ?? plainPath(folderName));

/** How the list names a pack whose folder lies in Custom Scenery. */
export const plainPath = (folderName: string) => `Custom Scenery/${folderName}`;
