import { errorText, toError } from '@common/text/errors';
import type { Logger } from '@core/logging/logger';
import type { App, Dialog } from 'electron';

interface OpenDeps<Database> {
  /** Opens the cache database; when that fails, deletes it, so that the next try starts afresh. */
  open: () => Promise<Database>;
  logger: Logger;
  electron: { app: Pick<App, 'quit'>; dialog: Pick<Dialog, 'showErrorBox'> };
}

/** Without its cache the program can't run. */
export async function openDatabaseOrQuit<Database>({
  open,
  logger,
  electron: { app, dialog },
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
    dialog.showErrorBox(
      'Corvane — Fatal Error',
      `Failed to initialize the database. Please restart the app or reinstall.\n\n${errorText(error)}`,
    );
    app.quit();
    return null;
  }
}
