import type { AnalyticsConsentStatus } from '../../analytics/consent';
import { notice, request, type } from '../rows';

export const analyticsAPI = {
  getConsent: request('analytics:getConsent', type<() => AnalyticsConsentStatus>),
  setConsent: request('analytics:setConsent', type<(isGranted: boolean) => boolean>),
  track: notice(
    'analytics:track',
    type<(event: string, properties: Record<string, unknown>) => void>,
  ),
};
