/*
 * Logs a session's length in rounded minutes: 90 s count as 2. `startedAt` is in epoch
 * milliseconds.
 */
import type { Logger } from '@core/logging/logger';

const RULE = '═'.repeat(64);

export function logSessionEnd(logger: Logger, startedAt: number): void {
  const minutes = Math.round((Date.now() - startedAt) / 60_000);
  logger.main.info(RULE);
  logger.main.info(`Session ended - Duration: ${minutes} minutes`);
  logger.main.info(RULE);
}
