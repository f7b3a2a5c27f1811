/*
 * Runs route texts through resolveRoute against a small navigation cache and compares the flight
 * plan, the issues of its words and the levels of its airways. Most fixes lie on the 50th
 * parallel, one degree apart, between a departure at 2° west and an arrival at 7° east, so order
 * and distance are easy to check by hand. The tests share one cache, and some add rows to it that
 * stay for those after them. The last test passes a resolved plan on to enrichFlightPlan.
 */
import type { AirwaySegment } from '@common/nav/airway';
import type { FmsPlanWaypoint } from '@common/plan/fmsPlan';
import type { NatTrack } from '@common/plan/natTracks';
import type { RouteRequest } from '@common/plan/routeResolution';
import { createNavQueries } from '@core/navdata/cache/navQueries';
import { insertAirways, insertNavaids, insertWaypoints } from '@core/navdata/cache/navTables';
import { navaid, openTestCache, waypoint } from '@core/navdata/cache/testCache';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { enrichFlightPlan } from './enrichFlightPlan';
import { resolveRoute } from './resolveRoute';

/** From "UL9 180-450 ABC>BBBBB": "-" joins the fixes both ways, ">" one way. */
function segment(text: string): AirwaySegment {
  const [name = '', levels = '', fixes = ''] = text.split(' ');
  // Levels of 0-0 become two zeros, which restrict nothing.
  const [baseFl = 0, topFl = 0] = levels.split('-').map(Number);
  const [fromFix = '', toFix = ''] = fixes.split(/[->]/);
  return {
    name,
    fromFix,
    fromRegion: 'K1',
    fromNavaidType: 11,
    toFix,
    toRegion: 'K1',
    toNavaidType: 11,
    isHigh: true,
    baseFl,
    topFl,
    direction: fixes.includes('>') ? 1 : 0,
  };
}

const named = (id: string) => ({ id, latitude: null, longitude: null });
/**
 * The points of NATA have names alone and must be placed from elsewhere, while NATB begins at a
 * coordinate.
 */
const TRACKS = [
  { name: 'NATA', points: [named('AAAAA'), named('BBBBB'), named('CCCCC')] },
  { name: 'NATB', points: [{ id: '5005N', latitude: 50, longitude: -5 }, named('DDDDD')] },
];

describe('a route text', () => {
  const { connection, remove } = openTestCache();
  const queries = createNavQueries(connection);
  beforeAll(() => {
    // AAAAA to DDDDD and P127 stand at 0° to 4° east. The second AAAAA, far in the south, must not
    // be taken for the first, and FARAW lies 600 miles south of the route.
    insertWaypoints(connection, [
      ...['AAAAA', 'BBBBB', 'CCCCC', 'DDDDD', 'P127'].map((id, index) => waypoint(id, 50, index)),
      waypoint('AAAAA', -50, 100),
      waypoint('FARAW', 40, 0),
      waypoint('NEARE', 50.1, 3),
    ]);
    // The beacon IFR bears the name of a word that can also stand in a route text without meaning
    // a fix.
    insertNavaids(connection, [
      navaid('ABC', 50, -1, { name: 'ALPHA', type: 'VOR-DME' }),
      navaid('NB', 50, 5, { type: 'NDB', frequency: 350 }),
      navaid('IFR', 50, 12, { type: 'NDB' }),
    ]);
    // The name UL9-N5 puts one leg on two airways, so ABC to AAAAA can be flown as UL9 or as N5.
    insertAirways(
      connection,
      [
        'UL9-N5 180-450 ABC-AAAAA',
        'UL9 180-450 AAAAA-BBBBB',
        'UL9 245-330 BBBBB-CCCCC',
        'Q1 100-200 AAAAA>BBBBB',
        'Q1 0-0 BBBBB-CCCCC',
        'W66 0-0 P127-DDDDD',
        // N5 crosses Q1 again far away, and so does another N5 nearby.
        'N5 0-0 AAAAA-FARAW',
        'N5 0-0 NEARE-OTHER',
        'Q1 0-0 FARAW-NEARE',
      ].map(segment),
    );
  });
  afterAll(remove);

  function resolve(
    routeText: string,
    cruiseAltitudeFt: number | null = null,
    filedFixes?: FmsPlanWaypoint[],
  ) {
    const request: RouteRequest = {
      filedFixes,
      departure: { icao: 'KDEP', name: '', latitude: 50, longitude: -2, runway: '09' },
      arrival: { icao: 'KARR', name: '', latitude: 50, longitude: 7 },
      routeText,
      cruiseAltitudeFt,
    };
    return resolveRoute(request, '2505', {
      queries,
      // The arrival has no known elevation, which shows up as altitude 0 in the plan.
      getAirportElevation: (icao) => (icao === 'KDEP' ? 433 : null),
      faaProcedures: {
        // HELI is missing from the cache, so it can be found through this lookup alone.
        lookupFix: (id) => (id === 'HELI' ? { latitude: 49, longitude: 3 } : null),
      },
      oceanicTracks: {
        getOceanicTracks: () => TRACKS as NatTrack[],
        trackSegments: (name) =>
          ['NATA 0-0 AAAAA>BBBBB', 'NATA 0-0 BBBBB>CCCCC', 'NATB 0-0 5005N>DDDDD']
            .map(segment)
            .filter((leg) => leg.name === name),
      },
    });
  }

  /** "AAAAA" is reached direct, "UL9 BBBBB" along an airway. */
  const flown = (text: string) =>
    resolve(text)
      .plan.waypoints.slice(1, -1)
      .map(({ id, via }) => (via === 'DRCT' ? id : `${via} ${id}`));
  // Lists the words that have an issue, warnings included, each followed by its issue.
  const issues = (text: string, cruiseAltitudeFt?: number) =>
    resolve(text, cruiseAltitudeFt).tokens.flatMap(({ text: word, issue }) =>
      issue ? [`${word} ${issue}`] : [],
    );

  // The text is in lower case and carries a speed and level group, and neither may disturb the
  // result.
  it('becomes a plan from airport to airport', () => {
    const { plan, tokens, distanceNm } = resolve(
      'kdep abc ul9 ccccc/n0450f350 dct nb karr',
      35_000,
    );
    expect(plan).toMatchObject({
      version: 1100,
      cycle: '2505',
      departure: { icao: 'KDEP', runway: '09' },
      arrival: { icao: 'KARR', runway: null },
    });
    // The airway is spelled out: UL9 from ABC to CCCCC brings in AAAAA and BBBBB. Fixes take the
    // cruise altitude, and the airports their elevation.
    expect(plan.waypoints.map(({ type, id, via, altitude }) => [type, id, via, altitude])).toEqual([
      [1, 'KDEP', 'ADEP', 433],
      [3, 'ABC', 'DRCT', 35_000],
      [11, 'AAAAA', 'UL9', 35_000],
      [11, 'BBBBB', 'UL9', 35_000],
      [11, 'CCCCC', 'UL9', 35_000],
      [2, 'NB', 'DRCT', 35_000],
      [1, 'KARR', 'ADES', 0],
    ]);
    // The two airports yield no tokens, while DCT does although it adds no waypoint.
    expect(tokens.map(({ text, kind }) => [text, kind])).toEqual([
      ['ABC', 'navaid'],
      ['UL9', 'airway'],
      ['CCCCC', 'fix'],
      ['DCT', 'direct'],
      ['NB', 'navaid'],
    ]);
    // Nine degrees of longitude at 50° north: 9 × 60 × cos 50° is about 347 miles.
    expect(distanceNm).toBeCloseTo(347, 0);
  });

  // An airway that cannot be followed is dropped with an issue, and the known fixes around it are
  // flown direct. SUMMA1 passes for the name of a procedure at either end of the text but not in
  // the middle. IFR is skipped after ABC, yet flown as a beacon after 50N010E.
  it.each([
    { text: '', plan: [], problems: [] },
    { text: 'ABC N5 AAAAA', plan: ['ABC', 'N5 AAAAA'], problems: [] },
    { text: 'CCCCC UL9 AAAAA', plan: ['CCCCC', 'UL9 BBBBB', 'UL9 AAAAA'], problems: [] },
    // One place under two names.
    { text: '50N000E AAAAA UL9 BBBBB 5000N00100E', plan: ['AAAAA', 'UL9 BBBBB'], problems: [] },
    {
      text: 'KDEP/09 N0450F350 GONE1A ABC GATE2B KARR/27L',
      plan: ['ABC'],
      problems: ['GONE1A procedureName', 'GATE2B procedureName'],
    },
    { text: 'UL9 BBBBB', plan: ['BBBBB'], problems: ['UL9 airwayNoFixBefore'] },
    { text: 'ABC UL9 DCT CCCCC', plan: ['ABC', 'CCCCC'], problems: ['UL9 airwayNoFixAfter'] },
    { text: 'ABC UL9', plan: ['ABC'], problems: ['UL9 airwayNoFixAfter'] },
    { text: 'ABC UL9 50/3', plan: ['ABC', '50/3'], problems: ['UL9 airwayEndsAtCoordinate'] },
    { text: 'ABC UL9 DDDDD', plan: ['ABC', 'DDDDD'], problems: ['UL9 airwayNotJoined'] },
    { text: 'ABC UL9 GONE', plan: ['ABC'], problems: ['UL9 airwayExitUnknown', 'GONE notFound'] },
    // A fix may be named like an airway, behind one and before one.
    { text: 'P127 W66 DDDDD', plan: ['P127', 'W66 DDDDD'], problems: [] },
    { text: 'DDDDD W66 P127', plan: ['DDDDD', 'W66 P127'], problems: [] },
    // The airways cross at AAAAA, part there after a common stretch, and never meet.
    { text: 'ABC N5 Q1 CCCCC', plan: ['ABC', 'N5 AAAAA', 'Q1 BBBBB', 'Q1 CCCCC'], problems: [] },
    { text: 'ABC N5 UL9 BBBBB', plan: ['ABC', 'N5 AAAAA', 'UL9 BBBBB'], problems: [] },
    {
      text: 'ABC N5 W66 DDDDD',
      plan: ['ABC', 'DDDDD'],
      problems: ['N5 airwayExitUnknown', 'W66 notFound'],
    },
    { text: 'ABC IFR AAAAA VFR', plan: ['ABC', 'AAAAA'], problems: [] },
    { text: '50N010E IFR', plan: ['50N010E', 'IFR'], problems: [] },
    { text: 'HELI', plan: ['HELI'], problems: [] },
    {
      text: 'SUMMA1 AAAAA SUMMA1 BBBBB SUMMA1',
      plan: ['AAAAA', 'BBBBB'],
      problems: ['SUMMA1 procedureName', 'SUMMA1 notFound', 'SUMMA1 procedureName'],
    },
    { text: 'AAAAA NATA CCCCC', plan: ['AAAAA', 'NATA BBBBB', 'NATA CCCCC'], problems: [] },
    { text: 'BBBBB NATA CCCCC', plan: ['BBBBB', 'NATA CCCCC'], problems: ['NATA trackPartial'] },
    { text: '5005N NATB DDDDD', plan: ['5005N', 'NATB DDDDD'], problems: [] },
  ])('"$text" is flown as $plan', ({ text, plan, problems }) => {
    expect(flown(text)).toEqual(plan);
    expect(issues(text)).toEqual(problems);
  });

  // In ABC360060 the 60 miles due north of ABC make one degree of latitude, from 50 to 51.
  it.each([
    { name: '5005N', latitude: 50, longitude: -5 },
    { name: 'H5005', latitude: 50.5, longitude: -5 },
    { name: '5005E', latitude: 50, longitude: 5 },
    // Where the variation is next to nothing.
    { name: 'ABC360060', latitude: 51, longitude: -1 },
  ])('places $name by what the name says', ({ name, latitude, longitude }) => {
    const place = resolve(name).plan.waypoints[1];
    expect(place).toMatchObject({ type: 28, id: name });
    expect(place?.latitude).toBeCloseTo(latitude, 1);
    expect(place?.longitude).toBeCloseTo(longitude, 1);
  });

  // The airway UZ1 is unknown, so MID, which the text does not name, can come from the filed fixes
  // alone.
  it('keeps where a plan file has the fixes that the data lack', () => {
    const filed = (via: string, id: string, latitude: number, longitude: number) => ({
      ...{ type: 11, via, id, altitude: 0, latitude, longitude },
    });
    const { plan, tokens } = resolve('ABC UZ1 LOST AAAAA', null, [
      filed('DRCT', 'ABC', 50, -1),
      filed('UZ1', 'MID', 50.5, -0.5),
      filed('UZ1', 'LOST', 51, 0),
      // Another one of that name, far from both in the data.
      filed('DRCT', 'AAAAA', 52, 1),
    ]);
    const flownTo = plan.waypoints.map(({ type, id, latitude }) => [type, id, latitude]);
    // ABC is filed where the data have it and stays a VOR. The others become plain coordinates of
    // type 28, even AAAAA, whose namesake in the data lies two degrees farther south.
    expect(flownTo.slice(1, -1)).toEqual([
      [3, 'ABC', 50],
      [28, 'MID', 50.5],
      [28, 'LOST', 51],
      [28, 'AAAAA', 52],
    ]);
    // The filed fixes fill the gap, but the unknown airway is still reported.
    expect(tokens.filter(({ issue }) => issue)).toMatchObject([{ text: 'UZ1', issue: 'notFound' }]);
  });

  // From the departure, the STG at 49° north is the nearer one, about 430 miles against 490.
  // Nearness alone would therefore pick the wrong one first.
  it('passes two fixes of one name in the order of the plan file', () => {
    insertNavaids(connection, [navaid('STG', 43, -8), navaid('STG', 49, 9)]);
    const filed = (id: string, latitude: number, longitude: number) => ({
      ...{ type: 3, via: 'DRCT', id, altitude: 0, latitude, longitude },
    });
    const { plan } = resolve('STG NB STG', null, [
      filed('STG', 43, -8),
      filed('NB', 50, 5),
      filed('STG', 49, 9),
    ]);
    expect(plan.waypoints.slice(1, -1).map(({ latitude }) => latitude)).toEqual([43, 50, 49]);
  });

  it('joins an airway at the beacon that it means, not at a nearer one of that name', () => {
    insertNavaids(connection, [
      navaid('CF', 50, -1.9),
      navaid('CF', 50, -1.9, { type: 'ILS', region: 'K1' }),
      navaid('CF', 50, -0.5, { type: 'NDB' }),
    ]);
    // The leg names its end by region and navaid type, here 2, and so singles out the NDB among
    // three beacons called CF.
    insertAirways(connection, [{ ...segment('W7 0-0 CF-AAAAA'), fromNavaidType: 2 }]);
    const first = (text: string) => resolve(text).plan.waypoints[1];
    // Without the airway, the CF nearest to the departure wins, a tenth of a degree away. With W7
    // it is the NDB, farther on.
    expect(first('CF AAAAA')).toMatchObject({ type: 3, longitude: -1.9 });
    expect(first('CF W7 AAAAA')).toMatchObject({ type: 2, longitude: -0.5 });
  });

  // GHOST is the end of a leg but has no position, so the way there is known and its last place is
  // not.
  it('keeps the fixes of an airway up to an exit that has no place', () => {
    insertAirways(connection, ['UL9 0-0 CCCCC-GHOST'].map(segment));
    expect(flown('ABC UL9 GHOST')).toEqual(['ABC', 'UL9 AAAAA', 'UL9 BBBBB', 'UL9 CCCCC']);
    expect(issues('ABC UL9 GHOST')).toEqual(['UL9 airwayExitUnknown', 'GHOST notFound']);
  });

  it('says which way and at which levels its airways are flown', () => {
    expect(issues('AAAAA Q1 CCCCC', 15_000)).toEqual([]);
    // The leg from CCCCC to BBBBB is open both ways. It is the next one, to AAAAA, that runs
    // against the arrow.
    expect(issues('CCCCC Q1 AAAAA', 15_000)).toEqual(['Q1 airwayWrongWay']);
    expect(issues('ABC UL9 CCCCC', 33_000)).toEqual([]);
    // These are the levels of the first leg that excludes 9000 feet, not the narrower 24,500 to
    // 33,000 of the whole airway.
    expect(resolve('ABC UL9 CCCCC', 9000).tokens[1]).toMatchObject({
      status: 'warning',
      issue: 'airwayLevel',
      levels: { minFt: 18_000, maxFt: 45_000 },
    });

    const { levels, levelSetters } = resolve('ABC UL9 BBBBB Q1 AAAAA UL9 CCCCC');
    // Q1 is flown the wrong way here and adds no limits, otherwise its ceiling of 20,000 would
    // show.
    expect(levels).toEqual({ minFt: 24_500, maxFt: 33_000 });
    expect(levelSetters).toEqual({ floor: 'UL9', ceiling: 'UL9' });
    // Floor and ceiling can come from different airways: UL9 begins at 18,000 and Q1 ends at
    // 20,000.
    expect(resolve('AAAAA Q1 BBBBB UL9 ABC')).toMatchObject({
      levels: { minFt: 18_000, maxFt: 20_000 },
      levelSetters: { floor: 'UL9', ceiling: 'Q1' },
    });
  });

  it('is compared with the navigation data at hand', () => {
    const { plan } = resolve('ABC HELI NB AAAAA');
    // Three degrees north of the ABC in the data are 180 miles, beyond the search radius of 100.
    const lost = { type: 3, id: 'ABC', via: 'DRCT', altitude: 0, latitude: 53, longitude: -1 };
    const enriched = enrichFlightPlan(
      { ...plan, waypoints: [...plan.waypoints, lost] },
      '2506',
      queries,
    );
    // HELI is a coordinate in the plan and so counts as found, with no further facts.
    expect(enriched.waypoints.slice(1)).toMatchObject([
      { found: true, name: 'ALPHA', navaidType: 'VOR-DME', frequency: 115.3 },
      { found: true },
      { found: true, frequency: 350 },
      { found: true, region: 'ENRT', rnav: false },
      { found: true },
      { found: false },
    ]);
    // Two airports, four fixes of the text and the lost one make seven.
    expect(enriched.resolution).toEqual({
      total: 7,
      found: 6,
      notFound: 1,
      ourCycle: '2506',
      fmsCycle: '2505',
      cycleMatch: false,
    });
    expect(enrichFlightPlan(plan, null, queries).resolution.cycleMatch).toBe(true);
  });
});
