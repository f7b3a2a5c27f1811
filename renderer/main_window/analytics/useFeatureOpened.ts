import type { AnalyticsEventProperties } from '@common/analytics/events';
import { useEffect } from 'react';
import { trackEvent } from './trackEvent';

type Feature = AnalyticsEventProperties<'feature_opened'>['feature'];

/** Reports a panel or dialog each time it opens. */
export function useFeatureOpened(feature: Feature, open: boolean): void {
  useEffect(() => {
    if (open) trackEvent('feature_opened', { feature });
  }, [feature, open]);
}
