import type { UnitFormatters } from '@app/units/unitFormatters';
import { metresToFeet } from '@common/geo/lengths';
import type { TFunction } from 'i18next';
import { MISSING, type OfpValue, ofpInteger, ofpNumber } from '../ofpValues';

interface RunwayConditions {
  planned_runway?: string;
  wind_direction?: string;
  wind_speed?: string;
}

/** The runway that the report was worked out for. */
export const plannedRunway = <Runway extends { identifier?: string }>(
  runways: readonly Runway[] = [],
  conditions: RunwayConditions = {},
): Runway | undefined =>
  runways.find(({ identifier }) => identifier && identifier === conditions.planned_runway);

/** As "230°/14 kt". */
export function runwayWind(
  { wind_direction, wind_speed }: RunwayConditions = {},
  t: TFunction,
): string {
  return t('simbriefDialog.performance.windDirSpeed', {
    dir: wind_direction ?? '',
    speed: wind_speed ? `${ofpNumber(wind_speed)} ${t('units.kt')}` : '',
  });
}

/** Reports have lengths in metres. */
export function reportLength(metres: OfpValue, units: UnitFormatters): string {
  const length = ofpInteger(metres);
  return Number.isNaN(length) ? MISSING : units.length(metresToFeet(length));
}
