// @vitest-environment happy-dom
import { queryClient } from '@app/queries/queryClient';
import { cacheAirportList } from '@app/queries/useAirportList';
import { useMapStore } from '@app/stores/useMapStore';
import { testMetar } from '@app/weather/metar/testMetar';
import { scanMetarFeed } from '@app/weather/scan/scanMetarFeed';
import type { AirportSummary } from '@common/airports/airport';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { usePlanBuilderStore } from '../../usePlanBuilderStore';
import { useRandomRoutes } from './useRandomRoutes';

/**
 * Uses the app's own query client, so what the tests put into its cache is what the hook reads.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

test('the way to a destination goes when the flight begins elsewhere', async () => {
  const place = { latitude: 50, longitude: 8 };
  // Both airports may share one place, as no search is run and only the change of departure
  // matters.
  const airports = ['EDDF', 'EDDM'].map((icao) => ({ icao, ...place }));
  vi.stubGlobal('airportAPI', { getAirports: async () => airports });
  // Changes the store from outside React, so `act` is needed for the hook to render and run its
  // effects before the test goes on.
  const departFrom = (icao: string) =>
    act(() => usePlanBuilderStore.getState().setDeparture({ icao, name: '', ...place }));
  const { result } = renderHook(() => useRandomRoutes(airports as AirportSummary[], 'jet'), {
    wrapper,
  });
  departFrom('EDDF');
  // The origin is found only once the airport list has loaded. Until then no effect cleanup is
  // registered that could clear the preview.
  await vi.waitFor(() => expect(result.current.origin?.icao).toBe('EDDF'));

  // Set directly in the store in place of a roll, which would depend on the filters and on chance.
  act(() => useMapStore.getState().setRoutePreview({ from: 'EDDF', to: 'LOWI' }));
  departFrom('EDDM');
  // Needs no waiting: the cleanup for EDDF has run by the time `act` returns.
  expect(useMapStore.getState().routePreview).toBeNull();
});

test('weather that has grown old while the service is silent is missing, and no reason to widen', async () => {
  vi.stubGlobal('airportAPI', {
    getAirports: async () => [],
    fetchVatsimMetarsAll: async () => ({ data: null, error: 'HTTP 503' }),
  });
  // Lets the failed request count as an error at once, without the delay of repeated attempts.
  queryClient.setDefaultOptions({ queries: { retry: false } });
  // An empty scan dated one millisecond after the epoch is long out of date, but it is still data.
  // This separates having no reports left from never having loaded any.
  queryClient.setQueryData(['weather-scan'], [], { updatedAt: 1 });
  const { result } = renderHook(() => useRandomRoutes([], 'jet'), { wrapper });
  // While no weather is asked for, the state of the reports doesn't matter.
  expect(result.current.weather).toBe('known');
  act(() => result.current.setChoices({ ...result.current.choices, weather: ['snow'] }));
  // Takes both the error and the empty list; the empty list alone would count as known.
  await vi.waitFor(() => expect(result.current.weather).toBe('missing'));
});

test('the weather and the controllers at a destination are those of now, not of the search', async () => {
  // Reports are matched to airports of this list, so without the entry the one for ESZN would be
  // dropped.
  cacheAirportList([{ icao: 'ESZN' } as AirportSummary]);
  const report = (weather: string) => scanMetarFeed(testMetar('ESZN', weather));
  queryClient.setQueryData(['weather-scan'], report('35006KT 1500 -SN BKN006'));
  const { result } = renderHook(() => useRandomRoutes([], 'jet'), { wrapper });
  // The hook leaves the reports out of its conditions until a weather category is chosen.
  act(() => result.current.setChoices({ ...result.current.choices, weather: ['snow'] }));
  const weather = () => result.current.conditions.weather.get('ESZN');
  await vi.waitFor(() => expect(weather()).toContain('snow'));
  // Replaces the cached scan without rolling again, so the change can only come from the
  // conditions being derived anew.
  act(() => {
    queryClient.setQueryData(['weather-scan'], report('35006KT 9999 NSC'));
  });
  await vi.waitFor(() => expect(weather()).toEqual(['clear']));
});
