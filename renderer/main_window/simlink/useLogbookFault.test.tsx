// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { Toaster } from '@app/ui/Toaster';
import type { LogbookFault } from '@common/sim/flights';
import { act, cleanup, render, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { useLogbookFault } from './useLogbookFault';

// The page is taken down while the stubs still stand, and they are removed after it.
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

/**
 * The hook draws nothing itself, so the toaster is needed to make its messages visible.
 */
function Page() {
  useLogbookFault();
  return <Toaster />;
}

test('a page that opens on a full disk says what to do, until flights are saved again', async () => {
  await initI18n();
  // Replaced by the hook's own listener once the page has mounted.
  let hear: (fault: LogbookFault | null) => void = () => undefined;
  vi.stubGlobal('analyticsAPI', { track: () => undefined });
  vi.stubGlobal('flightsAPI', {
    // The fault is there before the page opens, so it arrives by the question and not by an event.
    fault: async () => ({ code: 'DISK_SPACE', folder: 'D:\\Flights' }),
    onFault: (listener: typeof hear) => {
      hear = listener;
      return () => undefined;
    },
  });
  render(<Page />);
  await screen.findByText(/^Free some space on the drive of D:\\Flights/);

  act(() => hear(null));
  await screen.findByText('Flights are saved again');
  // A dismissed toast may stay in the document for a moment, so its absence is waited for.
  await waitFor(() => expect(screen.queryByText(/^Free some space/)).toBeNull());
});
