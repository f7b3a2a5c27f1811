// @vitest-environment happy-dom
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { useAppStore } from '@app/stores/useAppStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useMeasureStore } from '@app/stores/useMeasureStore';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { reportStoreChanges } from './storeReports';

const track = vi.fn();
let stop: () => void;

// Subscribes anew for each test. The stores themselves are not reset here, so a test starts from
// whatever an earlier one left in them.
beforeEach(() => {
  vi.stubGlobal('analyticsAPI', { track });
  stop = reportStoreChanges();
});
afterEach(() => {
  // Without this the listeners of earlier tests would stay on the stores and report each change
  // again.
  stop();
  track.mockClear();
  vi.unstubAllGlobals();
});

/**
 * Gives only the calls made during the change, each as its list of arguments: the event's name,
 * then its properties.
 */
function eventsOf(change: () => void): unknown[] {
  track.mockClear();
  change();
  return track.mock.calls;
}

test('layers are reported as they go on and off, not as their mode changes', () => {
  const setMode = (mode: string) => () => useMapStore.getState().setAirwaysMode(mode);
  expect(eventsOf(setMode('high'))).toEqual([['layer_enabled', { layer: 'airways' }]]);
  // Both modes count as on, so going from one to the other is no change of the layer.
  expect(eventsOf(setMode('low'))).toEqual([]);
  expect(eventsOf(setMode('off'))).toEqual([['layer_disabled', { layer: 'airways' }]]);
});

test('an airport, a start position and a procedure are reported when they differ', () => {
  const select = (selectedICAO: string) => () => useAppStore.setState({ selectedICAO });
  expect(eventsOf(select('KSEA'))).toEqual([['airport_selected', { airport: 'KSEA' }]]);
  expect(eventsOf(select('KSEA'))).toEqual([]);

  const start = {
    type: 'runway',
    name: 'H1',
    airport: 'KSEA',
    latitude: 47,
    longitude: -122,
    heading: 0,
    index: 0,
    isHelipad: true,
  } as const;
  const place = (heading: number) => () =>
    useAppStore.getState().setStartPosition({ ...start, heading });
  expect(eventsOf(place(0))).toEqual([
    ['start_position_selected', { start_type: 'runway', helipad: true }],
  ]);
  // Only the heading differs, and that is not part of what makes a place the same.
  expect(eventsOf(place(90))).toEqual([]);

  const arrival = { icao: 'KPDX', name: 'Portland', latitude: 45, longitude: -122 };
  const approach = { name: 'I28R', transition: null };
  // Builds new objects at every call, so the second choice is silent only because name and
  // transition are compared, not references.
  const choose = () =>
    usePlanBuilderStore.setState({ arrival: { ...arrival, approach: { ...approach } } });
  expect(eventsOf(choose)).toEqual([['procedure_selected', { type: 'app', source: 'manual' }]]);
  expect(eventsOf(choose)).toEqual([]);
});

test('measuring is reported once for each line', () => {
  const { start, addPoint } = useMeasureStore.getState();
  const place = () => {
    start({ latitude: 0, longitude: 0 }, null);
    addPoint();
  };
  // Starting the line sets the draft and is reported; the point added to it is not.
  expect(eventsOf(place)).toEqual([['widget_opened', { widget: 'measure' }]]);
});
