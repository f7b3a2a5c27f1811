/*
 * Builds the simulator side of the app in the order its parts need one another, then binds their
 * operations to the registry. The X-Plane service and the aircraft memory come first because the
 * launcher lookup takes both, and the launches are made from the services gathered after that. The
 * registrations share the one service instance, which is also returned together with the launches.
 */
import { join } from 'node:path';
import type { Foundation } from '@core/foundation';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { FlightStrip } from '@core/windows/flightStrip/flightStrip';
import type { MainWindow } from '@core/windows/mainWindow';
import { registerCompanionOperations } from './companions/companionOperations';
import { isProcessRunning } from './isProcessRunning';
import { createAcfMemory } from './launcher/aircraft/acfMemory';
import { registerLauncherOperations } from './launcher/launcherOperations';
import { createLaunches, type LaunchDeps } from './launcher/launches';
import { createLaunchesUnderWay } from './launcher/launchesUnderWay';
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
  const acfMemory = createAcfMemory({
    ...foundation,
    file: join(foundation.userDataFolder, 'aircraft.json'),
  });
  const getLauncher = createLaunchers({
    ...foundation,
    xplaneService,
    acfMemory,
    isProcessRunning,
  });
  // Later spreads win, so a need that had the name of a foundation member would take its place
  // here.
  const services = { ...foundation, ...needs, xplaneService, getLauncher };
  const launches = createLaunches(services);
  // The service and launcher operations get this same object and so work on one record of launches
  // under way. The companion and log operations are given the services without it.
  const launching = { ...services, launches, launchesUnderWay: createLaunchesUnderWay() };

  registerXPlaneServiceOperations(registry, launching);
  registerLauncherOperations(registry, launching);
  registerCompanionOperations(registry, services);
  registerXPlaneLogOperations(registry, services);

  return { xplaneService, launches };
}
