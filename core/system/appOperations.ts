/*
 * Registers the operations by which pages ask about the application, read and change a few
 * settings, and report a front end that did not start. Many handlers pass straight on to the
 * config store or to Electron, and no state is kept here. Where an operation takes an argument, a
 * zod tuple stands before the handler, which then receives values of the right shape.
 */
import { readFile } from 'node:fs/promises';
import type { CliFlags } from '@common/app/cliFlags';
import type { OperationRegistry } from '@core/bridge/registry';
import type { ConfigStore } from '@core/config/configStore';
import type { CrashReporter } from '@core/logging/crashReporter';
import type { Logger } from '@core/logging/logger';
import type { App } from 'electron';
import { z } from 'zod';

interface AppOperationDeps {
  electron: { app: Pick<App, 'getVersion'> };
  /** Which the build leaves beside the program. */
  noticesFile: string;
  cliFlags: CliFlags;
  config: ConfigStore;
  crashReporter: CrashReporter;
  logger: Logger;
  /** Runs of tests are spared the first start's questions. */
  isTestRun: boolean;
}

/**
 * All four fields are required, so a report that lacks one is neither logged nor passed to the
 * crash reporter; the caller gets undefined.
 */
const startupFailure = z.object({
  host: z.string(),
  stage: z.string(),
  error: z.string(),
  userAgent: z.string(),
});

/**
 * An entry may come without version or repository. One entry without a name, license or text fails
 * the whole parse, and the page then gets no entries at all.
 */
const thirdPartyNotices = z.object({
  entries: z.array(
    z.object({
      name: z.string(),
      version: z.string().optional(),
      license: z.string(),
      repository: z.string().optional(),
      text: z.string(),
    }),
  ),
});

/** What the application tells about itself, and what the pilot decides about it as a whole. */
export function registerAppOperations(
  { handle }: OperationRegistry,
  { electron, noticesFile, cliFlags, config, crashReporter, logger, isTestRun }: AppOperationDeps,
): void {
  handle('app:isSetupComplete', () => config.isXPlanePathConfigured());
  handle('app:getVersion', () => electron.app.getVersion());
  handle('app:getCliFlags', () => cliFlags);
  handle('app:getProcessMemory', () => {
    // The figures are in bytes and cover only the process that this code runs in.
    const { rss, heapUsed, heapTotal } = process.memoryUsage();
    return { rss, heapUsed, heapTotal };
  });

  handle('app:getThirdPartyNotices', async () => {
    try {
      // A missing file, broken JSON and a wrong shape all throw within this expression, so the one
      // catch covers them and the page gets an empty list instead of a rejection.
      return thirdPartyNotices.parse(JSON.parse(await readFile(noticesFile, 'utf8')));
    } catch (error) {
      logger.warn('Third-party notices unavailable', error);
      return { entries: [] };
    }
  });

  // In a test run the left side settles the answer, and the config store is not even read.
  handle('app:getSimulationNotice', () => ({
    shouldShow: !isTestRun && !config.readSimulationNoticeAcknowledged(),
  }));
  handle('app:acknowledgeSimulationNotice', () => config.writeSimulationNoticeAcknowledged());

  handle('app:getSendCrashReports', () => config.readSendCrashReports());
  handle('app:getCrashReportId', () => config.ensureCrashReportId());
  handle('app:setSendCrashReports', z.tuple([z.boolean()]), ([isOn]) => {
    const isSaved = config.writeSendCrashReports(isOn);
    // Logged only when the store says that it saved the choice. Otherwise the page learns from the
    // false answer that nothing was kept.
    if (isSaved) logger.main.info(`Crash reporting ${isOn ? 'enabled' : 'disabled'} by user`);
    return isSaved;
  });

  handle(
    'app:reportStartupFailure',
    z.tuple([startupFailure]),
    ([{ host, stage, error, userAgent }]) => {
      // The error text stays out of the fingerprint, so failures at one host and stage share it
      // whatever their message: 'window' and 'bundle' give startup-failed, window, bundle.
      const details = {
        fingerprint: ['startup-failed', host, stage],
        tags: { 'startup.host': host, 'startup.stage': stage },
      };
      crashReporter.withDetails(details, () =>
        logger.main.error(
          `Renderer failed to start (${host}, ${stage})`,
          new Error(`${error}\n(ua=${userAgent})`),
        ),
      );
    },
    { answer: undefined },
  );
}
