/*
 * Builds one persisted store out of the slices that appSettings lists: each slice brings its
 * actions, its schema for stored data and, if it needs one, a function that applies its values
 * outside the store. Actions change their own slice through changeSlice. Restoring and resetting
 * both run applySettings, because merely setting the state would leave those outside effects as
 * they were.
 */
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { type AppSettings, DEFAULT_SETTINGS, type SettingsActions, slices } from './appSettings';
import { persistOptions } from './persistence';
import { applyFontSize } from './settings/interfaceScale';
import { SETTINGS_MIGRATIONS, SETTINGS_VERSION } from './settingsMigrations';
import type { ChangeSlice } from './settingsSlice';
import { STORAGE_KEYS } from './storageKeys';

export type SettingsState = AppSettings &
  SettingsActions & {
    resetToDefaults: () => void;
  };

/** The pilot's preferences. Windows of one installation share them through the browser's storage. */
export const useSettingsStore = create<SettingsState>()(
  persist(
    (set) => {
      // Gives a slice a setter that reaches only its own part of the state. Changes may be an
      // object or a function of the current slice, and are merged one level deep.
      const changeSlice =
        (name: keyof AppSettings): ChangeSlice<object> =>
        (changes) =>
          set((state) => {
            const slice = state[name];
            const changed = typeof changes === 'function' ? changes(slice) : changes;
            // An empty change hands back the same state object, which zustand treats as no change,
            // so subscribers aren't called.
            return Object.keys(changed).length > 0 ? { [name]: { ...slice, ...changed } } : state;
          });
      const actions = slices.map(([name, slice]) => slice.actions(changeSlice(name)));
      return {
        ...DEFAULT_SETTINGS,
        ...(Object.assign({}, ...actions) as SettingsActions),
        resetToDefaults: () => {
          applySettings(DEFAULT_SETTINGS);
          // This merges, so the actions beside the settings survive the reset.
          set(DEFAULT_SETTINGS);
        },
      };
    },
    persistOptions({
      name: STORAGE_KEYS.settings,
      version: SETTINGS_VERSION,
      fields: Object.fromEntries(slices.map(([name, { schema }]) => [name, schema])),
      migrations: SETTINGS_MIGRATIONS,
      onRestored: applySettings,
    }),
  ),
);

function applySettings(settings: AppSettings): void {
  for (const [name, slice] of slices) slice.apply?.(settings[name]);
}

/** For a page to call once as it loads. */
export function applyStoredFontSize(): void {
  applyFontSize(useSettingsStore.getState().appearance.fontSize);
}
