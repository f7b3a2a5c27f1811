import type { AircraftClass } from '@common/settings/aircraftClasses';
import { CLASS_CRUISE_KTS } from '../map/aircraftClassStyle';

/** What taxiing, the climb and the approach add to the time at cruise speed. */
const ALLOWANCE_MINUTES: Record<AircraftClass, number> = { jet: 25, turboprop: 15, prop: 10 };

export const distanceForFlightTime = (minutes: number, aircraftClass: AircraftClass): number =>
  (Math.max(0, minutes - ALLOWANCE_MINUTES[aircraftClass]) / 60) * CLASS_CRUISE_KTS[aircraftClass];

export const flightMinutesForDistance = (
  distanceNm: number,
  aircraftClass: AircraftClass,
): number => ALLOWANCE_MINUTES[aircraftClass] + (distanceNm / CLASS_CRUISE_KTS[aircraftClass]) * 60;
