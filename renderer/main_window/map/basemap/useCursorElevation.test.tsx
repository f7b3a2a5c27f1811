// @vitest-environment happy-dom
import { createTestMap } from '@app/map/testMap';
import { onMap } from '@app/map/testOnMap';
import { useMapStore } from '@app/stores/useMapStore';
import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useCursorElevation } from './useCursorElevation';

test('the height under a resting cursor is right as soon as the terrain has arrived', () => {
  const { map, fire } = createTestMap();
  // A variable that the fake terrain reads at the time of the call, so the test can let the
  // heights arrive later.
  let height = 0;
  const terrain = {
    getTerrain: () => ({ source: 'terrain-dem' }),
    unproject: () => ({ lng: 9.9, lat: 46.5 }),
    queryTerrainElevation: () => height,
  };
  renderHook(useCursorElevation, onMap(Object.assign(map, terrain)));
  fire('mousemove', { point: { x: 5, y: 6 } });
  height = 1707;
  // The cursor stays where it is, so this event alone must bring the second reading; its sourceId
  // has to equal the source that getTerrain names.
  fire('sourcedata', { sourceId: 'terrain-dem' });
  expect(useMapStore.getState().cursorElevation).toEqual({ supported: true, valueM: 1707 });
});
