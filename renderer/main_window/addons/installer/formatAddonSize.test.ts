/*
 * Checks decimal mark, unit name and decimals of a size in four languages.
 */
import i18next from 'i18next';
import { expect, onTestFinished, test } from 'vitest';
import { formatAddonSize } from './formatAddonSize';

test.each([
  ['en', '1.2 GB', '34.0 MB', '512 KB'],
  ['de', '1,2 GB', '34,0 MB', '512 KB'],
  ['fr', '1,2 Go', '34,0 Mo', '512 ko'],
  ['ru', '1,2 ГБ', '34,0 МБ', '512 кБ'],
])('sizes in "%s"', async (language, ...texts) => {
  await i18next.init({ lng: language });
  // The i18next instance is shared, so English is restored even if the test fails.
  onTestFinished(async () => void (await i18next.changeLanguage('en')));

  const sizes = [1.2 * 1024 ** 3, 34 * 1024 ** 2, 512 * 1024].map(formatAddonSize);
  // Intl may set a no-break space before the unit; a plain one makes the texts comparable.
  expect(sizes.map((size) => size.replace(/\s/, ' '))).toEqual(texts);
});
