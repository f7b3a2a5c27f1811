import type { AirportSummary } from '@common/airports/airport';
import { oncePerObject } from '@common/collections/oncePerObject';

const AIRPORT_SEARCH_LIMIT = 8;
const MIN_QUERY_LENGTH = 2;

export const isSearchable = (text: string): boolean => text.trim().length >= MIN_QUERY_LENGTH;

/**
 * The first airports that match, by code before name and the closest codes first. Of the names, whole
 * words come before parts of some, and then what most pilots look for.
 */
export function searchAirports(
  airports: readonly AirportSummary[],
  text: string,
): AirportSummary[] {
  if (!isSearchable(text)) return [];
  const query = fold(text.trim());
  const exact: AirportSummary[] = [];
  const startingWith: AirportSummary[] = [];
  const containing: AirportSummary[] = [];
  const byWord: AirportSummary[] = [];
  const byName: AirportSummary[] = [];
  for (const { airport, listed, official, name } of searchTexts(airports)) {
    const icao = official.startsWith(query) ? official : listed;
    const position = icao.indexOf(query);
    if (icao === query) exact.push(airport);
    else if (position === 0) startingWith.push(airport);
    else if (position > 0) containing.push(airport);
    else if (name.includes(query)) (hasWords(name, query) ? byWord : byName).push(airport);
  }
  const byImportance = [byWord, byName].flatMap((found) => found.toSorted(moreImportantFirst));
  return [...exact, ...startingWith, ...containing, ...byImportance].slice(0, AIRPORT_SEARCH_LIMIT);
}

const hasWords = (name: string, query: string): boolean =>
  ` ${name.replace(/[^\p{L}\p{N}]+/gu, ' ')} `.includes(` ${query} `);

const moreImportantFirst = (a: AirportSummary, b: AirportSummary): number =>
  Number(b.hasProcedures) - Number(a.hasProcedures) || b.runwayCount - a.runwayCount;

const searchTexts = oncePerObject((airports: readonly AirportSummary[]) =>
  airports.map((airport) => ({
    airport,
    listed: fold(airport.icao),
    official: fold(airport.icaoCode ?? ''),
    name: fold(airport.name),
  })),
);

/** Letters of their own, and not ones with accents. */
const PLAIN_LETTERS: Record<string, string> = {
  Æ: 'AE',
  Œ: 'OE',
  Ø: 'O',
  Ł: 'L',
  Đ: 'D',
  Ð: 'D',
  Þ: 'TH',
};

/** Upper case as English keyboards write it, so that "zurich" finds Zürich, and "lodz" Łódź. */
const fold = (text: string): string =>
  text
    .normalize('NFKD')
    .replace(/\p{M}/gu, '')
    .toUpperCase()
    .replace(/[ÆŒØŁĐÐÞ]/g, (letter) => PLAIN_LETTERS[letter] ?? letter);
