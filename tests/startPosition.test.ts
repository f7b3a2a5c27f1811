/*
 * One running program with sample data serves the test here. It chooses and drops a stand in the
 * panel, then chooses the same stand by pointing at the map, and last checks that the map's menu
 * lets go of the keyboard. The order matters: the click in the panel is what brings the stand to
 * the place on the map that is pointed at later.
 */
import type { Locator } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startOnSampleInstallation } from './support/sampleInstallation';
import type { RunningApp } from './support/startApp';

let app: RunningApp;
beforeAll(async () => {
  app = await startOnSampleInstallation();
});
afterAll(() => app?.stop());

test('a stand of an airport becomes the start, in the panel and on the map', async () => {
  const { page } = app;
  await page.getByPlaceholder('Search airports').fill('EKZH');
  await page.getByRole('option', { name: 'EKZH' }).click();
  const panel = page.getByTestId('airport-dock');
  const stand = panel.getByTestId('gate-row').getByRole('button', { name: 'Gate A11' });
  const start = panel.getByText('StartGate A11');

  await panel.getByRole('tab', { name: 'Start' }).click();
  await stand.click();
  await start.waitFor();
  // A second click takes the start back, so the click on the map further down has to set it anew.
  await stand.click();
  await start.waitFor({ state: 'detached' });

  // The map has flown to the stand, and shows it in the middle of what the panels leave free.
  const map = await boxOf(page.getByRole('region', { name: 'Map' }));
  const toolbar = await boxOf(page.locator('[data-map-dock="top"]'));
  // Halfway between the left edges of map and panel: 0 and 900 give 450.
  const x = (map.x + (await boxOf(panel)).x) / 2;
  const y = (toolbar.y + toolbar.height + map.y + map.height) / 2;
  const placeUnderPointer = async () => {
    // One pixel off and back makes the pointer move on each poll, even when it already rests
    // there.
    await page.mouse.move(x, y + 1);
    await page.mouse.move(x, y);
    return page.getByRole('tooltip').filter({ hasText: 'Click to start here' }).allTextContents();
  };
  const isStand = [expect.stringMatching(/^Gate A11/)];
  await expect.poll(placeUnderPointer).toEqual(isStand);
  await page.mouse.click(x, y);
  await start.waitFor();
  expect(await stand.getAttribute('aria-pressed')).toBe('true');

  // Who leaves the map's menu for a field can type there.
  await page.mouse.click(x, y, { button: 'right' });
  await page.getByRole('menu').waitFor();
  const search = page.getByPlaceholder('Search airports');
  await search.click();
  await page.getByRole('menu').waitFor({ state: 'detached' });
  await page.keyboard.type('EKZH', { delay: 50 });
  expect(await search.inputValue()).toBe('EKZH');
});

async function boxOf(locator: Locator) {
  const box = await locator.boundingBox();
  if (!box) throw new Error('Not on the screen');
  return box;
}
