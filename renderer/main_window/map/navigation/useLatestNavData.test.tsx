// @vitest-environment happy-dom
import { useAppStore } from '@app/stores/useAppStore';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Toaster } from 'sonner';
import { afterEach, expect, test, vi } from 'vitest';
import { useLatestNavData } from './useLatestNavData';

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

/**
 * Retries are off so that a single rejected call reaches the hook as an error, instead of being
 * repeated and answered before anything is shown.
 */
const queries = new QueryClient({ defaultOptions: { queries: { retry: false } } });
/**
 * The hook reports failures through toasts, so a Toaster has to be mounted for the retry button to
 * be found.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queries}>
    <Toaster />
    {children}
  </QueryClientProvider>
);

const openAirport = (latitude: number | null) =>
  act(() => {
    const metadata = { datum_lat: String(latitude), datum_lon: '8' };
    // Null stands for no open airport. Otherwise the latitude ends up in the id of the mocked VOR,
    // so 50 gives VOR50 and shows which airport the data belong to.
    const airport = latitude === null ? null : { metadata, runways: [] };
    useAppStore.setState({ selectedAirportData: airport as never });
  });

test('data that can not be read are told of until they can, and earlier ones stay meanwhile', async () => {
  const getVORsInRadius = vi.fn(async (latitude: number) => [{ id: `VOR${latitude}` }]);
  const nothing = async () => [];
  vi.stubGlobal('analyticsAPI', { track: vi.fn() });
  vi.stubGlobal('navAPI', {
    getVORsInRadius,
    getNDBsInRadius: nothing,
    getDMEsInRadius: nothing,
    getILSInRadius: nothing,
    getGlideSlopesInRadius: nothing,
    getWaypointsInRadius: nothing,
    getAirspacesNearPoint: nothing,
  });
  openAirport(50);
  const { result } = renderHook(useLatestNavData, { wrapper });
  const shown = () => result.current?.vors.map(({ id }) => id);
  await waitFor(() => expect(shown()).toEqual(['VOR50']));
  openAirport(null);
  expect(shown()).toEqual(['VOR50']);

  // Just the next call rejects. The one after it, made by the retry, falls back to the mock's own
  // function and returns VOR51.
  getVORsInRadius.mockRejectedValueOnce(new Error('The database is locked'));
  openAirport(51);
  const retry = await screen.findByRole('button', { name: 'errorBoundary.retry' });
  expect(shown()).toEqual(['VOR50']);

  fireEvent.click(retry);
  await waitFor(() => expect(shown()).toEqual(['VOR51']));
  // The toast has no time limit, so it goes only because the hook dismisses it once the error has
  // cleared.
  await waitFor(() => expect(screen.queryByRole('button', { name: /retry/ })).toBeNull());
});
