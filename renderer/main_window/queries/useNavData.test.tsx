// @vitest-environment happy-dom
import { onlineManager, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { queryClient } from './queryClient';
import { useNavData } from './useNavData';

afterEach(() => {
  // The online state belongs to the whole module, so leaving it offline would affect whatever runs
  // next.
  onlineManager.setOnline(true);
  vi.unstubAllGlobals();
});

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

test('the data follow the position, without the internet too, and go with it', async () => {
  const nothing = async () => [];
  vi.stubGlobal('navAPI', {
    // The latitude goes into the id, so each expectation tells whose data are shown.
    getVORsInRadius: async (lat: number) => [{ id: `VOR${lat}` }],
    getNDBsInRadius: nothing,
    getDMEsInRadius: nothing,
    getILSInRadius: nothing,
    getGlideSlopesInRadius: nothing,
    getWaypointsInRadius: nothing,
    getAirspacesNearPoint: nothing,
  });
  const { result, rerender } = renderHook(({ lat }) => useNavData(lat, 13), {
    wrapper,
    initialProps: { lat: 52 as number | null },
  });
  const shown = () => result.current.data?.vors.map(({ id }) => id);
  await waitFor(() => expect(shown()).toEqual(['VOR52']));

  // In the library's default network mode an offline query pauses, and VOR53 would never arrive.
  onlineManager.setOnline(false);
  rerender({ lat: 53 });
  // Latitude 53 is a new key without data yet, so the previous result stands in.
  expect(shown()).toEqual(['VOR52']);
  await waitFor(() => expect(shown()).toEqual(['VOR53']));

  // Without a position there is no placeholder, so the old stations go at once.
  rerender({ lat: null });
  expect(shown()).toBeUndefined();
});
