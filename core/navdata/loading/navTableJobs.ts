/*
 * Fills the navigation tables of the SQLite cache from text files and empties them again. A reload
 * reads and parses the main file before it touches the database, then does the same for the
 * pilot's own file where the table has one. The old rows, the new rows and the file meta then
 * change within a single transaction. A main file that is mostly damaged ends the job before that,
 * so the old rows stay in use. Emptying also resets the file meta, so new meta has to be written
 * after it.
 */
import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { decodeText } from '@core/files/decodeText';
import { fileMtimeMs } from '@core/files/dirEntries';
import {
  forgetDamagedFiles,
  type NavDataType,
  type ReadNavFile,
  storeDamagedFile,
  writeNavFileMeta,
} from '../cache/navFileMeta';
import { createNavQueries } from '../cache/navQueries';
import {
  insertAirspaces,
  insertAirways,
  insertNavaids,
  insertWaypoints,
  type NavTable,
} from '../cache/navTables';
import { inTransaction, prepareQuery, type SqliteConnection } from '../cache/sqlite';
import { parseAirspaceFile } from '../readers/airspaceFile';
import { parseEarthAwy } from '../readers/earthAwy';
import { parseEarthFix } from '../readers/earthFix';
import { parseEarthNav } from '../readers/earthNav';
import type { NavParseResult } from '../readers/parseResult';
import { describeNavFileFault, findUserFileFault } from '../sources/navFileFault';
import type { JobContext } from './jobContext';
import { NAV_SOURCES } from './navSources';
import { logParseIssues } from './parseIssues';

/** The jobs that fill and empty a navigation table. */

/** A file that is read, and ready to be stored. */
interface ParsedFile {
  meta: ReadNavFile;
  result: NavParseResult<unknown[]>;
  /**
   * Weighed for the main file alone; a user file is stored with whatever rows could be read from
   * it.
   */
  isMostlyDamaged: boolean;
  /**
   * Holds the parsed rows in a closure, so nothing reaches the database until this is called.
   */
  store: (connection: SqliteConnection) => void;
}

/**
 * Pairs each table's parser with the insert that takes its rows. The function reader is hoisted,
 * which is why it can be called here, above its declaration.
 */
const READERS: Record<NavTable, (path: string) => ParsedFile> = {
  navaids: reader(parseEarthNav, insertNavaids),
  waypoints: reader(parseEarthFix, insertWaypoints),
  airways: reader(parseEarthAwy, insertAirways),
  airspaces: reader(parseAirspaceFile, insertAirspaces),
};

/**
 * Row ties parse and insert to the same record type. Outside, the rows are only unknown[], and
 * store keeps the typed link between the two.
 */
function reader<Row>(
  parse: (text: string) => NavParseResult<Row[]>,
  insert: (connection: SqliteConnection, rows: Row[]) => void,
) {
  return (path: string): ParsedFile => {
    // Taken before the text is read: if the file changes in between, the older time is noted, not
    // one that is newer than the text.
    const mtimeMs = fileMtimeMs(path) ?? 0;
    const text = decodeText(readFileSync(path));
    const result = parse(text);
    const { parsed, skipped, skippedLength } = result.stats;
    // Damage is judged by lines and by length. With 40 records parsed, 41 skipped lines are too
    // many and 40 are not; in a text of 1000 characters, a skipped length of 501 is too much even
    // if it is a single line.
    return {
      meta: { path, mtimeMs, recordCount: result.data.length },
      result,
      isMostlyDamaged: skipped > parsed || skippedLength > text.length / 2,
      store: (connection) => insert(connection, result.data),
    };
  };
}

interface ReloadInput {
  table: NavTable;
  folder: string;
  /** The table's main file. */
  path: string;
  /** Of that file. */
  state: string;
}

/**
 * Reads a table's files and puts their records in place of the old ones. Answers false, and leaves
 * those, where the main file is too damaged to be used.
 */
export function reloadNavTable(
  { connection, logger }: JobContext,
  { table, folder, path, state }: ReloadInput,
): boolean {
  const { label, recordName, userFile } = NAV_SOURCES[table];
  const read = READERS[table];
  const main = read(path);
  logParseIssues(label, main.result, logger);
  // Many airspaces are circles, which are not read.
  if (table !== 'airspaces' && main.isMostlyDamaged) {
    logger.data.warn(`${path} is left out: most of it is damaged`);
    // Comes before the transaction, so the table's rows and its file meta stay as they were.
    storeDamagedFile(connection, path, state);
    return false;
  }
  const user = userFile ? readUserFile(userFile.filePath(folder), read, logger) : null;
  if (user?.result) logParseIssues(`User ${recordName}`, user.result, logger);
  if (user && user.meta.recordCount > 0) {
    logger.data.info(
      `Merged ${user.meta.recordCount} pilot ${recordName} from ${basename(user.meta.path)}`,
    );
  }

  const insertStartedAt = performance.now();
  inTransaction(connection, () => {
    // Has to come first: it also sets the meta of both file types to null and would wipe what is
    // written below.
    emptyTable(connection, table);
    withoutIndexes(connection, table, () => {
      main.store(connection);
      user?.store?.(connection);
    });
    writeNavFileMeta(connection, table, main.meta);
    // A missing user file is noted as null, while one that can't be used keeps its time with a
    // count of 0. Such a file has no store, so it adds no rows above.
    if (userFile) writeNavFileMeta(connection, userFile.type, user?.meta ?? null);
  });
  const { parsed, timeMs } = main.result.stats;
  // Counted in the filled table, so pilot navaids are included, whereas the number of loaded
  // records in the same message is the main file's alone.
  const types = table === 'navaids' ? ` - ${listNavaidTypes(connection)}` : '';
  logger.data.info(
    `Loaded ${parsed} ${recordName} in ${Math.round(timeMs)}ms (insert: ${Math.round(performance.now() - insertStartedAt)}ms)${types}`,
  );
  return true;
}

/** Null when there is none. One that can't be used is noted, and left alone until it changes. */
function readUserFile(
  path: string,
  read: (path: string) => ParsedFile,
  logger: JobContext['logger'],
): (Pick<ParsedFile, 'meta'> & Partial<ParsedFile>) | null {
  const mtimeMs = fileMtimeMs(path);
  if (mtimeMs === null) return null;
  const fault = findUserFileFault(path);
  if (!fault) return read(path);
  logger.data.warn(`${path} can't be used: ${describeNavFileFault(fault)}`);
  // Without result and store, which is why the return type makes them optional and the caller asks
  // for them with care.
  return { meta: { path, mtimeMs, recordCount: 0 } };
}

/** Filling a table takes half the time when its indexes are built in one go at the end. */
function withoutIndexes(connection: SqliteConnection, table: NavTable, fill: () => void): void {
  // Indexes that SQLite makes itself for UNIQUE or PRIMARY KEY have no sql and can't be dropped.
  // The statements are fetched in full first, since dropping an index removes its row from
  // sqlite_master.
  const indexes = prepareQuery<{ name: string; sql: string }, [table: string]>(
    connection,
    "SELECT name, sql FROM sqlite_master WHERE type = 'index' AND tbl_name = ? AND sql IS NOT NULL",
  ).all(table);
  for (const { name } of indexes) connection.exec(`DROP INDEX ${name}`);
  fill();
  // Skipped when fill throws, so the caller needs a transaction around this that can bring the
  // dropped indexes back.
  for (const { sql } of indexes) connection.exec(sql);
}

function listNavaidTypes(connection: SqliteConnection): string {
  // Largest count first: 2 VOR and 5 NDB give "NDB: 5, VOR: 2".
  const counts = Object.entries(createNavQueries(connection).countNavaidsByType());
  return counts
    .sort(([, a], [, b]) => b - a)
    .map(([type, count]) => `${type}: ${count}`)
    .join(', ');
}

/**
 * The notes on damaged files go in the same transaction; that call gets no table, so it is not
 * narrowed to this one.
 */
export function clearNavTable({ connection }: JobContext, table: NavTable): void {
  inTransaction(connection, () => {
    emptyTable(connection, table);
    forgetDamagedFiles(connection);
  });
}

function emptyTable(connection: SqliteConnection, table: NavTable): void {
  const userType: NavDataType | undefined = NAV_SOURCES[table].userFile?.type;
  connection.exec(`DELETE FROM ${table}`);
  // A table without a user file has no userType, and the undefined entry is passed over.
  for (const type of [table, userType]) if (type) writeNavFileMeta(connection, type, null);
}
