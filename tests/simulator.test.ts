import { rmSync } from 'node:fs';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Simulator, startSimulator } from '../dev/simulator/startSimulator';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, startApp } from './support/startApp';
import { useWebApiPort } from './support/useWebApiPort';

let userDataFolder: string;
let simulator: Simulator;
let app: RunningApp;

beforeAll(async () => {
  userDataFolder = createUserDataFolder();
  chooseSampleInstallation(userDataFolder);
  simulator = await startSimulator();
  app = await startApp({ userDataFolder });
});
afterAll(async () => {
  await app?.stop();
  await simulator?.close();
  rmSync(userDataFolder, { recursive: true });
});

const startAtGate = (ramp: string) =>
  app.page.evaluate(
    (ramp_start) =>
      xplaneServiceAPI.startFlight({
        aircraft: { path: 'Aircraft/Sample Studio/Nordfly Tern 180/Tern_180.acf' },
        ramp_start,
      }),
    { airport_id: 'EKZH', ramp },
  );

test('the program meets the simulator, loses it and finds it again', async () => {
  const tracking = (pressed: boolean) =>
    app.page.getByRole('button', { name: 'Track aircraft', pressed });
  await useWebApiPort(app.page, simulator.port);
  await tracking(true).waitFor();

  expect(await startAtGate('Gate A1')).toEqual({ success: true, airportSource: 'default' });
  expect(await startAtGate('Gate Z9')).toMatchObject({
    success: false,
    code: 'missing_ramp',
    airportSource: 'default',
  });

  // The pilot hears nothing of a simulator that is back within half a minute.
  await simulator.quit();
  await simulator.restart();
  await expect.poll(() => startAtGate('Gate A1')).toMatchObject({ success: true });
  expect(await tracking(true).isVisible()).toBe(true);
});
