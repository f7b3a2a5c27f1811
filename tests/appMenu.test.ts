import { rmSync } from 'node:fs';
import { afterAll, beforeAll, expect, test } from 'vitest';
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
  await app.stop();
  rmSync(userDataFolder, { recursive: true });
});

test('an item does its work from the title bar and by its key', async () => {
  const { page } = app;
  const shortcuts = page.getByRole('dialog', { name: 'Keyboard Shortcuts' });
  await page.getByRole('button', { name: 'Menu', exact: true }).click();
  await page.getByRole('menuitem', { name: 'Help' }).click();
  await page.getByRole('menuitem', { name: 'Keyboard Shortcuts' }).click();
  await shortcuts.waitFor();
  await page.keyboard.press('Control+w');
  await shortcuts.waitFor({ state: 'detached' });
  await page.keyboard.press('Control+/');
  await shortcuts.waitFor();
});

test('the menu speaks the language of the page', async () => {
  const labels = await app.page.evaluate(async () => {
    // What the page sends when the pilot chooses another language.
    appAPI.setNativeLabels({ menu: { file: 'Datei' } } as never);
    return (await appAPI.getAppMenu()).map(({ label }) => label);
  });
  expect(labels.slice(0, 2)).toEqual(['Datei', 'Edit']);
});
