import { fileMtimeMs } from '@core/files/dirEntries';
import { prepareQuery, type SqliteConnection } from './sqlite';

export type NavDataType =
  'navaids' | 'waypoints' | 'airways' | 'airspaces' | 'user-navaids' | 'user-waypoints';

type NavSourceType = 'navigraph' | 'xplane-default' | 'unknown';

export type CacheValidity = { needsReload: false } | { needsReload: true; reason: string };

/**
 * Raise a number when its reader answers other records: every cache of that type is then read
 * again.
 */
const PARSER_VERSIONS: Record<NavDataType, number> = {
  navaids: 3,
  waypoints: 1,
  airways: 3,
  airspaces: 1,
  'user-navaids': 1,
  'user-waypoints': 1,
};

interface NavFileMeta {
  path: string;
  mtime: number;
  sourceType: NavSourceType;
  parserVersion: number;
}

const VALID: CacheValidity = { needsReload: false };
const stale = (reason: string): CacheValidity => ({ needsReload: true, reason });

export function sourceTypeFromPath(path: string): NavSourceType {
  if (path.includes('Custom Data')) return 'navigraph';
  if (path.includes('Resources') && path.includes('default data')) return 'xplane-default';
  return 'unknown';
}

function readNavFileMeta(connection: SqliteConnection, type: NavDataType): NavFileMeta | null {
  return prepareQuery<NavFileMeta, [type: string]>(
    connection,
    `SELECT path, mtime, source_type AS sourceType, parser_version AS parserVersion
     FROM nav_file_meta WHERE data_type = ?`,
  ).first(type);
}

/** Whether the cached records are still those of the file. */
export function checkNavFileValidity(
  connection: SqliteConnection,
  path: string,
  type: NavDataType,
): CacheValidity {
  const stored = readNavFileMeta(connection, type);
  const sourceType = sourceTypeFromPath(path);
  const mtimeMs = fileMtimeMs(path);
  if (!stored) return stale('No cached data');
  if (stored.parserVersion !== PARSER_VERSIONS[type]) return stale('Parser updated');
  if (stored.sourceType !== sourceType) {
    return stale(`Source changed: ${stored.sourceType} → ${sourceType}`);
  }
  if (stored.path !== path) return stale('File path changed');
  if (mtimeMs === null) return stale('File not found');
  return stored.mtime === mtimeMs ? VALID : stale('File modified');
}

/** Whether the cached records still fit a file of the pilot's own, which need not exist. */
export function checkOptionalNavFileValidity(
  connection: SqliteConnection,
  path: string,
  type: NavDataType,
): CacheValidity {
  const stored = readNavFileMeta(connection, type);
  const mtimeMs = fileMtimeMs(path);
  if (!stored) return mtimeMs === null ? VALID : stale(`${type} file added`);
  if (mtimeMs === null) return stale(`${type} file removed`);
  if (stored.path !== path) return stale(`${type} file path changed`);
  return stored.mtime === mtimeMs ? VALID : stale(`${type} file modified`);
}

/**
 * A file that was read. Its time is the one from before the reading, so that later changes show.
 */
export interface ReadNavFile {
  path: string;
  mtimeMs: number;
  recordCount: number;
}

/** Notes which file the records of a type come from; null when there is none. */
export function writeNavFileMeta(
  connection: SqliteConnection,
  type: NavDataType,
  file: ReadNavFile | null,
): void {
  connection.prepare('DELETE FROM nav_file_meta WHERE data_type = ?').run(type);
  if (!file) return;
  connection
    .prepare(
      `INSERT OR REPLACE INTO nav_file_meta
       (path, mtime, record_count, data_type, source_type, parser_version)
       VALUES (?, ?, ?, ?, ?, ?)`,
    )
    .run(
      file.path,
      file.mtimeMs,
      file.recordCount,
      type,
      sourceTypeFromPath(file.path),
      PARSER_VERSIONS[type],
    );
}

/** Files that are too damaged to be used. Newer readers try them again. */
const DAMAGED = `damaged for ${Object.values(PARSER_VERSIONS).join('.')}: `;

/** Keeps for later runs which state of a file is damaged, so that they needn't read it again. */
export function storeDamagedFile(connection: SqliteConnection, path: string, state: string): void {
  connection.prepare('INSERT OR REPLACE INTO metadata VALUES (?, ?)').run(DAMAGED + path, state);
}

export const readDamagedFiles = (connection: SqliteConnection) =>
  prepareQuery<{ key: string; state: string }, [pattern: string]>(
    connection,
    'SELECT key, value AS state FROM metadata WHERE key LIKE ?',
  )
    .all(`${DAMAGED}%`)
    .map(({ key, state }) => ({ path: key.slice(DAMAGED.length), state }));

export function forgetDamagedFiles(connection: SqliteConnection): void {
  connection.exec("DELETE FROM metadata WHERE key LIKE 'damaged for %'");
}
