import type { Map as MapLibreMap } from 'maplibre-gl';
import { expect, test, vi } from 'vitest';
import { guardRemovedMap } from './guardRemovedMap';

/** Works only when called as its own method, as the map's do. */
class StandInMap {
  #zoom = 5;
  style = {};
  addLayer = vi.fn();
  remove = vi.fn();
  getZoom() {
    return this.#zoom;
  }
  getLayer() {
    return { id: 'land' };
  }
  hasImage() {
    return true;
  }
}

test('a removed map has nothing on it, and takes nothing', () => {
  const real = new StandInMap();
  const map = guardRemovedMap(real as unknown as MapLibreMap);
  expect([map.getZoom(), map.getLayer('land')?.id, map.hasImage('pin')]).toEqual([5, 'land', true]);

  map.remove();
  expect(real.remove).toHaveBeenCalledOnce();
  expect([map.getZoom(), map.getLayer('land'), map.hasImage('pin')]).toEqual([0, undefined, false]);
  expect(map.style).toBeUndefined();
  map.addLayer({ id: 'late', type: 'background' });
  map.remove();
  expect(real.addLayer).not.toHaveBeenCalled();
  expect(real.remove).toHaveBeenCalledOnce();
});
