import { oncePerObject } from '../collections/oncePerObject';
import type { AirportSummary } from './airport';

const byIcao = oncePerObject(
  (airports: readonly AirportSummary[]) =>
    new Map(airports.map((airport) => [airport.icao, airport])),
);

/** Finds an airport of a list at once, however long the list is. */
export function findAirport(
  airports: readonly AirportSummary[],
  icao: string,
): AirportSummary | undefined {
  return byIcao(airports).get(icao);
}
