// @vitest-environment happy-dom
import { useMapStore } from '@app/stores/useMapStore';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { describe, expect, test, vi } from 'vitest';
import { attachNetworkPilotClick } from './attachNetworkPilotClick';
import { networkTrafficGeoJSON } from './networkTrafficLayers';
import type { OnlinePilot } from './onlineRecords';
import { pilotsInBounds } from './onlineTraffic';
import { pilotRouteFeatures } from './pilotRoute';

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
  const pilots = [170, 179, -179, -170, 0].map((longitude) => ({ ...pilot, longitude }));
  const visible = (west: number, east: number) =>
    pilotsInBounds(pilots, { north: 60, south: 40, west, east }).map(({ longitude }) => longitude);
  expect(visible(175, 195)).toEqual([179, -179, -170]);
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
  expect(remaining?.geometry.coordinates).toHaveLength(65);
  expect(remaining?.geometry.coordinates.at(-1)?.[0]).toBeCloseTo(190);
});

describe('a click on a pilot', () => {
  const click = (onGround: boolean, airportsThere: object[]) => {
    let handle: (event: object) => void = () => undefined;
    const map = {
      getLayer: () => ({}),
      queryRenderedFeatures: () => airportsThere,
      on(event: string, _layer: string, handler: typeof handle) {
        if (event === 'click') handle = handler;
        return { unsubscribe: vi.fn() };
      },
    };
    useMapStore.setState({ networkSelection: null });
    attachNetworkPilotClick(map as unknown as MapLibreMap, 'vatsim');
    handle({ point: { x: 1, y: 1 }, features: [{ properties: { id: 7, onGround } }] });
    return useMapStore.getState().networkSelection;
  };

  test('picks the pilot, but leaves who is parked to the airport', () => {
    const picked = { kind: 'pilot', network: 'vatsim', id: 7 };
    expect(click(false, [{}])).toEqual(picked);
    expect(click(true, [])).toEqual(picked);
    expect(click(true, [{}])).toBeNull();
  });
});
