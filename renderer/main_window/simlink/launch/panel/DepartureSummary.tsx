/*
 * Sums up the chosen start for the launch panel: its name or mode, then smaller lines with
 * coordinates, approach, tow, altitude or speed where they apply. For a start at an airport it
 * also compares the airport with the plan's departure, and the way offered from there closes the
 * dialog and opens that airport's starts.
 */
import { cachedAirportList } from '@app/queries/useAirportList';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { airStartAltitudeM, type StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useUnits } from '@app/units/useUnits';
import { findAirport } from '@common/airports/findAirport';
import { unitConstants } from '@common/units/unitConstants';
import { useTranslation } from 'react-i18next';
import { hasAirSpeed, isAirStart } from '../buildFlightInit';
import { PlannedOtherwise } from './PlannedOtherwise';

/**
 * Dividing metres per second by this gives knots.
 */
const METRES_PER_SECOND_PER_KNOT = unitConstants.metresPerNm / 3600;

/** Where the flight starts, and how. */
export function DepartureSummary({ start }: { start: StartPosition | null }) {
  const { t } = useTranslation();
  const units = useUnits();
  const detail = useStartDetail(start);
  const filedIcao = useLaunchStore((state) => state.plannedLoad?.departureIcao);
  // Files and briefings have the official code also where X-Plane lists the airport under its own.
  const plannedIcao = findAirport(cachedAirportList(), filedIcao ?? '')?.icao ?? filedIcao;
  // Comes after the hooks, which React needs in the same order on every render, with or without a
  // start.
  if (!start) return '—';
  const { airport, name, latitude, longitude } = start;
  const isFree = start.type === 'custom';
  // A free start shows its coordinates first. For others `isFree &&` gives false, which the filter
  // removes together with a missing detail.
  const lines = [isFree && units.coordinates(latitude, longitude), detail].filter(Boolean);
  return (
    <>
      {isFree ? t(`toolbar.pinModes.${start.customStartMode ?? 'ground'}`) : `${airport} ${name}`}
      {lines.map((line) => (
        <span key={String(line)} className="block text-xs font-normal text-muted-foreground">
          {line}
        </span>
      ))}
      {/* A start that was chosen for the flight before stays, and the plan may begin elsewhere by now. */}
      {!isFree && (
        <PlannedOtherwise
          planned={plannedIcao}
          chosen={airport}
          onChoose={() => plannedIcao && showStartsOf(plannedIcao)}
        />
      )}
    </>
  );
}

/**
 * Closes the launch dialog and requests both the airport and its start tab.
 */
function showStartsOf(icao: string): void {
  const { setShowLaunchDialog, requestSelectAirport, requestAirportTab } = useAppStore.getState();
  setShowLaunchDialog(false);
  requestSelectAirport(icao);
  requestAirportTab(icao, 'start');
}

/** What is special about the start. */
function useStartDetail(start: StartPosition | null): string | null {
  const { t } = useTranslation();
  const units = useUnits();
  // Below the hooks for the same reason as in DepartureSummary.
  if (!start) return null;
  const { approachDistanceNm, towType, boatPosition, boatApproachNm } = start;
  if (start.type !== 'custom') {
    // The approach goes before the tow, so a start with both shows the approach. A distance of 0
    // counts as none.
    if (approachDistanceNm) {
      return t('airportInfo.runway.approachNm', { distance: units.distance(approachDistanceNm) });
    }
    return towType
      ? t('airportInfo.runway.towWith', { type: t(`airportInfo.runway.${towType}`) })
      : null;
  }
  if (isAirStart(start)) {
    const altitude = t('launcher.weatherDialog.ftMsl', {
      value: units.altitude(airStartAltitudeM(start) / unitConstants.metresPerFoot),
    });
    // Without a speed the altitude stands alone, rather than beside a misleading 0. LaunchControls
    // names the missing speed as an obstacle.
    if (!hasAirSpeed(start)) return altitude;
    const { airSpeedMs = 0, airSpeedUnit: unit = 'kt' } = start;
    // Rounded as in the speed field: 61.73 m/s reads as 120 with knots chosen and as 62 otherwise.
    const speed = Math.round(unit === 'kt' ? airSpeedMs / METRES_PER_SECOND_PER_KNOT : airSpeedMs);
    return `${altitude}${t('common.comma')}${speed} ${t(`units.${unit}`)}`;
  }
  if (boatPosition) return t(`toolbar.pinModes.cat_${boatPosition}`);
  // Compared with undefined, so that a distance of 0 is still shown, unlike for the runway
  // approach above.
  return boatApproachNm === undefined ? null : units.distance(boatApproachNm);
}
