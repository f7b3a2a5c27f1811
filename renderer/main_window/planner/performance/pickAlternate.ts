import type { AirportSummary } from '@common/airports/airport';
import { isLongEnough } from '@common/airports/runwayNeeds';
import { standCodeAtLeast } from '@common/airports/standCodes';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { type AirlinerStandCode, standCodeOfType } from './standCodeOfType';

const MIN_DISTANCE_NM = 20;
const DEFAULT_MAX_NM = 150;
/** A jet goes this much farther for a second runway. */
const SINGLE_RUNWAY_NM = 30;
/** Below this an airliner that arrives wet and heavy has no margin left, by the stand that it needs. */
const AIRLINER_RUNWAYS_M: Record<AirlinerStandCode, number> = {
  C: 1800,
  D: 2100,
  E: 2400,
  F: 2700,
};

/** The nearest suitable airport to the destination; null when none lies within reach. */
export function pickAlternate(
  airports: readonly AirportSummary[],
  destination: Position & { icao: string },
  departureIcao: string | null,
  aircraftClass: AircraftClass,
  maxDistanceNm = DEFAULT_MAX_NM,
  aircraftType: string | null = null,
): AirportSummary | null {
  const standCode = standCodeOfType(aircraftType);
  let best: AirportSummary | null = null;
  let bestScore = Number.POSITIVE_INFINITY;
  for (const airport of airports) {
    if (airport.icao === destination.icao || airport.icao === departureIcao) continue;
    if (!isSuitable(airport, aircraftClass)) continue;
    const distanceNm = greatCircleNm(destination, airport);
    if (distanceNm < MIN_DISTANCE_NM || distanceNm > maxDistanceNm) continue;
    const detourNm = aircraftClass === 'jet' ? jetDetourNm(airport, standCode, maxDistanceNm) : 0;
    const score = distanceNm + detourNm;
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
  airport: AirportSummary,
  standCode: AirlinerStandCode,
  maxDistanceNm: number,
): number {
  // One for smaller airliners, and then an airfield, only serves where nothing else is within reach.
  const lacking = [standCode, 'C' as const].filter((code) => !takesAirliners(airport, code));
  return (airport.runwayCount < 2 ? SINGLE_RUNWAY_NM : 0) + lacking.length * 2 * maxDistanceNm;
}

const takesAirliners = (
  { longestRunwayM, maxStandCode }: AirportSummary,
  standCode: AirlinerStandCode,
): boolean =>
  standCodeAtLeast(maxStandCode, standCode) &&
  (longestRunwayM ?? 0) >= AIRLINER_RUNWAYS_M[standCode];
