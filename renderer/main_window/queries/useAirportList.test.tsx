// @vitest-environment happy-dom

import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AirportSummary } from '@common/airports/airport';
import { QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { queryClient } from './queryClient';
import { cacheAirportList, useFavoriteAirports } from './useAirportList';

test('the home airport leads the favourites, be it one of them or not', () => {
  // Filling the cache first spares the test a stub for `airportAPI`: the list never goes stale, so
  // the hook finds it and asks nothing.
  cacheAirportList([{ icao: 'EDDB', name: 'Berlin' } as AirportSummary]);
  useSettingsStore.getState().updateAirportsSettings({
    favoriteIcaos: ['KSYR', 'EDDB'],
    homeIcao: 'LHBP',
  });
  const { result, rerender } = renderHook(() => useFavoriteAirports(), {
    wrapper: ({ children }) => (
      <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
    ),
  });
  // LHBP is not among the favourites and is put before them, while these keep their own order.
  expect(result.current.map(({ icao }) => icao)).toEqual(['LHBP', 'KSYR', 'EDDB']);

  useSettingsStore.getState().setHomeAirport('EDDB');
  rerender();

  // EDDB is now both home and favourite, but is listed once, at the front. LHBP was there only as
  // home and drops out. KSYR is missing from the cached list and so has no name.
  expect(result.current).toEqual([
    { icao: 'EDDB', name: 'Berlin', isHome: true },
    { icao: 'KSYR', name: undefined, isHome: false },
  ]);
});
