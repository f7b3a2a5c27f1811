import type { AirportSummary } from '@common/airports/airport';

/** Airports that "ed" finds in every way there is, and some that it doesn't. */
export const TEST_AIRPORTS = [
  ['KEDW', 'Edwards'],
  ['EDDM', 'Munich'],
  ['ED', 'Little Field'],
  ['XEDX', 'Contained'],
  ['LSZH', 'Zürich'],
  ['KORD', 'Red Oak'],
  ['EDDB', 'Berlin'],
].map(([icao, name]) => ({ icao, name }) as AirportSummary);
