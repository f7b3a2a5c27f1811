// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { queryClient } from '@app/queries/queryClient';
import { TooltipProvider } from '@app/ui/Tooltip';
import { QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react';
import { toast } from 'sonner';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { GatewayBanner } from './GatewayBanner';

beforeAll(() => initI18n());
afterEach(() => {
  queryClient.clear();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('where another pack has the airport, the pilot decides whether to install', async () => {
  const answer = (data: unknown) => async () => ({ data: JSON.stringify(data), error: null });
  const install = vi.fn(async (_icao: string, _sceneryId: number, force: boolean) =>
    force
      ? { ok: false, error: { code: 'DOWNLOAD_FAILED', reason: 'offline' } }
      : { ok: false, error: { code: 'CONFLICT', pack: 'Berlin' } },
  );
  vi.stubGlobal('addonManagerAPI', { gateway: { installed: async () => null, install } });
  vi.stubGlobal('appAPI', { getXPlaneVersion: async () => ({ major: 12, minor: 1, patch: 0 }) });
  vi.stubGlobal('analyticsAPI', { track: vi.fn() });
  vi.stubGlobal('airportAPI', {
    fetchGatewayReleases: answer([{ Version: '12.1.0' }]),
    fetchGatewayReleasePacks: answer({ SceneryPacks: [10] }),
    fetchGatewayAirport: answer({
      airport: { recommendedSceneryId: 20, scenery: [{ sceneryId: 20, userName: 'Ada' }] },
    }),
  });
  const showError = vi.spyOn(toast, 'error');
  render(
    <QueryClientProvider client={queryClient}>
      <TooltipProvider>
        <GatewayBanner icao="EDDB" />
      </TooltipProvider>
    </QueryClientProvider>,
  );

  fireEvent.click(await screen.findByRole('button', { name: 'Install' }));
  expect(await screen.findByText(/^Berlin declares this airport/)).toBeTruthy();
  expect(showError).not.toHaveBeenCalled();

  fireEvent.click(screen.getByRole('button', { name: 'Install anyway' }));
  await vi.waitFor(() =>
    expect(showError.mock.lastCall?.[0]).toBe(
      'The Gateway did not answer. Check the connection and try again.',
    ),
  );
  expect(install.mock.calls).toEqual([
    ['EDDB', 20, false],
    ['EDDB', 20, true],
  ]);
  expect(screen.queryByRole('alertdialog')).toBeNull();
});
