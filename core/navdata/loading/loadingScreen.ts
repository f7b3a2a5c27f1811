/*
 * Runs the load of the chosen folder from start to end and sends its progress along the way. The
 * startup check of the cache comes first: status queries and new loads both wait for it, so
 * neither sees it half done. A load then detects the sources, fills the airports and tables side
 * by side, waits for the version and reads the records into memory. The shared `running` entry
 * keeps loads to one at a time and is cleared however a load ends.
 */
import type { LoadingProgress, LoadingStatus, StartLoadingResult } from '@common/app/loading';
import { errorText } from '@common/text/errors';
import type { Logger } from '@core/logging/logger';
import type { CacheDatabase } from '../cache/cacheDatabase';
import type { NavTable } from '../cache/navTables';
import type { XPlaneDataManager } from '../dataManager';
import { type FolderLoads, LoadStoppedError } from './dataLoads';
import { loadingHint, TABLE_MESSAGES, toLoadingProgress } from './loadingProgress';
import { NAV_TABLES } from './navTableCache';

interface LoadingScreenDeps {
  dataManager: XPlaneDataManager;
  cache: Pick<CacheDatabase, 'checkDatabaseCorruption'>;
  logger: Logger;
  sendLoadingProgress: (progress: LoadingProgress) => void;
  isQuitting: () => boolean;
}

export type LoadingScreen = ReturnType<typeof createLoadingScreen>;

/** The load that the loading screen starts and follows. There is one at a time. */
export function createLoadingScreen({
  dataManager,
  cache,
  logger,
  sendLoadingProgress,
  isQuitting,
}: LoadingScreenDeps) {
  // Already resolved, so that nobody waits when no startup check was begun.
  let startupCacheCheck: Promise<void> = Promise.resolve();
  // `ended` only ever resolves, even for a failed load, so whoever waits for it needs no error
  // handling.
  let running: { folder: string; ended: Promise<void> } | null = null;

  async function runStartupCacheCheck(): Promise<void> {
    // The error ends here because status queries and loads await this promise; a rejection would
    // make them fail too.
    try {
      await dataManager.initFromCache();
    } catch (error) {
      if (!isQuitting()) logger.main.error('Checking the data cache failed', error);
      return;
    }
    const source = dataManager.getDataSources()?.global;
    if (source) {
      const cycle = source.cycle ? ` (AIRAC ${source.cycle})` : '';
      logger.main.info(`Nav Data: ${source.source}${cycle}`);
    }
  }

  async function load(folder: string): Promise<void> {
    const startedAt = performance.now();
    logger.data.info(`Loading data from: ${folder}`);
    dataManager.detectDataSources(folder);
    // Not awaited yet, so that it runs beside the loading of the tables.
    const versionDetection = dataManager.detectAndStoreVersion(folder);
    const loads = dataManager.loadsOf(folder);
    await loadNavDataWithProgress(loads);
    // Reading can have shown that a file is damaged.
    dataManager.detectDataSources(folder);
    // It can take a while, in which the pilot may choose another folder.
    await loads.untilStopped(versionDetection);
    // The tables have to be filled by now, because the holds find their places in them.
    await loads.loadRecords();
    sendLoadingProgress({
      step: 'complete',
      status: 'complete',
      messageKey: 'loading.messages.complete',
    });
    logger.data.info(`Data loaded in ${((performance.now() - startedAt) / 1000).toFixed(2)}s`);
  }

  /** The five steps run side by side; the first that failed is reported once all have ended. */
  async function loadNavDataWithProgress(loads: FolderLoads): Promise<void> {
    // `Promise.all` would give up at the first failure, `running` would be cleared, and a new load
    // could start while the other steps were still at work.
    const steps = await Promise.allSettled([
      loads.syncAirports((phase) => sendLoadingProgress(toLoadingProgress(phase))),
      ...NAV_TABLES.map((table) => runLoadStep(loads, table)),
    ]);
    // The search follows the order of the steps, not of time: if navaids and airways both fail,
    // the navaids' error is thrown even when the airways failed earlier.
    const failed = steps.find((step) => step.status === 'rejected');
    if (failed) throw failed.reason;
  }

  async function runLoadStep(loads: FolderLoads, table: NavTable): Promise<void> {
    const { loading, done } = TABLE_MESSAGES[table];
    const progress = { step: table, phase: 'loading' } as const;
    sendLoadingProgress({ ...progress, status: 'loading', messageKey: loading });
    await loads.loadTable(table);
    // Asked only after the load, so that the count is that of the new rows. A missing file does
    // not reject `loadTable`, so such a step is reported as complete as well.
    const { count } = dataManager.getStatus()[table];
    sendLoadingProgress({ ...progress, status: 'complete', messageKey: done, count });
  }

  function reportFailure(error: unknown): void {
    // Quitting is tested first, since it can make a load fail with all kinds of errors. Neither it
    // nor a stopped load sends anything to the screen; only a real failure does.
    if (isQuitting()) {
      logger.data.warn('Data loading stopped by quit', error);
    } else if (error instanceof LoadStoppedError) {
      logger.data.info('Data loading stopped: the data were cleared');
    } else {
      logger.data.error('Data loading failed', error);
      sendLoadingProgress({
        step: 'error',
        status: 'error',
        messageKey: 'loading.messages.failed',
        error: errorText(error),
        hint: loadingHint(error),
      });
    }
  }

  return {
    /**
     * Looks in the background at what the cache holds, so that a valid one needs no loading screen.
     */
    checkCacheAtStartup(): void {
      startupCacheCheck = runStartupCacheCheck();
    },

    async getLoadingStatus(): Promise<LoadingStatus> {
      await startupCacheCheck;
      return { xplanePath: dataManager.getXPlanePath(), status: dataManager.getStatus() };
    },

    async startLoading(): Promise<StartLoadingResult> {
      await startupCacheCheck;
      // The load of a folder that was left ends by itself, and nobody reports the new one's progress.
      while (running && running.folder !== dataManager.getXPlanePath()) await running.ended;
      if (running) return { success: false, error: 'Loading already in progress' };
      // Read after the waiting, during which another folder may have been chosen.
      const folder = dataManager.getXPlanePath();
      if (!folder) {
        sendLoadingProgress({
          step: 'config',
          status: 'error',
          messageKey: 'loading.pathNotConfigured',
          error: 'Please configure X-Plane path in settings',
        });
        return { success: false, error: 'X-Plane path not configured' };
      }

      const { promise: ended, resolve: end } = Promise.withResolvers<void>();
      // Nothing is awaited between the last look at `running` and this line, so two callers can't
      // both get through. If two were waiting for an old load, the first sets the entry and the
      // second then finds a load in progress.
      running = { folder, ended };
      try {
        await load(folder);
        return { success: true, status: dataManager.getStatus() };
      } catch (error) {
        // Corruption of the database is not turned into a result: the caller's promise rejects,
        // and no failure is sent to the screen from here.
        if (cache.checkDatabaseCorruption(error)) throw error;
        reportFailure(error);
        return { success: false, error: errorText(error) };
      } finally {
        // Runs after success, failure and rethrow alike. Otherwise later starts for this folder
        // would be refused, and callers waiting for `ended` would hang.
        running = null;
        end();
      }
    },
  };
}
