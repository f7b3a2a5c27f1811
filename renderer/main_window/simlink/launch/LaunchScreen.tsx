/*
 * Shows the aircraft list, the preview and the flight's settings side by side or stacked, and
 * starts the flight. A launch comes from the panel's button or from a request waiting in the app
 * store, and both go through the same function to launchFlight. The waiting request is held back
 * until the aircraft are scanned and X-Plane's status is known. Each of the three parts has its
 * own error boundary, so one that fails to render leaves the others usable.
 */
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
import { forgetColdStartFailure } from './action/startCold';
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
  // Only a clear yes counts: as long as there is no answer, X-Plane is taken as not running.
  const isXPlaneRunning = status.data === true;
  const { mutateAsync: startFlight } = useStartFlight();
  const visit = useLaunchVisit();
  // visit.current is read when the launch begins and not while rendering, so it is the state of
  // that moment.
  const launch = () => launchFlight({ isXPlaneRunning, visit: visit.current, startFlight });

  // Does nothing but clean up: an error left in the store would greet the pilot when the dialog
  // opens again.
  useEffect(() => () => useLaunchStore.getState().setLaunchError(null), []);
  useEffect(() => {
    // An X-Plane that answers has settled a failed cold start. Other errors, such as a refused
    // flight, stay in place.
    if (isXPlaneRunning) forgetColdStartFailure();
  }, [isXPlaneRunning]);
  useAircraftSelection(scan.data);

  // An effect event sees the launch function of the latest render without being a dependency, so
  // the effect below runs again only when one of its two flags changes.
  const launchAsAsked = useEffectEvent(() => {
    // Cleared before launching, so that one request starts one flight.
    useAppStore.getState().clearPendingLaunch();
    void launch();
  });
  // Whether X-Plane is to be started, or runs and gets another flight, has to be known too.
  const isReady = scan.data !== undefined && !status.isPending;
  useEffect(() => {
    if (isPending && isReady) launchAsAsked();
  }, [isPending, isReady]);

  // The widths are those of the dialog and not of the window. Below 44rem the parts are stacked
  // and scroll together; from there the settings get a column of their own on the right, and from
  // 61.5rem all three stand in a row. While the scan is pending, the preview is told that there
  // are aircraft.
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
      {/* On an upright tablet the aircraft stands below the list, and on a phone all of it. */}
      <div className="min-h-0 flex-1 overflow-y-auto @min-[44rem]/dialog:grid @min-[44rem]/dialog:grid-cols-[1fr_22rem] @min-[44rem]/dialog:grid-rows-[minmax(15rem,2fr)_minmax(17rem,3fr)] @min-[61.5rem]/dialog:flex">
        <div className="flex h-3/5 min-h-72 flex-col border-b @min-[44rem]/dialog:h-auto @min-[44rem]/dialog:min-h-0 @min-[61.5rem]/dialog:w-80 @min-[61.5rem]/dialog:min-w-70 @min-[61.5rem]/dialog:border-r @min-[61.5rem]/dialog:border-b-0 @min-[78rem]/dialog:w-90">
          <ErrorBoundary name="Aircraft List">
            <AircraftList scan={scan} />
          </ErrorBoundary>
        </div>
        <div className="flex h-4/5 min-h-88 flex-col border-b @min-[44rem]/dialog:h-auto @min-[44rem]/dialog:min-h-0 @min-[44rem]/dialog:overflow-y-auto @min-[61.5rem]/dialog:min-w-96 @min-[44rem]/dialog:flex-1 @min-[44rem]/dialog:border-b-0">
          <ErrorBoundary name="Aircraft Preview">
            <AircraftPreview hasInstalled={scan.isPending || Boolean(scan.data?.length)} />
          </ErrorBoundary>
        </div>
        <div className="flex min-h-0 flex-col @min-[44rem]/dialog:col-start-2 @min-[44rem]/dialog:row-span-2 @min-[44rem]/dialog:row-start-1 @min-[44rem]/dialog:border-l @min-[61.5rem]/dialog:w-88 @min-[61.5rem]/dialog:min-w-80 @min-[78rem]/dialog:w-96">
          <ErrorBoundary name="Flight Config">
            <FlightConfigPanel isXPlaneRunning={isXPlaneRunning} onLaunch={() => void launch()} />
          </ErrorBoundary>
        </div>
      </div>
    </>
  );
}
