import type { AircraftClass } from '../settings/aircraftClasses';
import type { AirportSummary } from './airport';

/** What an aircraft of each class needs to land and to leave again, on an ordinary day. */
export const RUNWAY_NEEDS_M: Record<AircraftClass, number> = {
  jet: 1500,
  turboprop: 1000,
  prop: 500,
};

/** An airport whose runways are not known counts as too short. */
export const isLongEnough = (
  { longestRunwayM }: Pick<AirportSummary, 'longestRunwayM'>,
  aircraftClass: AircraftClass,
): boolean => (longestRunwayM ?? 0) >= RUNWAY_NEEDS_M[aircraftClass];
