/*
 * Connects pages to the windows they live in. Requests about a window find it through the call's
 * context, so a page names no window and acts on its own. Desktop settings and the call for
 * attention go through the main window's guard instead.
 */
import { DEFAULT_DESKTOP_SETTINGS, type DesktopSettings } from '@common/app/desktopSettings';
import type { CallContext, OperationRegistry } from '@core/bridge/registry';
import { booleansOver } from '@core/windows/booleanOptions';
import { callerWindow } from '@core/windows/callerWindow';
import type { MainWindow } from '@core/windows/mainWindow';
import { handleTitleBarDoubleClick } from '@core/windows/titleBar';
import { fromMainWindow } from './senderGuards';

interface WindowOperationDeps {
  electron: Pick<typeof import('electron'), 'BrowserWindow' | 'systemPreferences'>;
  platform: NodeJS.Platform;
  mainWindow: MainWindow;
  applyDesktopSettings: (settings: DesktopSettings) => void;
}

/** What pages do with their own windows, and what only the main window's page decides. */
export function registerWindowOperations(
  registry: OperationRegistry,
  { electron, platform, mainWindow, applyDesktopSettings }: WindowOperationDeps,
): void {
  // Looked up afresh for every call; the callers below must cope with finding no window.
  const windowOf = (context: CallContext) => callerWindow(electron.BrowserWindow, context);

  registry.handle('app:getWindowState', (context) => {
    const window = windowOf(context);
    // Without a window the answer is focused and not full screen.
    return {
      focused: window?.isFocused() ?? true,
      fullScreen: window?.isFullScreen() ?? false,
    };
  });
  registry.handle('app:closeWindow', (context) => windowOf(context)?.close());
  registry.handle('app:titleBarDoubleClick', (context) => {
    const window = windowOf(context);
    if (window) handleTitleBarDoubleClick(window, platform, electron.systemPreferences);
  });

  // What the page sends is laid over the default settings, not over those in force at the moment.
  registry.on(
    'app:setDesktopPrefs',
    fromMainWindow(mainWindow, (settings) =>
      applyDesktopSettings(booleansOver(DEFAULT_DESKTOP_SETTINGS, settings)),
    ),
  );
  registry.on(
    'app:requestAttention',
    fromMainWindow(mainWindow, () => mainWindow.requestAttention()),
  );
}
