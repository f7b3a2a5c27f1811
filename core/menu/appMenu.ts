/*
 * Builds the menu template from the current labels, gives its items ids and installs the result as
 * Electron's application menu. The installed menu is the one place where the state lives: listing
 * the items and clicking one by id both read it back from Electron, so they follow whatever was
 * installed last. Before an installation the list may be empty and a click may find nothing.
 */
import type { AppMenuItem, MenuCommand } from '@common/app/appMenu';
import type { NativeLabels } from '@common/app/nativeLabels';
import type { SettingsTabId } from '@common/settings/settingsTabs';
import type { MainWindow } from '@core/windows/mainWindow';
import type { BrowserWindow } from 'electron';
import { buildAppMenuTemplate } from './appMenuTemplate';
import { assignMenuIds, serializeAppMenu } from './menuItems';

interface AppMenuDeps {
  electron: Pick<typeof import('electron'), 'app' | 'BrowserWindow' | 'Menu' | 'shell'>;
  platform: NodeJS.Platform;
  mainWindow: Pick<MainWindow, 'focus' | 'send'>;
  labels: () => NativeLabels;
  runCommand: (command: MenuCommand) => void;
  checkForUpdates: () => void;
}

export type AppMenu = ReturnType<typeof createAppMenu>;

/** The application menu, which the system shows or the main window's title bar draws. */
export function createAppMenu(deps: AppMenuDeps) {
  const { electron, platform, mainWindow, labels, runCommand, checkForUpdates } = deps;
  const { app, BrowserWindow, Menu, shell } = electron;

  /** Null stands for the tab that the settings begin with. */
  function openSettings(tab: SettingsTabId | null): void {
    // The window comes forward before the message goes out, so that the settings open where the
    // pilot is looking.
    mainWindow.focus();
    mainWindow.send('app:openSettings', tab);
  }

  return {
    /** Also after the labels have changed. */
    install(): void {
      const template = buildAppMenuTemplate({
        platform,
        isPackaged: app.isPackaged,
        appName: app.name,
        labels: labels(),
        actions: {
          openSettings: () => openSettings(null),
          checkForUpdates() {
            openSettings('about');
            // This calls the function from the dependencies and not itself, because a shorthand
            // method adds no name to its own scope.
            checkForUpdates();
          },
          openAddress: (address) => void shell.openExternal(address),
          toggleDeveloperTools: () =>
            BrowserWindow.getFocusedWindow()?.webContents.toggleDevTools(),
          runCommand,
        },
      });
      // The ids must be in the template before the menu is built, since a click from the title bar
      // finds its item by id.
      Menu.setApplicationMenu(Menu.buildFromTemplate(assignMenuIds(template)));
    },

    items(): AppMenuItem[] {
      const menu = Menu.getApplicationMenu();
      return menu ? serializeAppMenu(menu) : [];
    },

    /** Does what choosing the item in the window's own menu does. */
    click(id: string, window: BrowserWindow | null): void {
      // An id that the present menu lacks, such as one from before a change, does nothing.
      Menu.getApplicationMenu()?.getMenuItemById(id)?.click({}, window, window?.webContents);
    },
  };
}
