/*
 * Checks that keys which end a composed text, as input methods produce it, are not taken for
 * commands. The composition is sent over a DevTools session: `compose` sets the unfinished text
 * and `endWith` closes it with a key and the final text. The one test goes through the airport
 * search first and then a field of the logbook.
 */
import type { CDPSession, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type SampleApp, startOnSampleInstallation } from './support/sampleInstallation';

let app: SampleApp;
let keyboard: CDPSession;

beforeAll(async () => {
  app = await startOnSampleInstallation();
  keyboard = await app.page.context().newCDPSession(app.page);
});
afterAll(() => app?.stop());

/**
 * Each call replaces the whole unfinished text and puts the caret behind it, so callers pass the
 * full text so far and not just the new letter.
 */
const compose = (text: string) =>
  keyboard.send('Input.imeSetComposition', {
    text,
    selectionStart: text.length,
    selectionEnd: text.length,
  });

/** As Macs do it: the key that ends a composition is told to the page, and only then the text. */
async function endWith(key: string, text: string): Promise<void> {
  // Browsers report key code 229 for keys that an input method handles. The key is still named
  // Enter or Escape, so a handler that looks at the name alone would act on it.
  const pressed = { key, code: key, windowsVirtualKeyCode: 229 };
  await keyboard.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', ...pressed });
  await keyboard.send('Input.insertText', { text });
}

const airportPanel = (page: Page) => page.getByRole('tab', { name: 'Info' });

test('Enter and Escape that end a composition leave the rest of the screen alone', async () => {
  const { page } = app;
  const search = page.getByPlaceholder('Search airports');
  await search.click();
  await compose('ｅｋｚｈ');
  await page.getByRole('option', { name: /EKZH/ }).waitFor();
  await endWith('Enter', 'ＥＫＺＨ');
  expect(await search.inputValue()).toBe('ＥＫＺＨ');
  expect(await airportPanel(page).count()).toBe(0);
  // Tablets have every word composed, and their Enter is meant as one.
  await search.fill('');
  await compose('ekzh');
  // A plain press without code 229, which must open the airport and empty the field.
  await search.press('Enter');
  await airportPanel(page).waitFor();
  expect(await search.inputValue()).toBe('');

  await page.getByRole('button', { name: 'Logbook' }).click();
  await page.getByRole('button', { name: 'Add flight' }).click();
  const departure = page.getByLabel('Departure');
  await departure.click();
  for (const text of ['z', 'z b', 'z b a', 'z b a a']) await compose(text);
  // The spaces must stay while the text is being composed. Once it has ended, the full-width
  // letters become plain 'zbaa', and the field is still there after Escape.
  expect(await departure.inputValue()).toBe('z b a a');
  await endWith('Escape', 'ｚｂａａ');
  expect(await departure.inputValue()).toBe('zbaa');
});
