/*
 * Checks which airports each filter lets through and in what order they are answered. All cases
 * share one list of airports and one set of permissive filters, of which each case overrides a
 * few. A fixed random source makes the draw predictable.
 */
import type { AirportSummary } from '@common/airports/airport';
import { destinationPoint } from '@common/geo/greatCircle';
import { expect, test } from 'vitest';
import { CLASS_PROFILE_DEFAULTS } from '../../performance/performanceProfile';
import { pickRandomDestinations, type RandomRouteFilters } from './pickRandomDestinations';

const origin = { latitude: 50, longitude: 8 };
/**
 * Places an airport due east of the origin at the given distance. `more` is spread last, so it
 * overrides the defaults of a long paved runway in Germany.
 */
const airport = (icao: string, distanceNm: number, more: Partial<AirportSummary> = {}) =>
  ({
    ...{ icao, ...destinationPoint(origin, 90, distanceNm), type: 'land', isCustom: false },
    ...{ longestRunwayM: 2500, surfaceType: 'paved', country: 'Germany', ...more },
  }) as AirportSummary;

/**
 * Also part of the list below, at distance 0 and within the default range, so the cases show that
 * the departure is never proposed.
 */
const home = airport('HOME', 0);
/**
 * FAR stands before NEAR on purpose for the sorting: a result in list order would fail.
 */
const airports = [
  home,
  airport('FAR', 400),
  airport('NEAR', 100),
  airport('ABROAD', 200, { country: 'Austria' }),
  airport('NOWHERE', 210, { country: '' }),
  airport('CUSTOM', 220, { isCustom: true }),
  airport('SHORT', 230, { longestRunwayM: 1499 }),
  airport('GRASS', 240, { surfaceType: 'unpaved' }),
  airport('UNKNOWN', 250, { longestRunwayM: null }),
  airport('HELI', 260, { type: 'heliport' }),
  airport('SMALL', 270, { longestRunwayM: 2000, country: '' }),
];
const everything: RandomRouteFilters = {
  ...{ category: 'jet', minNm: 0, maxNm: 1000, scope: 'any', customOnly: false },
  ...{ atcOnly: false, weather: [], aircraftType: null, gradients: CLASS_PROFILE_DEFAULTS.jet },
};
/**
 * A random value of 0 takes the first remaining candidate each time, so the draw follows the list.
 * GRASS is staffed as well as NEAR, yet a jet gets only NEAR because the other runway is unpaved.
 */
const pick = (filters: Partial<RandomRouteFilters>) =>
  pickRandomDestinations(
    airports,
    home,
    { ...everything, ...filters },
    { weather: new Map([['FAR', ['snow', 'fog']]]), staffed: new Set(['NEAR', 'GRASS']) },
    () => 0,
  ).map(({ airport: { icao } }) => icao);

// With no filters a jet has six candidates, and the limit of five leaves out SMALL, the last in
// the list. From 225 nautical miles on fewer remain, so SMALL appears. NOWHERE has no country and
// is missing from both the domestic and the international results.
test.each<[Partial<RandomRouteFilters>, string[]]>([
  [{}, ['NEAR', 'ABROAD', 'NOWHERE', 'CUSTOM', 'FAR']],
  // The first five of the list, the nearest first.
  [{ category: 'prop' }, ['NEAR', 'ABROAD', 'NOWHERE', 'CUSTOM', 'FAR']],
  [{ minNm: 225 }, ['SMALL', 'FAR']],
  [{ aircraftType: 'A333', minNm: 225 }, ['FAR']],
  [{ category: 'turboprop', minNm: 225 }, ['SHORT', 'SMALL', 'FAR']],
  [{ category: 'prop', minNm: 225 }, ['SHORT', 'GRASS', 'SMALL', 'FAR']],
  [{ scope: 'domestic' }, ['NEAR', 'CUSTOM', 'FAR']],
  [{ scope: 'international' }, ['ABROAD']],
  [{ customOnly: true }, ['CUSTOM']],
  [{ atcOnly: true }, ['NEAR']],
  [{ weather: ['fog', 'clear'] }, ['FAR']],
  [{ maxNm: 99 }, []],
])('who asks for %j is sent to %j', (filters, icaos) => {
  expect(pick(filters)).toEqual(icaos);
});
