/*
 * Builds the navigation data side of the program and registers its operations. The cache database
 * is opened first, then the data manager is built on it, and the loading screen, installation
 * switch and data refresh are built on that manager. Operations are registered last, once
 * everything they call exists. The caller gets the parts it needs later, with `stop` to close the
 * data manager.
 */
import type { Foundation } from '@core/foundation';
import { openDatabaseOrQuit } from '@core/startup/openDatabaseOrQuit';
import type { MainWindow } from '@core/windows/mainWindow';
import { createCacheDatabase } from './cache/cacheDatabase';
import { createXPlaneDataManager } from './dataManager';
import { createDataRefresh } from './dataRefresh';
import { createInstallationSwitch } from './installations/installationSwitch';
import { createLoadingScreen } from './loading/loadingScreen';
import { createLoadingThreads } from './loading/loadingThreads';
import { registerAirportOperations } from './operations/airportOperations';
import { registerInstallationOperations } from './operations/installationOperations';
import { registerLoadingOperations } from './operations/loadingOperations';
import { registerNavOperations } from './operations/navOperations';
import { createAirportProcedures } from './procedures/airportProcedures';
import { createCifpProcedureIndex } from './procedures/cifpProcedureIndex';
import type { FaaProcedures } from './procedures/faaProcedures';
import { scanCifpAirports } from './sources/cifpAirports';

type NavdataFoundation = Pick<
  Foundation,
  | 'electron'
  | 'userDataFolder'
  | 'cliFlags'
  | 'isQuitting'
  | 'logger'
  | 'crashReporter'
  | 'config'
  | 'registry'
  | 'startThread'
>;

interface NavdataNeeds {
  mainWindow: Pick<MainWindow, 'current' | 'showInstallation'>;
  faaProcedures: FaaProcedures;
}

/**
 * Derived from the function's own result, so a part added there shows up here without a second
 * list to maintain.
 */
export type Navdata = NonNullable<Awaited<ReturnType<typeof setUpNavdata>>>;

/**
 * The data of the chosen X-Plane folder. Null when their database can't be opened: the program ends
 * then.
 */
export async function setUpNavdata(
  foundation: NavdataFoundation,
  { mainWindow, faaProcedures }: NavdataNeeds,
) {
  const { electron, config, logger, crashReporter, registry } = foundation;
  const { app, session } = electron;

  const cache = createCacheDatabase({
    folder: foundation.userDataFolder,
    logger,
    // In Electron, relaunch only arranges for a new instance once this one exits, so the exit has
    // to follow. app.exit skips the before-quit and will-quit events: nothing that relies on them
    // runs here.
    relaunch() {
      app.relaunch();
      app.exit(0);
    },
  });
  // Must succeed before the lines below, which hand the cache and its path to other parts.
  if (!(await openDatabaseOrQuit({ open: cache.initDb, logger, electron }))) return null;

  const procedureIndex = createCifpProcedureIndex({
    cacheFile: config.getCifpIndexPath(),
    scan: scanCifpAirports,
    onReady: () => registry.broadcast('airports-updated'),
    logger,
  });
  // Jobs run in worker threads, which are given the path of the database.
  const dataManager = createXPlaneDataManager({
    cache,
    config,
    logger,
    crashReporter,
    runJob: createLoadingThreads({
      startWorker: foundation.startThread('loadingWorker.js'),
      databasePath: cache.getDbPath(),
      logger,
    }),
    findAirportsWithProcedures: procedureIndex.get,
  });
  const loadingScreen = createLoadingScreen({
    dataManager,
    cache,
    logger,
    isQuitting: foundation.isQuitting,
    // Progress is dropped while there is no main window.
    sendLoadingProgress(progress) {
      if (mainWindow.current()) registry.broadcast('loading-progress', progress);
    },
  });
  const installationSwitch = createInstallationSwitch({ config, dataManager, logger, mainWindow });

  // Awaited before the cache check below, so that the check doesn't look at data about to be
  // deleted. A failure is only logged, and the program starts with the cache as it is.
  if (foundation.cliFlags.resetCache) {
    logger.info('CLI --reset-cache: clearing cached data before init');
    await dataManager.clearCache().catch((error: unknown) => {
      logger.error('Failed to clear cache from --reset-cache; continuing boot', error);
    });
  }
  const xplanePath = config.readConfiguredXPlanePath();
  logger.info(`X-Plane: ${xplanePath ?? 'Not configured (first run)'}`);
  // On a first run there is no folder yet, and so no cache to check.
  if (xplanePath) loadingScreen.checkCacheAtStartup();

  const dataRefresh = createDataRefresh({ dataManager, registry, logger });

  const deps = { electron, config, logger, crashReporter, dataManager, loadingScreen, mainWindow };
  registerAirportOperations(registry, { ...deps, dataRefresh });
  registerNavOperations(registry, deps);
  registerInstallationOperations(registry, { ...deps, installationSwitch });
  registerLoadingOperations(registry, {
    ...deps,
    // This is the browser session's HTTP cache, not the navigation database. The session is looked
    // up when the operation is called, not during set-up.
    clearPageCache: () => session.defaultSession.clearCache(),
  });

  return {
    cache,
    dataManager,
    dataRefresh,
    installationSwitch,
    getAirportProcedures: createAirportProcedures({ dataManager, faaProcedures, logger }),
    stop: dataManager.close,
  };
}
