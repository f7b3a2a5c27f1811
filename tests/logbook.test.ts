/*
 * Flies a whole circuit in the simulator at many times real speed and checks the flight that the
 * recorder puts into the logbook. The test steers by the recorder's live state: fast until shortly
 * before touchdown, slow over the landing, fast again until the flight has ended. Only then is the
 * list read, since the entry is expected to be complete. While the landing card is up, the test
 * also copies it and checks where the message appears.
 */
import type { Locator } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Simulator, startSimulator } from '../dev/simulator/startSimulator';
import { tern180 } from '../dev/simulator/world/fleet';
import { gateToGate } from '../dev/simulator/world/gateToGate';
import { type SampleApp, startOnSampleInstallation } from './support/sampleInstallation';
import { useWebApiPort } from './support/useWebApiPort';

/**
 * Bounds the whole test as well as each wait within it.
 */
const FLIGHT_TIMEOUT_MS = 240_000;
/** How many times faster than real the flight goes, and its landing, which is measured closely. */
const FAST = 30;
const SLOW = 3;

let simulator: Simulator;
let app: SampleApp;

beforeAll(async () => {
  simulator = await startSimulator();
  app = await startOnSampleInstallation();
  await useWebApiPort(app.page, simulator.port);
  // Nobody looks at the map here, which a computer without a GPU draws with all its might.
  await app.page.evaluate(() => Object.assign(window, { requestAnimationFrame: () => 0 }));
});
afterAll(async () => {
  await app?.stop();
  await simulator?.close();
});

/** Where the recorder says that the flight is. */
const live = () =>
  app.page.evaluate(async () => {
    const { flight, phase, track } = await flightsAPI.liveState();
    // The height is the eighth value of the newest track point. An empty track gives 0, which
    // alone doesn't count as landing because the phase must be the approach too.
    const [, , , , , , , heightFt = 0] = track.at(-1) ?? [];
    return { isFlying: flight !== null, isLanding: phase === 'approach' && heightFt < 250, flight };
  });

/**
 * Measured from the top of the window, so a smaller number lies higher up.
 */
const edgeOf = (element: Locator, side: 'top' | 'bottom') =>
  element.evaluate((found, edge) => found.getBoundingClientRect()[edge], side);

test(
  'a flight in the simulator comes into the logbook as it was flown',
  async () => {
    const type = { ...tern180, cruiseKt: 80, tourScale: 0.2 };
    const touchdown = { sinkFpm: 280, bounces: true };
    simulator.fly(gateToGate({ type, stand: 'Cargo 12', runway: '04R', touchdown }));
    // Asking every 50 ms means every 1.5 seconds of flight at 30 times the speed, and every 0.15
    // seconds at 3 times.
    const wait = { timeout: FLIGHT_TIMEOUT_MS, interval: 50 };

    simulator.setSpeed(FAST);
    await expect.poll(async () => (await live()).isLanding, wait).toBe(true);
    simulator.setSpeed(SLOW);
    await expect.poll(async () => (await live()).flight?.landingCount, wait).toBe(1);
    const { page } = app;
    // Sends the event straight to the button, without Playwright's usual checks that it is visible
    // and at rest.
    await page.getByRole('button', { name: 'Copy as image' }).dispatchEvent('click');
    await page.getByText('Landing card copied to the clipboard').waitFor();
    const messagesEnd = await edgeOf(page.locator('[data-sonner-toaster]'), 'bottom');
    const buttonBegins = await edgeOf(page.getByRole('button', { name: 'Show on map' }), 'top');
    expect(messagesEnd).toBeLessThan(buttonBegins);
    simulator.setSpeed(FAST);
    await expect.poll(async () => (await live()).isFlying, wait).toBe(false);

    const [flight, ...others] = await app.page.evaluate(() => flightsAPI.list());
    expect(others).toEqual([]);
    expect(flight).toMatchObject({
      status: 'complete',
      aircraft: { icao: 'C172', name: 'Tern 180' },
      departure: { icao: 'EKZH' },
      arrival: { icao: 'EKZH' },
      landingCount: 1,
      landing: { bounces: 1, runway: { icao: 'EKZH', runway: '04R' } },
    });
    // Descent counts as negative, so the rate should be near -280. A rate of -274 is off by 6 and
    // passes, -295 is off by 15 and fails, and a missing one counts as 0 and fails by 280.
    expect(Math.abs((flight?.landing?.touchdownRateFpm ?? 0) + 280)).toBeLessThanOrEqual(10);
  },
  FLIGHT_TIMEOUT_MS,
);
