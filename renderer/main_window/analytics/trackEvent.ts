import type { AnalyticsEventName, AnalyticsEventProperties } from '@common/analytics/events';

/** Tells the back end of a usage event; whether it is recorded is decided there. */
export function trackEvent<Name extends AnalyticsEventName>(
  name: Name,
  properties: AnalyticsEventProperties<Name>,
): void {
  analyticsAPI.track(name, properties);
}
