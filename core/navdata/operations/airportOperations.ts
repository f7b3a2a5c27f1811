/*
 * Connects the page's airport requests to the data manager and the data refresh. The handlers hold
 * no state and pass back what those two answer.
 */
import { listedAirport } from '@core/bridge/checks';
import type { Registrar } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { DataRefresh } from '@core/navdata/dataRefresh';
import { z } from 'zod';

interface AirportOperationDeps {
  dataManager: XPlaneDataManager;
  dataRefresh: DataRefresh;
  logger: Logger;
}

/** The airport list, and what the page draws an airport from. */
export function registerAirportOperations(
  registry: Registrar,
  { dataManager, dataRefresh, logger }: AirportOperationDeps,
): void {
  registry.handle('get-airports', () => dataManager.getAllAirports());
  registry.handle('data:getDistinctCountries', () => dataManager.getDistinctCountries());
  // The arguments are checked as a tuple holding one listed airport before the handler gets its
  // icao, so the selection is logged only for an accepted code.
  registry.handle('get-airport-data', z.tuple([listedAirport]), ([icao]) => {
    logger.main.info(`[User] Airport selected: ${icao}`);
    return dataManager.getAirportData(icao);
  });

  registry.handle('airport:resync-custom', () => dataRefresh.resyncAirports());
}
