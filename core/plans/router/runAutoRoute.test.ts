/*
 * Runs the whole route search on a small invented network and checks the route text, the
 * distances, the procedures and the trace of passes. `find` fills a request with defaults, parses
 * it as a real one and hands it to the search; `routeText` keeps just the text of the result. The
 * tests share one cache, filled once before them, so a fix or leg that is moved for one test can
 * change the routes of others.
 */
import type { AirwaySegment } from '@common/nav/airway';
import type { AutoRouteRequest, ProcedureJoin } from '@common/plan/autoRoute';
import { autoRouteRequestSchema } from '@common/plan/autoRouteRequestSchema';
import type { NatTrack } from '@common/plan/natTracks';
import { createNavQueries } from '@core/navdata/cache/navQueries';
import {
  insertAirspaces,
  insertAirways,
  insertNavaids,
  insertWaypoints,
} from '@core/navdata/cache/navTables';
import { navaid, openTestCache, waypoint } from '@core/navdata/cache/testCache';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { toAutoRouteInput } from './autoRouteInput';
import { createRouteSearch } from './runAutoRoute';

/**
 * From west to east, 39 miles to the degree:
 *
 *             NORTA ------ NORTB
 *           /                   \
 *     WESTA --- MIDDL --- EASTA <- VOR    GAPPA --- GAPPB
 *
 * and 40° farther west, with two fixes in the ocean between, ISLEB --- ISLEA. Farther south, the way
 * from BENDA to BENDC bends a little. Farther still, ASIDE lies off the way from AHEAD to an airport.
 * Then the way from LONGA to ENDIN has a corner at LONGC, which another airway cuts off. Beyond the
 * equator, a long way from ROUNA to ROUNF leads round by ROUNC and ROUND between two of its fixes.
 * Farthest south, low airways leave 735 miles to fly direct from SPANA to SPANC, by one of two SPANBs.
 * Far north, an airway leads round the ocean from ISLEB to WESTA.
 */
const LEGS = [
  'UL9 245-660 WESTA-MIDDL',
  'UL9-UT3 245-660 MIDDL-EASTA',
  'Y5 60-245 WESTA-MIDDL',
  'Y5 60-245 MIDDL-EASTA',
  'Q7 245-660 VOR>EASTA',
  'UN1 245-660 WESTA-NORTA',
  'UN1 245-660 NORTA-NORTB',
  'UN1 245-660 NORTB-VOR',
  'UB4 245-660 GAPPA-GAPPB',
  'UC1 245-660 BENDA-BENDB',
  'UC1 245-660 BENDB-BENDC',
  'UR1 245-660 ISLEB-ISLEA',
  'UH1 245-660 AHEAD-AHEAE',
  'UH2 245-660 ASIDE-ASIDF',
  'UK1 245-660 LONGA-LONGB',
  'UK1 245-660 LONGB-LONGC',
  'UK1 245-660 LONGC-ENDIN',
  'UK2 245-660 LONGB-ENDIN',
  'UZ1 245-660 ROUNA-ROUNB',
  'UZ1 245-660 ROUNB-ROUNC',
  'UZ1 245-660 ROUNC-ROUND',
  'UZ1 245-660 ROUND-ROUNE',
  'UZ1 245-660 ROUNE-ROUNF',
  'Y9 60-245 SPANA-SPANB',
  'Y9 60-245 SPANB-SPANC',
  'UT1 245-660 ISLEB-POLAA',
  'UT1 245-660 POLAA-POLAB',
  'UT1 245-660 POLAB-WESTA',
];

/**
 * Reads a line of LEGS: 'Q7 245-660 VOR>EASTA' becomes a high airway from FL 245 to FL 660 that
 * may be flown from VOR to EASTA and not back, while '-' allows both ways. An airway that tops out
 * at FL 245, such as Y5, is a low one. A line that doesn't match raises no error but gives empty
 * names and levels that are not numbers.
 */
function segment(leg: string): AirwaySegment {
  const [, name = '', base, top, fromFix = '', way, toFix = ''] =
    /^(\S+) (\d+)-(\d+) (\w+)([->])(\w+)$/.exec(leg) ?? [];
  const isHigh = Number(top) > 245;
  const direction = way === '>' ? 1 : 0;
  const ends = { fromFix, fromRegion: 'K1', toFix, toRegion: 'K1' };
  const typeOf = (fix: string) => (fix === 'VOR' ? 3 : 11);
  const types = { fromNavaidType: typeOf(fromFix), toNavaidType: typeOf(toFix) } as const;
  return { name, ...ends, ...types, isHigh, baseFl: Number(base), topFl: Number(top), direction };
}

const airport = (icao: string, longitude: number) => ({ icao, name: '', latitude: 50, longitude });
const WEST = airport('WEST', -0.3);
const MIDDLE = airport('MIDD', 4.3);
const EAST = airport('EAST', 6.3);
const FAR_EAST = airport('FARE', 10.3);
const ISLAND = airport('ISLE', -42.3);

describe('the automatic router', () => {
  const { connection, remove } = openTestCache();
  // Made before the tables are filled, so nothing may be searched until `beforeAll` has run.
  const search = createRouteSearch(createNavQueries(connection));

  beforeAll(() => {
    // WESTA and SPANB are here twice. The legs mean those in K1; the ones in K2 are namesakes that
    // must not be mistaken for them. 50N40 stands exactly where ISLEA does.
    insertWaypoints(connection, [
      waypoint('WESTA', 58, -38, { areaCode: 'K2' }),
      waypoint('WESTA', 50, 0),
      waypoint('LONER', 50, -1),
      waypoint('MIDDL', 50, 2),
      waypoint('EASTA', 50, 4),
      waypoint('NORTA', 51.2, 1),
      waypoint('NORTB', 51.2, 5),
      waypoint('GAPPA', 50, 8),
      waypoint('GAPPB', 50, 10),
      waypoint('BENDA', 45, 8),
      waypoint('BENDB', 45.12, 10),
      waypoint('BENDC', 45, 12),
      waypoint('AHEAD', 40, 0.3),
      waypoint('AHEAE', 40, -0.3),
      waypoint('ASIDE', 41.1, 7.5),
      waypoint('ASIDF', 41.2, 7.5),
      waypoint('LONGA', 30, 0),
      waypoint('LONGB', 30, 4),
      waypoint('LONGC', 30, 4.58),
      waypoint('ENDIN', 30.48, 4.73),
      waypoint('ROUNA', -10, 0),
      waypoint('ROUNB', -10, 7),
      waypoint('ROUNC', -7.5, 9),
      waypoint('ROUND', -7.5, 15),
      waypoint('ROUNE', -10, 17),
      waypoint('ROUNF', -10, 28),
      waypoint('SPANA', -40, 0),
      waypoint('SPANB', -40, 8),
      waypoint('SPANB', -43, 1, { areaCode: 'K2' }),
      waypoint('SPANC', -40, 16),
      waypoint('POLAA', 62, -35),
      waypoint('POLAB', 62, -7),
      waypoint('5015N', 50, -15),
      waypoint('50N30', 50, -30),
      waypoint('ISLEA', 50, -40),
      waypoint('50N40', 50, -40),
      waypoint('ISLEB', 50, -42),
    ]);
    insertNavaids(connection, [navaid('VOR', 50, 6)]);
    insertAirways(connection, LEGS.map(segment));
    // A small triangle across the 50th parallel, between MIDDL and EASTA. It begins at FL 300, so
    // the usual 29,000 feet of `find` pass below it and 35,000 feet lead through.
    insertAirspaces(connection, [
      {
        class: 'P',
        name: 'EASTERN RANGE',
        lowerLimit: 'FL 300',
        upperLimit: 'UNL',
        coordinates: [
          [2.9, 49.9],
          [3.1, 49.9],
          [3, 50.1],
          [2.9, 49.9],
        ],
      },
    ]);
  });
  afterAll(remove);

  function find(wishes: Partial<AutoRouteRequest>, tracks: NatTrack[] = []) {
    const request = { departure: WEST, arrival: EAST, cruiseAltitudeFt: 29_000, ...wishes };
    return search({
      input: toAutoRouteInput(autoRouteRequestSchema.parse(request)),
      tracks,
      generation: 1,
    });
  }

  const routeText = (...args: Parameters<typeof find>) => find(...args).result?.routeText;

  it('follows the airways whose level, direction and class fit', () => {
    const byAirways = (wishes: Partial<AutoRouteRequest>) =>
      routeText({ directLegs: false, ...wishes });
    // UL9 ends at EASTA, and Q7 may be flown only from VOR, so eastbound the way by airways alone
    // is the northern one. Westbound, Q7 and UL9 join up.
    expect(byAirways({})).toBe('WESTA UN1 VOR');
    expect(byAirways({ departure: EAST, arrival: WEST })).toBe('VOR Q7 EASTA UL9 WESTA');
    expect(byAirways({ cruiseAltitudeFt: 10_000 })).toBe('WESTA Y5 EASTA');

    // FL 245 is both the top of Y5 and the base of UL9, so both fit and the wished class decides.
    const both = { arrival: MIDDLE, cruiseAltitudeFt: 24_500 };
    expect(byAirways(both)).toBe('WESTA UL9 EASTA');
    expect(byAirways({ ...both, airways: 'low' })).toBe('WESTA Y5 EASTA');
  });

  it('keeps clear of restricted airspace at its level when asked to', () => {
    const through = { arrival: EAST, cruiseAltitudeFt: 35_000 };
    expect(routeText(through)).toBe('WESTA UL9 MIDDL DCT VOR');
    const clear = { ...through, restrictedAirspace: 'avoid' } as const;
    // UN1 runs at 51.2 degrees north, well clear of the range. At 29,000 feet, the same wish
    // changes nothing about the way along the parallel.
    expect(routeText(clear)).toBe('NORTB UN1 VOR');
    expect(routeText({ ...clear, cruiseAltitudeFt: 29_000 })).toBe('WESTA UL9 EASTA DCT VOR');
  });

  it('keeps to airways that lead far round for pilots who want no direct legs', () => {
    const departure = airport('NEAR', 0.45);
    expect(routeText({ departure })).toContain('DCT');
    // Without direct legs, the first pass is returned as soon as it finds a route, however far
    // round it leads.
    expect(routeText({ departure, directLegs: false })).toBe('WESTA UN1 VOR');
  });

  it('flies direct where airways end or lead too far round, but not to save a few miles', () => {
    const passes = (wishes: Partial<AutoRouteRequest>) =>
      find(wishes).trace.map((line) => line.replace(/ \(\d+ms\)$/, ''));
    // No airway joins EASTA to GAPPA, so the second pass runs even for pilots who want no direct
    // legs. Its 409 miles are about the straight distance, well within a tenth and 20 miles more,
    // so no pass for short cuts follows.
    const acrossGap = [
      'airways: none',
      'airways and direct legs: 409 nm, WESTA UL9 EASTA DCT GAPPA UB4 GAPPB',
    ];
    expect(passes({ arrival: FAR_EAST })).toEqual(acrossGap);
    expect(passes({ arrival: FAR_EAST, directLegs: false })).toEqual(acrossGap);
    // The airways may be 5 percent longer than the other route: 1.05 times 255 is 268, and 337 is
    // more, so the direct legs win.
    expect(passes({})).toEqual([
      'airways: 337 nm, WESTA UN1 VOR',
      'airways and direct legs: 255 nm, WESTA UL9 EASTA DCT VOR',
    ]);
    expect(routeText({})).toBe('WESTA UL9 EASTA DCT VOR');

    const alongBend: Partial<AutoRouteRequest> = {
      departure: { ...airport('BEND', 7.7), latitude: 45 },
      arrival: { ...airport('BENE', 12.3), latitude: 45 },
      airways: 'low',
    };
    // Here the limit is 1.05 times 195, about 205 miles, so the 196 miles by airway are kept.
    expect(passes(alongBend)).toEqual([
      'airways: 196 nm, BENDA UC1 BENDC',
      'airways and direct legs: 195 nm, BENDA DCT BENDC',
    ]);
    expect(routeText(alongBend)).toBe('BENDA UC1 BENDC');
  });

  it('takes short cuts on long flights, of which a tenth is many miles', () => {
    const departure = { ...airport('LONG', -0.1), latitude: -10 };
    const arrival = { ...airport('HAUL', 28.1), latitude: -10 };
    // From ROUNB to ROUNE the airway takes some 739 miles, the direct leg 591. Counted 1.35 times,
    // that leg is 798 and loses; counted 1.15 times, in the pass for short cuts, it is 680 and
    // wins. That pass runs because the airports are over 1000 miles apart.
    expect(routeText({ departure, arrival })).toBe('ROUNA UZ1 ROUNB DCT ROUNE UZ1 ROUNF');
    expect(routeText({ departure, arrival, directLegs: false })).toBe('ROUNA UZ1 ROUNF');
    // The flight is as long where its procedures leave less of the route.
    const [routeFrom, routeTo] = [17, 28].map((longitude) => ({ latitude: -10, longitude }));
    // The route itself spans some 650 miles here, but the limit for short cuts is measured between
    // the airports, some 1670 miles apart.
    const { trace } = find({ departure, arrival, routeFrom, routeTo });
    expect(trace.at(-1)).toMatch(/^short cuts/);
    // Airways that lead past the airport and back.
    const before = { ...arrival, longitude: 27 };
    // ROUNF lies 59 miles past this airport, so the way turns right round there on legs long
    // enough to count, and doublesBack turns the pass by airways down. Without direct legs that
    // check is left out.
    expect(routeText({ departure, arrival: before })).toContain('DCT');
    expect(routeText({ departure, arrival: before, directLegs: false })).toBe('ROUNA UZ1 ROUNF');
  });

  it('leaves fixes and procedures out on a short hop', () => {
    const departure = { ...WEST, latitude: 50.4 };
    const arrival = { ...airport('NEAR', 0.4), latitude: 50.4 };
    const away: ProcedureJoin = { ...airport('', -1), id: 'AWAY', procedure: '', transition: null };
    // The airports are 0.7 degrees apart, some 27 miles, while WESTA lies 24 miles off to the
    // south. A route without fixes has an empty text, which is written as DCT.
    expect(find({ departure, arrival, exits: [away] }).result).toEqual({
      routeText: 'DCT',
      distanceNm: expect.closeTo(27, 0),
    });
    // From an airport to itself is less than a mile, so the search returns before any pass and the
    // trace stays empty.
    expect(find({ arrival: WEST })).toEqual({ result: null, trace: [] });
  });

  it('leaves an airway for another one before it turns a sharp corner', () => {
    const departure = { ...airport('CORN', -0.1), latitude: 30 };
    const arrival = { ...airport('CORE', 4.76), latitude: 30.56 };
    // From LONGB by LONGC to ENDIN is some 60 miles with a turn of about 75 degrees; UK2 takes
    // some 48.
    expect(routeText({ departure, arrival })).toBe('LONGA UK1 LONGB UK2 ENDIN');
  });

  it('names the fix where a chosen SID ends or a STAR begins, though airways begin elsewhere', () => {
    const vor = { latitude: 50, longitude: 6 };
    expect(routeText({ arrival: FAR_EAST, routeFrom: vor })).toBe('VOR DCT GAPPA UB4 GAPPB');
    const westward = { departure: FAR_EAST, arrival: MIDDLE, routeTo: vor };
    expect(routeText(westward)).toBe('GAPPB UB4 GAPPA DCT VOR');
    // The route has no length, but the airports are far apart. The larger of the two distances
    // decides whether there is anything to search.
    expect(routeText({ routeFrom: vor, routeTo: vor })).toBe('DCT');
  });

  it('leaves out fixes off the way, unless a SID was chosen or they lead round an airspace', () => {
    const eastward = {
      departure: { ...airport('WEST', 1), latitude: 44.6 },
      arrival: { ...airport('EAST', 8.7), latitude: 45.9 },
    };
    // By BENDA the way would be some 360 miles against 334 straight on. A route of fixes without
    // airways may cost 5 percent, up to 351 miles, so the straight one wins.
    expect(routeText(eastward)).toBe('DCT');
    const endOfSid = { latitude: 44.7, longitude: 1.2 };
    // With the end of a SID chosen, the route no longer starts at the airport, and the straight
    // way is not tried.
    expect(routeText({ ...eastward, routeFrom: endOfSid })).toBe('BENDA');

    const across = {
      departure: { ...airport('SOUT', 3), latitude: 49.2 },
      arrival: { ...airport('NORT', 3), latitude: 50.8 },
      cruiseAltitudeFt: 35_000,
    };
    expect(routeText(across)).toBe('DCT');
    // The straight leg crosses the range, so it is not offered. MIDDL and EASTA lie one degree to
    // either side of it, so either will do.
    expect(routeText({ ...across, restrictedAirspace: 'avoid' })).toMatch(/^(MIDDL|EASTA)$/);
  });

  it('goes on to a STAR past the fixes that lie nearer', () => {
    const place = { latitude: 50.4, longitude: 9.5 };
    const entries = [{ id: 'ENTRY', procedure: 'ENTR2B', transition: null, ...place }];
    expect(routeText({ arrival: FAR_EAST, entries })).toMatch(/ DCT VOR DCT ENTRY$/);
  });

  it('goes straight on to an airport where the fixes near it lie off the way', () => {
    const departure = { ...airport('HOME', 0), latitude: 40 };
    const arrival = { ...airport('AWAY', 8), latitude: 40 };
    expect(routeText({ departure, arrival })).toBe('AHEAD');
    // A chosen STAR begins there.
    const routeTo = { latitude: 41.1, longitude: 7.499 };
    // The place is a thousandth of a degree beside ASIDE, less than a tenth of a mile, and the
    // route names that fix.
    expect(routeText({ departure, arrival, routeTo })).toBe('ASIDE');
  });

  it('ends at an airport with a beacon that no airway joins at its level', () => {
    const arrival = airport('FIEL', 6);
    // At FL 30 even Y5, which begins at FL 60, is too high, so no airway leads to the beacon,
    // which stands right at the airport.
    expect(routeText({ arrival, cruiseAltitudeFt: 3000 })).toMatch(/ DCT VOR$/);
  });

  it('leaves out names that would be read as an airway or as a fix elsewhere', () => {
    const entry = (id: string): ProcedureJoin => {
      return { id, latitude: 50, longitude: 6.1, procedure: 'ARRIVAL', transition: null };
    };
    const routeTo = (id: string) => find({ entries: [entry(id)] }).result;
    expect(routeTo('ENTRY')?.routeText).toBe('WESTA UL9 EASTA DCT ENTRY');
    // Y5 is an airway, and LONER a waypoint seven degrees west of this entry. The text drops the
    // name, but the STAR is still reported, since it is looked up in the steps of the path and not
    // in the text.
    for (const id of ['Y5', 'LONER']) {
      expect(routeTo(id)).toMatchObject({
        routeText: 'WESTA UL9 EASTA',
        star: { name: 'ARRIVAL' },
      });
    }
  });

  it('crosses oceans by their fixes, and names whole coordinates where they have none', () => {
    // Between two places at 50 degrees north, 30 degrees apart, the great circle reaches almost 51
    // halfway, hence 51N and not 50N.
    expect(routeText({ arrival: ISLAND })).toBe('51N015W DCT 50N30 DCT ISLEA UR1 ISLEB');
    const acrossDateLine = { departure: airport('SIBE', 170), arrival: airport('ALAS', -165) };
    // The longitudes differ by 25 degrees across the date line, not by 335. The distance is flown
    // by way of the rounded coordinate.
    expect(find(acrossDateLine).result).toEqual({
      routeText: '51N177W',
      distanceNm: expect.closeTo(961, 0),
    });
  });

  it('names a whole coordinate in a long leg whose fix has a namesake nearer by', () => {
    const departure = { ...airport('SPAN', -0.1), latitude: -40 };
    const arrival = { ...airport('SPAM', 16.1), latitude: -40 };
    // SPANB would be 368 miles from SPANA, but its namesake is only some 185 miles away, so the
    // coordinate takes the place of the name. Y9 ends at FL 245, too low for this flight.
    expect(routeText({ departure, arrival })).toBe('SPANA DCT 40S008E DCT SPANC');
  });

  it('joins the procedures on offer, whether or not airways lead to them', () => {
    const join = (id: string, longitude: number, procedure: string): ProcedureJoin => {
      return { id, latitude: 50, longitude, procedure, transition: id };
    };
    // This NORTA stands beside WESTA, far from the fix of that name, and its SID must not be the
    // one chosen.
    const exits = [join('NORTA', -0.1, 'WRONG1'), join('WESTA', 0, 'WEST1A')];
    const entries = [join('ENTRY', 6.1, 'ENTR2B')];
    expect(find({ exits, entries }).result).toMatchObject({
      routeText: 'WESTA UL9 EASTA DCT ENTRY',
      sid: { name: 'WEST1A', transition: 'WESTA' },
      star: { name: 'ENTR2B', transition: 'ENTRY' },
    });
    // The key is left out altogether, not set to null or undefined.
    expect(find({ exits }).result).not.toHaveProperty('star');

    // A departure can end where an arrival begins.
    const meeting = { exits: [join('EASTA', 4, 'EAST1A')], entries: [join('EASTA', 4, 'EAST2B')] };
    // Both procedures are reported, though their common fix is written once.
    expect(find(meeting).result).toMatchObject({
      routeText: 'EASTA',
      sid: { name: 'EAST1A' },
      star: { name: 'EAST2B' },
    });
  });

  it('weighs procedures as they are flown, and leaves out those that cost too much', () => {
    const west = { ...airport('', 0), id: 'WESTA', transition: null };
    const exits = (...lengths: number[]) =>
      lengths.map((lengthNm) => ({ ...west, procedure: `OF${lengthNm}`, lengthNm }));
    const short = find({ exits: exits(40, 15, 30) }).result;
    expect(short?.sid?.name).toBe('OF15');
    // The SID's own 15 miles replace the straight 11.6 from the airport to WESTA, which is 0.3
    // degrees.
    expect(short?.distanceNm).toBeCloseTo((find({}).result?.distanceNm ?? 0) + 15 - 11.6, 0);
    expect(find({ exits: exits(90) }).result).not.toHaveProperty('sid');

    const onShortFlight = (lengthNm: number) =>
      find({ arrival: airport('NEAR', 1.7), exits: exits(lengthNm) }).result;
    // Over the straight 11.6 miles, a SID of 42 costs some 30 more and is still worth it; one of
    // 60 costs some 48 and is not.
    expect(onShortFlight(42)).toHaveProperty('sid');
    expect(onShortFlight(60)).not.toHaveProperty('sid');
  });

  describe('with ocean tracks', () => {
    const named = { latitude: null, longitude: null };
    // The ends have no place of their own and must be found by name, and WESTA has a namesake at
    // 58 degrees north. MIDDL is a feeder fix, to which the expected route goes direct, though UL9
    // leads there too.
    const track: NatTrack = {
      id: 'B',
      name: 'NATB',
      eastbound: true,
      levels: [350],
      validFrom: '',
      validTo: '',
      points: [
        { id: 'ISLEA', ...named },
        { id: '5120N', latitude: 51, longitude: -20 },
        { id: 'WESTA', ...named },
      ],
      nars: [],
      feederFixes: ['MIDDL'],
      pbcs: false,
    };

    it('takes the one that was asked for as a whole, between the namesakes that lie near it', () => {
      const eastbound = { departure: ISLAND, track: 'NATB' };
      expect(routeText(eastbound, [track])).toBe(
        'ISLEB UR1 ISLEA NATB WESTA DCT MIDDL UL9 EASTA DCT VOR',
      );
      const toNoAirway = {
        ...track,
        points: [...track.points.slice(0, 2), { id: 'LONER', ...named }],
      };
      expect(routeText(eastbound, [toNoAirway])).toMatch(/^ISLEB UR1 ISLEA NATB LONER DCT /);
      const besideAirway = {
        ...track,
        points: track.points.with(0, { id: '50N40', latitude: 50, longitude: -40 }),
      };
      // 50N40 and ISLEA share a place but not a name, so both are written, with a direct leg of no
      // length between.
      expect(routeText(eastbound, [besideAirway])).toMatch(
        /^ISLEB UR1 ISLEA DCT 50N40 NATB WESTA /,
      );
      // No tracks are passed in here, so the wish finds none and the route is the usual one.
      expect(routeText({ track: 'NATB' })).toBe('WESTA UL9 EASTA DCT VOR');
    });

    it('chooses one by itself where that makes the route shorter, or hardly longer', () => {
      const eastbound = { departure: ISLAND, arrival: MIDDLE, cruiseAltitudeFt: 35_000 };
      const trackBy = (latitude: number) => ({
        ...track,
        points: track.points.with(1, { id: '', latitude, longitude: -20 }),
      });
      // At 20 degrees west, the great circle from ISLEA to WESTA reaches about 51.7 degrees north,
      // so this track costs nothing. The one by 49 degrees adds some 35 miles, which is still
      // little enough.
      expect(routeText(eastbound, [trackBy(51.7)])).toContain(' NATB ');
      expect(routeText(eastbound, [trackBy(49)])).toContain(' NATB ');
      expect(routeText(eastbound, [trackBy(55)])).toBe(routeText(eastbound));
      // By 65 degrees north the way is at least 2300 miles, well over the 1960 or so that
      // isOnTheWay lets pass. A track that was asked for skips that check.
      expect(routeText({ ...eastbound, track: 'NATB' }, [trackBy(65)])).toContain(' NATB ');
      // The track is eastbound and this flight goes west, so it is sorted out before the search.
      expect(routeText({ arrival: ISLAND }, [track])).toBe(routeText({ arrival: ISLAND }));
      // The airways around a track at other levels are not those of the way.
      const byAirways = { departure: ISLAND, directLegs: false };
      expect(routeText(byAirways, [trackBy(55)])).toBe(routeText(byAirways));
    });
  });
});
