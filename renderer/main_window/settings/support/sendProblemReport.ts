import { startCrashReports } from '@app/startup/startCrashReports';
import { CRASH_SERVICE_ADDRESS } from '@common/crashReports/settings';
import { isInitialized, sendFeedback } from '@sentry/react';

/**
 * Sends what the pilot wrote, with what crash reports tell of the running program. Fails unless the
 * crash service has taken it; without crash reports there is nobody to send it to.
 */
export async function sendProblemReport(message: string, email: string): Promise<void> {
  // The pilot may have allowed them since the start.
  if (!isInitialized()) await startCrashReports();
  await sendFeedback({ message, email: email || undefined }, { includeReplay: false });
}

/** What the pilot can do about a report that was not sent. */
export function whyNotSent() {
  if (CRASH_SERVICE_ADDRESS === '') return 'settings.support.sendImpossible';
  return isInitialized() ? 'settings.support.sendError' : 'settings.support.sendNeedsCrashReports';
}
