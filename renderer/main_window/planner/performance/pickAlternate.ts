import type { AirportSummary } from '@common/airports/airport';
import { isLongEnough } from '@common/airports/runwayNeeds';
import { standCodeAtLeast } from '@common/airports/standCodes';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { AircraftClass } from '@common/settings/aircraftClasses';

const MIN_DISTANCE_NM = 20;
const DEFAULT_MAX_NM = 150;
/** A jet goes this much farther for a second runway. */
const SINGLE_RUNWAY_NM = 30;
/** Below this an airliner that arrives wet and heavy has no margin left. */
const AIRLINER_RUNWAY_M = 2000;

/** The nearest suitable airport to the destination; null when none lies within reach. */
export function pickAlternate(
  airports: readonly AirportSummary[],
  destination: Position & { icao: string },
  departureIcao: string | null,
  aircraftClass: AircraftClass,
  maxDistanceNm = DEFAULT_MAX_NM,
): AirportSummary | null {
  let best: AirportSummary | null = null;
  let bestScore = Number.POSITIVE_INFINITY;
  for (const airport of airports) {
    if (airport.icao === destination.icao || airport.icao === departureIcao) continue;
    if (!isSuitable(airport, aircraftClass)) continue;
    const distanceNm = greatCircleNm(destination, airport);
    if (distanceNm < MIN_DISTANCE_NM || distanceNm > maxDistanceNm) continue;
    const score = distanceNm + (aircraftClass === 'jet' ? jetDetourNm(airport, maxDistanceNm) : 0);
    if (score >= bestScore) continue;
    best = airport;
    bestScore = score;
  }
  return best;
}

const isSuitable = (airport: AirportSummary, aircraftClass: AircraftClass): boolean =>
  airport.type === 'land' &&
  (aircraftClass === 'prop' || airport.surfaceType === 'paved') &&
  isLongEnough(airport, aircraftClass);

/** How much farther a jet goes than to this airport, for a better one. */
function jetDetourNm(
  { runwayCount, longestRunwayM, maxStandCode }: AirportSummary,
  maxDistanceNm: number,
): number {
  const takesAirliners =
    standCodeAtLeast(maxStandCode, 'C') && (longestRunwayM ?? 0) >= AIRLINER_RUNWAY_M;
  // An airfield for light aircraft only serves where there is nothing else within reach.
  return (runwayCount < 2 ? SINGLE_RUNWAY_NM : 0) + (takesAirliners ? 0 : 2 * maxDistanceNm);
}
