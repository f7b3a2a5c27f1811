import { existsSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { packArchive } from '../dev/addons/packArchive';
import { SAMPLE_ADDONS } from '../dev/addons/sampleAddons';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, startApp } from './support/startApp';

let userDataFolder: string;
let app: RunningApp;

beforeAll(async () => {
  userDataFolder = createUserDataFolder();
  chooseSampleInstallation(userDataFolder);
  app = await startApp({ userDataFolder });
  await app.page.getByPlaceholder('Search airports').waitFor();
});
afterAll(async () => {
  await app?.stop();
  rmSync(userDataFolder, { recursive: true });
});

test('a dropped archive asks for its password, is installed, and is found among the aircraft', async () => {
  const { page } = app;
  const { files } = SAMPLE_ADDONS.aircraft;
  const archive = packArchive(join(userDataFolder, 'downloads'), 'tern', files, {
    format: '7z',
    password: 'corvane',
  });
  await page.getByRole('button', { name: 'Add-ons' }).click();
  await page.getByRole('button', { name: /^Installer/ }).click();

  const dropZone = await page.getByRole('button', { name: /^Drop or click/ }).boundingBox();
  const devtools = await page.context().newCDPSession(page);
  for (const type of ['dragEnter', 'dragOver', 'drop'] as const) {
    await devtools.send('Input.dispatchDragEvent', {
      type,
      x: (dropZone?.x ?? 0) + 50,
      y: (dropZone?.y ?? 0) + 50,
      data: { items: [], files: [archive], dragOperationsMask: 1 },
    });
  }
  await page.getByRole('textbox', { name: 'Password' }).fill('corvane');
  await page.getByRole('button', { name: 'Unlock' }).click();
  await page.getByRole('heading', { name: 'Sample Tern' }).waitFor();
  await page.getByRole('button', { name: 'Install add-on' }).click();
  await page.getByText('Installation complete!').waitFor();

  const folder = join(userDataFolder, 'X-Plane 12/Aircraft/Sample Tern');
  expect(existsSync(join(folder, 'Tern.acf'))).toBe(true);
  await page.getByRole('button', { name: /^Add-ons Aircraft/ }).click();
  await page.getByRole('tab', { name: /^Aircraft/ }).click();
  const isOn = page.getByRole('switch', { name: 'Sample Tern' });
  await isOn.click();
  await expect.poll(() => existsSync(join(folder, 'Tern.xfma'))).toBe(true);
  await expect.poll(() => isOn.isChecked()).toBe(false);
});
