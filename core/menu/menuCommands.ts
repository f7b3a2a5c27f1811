/*
 * Turns a menu command into its effect. Each one is first counted as used, then either carried out
 * here or sent to the main window's page. Closing is the mixed case: a focused window other than
 * the main one closes directly, and otherwise the page gets the command.
 */
import type { MenuCommand } from '@common/app/appMenu';
import type { AppAnalytics } from '@core/analytics/appAnalytics';
import type { OperationRegistry } from '@core/bridge/registry';
import type { FlightStrip } from '@core/windows/flightStrip/flightStrip';
import type { MainWindow } from '@core/windows/mainWindow';

interface MenuCommandDeps {
  electron: Pick<typeof import('electron'), 'BrowserWindow' | 'shell'>;
  mainWindow: Pick<MainWindow, 'current' | 'focus' | 'send'>;
  flightStrip: Pick<FlightStrip, 'toggle'>;
  analytics: Pick<AppAnalytics, 'track'>;
  broadcast: OperationRegistry['broadcast'];
  logFilePath: string;
}

/** Carries out what a menu item asks for, here or by handing it to the main window's page. */
export function createMenuCommands(deps: MenuCommandDeps) {
  const { electron, mainWindow, flightStrip, analytics, broadcast, logFilePath } = deps;

  // A command without an entry here goes on to the page.
  const own: Partial<Record<MenuCommand, () => void>> = {
    flightStripWindow: () => flightStrip.toggle(),
    focusSearch: () => broadcast('focus-search'),
    openLogs: () => electron.shell.showItemInFolder(logFilePath),
  };

  /** Closes the focused window; the main window's page decides for itself what closes first. */
  function closeSmallWindow(): boolean {
    const focused = electron.BrowserWindow.getFocusedWindow();
    // With no window focused the answer is also false, so the page receives the command.
    if (!focused || focused === mainWindow.current()) return false;
    focused.close();
    return true;
  }

  return function runMenuCommand(command: MenuCommand): void {
    analytics.track('shortcut_used', { shortcut: usageName(command) }, { remote: false });
    const run = own[command];
    if (run) {
      run();
      return;
    }
    if (command === 'closeWindow' && closeSmallWindow()) return;
    // These two leave the focus where it is; the others bring the main window forward before the
    // page acts.
    if (command !== 'closeWindow' && command !== 'flightStripLock') mainWindow.focus();
    mainWindow.send('app:menuCommand', command);
  };
}

/**
 * Puts an underscore before each capital and makes it small: flightStripWindow becomes
 * flight_strip_window.
 */
const usageName = (command: MenuCommand) =>
  command.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);
