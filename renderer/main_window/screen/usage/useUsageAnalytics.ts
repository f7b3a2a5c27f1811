import { useAnalyticsConsent } from '@app/analytics/useAnalyticsConsent';
import { useEffect } from 'react';
import { sendPreferencesSnapshot } from './preferencesSnapshot';
import { reportStoreChanges } from './storeReports';

/** Turns what happens in the main window into usage events. */
export function useUsageAnalytics(): void {
  useEffect(reportStoreChanges, []);

  const isGranted = useAnalyticsConsent().data?.consent === 'granted';
  useEffect(() => {
    if (isGranted) sendPreferencesSnapshot();
  }, [isGranted]);
}
