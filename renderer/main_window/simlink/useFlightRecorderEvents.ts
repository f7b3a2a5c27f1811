import { rendererLogger } from '@app/logging/rendererLogger';
import { queryKeys } from '@app/queries/queryKeys';
import { onRemoteReconnected } from '@app/stores/remoteConnectionState';
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useUnits } from '@app/units/useUnits';
import type { FlightEvent } from '@common/sim/flights';
import { isMeasured, type LandingReport } from '@common/sim/landing';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';

/** Follows the flight that the back end records, and tells it whether to record at all. */
export function useFlightRecorderEvents(): void {
  const isRecording = useSettingsStore((state) => state.flights.recording);
  const units = useUnits();
  const { t } = useTranslation();
  const queries = useQueryClient();

  useEffect(() => {
    // Tablets have settings of their own, and the recorder obeys those of the computer.
    if (appAPI.isRemoteClient) return;
    flightsAPI
      .setEnabled(isRecording)
      .catch((error: unknown) => rendererLogger.flight.warn('Recording not switched', error));
  }, [isRecording]);

  const showLanding = (report: LandingReport) => {
    const notification = new Notification(t('landing.title'), {
      body: isMeasured(report)
        ? `${units.verticalSpeed(report.touchdownRateFpm)} · ${t(`landing.rating.${report.rating}`)}`
        : t('landing.unmeasured'),
      silent: true,
    });
    notification.onclick = () => appAPI.focusWindow();
  };

  const follow = useEffectEvent((event: FlightEvent) => {
    useLiveFlightStore.getState().applyEvent(event);
    const { landingNotification } = useSettingsStore.getState().flights;
    // Many tablets' browsers know no notifications, and the computer shows one.
    const isNotified = landingNotification && document.hidden && !appAPI.isRemoteClient;
    if (event.type === 'landing' && isNotified) showLanding(event.report);
    // These two come all the time, and the logbook shows neither.
    if (event.type !== 'track' && event.type !== 'phase') {
      void queries.invalidateQueries({ queryKey: queryKeys.flights });
    }
  });

  useEffect(() => {
    let isGone = false;
    const catchUp = () =>
      void flightsAPI
        .liveState()
        .then((live) => {
          if (!isGone) useLiveFlightStore.getState().setLive(live);
        })
        .catch((error: unknown) => rendererLogger.flight.warn('Live flight not known', error));
    const subscriptions = [
      flightsAPI.onEvent((event) => follow(event)),
      onRemoteReconnected(catchUp),
    ];
    catchUp();
    return () => {
      isGone = true;
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, []);
}
