/*
 * Checks that setAirports holds back the refresh of the tiles until the source has loaded, with a
 * test map whose loading state the test controls.
 */
import { createTestMap } from '@app/map/testMap';
import { expect, test, vi } from 'vitest';
import { setAirports } from './airportSource';

test('tiles on their way when the airports change are asked for again once they are there', () => {
  const { map, fire } = createTestMap();
  const isSourceLoaded = vi.fn(() => false);
  const refreshTiles = vi.fn();
  Object.assign(map, { isSourceLoaded, refreshTiles, triggerRepaint: () => undefined });
  const airports = [] as const;
  const unmarked = { favorites: new Set<string>(), homeIcao: null };

  setAirports(map, airports, unmarked);
  // The first call adds the source; this one finds it there and brings other marks, which is what
  // starts a refresh.
  setAirports(map, airports, { ...unmarked, homeIcao: 'EDDF' });
  fire('render', {});
  expect(refreshTiles).not.toHaveBeenCalled();

  isSourceLoaded.mockReturnValue(true);
  fire('render', {});
  expect(refreshTiles).toHaveBeenCalledExactlyOnceWith('airports');
});
