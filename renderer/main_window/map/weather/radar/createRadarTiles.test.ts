/*
 * Checks the pace, the pauses and the failures of the tile queue on a fake clock, so that minutes
 * pass at once. In place of fetch, setup passes a function that notes each address, and the tests
 * of pace and pauses compare how many were noted and in what order.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createRadarTiles } from './createRadarTiles';

const MINUTE_MS = 60_000;

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * A new one each time, as the body of a response can be read only once.
 */
const picture = () => new Response('picture', { headers: { 'Content-Type': 'image/png' } });

function setup(answer = picture) {
  const asked: string[] = [];
  const tiles = createRadarTiles(async (address) => {
    asked.push(String(address));
    return answer();
  });
  return { asked, tiles };
}
const names = (name: string, count: number) =>
  Array.from({ length: count }, (_, index) => `${name} ${index}`);
const { signal } = new AbortController();

test('tiles are fetched ahead within what the service allows, and leave some for the pilot', async () => {
  const { asked, tiles } = setup();
  tiles.fetchAhead(names('later', 120));
  // Four at once; each that comes lets the next one go, up to the 80 a minute for tiles fetched
  // ahead.
  expect(asked).toHaveLength(4);
  await vi.advanceTimersByTimeAsync(1000);
  expect(asked).toHaveLength(80);
  await tiles.get('now', signal);
  expect(asked.at(-1)).toBe('now');
  // Kept by now, so the count stays at 81.
  await tiles.get('now', signal);
  expect(asked).toHaveLength(81);

  // Another view of the map wants other tiles.
  tiles.fetchAhead(names('elsewhere', 5));
  // The 40 still waiting were dropped, and by the end the first requests are over a minute old.
  await vi.advanceTimersByTimeAsync(MINUTE_MS + 10);
  expect(asked.slice(81)).toEqual(names('elsewhere', 5));
  expect(tiles.has('elsewhere 4')).toBe(true);
});

test('a service that was asked too often is left alone, and then asked again', async () => {
  let isBusy = true;
  const { asked, tiles } = setup(() =>
    isBusy ? new Response('', { status: 429, headers: { 'Retry-After': '20' } }) : picture(),
  );
  const tile = tiles.get('now', signal);
  await vi.advanceTimersByTimeAsync(15_000);
  // Still within the pause of 20 s. When that is over, the tile to be shown goes first.
  tiles.fetchAhead(['later']);
  expect(asked).toEqual(['now']);
  isBusy = false;
  await vi.advanceTimersByTimeAsync(6_000);
  expect(new TextDecoder().decode(await tile)).toBe('picture');
  expect(asked).toEqual(['now', 'now', 'later']);
});

test('a tile that fails is asked for again when it is next wanted', async () => {
  let answer = () => new Response('', { status: 503 });
  // Looks up the answer at each request, so that the test can change it on the way.
  const { tiles } = setup(() => answer());
  await expect(tiles.get('now', signal)).rejects.toThrow('503');
  answer = () => new Response('Sign in', { headers: { 'Content-Type': 'text/html' } });
  await expect(tiles.get('now', signal)).rejects.toThrow('text/html');
  answer = picture;
  await expect(tiles.get('now', signal)).resolves.toBeDefined();
});
