/*
 * Answers requests for the airport list, the countries and the data of one airport, and reads
 * custom scenery again on demand. The data manager does the work, while the handlers check
 * arguments, write the log and announce changes.
 */
import type { OperationRegistry } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { isValidIcao } from './checks';

interface AirportOperationDeps {
  dataManager: XPlaneDataManager;
  logger: Logger;
}

/** The airport list, and what the page draws an airport from. */
export function registerAirportOperations(
  registry: OperationRegistry,
  { dataManager, logger }: AirportOperationDeps,
): void {
  registry.handle('get-airports', () => dataManager.getAllAirports());
  registry.handle('data:getDistinctCountries', () => dataManager.getDistinctCountries());
  registry.handle('get-airport-data', (_context, icao) => {
    if (!isValidIcao(icao)) throw new Error('Invalid ICAO code');
    // The check lets both cases through, so `ksea` becomes `KSEA` for the log and the lookup
    // alike.
    const identifier = icao.toUpperCase();
    logger.main.info(`[User] Airport selected: ${identifier}`);
    return dataManager.getAirportData(identifier);
  });

  registry.handle('airport:resync-custom', async () => {
    const folder = dataManager.getXPlanePath();
    if (!folder) return NOT_SYNCED;
    try {
      const { count, diff } = await dataManager.resyncCustomSceneryAirports(folder);
      // A resync that reports no difference is not announced, which spares listeners a needless
      // update.
      if (diff !== 0) registry.broadcast('airports-updated');
      return { synced: true, count, diff };
    } catch (error) {
      logger.main.error('Custom scenery resync failed', error);
      return NOT_SYNCED;
    }
  });
}

/**
 * Shared by both ways to fail, so it must not be changed. The handlers run after the module has
 * loaded, so it can stand below them.
 */
const NOT_SYNCED = { synced: false, count: 0, diff: 0 };
