import { sendFeedback } from '@sentry/react';

/**
 * Sends what the pilot wrote, with what crash reports tell of the running program. Fails unless the
 * crash service has taken it; without crash reports there is nobody to send it to.
 */
export async function sendProblemReport(message: string, email: string): Promise<void> {
  await sendFeedback({ message, email: email || undefined }, { includeReplay: false });
}
