import { expect, test } from 'vitest';
import { searchAirports } from './searchAirports';
import { TEST_AIRPORTS } from './testAirports';

test.each([
  [' e ', []],
  // The code itself, codes that begin so, codes that contain it, names; each in the list's order.
  [' ed ', ['ED', 'EDDM', 'EDDB', 'KEDW', 'XEDX', 'KORD']],
  ['zurich', ['LSZH']],
  ['ZÜR', ['LSZH']],
])('"%s" finds %j', (text, icaos) => {
  expect(searchAirports(TEST_AIRPORTS, text).map(({ icao }) => icao)).toEqual(icaos);
});

test('of many matches the eight best are given', () => {
  const many = Array.from({ length: 20 }, () => TEST_AIRPORTS).flat();
  const found = searchAirports(many, 'ED').map(({ icao }) => icao);
  expect(found).toEqual(Array.from({ length: 8 }, () => 'ED'));
});
