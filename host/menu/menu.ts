/*
 * Keeps the application menu as a tree of items and lets their keys work inside pages. The keys of
 * enabled items go to each open window when the menu is set, and to a window's page when it
 * reports that it started. A page answers a pressed key with its index in that list, and the item
 * at that place is clicked for the page's window.
 */
import type * as Electron from 'electron';
import { BrowserWindow, onWindowOpened } from '../browserWindow';
import type { PageMessage } from '../pages/messages';
import { parseAccelerator } from './accelerator';
import { ROLES, type Role } from './roles';

type Template = Electron.MenuItemConstructorOptions;

let applicationMenu: Menu | null = null;

/** Chromium's windows have no menu: pages draw it, and have its keys work. */
export class Menu {
  readonly items: MenuItem[];

  constructor(items: MenuItem[]) {
    this.items = items;
  }

  static buildFromTemplate(template: Template[]): Menu {
    return new Menu(template.map((options) => new MenuItem(options)));
  }

  static getApplicationMenu = () => applicationMenu;

  static setApplicationMenu(menu: Menu | null): void {
    applicationMenu = menu;
    BrowserWindow.getAllWindows().forEach(sendAccelerators);
  }

  getMenuItemById(id: string): MenuItem | null {
    return this.allItems().find((item) => item.id === id) ?? null;
  }

  allItems(): MenuItem[] {
    // An item comes before those of its submenu, level by level down, so the order is stable for
    // an unchanged menu.
    return this.items.flatMap((item) => [item, ...(item.submenu?.allItems() ?? [])]);
  }
}

export class MenuItem {
  readonly id: string;
  readonly label: string;
  readonly type: string;
  readonly accelerator: string | undefined;
  readonly submenu: Menu | undefined;
  readonly visible: boolean;
  readonly enabled: boolean;
  checked: boolean;
  readonly #role: Role | undefined;
  readonly #click: Template['click'];

  constructor(options: Template) {
    const { submenu } = options;
    // Role names are looked up in lower case, so a template may write them in any case.
    this.#role = ROLES[options.role?.toLowerCase() ?? ''];
    this.#click = options.click;
    this.id = options.id ?? '';
    this.label = options.label ?? this.#role?.label ?? '';
    this.submenu = Array.isArray(submenu) ? Menu.buildFromTemplate(submenu) : undefined;
    this.type = options.type ?? (this.submenu ? 'submenu' : 'normal');
    this.accelerator = options.accelerator ?? undefined;
    this.visible = options.visible ?? true;
    this.enabled = options.enabled ?? true;
    this.checked = options.checked ?? false;
  }

  /** The key that chooses the item, unless pages act on it by themselves. */
  get key(): string | undefined {
    return this.accelerator ?? this.#role?.accelerator;
  }

  /** Does what choosing the item in the window's menu does. */
  click = (_event?: object, window = BrowserWindow.getFocusedWindow()): void => {
    if (!this.enabled) return;
    if (this.type === 'checkbox') this.checked = !this.checked;
    // A role that can run takes the place of the template's own `click`, and does nothing without
    // a window.
    if (this.#role?.run) {
      if (window) this.#role.run(window);
      return;
    }
    // The item and window are this module's own, which offer what is called of Electron's.
    this.#click?.(this as never, window as never, {});
  };
}

/**
 * Sending keys and choosing by index both use this list, so the two agree on positions. A filter
 * added to one side alone would make keys choose the wrong items.
 */
function itemsWithKeys(): MenuItem[] {
  return (applicationMenu?.allItems() ?? []).filter((item) => item.key && item.enabled);
}

function sendAccelerators({ webContents }: BrowserWindow): void {
  const keys = itemsWithKeys().map((item) => parseAccelerator(item.key ?? ''));
  webContents.tell(({ link }) => link.post({ type: 'accelerators', keys }));
}

onWindowOpened((window) => {
  window.webContents.on('page-message', (message: PageMessage) => {
    // Windows opened after the menu was set get their keys here, as `setApplicationMenu` reaches
    // only those open at that time.
    if (message.type === 'started') sendAccelerators(window);
    if (message.type === 'accelerator') itemsWithKeys()[message.index]?.click({}, window);
  });
});
