/*
 * Fills the logbook with thousands of made-up flights before the program starts, then walks
 * through the list, copies a landing card and replays a flight. The index and the one track are
 * written as files, so the program finds them as if it had recorded them earlier. The oldest
 * flight has a departure of its own and the newest has the track, which lets the test tell the two
 * ends of the list apart.
 */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { testLanding } from '@app/simlink/landing/testLanding';
import { testFlight } from '@app/simlink/logbook/testFlight';
import type { TrackPoint } from '@common/sim/flights';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, startApp } from './support/startApp';

const FLIGHTS = 5_000;
const DAY_MS = 86_400_000;
/**
 * Months count from zero here, so this is the second of January; flight-1 then starts on the
 * first.
 */
const NEWEST = Date.UTC(2026, 0, 2);

let userDataFolder: string;
let app: RunningApp;

beforeAll(async () => {
  userDataFolder = createUserDataFolder();
  chooseSampleInstallation(userDataFolder);
  const flights = Array.from({ length: FLIGHTS }, (_, index) =>
    testFlight({
      id: `flight-${index}`,
      startedAt: NEWEST - index * DAY_MS,
      departure: { icao: index === FLIGHTS - 1 ? 'EKZP' : 'EKZH', name: '' },
      landing: testLanding,
      preview: Array.from({ length: 24 }, (_, at) => [56 + at / 10, 9 + at / 7]),
    }),
  );
  // One point a second, the first at 0 and the last at 599,000 ms. The latitude grows by 1/9000 of
  // a degree each time.
  const points = Array.from(
    { length: 600 },
    (_, second): TrackPoint => [1000 * second, 56 + second / 9000, 9, 2000, 120, 0, 0, 2000],
  );
  const folder = join(userDataFolder, 'flights');
  mkdirSync(folder);
  writeFileSync(join(folder, 'index.json'), JSON.stringify({ version: 1, flights }));
  // Only the newest flight gets a track, so the replay further down needs the selection to be back
  // on it.
  writeFileSync(join(folder, 'flight-0.jsonl'), JSON.stringify({ type: 'track', points }));
  app = await startApp({ userDataFolder });
});
afterAll(async () => {
  await app?.stop();
  rmSync(userDataFolder, { recursive: true });
});

test('thousands of flights are at hand, and each can be shared and flown again', async () => {
  const { page } = app;
  await page.getByRole('button', { name: 'Logbook' }).click();
  const flights = page.getByRole('listbox', { name: 'Flights' });
  await flights.getByRole('option', { selected: true }).waitFor();
  await flights.press('End');
  await flights.getByRole('option', { selected: true }).filter({ hasText: 'EKZP' }).waitFor();
  // The list holds 5,000 flights but may keep only a few in the page, also at its end.
  expect(await flights.getByRole('option').count()).toBeLessThan(60);

  await flights.press('Home');
  await page.getByRole('button', { name: 'Copy as image' }).click();
  await page.getByText('Landing card copied to the clipboard').waitFor();
  // Reads the picture back from the clipboard and decodes it, so an empty or broken one can't
  // pass. Without an item both sizes are undefined.
  const copied = await page.evaluate(async () => {
    const [item] = await navigator.clipboard.read();
    const picture = item && (await createImageBitmap(await item.getType('image/png')));
    return [picture?.width, picture?.height];
  });
  expect(copied).toEqual([1440, 800]);

  await page.getByRole('button', { name: 'Replay' }).click();
  const moment = page.getByRole('slider', { name: 'Replay' });
  // A missing attribute gives 0, which just keeps the poll below waiting.
  const elapsedMs = async () => Number(await moment.getAttribute('aria-valuenow'));
  await expect.poll(elapsedMs).toBeGreaterThan(1000);
  await moment.press('End');
  // The button offers to play again once the replay stands still, so the position read next no
  // longer moves. It is that of the last track point.
  await page.getByRole('button', { name: 'Play', exact: true }).waitFor();
  expect(await elapsedMs()).toBe(599_000);
});
