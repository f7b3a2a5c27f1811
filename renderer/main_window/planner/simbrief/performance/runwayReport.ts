/*
 * Helpers that read a runway report: they find the planned runway, write its wind and turn its
 * lengths from metres into the pilot's unit.
 */
import type { UnitFormatters } from '@app/units/unitFormatters';
import { metresToFeet } from '@common/geo/lengths';
import type { TFunction } from 'i18next';
import { formatOfpWind, MISSING, type OfpValue, ofpInteger } from '../ofpValues';

/**
 * An absent or empty identifier never matches in plannedRunway, even if planned_runway is absent
 * too.
 */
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

export const runwayWind = (
  { wind_direction, wind_speed }: RunwayConditions = {},
  t: TFunction,
): string => formatOfpWind(wind_direction, wind_speed, t);

/** Reports have lengths in metres. */
export function reportLength(metres: OfpValue, units: UnitFormatters): string {
  // The value passes through feet, which units.length is given: 3000 m goes in as about 9,843 ft.
  const length = ofpInteger(metres);
  return Number.isNaN(length) ? MISSING : units.length(metresToFeet(length));
}
