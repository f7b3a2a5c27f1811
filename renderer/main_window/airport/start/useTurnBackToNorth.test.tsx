// @vitest-environment happy-dom
import { onMap } from '@app/map/testOnMap';
import { cleanup, renderHook } from '@testing-library/react';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { afterEach, expect, test, vi } from 'vitest';
import { TURNS_TO_PLACE, useTurnBackToNorth } from './useTurnBackToNorth';

afterEach(cleanup);

test('the map turns back to north beyond the airport, unless the pilot has turned it', () => {
  // Keeps the hook's listeners by event name, so that the test can fire them itself.
  const handlers: Record<string, (event: object) => void> = {};
  const rotateTo = vi.fn();
  let zoom = 18;
  const map = {
    on: (event: string, handler: (event: object) => void) =>
      Object.assign(handlers, { [event]: handler }),
    off: () => undefined,
    getZoom: () => zoom,
    // The bearing never reaches 0, so the hook keeps regarding the map as turned after its first
    // rotateTo.
    getBearing: () => 40,
    rotateTo,
  } as unknown as MapLibreMap;
  renderHook(useTurnBackToNorth, onMap(map));
  const turn = (event: object) => handlers.rotatestart?.(event);
  const zoomTo = (next: number) => {
    zoom = next;
    handlers.moveend?.({});
    return rotateTo.mock.calls.length;
  };

  turn(TURNS_TO_PLACE);
  // Zoom 15 is still within the airport limit of 12 and turns nothing; 10 is beyond it and makes
  // one call.
  expect([zoomTo(15), zoomTo(10)]).toEqual([0, 1]);
  // An originalEvent marks a turn by the user's own hand, so zoom 9 adds no further call.
  turn({ originalEvent: {} });
  expect(zoomTo(9)).toBe(1);
});
