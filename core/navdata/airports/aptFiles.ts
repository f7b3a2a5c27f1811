import { stat } from 'node:fs/promises';
import type { Logger } from '@core/logging/logger';
import { prepareQuery, type SqliteConnection } from '../cache/sqlite';
import { globalAptDatPath } from '../sources/dataPaths';
import { scanCustomSceneryPacks } from './customScenery';

/** Raise this when `apt.dat` files are read in another way: all airports are then read again. */
const AIRPORT_SCANNER_VERSION = 5;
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
  scannerChanged: boolean;
}

/** The simulator's own file, then those of the Custom Scenery packs. */
export async function listAptFiles(
  folder: string,
  logger: Pick<Logger, 'data'>,
): Promise<AptFile[]> {
  const packFiles = await scanCustomSceneryPacks(folder, logger);
  return withTimes([globalAptDatPath(folder), ...packFiles]);
}

export async function listCustomAptFiles(
  folder: string,
  logger: Pick<Logger, 'data'>,
): Promise<AptFile[]> {
  return withTimes(await scanCustomSceneryPacks(folder, logger));
}

/** Files whose time can't be read are left out. */
async function withTimes(paths: string[]): Promise<AptFile[]> {
  const times = await Promise.all(paths.map(mtimeMsOf));
  return paths.flatMap((path, index) => {
    const mtimeMs = times[index] ?? null;
    return mtimeMs === null ? [] : [{ path, mtimeMs }];
  });
}

const mtimeMsOf = (path: string): Promise<number | null> =>
  stat(path).then(
    ({ mtimeMs }) => Math.floor(mtimeMs),
    () => null,
  );

export function compareAptFiles(connection: SqliteConnection, files: AptFile[]): AptFileValidity {
  const rows = prepareQuery<{ path: string; mtime: number }>(
    connection,
    'SELECT path, mtime FROM apt_file_meta',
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
  const scannerChanged = !isFirstLaunch && scannerVersion !== AIRPORT_SCANNER_VERSION;
  return {
    needsReload: scannerChanged || newFiles.length + changedFiles.length + deletedFiles.length > 0,
    isFirstLaunch,
    changedFiles,
    newFiles,
    deletedFiles,
    scannerChanged,
  };
}

export function logAptChanges(validity: AptFileValidity, logger: Pick<Logger, 'data'>): void {
  const { scannerChanged, changedFiles, newFiles, deletedFiles } = validity;
  if (scannerChanged) {
    logger.data.info('Airport cache written by an older scanner, rebuilding');
  }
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
  const insert = connection.prepare('INSERT OR REPLACE INTO apt_file_meta VALUES (?, ?, ?)');
  for (const { path, mtimeMs } of files) insert.run(path, mtimeMs, airportCounts.get(path) ?? 0);
  insert.run(SCANNER_ROW, AIRPORT_SCANNER_VERSION, 0);
}
