import type { AppMenuItem } from '@common/app/appMenu';

interface MenuShortcut {
  id: string;
  label: string;
  accelerator: string;
}

interface MenuShortcutGroup {
  /** The label of the top-level menu. */
  group: string;
  items: MenuShortcut[];
}

/** The menu's items that have keys, by top-level menu. */
export function collectMenuShortcuts(menu: AppMenuItem[]): MenuShortcutGroup[] {
  return menu
    .map(({ label, submenu = [] }) => ({ group: label, items: submenu.flatMap(shortcutsOf) }))
    .filter(({ items }) => items.length > 0);
}

function shortcutsOf({ id, type, label, accelerator, submenu = [] }: AppMenuItem): MenuShortcut[] {
  const own = accelerator && type !== 'separator' ? [{ id, label, accelerator }] : [];
  return [...own, ...submenu.flatMap(shortcutsOf)];
}
