import type { Map as MapLibreMap, MapOptions, StyleSpecification } from 'maplibre-gl';
import { toast } from 'sonner';
import { afterEach, expect, test, vi } from 'vitest';
import { baseStyleOf } from './baseStyle';
import { showBaseMap } from './showBaseMap';

afterEach(() => vi.unstubAllGlobals());

/** As much of a map as takes a style, or refuses it for the layer "bad". */
function createPickyMap() {
  const listeners = new Map<string, (event: unknown) => void>();
  let shown: StyleSpecification | undefined;
  const map = {
    on(event: string, listener: (event: unknown) => void) {
      listeners.set(event, listener);
      return { unsubscribe: () => listeners.delete(event) };
    },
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
  return { map: map as unknown as MapLibreMap, layerIds: () => shown?.layers.map(({ id }) => id) };
}

test('a style that the map refuses is told, and leaves nothing behind for the next', async () => {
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
  expect(layerIds()).toEqual(['background', 'land']);
  expect(baseStyleOf(map)?.layerIds).toEqual(new Set(['background', 'land']));

  await show('sea');
  expect(layerIds()).toEqual(['sea']);
});
