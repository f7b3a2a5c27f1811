/*
 * Drives the taxi route store through its actions and checks the anchors, the path through them,
 * the history and the link to the stand. All tests share the one store, so it is reset before each
 * of them and given the same network and airport. Most cases start from one automatic route,
 * change it, and then step back or look at what is left. The last test needs no store: it checks
 * how a segment of the path is matched to an anchor.
 */
import { beforeEach, expect, test } from 'vitest';
import { findAnchorSegment } from './planning/findRouteGrip';
import { summarizeTaxiRoute } from './summarizeTaxiRoute';
import { at, FIELD } from './testTaxiField';
import { useTaxiRouteStore } from './useTaxiRouteStore';

const store = () => useTaxiRouteStore.getState();
const route = () => [store().clickedNodeIds, store().networkNodeIds];
/** On taxiway A, 500 m from its first node. */
const FROM = { ...at(500, 200), name: 'A' };

beforeEach(() => {
  // With true, the state is replaced instead of merged. The initial state holds the actions too,
  // so they survive.
  useTaxiRouteStore.setState(useTaxiRouteStore.getInitialState(), true);
  store().setGraph(FIELD);
  store().setActiveAirport('edxx');
});

/**
 * The path is 11, 12, 22, but setAutoRoute keeps only its two ends as anchors, 11 and 22. The
 * route has a link to the stand at its start and none at its end.
 */
const planAutomatically = () =>
  store().setAutoRoute({ ...summarizeTaxiRoute(FIELD, [11, 12, 22]), from: FROM }, '27', 'auto');

test('a click extends the route, and a step back takes it away', () => {
  store().addNetworkNode(20);
  store().addNetworkNode(12);
  expect(route()).toEqual([
    [20, 12],
    [20, 10, 11, 12],
  ]);
  store().addNetworkNode(22);
  store().undo();
  store().undo();
  expect(route()).toEqual([[20], [20]]);
  // The first click found an empty route and so pushed no step. The history is used up here, and
  // undo clears the route because it has no more than two anchors.
  store().undo();
  expect(route()).toEqual([[], []]);
});

test('a step back restores an automatic route, and its own leaves nothing of it', () => {
  planAutomatically();
  store().insertViaNode(0, 41);
  expect(store()).toMatchObject({ source: 'planned', autoRouteResult: null, selectedRunway: '27' });
  expect(route()).toEqual([
    [11, 41, 22],
    [11, 40, 41, 42, 12, 22],
  ]);
  store().undo();
  expect(store()).toMatchObject({ source: 'auto', clickedNodeIds: [11, 22], history: [] });
  store().undo();
  expect(store()).toMatchObject({
    networkNodeIds: [],
    selectedRunway: null,
    standLink: { from: null, to: null },
  });
});

test('a click that changes nothing is no step, and a runway out of reach is one', () => {
  store().addNetworkNode(20);
  store().addNetworkNode(12);
  store().addNetworkNode(12);
  expect(store().history).toHaveLength(1);
  // The route 20 to 12 is pushed before it is emptied, so the next undo brings it back, without
  // the runway.
  store().setUnreachable('18', 'planned');
  expect(store()).toMatchObject({ selectedRunway: '18', networkNodeIds: [] });
  store().undo();
  expect(store()).toMatchObject({ selectedRunway: null, clickedNodeIds: [20, 12] });
});

test('a route that is dragged onto itself stays what it was', () => {
  planAutomatically();
  // Through 12 the path is still 11, 12, 22. The paths are compared, not the anchors, so neither
  // call changes the state or adds a step.
  store().insertViaNode(0, 12);
  store().replaceNetworkNode(1, 22);
  expect(store()).toMatchObject({ source: 'auto', clickedNodeIds: [11, 22], history: [] });
});

test('thirty steps are kept', () => {
  store().addNetworkNode(11);
  // The node has to alternate between 12 and 11, as a replacement that leaves the path alone adds
  // no step. The 35 changes push 35 snapshots, and the oldest five are dropped.
  for (let step = 0; step < 35; step++) store().replaceNetworkNode(0, step % 2 ? 11 : 12);
  expect(store().history).toHaveLength(30);
});

test('only anchors between the ends can be removed', () => {
  planAutomatically();
  store().insertViaNode(0, 41);
  store().removeViaNode(0);
  // With three anchors the last index is 2, so this call and the one before it return without a
  // change.
  store().removeViaNode(2);
  expect(store().clickedNodeIds).toEqual([11, 41, 22]);
  store().removeViaNode(1);
  expect(route()).toEqual([
    [11, 22],
    [11, 12, 22],
  ]);
});

test('a route that moves away from the stand leaves it', () => {
  planAutomatically();
  // The first anchor moves to 40, which the way from the stand doesn't touch, so movedStandLink
  // drops that end of the link.
  store().replaceNetworkNode(0, 40);
  expect(store().standLink.from).toBeNull();
});

test('a route that turns the other way at the stand does so at once', () => {
  planAutomatically();
  // The route now starts at 10 instead of 11. A click clears only the link at the far end, so the
  // one to the stand stays.
  store().addNetworkNode(20);
  expect(route()).toEqual([
    [10, 20],
    [10, 20],
  ]);
  expect(store().standLink.from).toEqual(FROM);
});

test('another mode or direction begins anew, and closing the planner forgets the route', () => {
  planAutomatically();
  store().setDirection('arrival');
  expect(store()).toMatchObject({ networkNodeIds: [], selectedRunway: null, history: [] });
  planAutomatically();
  store().setMode('freehand');
  // A line drawn by hand keeps its runway, while the switch back to the network below clears it.
  expect(store().selectedRunway).toBe('27');
  store().addWaypoint(13, 52);
  store().addWaypoint(14, 52);
  store().removeLastWaypoint();
  expect(store().waypoints).toEqual([{ longitude: 13, latitude: 52 }]);
  store().setMode('network');
  // Chosen again, it has to lead to a route.
  expect(store()).toMatchObject({ waypoints: [], selectedRunway: null });
  planAutomatically();
  store().deactivate();
  expect(store()).toMatchObject({
    networkNodeIds: [],
    activeTaxiIcao: null,
    clickModeEnabled: false,
  });
});

test('the line after an anchor belongs to it', () => {
  const planned = { clickedNodeIds: [1, 3, 5], networkNodeIds: [1, 2, 3, 4, 5] };
  // Anchors 1, 3 and 5 stand at places 0, 2 and 4 of the path. Segments 0 and 1 therefore belong
  // to anchor 0, and segments 2 and 3 to anchor 1.
  expect([0, 1, 2, 3].map((segment) => findAnchorSegment(planned, segment))).toEqual([0, 0, 1, 1]);
});
