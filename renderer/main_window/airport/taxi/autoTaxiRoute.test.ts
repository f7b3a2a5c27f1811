/*
 * Checks which nodes autoTaxiRoute leads an aircraft over between a stand and a runway end. Places
 * are given in metres east and north, and runway 09 runs east along north 0. A case takes the
 * shared field, or a graph built from its network with some places and taxiways changed, asks for
 * a route and compares node ids in the order of travel. Departures end at a hold point, save where
 * only the runway is left; arrivals begin at the node where they leave the runway.
 */
import type { AirportPavement } from '@common/airports/airportData';
import type { TaxiDirection } from '@common/app/flightStrip';
import { expect, test } from 'vitest';
import { autoTaxiRoute } from './autoTaxiRoute';
import { buildTaxiGraph, type TaxiGraph } from './taxiGraph';
import { at, FIELD, RUNWAYS, TAXI_NETWORK } from './testTaxiField';

/** Its nose points north, away from taxiway A. */
const STAND = { ...at(1000, 260), heading: 0 };
/** Between A and B, with B ahead. */
const BETWEEN = { ...at(2500, 310), heading: 0 };
/**
 * Twenty metres flip the choice: from 310 the route backs out by node 42, from 290 it goes ahead
 * to node 12.
 */
const facingA = (north: number) => ({ ...at(2500, north), heading: 180 });

const PAVED = { runways: RUNWAYS, pavements: [] as AirportPavement[] };
/**
 * Size and aircraft are left out and so count as null, which makes an arrival use the planned
 * roll-out instead of one taken from a live position.
 */
const route = (
  stand: typeof STAND,
  runway: string,
  direction: TaxiDirection,
  graph: TaxiGraph = FIELD,
) => autoTaxiRoute({ ...graph, ...PAVED }, { stand, runway, direction });

type Place = [id: number, east: number, north: number];
const taxiway = { direction: 'twoway', widthClass: 'E' } as const;

type Way = [name: string, ...nodeIds: number[]];

const nodesAt = (places: Place[]) =>
  places.map(([id, east, north]) => ({ id, ...at(east, north), usage: 'both' }));

/**
 * Joins neighbours in the list: ['S', 32, 51, 50] gives 32 to 51 and 51 to 50. After slice(1) the
 * index points at the node before.
 */
const edgesAlong = ([name, ...nodeIds]: Way) =>
  nodeIds.slice(1).map((toNodeId, index) => ({
    ...taxiway,
    name,
    fromNodeId: nodeIds[index] ?? toNodeId,
    toNodeId,
  }));

/** The field with other places, joined by taxiways from each to the next. */
const fieldWith = (places: Place[], ...ways: Way[]) =>
  buildTaxiGraph({
    ...TAXI_NETWORK,
    nodes: [...TAXI_NETWORK.nodes, ...nodesAt(places)],
    edges: [...TAXI_NETWORK.edges, ...ways.flatMap(edgesAlong)],
  });

test.each<[string, typeof STAND, string, TaxiDirection, number[]]>([
  ['to the hold point that leaves the whole runway', STAND, '09', 'departure', [10, 20]],
  ['to the far end without use of the runway', STAND, '27', 'departure', [11, 12, 22]],
  ['from the first exit after 1300 m', STAND, '09', 'arrival', [31, 21, 11]],
  [
    'into a stand over its tail, though the way ahead is nearer',
    BETWEEN,
    '09',
    'arrival',
    [31, 21, 11],
  ],
  ['out of a stand over its tail', facingA(310), '27', 'departure', [42, 12, 22]],
  ['out of a stand ahead where that is nearer', facingA(290), '27', 'departure', [12, 22]],
])('leads %s', (_case, stand, runway, direction, nodeIds) => {
  expect(route(stand, runway, direction)?.nodeIds).toEqual(nodeIds);
});

test('joins the stand on the taxiway beside it', () => {
  const departure = route(STAND, '09', 'departure');
  expect(departure?.from).toMatchObject({ name: 'A', longitude: expect.closeTo(1000 / 111_320) });
  // A precision of -1 allows 5 m either way.
  expect(departure?.totalDistance).toBeCloseTo(1110, -1);
  expect(departure?.taxiwayNames).toEqual(['A', 'C1']);
  expect(route(STAND, '09', 'arrival')).toMatchObject({ to: { name: 'A' } });
});

// Harder braking takes 0.9 of the landing roll, so 1300 m become 1170 m: an exit at 1250 m comes
// into reach, one at 1150 m does not. The last case stretches the detour to 1500 m north, which
// still wins because coming back costs 3000 in the second search.
test.each([
  ['brakes harder', 1250, 200, [33, 23, 11]],
  ['turns off sharply', 1150, 200, [32, 52, 53, 11]],
  ['taxies farther', 1150, 1500, [32, 52, 53, 11]],
])('%s rather than come back over the runway', (_case, crossingAt, detourTo, nodeIds) => {
  // The last exit leads to the other side, and from there only across the runway to the stand, or
  // back beside the runway.
  const places: Place[] = [
    [50, crossingAt, -200],
    [51, 3000, -200],
    [23, crossingAt, 90],
    [33, crossingAt, 0],
    [52, 2800, 140],
    [53, 2700, detourTo],
  ];
  const graph = buildTaxiGraph({
    ...TAXI_NETWORK,
    nodes: [...TAXI_NETWORK.nodes, ...nodesAt(places)],
    edges: [
      ...TAXI_NETWORK.edges.filter(({ name }) => name !== 'C2' && name !== 'C3'),
      { ...taxiway, widthClass: 'runway', name: '', fromNodeId: 30, toNodeId: 33 },
      ...edgesAlong(['S', 32, 51, 50, 33, 23, 11]),
      ...edgesAlong(['X', 32, 52, 53, 11]),
    ],
  });
  expect(route(STAND, '09', 'arrival', graph)?.nodeIds).toEqual(nodeIds);
});

// From node 31 at 1500 m, R sets off 135 degrees from the landing heading, over the 120 of
// MAX_EXIT_TURN, and F only about 14.
test('leaves the runway ahead, not by the exit for landings from the other end', () => {
  const graph = fieldWith(
    [
      [60, 1400, 100],
      [61, 1300, 200],
      [62, 1900, 100],
      [63, 1900, 200],
    ],
    ['R', 31, 60, 61, 10],
    ['F', 31, 62, 63, 11],
  );
  // Emptying node 21 in a copy of the map makes C2 a dead end and leaves the built graph as it
  // was.
  const withoutC2 = new Map(graph.adjacency).set(21, []);
  expect(route(STAND, '09', 'arrival', { ...graph, adjacency: withoutC2 })?.nodeIds).toEqual([
    31, 62, 63, 11,
  ]);
});

// Node 60 lies only 20 m beside the landing runway and 150 m before node 31, so nearness alone
// would start the route there.
test('begins on the runway of the landing, not on one that crosses it', () => {
  const crossing = { ...taxiway, widthClass: 'runway', name: '04/22' } as const;
  const { nodes, edges } = TAXI_NETWORK;
  const graph = buildTaxiGraph({
    ...TAXI_NETWORK,
    nodes: [
      ...nodes,
      { ...at(1350, 20), id: 60, usage: 'both' },
      { ...at(1500, -300), id: 61, usage: 'both' },
      { ...at(1350, 200), id: 62, usage: 'both' },
    ],
    edges: [
      ...edges,
      { ...crossing, fromNodeId: 60, toNodeId: 61 },
      { ...taxiway, name: 'X', fromNodeId: 60, toNodeId: 62 },
      { ...taxiway, name: 'X', fromNodeId: 62, toNodeId: 10 },
    ],
  });
  expect(route(STAND, '09', 'arrival', graph)?.nodeIds[0]).toBe(31);
});

test('reaches the hold point the right way round', () => {
  // The short way comes to it from behind the runway, and would have to turn back to enter that.
  const graph = fieldWith(
    [
      [60, -200, 200],
      [61, -200, -100],
      [62, -400, -100],
    ],
    ['W', 10, 60, 61, 20],
    ['W', 61, 62],
  );
  const stand = { ...at(-300, -80), heading: 0 };
  // From node 61 the aircraft would reach node 20 heading north-east, while the way onto the
  // runway leads south; holdPointGoal accepts a hold point only if that turn is within maxTurn.
  expect(route(stand, '09', 'departure', graph)?.nodeIds).toEqual([61, 60, 10, 20]);
});

// On 3000 m of runway, losing more than 1200 m is dear: an entry 1900 m along costs 20,000 + 10 ×
// 1900 = 39,000 if the best one loses nothing. In the second case G reaches node 10 heading west,
// and A leads back east, a turn of some 173 degrees.
test.each<[string, string, Place[], [string, ...number[]][], typeof STAND, number[]]>([
  [
    'crosses the runway',
    '09',
    [
      [50, 1900, -200],
      [51, 1900, -90],
      [52, 1900, 0],
      [53, 1900, 90],
      [54, 1900, 200],
      [55, 2500, -200],
    ],
    [
      ['S', 55, 50, 51, 52, 53, 54],
      ['A', 11, 54],
    ],
    { ...at(2200, -260), heading: 180 },
    [50, 51, 52, 53, 54, 11, 10, 20],
  ],
  [
    'turns back at a corner',
    '27',
    [[60, 1000, 330]],
    [['G', 60, 10]],
    { ...at(900, 380), heading: 0 },
    [10, 11, 12, 22],
  ],
])('%s rather than lose much of it', (_case, runway, places, ways, stand, nodeIds) => {
  expect(route(stand, runway, 'departure', fieldWith(places, ...ways))?.nodeIds).toEqual(nodeIds);
});

test("ends where the stand's own line meets the taxiway, though another is nearer to the runway", () => {
  // Node 62 gets the 1000 m that the stand has too, while node 64 at 1100 m comes first on the way
  // from node 11.
  const stops = [900, 950, 1000, 1050, 1100].map((east, index): Place => [60 + index, east, 320]);
  const graph = fieldWith(stops, ['G', 60, 61, 62, 63, 64, 11]);
  const stand = { ...at(1000, 390), heading: 0 };
  const { to } = route(stand, '09', 'arrival', graph) ?? {};
  expect(to).toMatchObject({ name: 'G', longitude: expect.closeTo(1000 / 111_320) });
});

// The apron spans 300 to 410 m north and the stand is at 310, so the way back to A is nearly all
// unpaved. The first expectation shows that A is chosen without the apron.
test('leads into a stand over the apron, not over the grass behind it', () => {
  const corners = [at(2400, 300), at(2600, 300), at(2600, 410), at(2400, 410)];
  const apron = { coordinates: corners.map(({ longitude, latitude }) => [longitude, latitude]) };
  const field = { ...FIELD, pavements: [apron as AirportPavement] };
  const clearance = { stand: BETWEEN, runway: '09', direction: 'arrival' } as const;
  expect(autoTaxiRoute(FIELD, clearance)?.to?.name).toBe('A');
  expect(autoTaxiRoute(field, clearance)?.to?.name).toBe('B');
});

// The aircraft is 200 m east of the stand, and its own starts replace those of the stand.
test('starts at the aircraft once that has left the stand', () => {
  const aircraft = { ...at(1200, 205), heading: 90, groundspeed: 15 };
  const clearance = { stand: STAND, runway: '27', direction: 'departure', aircraft } as const;
  expect(autoTaxiRoute(FIELD, clearance)).toMatchObject({
    nodeIds: [11, 12, 22],
    from: { name: 'A', longitude: expect.closeTo(1200 / 111_320) },
  });
});

// Without hold points departureToRunway takes over. Its goal costs 3 for each metre lost, so node
// 30 at the start of 09 is free, while 1500 m along would cost 4500.
test('ends on the runway where nothing leads up to it', () => {
  const graph = buildTaxiGraph({
    ...TAXI_NETWORK,
    edges: TAXI_NETWORK.edges.filter(({ widthClass }) => widthClass === 'runway'),
  });
  expect(route(STAND, '09', 'departure', graph)?.nodeIds).toEqual([30]);
});

// Either lack gives null, not a route without nodes.
test('answers nothing without a runway of that name, or without taxiways', () => {
  expect(route(STAND, '18', 'departure')).toBeNull();
  expect(
    route(STAND, '09', 'departure', buildTaxiGraph({ ...TAXI_NETWORK, edges: [] })),
  ).toBeNull();
});
