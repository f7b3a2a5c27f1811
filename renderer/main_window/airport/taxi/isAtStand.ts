import type { TaxiingAircraft } from './startsAhead';
import type { TaxiField } from './taxiField';
import { angleBetween, metresBetween } from './taxiGeometry';

export const PARKED_M = 20;
const PARKED_DEG = 45;

/** Whether an aircraft is at a stand, with its nose as one parks there. */
export const isAtStand = (
  { startupLocations }: Pick<TaxiField, 'startupLocations'>,
  aircraft: TaxiingAircraft,
): boolean =>
  startupLocations.some(
    (stand) =>
      angleBetween(stand.heading, aircraft.heading) <= PARKED_DEG &&
      metresBetween(stand, aircraft) < PARKED_M,
  );
