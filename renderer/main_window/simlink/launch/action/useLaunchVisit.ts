import { timeOpenBucket } from '@app/analytics/timeOpenBucket';
import { trackEvent } from '@app/analytics/trackEvent';
import { usePageHide } from '@app/analytics/usePageHide';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';

/** One opening of the dialog. */
export interface LaunchVisit {
  /** By the page's clock. */
  openedAt: number;
  attempts: number;
  launched: boolean;
  failed: boolean;
}

/** For the dialog while it is open. Reports a visit that ends without a launch. */
export function useLaunchVisit(): RefObject<LaunchVisit | null> {
  const visit = useRef<LaunchVisit | null>(null);

  const end = useEffectEvent(() => {
    const ended = visit.current;
    visit.current = null;
    const { isLaunching, selectedAircraft } = useLaunchStore.getState();
    if (!ended || ended.launched || isLaunching) return;
    trackEvent('launch_abandoned', {
      aircraft_selected: selectedAircraft !== null,
      launch_failed: ended.failed,
      time_open: timeOpenBucket(performance.now() - ended.openedAt),
    });
  });
  useEffect(() => {
    visit.current = { openedAt: performance.now(), attempts: 0, launched: false, failed: false };
    return () => end();
  }, []);
  usePageHide(() => end());

  return visit;
}
