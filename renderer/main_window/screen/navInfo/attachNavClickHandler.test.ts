/*
 * Drives the click handler through a fake map and reads the outcome from the map store. Each test
 * hands pointAt the features lying under the pointer, by layer, and then looks at which card was
 * opened, if any. The cases cover what a card shows, which of several features wins, and when a
 * click is left to airports or taxi planning. The stores are shared by all the tests, so what a
 * test changes has to be put back.
 */
import { useTaxiRouteStore } from '@app/airport/taxi/useTaxiRouteStore';
import { createTestMap } from '@app/map/testMap';
import { useAppStore } from '@app/stores/useAppStore';
import { useMapStore } from '@app/stores/useMapStore';
import { beforeEach, expect, test } from 'vitest';
import { attachNavClickHandler } from './attachNavClickHandler';

/** A pixel is a degree here, and the test map's pointer is at 5, 6. */
function navMap() {
  const testMap = createTestMap(
    'airports-hitbox',
    'flightplan-waypoints',
    'nav-ils',
    'nav-navaids',
  );
  // The handler uses the projected point just for its distance to the pointer, so dist is all that
  // this one offers. A feature at 9, 6 is 4 pixels away.
  const project = ([x, y]: [number, number]) => ({
    dist: (point: { x: number; y: number }) => Math.hypot(point.x - x, point.y - y),
  });
  Object.assign(testMap.map, { project });
  attachNavClickHandler(testMap.map);
  return testMap;
}

/**
 * Unless told otherwise, a feature lies exactly under the pointer. Coordinates are in GeoJSON
 * order, longitude first.
 */
const feature = (properties: object, coordinates = [5, 6]) => ({
  properties,
  geometry: { type: 'Point', coordinates },
});
const navInfo = () => useMapStore.getState().navInfo;

beforeEach(() => {
  useMapStore.setState({ navInfo: null });
  // With EDDF open, its marker does not compete with navaids, but that of EDFE does.
  useAppStore.setState({ selectedICAO: 'EDDF' });
});

// Expected objects list just the details that matter to the case. An NDB's display text already
// has its unit, while that of an ILS gets MHz added. The plan's numeric 116.3 becomes 116.30 MHz,
// and a frequency or variation of 0 counts as not known. The top of climb has index -1, which is
// no place in the route and so becomes undefined.
test.each<[string, string, object, object]>([
  [
    'an NDB',
    'nav-navaids',
    { id: 'FW', type: 'NDB', name: 'Frankfurt', freqDisplay: '382 kHz', elevation: 300 },
    { kind: 'NDB', name: 'Frankfurt', frequency: '382 kHz', elevationFt: 300 },
  ],
  [
    'an ILS',
    'nav-ils',
    { id: 'IFSW', type: 'ILS', freqDisplay: '111.15', runway: '25L', bearing: 249.6 },
    { kind: 'ILS', frequency: '111.15 MHz', runway: '25L', courseTrue: 249.6 },
  ],
  [
    'a VOR of the plan',
    'flightplan-waypoints',
    { id: 'FFM', navType: 3, frequency: 116.3, navaidType: '', altitudeLabel: 'FL180', index: 2 },
    { kind: 'VOR', frequency: '116.30 MHz', altitudeLabel: 'FL180', routeIndex: 2 },
  ],
  [
    'a VOR whose frequency and north are not known',
    'flightplan-waypoints',
    { id: 'FFM', navType: 3, frequency: 0, navaidType: 'VORTAC', index: 2, magneticVariation: 0 },
    { kind: 'VORTAC', frequency: undefined, magneticVariation: undefined },
  ],
  [
    'the top of climb',
    'flightplan-waypoints',
    { id: 'T/C', index: -1, altitudeLabel: '' },
    { kind: 'WPT', altitudeLabel: undefined, routeIndex: undefined },
  ],
])('a click on %s opens its card', (_case, layer, properties, expected) => {
  navMap().pointAt('click', { [layer]: [feature(properties)] });
  expect(navInfo()).toMatchObject({ latitude: 6, longitude: 5, ...expected });
});

test('the nearest navaid is meant, before a waypoint of the plan', () => {
  // The waypoint is at distance 0 and still loses, as the order of layers counts before distance.
  // Among the navaids 1 pixel beats 4, although the farther one is listed first.
  navMap().pointAt('click', {
    'flightplan-waypoints': [feature({ id: 'WPT', navType: 11 })],
    'nav-navaids': [
      feature({ id: 'FAR', type: 'VOR' }, [9, 6]),
      feature({ id: 'NEAR', type: 'VOR' }, [5, 7]),
    ],
  });
  expect(navInfo()?.id).toBe('NEAR');
});

test('the airport at a plan’s end is left to what lies below', () => {
  const { pointAt } = navMap();
  // A navType of 1 marks an airport, which is dropped before a feature is chosen.
  pointAt('click', { 'flightplan-waypoints': [feature({ id: 'EDDF', navType: 1, index: 0 })] });
  expect(navInfo()).toBeNull();
});

// An airport wins when its distance is below the larger of the navaid's distance and 6. So 2 beats
// 0, as 2 < 6, and 10 beats 12, but 12 does not beat 10.
test.each<[string, [icao: string, distance: number], number, string | null]>([
  ['on the marker of another airport is meant for that', ['EDFE', 2], 0, null],
  ['nearer to another airport is meant for that', ['EDFE', 10], 12, null],
  ['nearer to a navaid opens its card', ['EDFE', 12], 10, 'EH'],
  ['on the open airport’s marker opens the card', ['EDDF', 0], 2, 'EH'],
])('a click %s', (_case, [icao, airportDistance], navaidDistance, opened) => {
  navMap().pointAt('click', {
    'airports-hitbox': [feature({ icao }, [5 + airportDistance, 6])],
    'nav-navaids': [feature({ id: 'EH', type: 'NDB' }, [5 + navaidDistance, 6])],
  });
  // Without a card the id is undefined, which toBe would not accept for null.
  expect(navInfo()?.id ?? null).toBe(opened);
});

test('while taxi routes are planned, no card opens over them', () => {
  const { pointAt } = navMap();
  const click = () => pointAt('click', { 'nav-ils': [feature({ id: 'IFSW' })] });
  useTaxiRouteStore.getState().setActiveAirport('EDDF');
  click();
  expect(navInfo()).toBeNull();
  // The same handler takes the click afterwards, because the mode is read anew at each click. This
  // also resets the taxi store, which beforeEach leaves alone.
  useTaxiRouteStore.getState().deactivate();
  click();
  expect(navInfo()?.id).toBe('IFSW');
});
