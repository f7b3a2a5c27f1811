/*
 * Builds the windows in the order in which they need each other and ties them together: the
 * watched values first, then the recovery, the strip, the main window and the menu commands, and
 * last the handlers that pages call. What a page decides comes in through `set` on a watched
 * value, and modules made earlier read it through `get` at the moment they need it. The returned
 * object hands the same instances to the rest of the shell.
 */
import { join } from 'node:path';
import { DEFAULT_DESKTOP_SETTINGS } from '@common/app/desktopSettings';
import { DEFAULT_NATIVE_LABELS } from '@common/app/nativeLabels';
import type { Foundation } from '@core/foundation';
import { createPendingActions } from '@core/links/pendingActions';
import { createMenuCommands } from '@core/menu/menuCommands';
import { watchEndedProcesses } from './endedProcesses';
import { createFlightStrip } from './flightStrip/flightStrip';
import { registerFlightStripOperations } from './flightStrip/stripOperations';
import { createMainWindow } from './mainWindow';
import { createPageRecovery } from './pageRecovery';
import { createWatchedValue } from './watchedValue';
import { registerWindowOperations } from './windowOperations';

export type Windows = ReturnType<typeof setUpWindows>;

/** The main window and the flight strip, and what the main window's page decides about the shell. */
export function setUpWindows(foundation: Foundation) {
  const { electron, userDataFolder, config, registry, analytics } = foundation;
  const { broadcast } = registry;
  const icon = join(foundation.assetsFolder, 'icon.png');
  const desktopSettings = createWatchedValue(DEFAULT_DESKTOP_SETTINGS);
  const nativeLabels = createWatchedValue(DEFAULT_NATIVE_LABELS);
  const pendingActions = createPendingActions();
  // Takes the function, not its result, so that a dialog shows the labels in force when it opens
  // instead of the defaults.
  const recovery = createPageRecovery({ ...foundation, labels: nativeLabels.get });

  const flightStrip = createFlightStrip({
    ...foundation,
    icon,
    stateFile: join(userDataFolder, 'flight-strip-window.json'),
    broadcast,
  });
  // Comes after the strip, whose `close` it is given to run when the main window has closed.
  const mainWindow = createMainWindow({
    ...foundation,
    icon,
    stateFile: join(userDataFolder, 'main-window.json'),
    recovery,
    desktopSettings: desktopSettings.get,
    installationName: config.activeInstallationName,
    onPageLeft: pendingActions.reset,
    onClosing: analytics.endSession,
    onClosed: flightStrip.close,
  });
  const runCommand = createMenuCommands({ ...foundation, mainWindow, flightStrip, broadcast });

  // `dock` exists only on macOS, hence the `?.`.
  void electron.app.whenReady().then(() => {
    electron.app.dock?.setIcon(icon);
    electron.nativeTheme.on('updated', mainWindow.paintButtons);
  });
  // Has to share the recovery with the main window: the time of the last crash and the page that
  // was ended on purpose live in that one instance.
  watchEndedProcesses({ ...foundation, mainWindow, recovery });
  registerWindowOperations(registry, {
    ...foundation,
    mainWindow,
    applyDesktopSettings: desktopSettings.set,
  });
  registerFlightStripOperations(registry, {
    flightStrip,
    mainWindow,
    // Goes through the menu command, so that both ways of locking do the same.
    toggleLock: () => runCommand('flightStripLock'),
  });

  return { mainWindow, flightStrip, pendingActions, desktopSettings, nativeLabels, runCommand };
}
