/*
 * Defines the limits and starting values for both ways of giving a flight's length, and converts a
 * chosen range into the nautical miles the search works with.
 */
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { distanceForFlightTime } from '../../flightTime';
import type { ClassGradients } from '../../performance/performanceProfile';

/** What the length of a flight is given in: minutes, or nautical miles. */
export const RANDOM_ROUTE_RANGES = {
  time: { min: 30, max: 600, step: 15, initial: [60, 120] },
  distance: { min: 25, max: 3000, step: 25, initial: [150, 500] },
} as const;

export type RangeMode = keyof typeof RANDOM_ROUTE_RANGES;

export const rangeInNm = (
  mode: RangeMode,
  range: readonly number[],
  aircraftClass: AircraftClass,
  gradients: ClassGradients,
): { minNm: number; maxNm: number } => {
  // Expects the lower end first and keeps that order. Distances pass unchanged, so [150, 500]
  // gives 150 and 500; times are converted with the climb and descent figures of the class.
  const [minNm = 0, maxNm = 0] = range.map((value) =>
    mode === 'time' ? distanceForFlightTime(value, aircraftClass, gradients) : value,
  );
  return { minNm, maxNm };
};
