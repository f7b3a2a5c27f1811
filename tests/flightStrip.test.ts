import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startOnSampleInstallation } from './support/sampleInstallation';
import type { RunningApp } from './support/startApp';

let app: RunningApp;
beforeAll(async () => {
  app = await startOnSampleInstallation();
});
afterAll(() => app?.stop());

async function openStrip(): Promise<Page> {
  await app.page.keyboard.press('Control+Shift+s');
  const strip = await app.findPage(/view=flight-strip/);
  await strip.getByText('IAS').waitFor();
  return strip;
}
/** They stand at both ends of the strip. */
const button = (strip: Page, name: string) => strip.getByRole('button', { name }).first();
const placeOf = (strip: Page) => strip.evaluate(() => ({ x: screenX, y: screenY }));

test('the flight strip is dragged, locked and closed, and comes back where it lay', async () => {
  const strip = await openStrip();
  // Waits for the strip to lie still: it takes its size from what it shows.
  await strip.getByText('IAS').hover();
  const { x, y } = await placeOf(strip);
  await strip.mouse.down();
  // The strip is held from the first move on, and follows the second.
  await strip.mouse.move(100, 40);
  await strip.mouse.move(130, 60);
  await strip.mouse.up();
  const moved = { x: x + 30, y: y + 20 };
  await expect.poll(() => placeOf(strip)).toEqual(moved);

  // The main window writes what both windows then show.
  await strip.getByText('IAS').hover();
  await strip.keyboard.down('Control');
  await strip.mouse.wheel(0, 100);
  await strip.keyboard.up('Control');
  const body = strip.locator('[data-strip-opacity="strip"]');
  await expect.poll(() => body.evaluate((element) => element.style.opacity)).toBe('0.95');

  // The main window's settings keep the lock, so this goes there and back.
  await button(strip, 'Lock').click();
  await button(strip, 'Unlock').waitFor();
  await button(strip, 'Close').click();
  const isOpen = () => app.page.evaluate(() => appAPI.isFlightStripWindowOpen());
  await expect.poll(isOpen).toBe(false);

  const reopened = await openStrip();
  await button(reopened, 'Unlock').waitFor();
  await expect.poll(() => placeOf(reopened)).toEqual(moved);
});
