// @vitest-environment happy-dom
import i18next from 'i18next';
import { beforeEach, expect, test } from 'vitest';
import { initI18n, setAppLanguage } from './i18n';

// i18next is one shared instance, so each test must begin by putting the language and the stored
// choice back to a known state.
beforeEach(async () => {
  // Has to come before `initI18n`, which reads the stored language: "pirate" left by the first
  // test would otherwise switch the next one to it.
  localStorage.clear();
  // Waiting matters, as the promise ends only after the stored language is on.
  await initI18n();
});

// A second `initI18n` plays the part of the next program start.
test('the chosen language is kept for the next start', async () => {
  // With nothing stored, `initI18n` falls back to "en".
  expect(i18next.language).toBe('en');
  // Stores the code as well, but only after the switch has succeeded.
  await setAppLanguage('pirate');
  // Goes round `setAppLanguage`, so the page is in English while storage still says "pirate". The
  // last check can then pass only if the stored code was read.
  await i18next.changeLanguage('en');

  // Starts in English as before, then switches to what storage holds.
  await initI18n();

  expect(i18next.language).toBe('pirate');
});

// Covers both the fallback to English and `escapeValue: false`.
test('a text that a language lacks is shown in English, with values as typed', async () => {
  // No texts exist under this code, so every lookup below has to come from English. The switch
  // itself must still succeed.
  await setAppLanguage('xx_no-language');

  // With escaping on, the tags would come out as "&lt;b&gt;" and be shown as such.
  expect(i18next.t('planBuilder.removeToken', { token: '<b>UL620</b>' })).toBe(
    'Remove <b>UL620</b>',
  );
  // Plurals must work through the fallback too: the lookup runs again for English, where 0 takes
  // the `_other` form.
  expect(i18next.t('settings.logs.lines', { count: 0 })).toBe('0 error lines');
});

// Grouping goes by the name of the value, not by its size, since a text can hold both kinds of
// number.
test('all counts of a text have separators, and a port has none', () => {
  // Each figure is above 999, so each one needs a separator. `count` alone picks the plural form,
  // yet `enabled` and `disabled` must be grouped as well.
  const counts = { count: 2345, enabled: 1200, disabled: 1145 };
  expect(i18next.t('addonManager.scenery.tabStats', counts)).toBe(
    '2,345 packs, 1,200 on, 1,145 off',
  );
  // `port` is not in `COUNTS`; if it were, the user would read 8,087 and could type it that way.
  expect(i18next.t('settings.launcher.webApiPortRestart', { port: 8087 })).toContain('8087');
});

// Each row gives a language, a count and the expected text. Polish 3 is of the kind "few", which
// the table lacks, so it takes `_other`; Russian 21 counts as "one"; Japanese has no "one", so
// even 1 takes `_other`; French treats 0 as "one". The last row also checks that Polish groups its
// digits with a no-break space.
test.each([
  ['pl', 1, '1 linia'],
  ['pl', 3, '3 linii'],
  ['ru', 21, '21 linia'],
  ['ja', 1, '1 linii'],
  ['fr', 0, '0 linia'],
  ['pirate', 1, '1 linia'],
  ['pl', 12_345, '12\u00a0345 linii'],
])('in %s, %i takes a form of that language', async (language, count, text) => {
  // The same two texts serve every language, so a difference in the result can come only from that
  // language's plural rule. They are added before the switch, under the code being tested.
  i18next.addResourceBundle(language, 'translation', {
    settings: { logs: { lines_one: '{{count}} linia', lines_other: '{{count}} linii' } },
  });
  // Calls i18next directly, which leaves the stored language alone.
  await i18next.changeLanguage(language);

  // A wrong lookup order would show here as the English text or the other form.
  expect(i18next.t('settings.logs.lines', { count })).toBe(text);
});
