// @vitest-environment happy-dom
import { createTestMap } from '@app/map/testMap';
import type { OnlinePilot } from '@app/stores/onlineRecords';
import { useMapStore } from '@app/stores/useMapStore';
import { expect, test } from 'vitest';
import { attachNetworkPilotClick } from './attachNetworkPilotClick';
import { networkTrafficGeoJSON } from './networkTrafficLayers';
import { pilotsInBounds } from './onlineTraffic';
import { pilotRouteFeatures } from './pilotRoute';

/**
 * An airborne pilot over 50° N, 8° E; the tests below override just the fields that they are
 * about.
 */
const pilot: OnlinePilot = {
  network: 'vatsim',
  id: 7,
  callsign: 'DLH4AB',
  name: '',
  latitude: 50,
  longitude: 8,
  altitudeFt: 35_049,
  groundspeedKts: 440,
  headingDeg: 90,
  transponder: null,
  onGround: false,
  flightPlan: null,
};

// 35,049 ft is cut to FL350 and 450 ft is rounded up to FL005. Below sea level both the label and
// the height stop at 0, and on the ground the label loses its level whatever the altitude.
test.each([
  [{}, { label: 'DLH4AB\nFL350', heightM: 35_049 * 0.3048 }],
  [{ altitudeFt: 450 }, { label: 'DLH4AB\nFL005' }],
  [{ altitudeFt: -80 }, { label: 'DLH4AB\nFL000', heightM: 0 }],
  [
    { onGround: true, altitudeFt: 364 },
    { label: 'DLH4AB', heightM: 0 },
  ],
])('a pilot with %j is shown as %j', (change, shown) => {
  const [feature] = networkTrafficGeoJSON([{ ...pilot, ...change }]).features;
  expect(feature?.properties).toMatchObject(shown);
});

test('a view over the date line shows the pilots on both sides', () => {
  // Two pilots on each side of the date line, and one far from it.
  const pilots = [170, 179, -179, -170, 0].map((longitude) => ({ ...pilot, longitude }));
  const visible = (west: number, east: number) =>
    pilotsInBounds(pilots, { north: 60, south: 40, west, east }).map(({ longitude }) => longitude);
  // The view is 20° wide. Measured eastwards from 175, the pilot at -179 lies at 6° and the one at
  // -170 at 15°, while 170 lies at 355° and falls out.
  expect(visible(175, 195)).toEqual([179, -179, -170]);
  // The same from the other side: -190 is 170 written differently, so that pilot sits exactly on
  // the western edge and still counts.
  expect(visible(-190, -175)).toEqual([170, 179, -179]);
  expect(visible(-180, 180)).toHaveLength(5);
});

test('a route over the date line does not run around the world', () => {
  const [remaining] = pilotRouteFeatures({
    pilot: { ...pilot, longitude: 170 },
    departure: null,
    arrival: { latitude: 50, longitude: -170 },
  }).features;
  expect(remaining?.properties).toEqual({ part: 'remaining', network: 'vatsim' });
  // The line must end at 190, which is -170 plus 360: 20° eastwards instead of 340° back across
  // the map.
  expect(remaining?.geometry.coordinates.at(-1)?.[0]).toBeCloseTo(190);
});

test('a click picks the pilot, but leaves who is parked to the airport', () => {
  const { map, pointAt } = createTestMap('airports-hitbox', 'vatsim-pilots');
  attachNetworkPilotClick(map, 'vatsim');
  const click = (onGround: boolean, airportsThere: object[]) => {
    // The store outlives a click, so without this reset the last case would still see the pilot
    // picked before it.
    useMapStore.setState({ networkSelection: null });
    pointAt('click', {
      'airports-hitbox': airportsThere,
      'vatsim-pilots': [{ properties: { id: 7, onGround } }],
    });
    return useMapStore.getState().networkSelection;
  };
  const picked = { kind: 'pilot', network: 'vatsim', id: 7 };
  expect(click(false, [{}])).toEqual(picked);
  expect(click(true, [])).toEqual(picked);
  // The airport gets the click when both hold: the pilot is on the ground and an airport lies
  // under the pointer.
  expect(click(true, [{}])).toBeNull();
});
