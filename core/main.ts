import { join } from 'node:path';
import { Worker } from 'node:worker_threads';
import { DEFAULT_DESKTOP_SETTINGS } from '@common/app/desktopSettings';
import { DEFAULT_NATIVE_LABELS } from '@common/app/nativeLabels';
import { PRODUCT_LINKS } from '@common/app/productLinks';
import * as electron from 'electron';
import { createSilentAnalytics } from './analytics/appAnalytics';
import { createDesktopBridge } from './bridge/desktopBridge';
import { createOperationRegistry } from './bridge/registry';
import { parseCliArgs } from './cli/parseCliArgs';
import { printHelpAndExit, printVersionAndExit } from './cli/printAndExit';
import { readCrashReportConsent } from './config/configFile';
import { createConfigStore } from './config/configStore';
import { createCrashReporter } from './logging/crashReporter';
import { clearLogAtStart, getLogFilePath } from './logging/logFile';
import { createLogger } from './logging/logger';
import { startCrashReports } from './logging/startCrashReports';
import { logStartupBanner } from './logging/startupBanner';
import { createCacheDatabase } from './navdata/cache/cacheDatabase';
import { createXPlaneDataManager, type XPlaneDataManager } from './navdata/dataManager';
import { validateXPlanePath } from './navdata/installations/validateXPlanePath';
import { createLoadingScreen } from './navdata/loading/loadingScreen';
import { createLoadingThreads } from './navdata/loading/loadingThreads';
import { registerOperations } from './operations/register';
import { createXPlaneService } from './sim/xplaneService';
import { watchEndedProcesses } from './startup/endedProcesses';
import { openDatabaseOrQuit } from './startup/openDatabaseOrQuit';
import { answerPermissionRequests, registerPageScheme, servePages } from './startup/pages';
import { watchProcessErrors } from './startup/processErrors';
import { resetCache } from './startup/resetCache';
import { logSessionEnd } from './startup/sessionEnd';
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
const testDataFolder = process.env.E2E_USER_DATA_DIR;
if (testDataFolder) app.setPath('userData', testDataFolder);

const userDataFolder = app.getPath('userData');
const assetsFolder = join(app.getAppPath(), 'assets');
const logFilePath = getLogFilePath(userDataFolder);
const isFirstInstance = app.requestSingleInstanceLock();
const { flags: cliFlags, unknown: unknownFlags } = parseCliArgs(process.argv);
if (cliFlags.help) printHelpAndExit(app.getVersion());
if (cliFlags.version) printVersionAndExit(app.getVersion());
// The shell has handed the command line to the instance that runs already.
if (!isFirstInstance) process.exit(0);
clearLogAtStart(logFilePath, process.argv);

const crashReporter = createCrashReporter();
const logger = createLogger({ filePath: logFilePath, isPackaged: app.isPackaged, crashReporter });
for (const { flag, suggestion } of unknownFlags) {
  logger.warn(`Unknown flag: ${flag}${suggestion ? `. Did you mean ${suggestion}?` : ''}`);
}
const config = createConfigStore({ folder: userDataFolder, logger, validateXPlanePath });
const isCrashReportingOn = app.isPackaged && readCrashReportConsent(userDataFolder);
if (isCrashReportingOn) {
  void startCrashReports({ crashReporter, config, appVersion: app.getVersion(), logFilePath });
}

let isQuitting = false;
let dataManager: XPlaneDataManager | null = null;
let desktopSettings = DEFAULT_DESKTOP_SETTINGS;
const windowDeps = {
  electron,
  platform,
  logger,
  icon: join(assetsFolder, 'icon.png'),
  isQuitting: () => isQuitting,
};

const analytics = createSilentAnalytics();
const registry = createOperationRegistry(createDesktopBridge(electron));
const recovery = createPageRecovery({ ...windowDeps, labels: () => DEFAULT_NATIVE_LABELS });
const flightStrip = createFlightStrip({
  ...windowDeps,
  stateFile: join(userDataFolder, 'flight-strip-window.json'),
  broadcast: registry.broadcast,
});
const mainWindow = createMainWindow({
  ...windowDeps,
  stateFile: join(userDataFolder, 'main-window.json'),
  recovery,
  desktopSettings: () => desktopSettings,
  installationName: () => config.activeInstallationName(),
  onClosing: () => analytics.endSession(),
  onClosed: () => flightStrip.close(),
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
const xplaneService = createXPlaneService({ logger, crashReporter });

app.setName('Corvane');
registerPageScheme(electron.protocol);
watchProcessErrors({ process, logger, recoverDatabase: cache.checkDatabaseCorruption });
watchEndedProcesses({ ...windowDeps, crashReporter, mainWindow, recovery });
if (!app.isPackaged) {
  const port = process.env.CORVANE_DEBUG_PORT ?? '9222';
  app.commandLine.appendSwitch('remote-debugging-port', port);
}

app.on('second-instance', () => mainWindow.ensure());
app.on('activate', () => mainWindow.ensure());
app.on('window-all-closed', () => {
  if (platform !== 'darwin') app.quit();
});
app.on('before-quit', () => {
  isQuitting = true;
  analytics.endSession();
  logSessionEnd(logger, startedAt);
  dataManager?.close();
});
void app.whenReady().then(start);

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

  if (!(await openDatabaseOrQuit({ open: cache.initDb, logger, electron }))) return;
  dataManager = createXPlaneDataManager({
    cache,
    config,
    logger,
    crashReporter,
    runJob: createLoadingThreads({
      startWorker: (options) => new Worker(join(import.meta.dirname, 'loadingWorker.js'), options),
      databasePath: cache.getDbPath(),
      logger,
    }),
    findAirportsWithProcedures: async () => null,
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
    isTestRun: testDataFolder !== undefined,
    cliFlags,
    config,
    crashReporter,
    analytics,
    cache,
    dataManager,
    loadingScreen,
    xplaneService,
    clearPageCache: () => electron.session.defaultSession.clearCache(),
    mainWindow,
    flightStrip,
    applyDesktopSettings(settings) {
      desktopSettings = settings;
    },
    toggleLock: () => mainWindow.send('app:menuCommand', 'flightStripLock'),
  });
  mainWindow.open();
  app.dock?.setIcon(windowDeps.icon);
}
