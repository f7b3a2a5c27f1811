import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';

/** Does what `--reset-cache` asks for. The program starts in any case. */
export async function resetCache(
  dataManager: Pick<XPlaneDataManager, 'clearCache'>,
  logger: Logger,
): Promise<void> {
  logger.info('CLI --reset-cache: clearing cached data before init');
  try {
    await dataManager.clearCache();
  } catch (error) {
    logger.error('Failed to clear cache from --reset-cache; continuing boot', error);
  }
}
