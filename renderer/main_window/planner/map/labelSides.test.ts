/*
 * Checks that a name's side of its line follows the turning of the map. Three places on one
 * meridian make the line, and the side of the middle one is read back from the source after each
 * turn.
 */
import { createTestMap } from '@app/airport/layers/testMap';
import { pointFeature } from '@app/map/layers/pointFeature';
import { expect, test } from 'vitest';
import { showBesideLine, sideOffLine } from './labelSides';

test('a name stands beside its line, however the map is turned', () => {
  const [south, place, north] = [49, 50, 51].map((latitude) => ({ latitude, longitude: 10 }));
  if (!place) throw new Error('No place');
  const side = sideOffLine(south, place, north);
  const { map, sources, fire } = createTestMap();
  let bearing = 0;
  Object.assign(map, { getBearing: () => bearing });
  showBesideLine(map, 'names', [pointFeature(place, { side })]);
  for (bearing of [0, 180, -90, 90]) {
    fire('rotate', {});
    const { data } = sources.get('names') ?? {};
    if (typeof data !== 'object' || !('features' in data)) throw new Error('No names');
    const [name] = data.features;
    // Opposite sides count alike under % 4: 2 and 6 both leave 2, 0 and 4 both leave 0.
    const isUpright = Math.abs(bearing) !== 90;
    // Left or right of an upright line, above or below one that lies.
    expect(name?.properties?.side % 4).toBe(isUpright ? 2 : 0);
  }
});
