import type { Foundation } from '@core/foundation';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { FlightStrip } from '@core/windows/flightStrip/flightStrip';
import { registerLauncherOperations } from './launcher/launcherOperations';
import { createLaunches } from './launcher/launches';
import { missingLauncher } from './launcher/xplaneLauncher';
import { registerXPlaneServiceOperations } from './simulatorOperations';
import { createXPlaneService } from './xplaneService';

interface SimulatorNeeds {
  dataManager: XPlaneDataManager;
  flightStrip: Pick<FlightStrip, 'openedBy'>;
}

/** X-Plane itself: the link to the running one, and its start. */
export function setUpSimulator(
  foundation: Foundation,
  { dataManager, flightStrip }: SimulatorNeeds,
) {
  const { registry } = foundation;
  const launcher = missingLauncher;

  const xplaneService = createXPlaneService(foundation);
  const launches = createLaunches({
    ...foundation,
    ...launcher,
    dataManager,
    xplaneService,
    addSceneryPackContext: async (context) => context,
  });
  const deps = { ...foundation, dataManager, xplaneService, launches, flightStrip };
  registerXPlaneServiceOperations(registry, deps);
  registerLauncherOperations(registry, { ...deps, ...launcher });

  return { xplaneService, launches };
}
