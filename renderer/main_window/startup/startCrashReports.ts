import { withTimeout } from '@common/async/withTimeout';
import { CRASH_SERVICE_ADDRESS } from '@common/crashReports/settings';
import { describeError } from '@common/text/errors';

const ANSWER_TIMEOUT_MS = 5000;

/** Reports this page's crashes from now on, if the pilot allows it. Never holds up the start. */
export async function startCrashReports(): Promise<void> {
  try {
    const isAllowed = await withTimeout(
      appAPI.getSendCrashReports(),
      ANSWER_TIMEOUT_MS,
      'Crash report setting',
    );
    if (!isAllowed || CRASH_SERVICE_ADDRESS === '') return;
    const { connectCrashService } = await import('./crashService');
    await connectCrashService(CRASH_SERVICE_ADDRESS);
  } catch (error) {
    appAPI.log.warn(`Crash reporting skipped at start-up: ${describeError(error)}`);
  }
}
