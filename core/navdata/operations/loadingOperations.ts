/*
 * Registers the channels that start and watch the loading of navigation data, load a folder on
 * demand and clear the caches. The first two go to the loading screen, the rest to the data
 * manager. Expected failures come back as results with success false, so callers have to look at
 * that flag.
 */
import type { StartLoadingResult } from '@common/app/loading';
import type { ClearCacheResult } from '@common/bridge/groups/appAPI';
import { errorText } from '@common/text/errors';
import { filledText, optional } from '@core/bridge/checks';
import type { Registrar } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { validateXPlanePath } from '@core/navdata/installations/validateXPlanePath';
import type { LoadingScreen } from '@core/navdata/loading/loadingScreen';
import { z } from 'zod';

interface LoadingOperationDeps {
  dataManager: XPlaneDataManager;
  loadingScreen: LoadingScreen;
  logger: Logger;
  /** Empties the browser's cache of downloaded content. */
  clearPageCache: () => Promise<void>;
}

/** Loading the data of the chosen X-Plane folder, and forgetting them. */
export function registerLoadingOperations(
  { handle }: Registrar,
  { dataManager, loadingScreen, logger, clearPageCache }: LoadingOperationDeps,
): void {
  handle('app:startLoading', () => loadingScreen.startLoading());
  handle('app:getLoadingStatus', () => loadingScreen.getLoadingStatus());
  handle('app:getXPlaneVersion', () => dataManager.getXPlaneVersion());
  handle('app:clearCache', async (): Promise<ClearCacheResult> => {
    // What is cleared has to be read again.
    const { valid, errors } = validateXPlanePath(dataManager.getXPlanePath() ?? '');
    // Stops before anything is emptied, so an unusable folder leaves the existing cache in place.
    if (!valid) return { success: false, errors };
    logger.main.info('Clearing cache via IPC');
    // The two caches are emptied one after the other: if the first call rejects, the page cache is
    // not touched and the handler rejects too.
    await dataManager.clearCache();
    await clearPageCache();
    return { success: true };
  });
  handle(
    'nav:loadDatabase',
    z.tuple([optional(filledText)]),
    async ([folder]): Promise<StartLoadingResult> => {
      try {
        const status = await dataManager.loadAll(folder);
        return { success: true, status };
      } catch (error) {
        // The full error goes to the log, while the caller gets only its text.
        logger.data.error('Manual nav database load failed', error);
        return { success: false, error: errorText(error) };
      }
    },
  );
}
