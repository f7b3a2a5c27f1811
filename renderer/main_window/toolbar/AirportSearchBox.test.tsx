// @vitest-environment happy-dom

import { queryClient } from '@app/queries/queryClient';
import { cacheAirportList } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import { TEST_AIRPORTS } from '@common/airports/testAirports';
import { QueryClientProvider } from '@tanstack/react-query';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AirportSearchBox } from './AirportSearchBox';

/**
 * Shared by the tests; clearing the mocks after each one lets the next count its calls from zero.
 */
const track = vi.fn();
beforeEach(() => {
  vi.stubGlobal('analyticsAPI', { track });
  // The stub returns a function, so a caller that unsubscribes with the result has something to
  // call.
  vi.stubGlobal('appAPI', { onFocusSearch: () => () => undefined });
});
afterEach(() => {
  // Unmounts while the stubbed globals are still in place, in case the component's own cleanup
  // needs them.
  cleanup();
  vi.unstubAllGlobals();
  vi.clearAllMocks();
});

const openedIcao = () => useAppStore.getState().pendingAirportSelectionIcao;

/**
 * The store outlives a single test, so the pending selection is cleared before rendering;
 * otherwise an airport opened by an earlier test would still be there.
 */
function openBox() {
  cacheAirportList(TEST_AIRPORTS);
  useAppStore.getState().clearPendingAirportSelection();
  render(
    <QueryClientProvider client={queryClient}>
      <AirportSearchBox />
    </QueryClientProvider>,
  );
  const box = screen.getByRole<HTMLInputElement>('combobox');
  return {
    box,
    type: (value: string) => fireEvent.change(box, { target: { value } }),
    press: (...keys: string[]) => {
      for (const key of keys) fireEvent.keyDown(box, { key });
    },
    // getByRole throws unless exactly one option matches, so this also checks that a single option
    // is selected.
    highlighted: () => screen.getByRole('option', { selected: true }).textContent,
  };
}

test('the arrow keys go round the list, and Enter opens the airport', () => {
  const { type, press, highlighted, box } = openBox();
  type('edd');
  // Up from the first match wraps to the last, EDDB. Of the two downs that follow, the first wraps
  // to the top and the second comes to EDDB again, which fits a list of two matches.
  press('ArrowUp');
  expect(highlighted()).toContain('EDDB');
  press('ArrowDown', 'ArrowDown');
  expect(highlighted()).toContain('EDDB');
  press('Enter');
  expect(openedIcao()).toBe('EDDB');
  expect(box.value).toBe('');
  expect(screen.queryByRole('listbox')).toBeNull();
  expect(track).toHaveBeenCalledExactlyOnceWith('search_used', { found: true, picked: true });
});

test('a search that is given up counts once, however it ends', () => {
  const { type, press } = openBox();
  type('nowhere');
  // With no match Enter opens nothing, and the message stays until the search is given up.
  press('Enter');
  expect(screen.getByText('common.noResults')).toBeTruthy();
  fireEvent.pointerDown(document.body);
  // The search may count once, so neither the second press outside nor the Escape after it may add
  // another event.
  fireEvent.pointerDown(document.body);
  press('Escape');
  expect(track).toHaveBeenCalledExactlyOnceWith('search_used', { found: false, picked: false });
  expect(screen.queryByText('common.noResults')).toBeNull();
  expect(openedIcao()).toBeNull();
});
