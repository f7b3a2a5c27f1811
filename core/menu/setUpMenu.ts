/*
 * Puts the menu parts together and keeps them up to date. The application menu and the recent
 * airports are created first, then made reachable for the page, then shown once, and finally tied
 * to changes of the labels and the settings. Nothing here holds a copy of a label or setting.
 */
import { join } from 'node:path';
import type { Foundation } from '@core/foundation';
import type { AppLinks } from '@core/links/appLinks';
import type { Updates } from '@core/updates/updates';
import type { Windows } from '@core/windows/setUpWindows';
import { createAppMenu } from './appMenu';
import { registerMenuOperations } from './menuOperations';
import { createRecentAirports } from './recentAirports';
import { createRecentAirportsMenu } from './recentAirportsMenu';

interface MenuNeeds {
  windows: Windows;
  links: Pick<AppLinks, 'deliver'>;
  updates: Pick<Updates, 'checkForUpdatesNow'>;
}

/** The application menu, and the airports of late in the system's own. */
export function setUpMenu(foundation: Foundation, { windows, links, updates }: MenuNeeds): void {
  const { mainWindow, nativeLabels, desktopSettings, runCommand } = windows;
  const appMenu = createAppMenu({
    ...foundation,
    mainWindow,
    labels: nativeLabels.get,
    runCommand,
    checkForUpdates: () => void updates.checkForUpdatesNow(),
  });
  const recentAirports = createRecentAirports({
    file: join(foundation.userDataFolder, 'recent-airports.json'),
    logger: foundation.logger,
    // Read at each update, so a changed setting counts without building anything anew.
    isMenuWanted: () => desktopSettings.get().recentAirportsMenu,
    fillMenu: createRecentAirportsMenu({
      ...foundation,
      title: () => nativeLabels.get().menu.recentAirports,
      // Choosing an airport in the Dock takes the same way through the program as a link to it.
      openAirport: (icao) => links.deliver({ kind: 'airport', icao }),
    }),
  });
  registerMenuOperations(foundation.registry, {
    ...foundation,
    mainWindow,
    appMenu,
    recentAirports,
    applyNativeLabels: nativeLabels.set,
  });

  appMenu.install();
  recentAirports.updateMenu();
  // A new language needs the application menu built again, as the labels go into its template as
  // fixed texts.
  nativeLabels.onChange(appMenu.install);
  // The heading above the airports is a label too, so they are filled in again as well.
  nativeLabels.onChange(recentAirports.updateMenu);
  desktopSettings.onChange(recentAirports.updateMenu);
}
