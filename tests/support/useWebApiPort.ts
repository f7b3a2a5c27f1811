import { DEFAULT_SETTINGS } from '@app/stores/appSettings';
import { SETTINGS_VERSION } from '@app/stores/settingsMigrations';
import { STORAGE_KEYS } from '@app/stores/storageKeys';
import type { Page } from 'playwright-core';

/** Has the program look for the simulator there, as if the pilot had set it before this start. */
export async function useWebApiPort(page: Page, webApiPort: number): Promise<void> {
  const launcher = { ...DEFAULT_SETTINGS.launcher, webApiPort };
  const settings = { state: { ...DEFAULT_SETTINGS, launcher }, version: SETTINGS_VERSION };
  await page.evaluate(([key, text]) => localStorage.setItem(key, text), [
    STORAGE_KEYS.settings,
    JSON.stringify(settings),
  ] as const);
  await page.reload();
}
