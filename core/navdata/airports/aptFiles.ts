import type { Logger } from '@core/logging/logger';
import { prepareQuery, type SqliteConnection } from '../cache/sqlite';

/** Raise this when `apt.dat` files are read in another way: all airports are then read again. */
const AIRPORT_SCANNER_VERSION = 7;
/** The row of `apt_file_meta` that holds the version in place of a file's time. */
export const SCANNER_ROW = '#scanner';

export interface AptFile {
  path: string;
  mtimeMs: number;
}

/** How the `apt.dat` files differ from those that the cached airports were read from. */
export interface AptFileValidity {
  needsReload: boolean;
  isFirstLaunch: boolean;
  changedFiles: string[];
  newFiles: string[];
  deletedFiles: string[];
  /** The simulator looks for airports in another order. */
  orderChanged: boolean;
  scannerChanged: boolean;
}

export function compareAptFiles(connection: SqliteConnection, files: AptFile[]): AptFileValidity {
  const rows = prepareQuery<{ path: string; mtime: number }>(
    connection,
    'SELECT path, mtime FROM apt_file_meta ORDER BY place',
  ).all();
  const stored = new Map(rows.map(({ path, mtime }) => [path, mtime]));
  const scannerVersion = stored.get(SCANNER_ROW);
  stored.delete(SCANNER_ROW);

  const isFirstLaunch = stored.size === 0;
  const listed = new Set(files.map(({ path }) => path));
  const known = files.filter(({ path }) => stored.has(path));
  const newFiles = files.filter(({ path }) => !stored.has(path)).map(({ path }) => path);
  const changedFiles = known
    .filter(({ path, mtimeMs }) => stored.get(path) !== mtimeMs)
    .map(({ path }) => path);
  const deletedFiles = [...stored.keys()].filter((path) => !listed.has(path));
  const storedOrder = [...stored.keys()].filter((path) => listed.has(path));
  const orderChanged = known.some(({ path }, place) => path !== storedOrder[place]);
  const scannerChanged = !isFirstLaunch && scannerVersion !== AIRPORT_SCANNER_VERSION;
  return {
    needsReload:
      scannerChanged ||
      orderChanged ||
      newFiles.length + changedFiles.length + deletedFiles.length > 0,
    isFirstLaunch,
    changedFiles,
    newFiles,
    deletedFiles,
    orderChanged,
    scannerChanged,
  };
}

export function logAptChanges(validity: AptFileValidity, logger: Pick<Logger, 'data'>): void {
  const { scannerChanged, orderChanged, changedFiles, newFiles, deletedFiles } = validity;
  if (scannerChanged) {
    logger.data.info('Airport cache written by an older scanner, rebuilding');
  }
  if (orderChanged) logger.data.info('The order of the scenery packs has changed');
  for (const [kind, files] of [
    ['Changed', changedFiles],
    ['New', newFiles],
    ['Deleted', deletedFiles],
  ] as const) {
    if (files.length > 0) logger.data.info(`${kind} apt.dat files: ${files.length}`);
  }
}

/** Airports that the last scan found in all files; 0 before the first one. */
export function sumAptFileAirportCounts(connection: SqliteConnection): number {
  const sum = connection.prepare('SELECT sum(airport_count) AS sum FROM apt_file_meta').get()?.sum;
  return Number(sum ?? 0);
}

/** Notes the files as read; their times are those from before the reading began. */
export function writeAptFileMeta(
  connection: SqliteConnection,
  files: AptFile[],
  airportCounts: Map<string, number>,
): void {
  connection.exec('DELETE FROM apt_file_meta');
  const insert = connection.prepare('INSERT OR REPLACE INTO apt_file_meta VALUES (?, ?, ?, ?)');
  for (const [place, { path, mtimeMs }] of files.entries()) {
    insert.run(path, mtimeMs, airportCounts.get(path) ?? 0, place);
  }
  insert.run(SCANNER_ROW, AIRPORT_SCANNER_VERSION, 0, files.length);
}
