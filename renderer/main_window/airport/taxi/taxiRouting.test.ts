/*
 * Checks the taxi router on small networks: which way a route takes, how clicks change its
 * anchors, what runways cost, how a stand joins the taxiways and what lies nearest a place. The
 * tests that need a network choose their edges over the same seven nodes through `graphOf`, which
 * uses `buildTaxiGraph`, so a fault in building the graph shows up here too. The expected numbers
 * follow from where the nodes lie; moving one changes lengths, turns and nearest points in several
 * tests.
 */
import type { StandCode } from '@common/airports/airport';
import type { TaxiEdge } from '@common/airports/airportData';
import { expect, test } from 'vitest';
import { edgeRunways, runwayPairKey } from './edgeRunways';
import { appendAnchor, routeThroughNodes } from './routeThroughNodes';
import { runwayEntryCost } from './searchTaxiPath';
import { snapPositionToNetwork } from './snapToNetwork';
import { summarizeWithStandLinks } from './summarizeTaxiRoute';
import { buildTaxiGraph } from './taxiGraph';
import { nearestTaxiEdgePoint, standLinkTouchesNode } from './taxiLookups';

/** The point so many metres east and north of the airport's corner. */
const at = (east: number, north: number) => ({
  latitude: north / 111_320,
  longitude: east / 111_320,
});

/**
 *   4 --- 6 --- 5      300 m
 *     8
 *   1 --- 2 --- 3      500 m apart
 */
const NODES = [
  { id: 1, ...at(0, 0) },
  { id: 2, ...at(500, 0) },
  { id: 3, ...at(1000, 0) },
  { id: 4, ...at(0, 300) },
  { id: 5, ...at(1000, 300) },
  { id: 6, ...at(500, 300) },
  { id: 8, ...at(100, 150) },
].map(({ id, latitude, longitude }) => ({ id, latitude, longitude, usage: 'both' }));

type EdgeRow = [from: number, to: number, details?: Partial<TaxiEdge>];

/**
 * The details come last so that they override the defaults.
 */
const edge = ([fromNodeId, toNodeId, details]: EdgeRow): TaxiEdge => ({
  fromNodeId,
  toNodeId,
  direction: 'twoway',
  widthClass: 'E',
  name: 'A',
  ...details,
});

/**
 * Nodes without an edge stay in the graph but lead nowhere. The truck lists can be empty because
 * `buildTaxiGraph` reads only nodes and edges.
 */
const graphOf = (...rows: EdgeRow[]) =>
  buildTaxiGraph({
    nodes: NODES,
    edges: rows.map(edge),
    truckEdges: [],
    truckParkings: [],
    truckDestinations: [],
  });

const RUNWAY = { widthClass: 'runway', name: '09/27' } as const;
const ONEWAY = { direction: 'oneway' };
const NARROW = { widthClass: 'A' } as const;
/**
 * The detour from 1 to 3 is 300 + 1000 + 300 = 1600 m, against 1000 m straight on. A case that
 * expects it shows that the direct edge is avoided even at the price of 600 m more.
 */
const AROUND: EdgeRow[] = [
  [1, 4],
  [4, 5],
  [5, 3],
];

// Each row gives the edges, the size code and the nodes expected from 1 to 3. Runway, one-way and
// narrow edges also come without the detour and are then taken, so these rules are preferences and
// not bans.
test.each<[string, EdgeRow[], StandCode | null, number[]]>([
  ['taxiways, not a shorter runway', [[1, 3, RUNWAY], ...AROUND], null, [1, 4, 5, 3]],
  ['a runway where there is no other way', [[1, 3, RUNWAY]], null, [1, 3]],
  ['one-way edges in their direction', [[3, 1, ONEWAY], ...AROUND], null, [1, 4, 5, 3]],
  ['a one-way edge the wrong way as a last resort', [[3, 1, ONEWAY]], null, [1, 3]],
  ['edges that are wide enough', [[1, 3, NARROW], ...AROUND], 'C', [1, 4, 5, 3]],
  ['a narrow edge for a small aircraft', [[1, 3, NARROW], ...AROUND], 'A', [1, 3]],
  ['a narrow edge where there is no other', [[1, 3, NARROW]], 'C', [1, 3]],
])('a route takes %s', (_case, rows, sizeCode, nodeIds) => {
  // A last resort also counts as complete, since links lead all the way.
  expect(routeThroughNodes([1, 3], graphOf(...rows), sizeCode)).toEqual({
    nodeIds,
    complete: true,
    doublesBack: false,
  });
});

test('an aircraft turns no sharper than it can, also where a route goes on from an anchor', () => {
  // From 1 the aircraft reaches 2 on heading 90. Node 8 lies on a bearing of about 291 from there,
  // a turn of some 159 degrees; by way of 6 the turns are 90 and about 111.
  const graph = graphOf([1, 2], [2, 8], [2, 6], [6, 8]);

  expect(routeThroughNodes([1, 8], graph, null).nodeIds).toEqual([1, 2, 6, 8]);
  expect(routeThroughNodes([1, 2, 8], graph, null).nodeIds).toEqual([1, 2, 6, 8]);
  // A route that begins at 2 has no heading yet, so the direct edge is open to it.
  expect(routeThroughNodes([2, 8], graph, null).nodeIds).toEqual([2, 8]);
});

test('a route jumps where nothing leads on', () => {
  // No edge touches 5, so it is appended without a link, and `complete` tells the caller so.
  expect(routeThroughNodes([1, 2, 5], graphOf([1, 2]), null)).toEqual({
    nodeIds: [1, 2, 5],
    complete: false,
    doublesBack: false,
  });
});

test('a click that would lead back cuts the route', () => {
  const graph = graphOf([1, 2], [2, 3], [2, 6]);

  expect(appendAnchor([1], 3, graph, null)).toEqual([1, 3]);
  expect(appendAnchor([1, 3], 3, graph, null)).toEqual([1, 3]);
  // The only edge at 3 leads back to 2, so going on to 6 would mean turning round. The anchor 3 is
  // given up and 6 follows 1 directly.
  expect(appendAnchor([1, 3], 6, graph, null)).toEqual([1, 6]);
  // A click on the start takes back everything after it.
  expect(appendAnchor([2, 3], 2, graph, null)).toEqual([2]);
});

// Either end gives the same key: the other end is 18 away with L and R swapped, so 27R goes with
// 09L. The two are ordered as text, which puts 27 before 9. A name outside 1 to 36 comes back
// unchanged.
test.each([
  ['09', '09/27'],
  ['27R', '09L/27R'],
  ['36', '18/36'],
  ['9', '27/9'],
  ['37', '37'],
  ['00', '00'],
  ['H1', 'H1'],
])('runway %s has the key %s', (name, key) => {
  expect(runwayPairKey(name)).toBe(key);
});

test('each runway costs once, when it or its zone is entered', () => {
  const graph = graphOf(
    [1, 2, { activeZones: [{ type: 'ils', runways: ['18'] }] }],
    [2, 3, { activeZones: [{ type: 'departure', runways: ['27'] }] }],
    [3, 5, RUNWAY],
  );
  // The last link of each node is the one that leads onward: node 2 got its way back to 1 from the
  // first edge, before the second edge added the way to 3.
  const [before, zone, runway] = [1, 2, 3].map((id) => graph.adjacency.get(id)?.at(-1));
  if (!before || !zone || !runway) throw new Error('The network lacks a link');
  const cost = runwayEntryCost();

  // An ILS zone does not count as the runway's, so the step into the departure zone is the first
  // that costs.
  expect(edgeRunways(before.edge)).toEqual([]);
  expect(cost(before, zone)).toBe(300);
  // The zone names 27 and the edge 09/27, which are the same runway, so it is not paid for twice.
  expect(cost(zone, runway)).toBe(0);
  // Without a link before it, a route that starts on the runway pays as well.
  expect(cost(null, runway)).toBe(300);
  // The runway given here is free to enter.
  expect(runwayEntryCost('09/27')(before, zone)).toBe(0);
});

test('a stand joins the taxiway beside it in both directions, and a runway only for want of one', () => {
  const stand = at(250, 50);
  const graph = graphOf([1, 2], [4, 6, RUNWAY]);

  const snap = snapPositionToNetwork(graph, stand);
  // From the point beside the stand it is 250 m along the edge to either node; the rest of each
  // 350 is the price of joining.
  expect(snap?.starts.map(({ nodeId, cost }) => [nodeId, Math.round(cost)])).toEqual([
    [2, 350],
    [1, 350],
  ]);
  expect([...(snap?.ends.keys() ?? [])]).toEqual([1, 2]);
  expect(
    summarizeWithStandLinks(graph, { nodeIds: [2], cost: 0 }, { from: snap?.starts }),
  ).toMatchObject({
    totalDistance: expect.closeTo(250, 0),
    taxiwayNames: ['A'],
    from: { latitude: expect.closeTo(0), name: 'A' },
  });
  // Node 6 is not an end of the edge that the stand joins, so neither link applies and the route
  // stays as it was.
  expect(
    summarizeWithStandLinks(
      graph,
      { nodeIds: [6], cost: 0 },
      { from: snap?.starts, to: snap?.ends },
    ),
  ).toEqual({
    nodeIds: [6],
    totalDistance: 0,
    taxiwayNames: [],
  });

  expect(snapPositionToNetwork(graphOf([4, 6, RUNWAY]), stand)?.starts).toHaveLength(2);
  expect(snapPositionToNetwork(graphOf(), stand)).toBeNull();
});

test('what lies nearest a place on the map', () => {
  // The one-way edge runs from the higher id to the lower. It has a single link, so the lookup
  // must not skip it as the second half of a two-way edge.
  const graph = graphOf([3, 1, ONEWAY], [4, 5]);
  const { latitude, longitude } = at(600, 40);

  expect(nearestTaxiEdgePoint(graph, longitude, latitude)).toMatchObject({
    nodeId: 3,
    distance: expect.closeTo(40),
  });
  // Without node 1 its edge drops out and 4 to 5 remains, 260 m away. The place lies at 0.6 of
  // that edge, past the middle, so 5 is the nearer end.
  expect(nearestTaxiEdgePoint(graph, longitude, latitude, (id) => id !== 1)?.nodeId).toBe(5);
  expect(standLinkTouchesNode(graph, longitude, 0, 1)).toBe(true);
  expect(standLinkTouchesNode(graph, longitude, latitude, 1)).toBe(false);
});
