import type { OperationRegistry } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { readAircraftImage } from '@core/sim/launcher/aircraftImage';

interface LauncherOperationDeps {
  dataManager: Pick<XPlaneDataManager, 'getXPlanePath'>;
  logger: Logger;
}

/** The installed aircraft. */
export function registerLauncherOperations(
  registry: OperationRegistry,
  { dataManager, logger }: LauncherOperationDeps,
): void {
  registry.handle('launcher:getAircraftImage', (_context, path) => {
    const folder = dataManager.getXPlanePath();
    return typeof path === 'string' && path !== '' && folder
      ? readAircraftImage(folder, path, logger)
      : null;
  });
}
