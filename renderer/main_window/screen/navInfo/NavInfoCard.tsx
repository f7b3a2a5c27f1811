/*
 * Renders the content of the popup for one clicked navigation feature. The facts carried by the
 * feature itself are printed directly, and a row is left out where its value is missing. Two rows
 * blocks draw on live stores instead: the planned altitude comes from the flight plan and its
 * vertical profile, the position from the simulator's state. As those subscriptions sit in the
 * small components, a moving aircraft redraws its own rows without the whole card.
 */
import { MorseIdent } from '@app/map/navigation/morse/MorseIdent';
import { PopupHeader } from '@app/map/popup/PopupHeader';
import { PopupRow } from '@app/map/popup/PopupRow';
import { useVerticalProfile } from '@app/planner/profile/useVerticalProfile';
import { useAirportList } from '@app/queries/useAirportList';
import type { NavInfo } from '@app/stores/navInfo';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { formatHeading3 } from '@app/units/formatCourse';
import { useUnits } from '@app/units/useUnits';
import { greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import { useTranslation } from 'react-i18next';
import { planAltitudeAt } from './planAltitudeAt';
import { radialFrom } from './radialFrom';

interface NavInfoCardProps {
  info: NavInfo;
  onClose: () => void;
}

/** What there is to know about a navaid, an ILS or a waypoint, and where it lies from the aircraft. */
export function NavInfoCard({ info, onClose }: NavInfoCardProps) {
  const { t } = useTranslation();
  const units = useUnits();
  // Course and elevation are compared with undefined below, as 0 is a real value for both: a
  // course due north, a station at sea level.
  const { id, kind, name, frequency, runway, courseTrue, elevationFt, latitude, longitude } = info;
  const isWaypoint = kind === 'WPT';
  return (
    <>
      <PopupHeader
        title={id}
        tag={isWaypoint ? t('navInfo.waypoint') : kind}
        subtitle={name}
        onClose={onClose}
      />
      <dl className="mt-1 border-t pt-1">
        {frequency && <PopupRow label={t('navInfo.frequency')}>{frequency}</PopupRow>}
        {!isWaypoint && (
          <PopupRow label={t('navInfo.ident')}>
            <MorseIdent ident={id} kind={kind} />
          </PopupRow>
        )}
        {runway && <PopupRow label={t('navInfo.runway')}>{runway}</PopupRow>}
        {courseTrue !== undefined && (
          <PopupRow label={t('navInfo.course')}>
            {units.course(courseTrue, latitude, longitude)}
          </PopupRow>
        )}
        <PlannedAltitudeRow info={info} />
        {elevationFt !== undefined && (
          <PopupRow label={t('navInfo.elevation')}>{units.altitude(elevationFt)}</PopupRow>
        )}
        <FromAircraftRows info={info} />
      </dl>
    </>
  );
}

/**
 * The altitude computed from the profile wins over the label that came with the clicked feature.
 */
function PlannedAltitudeRow({ info }: { info: NavInfo }) {
  const { t } = useTranslation();
  const units = useUnits();
  const plan = useFlightPlanStore((state) => state.fmsData);
  const { profile } = useVerticalProfile(useAirportList());
  // Without a plan or a profile this stops at null, just as planAltitudeAt answers null for a
  // place that is not on the route. All three cases fall back to the label, while a computed 0 ft
  // is still shown.
  const altitudeFt = plan && profile && planAltitudeAt(info, plan.waypoints, profile.altitudesFt);
  const altitude = altitudeFt === null ? info.altitudeLabel : units.altitude(altitudeFt);
  if (!altitude) return null;
  return (
    <PopupRow label={t('navInfo.altitude')} accent>
      {altitude}
    </PopupRow>
  );
}

function FromAircraftRows({ info }: { info: NavInfo }) {
  const { t } = useTranslation();
  const units = useUnits();
  // Latitude and longitude are selected one by one, since a selector returning a new object would
  // count as changed on each update.
  const latitude = useXPlaneStateStore(({ state }) => state?.latitude);
  const longitude = useXPlaneStateStore(({ state }) => state?.longitude);
  // Tested against undefined because 0 is a valid coordinate on the equator or the prime meridian.
  if (latitude === undefined || longitude === undefined) {
    return <p className="py-1 text-xs text-muted-foreground">{t('navInfo.noPlane')}</p>;
  }
  // Bearing and radial run in opposite directions: the first from the aircraft to the feature, the
  // second from the station out to the aircraft. Due south of a station with a variation of 3, the
  // true bearing is 0 and the radial 177.
  const aircraft = { latitude, longitude };
  return (
    <>
      <PopupRow label={t('navInfo.bearing')} accent>
        {units.course(initialBearingDeg(aircraft, info), latitude, longitude)}
      </PopupRow>
      {info.kind !== 'WPT' && (
        <PopupRow label={t('navInfo.radial')}>
          {`${formatHeading3(radialFrom(info, aircraft))}°${t('units.degM')}`}
        </PopupRow>
      )}
      <PopupRow label={t('navInfo.distance')} accent>
        {units.distance(greatCircleNm(aircraft, info))}
      </PopupRow>
    </>
  );
}
