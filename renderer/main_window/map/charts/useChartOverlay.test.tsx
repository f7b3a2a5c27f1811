// @vitest-environment happy-dom
import { createTestMap } from '@app/map/testMap';
import { onMap } from '@app/map/testOnMap';
import { renderHook } from '@testing-library/react';
import { LngLat } from 'maplibre-gl';
import { afterEach, expect, test, vi } from 'vitest';
import { useChartOverlay } from './useChartOverlay';
import { useChartOverlayStore } from './useChartOverlayStore';

vi.mock('./chartLayer');
vi.mock('./useDrawnChart', () => {
  const corners = [
    [0, 0],
    [10, 0],
    [10, 10],
    [0, 10],
  ];
  const drawn = { url: 'plate.pdf', corners };
  return { useDrawnChart: () => drawn };
});

afterEach(() => {
  Reflect.deleteProperty(document.documentElement, 'currentCSSZoom');
});

test('Ctrl and the wheel fade the chart below the pointer, also on a zoomed page', () => {
  const canvas = document.createElement('canvas');
  document.body.append(canvas);
  const map = Object.assign(createTestMap().map, {
    getCanvas: () => canvas,
    getCanvasContainer: () => document.body,
    fitBounds: () => undefined,
    unproject: ([x, y]: [number, number]) => new LngLat(x, y),
  });
  Object.assign(document.documentElement, { currentCSSZoom: 2 });
  renderHook(useChartOverlay, onMap(map));
  const opacityAfterWheelAt = (clientX: number) => {
    const place = { clientX, clientY: 10 };
    const event = new WheelEvent('wheel', { deltaY: 200, bubbles: true });
    // happy-dom leaves these out of the event.
    Object.defineProperties(
      event,
      Object.fromEntries(
        Object.entries({ ...place, ctrlKey: true }).map(([key, value]) => [key, { value }]),
      ),
    );
    canvas.dispatchEvent(event);
    return useChartOverlayStore.getState().opacity;
  };
  expect(opacityAfterWheelAt(22)).toBeCloseTo(0.7);
  expect(opacityAfterWheelAt(18)).toBeCloseTo(0.6);
});
