/*
 * Runs the cache queries and the fix resolver against a real test database that one `beforeAll`
 * fills for the whole suite. The records are chosen as near misses: namesakes far apart, points on
 * both sides of the date line, and airway names that contain one another. A later test adds
 * beacons to the same tables, so the order of the tests matters.
 */
import type { Airspace } from '@common/nav/airspace';
import type { AirwaySegment } from '@common/nav/airway';
import type { FixSection } from '@common/nav/procedures';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { createCifpFixResolver } from './fixResolver';
import { createNavQueries } from './navQueries';
import { insertAirspaces, insertAirways, insertNavaids, insertWaypoints } from './navTables';
import { navaid, openTestCache, waypoint } from './testCache';

const airway = (name: string): AirwaySegment => ({
  name,
  fromFix: 'AAA',
  fromRegion: 'K1',
  fromNavaidType: 3,
  toFix: 'BBBBB',
  toRegion: 'K1',
  toNavaidType: 11,
  isHigh: true,
  baseFl: 180,
  topFl: 450,
  direction: 0,
});

const airspace = (name: string, coordinates: Airspace['coordinates']): Airspace => ({
  class: 'C',
  name,
  upperLimit: 'FL195',
  lowerLimit: 'GND',
  coordinates,
});

/**
 * A closed ring of three corners; the box around it measures one degree each way.
 */
const square = (lat: number, lon: number): Airspace['coordinates'] => [
  [lon, lat],
  [lon + 1, lat],
  [lon + 1, lat + 1],
  [lon, lat],
];

describe('queries of the navigation cache', () => {
  const { connection, remove } = openTestCache();
  const queries = createNavQueries(connection);

  beforeAll(() => {
    insertWaypoints(connection, [
      waypoint('CF16L', 40, -75, { region: 'KPHL' }),
      waypoint('CF16L', 47.5, -122.3, { region: 'KSEA' }),
      waypoint('TWICE', 47, -122, { region: 'KSEA' }),
      waypoint('TWICE', 45, -120),
      waypoint('PACIF', 0, -179.5),
      waypoint('FARFX', 60, 10, { areaCode: 'EN' }),
    ]);
    insertNavaids(connection, [
      navaid('SEA', 47.4, -122.3, { name: 'SEATTLE', type: 'VORTAC' }),
      navaid('SEA', -30, 20, { country: 'FA' }),
      navaid('ISEA', 47.45, -122.31, {
        type: 'ILS',
        region: 'K1',
        associatedAirport: 'KSEA',
        associatedRunway: '16L',
        bearing: 180.5,
      }),
      navaid('WEST', 10, 179.8),
      navaid('EAST', 10, -179.8, { type: 'NDB' }),
    ]);
    insertAirways(connection, ['J1', 'J1-J2', 'Q5-J1', 'J10'].map(airway));
    // Both FIJI rings reach past the date line, and EMPTY has no ring from which a box could be
    // made.
    insertAirspaces(connection, [
      airspace('SEATTLE', square(47, -123)),
      airspace('FIJI', [...square(-18, 179), [-179, -18]]),
      // The same ground, higher up.
      { ...airspace('FIJI', [...square(-18, 179), [-179, -18]]), lowerLimit: 'FL195' },
      airspace('EMPTY', []),
    ]);
  });
  afterAll(remove);

  const idsOf = (found: { id: string }[]) => found.map(({ id }) => id);
  const namesOf = (found: { name: string }[]) => found.map(({ name }) => name);

  it('gives back what was stored', () => {
    expect(queries.selectNavaidsByRunway('ksea', '16l')[0]).toMatchObject({
      id: 'ISEA',
      type: 'ILS',
      bearing: 180.5,
      glidepathAngle: null,
    });
    // Comparing the whole leg also shows that `isHigh`, stored as a number, comes back as a
    // boolean.
    const airways: AirwaySegment[] = [];
    queries.visitAirways((segment) => airways.push(segment));
    expect(airways[0]).toEqual(airway('J1'));
    expect(queries.selectAllAirspaces()[0]).toEqual(airspace('SEATTLE', square(47, -123)));
    // The two VORs are the southern SEA and WEST. This has to run before the CF beacons are
    // inserted below, which would raise the counts.
    expect(queries.countNavaidsByType()).toEqual({ VORTAC: 1, VOR: 2, ILS: 1, NDB: 1 });
  });

  it('matches the two-letter region, then the place, then fixes of the airways', () => {
    const seattle = { latitude: 47.45, longitude: -122.3 };
    // Two airports have a CF16L, and the place decides between them. The next line gives the
    // airport code as the region and finds nothing.
    expect(queries.findWaypointByIdRegion('cf16l', 'k1', seattle)?.region).toBe('KSEA');
    expect(queries.findWaypointByIdRegion('CF16L', 'KSEA')).toBeNull();
    expect(queries.findWaypointByIdRegion('TWICE', 'K1')?.region).toBe('ENRT');
    expect(queries.findNavaidByIdRegion('SEA', 'FA')?.latitude).toBe(-30);
  });

  it('finds the nearest namesake, across the date line too, up to the distance given', () => {
    // The two points are one degree apart on the equator, about 60 miles: 120 reaches across the
    // date line and 59 falls short.
    expect(queries.getWaypointNearestById('PACIF', 0, 179.5, 120)?.longitude).toBe(-179.5);
    expect(queries.getWaypointNearestById('PACIF', 0, 179.5, 59)).toBeNull();
    expect(queries.getNavaidNearestById('sea', 40, -120, 1000)?.name).toBe('SEATTLE');
  });

  it('searches circles across the date line and around a pole', () => {
    const place = { latitude: 10, longitude: 179.9 };
    // WEST is about 6 miles from the place and EAST about 18, so a radius of 30 holds both and one
    // of 10 only WEST.
    expect(idsOf(queries.selectNavaidsInRadius(place, 30, ['VOR', 'NDB']))).toEqual([
      'WEST',
      'EAST',
    ]);
    expect(idsOf(queries.selectNavaidsInRadius(place, 30, ['NDB']))).toEqual(['EAST']);
    expect(idsOf(queries.selectNavaidsInRadius(place, 10, ['VOR', 'NDB']))).toEqual(['WEST']);
    const pole = { latitude: 90, longitude: 0 };
    // FARFX at latitude 60 is 30 degrees, or about 1,800 miles, from the pole; its longitude plays
    // no part.
    expect(idsOf(queries.selectWaypointsInRadius(pole, 1805))).toEqual(['FARFX']);
    // Meridians run together: a circle spans more of them ahead of its middle than beside it.
    const south = { latitude: 50, longitude: -40.5 };
    // FARFX is 50.5 degrees of longitude away but only some 1,790 miles. Along latitude 50 itself
    // the circle reaches about 47.5 degrees, so a box of that width would miss it.
    expect(idsOf(queries.selectWaypointsInRadius(south, 1800))).toContain('FARFX');
    // Two records share the name, and both must stay: duplicates are told by row id, not by name.
    expect(namesOf(queries.selectAirspacesNearPoint(-17.5, 179.9, 60))).toEqual(['FIJI', 'FIJI']);
    const seattle = [46, 48, -124, -121] as const;
    expect(namesOf(queries.selectAirspacesInBounds(...seattle, ['C', 'D']))).toEqual(['SEATTLE']);
    expect(queries.selectAirspacesInBounds(...seattle, ['P'])).toEqual([]);
  });

  it('finds an airway among the names that share a leg', () => {
    // J10 contains the text J1 but is another airway, so it must not appear.
    expect(namesOf(queries.selectAirwaysByName('j1'))).toEqual(['J1', 'J1-J2', 'Q5-J1']);
  });

  it('searches identifiers and navaid names', () => {
    // The text occurs inside the name SEATTLE, not in the identifier. Below, both CF16L fixes
    // match and the limit keeps one.
    expect(idsOf(queries.searchNavaidsByText('eatt'))).toEqual(['SEA']);
    expect(idsOf(queries.searchWaypointsByText('f1', 1))).toEqual(['CF16L']);
  });

  it('places the fixes of procedures', () => {
    const runwayEnd = { latitude: 47.46, longitude: -122.3, headingDeg: 180, lengthNm: 2 };
    const resolve = createCifpFixResolver(queries, {
      icao: 'KSEA',
      airport: { latitude: 47.45, longitude: -122.3 },
      runwayEnds: ['9', '08T'].map((name) => ({ ...runwayEnd, name, elevationFt: 430 })),
    });
    // The end is given as `9`, so this passes only through the retry without the leading zero.
    expect(resolve('RW09', 'K1', 'P')).toEqual({ latitude: 47.46, longitude: -122.3 });
    expect(resolve('RW08T', 'K1', 'P')).not.toBeNull();
    expect(resolve('RW16L', 'K1', 'P')).toBeNull();
    expect(resolve('CF16L', 'K1', 'P')).toEqual({ latitude: 47.5, longitude: -122.3 });
    // No SEA is stored for K9, so the nearest one within 500 miles of the airport is taken. FARFX
    // is too far away for that, and without an airport position there is no such fallback.
    expect(resolve('SEA', 'K9', 'D')).toEqual({ latitude: 47.4, longitude: -122.3 });
    expect(resolve('FARFX', 'XX', 'E')).toBeNull();
    expect(createCifpFixResolver(queries, { icao: 'KSEA' })('SEA', 'K9', 'D')).toBeNull();
  });

  it('takes the beacon of the kind that a procedure names, and no mast of an ILS for one', () => {
    // The TACAN lies closer to the airport than the VOR, and the terminal NDB closer than the
    // other NDB, so distance alone would give wrong answers for D and B.
    insertNavaids(connection, [
      navaid('CF', 45.78, 3.19, { country: 'LF' }),
      navaid('CF', 45.786, 3.16, { country: 'LF', type: 'TACAN' }),
      navaid('CF', 45.8, 3.36, { country: 'LF', type: 'NDB' }),
      navaid('CF', 45.79, 3.18, { country: 'LF', type: 'NDB', region: 'LFLC' }),
      ...(['GS', 'ILS'] as const).map((type, index) =>
        navaid('CF', 45.781 + index / 1000, 3.15, {
          ...{ country: 'LF', type, region: 'LF', associatedAirport: 'LFLC' },
        }),
      ),
    ]);
    const airport = { latitude: 45.785, longitude: 3.16 };
    const resolve = createCifpFixResolver(queries, { icao: 'LFLC', airport });
    const latitudeOf = (type: FixSection) => resolve('CF', 'LF', type)?.latitude;
    // In order: the VOR, the NDB outside the airport's terminal area, the airport's own NDB, and
    // the ILS rather than the GS.
    expect(['D', 'B', 'N', 'I'].map((type) => latitudeOf(type as FixSection))).toEqual([
      45.78, 45.8, 45.79, 45.782,
    ]);
    const other = { type: 'ILS', associatedAirport: 'LFLC', associatedRunway: '26' } as const;
    insertNavaids(connection, [navaid('CF', 45.79, 3.18, { country: 'LF', ...other })]);
    // Two localizers of LFLC are now called CF, and the runway picks the one just added.
    expect(resolve('CF', 'LF', 'I', '26')?.latitude).toBe(45.79);
  });

  it("never takes a neighbouring airport's fix for an airport's own", () => {
    const place = { latitude: 47.5, longitude: -122.29 };
    const resolve = createCifpFixResolver(queries, { icao: 'KBFI', airport: place });
    // KSEA's CF16L is less than half a mile from this airport and is still refused. For TWICE, the
    // en-route fix wins over KSEA's much nearer one.
    expect(resolve('CF16L', 'K1', 'P')).toBeNull();
    expect(resolve('TWICE', 'K1', 'P')).toEqual({ latitude: 45, longitude: -120 });
  });
});
