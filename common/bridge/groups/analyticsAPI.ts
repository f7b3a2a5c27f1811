/*
 * Declares how the page reads and sets analytics consent and reports events.
 */
import type { AnalyticsConsentStatus } from '../../analytics/consent';
import { notice, request, type } from '../rows';

/**
 * `track` is a notice, sent without a reply, so callers can't learn whether it was accepted.
 */
export const analyticsAPI = {
  getConsent: request('analytics:getConsent', type<() => AnalyticsConsentStatus>, { remote: true }),
  setConsent: request('analytics:setConsent', type<(isGranted: boolean) => boolean>, {
    remote: true,
  }),
  track: notice(
    'analytics:track',
    type<(event: string, properties: Record<string, unknown>) => void>,
    { remote: true },
  ),
};
