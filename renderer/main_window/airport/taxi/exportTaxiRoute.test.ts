/*
 * Tests the export of a planned taxi route in two ways: the builder gets the store's state and
 * fixed facts, while the export runs against stubbed bridge globals, so that the JSON it writes
 * can be read back. Both work on the one shared route store, which is why that is reset before
 * each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { buildTaxiRouteFile, exportTaxiRoute } from './exportTaxiRoute';
import { FIELD } from './testTaxiField';
import { useTaxiRouteStore } from './useTaxiRouteStore';

const store = () => useTaxiRouteStore.getState();
const FACTS = {
  icao: 'EDXX',
  startName: 'B 4',
  gateHeading: 63.6,
  aircraftIcao: 'A320',
  sourceFile: 'apt.dat',
  version: '1.4.0',
};

beforeEach(() => {
  // With true the state is replaced rather than merged, so nothing that one test adds is left for
  // the next.
  useTaxiRouteStore.setState(useTaxiRouteStore.getInitialState(), true);
  store().setGraph(FIELD);
});

test('the file names each taxiway once in a row', () => {
  // The graph fills in the nodes between: three added ones give a route of five.
  for (const nodeId of [20, 12, 42]) store().addNetworkNode(nodeId);
  expect(buildTaxiRouteFile(store(), FACTS)).toEqual({
    apt: 'EDXX',
    mode: 'departure',
    start: 'B 4',
    dest: '',
    route: [20, 10, 11, 12, 42],
    taxiway_names: ['C1', 'A', 'E'],
    gate_heading: 64,
    aircraft_icao: 'A320',
    timestamp: expect.stringMatching(/^\d{4}-.*\.\d{3}Z$/),
    'apt.dat': 'apt.dat',
    'corvane-version': '1.4.0',
  });
  expect(buildTaxiRouteFile(store(), { ...FACTS, startName: null }).start).toBe('20');
});

test('a route that was drawn freehand is saved as points, one that goes nowhere not at all', async () => {
  const writeTaxiRoute = vi.fn(async () => ({ success: true, path: 'route.json' }));
  vi.stubGlobal('xplaneAPI', { writeTaxiRoute });
  vi.stubGlobal('appAPI', { getVersion: async () => '1.4.0' });
  store().setMode('freehand');
  // Longitude comes first here, but latitude first in the file.
  store().addWaypoint(13, 52);
  // One point is no route yet, so the writer is not called; the count below covers both tries.
  expect(await exportTaxiRoute()).toBeNull();
  store().addWaypoint(14, 53);
  expect(await exportTaxiRoute()).toEqual({ success: true, path: 'route.json' });
  expect(writeTaxiRoute.mock.calls).toHaveLength(1);
  const [[document] = []] = writeTaxiRoute.mock.calls as unknown as string[][];
  expect(JSON.parse(document ?? '')).toMatchObject({
    route: [],
    taxiway_names: [],
    route_free: [
      [52, 13],
      [53, 14],
    ],
  });
});
