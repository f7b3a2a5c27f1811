/*
 * Connects the program to a simulator, starts flights through it, and then takes the simulator
 * away and brings it back. Both run for the whole file, and the program is stopped first.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Simulator, startSimulator } from '../dev/simulator/startSimulator';
import { type SampleApp, startOnSampleInstallation } from './support/sampleInstallation';
import { useWebApiPort } from './support/useWebApiPort';

let simulator: Simulator;
let app: SampleApp;

beforeAll(async () => {
  simulator = await startSimulator();
  app = await startOnSampleInstallation();
});
afterAll(async () => {
  await app?.stop();
  await simulator?.close();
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
  // The state is part of the search, so waiting for this button means waiting until tracking is
  // on.
  const tracking = (pressed: boolean) =>
    app.page.getByRole('button', { name: 'Track aircraft', pressed });
  await useWebApiPort(app.page, simulator.port);
  await tracking(true).waitFor();

  expect(await startAtGate('Gate A1')).toEqual({ success: true, airportSource: 'default' });
  // A gate that the airport doesn't have is refused with a code, not with an exception.
  expect(await startAtGate('Gate Z9')).toMatchObject({
    success: false,
    code: 'missing_ramp',
    airportSource: 'default',
  });

  // The pilot hears nothing of a simulator that is back within half a minute.
  await simulator.quit();
  await simulator.restart();
  // The connection takes a while to return, so the start is tried again until it succeeds.
  await expect.poll(() => startAtGate('Gate A1')).toMatchObject({ success: true });
  // Looks without waiting: tracking must be on by now, with no click from the pilot.
  expect(await tracking(true).isVisible()).toBe(true);
});
