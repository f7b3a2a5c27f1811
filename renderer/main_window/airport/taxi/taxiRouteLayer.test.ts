/*
 * Takes the taxi route layers through one life on a test map: a call before the mount, a double
 * mount, new data for two sources, and the unmount.
 */
import { createTestMap } from '@app/map/testMap';
import { expect, test, vi } from 'vitest';
import {
  mountTaxiRouteLayer,
  setTaxiRouteLines,
  setTaxiRoutePreview,
  unmountTaxiRouteLayer,
} from './taxiRouteLayer';
import { at } from './testTaxiField';

test('the layers come once, show what they are given, and go', () => {
  vi.spyOn(console, 'warn').mockReturnValue(); // There is no picture of a chevron here.
  const { map, layers, sources } = createTestMap('airport-taxiway-names');
  setTaxiRouteLines(map, [[at(0, 0), at(100, 0)]]);
  // The call before the mount found no source to fill, and it must not have made one.
  expect(sources.size).toBe(0);
  mountTaxiRouteLayer(map);
  mountTaxiRouteLayer(map);
  expect(layers).toEqual([
    'taxi-route-casing',
    'taxi-route-line',
    'taxi-route-chevrons',
    'taxi-route-hold-bars',
    'airport-taxiway-names',
    'taxi-route-preview',
    'taxi-route-endpoints',
    'taxi-route-handle',
    'taxi-route-handle-label',
  ]);

  // The doubled first point melts into one. The second line is 0.05 m long, about 4.5e-7 degrees,
  // which is under the 1e-6 that tells two points apart, so it gives no feature.
  setTaxiRouteLines(map, [
    [at(0, 0), at(0, 0), at(100, 0)],
    [at(0, 0), at(0.05, 0)],
  ]);
  expect(sources.get('taxi-route-source')?.data).toMatchObject({
    features: [{ geometry: { coordinates: [expect.anything(), expect.anything()] } }],
  });
  setTaxiRoutePreview(map, [at(0, 0), at(100, 0)], true);
  expect(sources.get('taxi-route-preview-source')?.data).toMatchObject({
    features: [{ properties: { blocked: 1 } }],
  });

  unmountTaxiRouteLayer(map);
  expect(layers).toEqual(['airport-taxiway-names']);
  expect(sources.size).toBe(0);
});
