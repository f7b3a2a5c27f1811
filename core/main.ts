import { join } from 'node:path';
import { Worker, type WorkerOptions } from 'node:worker_threads';
import { DEFAULT_DESKTOP_SETTINGS } from '@common/app/desktopSettings';
import { DEFAULT_NATIVE_LABELS } from '@common/app/nativeLabels';
import { PRODUCT_LINKS } from '@common/app/productLinks';
import { toError } from '@common/text/errors';
import * as electron from 'electron';
import { createAppAnalytics } from './analytics/appAnalytics';
import { createWindowFigures } from './analytics/windowFigures';
import { createDesktopBridge } from './bridge/desktopBridge';
import { createOperationRegistry } from './bridge/registry';
import { parseCliArgs } from './cli/parseCliArgs';
import { printHelpAndExit, printVersionAndExit } from './cli/printAndExit';
import { readCrashReportConsent } from './config/configFile';
import { createConfigStore } from './config/configStore';
import { createOutsideFetch } from './http/outsideFetch';
import { createHttpClient } from './http/proxyFetch';
import { SERVICES } from './http/services';
import { createAppLinks } from './links/appLinks';
import { registerFmsFileAssociation } from './links/fmsFileAssociation';
import { createPendingActions } from './links/pendingActions';
import { createCrashReporter } from './logging/crashReporter';
import { clearLogAtStart, getLogFilePath } from './logging/logFile';
import { createLogger } from './logging/logger';
import { startCrashReports } from './logging/startCrashReports';
import { logStartupBanner } from './logging/startupBanner';
import { createAppMenu } from './menu/appMenu';
import { createMenuCommands } from './menu/menuCommands';
import { createRecentAirports } from './menu/recentAirports';
import { createRecentAirportsMenu } from './menu/recentAirportsMenu';
import { createCacheDatabase } from './navdata/cache/cacheDatabase';
import { createXPlaneDataManager, type XPlaneDataManager } from './navdata/dataManager';
import { createFeeds } from './navdata/feeds/feeds';
import { validateXPlanePath } from './navdata/installations/validateXPlanePath';
import { createLoadingScreen } from './navdata/loading/loadingScreen';
import { createLoadingThreads } from './navdata/loading/loadingThreads';
import { createOceanicTracks } from './navdata/natTracks/oceanicTracks';
import { createCifpProcedureIndex } from './navdata/procedures/cifpProcedureIndex';
import { type AutoRouter, createAutoRouter } from './navdata/router/autoRouter';
import { scanCifpAirports } from './navdata/sources/cifpAirports';
import { registerOperations } from './operations/register';
import { createLaunches } from './sim/launcher/launches';
import { missingLauncher } from './sim/launcher/xplaneLauncher';
import { createXPlaneService } from './sim/xplaneService';
import { watchEndedProcesses } from './startup/endedProcesses';
import { endWithFatalError } from './startup/fatalError';
import { openDatabaseOrQuit } from './startup/openDatabaseOrQuit';
import { watchOpenedLinks } from './startup/openedLinks';
import { answerPermissionRequests, registerPageScheme, servePages } from './startup/pages';
import { watchProcessErrors } from './startup/processErrors';
import { resetCache } from './startup/resetCache';
import { logSessionEnd } from './startup/sessionEnd';
import { createAppUpdates } from './updates/appUpdates';
import { createFlightStrip } from './windows/flightStrip/flightStrip';
import { createMainWindow } from './windows/mainWindow';
import { createPageRecovery } from './windows/pageRecovery';

/**
 * The back end's start and end as a list of steps, each a call into the module that does it. First
 * comes what needs no windows yet, then `start`, once the application shell is ready.
 */

const { app } = electron;
const { platform } = process;
const startedAt = Date.now();
const FAA_REFRESH_DELAY_MS = 10_000;
const testDataFolder = process.env.E2E_USER_DATA_DIR;
if (testDataFolder) app.setPath('userData', testDataFolder);

const userDataFolder = app.getPath('userData');
const assetsFolder = join(app.getAppPath(), 'assets');
const logFilePath = getLogFilePath(userDataFolder);
const isFirstInstance = app.requestSingleInstanceLock();
if (isFirstInstance) clearLogAtStart(logFilePath);
const { flags: cliFlags, unknown: unknownFlags } = parseCliArgs(process.argv);
if (cliFlags.help) printHelpAndExit(app.getVersion());
if (cliFlags.version) printVersionAndExit(app.getVersion());
// The shell has handed the command line to the instance that runs already.
if (!isFirstInstance) process.exit(0);

const crashReporter = createCrashReporter();
const logger = createLogger({ filePath: logFilePath, isPackaged: app.isPackaged, crashReporter });
for (const { flag, suggestion } of unknownFlags) {
  logger.warn(`Unknown flag: ${flag}${suggestion ? `. Did you mean ${suggestion}?` : ''}`);
}
const config = createConfigStore({ folder: userDataFolder, logger, validateXPlanePath });
const isCrashReportingOn = app.isPackaged && readCrashReportConsent(userDataFolder);
const crashReportsStarted =
  isCrashReportingOn &&
  startCrashReports({ crashReporter, config, appVersion: app.getVersion(), logFilePath });

let isQuitting = false;
let dataManager: XPlaneDataManager | null = null;
let autoRouter: AutoRouter | null = null;
let desktopSettings = DEFAULT_DESKTOP_SETTINGS;
let nativeLabels = DEFAULT_NATIVE_LABELS;
const windowDeps = {
  electron,
  platform,
  logger,
  icon: join(assetsFolder, 'icon.png'),
  isQuitting: () => isQuitting,
};

const isTestRun = Boolean(testDataFolder);
const fetch = createOutsideFetch({
  isPackaged: app.isPackaged,
  standIn: process.env.CORVANE_OUTSIDE_SERVICES,
});
const analytics = createAppAnalytics({ ...windowDeps, config, fetch, isTestRun });
const windowFigures = createWindowFigures({ ...windowDeps, analytics });
const registry = createOperationRegistry(createDesktopBridge(electron));
const recovery = createPageRecovery({ ...windowDeps, labels: () => nativeLabels });
const flightStrip = createFlightStrip({
  ...windowDeps,
  stateFile: join(userDataFolder, 'flight-strip-window.json'),
  broadcast: registry.broadcast,
});
const pendingActions = createPendingActions();
const mainWindow = createMainWindow({
  ...windowDeps,
  stateFile: join(userDataFolder, 'main-window.json'),
  recovery,
  desktopSettings: () => desktopSettings,
  installationName: () => config.activeInstallationName(),
  onPageLeft: pendingActions.reset,
  onClosing: () => analytics.endSession(),
  onClosed: () => flightStrip.close(),
});
const links = createAppLinks({ ...windowDeps, mainWindow, pendingActions });
const runMenuCommand = createMenuCommands({
  ...windowDeps,
  mainWindow,
  flightStrip,
  analytics,
  broadcast: registry.broadcast,
  logFilePath,
});
const appMenu = createAppMenu({
  ...windowDeps,
  mainWindow,
  labels: () => nativeLabels,
  runCommand: runMenuCommand,
  checkForUpdates: () => void updates.checkForUpdatesNow(),
});
const recentAirports = createRecentAirports({
  file: join(userDataFolder, 'recent-airports.json'),
  logger,
  isMenuWanted: () => desktopSettings.recentAirportsMenu,
  fillMenu: createRecentAirportsMenu({
    ...windowDeps,
    title: () => nativeLabels.menu.recentAirports,
    openAirport: (icao) => links.deliver({ kind: 'airport', icao }),
  }),
});
const cache = createCacheDatabase({
  folder: userDataFolder,
  migrationsFolder: join(app.getAppPath(), 'core', 'migrations'),
  logger,
  relaunch() {
    app.relaunch();
    app.exit(0);
  },
});
const http = createHttpClient({ fetch, appVersion: app.getVersion(), logger });
const feeds = createFeeds({
  fetch,
  http,
  config,
  userDataFolder,
  appVersion: app.getVersion(),
  broadcast: registry.broadcast,
  logger,
});
const oceanicTracks = createOceanicTracks({
  address: SERVICES.natTracks,
  cacheFile: join(userDataFolder, 'nat-tracks.json'),
  appVersion: app.getVersion(),
  fetch,
  logger,
});
const procedureIndex = createCifpProcedureIndex({
  cacheFile: config.getCifpIndexPath(),
  scan: scanCifpAirports,
  onReady: () => registry.broadcast('airports-updated'),
  logger,
});
const updates = createAppUpdates({
  ...windowDeps,
  userDataFolder,
  analytics,
  mainWindow,
  broadcast: registry.broadcast,
  proxyFetch: http.proxyFetch,
  fetch,
  replaceScript: join(import.meta.dirname, 'replaceProgramWorker.js'),
});
const xplaneService = createXPlaneService({ logger, crashReporter });

app.setName('Corvane');
registerPageScheme(electron.protocol);
watchProcessErrors({ process, logger, recoverDatabase: cache.checkDatabaseCorruption });
watchEndedProcesses({ ...windowDeps, crashReporter, mainWindow, recovery });
if (!app.isPackaged) {
  const port = process.env.CORVANE_DEBUG_PORT ?? '9222';
  app.commandLine.appendSwitch('remote-debugging-port', port);
}

watchOpenedLinks({ ...windowDeps, process, mainWindow, links });
app.on('activate', () => mainWindow.ensure());
app.on('window-all-closed', () => {
  if (platform !== 'darwin') app.quit();
});
app.on('before-quit', () => {
  isQuitting = true;
  analytics.endSession();
  logSessionEnd(logger, startedAt);
  void autoRouter?.stop();
  dataManager?.close();
});
app.on('will-quit', (event) => {
  // The last usage events get a moment, at most a second, to leave.
  const lastRequests = analytics.lastRequests();
  if (!lastRequests) return;
  event.preventDefault();
  void lastRequests.then(() => app.exit());
});
void Promise.all([app.whenReady(), crashReportsStarted])
  .then(start)
  .catch((error: unknown) => {
    logger.error('Start-up failed', toError(error));
    endWithFatalError(
      electron,
      'Corvane could not start. Please restart the app or reinstall.',
      error,
    );
  });

async function start(): Promise<void> {
  logStartupBanner({
    app,
    screen: electron.screen,
    logger,
    crashReporter,
    logFilePath,
    isCrashReportingOn,
  });
  analytics.startSession();
  electron.nativeTheme.themeSource = 'dark';
  app.setAboutPanelOptions({
    applicationName: 'Corvane',
    applicationVersion: app.getVersion(),
    website: PRODUCT_LINKS.home,
  });
  appMenu.install();
  recentAirports.updateMenu();
  if (app.isPackaged && platform === 'win32') {
    void registerFmsFileAssociation({ execPath: process.execPath, logger });
  }

  if (!(await openDatabaseOrQuit({ open: cache.initDb, logger, electron }))) return;
  dataManager = createXPlaneDataManager({
    cache,
    config,
    logger,
    crashReporter,
    runJob: createLoadingThreads({
      startWorker: startThread('loadingWorker.js'),
      databasePath: cache.getDbPath(),
      logger,
    }),
    findAirportsWithProcedures: procedureIndex.get,
  });
  autoRouter = createAutoRouter({
    cache,
    dataManager,
    oceanicTracks,
    logger,
    startWorker: startThread('routerWorker.js'),
  });
  const launches = createLaunches({
    ...windowDeps,
    ...missingLauncher,
    dataManager,
    xplaneService,
    addSceneryPackContext: async (context) => context,
    analytics,
    crashReporter,
    appVersion: app.getVersion(),
  });
  const loadingScreen = createLoadingScreen({
    ...windowDeps,
    dataManager,
    cache,
    sendLoadingProgress(progress) {
      if (mainWindow.current()) registry.broadcast('loading-progress', progress);
    },
  });
  if (cliFlags.resetCache) await resetCache(dataManager, logger);
  const xplanePath = config.readConfiguredXPlanePath();
  logger.info(`X-Plane: ${xplanePath ?? 'Not configured (first run)'}`);
  if (xplanePath) loadingScreen.checkCacheAtStartup();

  answerPermissionRequests(electron.session.defaultSession);
  servePages(electron.protocol, join(import.meta.dirname, '..', 'renderer'));
  registerOperations(registry, {
    ...windowDeps,
    logFilePath,
    userDataFolder,
    assetsFolder,
    isTestRun,
    cliFlags,
    config,
    crashReporter,
    analytics,
    windowFigures,
    updates,
    cache,
    dataManager,
    loadingScreen,
    ...missingLauncher,
    launches,
    xplaneService,
    osOpenedPlanFiles: links.osOpenedPlanFiles,
    ...http,
    ...feeds,
    oceanicTracks,
    autoRouter,
    clearPageCache: () => electron.session.defaultSession.clearCache(),
    mainWindow,
    flightStrip,
    applyDesktopSettings(settings) {
      desktopSettings = settings;
      recentAirports.updateMenu();
    },
    applyNativeLabels(labels) {
      nativeLabels = labels;
      appMenu.install();
      recentAirports.updateMenu();
    },
    pendingActions,
    appMenu,
    recentAirports,
    toggleLock: () => runMenuCommand('flightStripLock'),
  });
  windowFigures.trackDisplayMetrics(mainWindow.open());
  updates.start();
  setTimeout(feeds.faaData.procedures.refreshIfDue, FAA_REFRESH_DELAY_MS);
  app.dock?.setIcon(windowDeps.icon);
}

/** Starts one of the scripts that are built beside this one as a thread. */
function startThread(script: string): (options: WorkerOptions) => Worker {
  return (options) => new Worker(join(import.meta.dirname, script), options);
}
