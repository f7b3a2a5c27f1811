/*
 * Checks the taxi guidance from the route's geometry up to what the pilot is told. Routes are
 * built from corners in metres; the analysis of a route is tested through its list of events, and
 * the tracker through the positions of an aircraft fed to it one after the other. The tracker
 * remembers its progress between calls, so the order of the places in a test matters, and each
 * test makes a tracker of its own. Expected distances are metres along the route, or metres still
 * to go.
 */
import {
  type FlightStripGuidance,
  type GuidanceLeg,
  type GuidanceRoute,
  NO_GUIDANCE,
} from '@common/app/flightStrip';
import { expect, test } from 'vitest';
import { at } from '../testTaxiField';
import { analyzeGuidanceRoute } from './analyzeGuidanceRoute';
import { createGuidanceTracker } from './createGuidanceTracker';
import { keepsToWay, type Look } from './keepsToWay';
import { classifyTurn } from './turnEvents';

/**
 * Metres, so that expected distances can be added up from the corners.
 */
type Corner = [east: number, north: number];

const leg = (name: string, ...runways: string[]): GuidanceLeg => ({
  name,
  isRunway: false,
  runways,
});

/**
 * Takes one leg fewer than corners, as leg 0 joins corners 0 and 1. The details override the
 * defaults, which describe a departure to runway 27.
 */
const routeOf = (
  corners: Corner[],
  legs: GuidanceLeg[],
  details: Partial<GuidanceRoute> = {},
): GuidanceRoute => ({
  icao: 'EDXX',
  direction: 'departure',
  runway: '27',
  gateName: 'B 4',
  source: 'planned',
  points: corners.map(([east, north]) => at(east, north)),
  legs,
  anchorNodeIds: [],
  nodeIds: [],
  ...details,
});

/** East on A, then north on C up to the runway. */
const DEPARTURE = routeOf(
  [
    [0, 0],
    [1000, 0],
    [1000, 300],
  ],
  [leg('A'), leg('C')],
);
/**
 * The same points and legs, so that only the direction can make the events differ.
 */
const ARRIVAL: GuidanceRoute = { ...DEPARTURE, direction: 'arrival' };

/**
 * Gives pairs of rounded metres and event. The distance is taken out of the event, so the rest can
 * be compared exactly.
 */
const eventsOf = (route: GuidanceRoute) =>
  analyzeGuidanceRoute(route).events.map(({ at, ...event }) => [Math.round(at), event]);

test('a departure ends with a hold short, an arrival at its stand', () => {
  const turn = [1000, { kind: 'turn', turn: 'turnLeft', name: 'C' }];
  expect(eventsOf(DEPARTURE)).toEqual([
    turn,
    [1300, { kind: 'holdShort', runway: '27', pointIndex: 2 }],
  ]);
  // Also where all of the way guards the runway.
  const legs = [leg('A', '09/27'), leg('C', '09/27')];
  // The runways of a first leg count as already reached unless the route lists them as ahead. No
  // runway event arises then, and the hold short is added at the route's end, at 1300 m.
  expect(eventsOf({ ...DEPARTURE, legs })).toEqual(eventsOf(DEPARTURE));
  expect(eventsOf(ARRIVAL)).toEqual([turn, [1300, { kind: 'arrive', name: 'B 4' }]]);
});

test('a runway that the route leaves again is crossed, the last one is not', () => {
  const line: Corner[] = [0, 1, 2, 3, 4, 5].map((step) => [step * 100, 0]);
  const legs = [leg('A'), leg('A', '18/36'), leg('A'), leg('A', '09/27'), leg('A', '09/27')];
  const analysis = analyzeGuidanceRoute(routeOf(line, legs));
  // Runway 18/36 is free again from the third leg on, so it is crossed. 09/27 lasts to the end and
  // is held short of, under the name of the route's own end, 27.
  expect(analysis.events).toMatchObject([
    { kind: 'cross', runway: '18/36', at: expect.closeTo(100) },
    { kind: 'holdShort', runway: '27', at: expect.closeTo(300) },
  ]);
  // A departure's line stops at the hold short, though the route goes on to 500 m.
  expect(analysis.drawEnd).toBeCloseTo(300);
  // Two bars across the route at each.
  expect(analysis.holdBars).toHaveLength(4);
  // The route runs east, so the ends of a bar differ in latitude: 12 m to each side make 24 m.
  const [south, north] = analysis.holdBars[0]?.map(({ latitude }) => latitude * 111_320) ?? [];
  expect(Math.abs((north ?? 0) - (south ?? 0))).toBeCloseTo(24);
});

test('a departure crosses the runway beside its own, also where it holds between the two', () => {
  const line: Corner[] = [0, 1, 2, 3].map((step) => [step * 100, 0]);
  const legs = [leg('N'), leg('N', '11R/29L'), leg('N', '11R/29L')];
  // The route doesn't leave 11R/29L again, but the pair of its own runway 29R is 11L/29R, so the
  // other one counts as crossed. The hold short is then added at the end.
  expect(eventsOf(routeOf(line, legs, { runway: '29R' }))).toMatchObject([
    [100, { kind: 'cross', runway: '11R/29L' }],
    [300, { kind: 'holdShort', runway: '29R' }],
  ]);
});

const RUNWAY_LEG = { ...leg('09/27', '09/27'), isRunway: true };

// The aircraft comes from the south. Leaving to -80 is the same side, so the runway is merely
// entered; leaving to 80 is the other side, so it is crossed.
test.each<[string, string, number, GuidanceLeg[]]>([
  ['entered', 'enter', -80, [RUNWAY_LEG]],
  ['crossed', 'cross', 80, [RUNWAY_LEG]],
  ['entered and left at one place', 'enter', -80, []],
  ['crossed at one place', 'cross', 80, []],
])('a runway is %s', (_case, kind, leftTo, along) => {
  // Without a leg along the runway there is no direction to measure, and the 09 of the key gives
  // it as 90 degrees. Either way the event lies where the guarded leg begins, 120 m from the
  // start.
  const corners: Corner[] = [
    [0, -200],
    [0, -80],
    [0, 0],
    ...along.map((): Corner => [300, 0]),
    [400, leftTo],
    [500, 2 * leftTo],
  ];
  const legs = [leg('A'), leg('A', '09/27'), ...along, leg('B', '09/27'), leg('B')];
  expect(eventsOf(routeOf(corners, legs, { runway: null }))[0]).toMatchObject([120, { kind }]);
});

test('a way back is told, also on the same taxiway', () => {
  const corners: Corner[] = [
    [0, 0],
    [200, 0],
    [0, 0],
  ];
  // A turn by 180 degrees may be told to either side, so just the sharpness is matched.
  expect(eventsOf(routeOf(corners, [leg('A'), leg('A')]))[0]).toMatchObject([
    200,
    { turn: expect.stringContaining('sharp'), name: 'A' },
  ]);
});

test('an aircraft that turns round keeps to its way, though that leaves it no room', () => {
  const corners: Corner[] = [
    [0, 0],
    [200, 0],
    [0, 0],
  ];
  const route = routeOf(corners, [leg('A'), leg('A')]);
  let look: Look | null = null;
  // A half circle to the left, from heading 90 over north to 270, which ends 36 m beside the line.
  for (const [east, north, heading] of [
    [190, 0, 90],
    [203, 6, 45],
    [209, 18, 0],
    [203, 30, 315],
    [190, 36, 270],
  ] as const) {
    // Each look is handed to the next call, so the places have to be taken in this order.
    look = keepsToWay(route, look, { ...at(east, north), heading, groundspeed: 8 });
    expect(look.isKept).toBe(true);
  }
});

test('a turn is told where the old taxiway ends, and measured over the stretch without a name', () => {
  const corners: Corner[] = [
    [0, 0],
    [200, 0],
    [230, 30],
    [230, 200],
  ];
  // The heading goes from 90 over 45 to 0 degrees. Measured across the nameless leg that is one
  // left turn of 90, not two of 45.
  expect(eventsOf(routeOf(corners, [leg('A'), leg(''), leg('B')]))[0]).toEqual([
    200,
    { kind: 'turn', turn: 'turnLeft', name: 'B' },
  ]);
});

test('a turn begins with its curve, and is as sharp as all of it', () => {
  const corners: Corner[] = [
    [0, 0],
    [200, 0],
    [240, 40],
    [240, 200],
  ];
  const turn = { kind: 'turn', turn: 'turnLeft', name: 'B' };
  // Wherever along the curve the name changes.
  for (const legs of [
    [leg('A'), leg('B'), leg('B')],
    [leg('A'), leg('A'), leg('B')],
  ]) {
    // In the second case the name changes at about 257 m, behind the diagonal, yet the turn is
    // still told near 200 m, where the curve begins.
    const [along, event] = eventsOf(routeOf(corners, legs))[0] ?? [];
    expect(event).toEqual(turn);
    expect(Math.abs(Number(along) - 200)).toBeLessThan(10);
  }
  // The next turn is none of it.
  const corner: Corner[] = [
    [0, 0],
    [200, 0],
    [260, 60],
    [60, 260],
  ];
  // The leg on B is 85 m long, so its 45 degrees and the 90 onto C remain two turns. Another 283 m
  // lead to the end at 568 m.
  expect(eventsOf(routeOf(corner, [leg('A'), leg('B'), leg('C')]))).toMatchObject([
    [200, { turn: 'bearLeft', name: 'B' }],
    [285, { turn: 'turnLeft', name: 'C' }],
    [568, { kind: 'holdShort' }],
  ]);
});

test.each([
  ['turns off', true, 'turnLeft'],
  ['bends', false, undefined],
])('where a taxiway %s under its own name', (_case, turnsOff, turn) => {
  const corners: Corner[] = [
    [0, 0],
    [200, 0],
    [200, 200],
  ];
  // Both legs are called A, so the flag alone decides whether there is a turn to tell.
  const events = eventsOf(routeOf(corners, [leg('A'), { ...leg('A'), turnsOff }]));
  // For the bend no turn is found, and both sides are undefined.
  expect(events.find(([, event]) => Object(event).kind === 'turn')?.[1]).toEqual(
    turn && { kind: 'turn', turn, name: '' },
  );
});

test('two turns within a few metres are one', () => {
  const corners: Corner[] = [
    [0, 0],
    [200, 0],
    [200, 10],
    [400, 10],
  ];
  // 90 degrees to the left and 90 to the right cancel out, which leaves a continue under the last
  // name, C.
  expect(eventsOf(routeOf(corners, [leg('A'), leg('B'), leg('C')]))).toMatchObject([
    [200, { turn: 'continue', name: 'C' }],
    [410, { kind: 'holdShort' }],
  ]);
  // In the first of which the route begins.
  const bend: Corner[] = [
    [0, 0],
    [10, 0],
    [50, 45],
    [60, 250],
  ];
  const turnsOff = { ...leg('A'), turnsOff: true };
  expect(eventsOf(routeOf(bend, [leg('A'), turnsOff, leg('B')]))).toMatchObject([
    [25, { turn: 'bearLeft', name: 'B' }],
    [275, { kind: 'holdShort' }],
  ]);
});

test('an aircraft on a runway is told of the way off it, and not to cross that runway', () => {
  const corners: Corner[] = [
    [0, 0],
    [100, 0],
    [130, 5],
    [250, 60],
    [400, 60],
  ];
  const runway = { ...leg('09/27', '09/27'), isRunway: true };
  const exit = leg('C', '09/27');
  const route = routeOf(corners, [runway, exit, exit, leg('A')], { direction: 'arrival' });
  // The route begins on 09/27, which therefore counts as reached already, and the exit legs that
  // still guard it raise no crossing.
  expect(eventsOf(route).slice(0, 2)).toMatchObject([
    [100, { kind: 'turn', turn: 'bearLeft', name: 'C' }],
    [262, { kind: 'turn', name: 'A' }],
  ]);
});

// The angles lie at the limits of 25, 60 and 130 degrees; a negative one is to the left.
test.each([
  [24, 'continue'],
  [-25, 'bearLeft'],
  [59, 'bearRight'],
  [60, 'turnRight'],
  [129, 'turnRight'],
  [-130, 'sharpLeft'],
])('%i° is %s', (angle, turn) => {
  expect(classifyTurn(angle)).toBe(turn);
});

/**
 * Files the route under its own direction and sets the same direction as going, so that the
 * tracker follows it.
 */
const guidanceOf = (route: GuidanceRoute): FlightStripGuidance => ({
  ...NO_GUIDANCE,
  [route.direction]: route,
  going: route.direction,
});

/** What a pilot is told who taxis from place to place. */
function taxi(route: GuidanceRoute, ...places: [...Corner, heading?: number][]) {
  // One tracker sees all the places, as what it tells depends on how far the aircraft had come
  // before.
  const tracker = createGuidanceTracker();
  return places.map(([east, north, heading = 0]) => {
    const state = tracker.update(guidanceOf(route), { ...at(east, north), heading });
    if (!state) return null;
    const { offRoute, arrived, next } = state.view;
    if (offRoute) return 'off route';
    if (arrived) return 'arrived';
    return next && `${next.event.kind} ${next.now ? 'now' : Math.round(next.distance)}`;
  });
}

test('the next instruction follows the aircraft, and ends behind the line', () => {
  const places: Corner[] = [
    [0, 0],
    [990, 0],
    [1000, 5],
    [1000, 15],
    [1000, 295],
    [1000, 320],
    [1000, 340],
    // Down the runway, along the taxiway that it came by.
    [100, 340],
  ];
  // At 15 m up C, 285 of its 300 m are left. The hold short is still told 20 m past the line, but
  // no longer at 40 m, and it doesn't come back further on.
  expect(taxi(DEPARTURE, ...places)).toEqual([
    'turn 1000',
    'turn now',
    'turn now',
    'holdShort 285',
    'holdShort now',
    'holdShort now',
    null,
    null,
  ]);
});

test('an aircraft that is lined up is told nothing, whichever way has brought it there', () => {
  // The take-off runs west along north 400, so headings of 275 and 270 are lined up with it, while
  // 0 is not.
  const route = { ...DEPARTURE, takeOff: [at(2000, 400), at(-1000, 400)] };
  const places: [...Corner, number][] = [
    [1500, 400, 0],
    [1500, 400, 275],
    [600, 400, 270],
    // It has given up, and comes back along A.
    [100, 200, 180],
    [100, 0, 90],
  ];
  // On the way back the 200 m to the route are added to the 900 m left on A, which gives 1100.
  expect(taxi(route, ...places)).toEqual(['off route', null, null, 'turn 1100', 'turn 900']);
});

test('an aircraft beside the route is on its way to it until it has been there', () => {
  // Before it has joined, the aircraft may be 200 m away, and those are added to the distance: 500
  // and 200 make 700. Once it has been on the route, 41 m beside it are too many.
  expect(taxi(DEPARTURE, [500, -200], [500, -301], [500, -39], [500, -41])).toEqual([
    'turn 700',
    'off route',
    'turn 500',
    'off route',
  ]);
  // With 14 m to go it has arrived, and stays so 100 m beside the stand, but not at 160 m.
  expect(taxi(ARRIVAL, [1000, 270], [1000, 286], [1100, 310], [1160, 310])).toEqual([
    'arrive 30',
    'arrived',
    'arrived',
    'off route',
  ]);
});

test('an aircraft that rolls into its stand has arrived, though the route led around it', () => {
  const corners: Corner[] = [
    [-327, -258],
    [-125, -31],
    [-84, -68],
    [-40, -108],
  ];
  const route = routeOf(corners, [leg('P'), leg('R'), leg('R')], { direction: 'arrival' });
  // The last place is 115 m from the route's end, and still counts as arrived.
  expect(taxi(route, [-84, -68], [-40, -108], [-20, -54], [0, 0])).toEqual([
    'arrive 59',
    'arrived',
    'arrived',
    'arrived',
  ]);
});

test('an aircraft is followed out to the runway, and from the take-off in to its stand', () => {
  const arrival = { ...ARRIVAL, gateName: 'A 1' };
  const tracker = createGuidanceTracker();
  // A lone arrival is tracked on the way out as well, but answered only once it has been
  // completed, which it is not at 500 m.
  const follow = (guidance: Partial<FlightStripGuidance>, east: number) =>
    tracker.update({ ...NO_GUIDANCE, ...guidance }, at(east, 0))?.route ?? null;
  expect(follow({ departure: DEPARTURE, arrival }, 500)).toBe(DEPARTURE);
  expect(follow({ departure: DEPARTURE, arrival, going: 'arrival' }, 500)).toBe(arrival);
  // A planned departure doesn't stand in for an arrival that is missing.
  expect(follow({ departure: DEPARTURE, going: 'arrival' }, 500)).toBeNull();
  // The arrival of the last flight.
  expect(follow({ arrival }, 500)).toBeNull();
});

test('no route is followed that is far away', () => {
  const tracker = createGuidanceTracker();
  const follow = (north: number) => tracker.update(guidanceOf(DEPARTURE), at(500, -north));
  expect(follow(0)).toMatchObject({ taxiway: 'A', bearing: expect.closeTo(90, 0) });
  // Far off the route, but within the 1500 m up to which a route is still followed.
  expect(follow(1490)?.route).toBe(DEPARTURE);
  expect(follow(1501)).toBeNull();
});

test('the line grows shorter behind the aircraft', () => {
  const tracker = createGuidanceTracker();
  const lengths = [0, 600].map(
    (east) => tracker.update(guidanceOf(DEPARTURE), at(east, 0))?.remaining[0]?.longitude,
  );
  // One degree is taken as 111,320 m, which turns the longitude of the line's first point back
  // into metres east.
  expect(lengths.map((longitude) => Math.round((longitude ?? 0) * 111_320))).toEqual([0, 600]);
});
