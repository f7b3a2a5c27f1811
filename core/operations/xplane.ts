/*
 * Registers the requests that read, check, choose and change X-Plane folders. The folder in use is
 * read from the data manager and the list of installations from the config store; the two
 * functions of the installation switch are given both, so a change can keep them in step.
 * Arguments from pages are untyped: most handlers narrow them first, and then either throw or
 * answer with a list of errors.
 */
import type { AddInstallationResult } from '@common/bridge/groups/xplaneAPI';
import type { OperationRegistry } from '@core/bridge/registry';
import type { ConfigStore } from '@core/config/configStore';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { browseForXPlaneFolder } from '@core/navdata/installations/browseForXPlaneFolder';
import { findXPlaneInstallations } from '@core/navdata/installations/findXPlaneInstallations';
import { createInstallationSwitch } from '@core/navdata/installations/installationSwitch';
import { validateXPlanePath } from '@core/navdata/installations/validateXPlanePath';
import type { MainWindow } from '@core/windows/mainWindow';
import type { Dialog } from 'electron';

interface XPlaneOperationDeps {
  config: ConfigStore;
  dataManager: Pick<XPlaneDataManager, 'getXPlanePath' | 'setXPlanePath' | 'clear'>;
  electron: { dialog: Pick<Dialog, 'showOpenDialog'> };
  logger: Logger;
  mainWindow: Pick<MainWindow, 'current' | 'showInstallation'>;
}

/** The X-Plane folder in use, and the list of installations to choose from. */
export function registerXPlaneOperations(
  registry: OperationRegistry,
  { config, dataManager, electron, logger, mainWindow }: XPlaneOperationDeps,
): void {
  // Created once per registration, so both functions work on the same config store and data
  // manager as the handlers below.
  const { changePath, switchInstallation } = createInstallationSwitch({
    config,
    dataManager,
    logger,
    mainWindow,
  });

  /** A folder that may become the one in use; what is refused is worth a line in the log. */
  function isSafeFolder(folder: unknown, operation: string): folder is string {
    // Only the type of the refused value is logged, not the value, which may be of any kind or
    // length.
    if (!isText(folder, MAX_PATH_LENGTH)) {
      logger.security.warn(`Invalid X-Plane path parameter: ${typeof folder}`);
      return false;
    }
    // A plain search for two dots, so a folder named "X..Plane" is refused as well.
    if (folder.includes('..')) {
      logger.security.warn(`Blocked path traversal attempt in ${operation}: ${folder}`);
      return false;
    }
    return true;
  }

  registry.handle('xplane:getPath', () => dataManager.getXPlanePath());
  registry.handle('xplane:setPath', (_context, folder) => {
    // A refusal rejects the page's call here, whereas changePath returns its refusal as a result
    // that the page can show.
    if (!isSafeFolder(folder, 'setPath')) throw new Error('Invalid path');
    return dataManager.setXPlanePath(folder);
  });
  registry.handle('xplane:changePath', (_context, folder) =>
    isSafeFolder(folder, 'changePath')
      ? changePath(folder)
      : { success: false, errors: ['Invalid path'] },
  );
  // String() turns whatever arrives into text, so undefined is checked as the path "undefined"
  // rather than failing on its type.
  registry.handle('xplane:validatePath', (_context, folder) => validateXPlanePath(String(folder)));
  registry.handle('xplane:detectInstallations', () => findXPlaneInstallations());
  // The window and the current folder are read when the request comes, so the dialog starts from
  // the folder in use by then.
  registry.handle('xplane:browseForPath', () =>
    browseForXPlaneFolder({
      logger,
      dialog: electron.dialog,
      mainWindow: mainWindow.current(),
      currentFolder: dataManager.getXPlanePath(),
    }),
  );

  registry.handle('xplane:getInstallations', () => config.listInstallations());
  registry.handle('xplane:getActiveInstallation', () => config.findActiveInstallation());
  // Arguments of the wrong type or length throw; a folder that fails validation, or a list that
  // can not be saved, is an ordinary result with errors.
  registry.handle('xplane:addInstallation', (_context, name, folder): AddInstallationResult => {
    if (!isText(name, MAX_NAME_LENGTH)) throw new Error('Invalid installation name');
    if (!isText(folder, MAX_PATH_LENGTH)) throw new Error('Invalid path');
    // Validated before the entry is added, so a folder that fails leaves the list as it was.
    const { valid, errors } = validateXPlanePath(folder);
    if (!valid) return { success: false, errors };
    const installation = config.addInstallationEntry(name, folder);
    if (!installation) return { success: false, errors: ['Failed to save configuration'] };
    return { success: true, installation };
  });
  registry.handle('xplane:removeInstallation', (_context, id) => {
    if (typeof id !== 'string') throw new Error('Invalid id');
    return config.removeInstallationEntry(id);
  });
  registry.handle('xplane:renameInstallation', (_context, id, name) => {
    // The id needs only to be text, while the new name must meet the same limits as when an
    // installation is added.
    if (typeof id !== 'string' || !isText(name, MAX_NAME_LENGTH)) {
      throw new Error('Invalid parameters');
    }
    return config.renameInstallationEntry(id, name);
  });
  registry.handle('xplane:switchInstallation', (_context, id) => {
    if (typeof id !== 'string') throw new Error('Invalid id');
    return switchInstallation(id);
  });
}

/**
 * Declared below the function that uses them, which works because they are read only when a
 * handler runs, after the module has been evaluated.
 */
const MAX_PATH_LENGTH = 1000;
const MAX_NAME_LENGTH = 100;

/**
 * Length is counted in UTF-16 units and the limit itself is allowed: a path of 1000 passes, while
 * 1001 or an empty text fails.
 */
const isText = (value: unknown, maxLength: number): value is string =>
  typeof value === 'string' && value.length > 0 && value.length <= maxLength;
