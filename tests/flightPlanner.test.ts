/*
 * Plans a flight by typing two airport codes, saves it, and then checks the layout of the same
 * page in a low window. The second test needs the plan of the first, since it opens no planner
 * itself and waits for the profile strip straight away. It also leaves the window small for
 * whatever would follow.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startOnSampleInstallation } from './support/sampleInstallation';
import type { RunningApp } from './support/startApp';

let app: RunningApp;
beforeAll(async () => {
  app = await startOnSampleInstallation();
});
afterAll(() => app?.stop());

test('two codes make a flight plan, which is saved for the simulator', async () => {
  const { page } = app;
  await page.getByRole('button', { name: 'Flight Plan', exact: true }).click();
  await page.getByRole('menuitem', { name: 'Plan a flight' }).click();
  // Typed keys go to the element that has the focus, so typing must wait for the departure field.
  // Enter then has to move on to the arrival, because the loop clicks nothing in between.
  await page.waitForFunction(() => document.activeElement?.id === 'plan-departure');
  for (const icao of ['EKZH', 'ESZL']) {
    await page.keyboard.type(icao);
    await page.keyboard.press('Enter');
  }

  const planner = page.getByTestId('planner-dock');
  await planner.getByText(/^\d+ fix(es)? on \d+ airways?$/).waitFor();
  await planner.getByRole('button', { name: 'Auto route' }).waitFor();
  const chosen = (name: string) => planner.getByRole('combobox', { name, exact: true });
  // Polled, as the procedures may be filled in after the route. The pattern wants letters, a digit
  // and a letter, as in 'RODU1A'.
  await expect.poll(() => chosen('SID').textContent()).toMatch(/^[A-Z]+\d[A-Z]$/);
  await expect.poll(() => chosen('Approach').textContent()).toMatch(/RWY \d\d/);
  expect(await planner.getByRole('button', { name: /^Alternate: ESZR/ }).count()).toBe(1);

  await planner.getByRole('button', { name: 'Save to X-Plane' }).click();
  await planner.getByText('Saved as EKZHESZL.fms').waitFor();
});

test('in a low window the compass stands beside the compact planner, not under it', async () => {
  const { page } = app;
  const planner = page.getByTestId('planner-dock');
  await page.getByTestId('profile-strip').waitFor();
  await page.setViewportSize({ width: 1200, height: 640 });
  await planner.getByRole('button', { name: 'Compact view' }).click();
  const compass = page.getByRole('group', { name: 'Compass' });
  const gapPx = async () => {
    const [panel, rose] = [await planner.boundingBox(), await compass.boundingBox()];
    // A box is null while its element is not visible, and the poll then goes on. With a panel at
    // 10 that is 400 wide and a compass at 422, the gap is 422 - 10 - 400 = 12. A compass under
    // the panel would give a negative number.
    return panel && rose && rose.x - panel.x - panel.width;
  };
  await expect.poll(gapPx).toBe(12);
});
