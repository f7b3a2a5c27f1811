/*
 * Opens, fetches and exports flight plans, reads and saves performance profiles and writes taxi
 * routes. The reader, the exporter and the profile files are each built once at registration, and
 * their handlers share them. Paths, addresses and taxi documents are turned into text before they
 * are passed on, while a profile must have the right shape or it is not saved.
 */
import { isPlainObject } from '@common/collections/isPlainObject';
import type { PlanFile } from '@common/plan/planFiles';
import type { OperationRegistry } from '@core/bridge/registry';
import type { ProxyFetch } from '@core/http/proxyFetch';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { DialogDeps } from '@core/navdata/planFiles/fileDialogs';
import { createPerformanceFiles } from '@core/navdata/planFiles/performanceFiles';
import { createPlanExport } from '@core/navdata/planFiles/planExport';
import { createPlanReader } from '@core/navdata/planFiles/planReader';
import { writeTaxiRoute } from '@core/navdata/planFiles/writeTaxiRoute';
import type { App } from 'electron';

interface PlanFileOperationDeps extends DialogDeps {
  dataManager: Pick<XPlaneDataManager, 'getXPlanePath'>;
  electron: DialogDeps['electron'] & { app: Pick<App, 'addRecentDocument' | 'getPath'> };
  logger: Logger;
  /** The files that the system asked the program to open. */
  osOpenedPlanFiles: ReadonlySet<string>;
  platform: NodeJS.Platform;
  proxyFetch: ProxyFetch;
}

/**
 * Equals 1024 times 1024. It is compared with a string's length, so it counts UTF-16 units and not
 * bytes.
 */
const MAX_PROFILE_LENGTH = 1_048_576;

/** The files that plans, aircraft performance and taxi routes are kept in. */
export function registerPlanFileOperations(
  registry: OperationRegistry,
  deps: PlanFileOperationDeps,
): void {
  const { electron, logger, platform } = deps;
  // Taken off the data manager and called without it, so the function must not depend on 'this'.
  // Passing the function and not its result lets the folder change after registration.
  const { getXPlanePath } = deps.dataManager;

  const plans = createPlanReader({ ...deps, getXPlanePath });
  registry.handle('flightplan:openFile', () => plans.openFile());
  registry.handle('flightplan:readFile', (_context, path) => plans.readFile(String(path)));
  registry.handle('flightplan:fetchRemote', (_context, url) => plans.fetchRemote(String(url)));

  const exportPlan = createPlanExport({
    getXPlanePath,
    logger,
    // A function, so the documents folder and the environment variable are read when the exporter
    // asks for them. The variable may be unset, which leaves gtnSimData undefined.
    trainerPlace: () => ({
      platform,
      documentsFolder: electron.app.getPath('documents'),
      gtnSimData: process.env.GTNSIMDATA,
    }),
  });
  registry.handle('flightplan:exportPlan', (_context, plan) => exportPlan(plan));

  const profiles = createPerformanceFiles(deps);
  registry.handle('performance:openFile', () => profiles.openPerformanceFile());
  // A rejected file is answered with null and leaves a warning in the log that does not include
  // the arguments.
  registry.handle('performance:saveFile', (_context, file) => {
    if (isPerformanceFile(file)) return profiles.savePerformanceFile(file);
    logger.main.warn('performance:saveFile rejected its arguments');
    return null;
  });

  // The X-Plane folder is looked up for each route written.
  registry.handle('taxi:writeRoute', (_context, document) =>
    writeTaxiRoute(getXPlanePath(), String(document), logger),
  );
}

/**
 * The object test comes first because reading fileName from null would throw. Content of exactly
 * the maximum length still passes.
 */
const isPerformanceFile = (file: unknown): file is PlanFile =>
  isPlainObject(file) &&
  typeof file.fileName === 'string' &&
  typeof file.content === 'string' &&
  file.content.length <= MAX_PROFILE_LENGTH;
