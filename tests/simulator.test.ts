import { rmSync } from 'node:fs';
import { DEFAULT_SETTINGS } from '@app/stores/appSettings';
import { SETTINGS_VERSION } from '@app/stores/settingsMigrations';
import { STORAGE_KEYS } from '@app/stores/storageKeys';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Simulator, startSimulator } from '../dev/simulator/startSimulator';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, startApp } from './support/startApp';

/** A lost link is given half a minute before the pilot hears of it. */
const LOSS_TIMEOUT_MS = 60_000;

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

/** As if the pilot had set it before this start. */
async function useWebApiPort(webApiPort: number): Promise<void> {
  const launcher = { ...DEFAULT_SETTINGS.launcher, webApiPort };
  const settings = { state: { ...DEFAULT_SETTINGS, launcher }, version: SETTINGS_VERSION };
  await app.page.evaluate(([key, text]) => localStorage.setItem(key, text), [
    STORAGE_KEYS.settings,
    JSON.stringify(settings),
  ] as const);
  await app.page.reload();
}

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
  await useWebApiPort(simulator.port);
  await tracking(true).waitFor();

  expect(await startAtGate('Gate A1')).toEqual({ success: true, airportSource: 'default' });
  expect(await startAtGate('Gate Z9')).toMatchObject({
    success: false,
    code: 'missing_ramp',
    airportSource: 'default',
  });

  await simulator.quit();
  await tracking(false).waitFor({ timeout: LOSS_TIMEOUT_MS });
  await simulator.restart();
  await tracking(true).waitFor();
}, 120_000);
