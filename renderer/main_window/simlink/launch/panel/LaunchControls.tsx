import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import type { StartPosition } from '@app/stores/startPosition';
import { Alert, AlertDescription } from '@app/ui/Alert';
import { Button } from '@app/ui/Button';
import { Spinner } from '@app/ui/Spinner';
import { PlaneTakeoff, TriangleAlert } from 'lucide-react';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { hasAirSpeed, isAirStart } from '../buildFlightInit';
import { DepartureSummary } from './DepartureSummary';

interface LaunchControlsProps {
  start: StartPosition | null;
  isXPlaneRunning: boolean;
  onLaunch: () => void;
}

/** The flight in short, why the last launch failed, and the launch. */
export function LaunchControls({ start, isXPlaneRunning, onLaunch }: LaunchControlsProps) {
  const { t } = useTranslation();
  const aircraft = useLaunchStore((state) => state.selectedAircraft);
  const livery = useLaunchStore((state) => state.selectedLivery);
  const isLaunching = useLaunchStore((state) => state.isLaunching);
  const launchError = useLaunchStore((state) => state.launchError);
  const lacksSpeed = start !== null && isAirStart(start) && !hasAirSpeed(start);
  const label = isXPlaneRunning
    ? t(isLaunching ? 'launcher.changingFlight' : 'launcher.changeFlight')
    : t(isLaunching ? 'launcher.launching' : 'launcher.launch');

  return (
    <div className="flex flex-col gap-2.5 border-t p-3">
      <dl className="flex flex-col gap-1 text-sm">
        <SummaryRow label={t('launcher.aircraft.title')}>{aircraft?.name ?? '—'}</SummaryRow>
        <SummaryRow label={t('launcher.config.livery')}>{livery}</SummaryRow>
        <SummaryRow label={t('launcher.config.departure')}>
          <DepartureSummary start={start} />
        </SummaryRow>
      </dl>
      {launchError && (
        <Alert variant="destructive" className="max-h-40 overflow-y-auto">
          <TriangleAlert aria-hidden />
          <AlertDescription>{launchError}</AlertDescription>
        </Alert>
      )}
      <Button
        size="lg"
        disabled={!aircraft || !start || lacksSpeed || isLaunching}
        onClick={onLaunch}
      >
        {isLaunching ? <Spinner /> : <PlaneTakeoff />}
        {label}
      </Button>
      <div className="text-center text-xs text-muted-foreground empty:hidden">
        {!start && <p>{t('launcher.selectDeparture')}</p>}
        {lacksSpeed && <p>{t('toolbar.pinModes.speedRequired')}</p>}
        {isXPlaneRunning && <p>{t('launcher.xplaneRunning')}</p>}
      </div>
    </div>
  );
}

function SummaryRow({ label, children }: { label: string; children: ReactNode }) {
  return (
    <div className="flex items-baseline justify-between gap-3">
      <dt className="shrink-0 text-muted-foreground">{label}</dt>
      <dd className="min-w-0 truncate text-right font-medium">{children}</dd>
    </div>
  );
}
