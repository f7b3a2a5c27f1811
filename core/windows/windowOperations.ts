/*
 * Registers the calls by which pages read or change the state of windows. Calls about a page's own
 * window find it through the sender of the call, so the page never names a window. Desktop
 * settings, theme, attention and focus are wrapped in `fromMainWindow` instead, and their
 * arguments are checked by a schema first where there are any.
 */
import { DEFAULT_DESKTOP_SETTINGS, type DesktopSettings } from '@common/app/desktopSettings';
import { THEMES } from '@common/settings/appearance';
import type { CallContext, OperationRegistry } from '@core/bridge/registry';
import type { BrowserWindow, SystemPreferences } from 'electron';
import { z } from 'zod';
import { fromMainWindow } from '../bridge/senderGuards';
import { callerWindow } from './callerWindow';
import type { MainWindow } from './mainWindow';

interface WindowOperationDeps {
  electron: Pick<typeof import('electron'), 'BrowserWindow' | 'nativeTheme' | 'systemPreferences'>;
  platform: NodeJS.Platform;
  mainWindow: MainWindow;
  applyDesktopSettings: (settings: DesktopSettings) => void;
}

const { keepRunningOnClose, attention, recentAirportsMenu } = DEFAULT_DESKTOP_SETTINGS;
/**
 * Each field falls back alone: `{ keepRunningOnClose: true, attention: 'yes' }` keeps the true and
 * takes the default for the other two. Only a value that is no object at all is refused.
 */
const desktopSettings = z.object({
  keepRunningOnClose: z.boolean().catch(keepRunningOnClose),
  attention: z.boolean().catch(attention),
  recentAirportsMenu: z.boolean().catch(recentAirportsMenu),
});

/** What pages do with their own windows, and what only the main window's page decides. */
export function registerWindowOperations(
  { handle, on }: OperationRegistry,
  { electron, platform, mainWindow, applyDesktopSettings }: WindowOperationDeps,
): void {
  // Can come back without a window, which is why each caller below allows for that.
  const windowOf = (context: CallContext) => callerWindow(electron.BrowserWindow, context);

  handle('app:getWindowState', (_args, context) => {
    const window = windowOf(context);
    // Without a window, the page is told that it has the focus and does not fill the screen.
    return {
      focused: window?.isFocused() ?? true,
      fullScreen: window?.isFullScreen() ?? false,
    };
  });
  handle('app:closeWindow', (_args, context) => windowOf(context)?.close());
  handle('app:titleBarDoubleClick', (_args, context) => {
    const window = windowOf(context);
    if (window) handleTitleBarDoubleClick(window, platform, electron.systemPreferences);
  });

  on(
    'app:setDesktopPrefs',
    z.tuple([desktopSettings]),
    fromMainWindow(mainWindow, applyDesktopSettings),
  );
  on(
    'app:setTheme',
    z.tuple([z.enum(THEMES)]),
    fromMainWindow(mainWindow, (theme) => {
      // Set before painting, so that the buttons are painted with the new theme in force.
      electron.nativeTheme.themeSource = theme;
      mainWindow.paintButtons();
    }),
  );
  on('app:requestAttention', fromMainWindow(mainWindow, mainWindow.requestAttention));
  on('app:focusWindow', fromMainWindow(mainWindow, mainWindow.focus));
}

/** Does what the pilot's system does when a title bar is double-clicked. */
function handleTitleBarDoubleClick(
  window: BrowserWindow,
  platform: NodeJS.Platform,
  preferences: Pick<SystemPreferences, 'getUserDefault'>,
): void {
  // Only macOS has this setting; elsewhere a double click switches between maximized and normal
  // size.
  const action =
    platform === 'darwin'
      ? preferences.getUserDefault('AppleActionOnDoubleClick', 'string')
      : 'Maximize';
  if (action === 'None') return;
  // Any other value, also an unknown one, falls through to that same switch.
  if (action === 'Minimize') window.minimize();
  else if (window.isMaximized()) window.unmaximize();
  else window.maximize();
}
