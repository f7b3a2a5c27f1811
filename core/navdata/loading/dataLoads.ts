import type { AirportSourceBreakdown } from '@common/nav/sources';
import { errorText } from '@common/text/errors';
import type { Logger } from '@core/logging/logger';
import { createAirportCache } from '../airports/airportCache';
import type { AirportQueries } from '../airports/airportQueries';
import type { AirportSyncPhase, AirportSyncResult } from '../airports/airportSync';
import type { NavQueries } from '../cache/navQueries';
import type { NavTable } from '../cache/navTables';
import type { SqliteConnection } from '../cache/sqlite';
import type { RunLoadingJob } from './loadingThreads';
import { createNavTableCache, NAV_TABLES } from './navTableCache';
import { createRecordsInMemory, type RecordsInMemory } from './recordsInMemory';

const NO_AIRPORTS: AirportSourceBreakdown = {
  globalAirports: 0,
  customScenery: 0,
  customSceneryPacks: 0,
};

/** Why a load ended before its end: its data are no longer wanted. */
export class LoadStoppedError extends Error {
  override name = 'LoadStoppedError';
}

interface DataLoadsDeps {
  connection: SqliteConnection;
  airportQueries: AirportQueries;
  navQueries: NavQueries;
  logger: Logger;
  runJob: RunLoadingJob;
}

export type DataLoads = ReturnType<typeof createDataLoads>;
/** The loads of one folder. They fail with a `LoadStoppedError` once all data are cleared. */
export type FolderLoads = ReturnType<DataLoads['of']>;

/** Brings the data of an X-Plane folder into the cache and into memory, and knows what is there. */
export function createDataLoads({
  connection,
  airportQueries,
  navQueries,
  logger,
  runJob,
}: DataLoadsDeps) {
  const airportCache = createAirportCache({
    connection,
    queries: airportQueries,
    logger,
    runJob,
  });
  const navTables = createNavTableCache({ connection, queries: navQueries, logger, runJob });

  const lifetime = new AbortController();
  let running = new AbortController();
  let loaded = new Set<'airports' | NavTable>();
  let airportBreakdown = NO_AIRPORTS;
  /** Null while the tables are not loaded, in which holds find their places. */
  let records: RecordsInMemory | null = null;

  function of(folder: string) {
    const { signal } = running;

    async function syncAirports(
      report?: (phase: AirportSyncPhase) => void,
    ): Promise<AirportSyncResult> {
      const result = await airportCache.syncAirportCache(folder, signal, report);
      signal.throwIfAborted();
      airportBreakdown = result.breakdown;
      loaded.add('airports');
      return result;
    }

    async function loadTable(table: NavTable): Promise<void> {
      const isLoaded = await navTables.load(folder, table, signal).catch((error: unknown) => {
        // What is there still are the data of an older file.
        if (!signal.aborted) loaded.delete(table);
        throw error;
      });
      signal.throwIfAborted();
      if (isLoaded) loaded.add(table);
      else loaded.delete(table);
    }

    async function loadRecords(): Promise<void> {
      const { atc, holds, aptMeta } = createRecordsInMemory(folder, signal, runJob);
      await Promise.all([atc.get(), holds.get(), aptMeta.get()]);
      signal.throwIfAborted();
      records = { atc, holds, aptMeta };
    }

    return {
      syncAirports,
      loadTable,
      loadRecords,
      /** Waits for something that can't be stopped itself, for as long as the load is wanted. */
      untilStopped: <Result>(work: Promise<Result>): Promise<Result> =>
        new Promise((resolve, reject) => {
          signal.throwIfAborted();
          signal.addEventListener('abort', () => reject(signal.reason), { once: true });
          work.then(resolve, reject);
        }),

      /** What fails is logged and stays unloaded. */
      async loadEverything(): Promise<void> {
        const load = async (kind: string, loading: Promise<unknown>) => {
          try {
            await loading;
          } catch (error) {
            if (error instanceof LoadStoppedError) return;
            logger.data.warn(`Failed to load ${kind}: ${errorText(error)}`);
          }
        };
        await Promise.all([
          load('airports', syncAirports()),
          ...NAV_TABLES.map((table) => load(table, loadTable(table))),
        ]);
        await load('records', loadRecords());
      },

      /** Marks what the cache holds of the folder as loaded. What is stale waits for a load. */
      async takeFromCache(): Promise<void> {
        const areAirportsStale = await airportCache.isAirportCacheStale(folder);
        signal.throwIfAborted();
        let isStale = areAirportsStale;
        if (areAirportsStale) {
          logger.data.info('Airport cache stale — will rebuild via loading screen');
        } else {
          airportBreakdown = airportQueries.airportBreakdownFromCache();
          if (airportQueries.countAirports() > 0) loaded.add('airports');
        }
        for (const table of NAV_TABLES) {
          if (navTables.countRows[table]() === 0) continue;
          const validity = navTables.checkValidity(folder, table);
          if (validity.needsReload) {
            logger.data.info(
              `${table} cache stale (${validity.reason}) — will reload via loading screen`,
            );
            isStale = true;
          } else {
            loaded.add(table);
          }
        }
        logger.data.info(`Cache init: ${isStale ? 'STALE' : 'valid'}, ${listCounts()}`);
        if (!isStale) records = createRecordsInMemory(folder, signal, runJob);
      },
    };
  }

  function listCounts(): string {
    const tables = NAV_TABLES.map((table) => `${navTables.countRows[table]()} ${table}`);
    return [`${airportQueries.countAirports()} airports`, ...tables].join(', ');
  }

  /** Ends the loads under way, and counts nothing as loaded. */
  function forget(): void {
    running.abort(new LoadStoppedError('The data are no longer wanted'));
    running = new AbortController();
    loaded = new Set();
    airportBreakdown = NO_AIRPORTS;
    records = null;
  }

  return {
    of,
    forget,
    /** Ends everything that is under way, for good. */
    close(): void {
      forget();
      lifetime.abort(new LoadStoppedError('The program ends'));
      running.abort(lifetime.signal.reason);
    },
    records: () => records,
    airportBreakdown: () => airportBreakdown,
    isLoaded: (kind: 'airports' | NavTable) => loaded.has(kind),

    /** Ends the loads under way and forgets the airports, which belong to one folder. */
    async clear(): Promise<void> {
      forget();
      await airportCache.clear(lifetime.signal);
    },

    async clearCache(): Promise<void> {
      forget();
      await Promise.all([
        airportCache.clear(lifetime.signal),
        ...NAV_TABLES.map((table) => navTables.clear(table, lifetime.signal)),
      ]);
    },
  };
}
