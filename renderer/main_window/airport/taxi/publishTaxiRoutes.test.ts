/*
 * Tests how guidance routes are published, withdrawn and replaced as the planner, the aircraft and
 * the start position change. The setup clears the stores, subscribes with publishTaxiRoutes and
 * only then plans a departure from B 4 to runway 27, so the first route reaches the guidance store
 * through the subscription. Most tests drive the stores and read the guidance back; the last two
 * call buildGuidanceRoute directly to check how legs are formed.
 */
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { AirportData } from '@common/airports/airportData';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { buildGuidanceRoute } from './buildGuidanceRoute';
import { publishTaxiRoutes } from './publishTaxiRoutes';
import { summarizeTaxiRoute } from './summarizeTaxiRoute';
import { buildTaxiGraph } from './taxiGraph';
import { at, FIELD, RUNWAYS, TAXI_NETWORK } from './testTaxiField';
import { useTaxiGuidanceStore } from './useTaxiGuidanceStore';
import { useTaxiRouteStore } from './useTaxiRouteStore';

const planner = () => useTaxiRouteStore.getState();
const guidance = () => useTaxiGuidanceStore.getState();
/** On taxiway A. */
const FROM = { ...at(500, 200), name: 'A' };

const startAt = (name: string, airport = 'EDXX', east = 0) =>
  useAppStore.getState().setStartPosition({ name, airport, ...at(east, 0) } as StartPosition);

const fly = (east: number, north: number, heading: number, onGround = true) =>
  useXPlaneStateStore.getState().setState({ ...at(east, north), heading, onGround });

let stop: () => void;

beforeEach(() => {
  useTaxiRouteStore.setState(useTaxiRouteStore.getInitialState(), true);
  guidance().setRoutes({ departure: null, arrival: null });
  useXPlaneStateStore.getState().setState(null);
  const airport: Partial<AirportData> = { runways: RUNWAYS };
  useAppStore.getState().selectAirport('EDXX', airport as AirportData);
  startAt('B 4');
  stop = publishTaxiRoutes();
  planner().setGraph(FIELD);
  planner().setActiveAirport('EDXX');
  // The graph and the active airport have to be set by now: followPlan publishes nothing without
  // them.
  planner().setAutoRoute({ ...summarizeTaxiRoute(FIELD, [11, 12, 22]), from: FROM }, '27', 'auto');
});
// Otherwise the subscriptions of one test would still answer to store changes in the next.
afterEach(() => stop());

test('the planned route is what the pilot is guided along', () => {
  // The stretch from FROM to node 11 and the two between the three nodes make three legs.
  expect(guidance().departure).toMatchObject({
    icao: 'EDXX',
    runway: '27',
    gateName: 'B 4',
    anchorNodeIds: [11, 22],
    legs: [{ name: 'A' }, { name: 'A' }, { name: 'C3', runways: [] }],
  });
});

test('a route that is taken back is withdrawn, one that is left is not', () => {
  planner().setDirection('arrival');
  expect(guidance().departure).not.toBeNull();
  planner().addNetworkNode(30);
  planner().addNetworkNode(11);
  expect(guidance().arrival?.nodeIds).toEqual([30, 20, 10, 11]);
  planner().clearRoute();
  expect(guidance()).toMatchObject({ arrival: null, departure: { runway: '27' } });
  planner().deactivate();
  expect(guidance().departure).not.toBeNull();
});

test('the departure ends with the take-off, or when the flight starts at another stand', () => {
  const { departure } = guidance();
  // This take-off is 5000 m north of the runway, far more than the 100 m that count as beside it,
  // so the departure stays.
  fly(1500, 5000, 90);
  fly(1500, 5000, 90, false);
  startAt('B 4');
  startAt('B 5', 'EDYY');
  expect(guidance().departure).toBe(departure);
  startAt('B 5');
  expect(guidance().departure).toBeNull();

  // The route ends at 3000 m, where the runway begins.
  for (const east of [3000, 400]) {
    guidance().setRoutes({ departure, arrival: null });
    fly(east, 0, 270);
    fly(east, 0, 270, false);
    expect(guidance().departure).toBeNull();
  }

  guidance().setRoutes({ departure, arrival: null });
  startAt('B 4');
  expect(guidance().departure).toBe(departure);
  // Another stand of that name.
  startAt('B 4', 'EDXX', 80);
  expect(guidance().departure).toBeNull();
});

test.each([
  ['in the planner', () => undefined],
  ['when that is closed', () => planner().deactivate()],
  [
    'on the next page',
    () => {
      planner().deactivate();
      useAppStore.setState({ selectedICAO: 'EDXX' });
      // The clone is a new object, so the WeakMap in publishTaxiRoutes holds no airport for it and
      // openAirport has to supply the selected one.
      guidance().setRoutes({ departure: structuredClone(guidance().departure), arrival: null });
    },
  ],
])('after a wrong turn there is a new way, %s', (_case, leave) => {
  leave();
  // The aircraft has to join the route first, as leadOn looks for no new way before that.
  fly(1000, 200, 90);
  // At 20 m up D no new way is tried yet. A try in vain here would block the next position, which
  // is only 40 m farther on and so within the 50 m of NEXT_TRY_M.
  fly(1500, 220, 0);
  expect(guidance().departure?.nodeIds).toEqual([11, 12, 22]);
  // Up D, where the route goes on along A.
  fly(1500, 260, 0);
  expect(guidance().departure).toMatchObject({
    runway: '27',
    gateName: 'B 4',
    source: 'auto',
    nodeIds: [40, 41, 42, 12, 22],
  });
  expect(guidance().departure?.points[0]).toEqual(at(1500, 260));
  expect(planner().networkNodeIds).toEqual(planner().activeTaxiIcao ? [40, 41, 42, 12, 22] : []);
});

test('a route has no stretch without length, nor one that leads nowhere', () => {
  const facts = {
    icao: 'EDXX',
    direction: 'departure',
    runway: null,
    gateName: null,
    source: 'planned',
    anchorNodeIds: [],
  } as const;
  const join = (nodeIds: number[], from: typeof FROM | null, to: typeof FROM | null) =>
    buildGuidanceRoute(FIELD, nodeIds, { ...facts, anchorNodeIds: [], standLink: { from, to } });
  const atNode = { ...at(1500, 200), name: 'D' };
  // The route starts at the very place of node 11, so the link to that node has no length and
  // gives no leg.
  expect(join([11, 12], atNode, null)?.legs).toMatchObject([{ name: 'A' }]);
  expect(join([12, 11], null, atNode)?.legs).toMatchObject([{ name: 'A' }]);
  expect(join([11], FROM, { ...at(1500, 300), name: 'D' })?.legs).toHaveLength(2);
  expect(join([11, 42], null, null)?.legs).toEqual([{ name: '', isRunway: false, runways: [] }]);
  // One node without a stand link is a point and not a way, so there is no route.
  expect(join([11], null, null)).toBeNull();
});

test('a landing that ends where runways cross rolls out on its own', () => {
  const crossing = { ...at(1000, -500), id: 50, usage: 'both' };
  const other = { direction: 'twoway', widthClass: 'runway', name: '04/22' } as const;
  // The 04/22 edge is listed ahead of the network's own, and still the first leg has to take its
  // name from the runway that joins 31 and 21.
  const graph = buildTaxiGraph({
    ...TAXI_NETWORK,
    nodes: [...TAXI_NETWORK.nodes, crossing],
    edges: [{ ...other, fromNodeId: 50, toNodeId: 31 }, ...TAXI_NETWORK.edges],
  });
  const route = buildGuidanceRoute(graph, [31, 21, 11], {
    ...{ icao: 'EDXX', direction: 'arrival', runway: '09', gateName: null, source: 'planned' },
    anchorNodeIds: [],
    standLink: { from: null, to: null },
  });
  expect(route?.legs[0]).toMatchObject({ isRunway: true, name: '09/27' });
});
