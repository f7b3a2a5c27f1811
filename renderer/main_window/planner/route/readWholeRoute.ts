/*
 * Reads a flight out of one text: its first word has to name the departure and its last the
 * arrival, and the words between become the route. Both ends go through the same reader, which
 * looks the code up in the airport list and keeps a runway if one follows the slash.
 */
import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';
import { normalizeRunwayDesignator } from '@common/nav/readRunwayEnds';
import type { RouteEndpoint } from '@common/plan/routeResolution';
import { routeTokens } from '@common/plan/routeTokens';
import type { PlannedFlight } from '../planBuilderState';
import { toPlanEndpoint } from '../planEndpoint';

/** "EDDB" and "EDDB/25R". */
const AIRPORT_WORD = /^([A-Z][A-Z\d]{3})(?:\/(\w+))?$/;

/** A route with its airports, as the planner copies it; null for one that lacks either. */
export function readWholeRoute(
  text: string,
  airports: readonly AirportSummary[],
): PlannedFlight | null {
  const readEnd = (word: string | undefined): RouteEndpoint | null => {
    const [, icao = '', designator] = AIRPORT_WORD.exec(word ?? '') ?? [];
    const airport = findAirport(airports, icao);
    const runway = normalizeRunwayDesignator(designator);
    return airport ? { ...toPlanEndpoint(airport), ...(runway && { runway }) } : null;
  };
  const [first, ...others] = routeTokens(text);
  const departure = readEnd(first);
  const arrival = readEnd(others.at(-1));
  // "EDDB/25R MID LEMD" leaves "MID" as the route, and "EDDB LEMD" an empty one.
  return departure && arrival && { departure, arrival, routeText: others.slice(0, -1).join(' ') };
}
