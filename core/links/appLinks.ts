import { existsSync } from 'node:fs';
import type { AppAction } from '@common/app/appAction';
import type { Logger } from '@core/logging/logger';
import type { MainWindow } from '@core/windows/mainWindow';
import type { App } from 'electron';
import { APP_URL_SCHEME, parseAppUrl } from './parseAppUrl';
import type { PendingActions } from './pendingActions';

interface AppLinksDeps {
  electron: { app: Pick<App, 'addRecentDocument' | 'whenReady'> };
  mainWindow: Pick<MainWindow, 'ensure' | 'send'>;
  pendingActions: PendingActions;
  logger: Logger;
}

export type AppLinks = ReturnType<typeof createAppLinks>;

const LOGGED_LENGTH = 200;
const MAX_PATH_LENGTH = 4096;

/** Has the main window do what links and files ask for that other programs or the system open. */
export function createAppLinks({
  electron: { app },
  mainWindow,
  pendingActions,
  logger,
}: AppLinksDeps) {
  const planFiles = new Set<string>();

  function deliver(action: AppAction): void {
    mainWindow.ensure();
    if (pendingActions.isReady()) mainWindow.send('app:action', action);
    else pendingActions.push(action);
  }

  function openUrl(address: string): void {
    const action = parseAppUrl(address);
    if (!action) {
      const start = address.slice(0, LOGGED_LENGTH);
      logger.warn(`Ignoring app URL that does not parse: ${start}`);
      return;
    }
    const origin = action.source ? ` from ${action.source}` : '';
    logger.info(`App URL: ${action.kind}${origin}`);
    deliver(action);
  }

  function openPlanFile(path: string): void {
    if (!isFlightPlanFilePath(path) || !existsSync(path)) {
      logger.warn(`Ignoring file the OS asked to open: ${path.slice(0, LOGGED_LENGTH)}`);
      return;
    }
    planFiles.add(path);
    void app.whenReady().then(() => app.addRecentDocument(path));
    logger.info('Opening a flight plan file from the OS');
    deliver({ kind: 'import-file', path });
  }

  return {
    deliver,
    openUrl,
    openPlanFile,

    /** Opens the first link and the first flight plan that a start of the program names. */
    openArguments(args: string[]): void {
      const url = args.find((arg) => arg.startsWith(`${APP_URL_SCHEME}://`) && parseAppUrl(arg));
      const path = args.find(isFlightPlanFilePath);
      if (url) openUrl(url);
      if (path) openPlanFile(path);
    },

    /** The files that the system asked to open: the only ones that pages may have read by path. */
    osOpenedPlanFiles: planFiles as ReadonlySet<string>,
  };
}

/** Whether the text is the whole path of a flight plan, on any system. */
function isFlightPlanFilePath(text: string): boolean {
  return text.length <= MAX_PATH_LENGTH && /^(\/|[a-z]:[\\/]|\\\\).*\.fms$/is.test(text);
}
