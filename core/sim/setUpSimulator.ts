import type { Foundation } from '@core/foundation';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { FlightStrip } from '@core/windows/flightStrip/flightStrip';
import type { MainWindow } from '@core/windows/mainWindow';
import { registerCompanionOperations } from './companions/companionOperations';
import { isProcessRunning } from './isProcessRunning';
import { registerLauncherOperations } from './launcher/launcherOperations';
import { createLaunches, type LaunchDeps } from './launcher/launches';
import { createLaunchers } from './launcher/xplaneLauncher';
import { registerXPlaneLogOperations } from './log/logOperations';
import { registerXPlaneServiceOperations } from './simulatorOperations';
import { createXPlaneService } from './xplaneService';

interface SimulatorNeeds {
  dataManager: XPlaneDataManager;
  flightStrip: Pick<FlightStrip, 'openedBy'>;
  mainWindow: MainWindow;
  addSceneryPackContext: LaunchDeps['addSceneryPackContext'];
}

/** X-Plane itself: the link to the running one, its start, its log, and what starts beside it. */
export function setUpSimulator(foundation: Foundation, needs: SimulatorNeeds) {
  const { registry } = foundation;
  const xplaneService = createXPlaneService(foundation);
  const getLauncher = createLaunchers({ ...foundation, xplaneService, isProcessRunning });
  const services = { ...foundation, ...needs, xplaneService, getLauncher };
  const launches = createLaunches(services);

  registerXPlaneServiceOperations(registry, { ...services, launches });
  registerLauncherOperations(registry, { ...services, launches });
  registerCompanionOperations(registry, services);
  registerXPlaneLogOperations(registry, services);

  return { xplaneService, launches };
}
