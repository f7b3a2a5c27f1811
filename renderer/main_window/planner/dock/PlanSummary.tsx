/*
 * Lays out the head of the plan: both airports with the swap button, a grid of four figures, a
 * line for the cruise warning and a last row. Distance, time, aircraft and the fuel card come from
 * the parent, while airports, cruise altitude and panel size are read from the plan builder store.
 * The half panel only shows: it has the flight level and the route as text where the other panel
 * sizes have the altitude editor, the aircraft picker and the explore tabs.
 */
import { cn } from '@app/ui/cn';
import { LabelValue } from '@app/ui/LabelValue';
import { formatDurationShort } from '@app/units/formatTime';
import { useUnits } from '@app/units/useUnits';
import type { PlanAircraft } from '@common/plan/planDecisions';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { FigureLabel } from '../fuel/FigureLabel';
import { formatFlightLevel } from '../profile/verticalProfile';
import { useCruiseIssue } from '../route/useCruiseIssue';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { CruiseAltitudeEditor } from './CruiseAltitudeEditor';
import { CruiseWarning } from './CruiseWarning';
import { EndpointHeader } from './EndpointHeader';
import { ExploreTabs } from './ExploreTabs';
import { PlanAircraftPicker } from './PlanAircraftPicker';
import { SwapButton } from './SwapButton';

interface PlanSummaryProps {
  aircraft: PlanAircraft | null;
  /** Null until the route is resolved. */
  distanceNm: number | null;
  /** Null until the route is resolved. */
  enRouteMinutes: number | null;
  /**
   * Goes only to the label of the time en route; the figure itself is shown either way.
   */
  awaitsWinds: boolean;
  /**
   * Fills the fourth cell of the grid, so it should render a single element.
   */
  fuelCard: ReactNode;
}

/** The flight at a glance: from where to where, how far, how long, how high, and with what. */
export function PlanSummary({
  aircraft,
  distanceNm,
  enRouteMinutes,
  awaitsWinds,
  fuelCard,
}: PlanSummaryProps) {
  const { t } = useTranslation();
  const units = useUnits();
  // The selector returns a boolean, so a change between two panel sizes other than half does not
  // render the summary again for this value.
  const isHalf = usePlanBuilderStore((state) => state.panel === 'half');
  const departure = usePlanBuilderStore((state) => state.departure);
  const arrival = usePlanBuilderStore((state) => state.arrival);
  const cruiseFt = usePlanBuilderStore((state) => state.cruiseAltitudeFt);
  const setCruiseAltitude = usePlanBuilderStore((state) => state.setCruiseAltitude);
  const setPlanAircraft = usePlanBuilderStore((state) => state.setPlanAircraft);
  const cruiseIssue = useCruiseIssue();

  // Distance and time are tested against null and not for truth, so a zero is still shown as a
  // figure and only an unresolved route gives the dash. The formatter is fed seconds: 95 minutes
  // go in as 5700.
  return (
    <div className="flex shrink-0 flex-col px-3 pt-2 pb-1.5">
      <div className="flex items-center gap-2 max-sm:gap-0">
        <EndpointHeader endpoint={departure} fallback={t('planBuilder.departure')} />
        <SwapButton />
        <EndpointHeader endpoint={arrival} fallback={t('planBuilder.arrival')} align="right" />
      </div>
      <div className="mt-2 grid grid-cols-4 gap-2 border-t pt-2 max-sm:grid-cols-2">
        <LabelValue
          label={t('planBuilder.distance')}
          value={distanceNm === null ? '—' : units.distance(distanceNm)}
        />
        <LabelValue
          label={<FigureLabel label={t('planBuilder.ete')} awaitsWinds={awaitsWinds} />}
          value={enRouteMinutes === null ? '—' : formatDurationShort(enRouteMinutes * 60)}
        />
        {isHalf ? (
          <LabelValue label={t('planBuilder.cruiseShort')} value={formatFlightLevel(cruiseFt)} />
        ) : (
          <CruiseAltitudeEditor
            label={t('planBuilder.cruiseShort')}
            ft={cruiseFt}
            onChange={setCruiseAltitude}
          />
        )}
        {fuelCard}
      </div>
      {/* Where the plan follows, the line is there without a warning too: one does not push it down. */}
      <div className={cn('flex items-center py-0.5', !isHalf && 'min-h-6.5')}>
        {cruiseIssue && <CruiseWarning issue={cruiseIssue} />}
      </div>
      {isHalf ? (
        <RouteLine />
      ) : (
        <div className="flex items-center gap-2">
          <span className="text-xs text-muted-foreground max-sm:hidden">
            {t('planBuilder.aircraft')}
          </span>
          <PlanAircraftPicker aircraft={aircraft} onChange={setPlanAircraft} />
          <div className="ml-auto">
            <ExploreTabs />
          </div>
        </div>
      )}
    </div>
  );
}

function RouteLine() {
  // Trimming inside the selector means that spaces typed at either end cause no new render, and a
  // route of nothing but spaces counts as empty and leaves the line out.
  const routeText = usePlanBuilderStore((state) => state.routeText.trim());
  return (
    routeText !== '' && (
      <p className="identifier truncate text-xs uppercase" title={routeText}>
        {routeText}
      </p>
    )
  );
}
