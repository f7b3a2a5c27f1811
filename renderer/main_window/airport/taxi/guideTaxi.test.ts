/*
 * Moves an aircraft over a small test airport and checks which routes the guidance store holds
 * afterwards. Most tests change the stores of planner, simulator state, flight plan or open
 * airport; guideTaxi, subscribed to them, reacts before the setter returns, so an expectation can
 * follow at once. The order and spacing of positions matter, because guideTaxi remembers where it
 * last saw, looked at and parked the aircraft. The tests towards the end build routes directly and
 * check their legs and events.
 */
import { toOwnshipPosition } from '@app/stores/ownshipPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { AirportData, AirportStartupLocation } from '@common/airports/airportData';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { buildGuidanceRoute } from './buildGuidanceRoute';
import { analyzeGuidanceRoute } from './guidance/analyzeGuidanceRoute';
import { createGuidanceTracker } from './guidance/createGuidanceTracker';
import { guideTaxi } from './guideTaxi';
import { planTaxiRoute } from './planning/planTaxiRoute';
import { summarizeTaxiRoute } from './summarizeTaxiRoute';
import { taxiField } from './taxiField';
import { AIRPORT, at, TAXI_NETWORK } from './testTaxiField';
import { useTaxiGuidanceStore } from './useTaxiGuidanceStore';
import { useTaxiRouteStore } from './useTaxiRouteStore';

/**
 * Read anew at each call: a store replaces its state object on a change, and one that was kept
 * would be stale.
 */
const planner = () => useTaxiRouteStore.getState();
const guidance = () => useTaxiGuidanceStore.getState();
/** On taxiway A. */
const FROM = { ...at(500, 200), name: 'A' };

/** Beside taxiways A and B, their noses away from them. */
const STANDS = [
  { name: 'B 4', ...at(500, 260), heading: 0 },
  { name: 'B 5', ...at(2200, 460), heading: 0 },
] as AirportStartupLocation[];
const airport = { ...AIRPORT, startupLocations: STANDS } as Partial<AirportData> as AirportData;
const FIELD = taxiField(airport);

/**
 * With east, the stand keeps its name but lies that many metres farther east. Its index grows by
 * the same number, as guideTaxi tells starts apart by airport, type and index.
 */
const startAt = (name: string, icao = 'EDXX', east = 0) => {
  const index = STANDS.findIndex((stand) => stand.name === name);
  const { latitude = 0, longitude = 0, heading = 0 } = STANDS[index] ?? {};
  useAppStore.getState().setStartPosition({
    ...{ type: 'ramp', name, airport: icao, latitude, heading },
    longitude: longitude + at(east, 0).longitude,
    index: index + east,
  });
};

/**
 * A groundspeed of 0 lets the aircraft count as parked at a stand; the default of 15 is taxiing.
 */
const taxi = (east: number, north: number, heading: number, groundspeed = 15) =>
  useXPlaneStateStore
    .getState()
    .setState({ ...at(east, north), heading, groundspeed, onGround: true });
const fly = (east: number, north: number, heading: number) =>
  useXPlaneStateStore
    .getState()
    .setState({ ...at(east, north), heading, groundspeed: 140, altitudeAGL: 60, onGround: false });

let stop: () => void;

// The stores outlive a test, so they are set back, with true to replace the whole state instead of
// merging into it.
beforeEach(() => {
  useTaxiRouteStore.setState(useTaxiRouteStore.getInitialState(), true);
  useTaxiGuidanceStore.setState(useTaxiGuidanceStore.getInitialState(), true);
  useXPlaneStateStore.getState().setState(null);
  useFlightPlanStore.setState(useFlightPlanStore.getInitialState(), true);
  useAppStore.getState().selectAirport('EDXX', airport);
  startAt('B 4');
  // Begins after airport and stand are set, since a change of either closes the planner. The graph
  // has to be there before the route, which is published only with a field to build it on.
  stop = guideTaxi();
  planner().setGraph(FIELD);
  planner().setActiveAirport('EDXX');
  planner().setAutoRoute({ ...summarizeTaxiRoute(FIELD, [11, 12, 22]), from: FROM }, '27', 'auto');
});
// Otherwise the guides of earlier tests would go on answering the same stores, each with its own
// memory of the aircraft.
afterEach(() => stop());

test('the planned route is what the pilot is guided along', () => {
  // The first A is the link from FROM to node 11, the second the stretch from 11 to 12; C3 leads
  // on to 22.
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
  // Only 30 and 11 are picked; the planner fills in 20 and 10 between them.
  planner().addNetworkNode(30);
  planner().addNetworkNode(11);
  expect(guidance().arrival?.nodeIds).toEqual([30, 20, 10, 11]);
  planner().clearRoute();
  expect(guidance()).toMatchObject({ arrival: null, departure: { runway: '27' } });
  planner().deactivate();
  expect(guidance().departure).not.toBeNull();
});

test('a stand that no taxiway reaches takes the way to another one away', () => {
  planner().setDirection('arrival');
  planner().setAutoRoute(summarizeTaxiRoute(FIELD, [30, 20, 10]), '09', 'auto');
  planner().deactivate();
  expect(guidance().arrival).not.toBeNull();
  planner().setActiveAirport('EDXX');
  // Closing the planner has left the arrival published. The answer that nothing reaches the stand
  // clears that direction and leaves the other alone.
  planner().setUnreachable('09', 'auto');
  expect(guidance()).toMatchObject({ arrival: null, departure: { runway: '27' } });
});

test('the departure ends with the take-off, or when the flight starts at another stand', () => {
  const { departure } = guidance();
  // Puts the same departure back before each case, with going set back too, because a take-off
  // changes both.
  const again = () => guidance().setRoutes({ departure, arrival: null, going: 'departure' });
  // Another flight, from another airport.
  taxi(1500, 9000, 90);
  // Some 9 km north of the field, neither the route nor a runway is within REACH_M. The take-off
  // still turns going to the arrival, but hasLeft is false and the departure stays.
  fly(1500, 9000, 90);
  expect(guidance()).toMatchObject({ departure, going: 'arrival' });
  again();
  startAt('B 4');
  // The airport differs from that of the route, so this start says nothing about it. The same
  // stand at EDXX, two lines on, clears it.
  startAt('B 5', 'EDYY');
  expect(guidance().departure).toBe(departure);
  startAt('B 5');
  expect(guidance().departure).toBeNull();

  // The route ends at 3000 m, where the runway begins.
  for (const east of [3000, 400]) {
    again();
    taxi(east, 0, 270);
    fly(east, 0, 270);
    expect(guidance()).toMatchObject({ departure: null, going: 'arrival' });
  }

  again();
  startAt('B 4');
  expect(guidance().departure).toBe(departure);
  // Another stand of that name.
  startAt('B 4', 'EDXX', 80);
  // It lies 80 m from the first, so the shared name doesn't make it the gate of the route.
  expect(guidance().departure).toBeNull();
});

test.each([
  ['in the planner', () => undefined],
  ['when that is closed', () => planner().deactivate()],
  [
    'on the next page',
    () => {
      planner().deactivate();
      // guideTaxi compares routes by identity. The clone is equal but another object, so the new
      // way has to come from its content alone.
      guidance().setRoutes({ departure: structuredClone(guidance().departure), arrival: null });
    },
  ],
])('after a wrong turn there is a new way, %s', (_case, leave) => {
  leave();
  taxi(1400, 200, 90);
  // The way is looked at again only after LOOK_EVERY_M, 10 m. The steps here are about 85, 29 and
  // 30 m, so each one counts.
  taxi(1485, 205, 90);
  expect(guidance().departure?.nodeIds).toEqual([11, 12, 22]);
  // Up D, where the route goes on along A.
  taxi(1500, 230, 0);
  taxi(1500, 260, 0);
  // Node 11 lies behind the tail now. Instead of turning back, the way goes on through 40, 41 and
  // 42 and meets the old one at 12.
  expect(guidance().departure).toMatchObject({
    runway: '27',
    gateName: 'B 4',
    source: 'auto',
    nodeIds: [40, 41, 42, 12, 22],
  });
  // An open planner is given the new way and publishes it itself; a closed one stays empty, and
  // the way goes straight to the guidance store.
  expect(planner().networkNodeIds).toEqual(planner().activeTaxiIcao ? [40, 41, 42, 12, 22] : []);
});

test('a route that the pilot has drawn is led back to, not replaced', () => {
  // A via node makes the route a drawn one, which the pilot's choice of 41 has to outlast.
  planner().insertViaNode(0, 41);
  expect(guidance().departure?.nodeIds).toEqual([11, 40, 41, 42, 12, 22]);
  // On along A, where the route turns off to B.
  taxi(1400, 200, 90);
  taxi(1530, 200, 90);
  taxi(1600, 200, 90);
  // 12 and 42 lead back to the drawn node 41; 41, 42, 12, 22 are the rest of the drawing. So 42
  // and 12 rightly come twice.
  expect(guidance().departure).toMatchObject({
    isDrawn: true,
    nodeIds: [12, 42, 41, 42, 12, 22],
  });
});

test.each([
  { flight: 'kept to its way', east: 1400, north: 200, heading: 90 },
  { flight: 'was led on from a wrong turn', east: 1500, north: 260, heading: 0 },
  { flight: 'left the way that the pilot drew', via: 41, east: 1600, north: 200, heading: 90 },
  { flight: 'left that twice', via: 41, east: 1600, north: 200, heading: 90, turnsBack: true },
  { flight: 'took off', east: 1500, north: 260, heading: 0, takesOff: true },
])('loaded again at its stand, a flight that $flight has all of it ahead', (place) => {
  if (place.via) planner().insertViaNode(0, place.via);
  const { departure } = guidance();
  // One tracker lasts through the whole case, as it does in a mounted component, so progress from
  // before the reload could show up after it.
  const tracker = createGuidanceTracker();
  const follow = () => {
    const aircraft = toOwnshipPosition(useXPlaneStateStore.getState().state);
    return tracker.update(guidance(), aircraft)?.view;
  };
  taxi(500, 260, 0, 0);
  taxi(1300, 200, 90);
  expect(follow()).toMatchObject({ offRoute: false });
  taxi(place.east, place.north, place.heading);
  // The second search starts from a way that has already lost its beginning. The drawing is
  // therefore handed on from way to way, or the first part couldn't be brought back.
  if (place.turnsBack) {
    taxi(1700, 200, 90);
    taxi(1650, 200, 270);
  }
  if (place.takesOff) {
    fly(2500, 0, 270);
    planTaxiRoute('09', 'auto', 'arrival');
  }
  // First put at another one.
  taxi(2200, 460, 0, 0);
  // About 1.7 km in one step is more than PUT_ELSEWHERE_M, 500 m, so the aircraft counts as put
  // here, not as having taxied.
  taxi(500, 260, 0, 0);
  expect(follow()).toMatchObject({ offRoute: false });
  // Equal, but not the same object: a route published anew makes those who follow it start from
  // its beginning.
  expect(guidance().departure).toEqual(departure);
  expect(planner().networkNodeIds).toEqual(departure?.nodeIds);
  // While it stands there, nothing is published any more.
  const { departure: again } = guidance();
  // One metre is less than LOOK_EVERY_M, so the aircraft still counts as parked and the route
  // isn't published again.
  taxi(500, 261, 0, 0);
  expect(guidance().departure).toBe(again);
});

test('the way out of a flight is back when that is loaded again, not when it ends there', () => {
  const planRunway = (runway: string) =>
    useFlightPlanStore.getState().setDeparture({ icao: 'EDXX', runway });
  planRunway('27');
  planner().deactivate();
  fly(900, 0, 270);
  // The plan has another runway by then.
  planRunway('09');
  taxi(2200, 460, 0, 0);
  taxi(500, 260, 0, 0);
  // The departure to 27 was kept at the take-off. Back at its gate it is published again and then
  // compared with the flight plan, which turns it to 09.
  expect(guidance().departure).toMatchObject({ runway: '09', nodeIds: [10, 20] });
  // The steps from here are about 477, 400 and 260 m, all below PUT_ELSEWHERE_M. The aircraft has
  // thus come back to the stand by itself, which ends the flight and drops the departure kept for
  // a reload.
  fly(900, 0, 270);
  taxi(500, 0, 270);
  taxi(500, 260, 0, 0);
  expect(guidance()).toMatchObject({ departure: null, going: 'departure' });
  // What is loaded there now is another flight.
  taxi(2200, 460, 0, 0);
  taxi(500, 260, 0, 0);
  expect(guidance().departure).toBeNull();
});

test('put elsewhere by a launch, behind its tail, the aircraft is led on from there', () => {
  taxi(1300, 200, 90);
  taxi(1400, 200, 90);
  taxi(100, 200, 90, 0);
  // The route began at 500 m east. The aircraft stands 400 m short of that, off the route, so a
  // new way is searched that starts at its own place.
  expect(guidance().departure?.points[0]).toEqual(at(100, 200));
});

test('after the landing the way leads to the stand that is chosen then, from where the aircraft is', () => {
  const { departure } = guidance();
  planTaxiRoute('09', 'auto', 'arrival');
  planner().deactivate();
  fly(-500, 0, 90);
  expect(guidance()).toMatchObject({ departure: null, going: 'arrival' });
  // The next flight is planned already.
  guidance().setRoutes({ departure, arrival: guidance().arrival });
  // Still fast on the runway, with the exit at 1500 m ahead, so the planned way holds.
  taxi(600, 0, 90, 120);
  taxi(700, 0, 90, 110);
  expect(guidance().arrival).toMatchObject({ gateName: 'B 4', nodeIds: [31, 21, 11] });
  // Past the exit at 1500 m.
  taxi(1600, 0, 90, 30);
  // The way goes on to the next exit, through 32 and 22, and comes back along A past 12 and 11.
  expect(guidance().arrival?.nodeIds).toEqual([32, 22, 12, 11]);

  startAt('B 5');
  // On the way in, a new stand changes both routes: the arrival ends there, searched from the
  // aircraft, and the next departure begins there with its runway kept.
  expect(guidance()).toMatchObject({
    arrival: { gateName: 'B 5', nodeIds: [32, 22, 12, 42] },
    departure: { gateName: 'B 5', runway: '27' },
  });
  // No start is no other stand, so the routes stay as they are.
  useAppStore.getState().setStartPosition(null);
  expect(guidance()).toMatchObject({ arrival: { gateName: 'B 5' }, going: 'arrival' });
  taxi(2200, 460, 0, 0);
  expect(guidance().going).toBe('departure');
});

test('who looks for a stand only after stopping on the way in is led there from the aircraft', () => {
  planner().clearRoute();
  fly(2100, 0, 270);
  taxi(2000, 200, 270);
  const { state } = useXPlaneStateStore.getState();
  useXPlaneStateStore.getState().setState({ ...state, groundspeed: 0, parkingBrake: true });
  // Publishing the arrival reaches turnTo. With going at the departure and no departure left to
  // follow, it turns to the arrival and lets the way begin at the aircraft.
  planTaxiRoute('09', 'auto', 'arrival');
  // At 2000 m on A, heading west, only node 11 at 1500 m lies between the aircraft and the stand
  // at 500 m.
  expect(guidance()).toMatchObject({ going: 'arrival', arrival: { nodeIds: [11] } });
  expect(planner().networkNodeIds).toEqual([11]);
});

test('another flight begins where the simulator puts the aircraft, also after a restart', () => {
  planTaxiRoute('09', 'auto', 'arrival');
  fly(1400, 0, 90);
  taxi(1500, 100, 0);
  // A null state is skipped and the last place stays known. Back at the same place the flight goes
  // on; 1.5 km away, as below, another one begins.
  useXPlaneStateStore.getState().setState(null);
  taxi(1500, 100, 0, 0);
  expect(guidance().going).toBe('arrival');
  useXPlaneStateStore.getState().setState(null);
  taxi(3000, 0, 270, 0);
  expect(guidance().going).toBe('departure');
});

test('the next departure takes the place of the arrival that the aircraft has parked by', () => {
  const { departure } = guidance();
  planTaxiRoute('09', 'auto', 'arrival');
  fly(-500, 0, 90);
  // Where the way ends, beside the stand.
  taxi(500, 200, 270, 0);
  expect(guidance()).toMatchObject({ departure: null, arrival: { runway: '09' } });
  // The arrival has to be the same object, since guideTaxi recognises the one that has ended by
  // identity.
  guidance().setRoutes({ departure, arrival: guidance().arrival });
  // The place is the same but the state object is new, so the subscriber runs and finds a
  // departure beside the ended arrival.
  taxi(500, 200, 270, 0);
  expect(guidance()).toMatchObject({ departure, arrival: null });
});

test('a way to the runway of the flight plan follows that, whatever else is open', () => {
  const planRunway = (runway: string) =>
    useFlightPlanStore.getState().setDeparture({ icao: 'EDXX', runway });
  planRunway('27');
  // This closes the planner and opens other taxiways, but the field of a published route is looked
  // up by the route's own airport.
  useAppStore.getState().selectAirport('EDYY', { ...airport, id: 'EDYY' });
  planRunway('09');
  expect(guidance().departure).toMatchObject({ runway: '09', gateName: 'B 4', nodeIds: [10, 20] });
  // On the way out along A.
  taxi(1200, 200, 270);
  planRunway('27');
  // The aircraft heads west, so the way goes on to node 10 and comes back from there past 11 and
  // 12.
  expect(guidance().departure).toMatchObject({ runway: '27', nodeIds: [10, 11, 12, 22] });
});

test.each(['open', 'closed'])(
  'after the take-off of a flight that ends where it began, the way in is planned, be the planner %s',
  (panel) => {
    const end = { icao: 'EDXX', runway: '27' };
    useFlightPlanStore.setState({ departure: end, arrival: end });
    if (panel === 'closed') planner().deactivate();
    // The take-off clears the departure, and with no arrival there yet, one is planned back to the
    // same stand. An open planner also follows the plan's runway then, and has to come to the same
    // result.
    fly(2000, 0, 270);
    expect(guidance()).toMatchObject({
      departure: null,
      arrival: { runway: '27', gateName: 'B 4', source: 'auto' },
    });
  },
);

test('no route is published on the taxiways of another airport', () => {
  // Both fields have the same node numbers, so a route put on the wrong one would build without
  // complaint.
  planner().setGraph(taxiField({ ...airport, id: 'EDYY' }));
  expect(planner().networkNodeIds).toEqual([]);
  const { departure } = guidance();
  planner().setAutoRoute(summarizeTaxiRoute(FIELD, [10, 20]), '09', 'planned');
  expect(guidance().departure).toBe(departure);
});

test('planning ends with another stand or airport, whoever began it', () => {
  // A new object for the same airport, type and index is no other start, so the planner stays
  // open.
  startAt('B 4');
  expect(planner().activeTaxiIcao).toBe('EDXX');
  startAt('B 5');
  expect(planner().activeTaxiIcao).toBeNull();
  planner().setActiveAirport('EDXX');
  useAppStore.getState().selectAirport('EDYY', airport);
  expect(planner().activeTaxiIcao).toBeNull();
});

test('a route has no stretch without length, nor one that leads nowhere, and knows where it turns off', () => {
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
  // Exactly where node 11 lies: a link from or to here has no length and must not become a leg.
  const atNode = { ...at(1500, 200), name: 'D' };
  expect(join([11, 12], atNode, null)?.legs).toMatchObject([{ name: 'A' }]);
  expect(join([12, 11], null, atNode)?.legs).toMatchObject([{ name: 'A' }]);
  // A single node is enough when links lead to it and away from it.
  expect(join([11], FROM, { ...at(1500, 300), name: 'D' })?.legs).toHaveLength(2);
  // No taxiway joins these two directly, so the leg has no name.
  expect(join([11, 42], null, null)?.legs).toEqual([{ name: '', isRunway: false, runways: [] }]);
  // One point alone makes no stretch, hence no route.
  expect(join([11], null, null)).toBeNull();
  // Taxiway A goes on past D, and ends at E.
  const turnsOff = (nodeIds: number[]) =>
    join(nodeIds, null, null)?.legs.map((leg) => leg.turnsOff === true);
  // The mark is on the leg after the turn: 10 to 11 is A, and D leaves it while A goes on.
  expect(turnsOff([10, 11, 40])).toEqual([false, true]);
  expect(turnsOff([11, 12, 42])).toEqual([false, false]);
});

test.each([
  ['at its hold line', 'enter', 89],
  ['on it', 'turn', 5],
])('who is led along a runway %s is first told to %s', (_case, kind, north) => {
  // The link leads down C2 to node 31 on the runway, which the route follows to 30. From 89 m the
  // runway is still to be entered; at 5 m the aircraft is on it, and the turn at 31 comes first.
  const from = { ...at(1500, north), name: 'C2' };
  const route = buildGuidanceRoute(FIELD, [31, 30, 20, 10], {
    ...{ icao: 'EDXX', direction: 'arrival', runway: null, gateName: null, source: 'auto' },
    anchorNodeIds: [],
    standLink: { from, to: null },
  });
  expect(route && analyzeGuidanceRoute(route).events[0]?.kind).toBe(kind);
});

test('who is led over a runway is told so, also where no row of the file guards it', () => {
  const south = { ...at(1500, -100), id: 50, usage: 'both' };
  const across = { direction: 'twoway', widthClass: 'E', name: 'S' } as const;
  // Emptying activeZones takes away what the file says about guarded runways, so the crossing must
  // be found from the geometry.
  const taxiNetwork = {
    ...TAXI_NETWORK,
    nodes: [...TAXI_NETWORK.nodes, south],
    edges: [
      ...TAXI_NETWORK.edges.map((edge) => ({ ...edge, activeZones: [] })),
      { ...across, fromNodeId: 31, toNodeId: 50 },
      { ...across, fromNodeId: 21, toNodeId: 50 },
    ],
  };
  const field = taxiField({ ...airport, taxiNetwork });
  // The first way has node 31 on the runway; the second goes from 21 straight to 50, with no node
  // on it.
  for (const nodeIds of [
    [11, 21, 31, 50],
    [11, 21, 50],
  ]) {
    const route = buildGuidanceRoute(field, nodeIds, {
      ...{ icao: 'EDXX', direction: 'arrival', runway: null, gateName: null, source: 'auto' },
      anchorNodeIds: [],
      standLink: { from: { ...at(1500, 200), name: 'A' }, to: { ...at(1500, -150), name: '' } },
    });
    // The way starts 200 m north of the centreline, so 110 m along it is 90 m before that line.
    expect(route && analyzeGuidanceRoute(route).events[0]).toMatchObject({
      kind: 'cross',
      runway: '09/27',
      at: expect.closeTo(110, 0),
    });
  }
});

test('an arrival begins at the threshold, also where another runway crosses', () => {
  const crossing = { ...at(1000, -500), id: 50, usage: 'both' };
  const other = { direction: 'twoway', widthClass: 'runway', name: '04/22' } as const;
  // The edge of the crossing runway comes first and shares node 31, so taking the first runway
  // found there would give 04/22.
  const taxiNetwork = {
    ...TAXI_NETWORK,
    nodes: [...TAXI_NETWORK.nodes, crossing],
    edges: [{ ...other, fromNodeId: 50, toNodeId: 31 }, ...TAXI_NETWORK.edges],
  };
  const route = buildGuidanceRoute(taxiField({ ...airport, taxiNetwork }), [31, 21, 11], {
    ...{ icao: 'EDXX', direction: 'arrival', runway: '09', gateName: null, source: 'planned' },
    anchorNodeIds: [],
    standLink: { from: null, to: null },
  });
  // Node 31 is at 1500 m, but the route is led back to the threshold of 09, and its first leg
  // covers the landing roll.
  expect(route?.points[0]).toEqual(at(0, 0));
  expect(route?.legs[0]).toEqual({ name: '09/27', isRunway: true, runways: ['09/27'] });
});
