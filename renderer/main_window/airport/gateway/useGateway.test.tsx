// @vitest-environment happy-dom
import { queryKeys } from '@app/queries/queryKeys';
import type { GatewayMarker } from '@common/addons/gatewayMarker';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { GatewayActionError, useGatewayInstall, useGatewayUpdateCheck } from './useGateway';

afterEach(() => vi.unstubAllGlobals());

test('a custom airport is checked once the program has installed its pack', async () => {
  // Makes a fetch stub and not the answer itself; its calls resolve to the same JSON text.
  const answer = (data: unknown) => async () => ({ data: JSON.stringify(data), error: null });
  const conflict = { code: 'CONFLICT' as const, pack: 'Berlin' };
  // Stands for the pack on disk: install writes it and the installed query reads it. Null, unlike
  // undefined, tells useGatewayUpdateCheck that the query has answered.
  let marker: GatewayMarker | null = null;
  const install = vi.fn(async (icao: string, sceneryId: number, force: boolean) => {
    // A refusal leaves the marker null, so the airport still counts as custom.
    if (!force) return { ok: false, error: conflict };
    marker = { icao, sceneryId, installedAt: '' };
    return { ok: true, value: { folderName: 'Gateway EDDB' } };
  });
  const resyncCustomAirports = vi.fn();
  const fetchGatewayAirport = vi.fn(
    answer({ airport: { recommendedSceneryId: 20, scenery: [{ sceneryId: 20 }] } }),
  );
  vi.stubGlobal('addonManagerAPI', { gateway: { installed: async () => marker, install } });
  vi.stubGlobal('appAPI', {
    getXPlaneVersion: async () => ({ major: 12, minor: 1, patch: 0 }),
    resyncCustomAirports,
  });
  vi.stubGlobal('airportAPI', {
    fetchGatewayReleases: answer([{ Version: '12.1.0' }]),
    fetchGatewayReleasePacks: answer({ SceneryPacks: [10] }),
    fetchGatewayAirport,
  });
  const client = new QueryClient();
  // The check asks for eddb and the install changes EDDB, so the refresh reaches the installed
  // query only if both spellings lead to the same key.
  const { result } = renderHook(
    () => ({ check: useGatewayUpdateCheck('eddb', true), install: useGatewayInstall('EDDB') }),
    {
      wrapper: ({ children }: { children: ReactNode }) => (
        <QueryClientProvider client={client}>{children}</QueryClientProvider>
      ),
    },
  );
  const request = { sceneryId: 20 };

  await expect(act(() => result.current.install.mutateAsync(request))).rejects.toEqual(
    new GatewayActionError(conflict),
  );
  // Once the packs are loaded they no longer hold the check back; what does is onlyOurs together
  // with the null marker.
  await waitFor(() => expect(client.getQueryData(queryKeys.gatewayReleasePacks)).toBeTruthy());
  // takeValue throws on the conflict, so onSuccess, which would start the resync, does not run.
  expect(resyncCustomAirports).not.toHaveBeenCalled();

  await act(() => result.current.install.mutateAsync({ ...request, force: true }));
  // The refetched marker has id 20, the same as the recommended one, so there is a check result
  // but no update.
  await waitFor(() => expect(result.current.check.data).toMatchObject({ hasUpdate: false }));
  // One fetch in all proves that the Gateway was not asked about the airport before the forced
  // install.
  expect(fetchGatewayAirport).toHaveBeenCalledOnce();
  expect(resyncCustomAirports).toHaveBeenCalledOnce();
});
