/*
 * Checks which failures mark the terrain as silent and that a loaded tile clears the mark. A fake
 * `on` keeps the listeners of watchElevations, and the test calls them by hand with errors from
 * fetchElevationPicture itself, so the wording of those errors and the pattern that reads them are
 * held together.
 */
import { createTestMap } from '@app/map/testMap';
import { useSilentOverlayStore } from '@app/stores/useSilentOverlayStore';
import { toError } from '@common/text/errors';
import { afterEach, expect, test, vi } from 'vitest';
import { fetchElevationPicture } from './elevationTile';
import { watchElevations } from './watchElevations';

afterEach(() => vi.unstubAllGlobals());

test('a service that refuses the elevations counts as silent, one that lacks a tile does not', async () => {
  const { map } = createTestMap();
  const listeners: Record<string, (event: object) => void> = {};
  const on = (type: string, listener: (event: object) => void) => {
    listeners[type] = listener;
    return { unsubscribe: () => undefined };
  };
  watchElevations(Object.assign(map, { on }));

  // The 404 must come first: 503 leaves the mark set, and a 404 doesn't take it away.
  for (const [status, isSilent] of [
    [404, false],
    [503, true],
  ] as const) {
    vi.stubGlobal('fetch', async () => new Response(null, { status }));
    const failed = fetchElevationPicture('tile', new AbortController().signal);
    const error = toError(await failed.catch((reason: unknown) => reason));
    listeners.error?.({ error, sourceId: 'terrain-dem' });
    const { silentOverlays } = useSilentOverlayStore.getState();
    expect(silentOverlays.includes('terrain'), `${status}`).toBe(isSilent);
  }

  listeners.sourcedata?.({ sourceId: 'terrain-dem', tile: { state: 'loaded' } });
  expect(useSilentOverlayStore.getState().silentOverlays).toEqual([]);
});
