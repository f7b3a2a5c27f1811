import { afterAll, beforeAll, expect, test } from 'vitest';
import { findFreePort } from '../dev/simulator/findFreePort';
import { putStandInPlace, readStandInReport } from '../dev/simulator/program/standIn';
import { type SampleApp, startOnSampleInstallation } from './support/sampleInstallation';
import { takeXPlaneTurn } from './support/takeXPlaneTurn';

let app: SampleApp;
let endTurn: () => Promise<void>;

beforeAll(async () => {
  endTurn = await takeXPlaneTurn();
  app = await startOnSampleInstallation();
});
afterAll(async () => {
  await app?.stop();
  await endTurn?.();
});

test.skipIf(process.platform === 'win32')(
  'the flight that is set up on the screen is the one that X-Plane starts, and then changes to',
  async () => {
    const { page } = app;
    const { xplaneFolder } = app;
    putStandInPlace(xplaneFolder);
    // The free port is found before the page is asked anything. It goes in as an argument because
    // the function runs in the browser, where variables of this test don't exist.
    await page.evaluate((port) => xplaneServiceAPI.setPort(port), await findFreePort());

    await page.getByPlaceholder('Search airports').fill('EKZH');
    await page.getByRole('option', { name: 'EKZH' }).click();
    await page.getByRole('tab', { name: 'Start' }).click();
    await page.getByTestId('gate-row').filter({ hasText: 'Gate A11' }).getByRole('button').click();
    await page.getByRole('button', { name: 'Launch' }).click();

    const dialog = page.getByRole('dialog', { name: 'Flight Setup' });
    await dialog.getByText('Tern 180').waitFor();
    // No field is clicked first, so the keys reach whatever has the focus. The list must already
    // show the aircraft, hence the wait before.
    await page.keyboard.type('te');
    await page.keyboard.press('Enter');
    await dialog.getByRole('heading', { name: 'Tern 180' }).waitFor();
    await dialog.getByRole('button', { name: 'Coast Guard' }).click();
    await dialog.getByRole('button', { name: 'Rainy' }).click();
    await dialog.getByRole('radio', { name: 'Cold & Dark' }).click();
    await dialog.getByRole('slider', { name: 'Choose time' }).press('ArrowRight');

    await dialog.getByRole('button', { name: 'Launch X-Plane' }).click();
    await dialog.waitFor({ state: 'detached' });
    // One press of the arrow key must leave the time at 12.25 hours, a quarter past twelve.
    const flight = {
      aircraft: {
        path: 'Aircraft/Sample Studio/Nordfly Tern 180/Tern_180.acf',
        livery: 'Coast_Guard',
      },
      ramp_start: { airport_id: 'EKZH', ramp: 'Gate A11' },
      engine_status: { all_engines: { running: false } },
      local_time: { time_in_24_hours: 12.25 },
      weather: { definition: 'ifr_non_precision', terrain_state: 'medium_wet' },
    };
    await expect
      .poll(() => readStandInReport(xplaneFolder))
      .toMatchObject({ state: 'ready', flights: [flight] });

    await page.getByRole('button', { name: 'Launch' }).click();
    // As wide as a phone: what has no room beside the list stands below it.
    await page.setViewportSize({ width: 390, height: 780 });
    // Zero when nothing sticks out sideways; a panel 390 wide with content 410 wide would give 20.
    const cutOff = () => dialog.evaluate((panel) => panel.scrollWidth - panel.clientWidth);
    await expect.poll(cutOff).toBe(0);
    await dialog.getByRole('button', { name: 'Clear' }).click();
    await dialog.getByRole('button', { name: 'Change Flight' }).click();
    await dialog.waitFor({ state: 'detached' });
    // Only the weather is replaced. Aircraft, livery, gate, engines and time are not picked again,
    // so the dialog must have kept them. The array has to match in length too: exactly two
    // flights, in this order.
    const changed = { ...flight, weather: { definition: 'vfr_few_clouds' } };
    await expect
      .poll(() => readStandInReport(xplaneFolder))
      .toMatchObject({ flights: [flight, changed] });
  },
);
