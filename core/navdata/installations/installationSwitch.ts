import type { PathChangeResult } from '@common/bridge/groups/xplaneAPI';
import type { ConfigStore } from '@core/config/configStore';
import type { Logger } from '@core/logging/logger';
import type { MainWindow } from '@core/windows/mainWindow';
import type { XPlaneDataManager } from '../dataManager';
import { validateXPlanePath } from './validateXPlanePath';

interface SwitchDeps {
  config: Pick<
    ConfigStore,
    'activateInstallationEntry' | 'activeInstallationName' | 'listInstallations'
  >;
  dataManager: Pick<XPlaneDataManager, 'setXPlanePath' | 'clear'>;
  logger: Logger;
  mainWindow: Pick<MainWindow, 'current' | 'showInstallation'>;
}

export type InstallationSwitch = ReturnType<typeof createInstallationSwitch>;

/**
 * Moves the program to another X-Plane folder. The page starts over and loads the new one's data;
 * nothing changes when the choice can't be stored.
 */
export function createInstallationSwitch({ config, dataManager, logger, mainWindow }: SwitchDeps) {
  return {
    async changePath(folder: string): Promise<PathChangeResult> {
      const { valid, errors } = validateXPlanePath(folder);
      if (!valid) return { success: false, errors };
      const result = dataManager.setXPlanePath(folder);
      if (!result.success) return result;
      await dataManager.clear();
      logger.main.info(`X-Plane path changed to: ${folder}, clearing data and reloading...`);
      mainWindow.current()?.webContents.reload();
      return { success: true, errors: [] };
    },

    /** Stays where it is when the folder is gone, as with its drive. */
    async switchInstallation(id: string): Promise<boolean> {
      const installation = config.listInstallations().find((one) => one.id === id);
      if (!installation || !validateXPlanePath(installation.path).valid) return false;
      if (!config.activateInstallationEntry(id)) return false;
      await dataManager.clear();
      const name = config.activeInstallationName();
      logger.main.info(`Switched to installation: ${name}`);
      mainWindow.showInstallation(name);
      return true;
    },
  };
}
