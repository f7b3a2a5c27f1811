/*
 * Builds the objects that the features share, in an order that matters: command line, folder for
 * user data, single-instance lock, log, settings, then network and analytics. Steps that can end
 * the process come before the log is cleared, so a start that goes no further leaves the running
 * program's log alone. Later steps are handed what earlier ones made, the logger above all, and
 * everything is returned as one object.
 */
import { join, resolve } from 'node:path';
import { Worker, type WorkerOptions } from 'node:worker_threads';
import type { CliFlags } from '@common/app/cliFlags';
import { type AppAnalytics, createAppAnalytics } from './analytics/appAnalytics';
import { createDesktopBridge } from './bridge/desktopBridge';
import { createOperationRegistry, type OperationRegistry } from './bridge/registry';
import { parseCliArgs } from './cli/parseCliArgs';
import { printHelpAndExit, printVersionAndExit } from './cli/printAndExit';
import { startFlags } from './cli/startFlags';
import { type ConfigStore, createConfigStore } from './config/configStore';
import { outsideAppArchive } from './files/outsideAppArchive';
import { createOutsideFetch, type Fetch } from './http/outsideFetch';
import { createHttpClient, type HttpClient } from './http/proxyFetch';
import { createSystemFetch } from './http/systemFetch';
import { type CrashReporter, createCrashReporter } from './logging/crashReporter';
import { clearLogAtStart, getLogFilePath } from './logging/logFile';
import { createLogger, type Logger } from './logging/logger';
import { validateXPlanePath } from './navdata/installations/validateXPlanePath';
import { endUnlessWritable } from './startup/endUnlessWritable';

/** What stands before the first feature is set up, and is handed to each. */
export interface Foundation {
  electron: typeof import('electron');
  platform: NodeJS.Platform;
  appVersion: string;
  userDataFolder: string;
  assetsFolder: string;
  logFilePath: string;
  cliFlags: CliFlags;
  /** Runs of tests are spared the first start's questions. */
  isTestRun: boolean;
  /**
   * Comes from the caller of layFoundation and is handed on without being called here.
   */
  isQuitting: () => boolean;
  logger: Logger;
  crashReporter: CrashReporter;
  config: ConfigStore;
  registry: OperationRegistry;
  /**
   * The function that `http` and `analytics` are built on too. Used directly, it lacks the limits
   * on time and size that `http` adds.
   */
  fetch: Fetch;
  http: HttpClient;
  analytics: AppAnalytics;
  /** Starts a script that is built beside the main one as a thread. */
  startThread: (script: string) => (options: WorkerOptions) => Worker;
}

/**
 * Does not return when the command line asks for a text alone, or when the program runs already: the
 * shell has handed the command line to that instance then.
 */
export function layFoundation(
  electron: typeof import('electron'),
  isQuitting: () => boolean,
): Foundation {
  const { app } = electron;
  const { platform, env, argv } = process;
  const { flags: cliFlags, unknown: unknownFlags } = parseCliArgs(argv);
  const { isPackaged } = app;
  const appVersion = app.getVersion();
  // Before the running program hears of this start, and comes to the front.
  if (cliFlags.help) printHelpAndExit(appVersion);
  if (cliFlags.version) printVersionAndExit(appVersion);
  const isTestRun = Boolean(env.E2E_USER_DATA_DIR);
  // Must come before the folder is asked for and the lock is requested. Log and settings follow
  // this folder, and Electron ties the lock to it, so a test run can stand beside a program in
  // daily use.
  if (env.E2E_USER_DATA_DIR) app.setPath('userData', resolve(env.E2E_USER_DATA_DIR));
  const userDataFolder = app.getPath('userData');
  const logFilePath = getLogFilePath(userDataFolder);

  endUnlessWritable(userDataFolder, electron.dialog);
  const isFirstInstance = app.requestSingleInstanceLock();
  if (!isFirstInstance) {
    // Without flags the joined text is empty, and the second sentence of the message is left out.
    const flags = startFlags(cliFlags).join(' and ');
    console.log(`Corvane runs already.${flags && ` Quit it first to start it with ${flags}.`}`);
    process.exit(0);
  }
  // Must wait until the lock is won: a second start has the same path, and would clear the log of
  // the program that is running.
  clearLogAtStart(logFilePath);

  const crashReporter = createCrashReporter();
  const logger = createLogger({ filePath: logFilePath, isPackaged, crashReporter });
  // These were found when the command line was parsed, but there was no logger to tell until now.
  for (const { flag, suggestion } of unknownFlags) {
    logger.warn(`Unknown flag: ${flag}${suggestion ? `. Did you mean ${suggestion}?` : ''}`);
  }
  const config = createConfigStore({ folder: userDataFolder, logger, validateXPlanePath });
  // `standIn` has no effect in a packaged build, which gets the system's fetch unchanged.
  const fetch = createOutsideFetch({
    isPackaged,
    standIn: env.CORVANE_OUTSIDE_SERVICES,
    fetch: createSystemFetch(electron),
  });

  return {
    electron,
    platform,
    appVersion,
    userDataFolder,
    assetsFolder: join(app.getAppPath(), 'assets'),
    logFilePath,
    cliFlags,
    isTestRun,
    isQuitting,
    logger,
    crashReporter,
    config,
    registry: createOperationRegistry(createDesktopBridge(electron), logger),
    fetch,
    http: createHttpClient({ fetch, appVersion, logger }),
    analytics: createAppAnalytics({ electron, platform, config, logger, fetch, isTestRun }),
    // The script is named first and the options follow later; each call of the inner function
    // starts a new thread. A path through `app.asar` is turned to `app.asar.unpacked`, since a
    // thread can't read its script from within the archive.
    startThread: (script) => (options) =>
      new Worker(outsideAppArchive(join(import.meta.dirname, script)), options),
  };
}
