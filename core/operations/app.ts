/*
 * Answers questions about the application itself, such as its version and memory use, and keeps
 * the pilot's decisions on notices and crash reports. Most handlers only pass on a value from the
 * configuration or the start options. The report of a failed start goes another way: it is
 * checked, given details for grouping and then logged as an error.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { CliFlags } from '@common/app/cliFlags';
import type { OperationRegistry } from '@core/bridge/registry';
import type { ConfigStore } from '@core/config/configStore';
import type { CrashReporter } from '@core/logging/crashReporter';
import type { Logger } from '@core/logging/logger';
import type { App } from 'electron';
import { z } from 'zod';

interface AppOperationDeps {
  electron: { app: Pick<App, 'getVersion'> };
  assetsFolder: string;
  cliFlags: CliFlags;
  config: ConfigStore;
  crashReporter: CrashReporter;
  logger: Logger;
  /** Runs of tests are spared the first start's questions. */
  isTestRun: boolean;
}

/**
 * The report arrives as an unchecked value, and all four texts have to be there for it to count.
 */
const startupFailure = z.object({
  host: z.string(),
  stage: z.string(),
  error: z.string(),
  userAgent: z.string(),
});

/** What the application tells about itself, and what the pilot decides about it as a whole. */
export function registerAppOperations(
  registry: OperationRegistry,
  { electron, assetsFolder, cliFlags, config, crashReporter, logger, isTestRun }: AppOperationDeps,
): void {
  registry.handle('app:isSetupComplete', () => config.isXPlanePathConfigured());
  registry.handle('app:getVersion', () => electron.app.getVersion());
  registry.handle('app:getCliFlags', () => cliFlags);
  // The figures are in bytes, and the other fields that Node gives are left out.
  registry.handle('app:getProcessMemory', () => {
    const { rss, heapUsed, heapTotal } = process.memoryUsage();
    return { rss, heapUsed, heapTotal };
  });

  // A missing file and broken JSON both end in an empty list with a warning, so the page can show
  // its notices view either way.
  registry.handle('app:getThirdPartyNotices', async () => {
    try {
      const file = join(assetsFolder, 'licenses', 'third-party-notices.json');
      return JSON.parse(await readFile(file, 'utf8'));
    } catch (error) {
      logger.warn('Third-party notices unavailable', error);
      return { entries: [] };
    }
  });

  registry.handle('app:getSimulationNotice', () => ({
    shouldShow: !isTestRun && !config.readSimulationNoticeAcknowledged(),
  }));
  registry.handle('app:acknowledgeSimulationNotice', () =>
    config.writeSimulationNoticeAcknowledged(),
  );

  registry.handle('app:getSendCrashReports', () => config.readSendCrashReports());
  registry.handle('app:getCrashReportId', () => config.ensureCrashReportId());
  registry.handle('app:setSendCrashReports', (_context, enabled) => {
    // The value is turned into a boolean for saving, and the change is logged only once it is
    // saved.
    const isSaved = config.writeSendCrashReports(Boolean(enabled));
    if (isSaved) logger.main.info(`Crash reporting ${enabled ? 'enabled' : 'disabled'} by user`);
    return isSaved;
  });

  registry.handle('app:reportStartupFailure', (_context, report) => {
    // `data` is undefined when the check fails, so a malformed report is dropped without a log
    // entry.
    const failure = startupFailure.safeParse(report).data;
    if (!failure) return;
    const { host, stage, error, userAgent } = failure;
    // The fingerprint leaves out the error text, so failures at the same host and stage share it
    // even when their messages differ.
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
  });
}
