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

/** For a page to call once as it loads. */
export function applyStoredTheme(): void {
  applyTheme(useThemeStore.getState().theme);
}

/** Follows the system's choice as it is now. Does nothing where there is no page. */
function applyTheme(theme: Theme): void {
  if (typeof document === 'undefined') return;
  const shown = theme === 'system' ? systemTheme() : theme;
  document.documentElement.classList.remove('light', 'dark');
  document.documentElement.classList.add(shown);
}

function systemTheme(): 'light' | 'dark' {
  return matchMedia('(prefers-color-scheme: dark)').matches ? 'dark' : 'light';
}
