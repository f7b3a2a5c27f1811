import type { Map as MapLibreMap, MapOptions, StyleSpecification } from 'maplibre-gl';
import { toast } from 'sonner';
import { afterEach, expect, test, vi } from 'vitest';
import { baseStyleOf } from './baseStyle';
import { showBaseMap } from './showBaseMap';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

/** As much of a map as takes a style, or refuses it for the layer "bad". */
function createPickyMap() {
  // Holds one listener for each event, so a later one replaces the earlier.
  const listeners = new Map<string, (event: unknown) => void>();
  let shown: StyleSpecification | undefined;
  const map = {
    on(event: string, listener: (event: unknown) => void) {
      listeners.set(event, listener);
      return { unsubscribe: () => listeners.delete(event) };
    },
    // Answers before it returns, as showBaseMap stops listening right after this call. A refused
    // style leaves the shown one in place, though the transform has already run.
    setStyle(style: StyleSpecification, { transformStyle }: Pick<MapOptions, 'transformStyle'>) {
      const next = transformStyle?.(shown, style) ?? style;
      if (next.layers.some(({ id }) => id === 'bad')) {
        listeners.get('error')?.({ error: new Error('layers[0]: unknown type') });
        return;
      }
      shown = next;
      listeners.get('style.load')?.({});
    },
  };
  return {
    map: map as unknown as MapLibreMap,
    layerIds: () => shown?.layers.map(({ id }) => id),
    fire: (event: string, details: object) => listeners.get(event)?.(details),
  };
}

test('a style that the map refuses is told, and leaves nothing behind for the next', async () => {
  vi.stubGlobal('analyticsAPI', { track: vi.fn() });
  const tell = vi.spyOn(toast, 'error');
  const { map, layerIds } = createPickyMap();
  const { signal } = new AbortController();
  const show = (id: string) => {
    const style = { version: 8, sources: {}, layers: [{ id, type: 'background' }] };
    vi.stubGlobal('fetch', async () => Response.json(style));
    return showBaseMap(map, 'https://maps.test/style.json', signal);
  };
  await show('sea');
  await show('bad');
  expect(tell.mock.lastCall?.[1]?.description).toBe('layers[0]: unknown type');
  // The sea must be gone. Had the refused style stayed remembered as the base, the sourceless sea
  // layer would pass for one of the program's own and be carried over.
  expect(layerIds()).toEqual(['background', 'land']);
  expect(baseStyleOf(map)?.layerIds).toEqual(new Set(['background', 'land']));

  await show('sea');
  expect(layerIds()).toEqual(['sea']);
});

test('a base map that stays away is told once, be it the style or every tile', async () => {
  vi.useFakeTimers();
  // After a failure, showBaseMap listens on the window for the network to come back.
  vi.stubGlobal('window', new EventTarget());
  const onMissing = vi.fn();
  const showing = new AbortController();
  const { map, fire } = createPickyMap();
  const wait = (ms: number) => vi.advanceTimersByTimeAsync(ms);

  vi.stubGlobal('fetch', async () => new Response('', { status: 503 }));
  await showBaseMap(map, 'https://maps.test/style.json', showing.signal, onMissing);
  // Long enough for two retries, at 120 and 240 seconds. Both fail too, but a retry is started
  // without onMissing.
  await wait(300_000);
  expect(onMissing).toHaveBeenCalledOnce();
  showing.abort();

  const { signal } = new AbortController();
  const tiles = () => showBaseMap(map, 'https://maps.test/{z}/{x}/{y}', signal, onMissing);
  await tiles();
  fire('error', { sourceId: 'raster' });
  // One tile that arrives is enough: the failure before it must not count as a missing map.
  fire('sourcedata', { sourceId: 'raster', tile: {} });
  await wait(10_000);
  expect(onMissing).toHaveBeenCalledOnce();

  await tiles();
  fire('error', { sourceId: 'raster' });
  fire('error', { sourceId: 'raster' });
  await wait(10_000);
  // Two failed tiles and none that came add one call to the earlier one, not two.
  expect(onMissing).toHaveBeenCalledTimes(2);
});
