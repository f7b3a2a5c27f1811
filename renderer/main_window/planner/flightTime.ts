import type { AircraftClass } from '@common/settings/aircraftClasses';
import { CLASS_PROFILE_DEFAULTS } from './performance/performanceProfile';

/** What taxiing, the climb and the approach add to the time at cruise speed. */
const ALLOWANCE_MINUTES: Record<AircraftClass, number> = { jet: 30, turboprop: 20, prop: 10 };

export const distanceForFlightTime = (minutes: number, aircraftClass: AircraftClass): number =>
  (Math.max(0, minutes - ALLOWANCE_MINUTES[aircraftClass]) / 60) *
  CLASS_PROFILE_DEFAULTS[aircraftClass].cruiseKt;

export const flightMinutesForDistance = (
  distanceNm: number,
  aircraftClass: AircraftClass,
): number =>
  ALLOWANCE_MINUTES[aircraftClass] +
  (distanceNm / CLASS_PROFILE_DEFAULTS[aircraftClass].cruiseKt) * 60;
