// @vitest-environment happy-dom

import { initI18n } from '@app/locales/i18n';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { ErrorBoundary } from './ErrorBoundary';
import { useLoadedScreen } from './useLoadedScreen';

/**
 * One function for all renders: the hook has it among its effect's dependencies, so a new one each
 * time would start another load.
 */
const load = vi.fn<() => Promise<{ default: ComponentType }>>();

function Logbook({ isOpen }: { isOpen: boolean }) {
  const Screen = useLoadedScreen(isOpen, load);
  return isOpen && Screen && <Screen />;
}

/**
 * The hook throws a failed load while rendering, so the boundary has to be outside the component
 * that calls it.
 */
const logbook = (isOpen: boolean) => (
  <ErrorBoundary name="Logbook">
    <Logbook isOpen={isOpen} />
  </ErrorBoundary>
);

beforeAll(() => initI18n());
afterEach(() => {
  cleanup();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('a screen is loaded as it first opens, and again where that failed, which only who waits learns', async () => {
  vi.stubGlobal('appAPI', { log: { error: vi.fn() } });
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  // The first failure comes after the dialog has closed, the second while it is open, and the
  // third attempt succeeds.
  load
    .mockRejectedValueOnce(new TypeError('Failed to fetch'))
    .mockRejectedValueOnce(new TypeError('Failed to fetch'))
    .mockResolvedValue({ default: () => <p>Flights</p> });
  const { rerender } = render(logbook(false));
  expect(load).not.toHaveBeenCalled();

  rerender(logbook(true));
  rerender(logbook(false));
  // Lets the first rejection arrive. Closing has already marked it as not awaited, so no error
  // shows.
  await act(async () => undefined);
  expect(screen.queryByText('Retry')).toBeNull();

  rerender(logbook(true));
  fireEvent.click(await screen.findByText('Retry'));
  await screen.findByText('Flights');

  rerender(logbook(false));
  rerender(logbook(true));
  // Found without waiting, since the loaded component stays in state and a third opening loads
  // nothing.
  expect(screen.getByText('Flights')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(3);
});
