/*
 * Links the pilot's choice about usage figures, and the events of the front end, to the analytics
 * service. The stored choice can be yes, no or null, and null means that the question is still
 * open.
 */
import type { AppAnalytics } from '@core/analytics/appAnalytics';
import type { WindowFigures } from '@core/analytics/windowFigures';
import type { OperationRegistry } from '@core/bridge/registry';
import type { ConfigStore } from '@core/config/configStore';
import type { Logger } from '@core/logging/logger';

interface AnalyticsOperationDeps {
  analytics: Pick<AppAnalytics, 'onConsentChanged' | 'track'>;
  windowFigures: Pick<WindowFigures, 'completeProperties'>;
  config: ConfigStore;
  logger: Logger;
  isTestRun: boolean;
}

/** The pilot's say about usage figures, and the front end's events. */
export function registerAnalyticsOperations(
  registry: OperationRegistry,
  { analytics, windowFigures, config, logger, isTestRun }: AnalyticsOperationDeps,
): void {
  registry.handle('analytics:getConsent', () => {
    const consent = config.readAnalyticsConsent();
    return { consent, shouldPrompt: consent === null && !isTestRun };
  });
  registry.handle('analytics:setConsent', (_context, isGranted) => {
    // The choice is saved before analytics hears of it. A value that isn't a boolean, or a failed
    // write, ends here with false and leaves analytics as it was.
    if (typeof isGranted !== 'boolean' || !config.writeAnalyticsConsent(isGranted)) return false;
    logger.main.info(`Usage analytics ${isGranted ? 'enabled' : 'disabled'} by user`);
    analytics.onConsentChanged(isGranted);
    return true;
  });
  // Without a `remote` flag in the context, the event counts as local.
  registry.on('analytics:track', ({ remote = false }, event, properties) =>
    analytics.track(event, windowFigures.completeProperties(event, properties), { remote }),
  );
}
