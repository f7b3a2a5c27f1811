/*
 * Describes the whole application menu as plain Electron template data, without touching Electron
 * itself. Small helpers make the items and leave out those that do not belong on the platform or
 * in a packaged program. An item either carries a role, which Electron carries out, or calls one
 * of the actions handed in, so the template decides what is offered and the caller what happens.
 * Items without an id get one later from their place in the list.
 */
import type { MenuCommand } from '@common/app/appMenu';
import type { NativeLabels } from '@common/app/nativeLabels';
import { PRODUCT_LINKS } from '@common/app/productLinks';
import type { MenuItemConstructorOptions as Item } from 'electron';

interface AppMenuActions {
  openSettings(): void;
  checkForUpdates(): void;
  openAddress(address: string): void;
  /**
   * Reached from the Developer menu alone, which a packaged program does not have.
   */
  toggleDeveloperTools(): void;
  runCommand(command: MenuCommand): void;
}

interface AppMenuOptions {
  platform: NodeJS.Platform;
  isPackaged: boolean;
  /**
   * Serves as the title of the first menu on macOS and is not used elsewhere.
   */
  appName: string;
  labels: NativeLabels;
  actions: AppMenuActions;
}

/**
 * One object can stand in many places because assigning the ids copies each item instead of
 * changing it.
 */
const separator: Item = { type: 'separator' };

/** The application's menus, in the order in which the system shows them. */
export function buildAppMenuTemplate(options: AppMenuOptions): Item[] {
  const { platform, isPackaged, appName, actions } = options;
  const { menu: labels } = options.labels;
  const isMac = platform === 'darwin';
  // These helpers return lists to be spread into a menu, so an item that does not apply leaves no
  // hole behind. On Windows, onMac(role('zoom'), separator) adds nothing to the window menu.
  const onMac = (...items: Item[]) => (isMac ? items : []);
  const elsewhere = (...items: Item[]) => (isMac ? [] : items);
  const inDevelopment = (...items: Item[]) => (isPackaged ? [] : items);

  const item = (id: string, label: string, click: () => void): Item => ({ id, label, click });
  // The command's name is also the item's id, so a command may have just one item in the menu.
  // Without an accelerator, as for openLogs, the item has no key.
  const command = (id: MenuCommand, label: string, accelerator?: string): Item => ({
    ...item(id, label, () => actions.runCommand(id)),
    accelerator,
  });
  /** What the system does by itself, in the pilot's language. */
  const role = (name: keyof typeof labels & Item['role']): Item => ({
    role: name,
    label: labels[name],
  });
  // Stands in the app menu on macOS and in the file menu elsewhere, never in both, so its id stays
  // unique.
  const settings: Item = {
    ...item('settings', labels.settings, () => actions.openSettings()),
    accelerator: 'CmdOrCtrl+,',
  };

  // Moving an item changes the generated ids of its neighbours without an id. The first separator
  // of the file menu is file.separator-3 on macOS, where the recent documents come before it, and
  // file.separator-2 elsewhere.
  return [
    ...onMac({
      id: 'app',
      label: appName,
      submenu: [
        role('about'),
        separator,
        settings,
        separator,
        role('services'),
        separator,
        role('hide'),
        role('hideOthers'),
        role('unhide'),
        separator,
        role('quit'),
      ],
    }),
    {
      id: 'file',
      label: labels.file,
      submenu: [
        command('openFlightPlan', labels.openFlightPlan, 'CmdOrCtrl+O'),
        ...onMac({ ...role('recentDocuments'), submenu: [role('clearRecentDocuments')] }),
        command('importSimbrief', labels.importSimbrief, 'CmdOrCtrl+Shift+I'),
        separator,
        command('launchXPlane', labels.launchXPlane, 'CmdOrCtrl+L'),
        ...elsewhere(separator, settings, role('quit')),
      ],
    },
    {
      id: 'edit',
      label: labels.edit,
      submenu: [
        role('undo'),
        role('redo'),
        separator,
        role('cut'),
        role('copy'),
        role('paste'),
        ...onMac(role('pasteAndMatchStyle')),
        role('delete'),
        role('selectAll'),
        separator,
        command('focusSearch', labels.findAirport, 'CmdOrCtrl+F'),
      ],
    },
    {
      id: 'view',
      label: labels.view,
      submenu: [
        command('zoomIn', labels.zoomIn, 'CmdOrCtrl+='),
        command('zoomOut', labels.zoomOut, 'CmdOrCtrl+-'),
        command('zoomReset', labels.zoomReset, 'CmdOrCtrl+0'),
        separator,
        command('toggleSidebar', labels.toggleSidebar, 'CmdOrCtrl+B'),
        command('flightStripWindow', labels.flightStripWindow, 'CmdOrCtrl+Shift+S'),
        command('flightStripLock', labels.flightStripLock, 'CmdOrCtrl+Shift+K'),
        separator,
        {
          id: 'toggleFullScreen',
          role: 'togglefullscreen',
          label: labels.toggleFullScreen,
          // macOS has a key of its own for it.
          ...(!isMac && { accelerator: 'F11' }),
        },
      ],
    },
    {
      id: 'window',
      label: labels.window,
      role: 'windowMenu',
      submenu: [
        role('minimize'),
        ...onMac(role('zoom'), separator),
        command('closeWindow', labels.close, 'CmdOrCtrl+W'),
        ...onMac(separator, role('front')),
      ],
    },
    ...inDevelopment({
      id: 'developer',
      label: 'Developer',
      submenu: [
        { label: 'Toggle DevTools', click: () => actions.toggleDeveloperTools() },
        { role: 'reload' },
        { role: 'forceReload' },
      ],
    }),
    {
      id: 'help',
      label: labels.help,
      role: 'help',
      submenu: [
        command('keyboardShortcuts', labels.keyboardShortcuts, 'CmdOrCtrl+/'),
        separator,
        item('website', labels.website, () => actions.openAddress(PRODUCT_LINKS.home)),
        item('discord', labels.discord, () => actions.openAddress(PRODUCT_LINKS.community)),
        separator,
        command('openLogs', labels.openLogs),
        item('checkForUpdates', labels.checkForUpdates, () => actions.checkForUpdates()),
      ],
    },
  ];
}
