import { rmSync } from 'node:fs';
import { MAP_SERVICES } from '@common/settings/mapStyles';
import type { Locator } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type OutsideServices, startServices } from '../dev/services/startServices';
import { startSimulator } from '../dev/simulator/startSimulator';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, startApp } from './support/startApp';
import { useWebApiPort } from './support/useWebApiPort';

let userDataFolder: string;
let services: OutsideServices;
let app: RunningApp;

beforeAll(async () => {
  userDataFolder = createUserDataFolder();
  chooseSampleInstallation(userDataFolder);
  services = await startServices();
  app = await startApp({ userDataFolder, env: { CORVANE_OUTSIDE_SERVICES: services.url } });
});
afterAll(async () => {
  await app?.stop();
  services?.close();
  rmSync(userDataFolder, { recursive: true });
});

test('what outside services answer reaches the page', async () => {
  const { page } = app;
  await page.evaluate(async () => {
    // The listener comes before the request, or charts that arrive quickly would be missed. The
    // answer of this first call is not used; the charts are read again after the event.
    const chartsArrived = new Promise<void>((resolve) =>
      navAPI.onFaaChartsUpdated(() => resolve()),
    );
    await navAPI.getFaaCharts('KZHH');
    await chartsArrived;
  });
  // Asks all services anew at each try, so one that was late the first time can still be in the
  // next answer.
  const answers = () =>
    page.evaluate(async () => {
      const charts = await navAPI.getFaaCharts('KZHH');
      return {
        metar: await airportAPI.fetchVatsimMetar('EKZH'),
        network: await airportAPI.fetchVatsimData(),
        sectors: await vatsimSectorAPI.getData(),
        briefing: await simbriefAPI.fetchLatest('ann'),
        charts,
        chart: await navAPI.getFaaChartPdf(charts?.charts[1]?.url ?? ''),
        procedures: await navAPI.getAirportProcedures('KZHH'),
        updates: await appAPI.checkForUpdates(),
      };
    });
  // On a busy machine, the program's patience with a service can be too short.
  await expect.poll(answers).toMatchObject({
    metar: { data: expect.stringContaining('EKZH'), error: null },
    network: { data: { controllers: expect.any(Array) }, error: null },
    sectors: { state: 'ready' },
    briefing: { success: true, data: { origin: { icao_code: 'EKZH' } } },
    charts: { charts: expect.any(Array) },
    chart: { pdf: expect.any(String) },
    procedures: {
      approaches: expect.arrayContaining([
        expect.objectContaining({ name: 'I16', orLocalizer: true }),
      ]),
    },
    updates: { latestVersion: '99.0.0', latestBetaVersion: '99.1.0-rc.1', betaAvailable: true },
  });
});

test('the open sea has no elevations, which is an answer and no failure', async () => {
  // A 404 still fulfils the promise of fetch; only a failed connection would reject it. So the
  // status shows that the service was reached and had nothing for this tile.
  const status = () =>
    fetch('https://tiles.mapterhorn.com/7/49/48.webp').then((answer) => answer.status);
  expect(await app.page.evaluate(status)).toBe(404);
});

test('a weather radar that fails says so at its switch, and plays once it answers', async () => {
  const { page } = app;
  const radar = page.getByRole('button', { name: 'Weather', exact: true });
  const silence = page.getByText('No answer');
  // Set before the radar is switched on, so that its very first request fails.
  services.trouble(MAP_SERVICES.weatherRadar, 'failing');
  await page.getByRole('button', { name: 'Layers', exact: true }).click();
  await radar.click();
  await silence.waitFor();

  services.trouble(MAP_SERVICES.weatherRadar, null);
  // The failed radar is still switched on: the first click turns it off, the second on again,
  // which makes it ask once more.
  await radar.click();
  await radar.click();
  await page.getByRole('button', { name: 'Next frame' }).waitFor();
  // Counts without waiting. That is enough here, as the frames have already arrived.
  expect(await silence.count()).toBe(0);
});

test('the notice of a new version lies clear of the instruments', async () => {
  const { page } = app;
  const simulator = await startSimulator();
  // The strip of instruments needs an aircraft to show, so a flight is started before the program
  // is connected.
  simulator.startFlight({
    aircraft: { path: 'Aircraft/Sample Studio/Nordfly Tern 180/Tern_180.acf' },
    ramp_start: { airport_id: 'EKZH', ramp: 'Gate A1' },
  });
  await useWebApiPort(page, simulator.port);
  const strip = page.getByTestId('flight-strip');
  await strip.waitFor();
  await page.evaluate(() => appAPI.checkForUpdates());
  const notice = page.locator('[data-sonner-toast]', { hasText: '99.0.0' });
  // From the lower edge of the message to the upper edge of the strip. A message at 600 that is 60
  // high, over a strip at 700, gives 40; an overlap gives less than zero. While either one is not
  // visible the result is null, and the poll tries again.
  const gapPx = async (message: Locator) => {
    const [above, below] = await Promise.all([message.boundingBox(), strip.boundingBox()]);
    return above && below && below.y - above.y - above.height;
  };
  await expect.poll(() => gapPx(notice)).toBeGreaterThan(0);

  // A landing's report hides the notice, and other messages take its place.
  await strip.evaluate((element) => element.toggleAttribute('data-landing-card'));
  // No gate is chosen at this point, so the click brings a message instead of the launch dialog.
  await page.getByRole('button', { name: 'Launch', exact: true }).click();
  const message = page.locator('[data-sonner-toast]', { hasText: 'Choose a gate' });
  await expect.poll(() => gapPx(message)).toBeLessThan(20);
  expect(await notice.isVisible()).toBe(false);
  await simulator.close();
});
