/*
 * Shows the flight in short above the launch button, along with the last error, the current step
 * and whatever still stands in the way. The aircraft, livery and progress come from the launch
 * store, while the start and the state of X-Plane are handed in. Obstacles both disable the button
 * and appear below it as links to where each is settled. Launching itself is left to onLaunch, and
 * giving up to giveUpLaunch.
 */
import { DEFAULT_LIVERY, useLaunchStore } from '@app/stores/launch/useLaunchStore';
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { Alert, AlertDescription } from '@app/ui/Alert';
import { Button } from '@app/ui/Button';
import { onFirstClick } from '@app/ui/onFirstClick';
import { Spinner } from '@app/ui/Spinner';
import { PlaneTakeoff, TriangleAlert } from 'lucide-react';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { giveUpLaunch } from '../action/launchUnderWay';
import { focusAircraftSearch } from '../aircraft/aircraftSearch';
import { hasAirSpeed, isAirStart, startsCold } from '../buildFlightInit';
import { DepartureSummary } from './DepartureSummary';
import { PlannedOtherwise } from './PlannedOtherwise';

/**
 * The start comes as a prop and is not read from the store, so the summary, the obstacles and the
 * panel around them all speak of the same one.
 */
interface LaunchControlsProps {
  start: StartPosition | null;
  isXPlaneRunning: boolean;
  onLaunch: () => void;
  /** Leads to the field where a start in the air gets its speed. */
  onShowSpeed: () => void;
}

/** The flight in short, why the last launch failed, and the launch. */
export function LaunchControls(props: LaunchControlsProps) {
  const { start, isXPlaneRunning, onLaunch } = props;
  const { t } = useTranslation();
  const aircraft = useLaunchStore((state) => state.selectedAircraft);
  const plannedType = useLaunchStore((state) => state.plannedLoad?.aircraftType);
  const livery = useLaunchStore((state) => state.selectedLivery);
  // The selector uses the start as well as the state, so the row reads as the flight will begin
  // and not merely as the pilot chose.
  const isCold = useLaunchStore((state) => startsCold(state, start));
  const isLaunching = useLaunchStore((state) => state.isLaunching);
  const launchStep = useLaunchStore((state) => state.launchStep);
  const launchError = useLaunchStore((state) => state.launchError);
  const obstacles = useObstacles(props);
  // X-Plane doesn't answer while it loads the flight.
  const [isChange, setIsChange] = useState(isXPlaneRunning);
  // Follows isXPlaneRunning except during a launch, when the last value from before it is held. If
  // X-Plane ran and then goes silent while loading, the label stays "Changing..." instead of
  // turning into a first launch. Setting state while rendering makes React render again at once;
  // by then both values are equal, so it does not loop.
  if (!isLaunching && isChange !== isXPlaneRunning) setIsChange(isXPlaneRunning);
  // Four texts from two questions: whether a running X-Plane gets another flight or is started,
  // and whether that is already under way.
  const label = isChange
    ? t(isLaunching ? 'launcher.changingFlight' : 'launcher.changeFlight')
    : t(isLaunching ? 'launcher.launching' : 'launcher.launch');

  // The aircraft's code is trimmed and put in capitals before it is compared with the plan, so
  // that " a320" does not count as different from "A320". Cancel appears only during a launch,
  // while the main button is disabled. The lowest block hides itself when it has nothing to show.
  return (
    <div className="flex flex-col gap-2.5 border-t p-3">
      <dl className="flex flex-col gap-1 text-sm">
        <SummaryRow label={t('launcher.aircraft.title')}>
          <span className="line-clamp-2">{aircraft?.name ?? '—'}</span>
          {aircraft && (
            <PlannedOtherwise
              planned={plannedType}
              chosen={aircraft.icao.trim().toUpperCase()}
              onChoose={focusAircraftSearch}
            />
          )}
        </SummaryRow>
        <SummaryRow label={t('launcher.config.livery')}>
          {livery === DEFAULT_LIVERY ? t('launcher.liveries.default') : livery}
        </SummaryRow>
        <SummaryRow label={t('launcher.config.departure')}>
          <DepartureSummary start={start} />
        </SummaryRow>
        <SummaryRow label={t('launcher.config.startState')}>
          {t(isCold ? 'launcher.startState.cold' : 'launcher.startState.ready')}
        </SummaryRow>
      </dl>
      {launchError && (
        <Alert variant="destructive" className="max-h-40 overflow-y-auto">
          <TriangleAlert aria-hidden />
          <AlertDescription>{launchError}</AlertDescription>
        </Alert>
      )}
      <div className="flex gap-2">
        <Button
          size="lg"
          className="flex-1"
          disabled={isLaunching || obstacles.length > 0}
          // The dialog may be on its way out by the second click, with the flight launched.
          onClick={onFirstClick(onLaunch)}
        >
          {isLaunching ? <Spinner /> : <PlaneTakeoff />}
          {label}
        </Button>
        {isLaunching && (
          <Button size="lg" variant="secondary" onClick={giveUpLaunch}>
            {t('common.cancel')}
          </Button>
        )}
      </div>
      <div className="flex flex-col items-center gap-1 text-center text-xs text-muted-foreground empty:hidden">
        {isLaunching && <p role="status">{launchStep}</p>}
        {obstacles.map(({ text, lead }) => (
          <button
            key={text}
            type="button"
            className="rounded-sm underline underline-offset-3 hover:text-foreground"
            onClick={lead}
          >
            {text}
          </button>
        ))}
        {isXPlaneRunning && !isLaunching && <p>{t('launcher.xplaneRunning')}</p>}
      </div>
    </div>
  );
}

/** What keeps the flight from being launched, and the way to where that is mended. */
function useObstacles({ start, onShowSpeed }: LaunchControlsProps) {
  // Each entry is either false or a text with the action that leads to its remedy. The text is
  // also the React key in the list, so no two obstacles may share one.
  const { t } = useTranslation();
  const hasAircraft = useLaunchStore((state) => state.selectedAircraft !== null);
  // Needs a start, so this obstacle never appears together with the missing departure. A missing
  // aircraft can stand beside either.
  const lacksSpeed = start !== null && isAirStart(start) && !hasAirSpeed(start);
  // The order here is the order on screen. The filter drops the false entries, so an empty array
  // means that nothing stands in the way of the launch button.
  return [
    !hasAircraft && { text: t('launcher.selectAircraft'), lead: focusAircraftSearch },
    !start && {
      text: t('launcher.selectDeparture'),
      // Closing the dialog is the whole way there, since the departure is picked outside it.
      lead: () => useAppStore.getState().setShowLaunchDialog(false),
    },
    lacksSpeed && { text: t('toolbar.pinModes.speedRequired'), lead: onShowSpeed },
  ].filter((obstacle) => obstacle !== false);
}

/**
 * One term and its value for the list above. The label keeps its width, while a long value may
 * break anywhere rather than push the row wider.
 */
function SummaryRow({ label, children }: { label: string; children: ReactNode }) {
  return (
    <div className="flex items-baseline justify-between gap-3">
      <dt className="shrink-0 text-muted-foreground">{label}</dt>
      <dd className="min-w-0 text-right font-medium wrap-anywhere">{children}</dd>
    </div>
  );
}
