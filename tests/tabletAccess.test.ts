/*
 * A program, a simulator and a tablet's browser are started once and shared by the tests, which
 * pair the tablet with the program and then use it by touch. The first test switches tablet access
 * on, and the later ones rely on that: they ask the program for its present port and token and
 * open that address. The program itself is replaced by a new one in the first test, so helpers
 * read the shared variable at each call.
 */
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { DEFAULT_SETTINGS } from '@app/stores/appSettings';
import { lanIpv4Addresses } from '@core/remote/tablets/lanAddresses';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { createSampleInstallation } from '../dev/sampleInstallation/createSampleInstallation';
import { findFreePort } from '../dev/simulator/findFreePort';
import { type Simulator, startSimulator } from '../dev/simulator/startSimulator';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, startApp } from './support/startApp';
import { startTablet } from './support/startTablet';
import { useSettings } from './support/useSettings';
import { useWebApiPort } from './support/useWebApiPort';

const userDataFolder = createUserDataFolder();
let app: RunningApp;
let simulator: Simulator;
let tablet: Awaited<ReturnType<typeof startTablet>>;

beforeAll(async () => {
  chooseSampleInstallation(userDataFolder);
  [simulator, tablet, app] = await Promise.all([
    startSimulator(),
    startTablet(),
    startApp({ userDataFolder }),
  ]);
  // This writes to the page's storage and reloads it, so the program must be up first.
  await useWebApiPort(app.page, simulator.port);
});
afterAll(async () => {
  await tablet?.close();
  await app?.stop();
  await simulator?.close();
  rmSync(userDataFolder, { recursive: true });
});

/** What the pairing code holds, for a browser on this computer. */
async function localAddress(): Promise<string> {
  const status = () => app.page.evaluate(() => remoteAccessAPI.getStatus());
  // The port and token are read once the server runs, which may be a moment after access is
  // allowed or the program starts.
  await expect.poll(async () => (await status()).running).toBe(true);
  const { port, token } = await status();
  return `http://127.0.0.1:${port}/?token=${token}`;
}

test('a tablet pairs by the code, and comes back by itself until the pairing is reset', async () => {
  const { page } = tablet;
  const port = await findFreePort();
  await app.page.evaluate((free) => remoteAccessAPI.setPort(free), port);
  await app.page.getByRole('button', { name: 'Open settings' }).click();
  await app.page.getByRole('tab', { name: 'Tablet access' }).click();
  await app.page.getByRole('switch', { name: 'Allow tablet access' }).click();
  // The name matches by a part of it: the label of the image holds the whole address, token
  // included.
  const code = app.page.getByRole('img', { name: 'token=' });
  // Without a network no other device could use a code, and none is shown.
  const isShown = lanIpv4Addresses().length > 0;
  await page.goto(isShown ? ((await code.getAttribute('aria-label')) ?? '') : await localAddress());

  await page.getByPlaceholder('Search airports').fill('EKZH');
  // The token has left the address by now, so what follows does not lean on it being there.
  expect(new URL(page.url()).search).toBe('');
  await page.getByRole('option', { name: 'EKZH' }).tap();
  await page.getByText('Havnstad International').first().waitFor();
  const tracking = page.getByRole('button', { name: 'Track aircraft', pressed: true });
  await tracking.waitFor();

  await app.stop();
  await page.getByText('Corvane was closed on your computer.').waitFor();
  await tracking.waitFor({ state: 'detached' });
  // The same data folder brings back port and pairing. The tablet's page is not loaded again here:
  // it has to find the new program by itself.
  app = await startApp({ userDataFolder });
  await tracking.waitFor();
  // Counting does not wait, so the notice must be gone as soon as tracking is back.
  expect(await page.getByText('Corvane was closed').count()).toBe(0);
  expect(await page.getByText('Havnstad International').count()).toBeGreaterThan(0);

  await app.page.evaluate(() => remoteAccessAPI.resetToken());
  await page.getByText('Pairing was reset.').waitFor();
  expect((await page.reload())?.status()).toBe(401);
});

test('a tablet starts over with the X-Plane folder that the pilot switches to', async () => {
  const { page } = tablet;
  // The address is asked for anew, as the token of the first test was reset.
  await page.goto(await localAddress());
  await page.getByPlaceholder('Search airports').waitFor();
  const folder = join(userDataFolder, 'X-Plane 12 Beta');
  createSampleInstallation(folder);
  // The switch is not awaited, so this returns once the folder is added. The name in the tablet's
  // banner tells that the switch came through.
  await app.page.evaluate(async (path) => {
    const added = await xplaneAPI.addInstallation('Beta', path);
    if (added.success) void xplaneAPI.switchInstallation(added.installation.id);
  }, folder);
  await page.getByRole('banner').getByText('Beta').waitFor();
});

test('a swipe that a list has no use for moves the screen around it, and never loads the page anew', async () => {
  const { page, swipe } = tablet;
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto(await localAddress());
  await page.getByPlaceholder('Search airports').fill('EKZH');
  await page.getByRole('option', { name: 'EKZH' }).tap();
  await page.getByRole('tab', { name: 'Start' }).tap();
  const gate = page.getByTestId('gate-row').first().getByRole('button');
  await gate.waitFor();
  // The finger goes down from the middle, 422, to 822 in eight steps of 50 pixels. This browser
  // has pull-to-refresh on, so such a pull could load the page anew.
  await swipe(300, 400);
  await gate.tap();
  await page.getByRole('button', { name: 'Launch' }).tap();

  const launch = page.getByRole('button', { name: 'Change Flight' });
  await page.getByText('Tern 180').waitFor();
  // Each poll swipes once more, from 422 up to 222, until the button's top is above 800 on a
  // screen 844 high. A button without a box gives undefined, and the poll goes on.
  await expect
    .poll(async () => {
      // Beside the sliders.
      await swipe(24, -200);
      return (await launch.boundingBox())?.y;
    })
    .toBeLessThan(800);
});

test('menus fit an enlarged page also where the browser measures without zoom, as Safari does', async () => {
  const { page } = tablet;
  // The script runs at the start of each load from here on, ahead of the page's own code, so it
  // also holds after the reload that the settings bring.
  await page.addInitScript(() => {
    const { getBoundingClientRect } = Element.prototype;
    // The getter is kept before the property goes, as the measuring below still needs the zoom
    // that the page can no longer ask for.
    const zoomOf = Reflect.getOwnPropertyDescriptor(Element.prototype, 'currentCSSZoom')?.get;
    Reflect.deleteProperty(Element.prototype, 'currentCSSZoom');
    Element.prototype.getBoundingClientRect = function () {
      const { x, y, width, height } = getBoundingClientRect.call(this);
      // At a zoom of 1.3 a width of 260 is told as 200.
      const zoom = zoomOf?.call(this) ?? 1;
      return new DOMRect(x / zoom, y / zoom, width / zoom, height / zoom);
    };
  });
  await page.setViewportSize({ width: 1180, height: 820 });
  await page.goto(await localAddress());
  // The settings go into the storage of the tablet's own address, so the page must have been
  // opened there before.
  await useSettings(page, { appearance: { ...DEFAULT_SETTINGS.appearance, zoomLevel: 1.3 } });
  await page.getByRole('button', { name: 'Layers', exact: true }).tap();
  const menu = page.getByRole('dialog', { name: 'Layers' });
  // Playwright measures from outside the page, so the changed method does not touch this number.
  // Without a box it is null, and the poll asks again.
  const bottom = async () => {
    const box = await menu.boundingBox();
    return box && box.y + box.height;
  };
  await expect.poll(bottom).toBeLessThanOrEqual(820);
  expect(await menu.evaluate((element) => element.currentCSSZoom)).toBeCloseTo(1.3);
});
