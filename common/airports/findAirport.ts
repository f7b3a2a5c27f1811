import { oncePerObject } from '../collections/oncePerObject';
import type { AirportSummary } from './airport';

const byIcao = oncePerObject(
  (airports: readonly AirportSummary[]) =>
    new Map([
      ...airports.flatMap((airport) =>
        airport.icaoCode ? [[airport.icaoCode, airport] as const] : [],
      ),
      ...airports.map((airport) => [airport.icao.toUpperCase(), airport] as const),
      ...airports.map((airport) => [airport.icao, airport] as const),
    ]),
);

/**
 * Finds an airport of a list at once, however long the list is. The few identifiers with small
 * letters are found by capitals too, and codes of the simulator's own by the official ones.
 */
export function findAirport(
  airports: readonly AirportSummary[],
  icao: string,
): AirportSummary | undefined {
  return byIcao(airports).get(icao);
}
