/*
 * Lets a page show and click the application menu, and takes from the main window what the native
 * menus need: translated labels and the airports opened. The menu calls are open to any caller of
 * the bridge, while the two notices pass through fromMainWindow.
 */
import type { NativeLabels } from '@common/app/nativeLabels';
import type { OperationRegistry } from '@core/bridge/registry';
import type { AppMenu } from '@core/menu/appMenu';
import { mergeNativeLabels } from '@core/menu/nativeLabels';
import type { RecentAirports } from '@core/menu/recentAirports';
import { callerWindow } from '@core/windows/callerWindow';
import type { MainWindow } from '@core/windows/mainWindow';
import { isValidIcao } from './checks';
import { fromMainWindow } from './senderGuards';

interface MenuOperationDeps {
  electron: Pick<typeof import('electron'), 'BrowserWindow'>;
  mainWindow: Pick<MainWindow, 'isCaller'>;
  appMenu: AppMenu;
  recentAirports: RecentAirports;
  applyNativeLabels: (labels: NativeLabels) => void;
}

/** The application menu for the page's title bar, and what the system's menus show of the page. */
export function registerMenuOperations(
  registry: OperationRegistry,
  { electron, mainWindow, appMenu, recentAirports, applyNativeLabels }: MenuOperationDeps,
): void {
  registry.handle('app:getAppMenu', () => appMenu.items());
  registry.handle('app:clickMenuItem', (context, id) => {
    // The caller's window goes with the click, so the menu knows where it came from. An id that is
    // no string is dropped silently.
    if (typeof id === 'string') appMenu.click(id, callerWindow(electron.BrowserWindow, context));
  });

  registry.on(
    'app:setNativeLabels',
    fromMainWindow(mainWindow, (labels) => applyNativeLabels(mergeNativeLabels(labels))),
  );
  registry.on(
    'app:airportOpened',
    fromMainWindow(mainWindow, (icao, name) => {
      // Uppercasing keeps one airport from being noted under two spellings. The name is handed on
      // as unknown, so note has to cope with any value.
      if (isValidIcao(icao)) recentAirports.note(icao.toUpperCase(), name);
    }),
  );
}
