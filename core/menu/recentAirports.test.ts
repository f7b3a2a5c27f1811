/*
 * Exercises the list of recent airports against a real file in a temporary folder, with the menu
 * reduced to an array of texts. Calling start again reads the file anew and so plays the next run
 * of the program, while the variables at the top carry the folder, the setting and the last menu
 * across these runs.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { createRecentAirports } from './recentAirports';

let folder: string;
let file: string;
let menu: string[];
let isMenuWanted: boolean;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'recent-'));
  file = join(folder, 'recent-airports.json');
  menu = [];
  isMenuWanted = true;
});
afterEach(() => rmSync(folder, { recursive: true }));

function start() {
  const logger = createTestLogger();
  const recent = createRecentAirports({
    file,
    logger,
    isMenuWanted: () => isMenuWanted,
    fillMenu(airports) {
      menu = airports.map(({ icao, name }) => `${icao} ${name}`);
    },
  });
  recent.updateMenu();
  return { recent, logger };
}

test('keeps the eight newest, each once, from run to run', () => {
  const { recent } = start();
  // Nine airports go in and EK01, the oldest, drops out. Noting EK02 again then moves it to the
  // front instead of listing it twice.
  for (const digit of '123456789') recent.note(`EK0${digit}`, digit.repeat(90));
  expect(menu).toHaveLength(8);
  recent.note('EK02', undefined);
  expect(menu.map((entry) => entry.slice(0, 4))).toEqual(
    [2, 9, 8, 7, 6, 5, 4, 3].map((digit) => `EK0${digit}`),
  );

  start();
  expect(menu[0]).toBe('EK02 ');
  // The name was 90 characters long and is stored with 80.
  expect(menu[1]).toBe(`EK09 ${'9'.repeat(80)}`);

  isMenuWanted = false;
  start();
  expect(menu).toEqual([]);
});

test('drops what is no airport from the file, and goes on without one', () => {
  // The small letters fail the pattern and 7 is no object, but a wrong name costs just the name,
  // so the third entry stays.
  writeFileSync(file, JSON.stringify([{ icao: 'eddb' }, 7, { icao: 'EDDB', name: 7 }]));
  start();
  expect(menu).toEqual(['EDDB ']);

  rmSync(file);
  // A folder in place of the file makes both reading and writing fail, and the list must still
  // work from memory.
  mkdirSync(file);
  const { recent, logger } = start();
  recent.note('ESSA', 'Arlanda');
  expect(menu).toEqual(['ESSA Arlanda']);
  expect(logger.lines).toEqual([
    expect.stringMatching(/^\[warn\] \[Main\] Could not read recent airports: /),
    expect.stringMatching(/^\[warn\] \[Main\] Could not save recent airports /),
  ]);
});
