import { arch, release } from 'node:os';
import type { ConfigStore } from '@core/config/configStore';
import type { Fetch } from '@core/http/outsideFetch';
import type { Logger } from '@core/logging/logger';
import type { App } from 'electron';
import { createAnalyticsClient } from './analyticsClient';
import { type AnalyticsSession, createAnalyticsSession } from './analyticsSession';

type ExtraProperties = () => Record<string, unknown>;

/** Anonymous usage figures, as the rest of the back end knows them. */
export interface AppAnalytics extends AnalyticsSession {
  /** Adds to what every event carries. */
  setExtraProperties(read: ExtraProperties): void;
}

interface AppAnalyticsDeps {
  electron: { app: Pick<App, 'isPackaged' | 'getVersion' | 'getLocale' | 'getLocaleCountryCode'> };
  platform: NodeJS.Platform;
  config: ConfigStore;
  logger: Logger;
  fetch: Fetch;
  isTestRun: boolean;
  /** Development builds send only when told to. */
  sendsFromDevelopment?: boolean;
  service?: { address: string; projectKey: string };
}

/** The usage service that this build sends to. Without an address and a key nothing is ever sent. */
const ANALYTICS_SERVICE = {
  address: import.meta.env.VITE_ANALYTICS_ADDRESS ?? '',
  projectKey: import.meta.env.VITE_ANALYTICS_KEY ?? '',
};

const OS_NAMES: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'Mac OS X',
  win32: 'Windows',
  linux: 'Linux',
};

/** The usage session of this run of the program. */
export function createAppAnalytics({
  electron: { app },
  platform,
  config,
  logger,
  fetch,
  isTestRun,
  sendsFromDevelopment = process.env.CV_ANALYTICS_DEV === '1',
  service = ANALYTICS_SERVICE,
}: AppAnalyticsDeps): AppAnalytics {
  const isDevelopment = !app.isPackaged;
  const hasService = service.address !== '' && service.projectKey !== '';
  const isEnabled = hasService && !isTestRun && (!isDevelopment || sendsFromDevelopment);
  if (isEnabled && isDevelopment) logger.main.info('Usage analytics: dev sending enabled');
  let readExtraProperties: ExtraProperties = () => ({});

  function baseProperties(): Record<string, unknown> {
    return {
      is_dev: isDevelopment,
      $app_version: app.getVersion(),
      $os: OS_NAMES[platform] ?? platform,
      $os_version: release(),
      arch: arch(),
      locale: app.getLocale(),
      country: app.getLocaleCountryCode() || null,
      xplane_version: config.readXPlaneVersionCache()?.version ?? null,
      ...readExtraProperties(),
    };
  }

  const session = createAnalyticsSession({
    isEnabled,
    config,
    appVersion: app.getVersion(),
    createClient: () => createAnalyticsClient({ ...service, fetch, logger }),
    baseProperties,
    now: Date.now,
  });
  return {
    ...session,
    setExtraProperties(read) {
      readExtraProperties = read;
    },
  };
}
