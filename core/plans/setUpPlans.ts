/*
 * Builds the parts that deal with flight plans and registers their operations. The parts share one
 * data manager and one oceanic tracks object, so they work on the same state. Each part is made
 * before the registration that takes it, and the result hands the caller the parts it goes on
 * using.
 */
import { join } from 'node:path';
import type { Foundation } from '@core/foundation';
import { SERVICES } from '@core/http/services';
import type { FaaProcedures } from '@core/navdata/procedures/faaProcedures';
import type { Navdata } from '@core/navdata/setUpNavdata';
import type { MainWindow } from '@core/windows/mainWindow';
import { registerAutoRouteOperations } from './autoRouteOperations';
import { createPerformanceFiles } from './files/performanceFiles';
import { createPlanExport } from './files/planExport';
import { createPlanReader } from './files/planReader';
import { createOceanicTracks } from './natTracks/oceanicTracks';
import { registerPlanFileOperations } from './planFileOperations';
import { registerPlanOperations } from './planOperations';
import { createAutoRouter } from './router/autoRouter';
import { createRouteService } from './routes/routeService';
import { registerSharedPlanRelay } from './sharedPlanRelay';

interface PlanNeeds {
  navdata: Pick<Navdata, 'cache' | 'dataManager' | 'getAirportProcedures'>;
  faaProcedures: FaaProcedures;
  mainWindow: Pick<MainWindow, 'current'>;
  /** The files that the system asked the program to open. */
  osOpenedPlanFiles: ReadonlySet<string>;
}

/** Flight plans: their routes, the files that they are kept in, and the one that all pages share. */
export function setUpPlans(
  foundation: Foundation,
  { navdata, faaProcedures, mainWindow, osOpenedPlanFiles }: PlanNeeds,
) {
  const { registry, logger } = foundation;
  const { cache, dataManager, getAirportProcedures } = navdata;
  // Made before everything else here, because both the route service and the shared dependencies
  // take it.
  const oceanicTracks = createOceanicTracks({
    ...foundation,
    address: SERVICES.natTracks,
    cacheFile: join(foundation.userDataFolder, 'nat-tracks.json'),
  });
  // The foundation is spread first, so an entry named after it wins over one of the same name.
  const deps = { ...foundation, dataManager, mainWindow, osOpenedPlanFiles, oceanicTracks };

  // Resolving a route refreshes these tracks, and through the same object the other holders get
  // them too.
  const routes = createRouteService({ dataManager, faaProcedures, oceanicTracks });
  registerPlanOperations(registry, { getAirportProcedures, routes, logger });
  // startThread is called now, during setup, and what it returns is passed on as startWorker.
  const autoRouter = createAutoRouter({
    ...deps,
    cache,
    startWorker: foundation.startThread('routerWorker.js'),
  });
  registerAutoRouteOperations(registry, { ...deps, autoRouter });

  const planReader = createPlanReader(deps);
  const exportPlan = createPlanExport(deps);
  const performanceFiles = createPerformanceFiles(deps);
  registerPlanFileOperations(registry, { ...deps, planReader, exportPlan, performanceFiles });
  registerSharedPlanRelay(registry);

  // Here stop is the auto router's own function, taken off its object, so it is not called with
  // autoRouter as its `this`.
  return { routes, autoRouter, oceanicTracks, planReader, exportPlan, stop: autoRouter.stop };
}
