/*
 * Refills a navigation table when its cached rows no longer match the folder's files, and empties
 * it when the main file is gone or unusable. Validity and row counts are read over the connection
 * given here, while the writing is handed to jobs through `runJob`. Loads and clears of the same
 * table share one queue, and different tables don't wait for each other.
 */
import { statSync } from 'node:fs';
import { basename } from 'node:path';
import type { Logger } from '@core/logging/logger';
import {
  type CacheValidity,
  checkNavFileValidity,
  checkOptionalNavFileValidity,
  sourceTypeFromPath,
} from '../cache/navFileMeta';
import type { NavQueries } from '../cache/navQueries';
import type { NavTable } from '../cache/navTables';
import type { SqliteConnection } from '../cache/sqlite';
import {
  describeNavFileFault,
  fileState,
  findNavFileFault,
  noteDamagedFile,
} from '../sources/navFileFault';
import type { RunLoadingJob } from './loadingThreads';
import { NAV_SOURCES } from './navSources';
import { createTaskQueue } from './taskQueue';

export const NAV_TABLES: readonly NavTable[] = ['navaids', 'waypoints', 'airspaces', 'airways'];

interface NavTableCacheDeps {
  connection: SqliteConnection;
  queries: NavQueries;
  logger: Logger;
  runJob: RunLoadingJob;
}

/** Keeps the navigation tables like the simulator's files. The writers of a table take turns. */
export function createNavTableCache({ connection, queries, logger, runJob }: NavTableCacheDeps) {
  const inTurn = {
    navaids: createTaskQueue(),
    waypoints: createTaskQueue(),
    airspaces: createTaskQueue(),
    airways: createTaskQueue(),
  };
  const countRows = {
    navaids: queries.countNavaids,
    waypoints: queries.countWaypoints,
    airspaces: queries.countAirspaces,
    airways: queries.countAirways,
  };

  function checkValidity(folder: string, table: NavTable): CacheValidity {
    const { filePath, userFile } = NAV_SOURCES[table];
    const main = checkNavFileValidity(connection, filePath(folder), table);
    // The pilot's own file is looked at only when the main file is unchanged, and then it alone
    // decides. A change in either file therefore reloads the whole table.
    if (main.needsReload || !userFile) return main;
    return checkOptionalNavFileValidity(connection, userFile.filePath(folder), userFile.type);
  }

  /** Answers whether the table now holds the folder's data. */
  async function load(folder: string, table: NavTable, signal: AbortSignal): Promise<boolean> {
    // The load may have waited in its queue for a while, and its data may no longer be wanted by
    // now.
    signal.throwIfAborted();
    const { label, filePath } = NAV_SOURCES[table];
    const path = filePath(folder);
    // A missing file gives undefined instead of an exception; other errors, such as denied access,
    // still throw.
    const file = statSync(path, { throwIfNoEntry: false });
    // Airspaces come in a format without a version.
    const fault = file && table !== 'airspaces' ? findNavFileFault(path) : null;
    if (!file || fault) {
      logger.data.warn(
        fault
          ? `${path} can't be used: ${describeNavFileFault(fault)}`
          : `${basename(path)} not found: ${path}`,
      );
      // What is there comes from another folder, or from a file that is gone or was whole.
      if (countRows[table]() > 0) await runJob('clearNavTable', table, { signal });
      return false;
    }

    const validity = checkValidity(folder, table);
    const source = sourceTypeFromPath(path);
    const count = countRows[table]();
    // Valid metadata with no rows is accepted for the other tables, but not for airspaces: 0
    // waypoints return true here, 0 airspaces go on to a reload.
    if (!validity.needsReload && (count > 0 || table !== 'airspaces')) {
      logger.data.info(`${label} cache valid (${source}), ${count} in database`);
      return true;
    }
    if (validity.needsReload) {
      const megabytes = (file.size / 1024 / 1024).toFixed(1);
      logger.data.info(
        `${label} cache stale (${validity.reason}), reloading ${megabytes}MB from ${source}`,
      );
    } else {
      logger.data.warn('Airspaces cache metadata valid but table empty, forcing reload');
    }
    // Taken from the file's details as they were before the job reads it. The job and the note
    // about damage both get this same state.
    const state = fileState(file);
    if (await runJob('reloadNavTable', { table, folder, path, state }, { signal })) return true;
    noteDamagedFile(path, state);
    // This calls the inner `load`, not the queued one returned below. The table's turn is still
    // held here, so a queued call would wait for itself forever.
    return load(folder, table, signal);
  }

  return {
    countRows,
    checkValidity,
    // The whole load is queued, not just its writing, so validity is judged on what the writer
    // before has left.
    load: (folder: string, table: NavTable, signal: AbortSignal) =>
      inTurn[table](() => load(folder, table, signal)),
    clear: (table: NavTable, signal: AbortSignal) =>
      inTurn[table](() => runJob('clearNavTable', table, { signal })),
  };
}
