// @vitest-environment happy-dom

import { parseAirport } from '@app/airport/model/airportParser';
import { createTestMap } from '@app/map/testMap';
import { onMap } from '@app/map/testOnMap';
import { useAppStore } from '@app/stores/useAppStore';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { useMapCommands } from './useMapCommands';

/**
 * One runway with ends 09 and 27, helipad H1 and two gates. B1 stands before A1 on purpose of the
 * indices: request index 0 means B1, whose xplaneIndex is 1.
 */
const airport = parseAirport(
  [
    '1 120 0 0 EKZV Vindeby',
    '100 45 1 0 0 1 3 0 09 0 0 300 0 3 2 1 0 27 0 0.02 0 0 3 2 1 0',
    '102 H1 0 0 90 20 20 2 0 0 0 0',
    '1300 0 0 90 gate jets B1',
    '1300 1 0 45 gate jets A1',
  ].join('\n'),
).data;

const app = () => useAppStore.getState();
const openAirport = () => act(() => app().selectAirport('EKZV', airport));
/**
 * act flushes the effects, so an expectation right after a request already sees what the hook made
 * of it.
 */
const ask = (request: () => void) => act(request);

function setUp() {
  // With true the state is replaced and not merged, so no start or request of an earlier test
  // remains.
  useAppStore.setState(useAppStore.getInitialState(), true);
  const { map } = createTestMap();
  renderHook(useMapCommands, onMap(Object.assign(map, { getZoom: () => 5 })));
}

afterEach(cleanup);

test('a start waits for its airport, and stays when it is asked for again', () => {
  setUp();
  // No airport is open yet, so the effect returns early and leaves the request in the store.
  ask(() => app().requestStartRunway('EKZV', '27'));
  expect(app().pendingStartRunway).not.toBeNull();
  openAirport();
  expect(app().startPosition).toMatchObject({ name: '27', index: 1, xplaneIndex: '0_1' });
  expect(app().pendingStartRunway).toBeNull();

  // The second round asks for the gate that is already chosen; selecting it again would give it
  // up.
  for (let times = 0; times < 2; times++) {
    ask(() => app().requestStartGate('EKZV', 0));
    expect(app().startPosition).toMatchObject({ type: 'ramp', name: 'B1', xplaneIndex: 1 });
  }
  // The same place of another airport is another one, and 09 has one more name.
  ask(() => app().requestStartRunway('EKZV', '9'));
  expect(app().startPosition).toMatchObject({ name: '09', airport: 'EKZV' });
  const start = app().startPosition;
  // Only the airport differs now, so a comparison by name and kind alone would wrongly keep this
  // start.
  act(() => app().setStartPosition(start && { ...start, airport: 'EDDB' }));
  ask(() => app().requestStartRunway('EKZV', '9'));
  expect(app().startPosition).toMatchObject({ name: '09', airport: 'EKZV' });
  ask(() => app().requestStartGate('EKZV', 0));
  // There is no runway 18: the request is cleared all the same, and B1 stays.
  ask(() => app().requestStartRunway('EKZV', '18'));
  expect(app().pendingStartRunway).toBeNull();
  expect(app().startPosition?.name).toBe('B1');
});

test('a helipad of another airport is forgotten', () => {
  setUp();
  openAirport();
  // Unlike a runway or gate request, a command is cleared before its airport is compared, so it
  // does not wait.
  ask(() => app().requestMapCommand({ kind: 'startHelipad', icao: 'EDDB', index: 0 }));
  expect([app().pendingMapCommand, app().startPosition]).toEqual([null, null]);
  ask(() => app().requestMapCommand({ kind: 'startHelipad', icao: 'EKZV', index: 0 }));
  expect(app().startPosition).toMatchObject({ isHelipad: true, name: 'H1' });
});

test('a pin is placed where it is asked for', () => {
  setUp();
  const place = { latitude: 55, longitude: 10 };
  ask(() => app().requestMapCommand({ kind: 'startPin', ...place, heading: 250 }));
  expect(app().startPosition).toMatchObject({ type: 'custom', heading: 250, ...place });
});
