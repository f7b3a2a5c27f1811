/*
 * Starts the loading of navigation data, reports on it and empties the caches. Data can be loaded
 * in two ways: through the loading screen, or directly by the data manager for a folder that the
 * caller may name. The direct way reports a failure as a result with its text.
 */
import type { StartLoadingResult } from '@common/app/loading';
import { errorText } from '@common/text/errors';
import type { OperationRegistry } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { LoadingScreen } from '@core/navdata/loading/loadingScreen';

interface LoadingOperationDeps {
  dataManager: XPlaneDataManager;
  loadingScreen: LoadingScreen;
  logger: Logger;
  /** Empties the browser's cache of downloaded content. */
  clearPageCache: () => Promise<void>;
}

/** Loading the data of the chosen X-Plane folder, and forgetting them. */
export function registerLoadingOperations(
  registry: OperationRegistry,
  { dataManager, loadingScreen, logger, clearPageCache }: LoadingOperationDeps,
): void {
  registry.handle('app:startLoading', () => loadingScreen.startLoading());
  registry.handle('app:getLoadingStatus', () => loadingScreen.getLoadingStatus());
  registry.handle('app:getXPlaneVersion', () => dataManager.getXPlaneVersion());
  // The two caches are emptied one after the other. If the first step rejects, the page cache
  // stays as it is and the rejection goes to the caller, which is why the result type knows only
  // success.
  registry.handle('app:clearCache', async (): Promise<{ success: true }> => {
    logger.main.info('Clearing cache via IPC');
    await dataManager.clearCache();
    await clearPageCache();
    return { success: true };
  });
  registry.handle('nav:loadDatabase', async (_context, folder): Promise<StartLoadingResult> => {
    try {
      // An empty or null folder becomes undefined, as if none were given; String alone would turn
      // null into the text 'null'.
      const status = await dataManager.loadAll(folder ? String(folder) : undefined);
      return { success: true, status };
    } catch (error) {
      logger.data.error('Manual nav database load failed', error);
      return { success: false, error: errorText(error) };
    }
  });
}
