/*
 * Works the app's menu by clicks in the title bar, by shortcut keys and through the labels the
 * page can ask for. One app serves the tests, and they leave traces: the first never closes the
 * shortcuts dialog it ends with, and the last leaves the File label renamed, so a test added after
 * it would meet 'Datei'.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startOnSampleInstallation } from './support/sampleInstallation';
import type { RunningApp } from './support/startApp';

let app: RunningApp;
beforeAll(async () => {
  app = await startOnSampleInstallation();
});
afterAll(() => app?.stop());

test('an item does its work from the title bar and by its key', async () => {
  const { page } = app;
  const shortcuts = page.getByRole('dialog', { name: 'Keyboard Shortcuts' });
  // Without `exact` a name also matches as part of a longer one, in any case of letters.
  await page.getByRole('button', { name: 'Menu', exact: true }).click();
  await page.getByRole('menuitem', { name: 'Help' }).click();
  await page.getByRole('menuitem', { name: 'Keyboard Shortcuts' }).click();
  await shortcuts.waitFor();
  await page.keyboard.press('Control+w');
  await shortcuts.waitFor({ state: 'detached' });
  await page.keyboard.press('Control+/');
  await shortcuts.waitFor();
});

test.each([
  ['Control+l', 'Flight Setup'],
  ['Control+Shift+i', 'Import from SimBrief'],
  ['Control+/', 'Keyboard Shortcuts'],
])('%s also brings %s forward from behind another screen', async (key, name) => {
  const { page } = app;
  const screen = page.getByRole('dialog', { name });
  const settings = page.getByRole('dialog', { name: 'Settings' });
  await page.keyboard.press(key);
  await screen.waitFor();
  // Settings now covers the screen. The second press of the key must take Settings away, and the
  // screen must then be the one that Control+w closes.
  await page.keyboard.press('Control+,');
  await settings.waitFor();
  await page.keyboard.press(key);
  await settings.waitFor({ state: 'detached' });
  await page.keyboard.press('Control+w');
  await screen.waitFor({ state: 'detached' });
});

test('the menu speaks the language of the page', async () => {
  const labels = await app.page.evaluate(async () => {
    // What the page sends when the pilot chooses another language.
    appAPI.setNativeLabels({ menu: { file: 'Datei' } } as never);
    return (await appAPI.getAppMenu()).map(({ label }) => label);
  });
  // Only the File label was sent, so 'Edit' shows that a label left out keeps its English text.
  expect(labels.slice(0, 2)).toEqual(['Datei', 'Edit']);
});
