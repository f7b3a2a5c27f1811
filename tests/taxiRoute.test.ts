/*
 * The test plays a taxi from a stand to a runway by writing the aircraft's position into a
 * simulator and reading back the guidance that the program gives. The helpers work on the shared
 * simulator and program, so they can be called once both have started. The steps follow one
 * flight: the route is chosen, survives a reload, is left for another way, and ends with the
 * take-off.
 */
import type { GuidancePoint } from '@common/app/flightStrip';
import { destinationPoint, greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import { metresToNm } from '@common/geo/lengths';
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

/**
 * Places the aircraft at once, standing still. With 0 for onGround it flies instead, at a ground
 * speed of 75.
 */
function taxiTo({ latitude, longitude }: GuidancePoint, heading: number, onGround = 1): void {
  simulator.set('sim/flightmodel/position/latitude', latitude);
  simulator.set('sim/flightmodel/position/longitude', longitude);
  simulator.set('sim/flightmodel/position/psi', heading);
  simulator.set('sim/flightmodel/position/groundspeed', onGround ? 0 : 75);
  simulator.set('sim/flightmodel/failures/onground_any', onGround);
}

function longestStretch(points: readonly GuidancePoint[]) {
  // Without the first point, each index is that of the point before: A, B, C give A to B and B to
  // C. A single point gives no stretch, which throws below.
  const stretches = points.slice(1).map((to, index) => {
    const from = points[index] ?? to;
    return { from, to, lengthNm: greatCircleNm(from, to) };
  });
  const [longest] = stretches.sort((one, other) => other.lengthNm - one.lengthNm);
  if (!longest) throw new Error('The route leads nowhere');
  const heading = initialBearingDeg(longest.from, longest.to);
  return { middle: destinationPoint(longest.from, heading, longest.lengthNm / 2), heading };
}

/** What the flight strip is told. */
const departure = async () =>
  (await app.page.evaluate(() => appAPI.getFlightStripGuidance())).departure;

test('a taxi route from a stand guides the pilot, also after a wrong turn, until the take-off', async () => {
  const { page } = app;
  // Parked elsewhere: the way begins at an aircraft that is taxiing.
  taxiTo({ latitude: 55, longitude: 9 }, 0);
  await useWebApiPort(app.page, simulator.port);
  await page.getByRole('button', { name: 'Track aircraft', pressed: true }).waitFor();
  await page.getByPlaceholder('Search airports').fill('EKZH');
  await page.getByRole('option', { name: 'EKZH' }).click();
  const startTab = page.getByRole('tab', { name: 'Start' });
  await startTab.click();
  const stand = page.getByTestId('gate-row').filter({ hasText: 'Gate A11' });
  await stand.getByRole('button').first().click();
  await stand.getByRole('combobox', { name: 'Taxi to' }).click();
  await page.getByRole('option', { name: '04L' }).click();
  await expect.poll(departure).toMatchObject({ runway: '04L', gateName: 'Gate A11' });

  const route = await departure();
  const [first, last] = [route?.points[0], route?.points.at(-1)];
  if (!route || !first || !last) throw new Error('There is no route');
  taxiTo(first, 0);
  await page
    .getByTestId('taxi-guidance')
    .getByText(/^Continue/)
    .waitFor();
  // The choice of runway and the route have to outlive the page.
  await page.reload();
  await startTab.click();
  await stand.getByRole('combobox', { name: 'Taxi to' }).getByText('04L').waitFor();
  expect(await departure()).toEqual(route);

  const { middle, heading } = longestStretch(route.points);
  // The taxiway on one side of it leads the same way.
  const beside = [0, 90, 0, -90].map((offset) =>
    destinationPoint(middle, heading + offset, metresToNm(Math.abs(offset))),
  );
  // The aircraft goes round four places: the middle, 90 metres to its right, the middle again, 90
  // metres to its left. Each offset serves as the turn in degrees and as the distance in metres.
  let moves = 0;
  const taxiOn = async () => {
    taxiTo(beside[moves++ % beside.length] ?? middle, heading);
    return (await departure())?.nodeIds;
  };
  // The interval leaves time between moves for a new route to be found.
  await expect.poll(taxiOn, { interval: 400 }).not.toEqual(route.nodeIds);
  // A route that was lost would also differ from the old one; its end shows that a new one leads
  // to the same place.
  expect((await departure())?.points.at(-1)).toEqual(last);

  taxiTo(last, heading);
  // Reaching the end does not finish the guidance; leaving the ground does.
  await expect.poll(departure).not.toBeNull();
  taxiTo(last, heading, 0);
  await expect.poll(departure).toBeNull();
});
