import { useScannedAircraftList } from '@app/queries/useScannedAircraftList';
import { useXPlaneApiStatus } from '@app/queries/useXPlaneApiStatus';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useAppStore } from '@app/stores/useAppStore';
import { ErrorBoundary } from '@app/ui/ErrorBoundary';
import { ScreenDialogHeader } from '@app/ui/ScreenDialog';
import { useUnits } from '@app/units/useUnits';
import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { useStartFlight } from '../useXPlaneApi';
import { launchFlight } from './action/launchFlight';
import { forgetUnreached } from './action/startCold';
import { useLaunchVisit } from './action/useLaunchVisit';
import { AircraftList } from './aircraft/AircraftList';
import { AircraftPreview } from './aircraft/AircraftPreview';
import { useAircraftSelection } from './aircraft/useAircraftSelection';
import { FlightConfigPanel } from './panel/FlightConfigPanel';

/** The dialog's content, there as long as it is open. */
export default function LaunchScreen() {
  const { t } = useTranslation();
  const units = useUnits();
  const start = useAppStore((state) => state.startPosition);
  const isPending = useAppStore((state) => state.pendingLaunch);
  const scan = useScannedAircraftList();
  const status = useXPlaneApiStatus();
  const isXPlaneRunning = status.data === true;
  const { mutateAsync: startFlight } = useStartFlight();
  const visit = useLaunchVisit();
  const launch = () => launchFlight({ isXPlaneRunning, visit: visit.current, startFlight });

  useEffect(() => () => useLaunchStore.getState().setLaunchError(null), []);
  useEffect(() => {
    if (isXPlaneRunning) forgetUnreached();
  }, [isXPlaneRunning]);
  useAircraftSelection(scan.data);

  const launchAsAsked = useEffectEvent(() => {
    useAppStore.getState().clearPendingLaunch();
    void launch();
  });
  // Whether X-Plane is to be started, or runs and gets another flight, has to be known too.
  const isReady = scan.data !== undefined && !status.isPending;
  useEffect(() => {
    if (isPending && isReady) launchAsAsked();
  }, [isPending, isReady]);

  return (
    <>
      <ScreenDialogHeader title={t('launcher.title')}>
        {start && (
          <span className="truncate text-sm text-muted-foreground">
            {start.type === 'custom'
              ? units.coordinates(start.latitude, start.longitude)
              : `${start.airport} ${start.name}`}
          </span>
        )}
      </ScreenDialogHeader>
      {/* On an upright tablet the aircraft stands below the list. */}
      <div className="flex min-h-0 flex-1 max-lg:grid max-lg:grid-cols-[1fr_22rem] max-lg:grid-rows-[2fr_3fr]">
        <div className="flex min-h-0 w-80 min-w-70 flex-col border-r max-lg:w-auto max-lg:border-r-0 max-lg:border-b xl:w-90">
          <ErrorBoundary name="Aircraft List">
            <AircraftList scan={scan} />
          </ErrorBoundary>
        </div>
        <div className="flex min-h-0 min-w-96 flex-1 flex-col">
          <ErrorBoundary name="Aircraft Preview">
            <AircraftPreview hasInstalled={scan.isPending || Boolean(scan.data?.length)} />
          </ErrorBoundary>
        </div>
        <div className="flex min-h-0 w-88 min-w-80 flex-col border-l max-lg:col-start-2 max-lg:row-span-2 max-lg:row-start-1 xl:w-96">
          <ErrorBoundary name="Flight Config">
            <FlightConfigPanel isXPlaneRunning={isXPlaneRunning} onLaunch={() => void launch()} />
          </ErrorBoundary>
        </div>
      </div>
    </>
  );
}
