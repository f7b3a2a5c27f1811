/*
 * Checks that a light set before the hillshade layer exists is kept and applied once
 * showTerrainLayers adds the layer, and that later lights reach it directly.
 */
import { createTestMap } from '@app/map/testMap';
import { expect, test, vi } from 'vitest';
import { lightSlopes, showTerrainLayers } from './terrainLayers';

vi.mock('./demSource', () => ({
  getDemSource: () => ({
    sharedDemProtocolUrl: 'dem://tile',
    contourProtocolUrl: () => 'lines://tile',
  }),
}));

test('shades that are switched on late are lit from where the sun stands by then', () => {
  const { map } = createTestMap();
  const paint = new Map<string, unknown>();
  Object.assign(map, {
    setPaintProperty: (id: string, name: string, value: unknown) =>
      paint.set(`${id} ${name}`, value),
  });
  lightSlopes(map, { 'hillshade-illumination-direction': 120 });
  expect(paint.size).toBe(0);
  showTerrainLayers(map, true);
  const direction = 'terrain-hillshade hillshade-illumination-direction';
  // The layer itself is defined with 315, so 120 can only come from the remembered light.
  expect(paint.get(direction)).toBe(120);
  lightSlopes(map, { 'hillshade-illumination-direction': 130 });
  expect(paint.get(direction)).toBe(130);
});
