/*
 * Checks when a tile that the map's own source could not deliver is requested from the service,
 * and how that request ends. The source is a mock that rejects with a chosen message, and a
 * stubbed global fetch stands for the service, so the tests decide both outcomes.
 */
import { getDemSource } from '@app/map/basemap/demSource';
import { afterEach, expect, test, vi } from 'vitest';
import { loadDemTile } from './terrainTiles';

vi.mock('@app/map/basemap/demSource');

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('the service is asked again only for what it may have and somebody still wants', async () => {
  // The 503 makes the second attempt fail as well, so every case rejects and the number of
  // requests tells them apart.
  const fetchDirectly = vi.fn(async () => new Response(null, { status: 503 }));
  vi.stubGlobal('fetch', fetchDirectly);
  const gone = AbortSignal.abort(new Error('another route'));
  const wanted = new AbortController().signal;
  for (const [reason, signal, requests] of [
    ['tile 404', wanted, 0],
    ['another route', gone, 0],
    ['Terrain worker did not answer within 2500 ms', wanted, 1],
  ] as const) {
    vi.mocked(getDemSource, { partial: true }).mockReturnValue({
      getDemTile: () => Promise.reject(new Error(reason)),
    });
    fetchDirectly.mockClear();
    await expect(loadDemTile(8, 404, 12, signal)).rejects.toThrow();
    expect(fetchDirectly, reason).toHaveBeenCalledTimes(requests);
  }
});

test('a request that nothing answers is given up', async () => {
  vi.mocked(getDemSource, { partial: true }).mockReturnValue({
    getDemTile: () => Promise.reject(new Error('Terrain worker did not answer within 2500 ms')),
  });
  const timeUp = new AbortController();
  vi.spyOn(AbortSignal, 'timeout').mockReturnValue(timeUp.signal);
  vi.stubGlobal('fetch', (_: string, { signal }: { signal: AbortSignal }) => {
    const answer = Promise.withResolvers<Response>();
    signal.addEventListener('abort', () => answer.reject(signal.reason));
    // The listener has to be there before this abort, which reaches the combined signal at once
    // and spares the test the real wait of 10 s.
    timeUp.abort(new Error('time is up'));
    return answer.promise;
  });
  const tile = loadDemTile(8, 140, 90, new AbortController().signal);
  await expect(tile).rejects.toThrow('time is up');
});
