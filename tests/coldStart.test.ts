import { rmSync } from 'node:fs';
import { join } from 'node:path';
import type { FlightInit } from '@common/sim/flightInit';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { findFreePort } from '../dev/simulator/findFreePort';
import { putStandInPlace, readStandInReport } from '../dev/simulator/program/standIn';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, startApp } from './support/startApp';
import { takeXPlaneTurn } from './support/takeXPlaneTurn';

let userDataFolder: string;
let app: RunningApp;
let endTurn: () => Promise<void>;

beforeAll(async () => {
  userDataFolder = createUserDataFolder();
  endTurn = await takeXPlaneTurn();
  chooseSampleInstallation(userDataFolder);
  app = await startApp({ userDataFolder });
  await app.page.getByPlaceholder('Search airports').waitFor();
});
afterAll(async () => {
  await app?.stop();
  rmSync(userDataFolder, { recursive: true });
  await endTurn?.();
});

const flightFrom = (ramp: string): FlightInit => ({
  aircraft: { path: 'Aircraft/Sample Studio/Nordfly Tern 180/Tern_180.acf' },
  ramp_start: { airport_id: 'EKZH', ramp },
});

/**
 * The function runs inside the page and cannot see variables of the test, so the flight is handed
 * over as an argument. The variable SIM_COLOUR goes along to be found again in the report.
 */
const launch = (flight: FlightInit) =>
  app.page.evaluate(
    (wanted) => launcherAPI.launch(wanted, [], [{ name: 'SIM_COLOUR', value: 'blue' }]),
    flight,
  );

test.skipIf(process.platform === 'win32')(
  'X-Plane starts with the flight, takes another one, and outlives the program',
  async () => {
    const xplaneFolder = join(userDataFolder, 'X-Plane 12');
    const gateA1 = flightFrom('Gate A1');
    const gateA2 = flightFrom('Gate A2');
    const port = await findFreePort();
    await app.page.evaluate((wanted) => xplaneServiceAPI.setPort(wanted), port);
    // Nothing has been put in place yet, so the launch must fail for want of the program.
    expect(await launch(gateA1)).toMatchObject({ success: false, code: 'EXE_NOT_FOUND' });

    putStandInPlace(xplaneFolder);
    expect(await launch(gateA1)).toEqual({
      success: true,
      method: 'direct',
      airportSource: 'default',
    });
    // The first launch is still running, and a second must be refused and not start another.
    expect(await launch(gateA1)).toMatchObject({ success: false, code: 'ALREADY_RUNNING' });

    // A started process does not answer at once, so the change of flight waits until the API is
    // available.
    await expect.poll(() => app.page.evaluate(() => xplaneServiceAPI.isAPIAvailable())).toBe(true);
    const changed = await app.page.evaluate(
      (wanted) => xplaneServiceAPI.startFlight(wanted),
      gateA2,
    );
    expect(changed).toEqual({ success: true, airportSource: 'default' });
    // The flights must match in number and order: A1 from the launch, then A2 from the change. The
    // refused launches may add none.
    await expect
      .poll(() => readStandInReport(xplaneFolder))
      .toMatchObject({ environment: { SIM_COLOUR: 'blue' }, flights: [gateA1, gateA2] });

    await app.stop();
    // Asked straight from the test, as the app is gone by now. An answer means that the simulator
    // kept running without it.
    const { ok } = await fetch(`http://127.0.0.1:${port}/api/capabilities`);
    expect(ok).toBe(true);
  },
);
