// @vitest-environment happy-dom
import { createTestMap } from '@app/map/testMap';
import { onMap } from '@app/map/testOnMap';
import { useMapStore } from '@app/stores/useMapStore';
import { useSilentOverlayStore } from '@app/stores/useSilentOverlayStore';
import { showMissingServiceToast } from '@app/ui/showMissingServiceToast';
import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { CloudTileReply, CloudTileRequest } from './clouds/cloudTileMessages';
import { useSatelliteClouds } from './useSatelliteClouds';

type LoadTile = (request: { url: string }, abort: AbortController) => Promise<unknown>;

/**
 * Calls of vi.mock are lifted above the imports, so the state that their factories share has to be
 * hoisted with them.
 */
const sky = vi.hoisted(() => ({
  loadTile: undefined as LoadTile | undefined,
  /** The columns of tiles of which a satellite shows nothing. */
  silentColumns: [] as number[],
}));
vi.mock(import('maplibre-gl'), async (load) => ({
  ...(await load()),
  // Catches the loader that is registered for the cloud tiles, so that show() can ask for tiles
  // without a real map.
  addProtocol: (_name, action) => {
    sky.loadTile = action as LoadTile;
  },
}));
vi.mock('./clouds/cloudTiles.worker?worker', () => ({
  default: class {
    onmessage?: (event: { data: CloudTileReply }) => void;
    postMessage(request: CloudTileRequest) {
      // An abort gets no reply. A tile request is answered within postMessage itself, and is
      // complete unless its column is listed as silent.
      if (request.type === 'abort') return;
      const isComplete = !sky.silentColumns.includes(request.x);
      this.onmessage?.({ data: { id: request.id, clouds: {} as ImageData, isComplete } });
    }
  },
}));
vi.mock(import('@app/ui/showMissingServiceToast'), () => ({ showMissingServiceToast: vi.fn() }));

const onTestMap = (more = {}) =>
  onMap(Object.assign(createTestMap().map, { setPaintProperty: () => undefined, ...more }));
const show = (...columns: number[]) =>
  Promise.all(
    columns.map((x) => sky.loadTile?.({ url: `sat-clouds://1/3/${x}/2` }, new AbortController())),
  );
const isSilent = () => useSilentOverlayStore.getState().silentOverlays.length > 0;

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  // The picture from the fake worker is an empty object, which a real createImageBitmap would
  // refuse.
  vi.stubGlobal('createImageBitmap', async () => ({}));
  useMapStore.setState({ cloudLayerEnabled: true });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('a picture that fails again and again is told once, and no longer counts once it came', async () => {
  // Asks again for exactly the columns it is given, so a retry goes through the same loader as the
  // first request.
  const refreshTiles = vi.fn((_source: string, tiles: { x: number }[]) =>
    show(...tiles.map(({ x }) => x)),
  );
  const { unmount } = renderHook(useSatelliteClouds, onTestMap({ refreshTiles }));
  sky.silentColumns = [4];
  await show(3, 4, 5);
  // A retry runs every 60 s, so 180 s hold three rounds, and column 4 stays silent in each. There
  // is still one toast, because the overlay is already marked as silent after the first failure.
  await vi.advanceTimersByTimeAsync(180_000);
  expect(refreshTiles).toHaveBeenCalledTimes(3);
  expect(showMissingServiceToast).toHaveBeenCalledOnce();
  expect(isSilent()).toBe(true);

  sky.silentColumns = [];
  // The fourth round asks for column 4 once more; now it comes complete, and the mark goes.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(isSilent()).toBe(false);
  unmount();
});

test('what was silent before the clouds were switched off says nothing of them when they come back', async () => {
  const { unmount } = renderHook(useSatelliteClouds, onTestMap());
  sky.silentColumns = [4];
  await show(4);
  expect(isSilent()).toBe(true);
  // Switching off runs the cleanup of showClouds, which drops the incomplete tiles and takes the
  // mark away.
  act(() => useMapStore.setState({ cloudLayerEnabled: false }));
  act(() => useMapStore.setState({ cloudLayerEnabled: true }));
  // Column 1 comes complete, so a mark could now only stem from column 4, left over from before
  // the switch.
  await show(1);
  expect(isSilent()).toBe(false);
  expect(showMissingServiceToast).toHaveBeenCalledOnce();
  unmount();
});
