import type { OperationRegistry } from '@core/bridge/registry';
import type { MainWindow } from '@core/windows/mainWindow';
import type { PendingActions } from './pendingActions';

interface LinkOperationDeps {
  mainWindow: Pick<MainWindow, 'isCaller'>;
  pendingActions: Pick<PendingActions, 'drain'>;
}

/** Hands the main window's page the links and files that were opened before it was ready. */
export function registerLinkOperations(
  registry: OperationRegistry,
  { mainWindow, pendingActions }: LinkOperationDeps,
): void {
  registry.handle('app:takePendingActions', (_args, context) =>
    mainWindow.isCaller(context) ? pendingActions.drain() : [],
  );
}
