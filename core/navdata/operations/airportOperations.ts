import { listedAirport } from '@core/bridge/checks';
import type { Registrar } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { z } from 'zod';

interface AirportOperationDeps {
  dataManager: XPlaneDataManager;
  logger: Logger;
}

/** The airport list, and what the page draws an airport from. */
export function registerAirportOperations(
  registry: Registrar,
  { dataManager, logger }: AirportOperationDeps,
): void {
  registry.handle('get-airports', () => dataManager.getAllAirports());
  registry.handle('data:getDistinctCountries', () => dataManager.getDistinctCountries());
  registry.handle('get-airport-data', z.tuple([listedAirport]), ([icao]) => {
    logger.main.info(`[User] Airport selected: ${icao}`);
    return dataManager.getAirportData(icao);
  });

  registry.handle('airport:resync-custom', async () => {
    const folder = dataManager.getXPlanePath();
    if (!folder) return NOT_SYNCED;
    try {
      const before = dataManager.countCustomAirports();
      const { breakdown, fromCache } = await dataManager.loadsOf(folder).syncAirports();
      // An airport that was there already can have other stands now.
      if (!fromCache) registry.broadcast('airports-updated');
      const count = breakdown.customScenery;
      return { synced: true, count, diff: count - before };
    } catch (error) {
      logger.main.error('Custom scenery resync failed', error);
      return NOT_SYNCED;
    }
  });
}

const NOT_SYNCED = { synced: false, count: 0, diff: 0 };
