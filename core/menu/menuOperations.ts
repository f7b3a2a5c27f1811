/*
 * Connects the page's messages to the menu. The title bar asks for the items as data and sends
 * back the id of the one chosen; the page also reports its translated labels and the airports it
 * opens. Arguments pass through a zod schema before a handler sees them.
 */
import type { NativeLabels } from '@common/app/nativeLabels';
import { airportIdent } from '@core/bridge/checks';
import type { OperationRegistry } from '@core/bridge/registry';
import { fromMainWindow } from '@core/bridge/senderGuards';
import { callerWindow } from '@core/windows/callerWindow';
import type { MainWindow } from '@core/windows/mainWindow';
import { z } from 'zod';
import type { AppMenu } from './appMenu';
import { mergeNativeLabels } from './nativeLabels';
import type { RecentAirports } from './recentAirports';

interface MenuOperationDeps {
  electron: Pick<typeof import('electron'), 'BrowserWindow'>;
  mainWindow: Pick<MainWindow, 'isCaller'>;
  appMenu: AppMenu;
  recentAirports: RecentAirports;
  applyNativeLabels: (labels: NativeLabels) => void;
}

/** The application menu for the page's title bar, and what the system's menus show of the page. */
export function registerMenuOperations(
  { handle, on }: OperationRegistry,
  { electron, mainWindow, appMenu, recentAirports, applyNativeLabels }: MenuOperationDeps,
): void {
  handle('app:getAppMenu', () => appMenu.items());
  // The caller's window goes along with the id, so that an item that acts on a window gets the one
  // it was chosen in.
  handle('app:clickMenuItem', z.tuple([z.string()]), ([id], context) =>
    appMenu.click(id, callerWindow(electron.BrowserWindow, context)),
  );

  // The schema takes any value and merges it into complete labels, so a wrong text falls back to
  // English instead of failing the message.
  on(
    'app:setNativeLabels',
    z.tuple([z.unknown().transform(mergeNativeLabels)]),
    fromMainWindow(mainWindow, applyNativeLabels),
  );
  on(
    'app:airportOpened',
    z.tuple([airportIdent, z.string()]),
    fromMainWindow(mainWindow, recentAirports.note),
  );
}
