/*
 * Binds four named operations to the methods of one `Updates` object and keeps no state of its
 * own. Three pass no arguments on; the beta choice must be a tuple of exactly one boolean and goes
 * through `fromMainWindow`.
 */
import type { OperationRegistry } from '@core/bridge/registry';
import type { MainWindow } from '@core/windows/mainWindow';
import { z } from 'zod';
import { fromMainWindow } from '../bridge/senderGuards';
import type { Updates } from './updates';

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
    z.tuple([z.boolean()]),
    fromMainWindow(mainWindow, updates.setBetaUpdates),
  );
}
