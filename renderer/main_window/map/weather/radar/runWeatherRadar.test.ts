// @vitest-environment happy-dom
import { createTestMap } from '@app/map/testMap';
import { useMapStore } from '@app/stores/useMapStore';
import { showMissingServiceToast } from '@app/ui/showMissingServiceToast';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useWeatherRadarStore } from '../useWeatherRadarStore';
import { runWeatherRadar } from './runWeatherRadar';

type LoadTile = (request: { url: string }, abort: AbortController) => Promise<unknown>;

/**
 * Hoisted because vi.mock is moved above the imports, and runWeatherRadar registers its protocol
 * as soon as it is imported.
 */
const { protocols, show } = vi.hoisted(() => ({
  protocols: new Map<string, LoadTile>(),
  show: vi.fn(),
}));
vi.mock(import('maplibre-gl'), async (load) => ({
  ...(await load()),
  // Keeps the loader, so that the mocked show can ask for a tile as the map would.
  addProtocol: (name, action) => void protocols.set(name, action as LoadTile),
}));
// Only the layers are replaced: RADAR_TILES stays real, as runWeatherRadar needs it.
vi.mock(import('./createRadarLayers'), async (load) => ({
  ...(await load()),
  createRadarLayers: () => ({ show, remove: () => undefined }),
}));
vi.mock(import('@app/ui/showMissingServiceToast'), () => ({ showMissingServiceToast: vi.fn() }));

const PATHS = ['/v2/radar/1', '/v2/radar/2'];
const minutes = (count: number) => vi.advanceTimersByTimeAsync(count * 60_000);
/** Each test looks elsewhere: what has come once is kept. */
let x = 0;
/**
 * One tile covers the view, so a frame is whole as soon as that one is kept.
 */
const coveringTiles = () => [{ canonical: { z: 6, x, y: 0 } }];
const run = () => runWeatherRadar(Object.assign(createTestMap().map, { coveringTiles }));

let isIndexAnswering: boolean;
let areTilesAnswering: boolean;
/**
 * Two frames and no expected ones, so the index opens at place 1.
 */
const askIndex = vi.fn(() =>
  isIndexAnswering
    ? Response.json({
        host: 'https://tiles.example',
        radar: { past: PATHS.map((path, time) => ({ time, path })) },
      })
    : new Response('', { status: 503 }),
);
const askTile = () =>
  areTilesAnswering
    ? new Response('picture', { headers: { 'Content-Type': 'image/png' } })
    : new Response('', { status: 503 });

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  x += 1;
  isIndexAnswering = true;
  areTilesAnswering = true;
  vi.stubGlobal('fetch', async (url: string) => (url.endsWith('.json') ? askIndex() : askTile()));
  // A frame of one tile, which is shown whether that comes or not.
  show.mockImplementation(async (url: string, onShown: () => void) => {
    // The scheme of the address names the loader. The rest still holds {z}/{x}/{y}, as no map
    // fills them in here.
    const [protocol = ''] = url.split(':');
    await protocols
      .get(protocol)?.({ url }, new AbortController())
      .catch(() => undefined);
    onShown();
  });
  useMapStore.setState({ weatherRadarEnabled: true });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('a radar service that fails is asked again each minute until it answers', async () => {
  isIndexAnswering = false;
  const stop = run();
  await minutes(1.5);
  // Once at the start and once after a minute.
  expect(askIndex).toHaveBeenCalledTimes(2);
  isIndexAnswering = true;
  await minutes(5);
  // The third, at two minutes, is answered. The next regular refresh is due only ten minutes after
  // the start.
  expect(askIndex).toHaveBeenCalledTimes(3);
  expect(show).toHaveBeenCalledOnce();
  expect(showMissingServiceToast).toHaveBeenCalledOnce();
  stop();
});

test('where only pictures fail, the pilot keeps his frame and is told once', async () => {
  areTilesAnswering = false;
  const stop = run();
  await minutes(0.1);
  useWeatherRadarStore.getState().step(-1);
  await minutes(3);
  expect(useWeatherRadarStore.getState().frameIndex).toBe(0);
  // The latest frame, the one stepped to, and that one again at minutes 1, 2 and 3.
  expect(show).toHaveBeenCalledTimes(5);
  expect(showMissingServiceToast).toHaveBeenCalledOnce();

  areTilesAnswering = true;
  await minutes(3);
  // The retry at minute 4 succeeds, and those at 5 and 6 have nothing left to do.
  expect(show).toHaveBeenCalledTimes(6);
  // The other frames have come too.
  useWeatherRadarStore.setState({ isPlaying: true });
  // One step of play, which goes only to a frame whose tiles are kept.
  await vi.advanceTimersByTimeAsync(500);
  expect(useWeatherRadarStore.getState().frameIndex).toBe(1);
  stop();
});
