import { rmSync } from 'node:fs';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type OutsideServices, startServices } from '../dev/services/startServices';
import { type Simulator, startSimulator } from '../dev/simulator/startSimulator';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, startApp } from './support/startApp';
import { useWebApiPort } from './support/useWebApiPort';

let userDataFolder: string;
let services: OutsideServices;
let simulator: Simulator;
let app: RunningApp;

beforeAll(async () => {
  userDataFolder = createUserDataFolder();
  chooseSampleInstallation(userDataFolder);
  services = await startServices();
  simulator = await startSimulator();
  app = await startApp({ userDataFolder, env: { CORVANE_OUTSIDE_SERVICES: services.url } });
  await useWebApiPort(app.page, simulator.port);
  await app.page.getByPlaceholder('Search airports').fill('KZHH');
  await app.page.getByRole('option', { name: /KZHH/ }).click();
});
afterAll(async () => {
  // The optional calls let the cleanup go on when the setup failed before the value was assigned.
  await app?.stop();
  await simulator?.close();
  services?.close();
  rmSync(userDataFolder, { recursive: true });
});

/**
 * A function, because `app` has no value until the setup has run.
 */
const panel = () => app.page.getByTestId('airport-dock');

test('the airport tells its weather, and a frequency is heard in the simulator', async () => {
  await panel().getByText('170° / 8 kt').waitFor();
  await panel()
    .getByText(/Active runway\b/)
    .waitFor();

  await panel()
    .getByRole('button', { name: /HALDEN TOWER/ })
    .click();
  await panel().getByRole('button', { name: 'COM2' }).last().click();
  await app.page.getByText('COM2 standby: 119.750').waitFor();
  // The page shows 119.750, and the request carries the same frequency as the whole number 119750.
  // The matcher fits any one entry of the request list.
  const tuned = expect.stringMatching(/^PATCH .*\{"data":119750\}$/);
  expect(simulator.requests).toContainEqual(tuned);
});

test('an approach plate lies on the map, and one that does not come says so', async () => {
  const card = app.page.getByRole('region', { name: 'Chart on the map' });
  await panel().getByRole('button', { name: 'Approaches' }).click();
  const showPlate = panel().getByRole('button', { name: 'Show on the map' });
  // The trouble has to be set before the click, so that the first download already meets it.
  // Clearing it with null lets Retry succeed, which the opacity slider shows.
  services.trouble('https://aeronav.faa.gov/d-tpp', 'damaged');
  await showPlate.first().click();
  await card.getByText('The chart could not be downloaded from the FAA.').waitFor();

  services.trouble('https://aeronav.faa.gov/d-tpp', null);
  await card.getByRole('button', { name: 'Retry' }).click();
  await card.getByRole('slider', { name: 'Opacity' }).waitFor();
});
