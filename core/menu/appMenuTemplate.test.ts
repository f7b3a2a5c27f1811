/*
 * Builds the template for a platform, gives it ids and flattens all levels into one list for the
 * checks. The click handlers record their commands in an array instead of running them, so a test
 * can compare what the menu offers with the list of known commands.
 */
import { MENU_COMMANDS, type MenuCommand } from '@common/app/appMenu';
import { DEFAULT_NATIVE_LABELS } from '@common/app/nativeLabels';
import type { MenuItemConstructorOptions as Item } from 'electron';
import { expect, test } from 'vitest';
import { buildAppMenuTemplate } from './appMenuTemplate';
import { assignMenuIds } from './menuItems';

function itemsOn(platform: NodeJS.Platform, isPackaged: boolean) {
  const commands: MenuCommand[] = [];
  const inVain = () => undefined;
  const template = buildAppMenuTemplate({
    platform,
    isPackaged,
    appName: 'Corvane',
    labels: DEFAULT_NATIVE_LABELS,
    actions: {
      openSettings: inVain,
      checkForUpdates: inVain,
      openAddress: inVain,
      toggleDeveloperTools: inVain,
      runCommand: (command) => commands.push(command),
    },
  });
  return { items: withSubmenus(assignMenuIds(template)), commands };
}

/**
 * A parent comes directly before its own children, which is the order that the positions in the
 * last test count on.
 */
const withSubmenus = (items: Item[]): Item[] =>
  items.flatMap((item) => [
    item,
    ...(Array.isArray(item.submenu) ? withSubmenus(item.submenu) : []),
  ]);

test.each<NodeJS.Platform>(['darwin', 'win32', 'linux'])(
  'on %s every item has an id of its own, and every command one item',
  (platform) => {
    const { items, commands } = itemsOn(platform, false);
    expect(new Set(items.map(({ id }) => id)).size).toBe(items.length);
    for (const { click } of items) Reflect.apply(click ?? (() => undefined), null, []);
    // Sorting takes the menu's order out of the comparison, so a command with no item or with two
    // still makes the lists differ.
    expect(commands.toSorted()).toEqual(MENU_COMMANDS.toSorted());
  },
);

test('items without a name of their own are known by their role or type and their place', () => {
  const ids = itemsOn('win32', true).items.map(({ id }) => id);
  // Position 0 is the file menu itself and its seven items follow, so 4 is launchXPlane and 8 the
  // edit menu. The number in an id counts within the submenu: quit is the item at index 6 there.
  expect(ids.slice(4, 12)).toEqual([
    ...['launchXPlane', 'file.separator-4', 'settings', 'file.quit-6'],
    ...['edit', 'edit.undo-0', 'edit.redo-1', 'edit.separator-2'],
  ]);
});
