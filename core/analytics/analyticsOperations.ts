/*
 * Answers a page's questions about consent to usage figures and passes its events on to the usage
 * session. A new choice is written to the config before the session hears of it, because the
 * session reads its identifier from there. An event goes through the window figures, which may add
 * to its properties, before it is tracked.
 */
import type { OperationRegistry } from '@core/bridge/registry';
import type { ConfigStore } from '@core/config/configStore';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';
import type { AppAnalytics } from './appAnalytics';
import type { WindowFigures } from './windowFigures';

interface AnalyticsOperationDeps {
  analytics: Pick<AppAnalytics, 'onConsentChanged' | 'track'>;
  windowFigures: Pick<WindowFigures, 'completeProperties'>;
  config: ConfigStore;
  logger: Logger;
  isTestRun: boolean;
}

/**
 * Only the outer form is checked here; the session holds name and properties against the schema.
 */
const usageEvent = z.tuple([z.string(), z.record(z.string(), z.unknown())]);

/** The pilot's say about usage figures, and the front end's events. */
export function registerAnalyticsOperations(
  { handle, on }: OperationRegistry,
  { analytics, windowFigures, config, logger, isTestRun }: AnalyticsOperationDeps,
): void {
  handle('analytics:getConsent', () => {
    const consent = config.readAnalyticsConsent();
    // A stored refusal is false, not null, so it doesn't prompt again.
    return { consent, shouldPrompt: consent === null && !isTestRun };
  });
  handle(
    'analytics:setConsent',
    z.tuple([z.boolean()]),
    ([isGranted]) => {
      // If the choice can't be stored, the session stays as it was and the page gets false.
      if (!config.writeAnalyticsConsent(isGranted)) return false;
      logger.main.info(`Usage analytics ${isGranted ? 'enabled' : 'disabled'} by user`);
      analytics.onConsentChanged(isGranted);
      return true;
    },
    { answer: false },
  );
  on('analytics:track', usageEvent, ([event, properties], { remote = false }) =>
    analytics.track(event, windowFigures.completeProperties(event, properties), { remote }),
  );
}
