/*
 * Checks that a name keeps beside a line running north while the map turns under it.
 */
import { pointFeature } from '@app/map/layers/pointFeature';
import { createTestMap } from '@app/map/testMap';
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
  const sides = [0, 180, -90, 90, 45].map((turned) => {
    bearing = turned;
    fire('rotate', {});
    const { data } = sources.get('names') ?? {};
    if (typeof data !== 'object' || !('features' in data)) throw new Error('No names');
    // Opposite sides are four apart, so the remainder tells just the axis. At a bearing of 45, -45
    // becomes 315, or 7 eighths; side 6 turns to 13 % 8 = 5, which leaves 1.
    return data.features[0]?.properties?.side % 4;
  });
  // Left or right of an upright line, above or below one that lies, and across a slanting one.
  expect(sides).toEqual([2, 2, 0, 0, 1]);
});
