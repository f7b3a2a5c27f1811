/*
 * Checks the navigation lookups against a real test cache rather than mocked queries. The rows are
 * inserted once, while the module loads, and all tests read the same ones, so a new row can change
 * the result of another test. The cache is removed after the last test.
 */
import { afterAll, expect, it } from 'vitest';
import { createNavQueries } from './cache/navQueries';
import { insertAirways, insertNavaids, insertWaypoints } from './cache/navTables';
import { navaid, openTestCache, waypoint } from './cache/testCache';
import { createNavLookups } from './navLookups';

const { connection, remove } = openTestCache();
afterAll(remove);

const leg = (fromFix: string, toFix: string) => ({
  name: 'J1',
  fromFix,
  fromRegion: 'K1',
  fromNavaidType: 11 as const,
  toFix,
  toRegion: 'K1',
  toNavaidType: 11 as const,
  isHigh: true,
  baseFl: 180,
  topFl: 450,
  direction: 0 as const,
});

insertWaypoints(connection, [
  waypoint('AAAAA', 47, -122),
  waypoint('BBBBB', 48, -122),
  waypoint('DDDDD', 50, -122),
  waypoint('EEEEE', 51, -122),
  waypoint('FAROF', 10, 100, { areaCode: 'VT', description: '4530263 FAR OFF' }),
]);
insertNavaids(connection, [
  navaid('IKD', 40, -73, { type: 'DME', name: 'KENNEDY DME-ILS' }),
  navaid('KD', 40, -73, { type: 'DME', name: 'KDME-ILS' }),
  navaid('LOCA', 40, -73, { type: 'LOC', name: 'FAR LOCALIZER' }),
]);
// CCCCC is missing from the waypoints on purpose, so both legs that touch it have to drop out.
insertAirways(connection, [leg('AAAAA', 'BBBBB'), leg('BBBBB', 'CCCCC'), leg('CCCCC', 'DDDDD')]);
// A second insert must add to the airway, as its leg is expected beside AAAAABBBBB.
insertAirways(connection, [leg('DDDDD', 'EEEEE')]);
const lookups = createNavLookups(createNavQueries(connection));

it('leaves out the DMEs that belong to an ILS', () => {
  // KENNEDY DME-ILS has a space before DME-ILS and is dropped; in KDME-ILS the letters belong to a
  // longer word, so KD stays.
  expect(lookups.getDMEsInRadius(40, -73, 10).map(({ id }) => id)).toEqual(['KD']);
});

it('leaves out the legs of an airway that end at a fix nobody knows', () => {
  const legs = lookups.getAirwaySegments('J1').map(({ fromFix, toFix }) => fromFix + toFix);
  expect(legs).toEqual(['AAAAABBBBB', 'DDDDDEEEEE']);
});

it('places a fix by region, or near a place', () => {
  const near = { latitude: 12, longitude: 104 };
  expect(lookups.resolveWaypointCoords('FAROF', 'VT')).toEqual({ latitude: 10, longitude: 100 });
  expect(lookups.resolveWaypointCoords('FAROF', 'K1')).toBeNull();
  // The region still doesn't match, but FAROF lies roughly 265 NM from the given place, within the
  // 500 NM of the fallback.
  expect(lookups.resolveWaypointCoords('FAROF', 'K1', near)).toEqual({
    latitude: 10,
    longitude: 100,
  });
  expect(lookups.resolveNavaidCoords('KD', 'K1')).toMatchObject({ type: 'DME' });
});

it('searches navaids before fixes, up to the limit', () => {
  const hits = (limit: number) => lookups.searchNavaids('far', limit);
  // The localizer is reported as ILS, and the fix takes its description as name.
  expect(hits(20)).toMatchObject([
    { type: 'ILS', id: 'LOCA' },
    { type: 'WAYPOINT', name: '4530263 FAR OFF', frequency: null },
  ]);
  // One navaid already fills the limit, so fixes are not searched.
  expect(hits(1)).toHaveLength(1);
});
