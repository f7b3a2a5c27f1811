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
  ['XUA0001', 'Odesa', 'UKOO'],
].map(([icao, name, icaoCode]) => ({ icao, name, icaoCode }) as AirportSummary);
