import type { Map as MapLibreMap, Popup } from 'maplibre-gl';
import { expect, test } from 'vitest';
import { placeCard } from './placeCard';

/** On a map of 1440 by 900 with panels on its left and below. */
function anchorOf(place: { x: number; y: number }, offsetHeight: number) {
  const map = {
    getContainer: () => ({ clientWidth: 1440, clientHeight: 900 }),
    getPadding: () => ({ top: 140, bottom: 250, left: 790, right: 0 }),
    project: () => place,
  } as unknown as MapLibreMap;
  const popup = {
    options: {},
    getElement: () => ({ offsetHeight }),
    getLngLat: () => null,
    setPadding: () => undefined,
    setOffset: () => undefined,
  } as unknown as Popup;
  placeCard(map, popup);
  return popup.options.anchor;
}

test('a card too high for above and below stands on the side away from the panels', () => {
  expect(anchorOf({ x: 820, y: 300 }, 340)).toBe('left');
  expect(anchorOf({ x: 1300, y: 300 }, 340)).toBe('right');
  // The map itself finds the side for one that fits.
  expect(anchorOf({ x: 820, y: 300 }, 200)).toBeUndefined();
});
