import { createTestMap } from '@app/airport/layers/testMap';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { expect, test, vi } from 'vitest';
import { addOrMoveLayerBefore, firstOverlayLayerId, moveLayersToTop } from './layerOrder';
import { setMapImage } from './mapImages';
import { whenStyleReady } from './styleReady';

test.each([
  [['land', 'one', 'two'], 0],
  [['one', 'two', 'land'], 2],
  [['land', 'two', 'one'], 2],
])('%j needs %i moves to end with the two', (before, moves) => {
  const moveLayer = vi.fn();
  const { map } = createTestMap(...before);
  moveLayersToTop(Object.assign(map, { moveLayer }), ['one', 'missing', 'two']);
  expect(moveLayer.mock.calls).toEqual([['one'], ['two']].slice(0, moves));
});

test('what is live stays above an airport, and names above what belongs to the ground', () => {
  const { map, layers } = createTestMap('land', 'names', 'sim-traffic', 'vatsim-pilots');
  expect(firstOverlayLayerId(map)).toBe('sim-traffic');
  addOrMoveLayerBefore(map, { id: 'lights', type: 'background' }, new Set(['names']));
  expect(layers).toEqual(['land', 'lights', 'names', 'sim-traffic', 'vatsim-pilots']);
});

test('an action waits for a style that is ready, and can be called off', () => {
  const handlers = new Set<() => void>();
  const map = {
    style: { _loaded: false },
    isStyleLoaded: () => false,
    on: (_event: string, handler: () => void) => handlers.add(handler),
    off: (_event: string, handler: () => void) => handlers.delete(handler),
  };
  const styleData = () => {
    for (const handler of handlers) handler();
  };
  const action = vi.fn();
  const calledOff = vi.fn();
  whenStyleReady(map as unknown as MapLibreMap, action);
  whenStyleReady(map as unknown as MapLibreMap, calledOff)();

  styleData();
  expect(action).not.toHaveBeenCalled();
  map.style._loaded = true;
  styleData();
  styleData();
  expect(action).toHaveBeenCalledOnce();
  expect(calledOff).not.toHaveBeenCalled();
});

test('an own image that a new base map lacks is put back', () => {
  const images = new Set<string>();
  const { map, fire } = createTestMap();
  Object.assign(map, {
    hasImage: (id: string) => images.has(id),
    addImage: (id: string) => images.add(id),
  });
  setMapImage(map, 'pin', { width: 1, height: 1, data: new Uint8Array(4) });
  images.clear();
  fire('style.load', {});
  expect([...images]).toEqual(['pin']);
});
