import { LngLat, type Map as MapLibreMap } from 'maplibre-gl';
import { expect, test, vi } from 'vitest';
import { keepFramed, reframeIfUntouched } from './keepFramed';

test('what is framed stays so while panels come and go, until the pilot moves the map', () => {
  let zoom = 5;
  let rest = () => undefined;
  const map = {
    stop: () => undefined,
    once: (_event: string, handler: () => undefined) => {
      rest = handler;
    },
    getCenter: () => new LngLat(10, 50),
    getZoom: () => zoom,
    getBearing: () => 0,
    getPitch: () => 0,
  } as unknown as MapLibreMap;
  const frame = vi.fn(() => true);

  expect(reframeIfUntouched(map)).toBe(false);
  expect(keepFramed(map, frame)).toBe(true);
  // It is still on its way.
  expect(reframeIfUntouched(map)).toBe(false);
  zoom = 7;
  rest();
  expect(reframeIfUntouched(map)).toBe(true);
  zoom = 6;
  rest();
  expect(reframeIfUntouched(map)).toBe(true);
  rest();
  expect(frame).toHaveBeenCalledTimes(3);

  zoom = 8;
  expect(reframeIfUntouched(map)).toBe(false);
  zoom = 6;
  // What was there is gone, for good.
  frame.mockReturnValueOnce(false);
  expect(reframeIfUntouched(map)).toBe(false);
  expect(reframeIfUntouched(map)).toBe(false);
  expect(frame).toHaveBeenCalledTimes(4);
});
