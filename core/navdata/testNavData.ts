import { existsSync, rmSync } from 'node:fs';
import { resolve } from 'node:path';
import type { LoadingProgress } from '@common/app/loading';
import { createConfigStore } from '@core/config/configStore';
import { createCrashReporter } from '@core/logging/crashReporter';
import { createTestLogger } from '@core/logging/testLogger';
import { registerAirportOperations } from '@core/operations/airports';
import { registerLoadingOperations } from '@core/operations/loading';
import { registerNavOperations } from '@core/operations/nav';
import { createTestRegistry } from '@core/operations/testRegistry';
import { startSourceWorker } from '../../dev/source/startSourceWorker';
import { createCacheDatabase } from './cache/cacheDatabase';
import { createXPlaneDataManager } from './dataManager';
import { validateXPlanePath } from './installations/validateXPlanePath';
import { createLoadingScreen } from './loading/loadingScreen';
import { createLoadingThreads } from './loading/loadingThreads';

interface StartOptions {
  userDataFolder: string;
  xplanePath: string;
  onProgress?: (progress: LoadingProgress) => void;
}

export type TestNavData = Awaited<ReturnType<typeof startNavData>>;

/**
 * The part of the back end that reads and answers navigation data, threads included, without a
 * window.
 */
export async function startNavData({ userDataFolder, xplanePath, onProgress }: StartOptions) {
  const logger = createTestLogger();
  const crashReporter = createCrashReporter();
  const config = createConfigStore({ folder: userDataFolder, logger, validateXPlanePath });
  const { errors } = config.writeXPlanePath(xplanePath);
  if (errors.length > 0) throw new Error(errors.join(', '));

  const cache = createCacheDatabase({
    folder: userDataFolder,
    migrationsFolder: resolve(import.meta.dirname, '../migrations'),
    logger,
    relaunch: () => undefined,
  });
  await cache.initDb();
  const dataManager = createXPlaneDataManager({
    cache,
    config,
    logger,
    crashReporter,
    runJob: createLoadingThreads({
      startWorker: (options) => startSourceWorker('core/navdata/loading/loadingWorker.ts', options),
      databasePath: cache.getDbPath(),
      logger,
    }),
    findAirportsWithProcedures: async () => null,
  });

  const { registry, call, events } = createTestRegistry();
  const loadingScreen = createLoadingScreen({
    dataManager,
    cache,
    logger,
    sendLoadingProgress: (progress) => {
      onProgress?.(progress);
      registry.broadcast('loading-progress', progress);
    },
    isQuitting: () => false,
  });
  registerAirportOperations(registry, { dataManager, logger });
  registerNavOperations(registry, { dataManager, crashReporter });
  registerLoadingOperations(registry, {
    dataManager,
    loadingScreen,
    logger,
    clearPageCache: async () => undefined,
  });
  loadingScreen.checkCacheAtStartup();
  return { call, events, config, dataManager, logger };
}

/** A loading thread that ends clears files of its own away, which can cut the removal short. */
export function removeUserData(folder: string): void {
  while (existsSync(folder)) rmSync(folder, { recursive: true, force: true });
}
