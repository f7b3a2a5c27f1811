import { toError } from '@common/text/errors';
import type { Logger } from '@core/logging/logger';

interface ProcessErrorDeps {
  process: Pick<NodeJS.Process, 'on' | 'stdout' | 'stderr'>;
  logger: Logger;
  /** Deals with errors of a damaged cache database, and answers whether this was one. */
  recoverDatabase: (error: unknown) => boolean;
}

/** Logs what no other code caught; what the process then does about it stays as it is. */
export function watchProcessErrors({ process, logger, recoverDatabase }: ProcessErrorDeps): void {
  // Whoever read the console has closed it. The log file has every line.
  for (const stream of [process.stdout, process.stderr]) stream.on('error', () => undefined);
  process.on('uncaughtExceptionMonitor', (error) => {
    logger.error('Uncaught exception in main process', error);
    recoverDatabase(error);
  });
  process.on('unhandledRejection', (reason) => {
    if (recoverDatabase(reason)) return;
    logger.error('Unhandled promise rejection in main process', toError(reason));
  });
}
