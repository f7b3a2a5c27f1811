/*
 * Registers the bridge channels that read, check and change which X-Plane folder is used and which
 * installations are listed. Each channel with arguments has a zod tuple whose parsed values are
 * handed on by position. The list itself lives in the config store, the folder in use is read from
 * the data manager, and two channels change it through the installation switch.
 */
import type { AddInstallationResult } from '@common/bridge/groups/xplaneAPI';
import type { Registrar } from '@core/bridge/registry';
import type { ConfigStore } from '@core/config/configStore';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { browseForXPlaneFolder } from '@core/navdata/installations/browseForXPlaneFolder';
import { findXPlaneInstallations } from '@core/navdata/installations/findXPlaneInstallations';
import type { InstallationSwitch } from '@core/navdata/installations/installationSwitch';
import { validateXPlanePath } from '@core/navdata/installations/validateXPlanePath';
import type { MainWindow } from '@core/windows/mainWindow';
import type { Dialog } from 'electron';
import { z } from 'zod';

interface InstallationOperationDeps {
  config: ConfigStore;
  dataManager: Pick<XPlaneDataManager, 'getXPlanePath' | 'setXPlanePath'>;
  installationSwitch: InstallationSwitch;
  electron: { dialog: Pick<Dialog, 'showOpenDialog'> };
  logger: Logger;
  mainWindow: Pick<MainWindow, 'current'>;
}

/**
 * One to 1000 characters; the text given to z.string is the message for a value that is not a
 * string.
 */
const folderPath = z.string('Invalid path').min(1).max(1000);
/** One that may become the folder in use. */
const directPath = folderPath.refine((path) => !path.includes('..'), 'Blocked path traversal');
const installationName = z.string('Invalid installation name').min(1).max(100);
const installationId = z.string('Invalid id');

/** The X-Plane folder in use, and the list of installations to choose from. */
export function registerInstallationOperations(
  { handle }: Registrar,
  {
    config,
    dataManager,
    installationSwitch,
    electron,
    logger,
    mainWindow,
  }: InstallationOperationDeps,
): void {
  handle('xplane:getPath', () => dataManager.getXPlanePath());
  // The folder goes straight to the data manager here, while changePath and switchInstallation go
  // through the installation switch. The refinement looks at plain text, so a folder merely named
  // "XP..12" is refused as well.
  handle('xplane:setPath', z.tuple([directPath]), ([folder]) => dataManager.setXPlanePath(folder));
  handle(
    'xplane:changePath',
    z.tuple([directPath]),
    ([folder]) => installationSwitch.changePath(folder),
    { answer: { success: false, errors: ['Invalid path'] } },
  );
  // Accepts a string of any length, the empty one included, since judging it is exactly what
  // validateXPlanePath is asked to do.
  handle('xplane:validatePath', z.tuple([z.string()]), ([folder]) => validateXPlanePath(folder));
  handle('xplane:detectInstallations', () => findXPlaneInstallations());
  // The window and the current folder are read inside the handler, at each request, because both
  // may have changed since registration.
  handle('xplane:browseForPath', () =>
    browseForXPlaneFolder({
      logger,
      dialog: electron.dialog,
      mainWindow: mainWindow.current(),
      currentFolder: dataManager.getXPlanePath(),
    }),
  );

  handle('xplane:getInstallations', () => config.listInstallations());
  handle('xplane:getActiveInstallation', () => config.findActiveInstallation());
  handle(
    'xplane:addInstallation',
    z.tuple([installationName, folderPath]),
    ([name, folder]): AddInstallationResult => {
      // The check comes before the entry is made, so a folder that fails it never reaches the
      // config store; its errors are passed on unchanged.
      const { valid, errors } = validateXPlanePath(folder);
      if (!valid) return { success: false, errors };
      const installation = config.addInstallationEntry(name, folder);
      // A falsy entry from the config store is reported to the caller as a failed save.
      if (!installation) return { success: false, errors: ['Failed to save configuration'] };
      return { success: true, installation };
    },
  );
  handle('xplane:removeInstallation', z.tuple([installationId]), ([id]) =>
    config.removeInstallationEntry(id),
  );
  handle('xplane:renameInstallation', z.tuple([installationId, installationName]), ([id, name]) =>
    config.renameInstallationEntry(id, name),
  );
  handle('xplane:switchInstallation', z.tuple([installationId]), ([id]) =>
    installationSwitch.switchInstallation(id),
  );
}
