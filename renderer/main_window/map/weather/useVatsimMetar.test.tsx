// @vitest-environment happy-dom
import { queryClient } from '@app/queries/queryClient';
import { testMetar } from '@app/weather/metar/testMetar';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useVatsimMetar, vatsimMetarQuery } from './useVatsimMetar';

const fetchVatsimMetar = vi.fn();
/**
 * The async form lets the promises of a fetch settle between the timers, and act lets React render
 * what came of them.
 */
const minutes = (count: number) => act(() => vi.advanceTimersByTimeAsync(count * 60_000));
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

beforeEach(() => {
  // Months count from zero here. It is ten past midnight UTC on the first of a month that follows
  // one of 28 days, so day 28 in a report is yesterday.
  vi.useFakeTimers({ now: Date.UTC(2026, 2, 1, 0, 10) });
  vi.stubGlobal('airportAPI', { fetchVatsimMetar });
});
afterEach(() => {
  // The client is shared between the tests, so a cached report for EDDF would otherwise answer the
  // next one.
  queryClient.clear();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

// 282330Z is 40 minutes old and passes, as does 010015Z, which lies 5 minutes ahead. 282210Z is
// 120 minutes old and 280010Z a full day, so both fail. 010900Z would lie almost nine hours ahead
// today, too far for a clock that is merely fast.
test.each([
  ['the last hour of the month before', '282330Z', true],
  ['a clock that runs ahead', '010015Z', true],
  ['two hours ago', '282210Z', false],
  ['yesterday', '280010Z', false],
  ['this morning a month ago', '010900Z', false],
])('a report of %s', async (_, time, isCurrent) => {
  fetchVatsimMetar.mockResolvedValue({
    data: `EDDF ${time} 25012KT CAVOK 12/06 Q1013`,
    error: null,
  });
  const metar = await queryClient.fetchQuery(vatsimMetarQuery('EDDF'));
  expect(metar !== null).toBe(isCurrent);
});

test('the last report serves a silent service for as long as it is current', async () => {
  fetchVatsimMetar.mockResolvedValueOnce({ data: testMetar('EDDF', '25012KT CAVOK'), error: null });
  // Each request after the first one fails, from the first refetch on.
  fetchVatsimMetar.mockResolvedValue({ data: null, error: 'HTTP 503' });
  const { result } = renderHook(() => useVatsimMetar('EDDF'), { wrapper });
  await minutes(89);
  expect(result.current).toMatchObject({ data: { flightCategory: 'VFR' }, isSilent: false });
  // Between 89 and 91 minutes the report grows too old to pass for current. Only then is the data
  // undefined and the service silent, though the requests have failed for much longer.
  await minutes(2);
  expect(result.current).toMatchObject({ data: undefined, isSilent: true });
});

test('a station without reports is no silent service', async () => {
  fetchVatsimMetar.mockResolvedValue({ data: '', error: null });
  const { result } = renderHook(() => useVatsimMetar('EDZZ'), { wrapper });
  await minutes(1);
  // Null says that there is known to be no report. isSilent asks for undefined, so this station
  // isn't taken for a failed service.
  expect(result.current).toMatchObject({ data: null, isSilent: false, isAwaited: false });
});
