/*
 * Starts the crash reporter with the service's address and a way to read the log, then adds the
 * report id and the simulator version once the start has finished.
 */
import { CRASH_SERVICE_ADDRESS } from '@common/crashReports/settings';
import type { ConfigStore } from '@core/config/configStore';
import type { Fetch } from '@core/http/outsideFetch';
import type { CrashReporter } from './crashReporter';
import { readLogTail } from './logFile';

/** Connects the crash reporter to the service that the build names, and says whose reports these are. */
export async function startCrashReports({
  crashReporter,
  config,
  appVersion,
  logFilePath,
  fetch,
  address = CRASH_SERVICE_ADDRESS,
}: {
  crashReporter: CrashReporter;
  config: Pick<ConfigStore, 'ensureCrashReportId' | 'readXPlaneVersionCache'>;
  appVersion: string;
  logFilePath: string;
  fetch: Fetch;
  address?: string;
}): Promise<void> {
  await crashReporter.start({
    address,
    appVersion,
    // A function, not a text, so each report gets the log as it is at that moment.
    readLogTail: () => readLogTail(logFilePath),
    fetch,
  });
  const reportId = config.ensureCrashReportId();
  // Without an id, no user is set and reports still go out.
  if (reportId) crashReporter.setUserId(reportId);
  crashReporter.setTag('xplane.version', config.readXPlaneVersionCache()?.version ?? 'unknown');
}
