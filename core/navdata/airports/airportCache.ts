/*
 * Decides whether the stored airports still match the scenery files and has them loaded again if
 * not. A sync lists the files, compares them with what the database recorded, and either answers
 * from the tables or hands the rebuild to a loading job, reporting each phase on the way. Syncing
 * and clearing share one queue, whereas the question of staleness does not wait in it.
 */
import type { Logger } from '@core/logging/logger';
import type { SqliteConnection } from '../cache/sqlite';
import type { RunLoadingJob } from '../loading/loadingThreads';
import { createTaskQueue } from '../loading/taskQueue';
import type { AirportQueries } from './airportQueries';
import type { AirportSyncPhase, AirportSyncResult } from './airportSync';
import { compareAptFiles, logAptChanges } from './aptFiles';
import { listAptFiles } from './listAptFiles';

interface AirportCacheDeps {
  connection: SqliteConnection;
  queries: AirportQueries;
  logger: Logger;
  runJob: RunLoadingJob;
}

/**
 * Keeps the airport tables like the `apt.dat` files. Whatever writes them does so one after the
 * other.
 */
export function createAirportCache({ connection, queries, logger, runJob }: AirportCacheDeps) {
  const inTurn = createTaskQueue();

  async function syncAirportCache(
    folder: string,
    signal: AbortSignal,
    report: (phase: AirportSyncPhase) => void,
  ): Promise<AirportSyncResult> {
    report({ phase: 'cache-check' });
    const files = await listAptFiles(folder, logger);
    // Listing the files takes no signal, so a sync cancelled meanwhile stops here, before a
    // rebuild begins.
    signal.throwIfAborted();
    const validity = compareAptFiles(connection, files);
    const count = queries.countAirports();
    // Matching files are not enough: with an empty airport table the count is 0 and the rebuild
    // runs all the same.
    if (!validity.needsReload && count > 0) {
      logger.data.info('Airport cache is valid, skipping reload');
      report({ phase: 'cache-valid' });
      report({ phase: 'done', count, fromCache: true });
      return { count, breakdown: queries.airportBreakdownFromCache(), fromCache: true };
    }
    const reason = validity.isFirstLaunch ? 'first-launch' : 'scenery-changed';
    report({ phase: 'cache-stale', reason });
    logAptChanges(validity, logger);
    // The job receives the very list that was compared, and its progress goes to the same listener
    // as the phases here.
    const result = await runJob(
      'rebuildAirports',
      { folder, files },
      { signal, onProgress: report },
    );
    report({ phase: 'done', count: result.count, fromCache: false });
    return result;
  }

  return {
    syncAirportCache: (
      folder: string,
      signal: AbortSignal,
      report: (phase: AirportSyncPhase) => void = () => undefined,
    ) => inTurn(() => syncAirportCache(folder, signal, report)),

    clear: (signal: AbortSignal) => inTurn(() => runJob('clearAirports', undefined, { signal })),

    // Compares without changing anything, and leaves the number of airports out of account, unlike
    // a sync.
    async isAirportCacheStale(folder: string): Promise<boolean> {
      return compareAptFiles(connection, await listAptFiles(folder, logger)).needsReload;
    },
  };
}
