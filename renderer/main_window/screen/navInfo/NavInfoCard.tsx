import { MorseIdent } from '@app/map/navigation/morse/MorseIdent';
import { PopupHeader } from '@app/map/navigation/PopupHeader';
import { useVerticalProfile } from '@app/planner/profile/useVerticalProfile';
import { useAirportList } from '@app/queries/useAirportList';
import type { NavInfo } from '@app/stores/navInfo';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { cn } from '@app/ui/cn';
import { useUnits } from '@app/units/useUnits';
import { normalizeDegrees } from '@common/geo/angles';
import { greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { planAltitudeAt } from './planAltitudeAt';

interface NavInfoCardProps {
  info: NavInfo;
  onClose: () => void;
}

/** What there is to know about a navaid, an ILS or a waypoint, and where it lies from the aircraft. */
export function NavInfoCard({ info, onClose }: NavInfoCardProps) {
  const { t } = useTranslation();
  const units = useUnits();
  const { id, kind, name, frequency, runway, courseTrue, elevationFt, latitude, longitude } = info;
  const isWaypoint = kind === 'WPT';
  return (
    <div
      role="dialog"
      aria-label={id}
      // So that Escape still closes it after a click on its text.
      tabIndex={-1}
      className="w-56 outline-none"
      onKeyDown={({ key }) => key === 'Escape' && onClose()}
    >
      <PopupHeader
        title={id}
        tag={isWaypoint ? t('navInfo.waypoint') : kind}
        subtitle={name}
        onClose={onClose}
      />
      <dl className="mt-1 border-t pt-1">
        {frequency && <Row label={t('navInfo.frequency')}>{frequency}</Row>}
        {!isWaypoint && (
          <Row label={t('navInfo.ident')}>
            <MorseIdent ident={id} kind={kind} />
          </Row>
        )}
        {runway && <Row label={t('navInfo.runway')}>{runway}</Row>}
        {courseTrue !== undefined && (
          <Row label={t('navInfo.course')}>{units.course(courseTrue, latitude, longitude)}</Row>
        )}
        <PlannedAltitudeRow info={info} />
        {elevationFt !== undefined && (
          <Row label={t('navInfo.elevation')}>{units.altitude(elevationFt)}</Row>
        )}
        <FromAircraftRows info={info} />
      </dl>
    </div>
  );
}

interface RowProps {
  label: string;
  accent?: boolean;
  children: ReactNode;
}

function Row({ label, accent, children }: RowProps) {
  return (
    <div className="flex h-6 items-center justify-between gap-3">
      <dt className="shrink-0 text-xs text-muted-foreground">{label}</dt>
      <dd className={cn('truncate font-mono text-sm tabular-nums', accent && 'text-primary')}>
        {children}
      </dd>
    </div>
  );
}

function PlannedAltitudeRow({ info }: { info: NavInfo }) {
  const { t } = useTranslation();
  const units = useUnits();
  const plan = useFlightPlanStore((state) => state.fmsData);
  const { profile } = useVerticalProfile(useAirportList());
  const altitudeFt = plan && profile && planAltitudeAt(info, plan.waypoints, profile.altitudesFt);
  const altitude = altitudeFt === null ? info.altitudeLabel : units.altitude(altitudeFt);
  if (!altitude) return null;
  return (
    <Row label={t('navInfo.altitude')} accent>
      {altitude}
    </Row>
  );
}

function FromAircraftRows({ info }: { info: NavInfo }) {
  const { t } = useTranslation();
  const units = useUnits();
  const latitude = useXPlaneStateStore(({ state }) => state?.latitude);
  const longitude = useXPlaneStateStore(({ state }) => state?.longitude);
  if (latitude === undefined || longitude === undefined) {
    return <p className="py-1 text-xs text-muted-foreground">{t('navInfo.noPlane')}</p>;
  }
  const aircraft = { latitude, longitude };
  const bearing = initialBearingDeg(aircraft, info);
  const courseHere = (degrees: number) => units.course(degrees, info.latitude, info.longitude);
  return (
    <>
      <Row label={t('navInfo.bearing')} accent>
        {courseHere(bearing)}
      </Row>
      {info.kind !== 'WPT' && (
        <Row label={t('navInfo.radial')}>{courseHere(normalizeDegrees(bearing + 180))}</Row>
      )}
      <Row label={t('navInfo.distance')} accent>
        {units.distance(greatCircleNm(aircraft, info))}
      </Row>
    </>
  );
}
