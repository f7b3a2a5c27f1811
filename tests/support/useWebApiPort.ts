import { DEFAULT_SETTINGS } from '@app/stores/appSettings';
import type { Page } from 'playwright-core';
import { useSettings } from './useSettings';

/** Has the program look for the simulator there. */
export const useWebApiPort = (page: Page, webApiPort: number): Promise<void> =>
  useSettings(page, { launcher: { ...DEFAULT_SETTINGS.launcher, webApiPort } });
