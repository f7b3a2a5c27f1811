/*
 * Serves the installed aircraft, their pictures, the weather presets and the start of X-Plane. The
 * aircraft and picture handlers ask for the X-Plane folder on every call, so a folder chosen later
 * takes effect without registering again. When the aircraft cannot be listed, the failure is
 * logged and turned into an ordinary answer instead of a rejection.
 */
import type { AircraftScanResult } from '@common/sim/scannedAircraft';
import { errorText } from '@common/text/errors';
import type { OperationRegistry } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { readAircraftImage } from '@core/sim/launcher/aircraftImage';
import type { Launches } from '@core/sim/launcher/launches';
import type { LauncherServices } from '@core/sim/launcher/xplaneLauncher';

interface LauncherOperationDeps extends LauncherServices {
  launches: Pick<Launches, 'coldStart'>;
  dataManager: Pick<XPlaneDataManager, 'getXPlanePath'>;
  logger: Logger;
}

/** The installed aircraft, and X-Plane's start with one of them. */
export function registerLauncherOperations(
  registry: OperationRegistry,
  { getLauncher, weatherPresets, launches, dataManager, logger }: LauncherOperationDeps,
): void {
  registry.handle('launcher:scanAircraft', async (): Promise<AircraftScanResult> => {
    const folder = dataManager.getXPlanePath();
    // The aircraft list is present even on failure, so a caller can read it without looking at
    // success first.
    if (!folder) return { success: false, error: 'X-Plane path not configured', aircraft: [] };
    try {
      return { success: true, aircraft: await getLauncher(folder).scanAircraft() };
    } catch (error) {
      logger.launcher.error('Failed to scan aircraft', error);
      return { success: false, error: errorText(error), aircraft: [] };
    }
  });
  registry.handle('launcher:getAircraft', async () => {
    const folder = dataManager.getXPlanePath();
    if (!folder) return [];
    try {
      // The await keeps a rejection inside the try; a bare return of the promise would pass it to
      // the caller instead of the empty list.
      return await getLauncher(folder).getAircraft();
    } catch (error) {
      logger.launcher.error('Failed to get aircraft', error);
      return [];
    }
  });
  registry.handle('launcher:getWeatherPresets', () => weatherPresets);
  registry.handle('launcher:launch', (_context, flight, extraArgs, environment) =>
    launches.coldStart(flight, extraArgs, environment),
  );
  // Without a path or a folder the answer is null and no file is read. The folder goes along
  // because readAircraftImage judges the path by it, refusing and logging files that are no
  // pictures or lie outside the Aircraft folder.
  registry.handle('launcher:getAircraftImage', (_context, path) => {
    const folder = dataManager.getXPlanePath();
    return typeof path === 'string' && path !== '' && folder
      ? readAircraftImage(folder, path, logger)
      : null;
  });
}
