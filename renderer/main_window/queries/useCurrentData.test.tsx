// @vitest-environment happy-dom
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { useCurrentData } from './useCurrentData';

const ask = vi.fn();
afterEach(() => vi.useRealTimers());

function useFeed() {
  // Asked every 15 s, an answer may pass for live for 300 s, so several failures in a row go
  // unnoticed.
  const feed = useQuery({ queryKey: ['feed'], queryFn: () => ask(), refetchInterval: 15_000 });
  return useCurrentData(feed, 300_000);
}

test('what a service said last goes when it has failed for too long, and comes back with it', async () => {
  vi.useFakeTimers();
  // The first request succeeds and those after it fail, until the mock is changed further down.
  ask.mockResolvedValueOnce('first').mockRejectedValue(new Error('HTTP 503'));
  // Without retries a failed request settles at once, and the interval alone sets the pace.
  const queries = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queries}>{children}</QueryClientProvider>
  );
  const { result } = renderHook(useFeed, { wrapper });
  const after = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
  // Failed requests leave `dataUpdatedAt` as it was, so the age counts from the first answer: 290
  // s is within the limit, the 310 s reached next is beyond it.
  await after(290);
  expect(result.current).toBe('first');
  await after(20);
  expect(result.current).toBeUndefined();

  ask.mockResolvedValue('second');
  // A step of 20 s is longer than the interval, so one request is sure to fall into it. Its
  // success moves `dataUpdatedAt`, which no longer equals the time noted as outdated.
  await after(20);
  expect(result.current).toBe('second');
});
