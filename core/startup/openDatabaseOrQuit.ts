import { toError } from '@common/text/errors';
import type { Logger } from '@core/logging/logger';
import { endWithFatalError, type FatalErrorShell } from './fatalError';

interface OpenDeps<Database> {
  /** Opens the cache database; when that fails, deletes it, so that the next try starts afresh. */
  open: () => Promise<Database>;
  logger: Logger;
  electron: FatalErrorShell;
}

/** Without its cache the program can't run. */
export async function openDatabaseOrQuit<Database>({
  open,
  logger,
  electron,
}: OpenDeps<Database>): Promise<Database | null> {
  try {
    return await open();
  } catch (error) {
    logger.error('Database init failed, deleting and retrying:', toError(error));
  }
  try {
    return await open();
  } catch (error) {
    logger.error('Database init failed on retry:', toError(error));
    const text = 'Failed to initialize the database. Please restart the app or reinstall.';
    endWithFatalError(electron, text, error);
    return null;
  }
}
