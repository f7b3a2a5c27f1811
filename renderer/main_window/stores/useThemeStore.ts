import { THEMES, type Theme } from '@common/settings/appearance';
import { z } from 'zod';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { persistOptions } from './persistence';
import { STORAGE_KEYS } from './storageKeys';

interface ThemeState {
  theme: Theme;
  setTheme: (theme: Theme) => void;
  toggleTheme: () => void;
}

export const useThemeStore = create<ThemeState>()(
  persist(
    (set, get) => ({
      theme: 'dark',
      setTheme: (theme) => {
        applyTheme(theme);
        set({ theme });
      },
      toggleTheme: () => get().setTheme(get().theme === 'dark' ? 'light' : 'dark'),
    }),
    persistOptions({
      name: STORAGE_KEYS.theme,
      fields: { theme: z.enum(THEMES) },
      onRestored: ({ theme }) => applyTheme(theme),
    }),
  ),
);

/** For a page to call once as it loads. From then on it also follows the system, if that is chosen. */
export function applyStoredTheme(): void {
  const apply = () => applyTheme(useThemeStore.getState().theme);
  apply();
  darkSystem().addEventListener('change', apply);
}

/** Does nothing where there is no page. */
function applyTheme(theme: Theme): void {
  if (typeof document === 'undefined') return;
  const shown = theme !== 'system' ? theme : darkSystem().matches ? 'dark' : 'light';
  document.documentElement.classList.remove('light', 'dark');
  document.documentElement.classList.add(shown);
  // All at once: on a busy computer, colours that fade show half of each theme.
  const page = document.documentElement;
  page.toggleAttribute('data-still', true);
  void page.offsetHeight;
  page.toggleAttribute('data-still', false);
}

/** A stored theme is applied while this file is still being read, so this is no constant. */
function darkSystem(): MediaQueryList {
  return matchMedia('(prefers-color-scheme: dark)');
}
