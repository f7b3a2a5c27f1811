// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { STORAGE_KEYS } from './storageKeys';
import { applyStoredTheme, useThemeStore } from './useThemeStore';

test('the theme is shown at once and kept for the next start', async () => {
  const theme = useThemeStore.getState();
  // A class that has nothing to do with the theme; it has to survive each change of theme.
  document.documentElement.className = 'platform-linux';

  // Toggling gives light only when the theme is dark, so from "system" it goes to dark first and
  // to light on the second call.
  theme.setTheme('system');
  theme.toggleTheme();
  expect(useThemeStore.getState().theme).toBe('dark');
  theme.toggleTheme();
  expect(document.documentElement.className).toBe('platform-linux light');

  // With the class emptied, "dark" can only come back through the restoring of the stored theme.
  document.documentElement.className = '';
  localStorage.setItem(STORAGE_KEYS.theme, '{"state":{"theme":"dark"},"version":0}');
  await useThemeStore.persist.rehydrate();
  expect(document.documentElement.className).toBe('dark');
  applyStoredTheme();
  expect(document.documentElement.className).toBe('dark');
});

test('a new page follows the system from the start, if that was chosen', async () => {
  localStorage.setItem(STORAGE_KEYS.theme, '{"state":{"theme":"system"},"version":0}');
  document.documentElement.className = '';
  // Forgetting the loaded modules makes the import below create the store anew, which reads the
  // stored theme while loading. Either class will do, as the system's preference isn't fixed here.
  vi.resetModules();
  await import('./useThemeStore');
  expect(document.documentElement.className).toMatch(/^(light|dark)$/);
});
