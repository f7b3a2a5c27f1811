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
  await strip.getByRole('heading', { name: 'Flight Strip' }).waitFor();
  return strip;
}
const placeOf = (strip: Page) => strip.evaluate(() => ({ x: screenX, y: screenY }));

test('the flight strip is dragged, locked and closed, and comes back where it lay', async () => {
  const strip = await openStrip();
  const before = await placeOf(strip);
  // Waits for the strip to lie still: it takes its size from what it shows.
  await strip.getByRole('heading').hover();
  await strip.mouse.down();
  await strip.mouse.move(0, 40, { steps: 3 });
  await strip.mouse.up();
  await expect.poll(() => placeOf(strip)).not.toEqual(before);
  const moved = await placeOf(strip);

  // The main window's settings keep the lock, so this goes there and back.
  await strip.getByRole('button', { name: 'Lock' }).click();
  await strip.getByRole('button', { name: 'Unlock' }).waitFor();
  await strip.getByRole('button', { name: 'Close' }).click();
  const isOpen = () => app.page.evaluate(() => appAPI.isFlightStripWindowOpen());
  await expect.poll(isOpen).toBe(false);

  const reopened = await openStrip();
  await reopened.getByRole('button', { name: 'Unlock' }).waitFor();
  expect(await placeOf(reopened)).toEqual(moved);
});
