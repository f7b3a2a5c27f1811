import type { AircraftClass } from '../settings/aircraftClasses';

/** What an aircraft of each class needs to land and to leave again, on an ordinary day at sea level. */
export const RUNWAY_NEEDS_M: Record<AircraftClass, number> = {
  jet: 1500,
  turboprop: 1000,
  prop: 500,
};
