import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { readFms } from '@common/plan/readFms';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type OutsideServices, startServices } from '../dev/services/startServices';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, runProgram, startApp } from './support/startApp';

let userDataFolder: string;
let plansFolder: string;
let services: OutsideServices;
let app: RunningApp;

beforeAll(async () => {
  userDataFolder = createUserDataFolder();
  // The export target of the account points here, and the file is later read from here.
  plansFolder = join(userDataFolder, 'X-Plane 12/Output/FMS plans');
  chooseSampleInstallation(userDataFolder);
  services = await startServices();
  app = await startApp({ userDataFolder, env: { CORVANE_OUTSIDE_SERVICES: services.url } });
  await setUpAccount(app.page);
});
afterAll(async () => {
  await app?.stop();
  services?.close();
  rmSync(userDataFolder, { recursive: true });
});

/** As the settings keep it. */
async function setUpAccount(page: Page): Promise<void> {
  // Waits until the page has loaded its data, so that the program's own start is over before its
  // settings are changed.
  await page.getByPlaceholder('Search airports').waitFor();
  await page.evaluate((folderPath) => {
    const target = { id: 'xplane', formatKey: 'xpe', label: 'My X-Plane', folderPath };
    const simbrief = { pilotId: 'ann.b', fmsExportTargets: [target] };
    // When nothing is stored yet, this begins with a version alone. Spreading the missing state
    // then adds nothing, and an existing one keeps its other settings.
    const stored = JSON.parse(localStorage.getItem('vallora-settings') ?? '{"version":1000}');
    stored.state = { ...stored.state, simbrief };
    localStorage.setItem('vallora-settings', JSON.stringify(stored));
  }, plansFolder);
  // The running page doesn't look at the storage again by itself.
  await page.reload();
}

test('a briefing is fetched, put on the map and sent to the simulator', async () => {
  const { page } = app;
  await page.getByRole('button', { name: 'Flight Plan', exact: true }).click();
  await page.getByRole('menuitem', { name: /^SimBrief/ }).click();
  const dialog = page.getByRole('dialog', { name: 'Import from SimBrief' });
  await dialog.getByRole('button', { name: 'Fetch Latest' }).click();

  await dialog.getByRole('button', { name: 'Send to FMS' }).click();
  await page.getByRole('menuitem', { name: /^My X-Plane/ }).click();
  await page.getByText('Wrote EKZHESZN.fms to My X-Plane').waitFor();
  // Read only after the message that the file was written.
  const saved = readFileSync(join(plansFolder, 'EKZHESZN.fms'), 'utf8');
  // The address that the program asked for is taken from the list of requests. Fetching it once
  // more gives the text to compare, so the file must have arrived unchanged.
  const link = services.requests.find((address) => address.endsWith('.fms')) ?? '';
  expect(saved).toBe(await (await services.fetch(link, {})).text());
  expect(readFms(saved)).toMatchObject({ data: { arrival: { icao: 'ESZN', runway: '36' } } });

  await dialog.getByRole('button', { name: 'Import flight plan' }).click();
  await page.getByTestId('flight-info').getByText('HVA418').waitFor();
});

test('a link to the flight that the planner has already takes the place of a briefing', async () => {
  const { page } = app;
  // Names the same two airports as the briefing, so the route alone can't show that anything was
  // replaced.
  const followLink = () =>
    runProgram({ userDataFolder, args: ['corvane://route?from=EKZH&to=ESZN'] });
  const briefing = page.getByTestId('flight-info');
  await followLink();
  // The flight's details belong to the briefing. When they leave the page, the link has taken its
  // place.
  await briefing.waitFor({ state: 'detached' });
  await page.keyboard.press('Control+Shift+i');
  // The briefing is not fetched a second time, so the dialog must still have it at hand.
  await page.getByRole('button', { name: 'Import flight plan' }).click();
  await briefing.waitFor();
  // The same link as before must work again, although the planner has already followed it once.
  await followLink();
  await briefing.waitFor({ state: 'detached' });
});
