/*
 * Checks that loading the map screen fails when its worker can't be fetched, be it for a broken
 * network or an error status, and succeeds once the worker is there.
 */
import { expect, test, vi } from 'vitest';
import { loadMapScreen } from './loadMapScreen';

// Keeps the real map and its code out of the test.
vi.mock('@app/screen/MapScreen', () => ({ MapScreen: () => null }));

test('without its worker the map counts as not loaded, as it would stay empty', async () => {
  const fetchFile = vi.spyOn(globalThis, 'fetch');
  fetchFile.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await expect(loadMapScreen()).rejects.toThrow('Failed to fetch');
  fetchFile.mockResolvedValueOnce(new Response('', { status: 503 }));
  await expect(loadMapScreen()).rejects.toThrow('HTTP 503');
  fetchFile.mockResolvedValueOnce(new Response('onmessage = null'));
  expect(await loadMapScreen()).toHaveProperty('default');
});
