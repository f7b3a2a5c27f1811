import type { TaxiDirection } from '@common/app/flightStrip';
import { expect, test } from 'vitest';
import { autoTaxiRoute } from './autoTaxiRoute';
import { buildTaxiGraph } from './taxiGraph';
import { at, FIELD, RUNWAYS, TAXI_NETWORK } from './testTaxiField';

/** Its nose points north, away from taxiway A. */
const STAND = { ...at(1000, 260), heading: 0 };
/** Between A and B, with B ahead. */
const BETWEEN = { ...at(2500, 310), heading: 0 };
const facingA = (north: number) => ({ ...at(2500, north), heading: 180 });

const route = (stand: typeof STAND, runway: string, direction: TaxiDirection, graph = FIELD) =>
  autoTaxiRoute(graph, RUNWAYS, stand, runway, direction);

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
  expect(departure?.totalDistance).toBeCloseTo(1110, -1);
  expect(departure?.taxiwayNames).toEqual(['A', 'C1']);
  expect(route(STAND, '09', 'arrival')).toMatchObject({ to: { name: 'A' } });
});

test('brakes harder rather than come back over the runway', () => {
  // The last exit leads to the other side, and from there only across the runway to the stand.
  const south = { ...at(1250, -200), id: 50, usage: 'both' };
  const southEast = { ...at(3000, -200), id: 51, usage: 'both' };
  const exit = { ...at(1250, 90), id: 23, usage: 'both' };
  const onRunway = { ...at(1250, 0), id: 33, usage: 'both' };
  const taxiway = { direction: 'twoway', widthClass: 'E', name: 'S' } as const;
  const graph = buildTaxiGraph({
    ...TAXI_NETWORK,
    nodes: [...TAXI_NETWORK.nodes, south, southEast, exit, onRunway],
    edges: [
      ...TAXI_NETWORK.edges.filter(({ name }) => name !== 'C2' && name !== 'C3'),
      { ...taxiway, fromNodeId: 32, toNodeId: 51 },
      { ...taxiway, fromNodeId: 51, toNodeId: 50 },
      { ...taxiway, fromNodeId: 50, toNodeId: 33 },
      { ...taxiway, fromNodeId: 33, toNodeId: 23 },
      { ...taxiway, fromNodeId: 23, toNodeId: 11 },
    ],
  });
  expect(route(STAND, '09', 'arrival', graph)?.nodeIds).toEqual([33, 23, 11]);
});

test('reaches the hold point the right way round', () => {
  // The short way comes to it from behind the runway, and would have to turn back to enter that.
  const corner = { ...at(-200, 200), id: 60, usage: 'both' };
  const behind = { ...at(-200, -100), id: 61, usage: 'both' };
  const west = { ...at(-400, -100), id: 62, usage: 'both' };
  const taxiway = { direction: 'twoway', widthClass: 'E', name: 'W' } as const;
  const graph = buildTaxiGraph({
    ...TAXI_NETWORK,
    nodes: [...TAXI_NETWORK.nodes, corner, behind, west],
    edges: [
      ...TAXI_NETWORK.edges,
      { ...taxiway, fromNodeId: 10, toNodeId: 60 },
      { ...taxiway, fromNodeId: 60, toNodeId: 61 },
      { ...taxiway, fromNodeId: 61, toNodeId: 20 },
      { ...taxiway, fromNodeId: 61, toNodeId: 62 },
    ],
  });
  const stand = { ...at(-300, -80), heading: 0 };
  expect(route(stand, '09', 'departure', graph)?.nodeIds).toEqual([61, 60, 10, 20]);
});

test('ends on the runway where nothing leads up to it', () => {
  const graph = buildTaxiGraph({
    ...TAXI_NETWORK,
    edges: TAXI_NETWORK.edges.filter(({ widthClass }) => widthClass === 'runway'),
  });
  expect(route(STAND, '09', 'departure', graph)?.nodeIds).toEqual([30]);
});

test('answers nothing without a runway of that name, or without taxiways', () => {
  expect(route(STAND, '18', 'departure')).toBeNull();
  expect(
    route(STAND, '09', 'departure', buildTaxiGraph({ ...TAXI_NETWORK, edges: [] })),
  ).toBeNull();
});
