import { join } from 'node:path';
import { isShortcut } from '@core/files/shortcut';
import { type AddonLog, findPackFolder } from './packFolders';
import { readSceneryFolder } from './sceneryFolder';
import {
  GLOBAL_AIRPORTS,
  isPackRow,
  plainPath,
  type SceneryIniEntry,
  type SceneryIniLine,
  type SceneryIniNote,
  type SceneryIniRow,
} from './sceneryPacksIni';

export type SceneryLine = SceneryIniLine | SceneryIniNote;

/** A pack that is there, with all lines that lead to its folder. X-Plane loads it where the first stands. */
export interface PackRow {
  pack: SceneryIniEntry;
  lines: SceneryIniLine[];
}

/** Keeps its place: a comment, or a pack that is away for now, as drives and what links lead to can be. */
interface OtherRow {
  pack: null;
  lines: SceneryLine[];
}

export type SceneryRow = PackRow | OtherRow;

export const isPack = (row: SceneryRow): row is PackRow => row.pack !== null;

/**
 * X-Plane's list, below the packs that it has yet to hear of: X-Plane puts these at the top too. Only
 * packs whose own folder in Custom Scenery is gone are left out.
 */
export async function findSceneryRows(
  rows: readonly SceneryIniRow[],
  xplanePath: string,
  logger: AddonLog,
): Promise<SceneryRow[]> {
  const folder = await readSceneryFolder(join(xplanePath, 'Custom Scenery'));
  const found = await Promise.all(
    rows.map(async (row): Promise<LocatedRow | null> => {
      const other = { row: { pack: null, lines: [row] }, identity: null };
      if (!isPackRow(row)) return other;
      const isPlain = folder.hasFolder(row.fullPath);
      const fullPath = isPlain ? row.fullPath : await findPackFolder(row, logger);
      // Of all others, somebody may only have taken the drive.
      if (fullPath === null) return folder.isMissing(row.fullPath) ? null : other;
      const identity =
        row.folderName === GLOBAL_AIRPORTS ? GLOBAL_AIRPORTS : await folder.identify(fullPath);
      return { row: { pack: { ...row, fullPath }, lines: [row] }, identity };
    }),
  );

  const known = new Map<string, PackRow>();
  const listed: SceneryRow[] = [];
  for (const { row, identity } of found.filter((each) => each !== null)) {
    const first = identity === null ? undefined : known.get(identity);
    if (first && isPack(row)) {
      first.lines.push(...row.lines);
      first.pack.enabled ||= row.pack.enabled;
    } else {
      listed.push(row);
      if (identity !== null && isPack(row)) known.set(identity, row);
    }
  }
  const unlisted: SceneryRow[] = [];
  for (const { name, fullPath, isShortcut: isBehindShortcut } of await folder.findPacks(logger)) {
    const identity = await folder.identify(fullPath);
    if (identity === null || known.has(identity)) continue;
    const line = {
      folderName: name,
      enabled: true,
      sceneryPath: isBehindShortcut ? plainPath(name) : null,
    };
    const row = { pack: { ...line, fullPath }, lines: [line] };
    known.set(identity, row);
    unlisted.push(row);
  }
  return namePacks([...unlisted, ...listed]);
}

interface LocatedRow {
  row: SceneryRow;
  /** The same for all lines that lead to one folder. */
  identity: string | null;
}

/**
 * Packs are known by their folder's name, and those behind a shortcut by the shortcut's. Where two
 * would have the same name, the one that lies elsewhere goes by its path.
 */
function namePacks(rows: readonly SceneryRow[]): SceneryRow[] {
  const isPlain = ({ folderName, sceneryPath }: SceneryIniEntry) =>
    sceneryPath === null && !isShortcut(folderName);
  const taken = new Set(rows.flatMap(({ pack }) => (pack && isPlain(pack) ? pack.folderName : [])));
  return rows.map((row) => {
    if (!isPack(row) || isPlain(row.pack)) return row;
    const { pack } = row;
    const sceneryPath = pack.sceneryPath ?? plainPath(pack.folderName);
    const name = pack.folderName.replace(/\.lnk$/i, '');
    const folderName = taken.has(name) ? sceneryPath : name;
    taken.add(folderName);
    return { ...row, pack: { ...pack, folderName, sceneryPath } };
  });
}

/** The named packs in their new order. All others keep their places. */
export function reorderRows(rows: readonly SceneryRow[], names: Iterable<string>): SceneryRow[] {
  const byName = new Map(rows.flatMap((row) => (isPack(row) ? [[row.pack.folderName, row]] : [])));
  const ordered = [...new Set(names)].flatMap((name) => byName.get(name) ?? []);
  const moved = new Set<SceneryRow>(ordered);
  const next = ordered.values();
  return rows.map((row) => (moved.has(row) ? (next.next().value ?? row) : row));
}

export const linesOf = (rows: readonly SceneryRow[]): SceneryLine[] =>
  rows.flatMap((row): readonly SceneryLine[] => row.lines);
