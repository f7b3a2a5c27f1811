/*
 * Checks what reaches the Dock and the jump list for two airports, one of them without a name.
 * Electron is replaced by mocks that keep the template they are given, so the tests read labels,
 * click handlers and arguments from the last call.
 */
import { createTestLogger } from '@core/logging/testLogger';
import type { JumpListCategory, MenuItemConstructorOptions } from 'electron';
import { expect, test, vi } from 'vitest';
import { createRecentAirportsMenu } from './recentAirportsMenu';

const AIRPORTS = [
  { icao: 'EDDB', name: 'Berlin' },
  { icao: 'ESSA', name: '' },
];

function createMenuOn(platform: NodeJS.Platform) {
  const setMenu = vi.fn<(template: MenuItemConstructorOptions[]) => void>();
  // The refusal is deliberate, as it brings out the log line that the jump list test expects.
  const setJumpList = vi.fn<(categories: JumpListCategory[]) => string>(() => 'error');
  const openAirport = vi.fn();
  const logger = createTestLogger();
  const fill = createRecentAirportsMenu({
    // A menu is its template here.
    electron: {
      app: { isPackaged: true, dock: { setMenu }, setJumpList },
      Menu: { buildFromTemplate: (template: object) => template },
    } as unknown as typeof import('electron'),
    platform,
    logger,
    title: () => 'Recent',
    openAirport,
  });
  return { fill, setMenu, setJumpList, openAirport, logger };
}

test('the Dock opens the airport in the running program', () => {
  const { fill, setMenu, openAirport } = createMenuOn('darwin');
  fill(AIRPORTS);
  // The header comes first, so the airports begin at the second item.
  const [header, berlin, arlanda] = setMenu.mock.lastCall?.[0] ?? [];
  expect([header, berlin, arlanda].map((item) => item?.label)) //
    .toEqual(['Recent', 'EDDB — Berlin', 'ESSA']);
  Reflect.apply(berlin?.click ?? vi.fn(), null, []);
  expect(openAirport).toHaveBeenCalledExactlyOnceWith('EDDB');
  // With no airports the header has to go as well, which leaves an empty menu.
  fill([]);
  expect(setMenu).toHaveBeenLastCalledWith([]);
});

test('the jump list starts the program with a link to the airport', () => {
  const { fill, setJumpList, logger } = createMenuOn('win32');
  fill(AIRPORTS);
  const [category] = setJumpList.mock.lastCall?.[0] ?? [];
  // The title is the category's name here and not an item, so index 1 is the second airport, whose
  // code stands in for the missing name.
  expect(category?.items?.[1]).toMatchObject({
    title: 'ESSA',
    description: 'ESSA',
    args: 'corvane://airport/ESSA',
  });
  expect(logger.lines).toEqual(['[info] [Main] Jump list not set: error']);
});
