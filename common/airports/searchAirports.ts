import type { AirportSummary } from '@common/airports/airport';
import { oncePerObject } from '@common/collections/oncePerObject';

export const AIRPORT_SEARCH_LIMIT = 8;
const MIN_QUERY_LENGTH = 2;

export const isSearchable = (text: string): boolean => text.trim().length >= MIN_QUERY_LENGTH;

/** The first airports that match, by code before name and the closest codes first. */
export function searchAirports(
  airports: readonly AirportSummary[],
  text: string,
): AirportSummary[] {
  if (!isSearchable(text)) return [];
  const query = fold(text.trim());
  const exact: AirportSummary[] = [];
  const startingWith: AirportSummary[] = [];
  const containing: AirportSummary[] = [];
  const byName: AirportSummary[] = [];
  for (const { airport, icao, name } of searchTexts(airports)) {
    const position = icao.indexOf(query);
    if (icao === query) exact.push(airport);
    else if (position === 0) startingWith.push(airport);
    else if (position > 0) containing.push(airport);
    else if (name.includes(query)) byName.push(airport);
  }
  return [...exact, ...startingWith, ...containing, ...byName].slice(0, AIRPORT_SEARCH_LIMIT);
}

const searchTexts = oncePerObject((airports: readonly AirportSummary[]) =>
  airports.map((airport) => ({ airport, icao: fold(airport.icao), name: fold(airport.name) })),
);

/** Upper case without accents, so that "zurich" finds Zürich. */
function fold(text: string): string {
  return text.normalize('NFD').replace(/\p{M}/gu, '').toUpperCase();
}
