// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { queryClient } from '@app/queries/queryClient';
import { TooltipProvider } from '@app/ui/Tooltip';
import { QueryClientProvider } from '@tanstack/react-query';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { toast } from 'sonner';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { GatewayBanner } from './GatewayBanner';

beforeAll(() => initI18n());
// The tests render with the app's own queryClient, so its cached answers and mutations would reach
// the next test unless cleared.
afterEach(() => {
  cleanup();
  queryClient.clear();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * Only failures are described, since neither test lets an installation succeed.
 */
type Answer = { ok: false; error: { code: string; pack?: string; reason?: string } };
type Install = (icao: string, sceneryId: number, force: boolean) => Promise<Answer>;

const CONFLICT: Answer = { ok: false, error: { code: 'CONFLICT', pack: 'Berlin' } };

/** The banner of an airport for which the Gateway has something newer. */
function showBanner(install: Install) {
  // The airportAPI calls deliver JSON as text in data, so the canned answers are stringified
  // likewise.
  const answer = (data: unknown) => async () => ({ data: JSON.stringify(data), error: null });
  vi.stubGlobal('addonManagerAPI', { gateway: { installed: async () => null, install } });
  vi.stubGlobal('appAPI', { getXPlaneVersion: async () => ({ major: 12, minor: 1, patch: 0 }) });
  vi.stubGlobal('analyticsAPI', { track: vi.fn() });
  // The release carries scenery 10 while the Gateway recommends 20, so there is something to
  // offer. As installed gives null above, the button says Install and not Update.
  vi.stubGlobal('airportAPI', {
    fetchGatewayReleases: answer([{ Version: '12.1.0' }]),
    fetchGatewayReleasePacks: answer({ SceneryPacks: [10] }),
    fetchGatewayAirport: answer({
      airport: { recommendedSceneryId: 20, scenery: [{ sceneryId: 20, userName: 'Ada' }] },
    }),
  });
  return render(
    <QueryClientProvider client={queryClient}>
      <TooltipProvider>
        <GatewayBanner icao="EDDB" />
      </TooltipProvider>
    </QueryClientProvider>,
  );
}

test('where another pack has the airport, the pilot decides whether to install', async () => {
  // The answer depends on force: the plain attempt meets the conflict and the forced one a failed
  // download, so each leads to a different message.
  const install = vi.fn<Install>(async (_icao, _sceneryId, force) =>
    force ? { ok: false, error: { code: 'DOWNLOAD_FAILED', reason: 'offline' } } : CONFLICT,
  );
  const showError = vi.spyOn(toast, 'error');
  showBanner(install);

  fireEvent.click(await screen.findByRole('button', { name: 'Install' }));
  expect(await screen.findByText(/^Berlin declares this airport/)).toBeTruthy();
  // The conflict is put as a question in the dialog, and must not raise an error toast as well.
  expect(showError).not.toHaveBeenCalled();

  fireEvent.click(screen.getByRole('button', { name: 'Install anyway' }));
  await vi.waitFor(() =>
    expect(showError.mock.lastCall?.[0]).toBe(
      'The Gateway did not answer. Check the connection and try again.',
    ),
  );
  // Both attempts name the recommended scenery, and only the confirmed one is forced.
  expect(install.mock.calls).toEqual([
    ['EDDB', 20, false],
    ['EDDB', 20, true],
  ]);
  expect(screen.queryByRole('alertdialog')).toBeNull();
});

test('an installation goes on while the pilot looks at something else, and tells how it ended', async () => {
  // The test holds the resolver, so the installation stays pending through both mounts until
  // finish is called.
  const { promise, resolve: finish } = Promise.withResolvers<Answer>();
  const install: Install = () => promise;
  const showError = vi.spyOn(toast, 'error');
  const first = showBanner(install);
  fireEvent.click(await screen.findByRole('button', { name: 'Install' }));
  await screen.findByRole('button', { name: 'Installing…' });
  first.unmount();

  // The first banner's component state is gone by now, so the new one can know of the running
  // installation only through what outlives a mount.
  const second = showBanner(install);
  const button = await screen.findByRole<HTMLButtonElement>('button', { name: 'Installing…' });
  expect(button.disabled).toBe(true);
  // Unmounting before the answer leaves no banner to open the dialog, so the conflict has to be
  // told by a toast.
  second.unmount();
  finish(CONFLICT);
  await vi.waitFor(() =>
    expect(showError.mock.lastCall?.[0]).toBe('Another pack already covers EDDB'),
  );
});
