// @vitest-environment happy-dom

import { createTestMap } from '@app/map/testMap';
import { onMap } from '@app/map/testOnMap';
import { useAppStore } from '@app/stores/useAppStore';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { RUNWAY_ENDS, runwayEndFeatures } from '../layers/runwayEnds';
import { parseAirport } from '../model/airportParser';
import { gateFeatures } from '../stands/gateFeatures';
import { GATE_RINGS, GATES, HELIPAD_GROUNDS } from '../stands/gates';
import { useTaxiRouteStore } from '../taxi/useTaxiRouteStore';
import { runwaysWithWater } from './runwaysWithWater';
import { useStartActions } from './startActions';
import { useStandHoverStore } from './useStandHoverStore';
import { useStartPositionPicking } from './useStartPositionPicking';

/**
 * One land runway, a helipad, a water runway and two stands, the first of them without a name.
 * Runways and helipad share one row count in the order of the text: 09/27 is row 0, H1 row 1 and
 * N/S row 2. That is where the X-Plane indexes "0_1", "1_0" and "2_1" in the tests come from.
 */
const airport = parseAirport(
  [
    '1 120 0 0 EKZV Vindeby',
    '100 45 1 0 0 1 3 0 09 0 0 300 0 3 2 1 0 27 0 0.02 0 0 3 2 1 0',
    '102 H1 0 0 90 20 20 2 0 0 0 0',
    '101 49 1 N 1 0 S 2 0',
    '1300 0 0 90 gate jets',
    '1300 1 0 45 gate jets A1',
    '1301 C airline dlh',
  ].join('\n'),
).data;

const startPosition = () => useAppStore.getState().startPosition;

function setUp() {
  useAppStore.getState().selectAirport('EKZV', airport);
  const testMap = createTestMap(GATE_RINGS, HELIPAD_GROUNDS, RUNWAY_ENDS);
  // Marks are dropped for a source that the map lacks, so both must exist. They can stay empty,
  // because the tests hand the features to the pointer events themselves.
  for (const id of [GATES, RUNWAY_ENDS]) {
    testMap.map.addSource(id, {
      type: 'geojson',
      data: { type: 'FeatureCollection', features: [] },
    });
  }
  // Both hooks run on the same map, so a start chosen through the actions is marked by the picking
  // hook.
  const { result: actions } = renderHook(() => {
    useStartPositionPicking();
    return useStartActions();
  }, onMap(testMap.map));
  // The picking code reads the source from the feature to know what to mark. Stands come first and
  // helipads after them, so gates[2] is the helipad.
  const gates = gateFeatures(airport).features.map((feature) => ({ ...feature, source: GATES }));
  // The ends run 09, 27, N, S, land before water, so ends[3] is S.
  const ends = runwayEndFeatures(runwaysWithWater(airport)).features.map((feature) => ({
    ...feature,
    source: RUNWAY_ENDS,
  }));
  // Without a feature the pointer is over none of the layers.
  const pointAt = (event: 'mousemove' | 'click', layerId: string, feature?: object) =>
    act(() => testMap.pointAt(event, feature ? { [layerId]: [feature] } : {}));
  // A feature that was never marked may have no state, and stringifying undefined gives no string
  // to search.
  const isSelected = (source: string, id: number) =>
    testMap.stateOf(source, id) !== undefined &&
    JSON.stringify(testMap.stateOf(source, id)).includes('"selected":true');
  return { ...testMap, actions, gates, ends, pointAt, isSelected };
}

afterEach(cleanup);

test('a taxi route that is drawn freehand takes the clicks on stands', () => {
  const { gates, pointAt } = setUp();
  pointAt('click', GATE_RINGS, gates[1]);
  const start = startPosition();
  useTaxiRouteStore.setState({ activeTaxiIcao: 'EKZV', mode: 'freehand' });
  // The gates include the current start, which a click that got through would give up. Comparing
  // by identity also catches a start that was replaced by an equal one.
  for (const gate of gates) pointAt('click', GATE_RINGS, gate);
  expect(startPosition()).toBe(start);
  // The store outlives the unmounted hook, and in freehand mode it would keep blocking clicks.
  useTaxiRouteStore.getState().deactivate();
});

test('a click makes a place the start, and a second click gives it up', () => {
  const { gates, ends, pointAt, isSelected } = setUp();
  pointAt('click', GATE_RINGS, gates[1]);
  // The nameless stand sorts before A1, so A1 is 1 in X-Plane's order as well as in the list. Its
  // name is unique, so startsByPlace must be absent.
  expect(startPosition()).toEqual({
    type: 'ramp',
    name: 'A1',
    airport: 'EKZV',
    latitude: 1,
    longitude: 0,
    heading: 45,
    elevationFt: 120,
    index: 1,
    xplaneIndex: 1,
  });
  expect(isSelected(GATES, 1)).toBe(true);

  // The helipad is feature 2 on the map, after two stands, but index 0 in its own list.
  pointAt('click', HELIPAD_GROUNDS, gates[2]);
  expect(startPosition()).toMatchObject({
    type: 'runway',
    isHelipad: true,
    index: 0,
    xplaneIndex: '1_0',
  });
  expect([isSelected(GATES, 1), isSelected(GATES, 2)]).toEqual([false, true]);

  pointAt('click', RUNWAY_ENDS, ends[3]);
  expect(startPosition()).toMatchObject({
    type: 'runway',
    name: 'S',
    index: 3,
    xplaneIndex: '2_1',
  });
  expect([isSelected(GATES, 2), isSelected(RUNWAY_ENDS, 3)]).toEqual([false, true]);

  // The same end again: kind, airport and index match the start, so it is cleared.
  pointAt('click', RUNWAY_ENDS, ends[3]);
  expect(startPosition()).toBeNull();
  expect(isSelected(RUNWAY_ENDS, 3)).toBe(false);

  pointAt('click', GATE_RINGS, gates[0]);
  expect(startPosition()?.name).toBe('Gate 0');
});

test('a place chosen in a list is marked on the map, as long as it is the start', () => {
  const { actions, isSelected } = setUp();
  const end = { name: '27', latitude: 0, longitude: 0.02, index: 1, xplaneIndex: '0_1' };
  act(() => actions.current.selectStart('runwayEnd', end));
  expect(isSelected(RUNWAY_ENDS, 1)).toBe(true);
  // Clearing the start runs the cleanup of the marking effect, which takes the mark off.
  act(() => useAppStore.getState().setStartPosition(null));
  expect(isSelected(RUNWAY_ENDS, 1)).toBe(false);
});

test('the stand under the pointer lights up and tells of itself', () => {
  const { gates, pointAt, stateOf } = setUp();
  pointAt('mousemove', GATE_RINGS, gates[1]);
  expect(stateOf(GATES, 1)).toMatchObject({ hover: true });
  expect(useStandHoverStore.getState().hover).toEqual({
    x: 5,
    y: 6,
    name: 'A1',
    locationType: 'gate',
    operation: 'airline',
    widthCode: 'C',
    airlines: ['dlh'],
  });
  // Leaving the layers has to clear both the mark on the map and the card in the store.
  pointAt('mousemove', GATE_RINGS);
  expect(stateOf(GATES, 1)).toMatchObject({ hover: false });
  expect(useStandHoverStore.getState().hover).toBeNull();
});
