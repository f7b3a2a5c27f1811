// @vitest-environment happy-dom
import { queryClient } from '@app/queries/queryClient';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { testMetar } from '../metar/testMetar';
import { useWeatherScan } from './useWeatherScan';

afterEach(() => {
  queryClient.clear();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('the last reports stay and grow older while the service fails, which is asked every minute', async () => {
  // The clock must stand still at 12:00 UTC on 1 August (months count from 0) before testMetar
  // runs, which writes the current time into the report.
  vi.useFakeTimers({ now: Date.UTC(2026, 7, 1, 12) });
  const fetchVatsimMetarsAll = vi
    .fn()
    .mockResolvedValueOnce({ data: testMetar('EDDF', '27015KT 0300 FG'), error: null })
    .mockResolvedValue({ data: null, error: 'HTTP 503' });
  vi.stubGlobal('airportAPI', { fetchVatsimMetarsAll });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  );
  const { result } = renderHook(() => useWeatherScan(), { wrapper });
  const after = (minutes: number) => act(() => vi.advanceTimersByTimeAsync(minutes * 60_000));
  // The first answer comes at once, and the request due after ten minutes fails. The error is then
  // set while the data stays, with its age counted on to 20.
  await after(20);
  expect(result.current).toMatchObject({ isError: true, data: [{ icao: 'EDDF', ageMinutes: 20 }] });

  // Issued at 12:20 by the faked clock.
  const next = testMetar('EDDF', '27015KT 0400 FG');
  fetchVatsimMetarsAll.mockResolvedValue({ data: next, error: null });
  // Two minutes are enough only because a failed query is asked again after one, not ten.
  await after(2);
  expect(result.current).toMatchObject({ isError: false, data: [{ visibilityMetres: 400 }] });
  // The same text keeps coming, so its age is 2 + 60 = 62 minutes.
  await after(60);
  expect(result.current.data).toMatchObject([{ ageMinutes: 62 }]);
});
