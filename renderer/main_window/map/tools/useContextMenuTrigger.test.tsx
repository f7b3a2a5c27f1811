// @vitest-environment happy-dom
import { createTestMap } from '@app/map/testMap';
import { useMapStore } from '@app/stores/useMapStore';
import { cleanup, renderHook } from '@testing-library/react';
import { LngLat, Point } from 'maplibre-gl';
import { afterEach, expect, test } from 'vitest';
import { createFollowCamera } from '../aircraft/createFollowCamera';
import { onMap } from '../testOnMap';
import { useContextMenuTrigger } from './useContextMenuTrigger';

// Unmounting takes the listeners off and closes the menu, which lives in a shared store.
afterEach(cleanup);

test('the menu stays open while the map follows the aircraft, until the pilot moves the map', () => {
  const { map, fire } = createTestMap();
  const canvas = document.createElement('canvas');
  const followingMap = Object.assign(map, {
    getTerrain: () => null,
    isZooming: () => false,
    getCenter: () => new LngLat(9, 56),
    getBearing: () => 0,
    getCanvas: () => canvas,
    project: () => new Point(0, 0),
    unproject: () => new LngLat(9, 56),
    easeTo: (_motion: unknown, eventData: object) => fire('movestart', eventData),
  });
  const camera = createFollowCamera(followingMap, () => undefined);
  renderHook(useContextMenuTrigger, onMap(followingMap));
  const isOpen = () => useMapStore.getState().contextMenuPoint !== null;

  const place = { point: new Point(1, 1), lngLat: new LngLat(9, 56) };
  fire('contextmenu', { ...place, preventDefault: () => undefined });
  camera.follow({ latitude: 57, longitude: 9, headingDeg: 90 }, 100);
  expect(isOpen()).toBe(true);
  // Carries no mark of the camera, so it counts as the pilot's own move.
  fire('movestart', {});
  expect(isOpen()).toBe(false);

  // A right click on the canvas is left to the map's own event, which is not fired here, so the
  // menu stays closed.
  canvas.dispatchEvent(new MouseEvent('contextmenu', { button: 2 }));
  expect(isOpen()).toBe(false);
  // Button -1 stands for the menu key and opens the menu at the centre.
  canvas.dispatchEvent(new MouseEvent('contextmenu', { button: -1 }));
  expect(isOpen()).toBe(true);
});
