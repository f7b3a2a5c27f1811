/*
 * Tests the order, the letter folding and the limit of the airport search.
 */
import { expect, test } from 'vitest';
import type { AirportSummary } from './airport';
import { searchAirports } from './searchAirports';
import { TEST_AIRPORTS } from './testAirports';

// Trimmed, " e " is one letter and below the minimum of two, so it finds nothing.
test.each([
  [' e ', []],
  // The code itself, codes that begin so, codes that contain it, names; each in the list's order.
  [' ed ', ['ED', 'EDDM', 'EDDB', 'KEDW', 'XEDX', 'KORD']],
  ['zurich', ['LSZH']],
  ['ZÜR', ['LSZH']],
  ['ukoo', ['XUA0001']],
])('"%s" finds %j', (text, icaos) => {
  expect(searchAirports(TEST_AIRPORTS, text).map(({ icao }) => icao)).toEqual(icaos);
});

// Decomposing strips accents, as from ó, but leaves ł, ø, đ, ð, þ and æ whole; these need the
// table of plain letters. The full-width row matches by code, not by name.
test.each([
  ['Wroclaw', 'Port Lotniczy Wrocław'],
  ['lodz', 'Łódź'],
  ['TROMSO', 'Tromsø'],
  ['vaernes', 'Værnes'],
  ['Tudman', 'Franjo Tuđman'],
  ['saudarkrokur', 'Sauðárkrókur'],
  ['thorshofn', 'Þórshöfn'],
  ['ＺＢＡＡ', 'Beijing'],
  ['Tromsø', 'Tromsø'],
])('"%s" finds %s', (text, name) => {
  const airports = [
    { icao: 'EDDB', name: 'Berlin' },
    { icao: 'ZBAA', name },
  ] as AirportSummary[];
  expect(searchAirports(airports, text)).toEqual([airports[1]]);
});

test('of airports by name, whole words come first, and then the important ones', () => {
  // "Parish" merely contains the query, so 7LA4 comes last despite its procedures and nine
  // runways. Among whole words procedures decide first, then runways: 4 before 3.
  const airports = [
    ['7LA4', 'Vermilion Parish', true, 9],
    ['KPHT', 'Henry County / Paris', false, 2],
    ['LFPB', 'Paris-Le Bourget', true, 3],
    ['LFPG', 'Paris Charles de Gaulle', true, 4],
  ].map(
    ([icao, name, hasProcedures, runwayCount]) =>
      ({ icao, name, hasProcedures, runwayCount }) as AirportSummary,
  );
  expect(searchAirports(airports, 'paris').map(({ icao }) => icao)) //
    .toEqual(['LFPG', 'LFPB', 'KPHT', '7LA4']);
});

test('of many matches the eight best are given', () => {
  // Each copy holds one exact match, so twenty of them compete for the eight places and push out
  // all weaker matches.
  const many = Array.from({ length: 20 }, () => TEST_AIRPORTS).flat();
  const found = searchAirports(many, 'ED').map(({ icao }) => icao);
  expect(found).toEqual(Array.from({ length: 8 }, () => 'ED'));
});
