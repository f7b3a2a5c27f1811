import type { AppMenuItem } from '@common/app/appMenu';
import type { MenuItem, MenuItemConstructorOptions } from 'electron';

/** Gives every item an id that stays the same for as long as the menu has the same items. */
export function assignMenuIds(
  items: MenuItemConstructorOptions[],
  parentId = 'menu',
): MenuItemConstructorOptions[] {
  return items.map((item, index) => {
    const id = item.id ?? `${parentId}.${item.role ?? item.type ?? 'item'}-${index}`;
    const { submenu } = item;
    return { ...item, id, ...(Array.isArray(submenu) && { submenu: assignMenuIds(submenu, id) }) };
  });
}

/** The menu as data, for the title bar that the page draws. */
export function serializeAppMenu({ items }: { items: MenuItem[] }): AppMenuItem[] {
  return items
    .filter(({ visible, id }) => visible && id)
    .map(({ id, type, label, enabled, accelerator, checked, submenu }) => ({
      id,
      // The other types are headers and palettes of macOS, of which the menu has none.
      type: type as AppMenuItem['type'],
      label,
      enabled,
      ...(accelerator && { accelerator }),
      ...((type === 'checkbox' || type === 'radio') && { checked }),
      ...(submenu && { submenu: serializeAppMenu(submenu) }),
    }));
}
