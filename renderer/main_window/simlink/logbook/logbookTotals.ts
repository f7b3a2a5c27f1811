/*
 * Condenses the rows of the logbook into one set of totals. Flights still under way are dropped
 * first, and every figure is then worked out from the rest.
 */
import type { FlightRow } from '@common/sim/flights';

export interface LogbookTotals {
  flights: number;
  blockTimeSec: number;
  airTimeSec: number;
  distanceNm: number;
  landings: number;
  /** Of the flights whose touchdown was measured; null where none has. */
  averageTouchdownFpm: number | null;
  /**
   * The rate nearest to zero or above it, as a descent counts negative: of -300 and -118 the best
   * is -118 and the average -209.
   */
  bestTouchdownFpm: number | null;
}

/** Sums up the flights that have ended. */
export function logbookTotals(flights: readonly FlightRow[]): LogbookTotals {
  const flown = flights.filter(({ status }) => status !== 'active');
  const sum = (amountOf: (flight: FlightRow) => number) =>
    flown.reduce((total, flight) => total + amountOf(flight), 0);
  // An empty list adds nothing here, so a flight without a rate drops out, while a rate of 0
  // stays.
  const rates = flown.flatMap(({ landing }) => landing?.touchdownRateFpm ?? []);
  // Guards both reductions below, which have no start value and would throw on an empty list.
  const rated = rates.length > 0;
  return {
    flights: flown.length,
    blockTimeSec: sum(({ blockTimeSec }) => blockTimeSec),
    airTimeSec: sum(({ airTimeSec }) => airTimeSec),
    distanceNm: sum(({ distanceNm }) => distanceNm),
    landings: sum(({ landingCount }) => landingCount),
    averageTouchdownFpm: rated ? rates.reduce((a, b) => a + b) / rates.length : null,
    bestTouchdownFpm: rated ? rates.reduce((a, b) => Math.max(a, b)) : null,
  };
}
