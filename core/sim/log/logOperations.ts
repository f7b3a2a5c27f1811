/*
 * Registers the two operations that read X-Plane's log and open it in the system's viewer.
 */
import type { Registrar } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { Shell } from 'electron';
import { openXPlaneLog, readXPlaneLog } from './xplaneLog';

interface LogOperationDeps {
  electron: { shell: Pick<Shell, 'openPath'> };
  dataManager: Pick<XPlaneDataManager, 'getXPlanePath'>;
  logger: Pick<Logger, 'main'>;
}

/** X-Plane's own log. */
export function registerXPlaneLogOperations(
  { handle }: Registrar,
  { electron, dataManager, logger }: LogOperationDeps,
): void {
  // The folder is asked for at each call, so a path configured later counts without registering
  // again.
  handle('xp-log:read', () => readXPlaneLog(dataManager.getXPlanePath(), logger));
  handle('xp-log:openExternal', () =>
    openXPlaneLog(dataManager.getXPlanePath(), electron.shell, logger),
  );
}
