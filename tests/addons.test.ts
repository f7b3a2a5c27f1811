/*
 * Drives the running app through its add-ons dialog, on a sample X-Plane installation in a
 * temporary folder, and compares what the page shows with what lies on disk. All tests share one
 * app and one installation, so what one installs or moves is still there for the next. Each
 * therefore ends with `closeAddons` and begins by opening the dialog again. Archives are packed on
 * the spot and reach the page through `dropFiles`.
 */
import { cpSync, existsSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { packArchive } from '../dev/addons/packArchive';
import { SAMPLE_ADDONS, SAMPLE_SETS } from '../dev/addons/sampleAddons';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, startApp } from './support/startApp';

let userDataFolder: string;
let app: RunningApp;

beforeAll(async () => {
  userDataFolder = createUserDataFolder();
  // Has to come before the start, so that the app finds an installation chosen.
  chooseSampleInstallation(userDataFolder);
  app = await startApp({ userDataFolder });
  await app.page.getByPlaceholder('Search airports').waitFor();
});
afterAll(async () => {
  // `app` is unset if the start failed. It is stopped first, so that it doesn't use the folder
  // while that is deleted.
  await app?.stop();
  rmSync(userDataFolder, { recursive: true });
});

async function closeAddons(): Promise<void> {
  await app.page.keyboard.press('Escape');
  // Waits until the dialog is gone, or the next test's first click could still meet it.
  await app.page.getByRole('dialog').waitFor({ state: 'detached' });
}

async function dropFiles(files: string[]): Promise<void> {
  const { page } = app;
  const dropZone = await page.getByRole('button', { name: /^Drop or click/ }).boundingBox();
  // A script in the page can't make a drop that carries files by their paths; the browser's
  // DevTools can. They send what a real drag would, in its order, to a point 50 pixels inside the
  // zone's corner.
  const devtools = await page.context().newCDPSession(page);
  for (const type of ['dragEnter', 'dragOver', 'drop'] as const) {
    await devtools.send('Input.dispatchDragEvent', {
      type,
      x: (dropZone?.x ?? 0) + 50,
      y: (dropZone?.y ?? 0) + 50,
      data: { items: [], files, dragOperationsMask: 1 },
    });
  }
}

test('a dropped archive asks for its password, is installed, and is found among the aircraft', async () => {
  const { page } = app;
  const { files } = SAMPLE_ADDONS.aircraft;
  const archive = packArchive(join(userDataFolder, 'downloads'), 'tern', files, {
    format: '7z',
    password: 'corvane',
  });
  await page.getByRole('button', { name: 'Add-ons' }).click();
  await page.getByRole('button', { name: /^Installer/ }).click();

  await dropFiles([archive]);
  await page.getByRole('textbox', { name: 'Password' }).fill('corvane');
  await page.getByRole('button', { name: 'Unlock' }).click();
  await page.getByRole('heading', { name: 'Sample Tern' }).waitFor();
  await page.getByRole('button', { name: 'Install add-on' }).click();
  await page.getByText('Installation complete!').waitFor();

  const folder = join(userDataFolder, 'X-Plane 12/Aircraft/Sample Tern');
  expect(existsSync(join(folder, 'Tern.acf'))).toBe(true);
  await page.getByRole('button', { name: /^Add-ons Aircraft/ }).click();
  await page.getByRole('tab', { name: /^Aircraft/ }).click();
  // A locator looks the switch up anew at each use, so the poll below sees its present state.
  const isOn = page.getByRole('switch', { name: 'Sample Tern' });
  await isOn.click();
  // Turned off, the aircraft has a `Tern.xfma` in its folder. Disk and switch may both lag behind
  // the click, hence the polls.
  await expect.poll(() => existsSync(join(folder, 'Tern.xfma'))).toBe(true);
  await expect.poll(() => isOn.isChecked()).toBe(false);
  await closeAddons();
});

test('an aircraft that comes in several archives is one, and goes when the pilot confirms it', async () => {
  const { page } = app;
  // One archive for each entry of the set. The installer counts them as four add-ons, though
  // together they make one aircraft.
  const archives = Object.entries(SAMPLE_SETS[1] ?? {}).map(([name, files]) =>
    packArchive(join(userDataFolder, 'downloads'), name, files, { format: 'zip' }),
  );
  await page.getByRole('button', { name: 'Add-ons' }).click();
  await page.getByRole('button', { name: /^Installer/ }).click();
  await dropFiles(archives);
  await page.getByRole('button', { name: 'Install 4 add-ons' }).click();
  await page.getByText('4 add-ons installed!').waitFor();
  const folder = join(userDataFolder, 'X-Plane 12/Aircraft/Sample Gull');
  // The whole listing is compared, so a part that went to a folder of its own, or left a stray one
  // here, would fail. Capitals sort before small letters, which puts `Gull.acf` first.
  expect(readdirSync(folder).sort()).toEqual(['Gull.acf', 'fmod', 'liveries', 'objects']);

  await page.getByRole('button', { name: /^Add-ons Aircraft/ }).click();
  await page.getByRole('tab', { name: /^Aircraft/ }).click();
  const aircraft = page.getByRole('article').filter({ hasText: 'Sample Gull' });
  // Goes the whole way through the menu each time and returns once the question is gone, so what
  // follows sees the outcome of the answer.
  const answer = async (name: string) => {
    await aircraft.getByRole('button', { name: 'More' }).click();
    await page.getByRole('menuitem', { name: 'Delete' }).click();
    await page.getByRole('alertdialog').getByRole('button', { name }).click();
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  };
  await answer('Cancel');
  expect(existsSync(folder)).toBe(true);
  await answer('Delete');
  await aircraft.waitFor({ state: 'detached' });
  // Not polled: once the aircraft has left the list, its folder has to be gone already.
  expect(existsSync(folder)).toBe(false);
  await closeAddons();
});

test('the keyboard moves a scenery pack, which waits unsaved, and then the map follows', async () => {
  const { page } = app;
  const scenery = join(userDataFolder, 'X-Plane 12/Custom Scenery');
  // The copy brings the same airport a second time, so the file that its data comes from tells
  // which pack wins.
  cpSync(join(scenery, 'Vindeby Extended'), join(scenery, 'Vindeby Old'), { recursive: true });
  await page.getByRole('button', { name: 'Add-ons' }).click();
  await page.getByRole('button', { name: /^Scenery/ }).click();
  await page.getByRole('switch', { name: 'Vindeby Old' }).focus();
  const handle = page.getByRole('button', { name: 'Move Vindeby Extended' });
  const isFocused = () => handle.evaluate((element) => element === document.activeElement);
  // Only Tab is used to reach the handle, as a pilot without a mouse would. Ten steps are the
  // limit, so an unreachable handle fails below and doesn't loop for ever.
  for (let steps = 0; steps < 10 && !(await isFocused()); steps += 1) {
    await page.keyboard.press('Tab');
  }
  expect(await isFocused()).toBe(true);

  const packs = () =>
    page.locator('[data-pack]').evaluateAll((rows) => rows.map((row) => row.dataset.pack));
  // The order wanted in the end; the list begins with these two the other way round.
  const moved = ['Vindeby Extended', 'Vindeby Old'];
  expect((await packs()).slice(0, 2)).toEqual(moved.toReversed());
  // The pack above makes room once the list knows that this one is over it.
  const above = page.getByRole('button', { name: 'Move Vindeby Old' });
  // Measured from the top, so a pack that makes room by sliding down gets a greater value.
  const place = async () => (await above.boundingBox())?.y ?? 0;
  const before = await place();
  // Space picks the pack up, and the second Space below puts it down.
  await page.keyboard.press('Space');
  const moveUp = async () => {
    await page.keyboard.press('ArrowUp');
    return place();
  };
  // Each poll presses the key again, as the first press may come before the list is ready for it.
  // The pack has just one place above it, so it ends up first however many presses it takes.
  await expect.poll(moveUp).toBeGreaterThan(before);
  await page.keyboard.press('Space');
  await page.getByText('Unsaved').waitFor();

  // The new order has to outlast the dialog, still marked as unsaved.
  await closeAddons();
  await page.getByRole('button', { name: 'Add-ons' }).click();
  await page.getByText('Unsaved').waitFor();
  expect((await packs()).slice(0, 2)).toEqual(moved);
  // Asks the app itself, through the page, which file it has the airport from; the path names the
  // pack's folder.
  const source = () =>
    page.evaluate(async () => (await airportAPI.getAirportData('EKZV'))?.sourceFile);
  // Without `exact`, the name would match any button that has these letters somewhere in it.
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  await expect.poll(source).toContain('Vindeby Extended');
  // With the upper pack off, the airport comes from the one below. No save is needed for this,
  // unlike for the order.
  await page.getByRole('switch', { name: 'Vindeby Extended' }).click();
  await expect.poll(source).toContain('Vindeby Old');
});
