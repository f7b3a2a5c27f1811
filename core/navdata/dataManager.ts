/*
 * Puts one object in front of the cache queries, the record loads and the config, all answering
 * for a single current X-Plane folder. That folder and its detected sources live in two closure
 * variables, which the methods below share and reset. Airport and navaid questions go to queries
 * over the cache connection, while holds, controllers and airport metadata are awaited from the
 * records of the loads. Where there are no records the answer is an empty list or null, not an
 * error. The cache must stay open until close, which ends the loads before the database.
 */
import type { AirportSummary } from '@common/airports/airport';
import type { AptMetaRecord } from '@common/nav/airportMeta';
import type { AtcController } from '@common/nav/atc';
import type { HoldingPattern } from '@common/nav/hold';
import type { Navaid } from '@common/nav/navaid';
import type { PlacedHoldingPattern } from '@common/nav/navQueries';
import type { NavDataSources, NavDataStatus } from '@common/nav/sources';
import type { XPlaneVersion } from '@common/xplane/installation';
import type { ConfigStore } from '@core/config/configStore';
import type { AddAttributes, CrashReporter } from '@core/logging/crashReporter';
import type { Logger } from '@core/logging/logger';
import { createAirportQueries } from './airports/airportQueries';
import type { CacheDatabase } from './cache/cacheDatabase';
import { readDamagedFiles } from './cache/navFileMeta';
import { createNavQueries } from './cache/navQueries';
import { validateXPlanePath } from './installations/validateXPlanePath';
import { detectXPlaneVersion, parseXPlaneVersion } from './installations/xplaneVersion';
import { createDataLoads } from './loading/dataLoads';
import { describeStatus } from './loading/dataStatus';
import type { RunLoadingJob } from './loading/loadingThreads';
import type { StoredHold } from './loading/recordFiles';
import { createNavLookups } from './navLookups';
import { selectAtcForAirport } from './readers/selectAtcForAirport';
import { detectNavDataSources } from './sources/navDataSources';
import { noteDamagedFile } from './sources/navFileFault';

interface DataManagerDeps {
  /** Must be open. */
  cache: Pick<CacheDatabase, 'getDb' | 'closeDb'>;
  config: Pick<
    ConfigStore,
    | 'readConfiguredXPlanePath'
    | 'writeXPlanePath'
    | 'readXPlaneVersionCache'
    | 'writeXPlaneVersionCache'
  >;
  logger: Logger;
  crashReporter: Pick<CrashReporter, 'setTag' | 'addBreadcrumb' | 'timeSpan' | 'logFigures'>;
  runJob: RunLoadingJob;
  /** The airports of a folder that have instrument procedures; null while that is not known. */
  findAirportsWithProcedures: (folder: string) => Promise<ReadonlySet<string> | null>;
}

/**
 * Derived from the object returned below, so a member added or renamed there changes this type and
 * whatever picks from it.
 */
export type XPlaneDataManager = ReturnType<typeof createXPlaneDataManager>;

/** Answers every question about the data of the chosen X-Plane folder. */
export function createXPlaneDataManager({
  cache,
  config,
  logger,
  crashReporter,
  runJob,
  findAirportsWithProcedures,
}: DataManagerDeps) {
  // Taken once and shared by both query sets and the loads, so none of them would follow a
  // database opened later.
  const connection = cache.getDb();
  const airportQueries = createAirportQueries(connection, logger);
  const navQueries = createNavQueries(connection);
  const lookups = createNavLookups(navQueries);
  const loads = createDataLoads({ connection, airportQueries, navQueries, logger, runJob });

  // Null means not read yet or forgotten; getXPlanePath then asks the config.
  let xplanePath: string | null = null;
  let dataSources: NavDataSources | null = null;

  function getXPlanePath(): string | null {
    // Only a found folder is remembered. While the config has none, each call asks again, and
    // after forget() the next call picks up whichever folder is configured by then.
    xplanePath ??= config.readConfiguredXPlanePath();
    return xplanePath;
  }

  // Sets both variables together, so that the sources describe the folder that is current.
  function detectDataSources(folder: string): void {
    xplanePath = folder;
    dataSources = detectNavDataSources(folder);
  }

  // Handles its own failures, because initFromCache starts it without waiting and a rejection
  // would reach nobody.
  async function detectAndStoreVersion(folder: string): Promise<void> {
    try {
      const version = await detectXPlaneVersion(folder, { logger });
      // Asking the simulator takes seconds, in which the pilot may have moved on.
      if (!version || folder !== getXPlanePath()) return;
      config.writeXPlaneVersionCache(version);
      crashReporter.setTag('xplane.version', version.raw);
      logger.data.info(`X-Plane version: ${version.raw}${version.isSteam ? ' (Steam)' : ''}`);
    } catch (error) {
      logger.data.warn('Failed to detect X-Plane version', error);
    }
  }

  async function listAirports(addAttributes: AddAttributes): Promise<AirportSummary[]> {
    const folder = getXPlanePath();
    // Without a folder the cached airports are still listed, each reported as having no
    // procedures.
    if (!folder) return airportQueries.getAirportSummaries(() => false);

    // Times the procedure index alone; the airport query that follows is not part of the figure.
    const startedAt = performance.now();
    const withProcedures = await findAirportsWithProcedures(folder);
    const duration = Math.round(performance.now() - startedAt);
    logger.data.info(
      withProcedures
        ? `CIFP procedure index: ${withProcedures.size} airports in ${duration}ms`
        : 'CIFP procedure index is being rebuilt; serving airports without it',
    );
    // An unknown index counts every airport as having procedures: null gives undefined, which
    // becomes true. With an index, a code that is not in the set gives false, and ?? leaves that
    // as it is.
    const airports = await airportQueries.getAirportSummaries(
      (code) => withProcedures?.has(code) ?? true,
    );
    const isCached = withProcedures !== null;
    addAttributes({ 'cifp.index_ms': duration, 'cifp.cached': isCached });
    crashReporter.logFigures('Airport list served', {
      airports: airports.length,
      cifp_cached: isCached,
      cifp_index_ms: duration,
      since_process_start_ms: Math.round(process.uptime() * 1000),
    });
    return airports;
  }

  const getStatus = (): NavDataStatus =>
    describeStatus({ xplanePath, dataSources, loads, airportQueries, navQueries });

  // No records at all, or none of this kind, reads as an empty list, so callers can filter without
  // a check.
  const readHolds = async (): Promise<StoredHold[]> => (await loads.records()?.holds.get()) ?? [];
  const readControllers = async (): Promise<AtcController[]> =>
    (await loads.records()?.atc.get()) ?? [];
  /** The one by which navigation data know an airport. */
  const officialCode = (icao: string): string =>
    airportQueries.getAirportCodes(icao)?.icaoCode ?? icao;
  async function getAirportMetadata(icao: string): Promise<AptMetaRecord | null> {
    const records = await loads.records()?.aptMeta.get();
    // The key is the official code in capitals. If the airport queries know no such code, the
    // given one is used, so 'abcd' is looked up as 'ABCD'.
    return records?.get(officialCode(icao).toUpperCase()) ?? null;
  }

  // Leaves the config and the loads alone; clear and clearCache deal with the loads themselves.
  function forget(): void {
    xplanePath = null;
    dataSources = null;
  }

  // The spreads come first, so a member written out below replaces one of the same name from
  // navQueries or lookups.
  return {
    ...navQueries,
    ...lookups,

    getXPlanePath,
    setXPlanePath(folder: string): { success: boolean; errors: string[] } {
      const result = config.writeXPlanePath(folder);
      // The config is written first, and a refused write leaves folder, sources and loads
      // untouched. Choosing the current folder again keeps what is loaded. The comparison uses the
      // variable, so while it is null any folder counts as a change.
      if (result.success && folder !== xplanePath) {
        loads.forget();
        dataSources = null;
        xplanePath = folder;
      }
      return result;
    },
    detectDataSources,
    getDataSources: () => dataSources,
    detectAndStoreVersion,
    getXPlaneVersion(): XPlaneVersion | null {
      const stored = config.readXPlaneVersionCache();
      // The stored text is parsed anew and gives null if it no longer parses. The Steam flag is
      // not part of that text, so it comes from the stored entry.
      const version = stored && parseXPlaneVersion(stored.version);
      return version && { ...version, isSteam: stored.isSteam };
    },

    /** The loads of one folder, which becomes the current one. */
    loadsOf(folder: string) {
      xplanePath = folder;
      return loads.of(folder);
    },
    getStatus,
    /** Reads first what nobody has asked for yet, so that it counts. */
    async getWholeStatus(): Promise<NavDataStatus> {
      // Without records there are no kinds, and the status follows at once. Each read catches its
      // own error, so one failing kind neither rejects the whole nor cuts short the wait for the
      // others.
      const kinds = Object.values(loads.records() ?? {});
      await Promise.all(
        kinds.map((kind) =>
          kind.get().catch((error: unknown) => logger.data.warn('Records not loaded', error)),
        ),
      );
      return getStatus();
    },

    /** Checks what the cache holds of the current folder, so that a valid one needs no load. */
    async initFromCache(): Promise<void> {
      const folder = getXPlanePath();
      if (!folder) return;
      // Must come before the sources are detected, because known damage can change what detection
      // finds; loadAll detects a second time for the same reason.
      for (const { path, state } of readDamagedFiles(connection)) noteDamagedFile(path, state);
      detectDataSources(folder);
      // Not awaited, since asking for the version can take seconds and the cache check does not
      // depend on it.
      void detectAndStoreVersion(folder);
      await loads.of(folder).takeFromCache();
    },

    /** Loads everything without progress; what fails is logged and stays unloaded. */
    async loadAll(folder = getXPlanePath()): Promise<NavDataStatus> {
      if (!folder) throw new Error('X-Plane path not configured. Use setXPlanePath() first.');
      // Both checks throw before anything is changed, so a bad path leaves the current folder and
      // its sources in place.
      const { valid, errors } = validateXPlanePath(folder);
      if (!valid) throw new Error(`Invalid X-Plane path: ${errors.join(', ')}`);
      const startedAt = performance.now();
      detectDataSources(folder);
      logger.data.info(`Loading X-Plane data from: ${folder}`);
      crashReporter.addBreadcrumb({
        category: 'data',
        message: 'Data load started',
        level: 'info',
      });
      await loads.of(folder).loadEverything();
      // Reading can have shown that a file is damaged, and the pilot can have moved on.
      if (folder === xplanePath) detectDataSources(folder);

      // Describes the current folder, which need not be the one just loaded if it changed on the
      // way.
      const status = getStatus();
      // One decimal is kept: 12345 ms is written as 12.3.
      const seconds = ((performance.now() - startedAt) / 1000).toFixed(1);
      const { airports, navaids, waypoints } = status;
      logger.data.info(
        `Loaded in ${seconds}s: ${airports.count} airports, ${navaids.count} navaids, ${waypoints.count} waypoints`,
      );
      crashReporter.addBreadcrumb({
        category: 'data',
        message: `Data load finished in ${seconds}s`,
        level: 'info',
        data: { airports: airports.count, navaids: navaids.count, waypoints: waypoints.count },
      });
      return status;
    },

    // timeSpan hands listAirports the function with which it attaches its figures to the span.
    getAllAirports: () =>
      crashReporter.timeSpan({ name: 'airports.list', op: 'data.load' }, listAirports),
    getAirportsInBounds: airportQueries.selectAirportsInBounds,
    getAirportName: airportQueries.lookupAirportName,
    getDistinctCountries: airportQueries.selectDistinctCountries,
    getAirportData: airportQueries.getAirportData,
    getAirportCoordinates: airportQueries.getAirportCoordinates,
    getAirportElevation: airportQueries.getAirportElevation,
    getAirportScenerySource: airportQueries.getAirportScenerySource,
    getAirportCodes: airportQueries.getAirportCodes,
    countCustomAirports: airportQueries.countCustomAirports,

    // Translated first because navaids are looked up under the official code, which can differ
    // from the one the caller has.
    getApproachNavaidsByAirport: (icao: string): Navaid[] =>
      navQueries.selectNavaidsByAirport(officialCode(icao)),
    getApproachNavaidsByRunway: (icao: string, runway: string): Navaid[] =>
      navQueries.selectNavaidsByRunway(officialCode(icao), runway),

    async getATCByFacility(facilityId: string): Promise<AtcController | null> {
      const controllers = await readControllers();
      return controllers.find((one) => isSameText(one.facilityId, facilityId)) ?? null;
    },
    getAllATCControllers: readControllers,
    async getATCForAirport(
      icao: string,
      latitude: number,
      longitude: number,
    ): Promise<AtcController[]> {
      return selectAtcForAirport(await readControllers(), officialCode(icao), latitude, longitude);
    },

    getHoldingPatternsForFix: async (fixId: string): Promise<HoldingPattern[]> =>
      (await readHolds()).filter((hold) => isSameText(hold.fixId, fixId)),
    getAllHoldingPatternsWithCoords: async (): Promise<PlacedHoldingPattern[]> =>
      (await readHolds()).filter(isPlaced),

    getAirportMetadata,
    // Because of ||, an altitude of 0 becomes null just as a missing one does, while 18000 is
    // returned unchanged.
    getTransitionAltitude: async (icao: string): Promise<number | null> =>
      (await getAirportMetadata(icao))?.transitionAlt || null,

    /**
     * Forgets the folder and what belongs to it. Loads under way end; new ones wait until it is
     * done.
     */
    clear(): Promise<void> {
      // Happens before the wait for the loads, so the old folder is not held as current while they
      // end.
      forget();
      return loads.clear();
    },
    async clearCache(): Promise<void> {
      logger.data.info('Clearing all cached data...');
      forget();
      // A failure here goes to the caller, and the success line is then not logged.
      await loads.clearCache();
      logger.data.info('Cache cleared successfully');
    },
    close(): void {
      // The loads use the same connection, so they are closed before the database is.
      loads.close();
      cache.closeDb();
    },
  };
}

/**
 * Latitude alone decides. Comparing with undefined keeps a hold on the equator, whose latitude of
 * 0 would fail a plain truth test.
 */
const isPlaced = (hold: StoredHold): hold is PlacedHoldingPattern => hold.latitude !== undefined;

/**
 * Ignores case only; a space more or less still makes two texts differ.
 */
const isSameText = (a: string, b: string) => a.toUpperCase() === b.toUpperCase();
