/*
 * Checks that labels along lines stay readable at six bearings of a map whose `project` is a plain
 * rotation.
 */
import { createTestMap } from '@app/map/testMap';
import { degToRad } from '@common/geo/greatCircle';
import { Point } from 'maplibre-gl';
import { expect, test } from 'vitest';
import { lineLabel, showLineLabels } from './lineLabels';

test('no label stands on its head, however the map is turned', () => {
  const { map, sources, fire } = createTestMap();
  let bearing = 0;
  Object.assign(map, {
    project([longitude, latitude]: [number, number]) {
      // Screen y grows downwards, hence the minus before the latitude; at bearing 90, north comes
      // out on the left.
      const turn = degToRad(bearing);
      return new Point(
        longitude * Math.cos(turn) - latitude * Math.sin(turn),
        -latitude * Math.cos(turn) - longitude * Math.sin(turn),
      );
    },
  });
  // At each bearing below, these lines are at least 10 degrees off upright, clear of the tolerance
  // for turning over.
  const directions = [10, 80, 100, 190, 260, 350];
  const labels = directions.map((direction) =>
    lineLabel({ latitude: 0, longitude: 0, direction }, { name: 'label' }),
  );
  showLineLabels(map, 'labels', labels);
  for (bearing of [0, 45, 90, 135, 180, 270]) {
    fire('move', {});
    const { data } = sources.get('labels') ?? {};
    if (typeof data !== 'object' || !('features' in data)) throw new Error('No labels');
    for (const { properties } of data.features) {
      // Direction 190 at bearing 0 leads left, so `rotate` is 190 - 270 = -80, whose cosine is
      // still positive.
      const onScreen = degToRad(properties?.rotate - bearing);
      expect(Math.cos(onScreen)).toBeGreaterThan(0);
      const leadsBack = Math.sin(degToRad(properties?.direction - bearing)) < 0;
      expect(properties?.arrow).toBe(leadsBack ? 'back' : 'forward');
    }
  }
});
