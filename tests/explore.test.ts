/*
 * Follows three ways from the Explore panel to a flight: an airport with a controller online, a
 * random flight and an earlier plan. Each way ends with the planner showing a route. The order
 * matters, because the last way picks the plan from EKZH to ESZN that the first one made.
 */
import { rmSync } from 'node:fs';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type OutsideServices, startServices } from '../dev/services/startServices';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, startApp } from './support/startApp';

let userDataFolder: string;
let services: OutsideServices;
let app: RunningApp;

beforeAll(async () => {
  userDataFolder = createUserDataFolder();
  chooseSampleInstallation(userDataFolder);
  services = await startServices();
  app = await startApp({ userDataFolder, env: { CORVANE_OUTSIDE_SERVICES: services.url } });
  await app.page.getByRole('button', { name: 'Explore', exact: true }).click();
});
afterAll(async () => {
  await app?.stop();
  services?.close();
  rmSync(userDataFolder, { recursive: true });
});

test('an airport with a controller, a random one and an earlier plan each lead to a flight', async () => {
  const { page } = app;
  const planner = page.getByTestId('planner-dock');
  // Looks inside the planner and for the exact name, while `button` below searches the whole page
  // and also matches parts of names.
  const tab = (name: string) => planner.getByRole('button', { name, exact: true });
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  // The pattern takes singular and plural, so both '1 fix on 1 airway' and '12 fixes on 3 airways'
  // count as a route.
  const routeFound = () => planner.getByText(/^\d+ fix(es)? on \d+ airways?$/).waitFor();

  await tab('Online').click();
  await page
    .getByRole('region', { name: 'Online' })
    .getByRole('button', { name: 'VATSIM' })
    .click();
  await button(/ESZN .*TWR/).click();
  // The next key begins the search for the departure.
  await page.keyboard.type('EKZH');
  // No field is clicked first: the choice of ESZN must have left the focus where a departure can
  // be typed.
  await page.keyboard.press('Enter');
  await routeFound();

  await tab('Random').click();
  await button('Find a flight').click();
  await button('Use as arrival').first().click();
  await routeFound();

  await tab('Previous plans').click();
  await button(/EKZH.*ESZN/).click();
  await routeFound();
  // The random flight has put another arrival in between, so finding ESZN here shows that the
  // earlier plan came back.
  expect(await planner.getByRole('button', { name: /^Arrival: ESZN/ }).count()).toBe(1);
});
