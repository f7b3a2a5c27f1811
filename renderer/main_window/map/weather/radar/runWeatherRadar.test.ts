// @vitest-environment happy-dom
import { createTestMap } from '@app/map/testMap';
import { useMapStore } from '@app/stores/useMapStore';
import { afterEach, expect, test, vi } from 'vitest';
import { reportWeatherService } from '../weatherService';
import { runWeatherRadar } from './runWeatherRadar';

const show = vi.hoisted(() => vi.fn());
vi.mock(import('./createRadarLayers'), async (load) => ({
  ...(await load()),
  createRadarLayers: () => ({ show, remove: () => undefined }),
}));

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('a radar service that fails is asked again after a minute, also for the missing tiles', async () => {
  vi.useFakeTimers();
  const radar = { past: [{ time: 1, path: '/v2/radar/1' }] };
  const ask = vi
    .fn(async () => Response.json({ host: 'https://tiles.example', radar }))
    .mockResolvedValueOnce(new Response('', { status: 503 }));
  vi.stubGlobal('fetch', ask);
  useMapStore.setState({ weatherRadarEnabled: true });
  const minutes = (count: number) => vi.advanceTimersByTimeAsync(count * 60_000);
  const stop = runWeatherRadar(Object.assign(createTestMap().map, { coveringTiles: () => [] }));
  await minutes(0.9);
  expect(ask).toHaveBeenCalledOnce();
  await minutes(0.2);
  expect(show).toHaveBeenCalledOnce();
  await minutes(5);
  expect(ask).toHaveBeenCalledTimes(2);

  reportWeatherService('weatherRadarEnabled', false);
  await minutes(1);
  expect(show).toHaveBeenCalledTimes(2);
  stop();
});
