/*
 * Shows the system's folder dialog and returns the picked path together with the result of
 * validateXPlanePath. A folder that fails the check is still returned, with its errors, so the
 * caller has to look at valid; null means that nothing was picked.
 */
import { dirname } from 'node:path';
import { errorText } from '@common/text/errors';
import type { PathValidation } from '@common/xplane/installation';
import type { Logger } from '@core/logging/logger';
import type { BrowserWindow, Dialog, OpenDialogOptions } from 'electron';
import { validateXPlanePath } from './validateXPlanePath';

interface BrowseDeps {
  logger: Logger;
  dialog: Pick<Dialog, 'showOpenDialog'>;
  mainWindow: BrowserWindow | null;
  currentFolder: string | null;
}

/** Lets the pilot pick a folder and says whether it is an X-Plane installation. Stores nothing. */
export async function browseForXPlaneFolder({
  logger,
  dialog,
  mainWindow,
  currentFolder,
}: BrowseDeps): Promise<({ path: string } & PathValidation) | null> {
  const log = (step: string) => logger.main.info(`browseForPath: ${step}`);
  log('called');
  // With a current folder the dialog opens in its parent, for example /Games for /Games/X-Plane
  // 12. With null the spread adds nothing and the system chooses the start.
  const options: OpenDialogOptions = {
    title: 'Select X-Plane Installation Folder',
    properties: ['openDirectory'],
    ...(currentFolder && { defaultPath: dirname(currentFolder) }),
  };
  try {
    if (mainWindow && !mainWindow.isFocused()) {
      log('focusing window first');
      mainWindow.focus();
    }
    log(`opening dialog ${mainWindow ? 'with' : 'without'} parent window`);
    const { canceled, filePaths } = await (mainWindow
      ? dialog.showOpenDialog(mainWindow, options)
      : dialog.showOpenDialog(options));
    log(`dialog result - canceled: ${canceled}, paths: ${filePaths.length}`);
    const [path] = filePaths;
    // An empty list counts as cancelled too, so path is a string from here on.
    if (canceled || path === undefined) return null;
    log(`selected path: ${path}`);
    return { path, ...validateXPlanePath(path) };
  } catch (error) {
    logger.main.error(`browseForPath: dialog failed - ${errorText(error)}`);
    // Thrown on so that a failed dialog is not mistaken for a cancelled one.
    throw new Error(`Failed to open folder picker: ${errorText(error)}`, { cause: error });
  }
}
