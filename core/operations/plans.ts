import type { FmsPlan } from '@common/plan/fmsPlan';
import type { PlanFile } from '@common/plan/planFiles';
import type { RouteRequest } from '@common/plan/routeResolution';
import type { OperationRegistry } from '@core/bridge/registry';
import type { ProxyFetch } from '@core/http/proxyFetch';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { OceanicTracks } from '@core/navdata/natTracks/oceanicTracks';
import { createPerformanceFiles } from '@core/navdata/planFiles/performanceFiles';
import { createPlanExport } from '@core/navdata/planFiles/planExport';
import { createPlanReader } from '@core/navdata/planFiles/planReader';
import { writeTaxiRoute } from '@core/navdata/planFiles/writeTaxiRoute';
import { createAirportProcedures } from '@core/navdata/procedures/airportProcedures';
import type { FaaProcedures } from '@core/navdata/procedures/faaProcedures';
import { createRouteService } from '@core/navdata/routes/routeService';
import type { MainWindow } from '@core/windows/mainWindow';
import { isPlainObject, isValidIcao } from './checks';

interface PlanOperationDeps {
  dataManager: XPlaneDataManager;
  electron: Pick<typeof import('electron'), 'app' | 'dialog'>;
  faaProcedures: FaaProcedures;
  logger: Logger;
  mainWindow: Pick<MainWindow, 'current'>;
  oceanicTracks: OceanicTracks;
  /** The files that the system asked the program to open. */
  osOpenedPlanFiles: ReadonlySet<string>;
  platform: NodeJS.Platform;
  proxyFetch: ProxyFetch;
}

/** Procedures, routes, and the files that plans, performance profiles and taxi routes are kept in. */
export function registerPlanOperations(registry: OperationRegistry, deps: PlanOperationDeps): void {
  const { dataManager, electron, logger, platform } = deps;
  const { getXPlanePath } = dataManager;
  registerProcedures(registry, deps);
  registerRoutes(registry, deps);

  const plans = createPlanReader({ ...deps, getXPlanePath });
  registry.handle('flightplan:openFile', () => plans.openFile());
  registry.handle('flightplan:readFile', (_context, path) => plans.readFile(String(path)));
  registry.handle('flightplan:fetchRemote', (_context, url) => plans.fetchRemote(String(url)));

  const exportPlan = createPlanExport({
    getXPlanePath,
    logger,
    trainerPlace: () => ({
      platform,
      documentsFolder: electron.app.getPath('documents'),
      gtnSimData: process.env.GTNSIMDATA,
    }),
  });
  registry.handle('flightplan:exportPlan', (_context, plan) => exportPlan(plan));

  const profiles = createPerformanceFiles(deps);
  registry.handle('performance:openFile', () => profiles.openPerformanceFile());
  registry.handle('performance:saveFile', (_context, file) => {
    if (isPerformanceFile(file)) return profiles.savePerformanceFile(file);
    logger.main.warn('performance:saveFile rejected its arguments');
    return null;
  });

  registry.handle('taxi:writeRoute', (_context, document) =>
    writeTaxiRoute(getXPlanePath(), String(document), logger),
  );
}

function registerProcedures(registry: OperationRegistry, deps: PlanOperationDeps): void {
  const getAirportProcedures = createAirportProcedures(deps);
  registry.handle('nav:getAirportProcedures', async (_context, icao) => {
    if (!isValidIcao(icao)) return null;
    const procedures = await getAirportProcedures(icao.toUpperCase());
    if (procedures) {
      const { sids, stars, approaches } = procedures;
      deps.logger.main.info(
        `[User] Loaded procedures for ${procedures.icao}: ${sids.length} SIDs, ${stars.length} STARs, ${approaches.length} approaches`,
      );
    }
    return procedures;
  });
}

function registerRoutes(registry: OperationRegistry, deps: PlanOperationDeps): void {
  const { logger } = deps;
  const routes = createRouteService(deps);
  registry.handle('flightplan:resolveRoute', async (_context, request) => {
    if (!hasBothEnds(request)) return null;
    try {
      return await routes.resolve(request);
    } catch (error) {
      logger.main.error('Failed to resolve route', error);
      return null;
    }
  });
  registry.handle('flightplan:enrich', (_context, plan) => {
    try {
      if (!isPlan(plan)) throw new Error('Not a flight plan');
      return routes.enrich(plan);
    } catch (error) {
      logger.main.error('Failed to enrich flight plan', error);
      return null;
    }
  });
}

const MAX_PROFILE_LENGTH = 1_048_576;

const isPerformanceFile = (file: unknown): file is PlanFile =>
  isPlainObject(file) &&
  typeof file.fileName === 'string' &&
  typeof file.content === 'string' &&
  file.content.length <= MAX_PROFILE_LENGTH;

const hasBothEnds = (request: unknown): request is RouteRequest =>
  isPlainObject(request) && isPlainObject(request.departure) && isPlainObject(request.arrival);

const isPlan = (plan: unknown): plan is FmsPlan =>
  isPlainObject(plan) && Array.isArray(plan.waypoints) && plan.waypoints.every(isPlainObject);
