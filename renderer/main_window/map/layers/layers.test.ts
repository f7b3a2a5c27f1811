/*
 * Checks when work on a map may run, and what outlasts a change of its base map. The first test
 * uses a bare map whose handlers sit in a set, so that it can fire `styledata` by hand. The second
 * fires `style.load` on a test map with its images emptied.
 */
import { createTestMap } from '@app/map/testMap';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { expect, test, vi } from 'vitest';
import { setMapImage } from './mapImages';
import { whenStyleReady } from './styleReady';

test('an action waits for a style that is ready, and can be called off', () => {
  const handlers = new Set<() => void>();
  const map = {
    style: { _loaded: false },
    // Stays false throughout, so readiness hangs on `_loaded` alone.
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
  // The first ready event removes the handler, so this one must not run the action again.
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
