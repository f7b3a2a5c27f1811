import { type AppSettings, DEFAULT_SETTINGS } from '@app/stores/appSettings';
import { SETTINGS_VERSION } from '@app/stores/settingsMigrations';
import { STORAGE_KEYS } from '@app/stores/storageKeys';
import type { Page } from 'playwright-core';

/** Has the program go by these settings, as if the pilot had changed them before this start. */
export async function useSettings(page: Page, changes: Partial<AppSettings>): Promise<void> {
  const settings = { state: { ...DEFAULT_SETTINGS, ...changes }, version: SETTINGS_VERSION };
  await page.evaluate(([key, text]) => localStorage.setItem(key, text), [
    STORAGE_KEYS.settings,
    JSON.stringify(settings),
  ] as const);
  await page.reload();
}
