/*
 * Feeds fetchRadarIndex made-up answers through a stubbed fetch. Checks which frames it lists and
 * where it opens, and that a bad answer gives null and one line in the log.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fetchRadarIndex } from './radarIndex';

const host = 'https://tiles.example';
const frame = (time: number) => ({ time, path: `/v2/radar/${time}` });
const { signal } = new AbortController();

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const answerWith = (body: unknown, status = 200) =>
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify(body), { status }));

// The latest seen is the last of past: two frames give place 1, and none gives 0 rather than -1.
test.each([
  ['frames seen and expected', { past: [frame(1), frame(2)], nowcast: [frame(3)] }, [1, 2, 3], 1],
  ['no list of expected ones', { past: [frame(1), frame(2)] }, [1, 2], 1],
  ['only expected ones', { nowcast: [frame(3)] }, [3], 0],
])('an index with %s opens at the latest that was seen', async (_case, radar, times, latest) => {
  answerWith({ host, radar });
  const index = await fetchRadarIndex(signal);
  expect(index?.frames.map(({ time }) => time)).toEqual(times);
  expect(index?.latestIndex).toBe(latest);
});

// A refusal is only a warning. An answer that breaks the schema, here by a host without https or
// by an empty list, is an error.
test.each([
  ['refuses', {}, 503, 'warn'],
  [
    'sends something else',
    { host: 'http://tiles.example', radar: { past: [frame(1)] } },
    200,
    'error',
  ],
  ['has no frames', { host, radar: { past: [] } }, 200, 'error'],
] as const)('a service that %s has no index', async (_case, body, status, level) => {
  // Keeps the log quiet as well; afterEach restores it, so each case counts from zero.
  const log = vi.spyOn(console, level).mockReturnValue();
  answerWith(body, status);
  expect(await fetchRadarIndex(signal)).toBeNull();
  expect(log).toHaveBeenCalledOnce();
});
