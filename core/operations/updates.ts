/*
 * Passes requests about updates on to the updates object, which holds the state. Three of them are
 * answered with what it returns; the beta choice is registered as a message instead and goes
 * through the main window's guard.
 */
import type { OperationRegistry } from '@core/bridge/registry';
import type { Updates } from '@core/updates/updates';
import type { MainWindow } from '@core/windows/mainWindow';
import { fromMainWindow } from './senderGuards';

interface UpdateOperationDeps {
  updates: Pick<Updates, 'status' | 'checkForUpdatesNow' | 'installUpdate' | 'setBetaUpdates'>;
  mainWindow: Pick<MainWindow, 'isCaller'>;
}

/** New versions of the program: what is known of them, and what the pilot wants of them. */
export function registerUpdateOperations(
  registry: OperationRegistry,
  { updates, mainWindow }: UpdateOperationDeps,
): void {
  registry.handle('app:getUpdateStatus', () => updates.status());
  registry.handle('app:checkForUpdates', () => updates.checkForUpdatesNow());
  registry.handle('app:installUpdate', () => updates.installUpdate());
  registry.on(
    'app:setBetaUpdates',
    fromMainWindow(mainWindow, (isWanted) => {
      // Anything but a real boolean is dropped, so the earlier choice stays.
      if (typeof isWanted === 'boolean') updates.setBetaUpdates(isWanted);
    }),
  );
}
